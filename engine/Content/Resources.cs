namespace Engine;

/// <summary>The content that ships with the game, by path: <c>content/resources</c>.</summary>
public static class Resources
{
    /// <summary>The nearest folder "content" at or above the program's own.</summary>
    public static string ContentRoot { get; set; } = FindContentRoot();

    public static ContentFolder Folder => field?.Root == Path.Combine(ContentRoot, "resources")
        ? field
        : field = new ContentFolder(Path.Combine(ContentRoot, "resources"));

    /// <summary>A template, text, sprite or other asset; none if the path names nothing.</summary>
    public static T? Load<T>(string path)
        where T : class => Folder.Load<T>(path);

    internal static ContentNode ReadScene(string name)
    {
        var file = Folder.FindScene(name)
            ?? throw new FileNotFoundException($"There is no scene '{name}'.{Nearest.Hint(name, Folder.SceneNames)}");
        return ContentNode.Read(file);
    }

    private static string FindContentRoot()
    {
        for (var folder = AppContext.BaseDirectory; folder is not null; folder = Path.GetDirectoryName(folder))
        {
            var content = Path.Combine(folder, "content");
            if (Directory.Exists(Path.Combine(content, "resources")))
            {
                return content;
            }
        }

        return Path.Combine(AppContext.BaseDirectory, "content");
    }
}
