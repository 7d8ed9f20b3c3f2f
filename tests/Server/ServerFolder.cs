using Solvane.Server;

namespace Server.Tests;

/// <summary>A folder of its own for a test's servers, gone afterwards.</summary>
public abstract class ServerFolder : IDisposable
{
    internal static string Content { get; } = FindContent();

    protected DirectoryInfo Folder { get; } = Directory.CreateTempSubdirectory();

    protected TestTime Time { get; } = new();

    /// <summary>What the servers reported.</summary>
    protected List<string> Reports { get; } = [];

    public void Dispose() => Folder.Delete(recursive: true);

    protected Task<GameServer> StartAsync(int port = 0) => GameServer.StartAsync(new()
    {
        Port = port,
        StateFolder = Folder.FullName,
        ContentFolder = Content,
        Time = Time,
        Report = line =>
        {
            lock (Reports)
            {
                Reports.Add(line);
            }
        },
    });

    private static string FindContent()
    {
        var folder = AppContext.BaseDirectory;
        while (!Directory.Exists(Path.Combine(folder, "content", "master")))
        {
            folder = Path.GetDirectoryName(folder) ?? throw new DirectoryNotFoundException("There is no content folder.");
        }

        return Path.Combine(folder, "content");
    }
}

/// <summary>A clock that tests move.</summary>
public sealed class TestTime : TimeProvider
{
    public DateTimeOffset Now { get; set; } = new(2026, 3, 14, 20, 0, 0, TimeSpan.FromHours(8));

    public override TimeZoneInfo LocalTimeZone { get; } = TimeZoneInfo.CreateCustomTimeZone("Taipei", TimeSpan.FromHours(8), "Taipei", "Taipei");

    public override DateTimeOffset GetUtcNow() => Now.ToUniversalTime();
}
