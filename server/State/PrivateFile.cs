namespace Solvane.Server;

/// <summary>Files that only the player's own account on this machine may read.</summary>
internal static class PrivateFile
{
    private const UnixFileMode Mode = UnixFileMode.UserRead | UnixFileMode.UserWrite;

    /// <summary>Returns when the content is on the disk.</summary>
    public static void Write(string path, ReadOnlySpan<byte> content)
    {
        var options = new FileStreamOptions { Mode = FileMode.Create, Access = FileAccess.Write };
        if (!OperatingSystem.IsWindows())
        {
            options.UnixCreateMode = Mode;
        }

        using var file = new FileStream(path, options);
        file.Write(content);
        file.Flush(flushToDisk: true);
    }

    /// <summary>For a file that somebody else may have made or opened up.</summary>
    public static void Protect(string path)
    {
        if (!OperatingSystem.IsWindows())
        {
            File.SetUnixFileMode(path, Mode);
        }
    }

    /// <summary>The path with the lowest number after it that no file has.</summary>
    public static string FreeName(string path) => Enumerable.Range(1, int.MaxValue).Select(number => $"{path}-{number}").First(static name => !File.Exists(name));
}
