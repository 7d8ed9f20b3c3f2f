using Solvane.Server;
using Solvane.Server.Tables;

namespace Benchmarks;

/// <summary>What the local server adds to the start of the game.</summary>
internal static class Server
{
    [Benchmark("Server: up, ready for a client, and down again")]
    public static Action Start()
    {
        var folder = Directory.CreateTempSubdirectory("server").FullName;
        return () => GameServer.StartAsync(new() { StateFolder = folder, ContentFolder = Resources.ContentRoot })
            .GetAwaiter().GetResult().DisposeAsync().AsTask().GetAwaiter().GetResult();
    }

    [Benchmark("Server: all tables read from their files")]
    public static Action Tables() => () => GameTables.Load(Path.Combine(Resources.ContentRoot, "master"));
}
