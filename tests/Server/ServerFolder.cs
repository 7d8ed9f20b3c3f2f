using Microsoft.Extensions.DependencyInjection;
using Solvane.Server;
using Tests;

namespace Server.Tests;

/// <summary>A folder of its own for a test's servers, gone afterwards.</summary>
public abstract class ServerFolder : IDisposable
{
    internal static string Content { get; } = FindContent();

    /// <summary>Real time after which something has failed, and isn't just slow on a busy machine.</summary>
    internal static TimeSpan Patience { get; } = TimeSpan.FromMinutes(4);

    protected DirectoryInfo Folder { get; } = Directory.CreateTempSubdirectory();

    protected TestClock Time { get; init; } = new();

    /// <summary>What the servers reported.</summary>
    protected List<string> Reports { get; } = [];

    public void Dispose()
    {
        Folder.Delete(recursive: true);
        GC.SuppressFinalize(this);
    }

    protected Task<GameServer> StartAsync(int port = 0) => GameServer.StartAsync(new()
    {
        Port = port,
        StateFolder = Folder.FullName,
        ContentFolder = Content,
        Time = Time,
        Seed = 1,
        Audits = true,
        AddServices = AddServices,
        Report = line =>
        {
            lock (Reports)
            {
                Reports.Add(line);
            }
        },
    });

    /// <summary>Adds hooks of the test's own.</summary>
    protected virtual void AddServices(IServiceCollection services)
    {
    }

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
