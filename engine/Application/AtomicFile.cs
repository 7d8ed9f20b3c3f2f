namespace Engine;

/// <summary>
/// Writes whole files: whoever reads one sees the old content or the new, whenever the process or the power ends and whoever else
/// writes. Only the player's own account on this machine may read them.
/// </summary>
public static class AtomicFile
{
    private const int MostTries = 10;

    public static void Write(string path, ReadOnlySpan<byte> content)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        var options = new FileStreamOptions { Mode = FileMode.Create, Access = FileAccess.Write };
        if (!OperatingSystem.IsWindows())
        {
            options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        }

        var draft = $"{path}.{Environment.ProcessId}.{Environment.CurrentManagedThreadId}.new";
        try
        {
            using (var file = new FileStream(draft, options))
            {
                file.Write(content);
                file.Flush(flushToDisk: true);
            }

            Persist(() => File.Move(draft, path, overwrite: true));
        }
        catch
        {
            Persist(() => File.Delete(draft));
            throw;
        }
    }

    /// <summary>Windows refuses as long as a virus scanner looks into either file, which is over soon.</summary>
    private static void Persist(Action act)
    {
        for (var tries = 1; ; tries++)
        {
            try
            {
                act();
                return;
            }
            catch (Exception fault) when (tries < MostTries && fault is IOException or UnauthorizedAccessException)
            {
                Task.Delay(TimeSpan.FromSeconds(0.1), TimeProvider.System).Wait();
            }
        }
    }
}
