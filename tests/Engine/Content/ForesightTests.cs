/*
 * Checks that scenes can be prepared ahead and loaded over many frames without showing anything
 * half done. The constructor points Resources.ContentRoot to a temporary folder, the tests write
 * scenes and templates there and let Player.Play run frames until the work is over. ContentRoot,
 * FrameBudget.Limit and the loaded scene "Place" are shared by the whole process, so Dispose puts
 * them back.
 */
namespace Engine.Tests;

public sealed class ForesightTests : IDisposable
{
    /// <summary>
    /// Read before the constructor's body sets the new root, because field initializers run first.
    /// </summary>
    private readonly string contentRoot = Resources.ContentRoot;
    private readonly string root = Directory.CreateTempSubdirectory("content").FullName;

    public ForesightTests() => Resources.ContentRoot = root;

    public void Dispose()
    {
        FrameBudget.Limit = null;
        SceneManager.Unload("Place");
        Resources.ContentRoot = contentRoot;
        Directory.Delete(root, true);
    }

    [Fact]
    public void A_foreseen_scene_finds_its_templates_ready()
    {
        // The scene needs Row and only Row needs Cell, so foreseeing has to follow templates
        // within templates.
        Write("Scenes/Place", """<Scene><Transform><Use template="Parts/Row"/></Transform></Scene>""");
        Write("Parts/Row", """<Template><Transform><Use template="Parts/Cell"/></Transform></Template>""");
        Write("Parts/Cell", """<Template><Transform name="cell"/></Template>""");

        SceneManager.Foresee("Place");
        Player.Play(1);

        // With the files gone, the loads below can only be answered from what is already in
        // memory.
        Directory.Delete(Path.Combine(root, "resources", "Parts"), true);
        Assert.Equal("cell", Resources.Load<SceneObject>("Parts/Cell")?.Name);
        Assert.Equal(1, Resources.Load<SceneObject>("Parts/Row")?.Transform.ChildCount);
    }

    [Fact]
    public void A_scene_that_takes_many_frames_appears_whole_and_at_once()
    {
        Write("Scenes/Place", """<Scene><Transform name="first"><Use template="Parts/Row"/><Use template="Parts/Row"/></Transform><Transform name="last"/></Scene>""");
        Write("Parts/Row", """<Template><Transform><Transform name="cell"/></Transform></Template>""");
        // A budget of no time at all keeps the load from being done in one go.
        FrameBudget.Limit = TimeSpan.Zero;

        var load = SceneManager.LoadAsync("Place");
        Assert.True(Player.Play(() => SceneManager.FindObject("first") is not null));

        // At the first moment when "first" can be found, the load must already be over; otherwise
        // a part of the scene would have been visible before the rest.
        Assert.True(load.IsOver);
        // "first" holds two rows with one active cell each, "last" holds none, hence 2 and 0.
        Assert.Equal([2, 0], load.Scene!.Roots.Select(static root => root.Descendants().Count(static item => item is { Name: "cell", ActiveInHierarchy: true })));
    }

    [Fact]
    public void A_fault_in_a_template_ends_the_load_and_names_its_file()
    {
        Write("Scenes/Place", """<Scene><Transform><Use template="Parts/Row"/></Transform></Scene>""");
        // Transform has no member Colour, so the fault lies in the template and not in the scene
        // that uses it.
        Write("Parts/Row", """<Template><Transform Colour="red"/></Template>""");
        FrameBudget.Limit = TimeSpan.Zero;

        var load = SceneManager.LoadAsync("Place");
        Assert.True(Player.Play(() => load.IsOver));

        // The fault is kept in the load instead of being thrown into the frame, and it names the
        // template. No half-built scene may remain.
        Assert.Contains("Parts/Row", load.Error?.Message);
        Assert.Null(SceneManager.Find("Place"));
    }

    private void Write(string path, string text)
    {
        // Resources looks for its files in the "resources" folder below the root, unlike the
        // ContentFolder that other tests use directly.
        var file = Path.Combine(root, "resources", path + ".xml");
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllText(file, text);
    }
}
