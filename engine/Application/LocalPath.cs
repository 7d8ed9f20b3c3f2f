namespace Engine;

/// <summary>Turns names from outside into paths on this machine.</summary>
public static class LocalPath
{
    /// <summary>The path of a file or folder below another. Refuses a name that leads out of the folder or to the folder itself.</summary>
    public static string Below(string folder, string name)
    {
        var root = Path.TrimEndingDirectorySeparator(Path.GetFullPath(folder));
        var path = Path.GetFullPath(Path.Combine(root, name));
        return name.Split('/', '\\').Contains("..") || !path.StartsWith(root + Path.DirectorySeparatorChar, StringComparison.Ordinal)
            ? throw new ArgumentException($"'{name}' isn't below '{folder}'.", nameof(name))
            : path;
    }
}
