/*
 * Measures the local server at three depths: its start and the reading of its tables, single turns
 * inside it, and a call through a client. Turns runs Read or Write directly in the world and
 * leaves out the transport, while RoundTrip sends its call through the client's service. Both get
 * a filled server from Populate, which stays up for all runs. The tasks are waited for within the
 * actions, so the time covers their whole course.
 */
using global::Server.Tests;
using Solvane.Rpc;
using Solvane.Server;
using Solvane.Server.Tables;
using Solvane.Service.Api;

namespace Benchmarks;

/// <summary>What the local server adds to the start of the game, and to each call.</summary>
internal static class Server
{
    [Benchmark("Server: up, ready for a client, and down again")]
    public static Action Start()
    {
        // One folder for all runs, so later starts find the state that earlier ones left. Settle
        // takes a new folder in each run instead, because it measures a first start.
        var folder = Directory.CreateTempSubdirectory("server").FullName;
        return () => GameServer.StartAsync(new() { StateFolder = folder, ContentFolder = Resources.ContentRoot })
            .GetAwaiter().GetResult().DisposeAsync().AsTask().GetAwaiter().GetResult();
    }

    [Benchmark("Server: all tables read from their files")]
    public static Action Tables() => () => GameTables.Load(Path.Combine(Resources.ContentRoot, "master"));

    [Benchmark("Server: a call that reads, 60 players")]
    public static Action ReadAmongFew() => Turns(60, Read);

    [Benchmark("Server: a call that reads, 1,000 players")]
    public static Action ReadAmongMany() => Turns(1000, Read);

    [Benchmark("Server: a call that writes, 60 players")]
    public static Action WriteAmongFew() => Turns(60, Write);

    [Benchmark("Server: a call that writes, 1,000 players")]
    public static Action WriteAmongMany() => Turns(1000, Write);

    [Benchmark("Server: a call that reads, there and back, 60 players")]
    public static Action RoundTrip()
    {
        var user = Populate(60).Veteran.Service<IUser>();
        return () => user.GetUserDataAsync().Reply.Wait();
    }

    [Benchmark("Server: first start, until all residents have moved in")]
    public static Action Settle() => static () =>
    {
        var folder = Directory.CreateTempSubdirectory("server");
        var server = StartIn(folder);
        // Ready ends the wait for the residents. Shutting down and deleting the folder also count
        // in the time, and the deletion comes last because the server uses the folder until then.
        server.Ready.Wait();
        server.DisposeAsync().AsTask().Wait();
        folder.Delete(recursive: true);
    };

    private static byte[] Read(GameServer server, Solvane.Server.Player player) => Payload.Serialize(server.Get<PlayerRecords>().User(player));

    /// <summary>
    /// Each run gives one more gil, so there is a change to write each time. The reply is
    /// serialized as in Read, which keeps the two comparable.
    /// </summary>
    private static byte[] Write(GameServer server, Solvane.Server.Player player)
    {
        server.Get<Possessions>().Give(player, Reward.Gil(1));
        return Payload.Serialize(server.Get<Possessions>().Of(player));
    }

    /// <summary>A veteran's turn with its reply, without the way there and back.</summary>
    private static Action Turns(int players, Func<GameServer, Solvane.Server.Player, byte[]> call)
    {
        var (server, veteran) = Populate(players);
        var (world, store) = (server.Get<World>(), server.Get<Store>());
        // The player is looked up by Uid within the turn, so the lookup is measured too and each
        // run works on what the store holds at that time.
        return () => world.TakeTurnAsync(() => call(server, store.Get<Solvane.Server.Player>(veteran.Uid))).Wait();
    }

    /// <summary>Veterans make up for what the residents leave of the number.</summary>
    private static (GameServer Server, GameClient Veteran) Populate(int players)
    {
        var server = StartIn(Directory.CreateTempSubdirectory("server"));
        var client = new GameClient(server);
        // Counting starts at the number of residents, so the more of them there are, the fewer
        // veterans are registered. Callers use the client as a player afterwards, so players must
        // not be below the number of residents.
        for (var count = server.Get<Residents>().Uids.Count; count <= players; count++)
        {
            server.PrepareAsync(client.RegisterAsync().Result.Uid, PreparedPlayer.Veteran).Wait();
        }

        return (server, client);
    }

    /// <summary>
    /// All the veterans register through one client, so the limit on new players per address is
    /// lifted.
    /// </summary>
    private static GameServer StartIn(DirectoryInfo folder) =>
        GameServer.StartAsync(new() { StateFolder = folder.FullName, ContentFolder = Resources.ContentRoot, NewPlayersPerAddress = int.MaxValue }).Result;
}
