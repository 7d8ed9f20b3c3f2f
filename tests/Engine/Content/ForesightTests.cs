namespace Engine.Tests;

public sealed class ForesightTests : IDisposable
{
    private readonly string contentRoot = Resources.ContentRoot;
    private readonly string root = Directory.CreateTempSubdirectory("content").FullName;

    public ForesightTests() => Resources.ContentRoot = root;

    public void Dispose()
    {
        Resources.ContentRoot = contentRoot;
        Directory.Delete(root, true);
    }

    [Fact]
    public void A_foreseen_scene_finds_its_templates_ready()
    {
        Write("Scenes/Place", """<Scene><Transform><Use template="Parts/Row"/></Transform></Scene>""");
        Write("Parts/Row", """<Template><Transform><Use template="Parts/Cell"/></Transform></Template>""");
        Write("Parts/Cell", """<Template><Transform name="cell"/></Template>""");

        SceneManager.Foresee("Place");
        Player.Play(1);

        Directory.Delete(Path.Combine(root, "resources", "Parts"), true);
        Assert.Equal("cell", Resources.Load<SceneObject>("Parts/Cell")?.Name);
        Assert.Equal(1, Resources.Load<SceneObject>("Parts/Row")?.Transform.ChildCount);
    }

    private void Write(string path, string text)
    {
        var file = Path.Combine(root, "resources", path + ".xml");
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllText(file, text);
    }
}
