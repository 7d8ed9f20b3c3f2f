/*
 * Walks through ordinary navigation: going forward and back, stacking scenes, required scenes,
 * answers, trigger animations and unloading. A test writes its pages with Begin, navigates through
 * Service and usually plays to the end with Finish. It then compares the steps that the pages
 * reported, the pages that are visible and the way back. Reading Heard also empties it, so each
 * comparison covers only the steps since the last reading or clearing.
 */
using Talmet.Quorin.Scene;

namespace Foundation.Tests.Scenes;

public sealed class NavigationTests : SceneTest
{
    private const NavigationOptions Immediate = NavigationOptions.EnterImmediate | NavigationOptions.LeaveImmediate;

    [Fact]
    public void The_first_scene_starts_the_application_and_is_shown()
    {
        Begin();
        Assert.Equal("Start", Current!.SceneName);
        Assert.Equal("Start", Visible);
        // The first scene was started and not navigated to, so it carries the default argument,
        // and there is nothing to go back to.
        Assert.Equal(Unit.Default, Current.RawArg);
        Assert.Same(Service, NavigationService.Current);
        Assert.Equal(0, Service.SceneStack.Count);
    }

    [Fact]
    public void A_scene_takes_the_place_of_another_and_gives_it_back()
    {
        Begin("Shop");
        // A recording prints its values and then how it ended; "()" is the Unit value of a
        // navigation that succeeded.
        Assert.Equal("() end", Finish(Service.NavigateAsync(To("Shop"))).ToString());
        // Loading and preparing come before Start leaves, so the old page stays until the new one
        // can be shown.
        Assert.Equal("Shop.load Shop.prepare Start.leave Shop.enter Shop.ready", Heard);
        Assert.Equal("Shop", Visible);

        Assert.Equal("True end", Finish(Service.NavigateBackAsync()).ToString());
        // A scene that was shown before is adapted instead of prepared.
        Assert.Equal("Start.adapt Shop.leave Start.enter Start.ready", Heard);
        Assert.Equal("Start", Visible);

        // With an empty way back the answer is False and no page hears a step.
        Assert.Equal("False end", Finish(Service.NavigateBackAsync()).ToString());
        Assert.Equal("", Heard);

        Finish(Service.NavigateAsync(To("Shop")));
        // Shop stayed loaded after it was left, so the second visit neither loads nor prepares it.
        Assert.Equal("Shop.adapt Start.leave Shop.enter Shop.ready", Heard);
    }

    [Fact]
    public void Scenes_on_top_of_others_go_one_by_one()
    {
        Begin("Map", "Detail");
        var map = To("Map");
        Finish(Service.NavigateAsync(map, keepCurrentScene: true));
        Assert.Equal("Map.load Map.prepare Map.enter Map.ready", Heard);
        // The service sets this flag on the argument itself when the current scene is kept.
        Assert.True(map.LeaveImmediate);
        Finish(Service.NavigateAsync(To("Detail"), keepCurrentScene: true));
        Assert.Equal("Detail Map Start", Visible);
        Page.Heard.Clear();

        Finish(Service.NavigateBackAsync());
        // Map was never hidden, so it hears only that the scene above it closes, and does not
        // enter again.
        Assert.Equal("Map.free Detail.leave", Heard);
        Assert.Equal("Map Start", Visible);
        Assert.Equal("Map", Current!.SceneName);
        Finish(Service.NavigateBackAsync());
        Assert.Equal("Start", Visible);
        Assert.Equal(0, Service.SceneStack.Count);
    }

    [Theory]
    [InlineData(SceneStackOperation.Push, "Start Shop")]
    [InlineData(SceneStackOperation.None, "Start")]
    [InlineData(SceneStackOperation.Pop, "")]
    [InlineData(SceneStackOperation.Clear, "")]
    public void A_navigation_says_what_becomes_of_the_way_back(SceneStackOperation operation, string wayBack)
    {
        Begin("Shop", "Town");
        Finish(Service.NavigateAsync(To("Shop")));
        Finish(Service.NavigateAsync(To("Town"), operation));
        // The stack lists its newest entry first, hence the reversal. Going to Town finds only
        // Start on it: Push adds Shop, None leaves it alone, and Pop and Clear both empty it.
        Assert.Equal(wayBack, string.Join(' ', Service.SceneStack.Select(state => state.Args.SceneName).Reverse()));
    }

    [Fact]
    public void Every_step_hears_how_the_navigation_goes()
    {
        Begin("Shop");
        // Leaves only the options of the four navigations below to compare.
        Service.Options.Clear();
        Finish(Service.NavigateAsync(new Args("Shop") { EnterImmediate = true }, behaveAsBack: true));
        Finish(Service.NavigateBackAsync(null, NavigateBackOptions.LeaveImmediate));
        Finish(Service.ForceNavigateAsync(new Args("Shop") { EnterImmediate = true, LeaveImmediate = true }));
        // The question is never answered, so its result is not awaited. The options are recorded
        // during the call itself, and LeaveImmediate appears though nobody asked for it.
        _ = Service.NavigateWithWaitResultAsync<bool>(To("Start"), true);
        Assert.Equal(
            [
                NavigationOptions.NavigateBack | NavigationOptions.EnterImmediate,
                NavigationOptions.NavigateBack | NavigationOptions.LeaveImmediate,
                NavigationOptions.Force | Immediate,
                NavigationOptions.Popup | NavigationOptions.LeaveImmediate,
            ],
            Service.Options);
    }

    [Fact]
    public void Required_scenes_come_along_and_stay_while_they_are_needed()
    {
        Write("Shop", "<Page Requires='Frame'/>");
        Write("Guild", "<Page Requires='Frame'/>");
        Begin("Frame");

        Finish(Service.NavigateAsync(To("Shop")));
        Assert.Equal(["Shop", "Frame"], Service.Shown);
        Page.Heard.Clear();
        Finish(Service.NavigateAsync(To("Guild")));
        // Both pages need Frame, so it hears stay between the entry of Guild and its ready step,
        // and neither leaves nor enters.
        Assert.Equal("Guild.load Guild.prepare Shop.leave Guild.enter Frame.stay Guild.ready", Heard);
        Finish(Service.NavigateBackAsync());
        // Frame stayed and now stands before Shop, which came back after it; on the first visit
        // Shop stood first.
        Assert.Equal(["Frame", "Shop"], Service.Shown);
    }

    [Fact]
    public void Required_scenes_may_nest_ten_deep_but_not_in_a_circle()
    {
        // Deep0 needs Deep1 and so on up to Deep9, which needs the plain Deep10 written by Begin.
        // That makes eleven shown scenes.
        for (var i = 0; i < 10; i++)
        {
            Write($"Deep{i}", $"<Page Requires='Deep{i + 1}'/>");
        }

        Write("Chicken", "<Page Requires='Egg'/>");
        Write("Egg", "<Page Requires='Chicken'/>");
        Begin("Deep10");

        Assert.Equal("() end", Finish(Service.NavigateAsync(To("Deep0"))).ToString());
        Assert.Equal(11, Service.Shown.Count());
        Assert.Equal("InvalidOperationException", Finish(Service.NavigateAsync(To("Chicken"))).ToString());
        // The circle is refused before anything is left, so the current scene is unchanged.
        Assert.Equal("Deep0", Current!.SceneName);
    }

    [Fact]
    public void A_scene_shown_again_keeps_its_place_and_gets_the_new_argument()
    {
        Begin("Shop");
        Finish(Service.NavigateAsync(To("Shop")));
        Page.Heard.Clear();
        var again = To("Shop");
        Finish(Service.NavigateAsync(again));
        // Navigating to the current scene swaps its argument and runs only the stay step.
        Assert.Equal("Shop.stay", Heard);
        Assert.Same(again, Current!.RawArg);
        Assert.Equal("Shop", Visible);
    }

    [Fact]
    public void An_answer_reaches_whoever_opened_the_scene()
    {
        Begin("Question", "Shop");
        var answer = Service.NavigateWithWaitResultAsync<string>(To("Question"), true);
        // Finish cannot be used here, because the result ends only when the question is closed.
        StepUntil(() => Current!.SceneName == "Question");
        Assert.Equal("Question Start", Visible);
        Assert.Equal(
            "Cannot navigate to modeless scene from modal scene.",
            Assert.Throws<InvalidOperationException>(() => Service.NavigateAsync(To("Shop"))).Message);

        Finish(Service.NavigateBackAsync("yes"));
        // Recording begins only after the scene has closed, so the answer must be kept for a late
        // listener.
        Assert.Equal("yes end", answer.Record().ToString());
        Assert.Equal("Start", Visible);
    }

    [Fact]
    public void An_answer_of_the_wrong_kind_fails_and_a_forgotten_question_ends()
    {
        Begin("Question", "Shop");
        var wrong = Service.NavigateWithWaitResultAsync<bool>(To("Question"), true);
        StepUntil(() => Current!.SceneName == "Question");
        Finish(Service.NavigateBackAsync("yes"));
        // The string cannot become the bool that was asked for, so the waiting side gets the error
        // while the navigation back goes through.
        Assert.Equal("InvalidCastException", wrong.Record().ToString());

        var forgotten = Service.NavigateWithWaitResultAsync<bool>(To("Question"), true);
        StepUntil(() => Current!.SceneName == "Question");
        // A forced navigation may leave a modal scene. The question then ends without a value, so
        // whoever waits is released.
        Finish(Service.ForceNavigateAsync(To("Shop")));
        Assert.Equal("end", forgotten.Record().ToString());
        Assert.Equal("Shop", Visible);
    }

    [Fact]
    public void Entry_and_exit_wait_for_the_animations_that_their_triggers_start()
    {
        Begin("Shop");
        var keys = new List<string>();
        foreach (var key in (string[])[TalmetSceneBase.SceneLeave, TalmetSceneBase.SceneBackEnter])
        {
            // The key is added only after five frames, so finding it once Finish returns proves
            // that the navigation waited.
            Current!.TriggerBroker.Register(key, () => Observable.TimerFrames(5).Do(_ => keys.Add(key)));
        }

        Finish(Service.NavigateAsync(To("Shop")));
        Assert.Equal(["SceneLeave"], keys);
        Finish(Service.NavigateBackAsync());
        Finish(Service.NavigateAsync(To("Shop"), keepCurrentScene: true));
        // Start was kept below Shop, so it did not leave, and the immediate flags skip its
        // animations. No further key may appear.
        Finish(Service.NavigateAsync(new Args("Start") { EnterImmediate = true, LeaveImmediate = true }));
        Assert.Equal(["SceneLeave", "SceneBackEnter"], keys);
    }

    [Fact]
    public void The_scene_left_for_good_is_unloaded()
    {
        Begin("Shop", "Town");
        Finish(Service.NavigateAsync(To("Shop")));
        Finish(Service.NavigateWithUnloadSelfAsync(To("Town")));
        // Only the scene that was left is unloaded. Start stays managed although it is hidden.
        Assert.Equal(["Start", "Town"], Service.Managed);
        Assert.Null(SceneManager.Find("Shop"));
    }
}
