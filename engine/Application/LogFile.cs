using System.Text;

namespace Engine;

/// <summary>The log of this run, for players without a console. Beside it stands that of the last run, or what no longer had room.</summary>
internal sealed class LogFile
{
    /// <summary>In bytes, for each of the two.</summary>
    private const int Limit = 1 << 20;

    private readonly Lock gate = new();
    private FileStream? file;

    public LogFile(string path)
    {
        Path = path;
        Begin();
        AppDomain.CurrentDomain.UnhandledException += (_, crash) => Write($"{crash.ExceptionObject}");
    }

    public string Path { get; }

    public void Write(string text)
    {
        lock (gate)
        {
            try
            {
                if (file?.Length > Limit)
                {
                    Begin();
                }

                file?.Write(Encoding.UTF8.GetBytes(text + Environment.NewLine));
                file?.Flush();
            }
            catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
            {
                // The disk is full. The program does without the file.
            }
        }
    }

    private void Begin()
    {
        file?.Dispose();
        file = null;
        try
        {
            if (File.Exists(Path))
            {
                // Fails if another copy of the program writes there.
                File.Open(Path, FileMode.Open, FileAccess.Write, FileShare.None).Dispose();
                File.Move(Path, System.IO.Path.ChangeExtension(Path, ".previous.txt"), overwrite: true);
            }

            file = new(Path, FileMode.Create, FileAccess.Write, FileShare.Read);
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The log isn't kept: {fault.Message}");
        }
    }
}
