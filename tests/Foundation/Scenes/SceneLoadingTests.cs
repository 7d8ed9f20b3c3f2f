/*
 * Checks when scenes are loaded and unloaded, apart from being shown. Preloading runs through the
 * service and is confirmed by the steps the pages report, while unloading is compared with the
 * names that the service still manages. The tests also let a navigation, or an unload behind the
 * service's back, get in the way.
 */
namespace Foundation.Tests.Scenes;

public sealed class SceneLoadingTests : SceneTest
{
    [Fact]
    public void Scenes_can_be_loaded_ahead_without_being_seen()
    {
        Write("Shop", "<Page Requires='Frame'/>");
        Begin("Frame");
        Assert.Equal("() end", Finish(Service.PreloadAsync([To("Shop"), To("Start")])).ToString());
        // Each scene is loaded and then preloaded, followed by what it requires. Start is already
        // loaded, so it only hears preload.
        Assert.Equal("Shop.load Shop.preload Frame.load Frame.preload Start.preload", Heard);
        Assert.Equal("Start", Visible);

        Finish(Service.NavigateAsync(To("Shop")));
        // Matches any step with "load" in its name, preload and unload included.
        Assert.DoesNotContain("load", Heard);
    }

    [Fact]
    public void Scenes_that_are_not_shown_are_unloaded_one_a_frame()
    {
        Begin("Shop", "Town", "Guild");
        Finish(Service.PreloadAsync([To("Shop"), To("Town"), To("Guild")]));
        Page.Heard.Clear();

        // Start is being shown and Nowhere is unknown. Both are passed over without costing a
        // frame: Shop goes at once and Town one step later.
        var unloading = Service.UnloadAsync(["Shop", "Start", "Nowhere", "Town"]).Record();
        Assert.Equal("Shop.unload", Heard);
        Assert.Equal("Guild Start Town", string.Join(' ', Service.Managed));
        Loop.Step(1 / 30f);
        Assert.Equal("Town.unload", Heard);
        Assert.Equal("() end", unloading.ToString());

        Finish(Service.UnloadAllAsync());
        Assert.Equal(["Start"], Service.Managed);
        Assert.Equal("Start", Visible);
    }

    [Fact]
    public void A_scene_that_the_player_goes_to_meanwhile_is_not_unloaded()
    {
        Begin("Shop", "Town", "Guild");
        Finish(Service.PreloadAsync([To("Shop"), To("Town"), To("Guild")]));
        var unloading = Service.UnloadAllAsync();
        // Guild was not shown when the unloading began, so whether a scene is in use must still be
        // checked when its turn comes.
        var navigation = Service.NavigateAsync(To("Guild"));
        Finish(unloading);
        Finish(navigation);
        Assert.Equal("Guild", Visible);
        Assert.Equal(["Guild", "Start"], Service.Managed);
    }

    [Fact]
    public void A_scene_destroyed_by_others_is_loaded_anew()
    {
        Begin("Shop");
        Finish(Service.PreloadAsync([To("Shop")]));
        // Goes past the service, which must notice that the scene it had loaded is gone.
        SceneManager.Unload("Shop");
        Assert.Equal("() end", Finish(Service.NavigateAsync(To("Shop"))).ToString());
        Assert.Equal("Shop", Visible);
    }

    [Fact]
    public void The_first_event_system_serves_all_scenes()
    {
        const string input = "<EventSystem name='Input' with='StandaloneInputModule'/>";
        Write("Start", "<Page/>" + input);
        Write("Shop", "<Page/>" + input);
        Begin();
        var first = Service.Input!;
        // The event system is moved out of its scene into a pool, so it outlives the page that
        // brought it. The one in Shop gives way to it.
        Assert.Equal("CapturedComponentsPool", first.SceneObject.Parent!.Name);

        Finish(Service.NavigateAsync(To("Shop")));
        Assert.Same(first, EventSystem.Current);
        Assert.Same(first, Assert.Single(SceneManager.FindAll<EventSystem>()));
        Assert.Single(SceneManager.FindAll<StandaloneInputModule>());
    }
}
