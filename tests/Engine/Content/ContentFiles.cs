namespace Engine.Tests;

/// <summary>A content folder that a test fills with files of its own.</summary>
internal sealed class ContentFiles : IDisposable
{
    private readonly string root = Directory.CreateTempSubdirectory("content").FullName;

    public ContentFiles() => Folder = new(root);

    public ContentFolder Folder { get; }

    public void Dispose() => Directory.Delete(root, true);

    public void Write(string path, string text)
    {
        var file = Path.Combine(root, Path.HasExtension(path) ? path : path + ".xml");
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllText(file, text);
    }
}
