using System.Reactive.Linq;
using Grpc.Core;
using Solvane.Server;
using Solvane.Share.Enums;
using Solvane.Share.Exceptions;
using Solvane.Share.Responses;

namespace Server.Tests;

/// <summary>A running server with its residents for each test. A fault in the server fails the test.</summary>
public abstract class ServerTest : ServerFolder, IAsyncLifetime
{
    private readonly List<GameClient> clients = [];

    protected GameServer Game { get; private set; } = null!;

    /// <summary>How many faults the test has caused on purpose.</summary>
    protected int ExpectedFaults { get; set; }

    public async Task InitializeAsync()
    {
        Game = await StartAsync();
        await Game.Ready;
    }

    public async Task DisposeAsync()
    {
        var faults = Game.Incidents.Faults;
        clients.ForEach(static client => client.Dispose());
        await Game.DisposeAsync();
        Assert.True(faults.Count == ExpectedFaults, $"The server had {faults.Count} faults.\n{string.Join('\n', faults)}");
    }

    /// <summary>The message with which a call is refused.</summary>
    protected static async Task<string> RefusalOf<T>(IObservable<T> reply)
    {
        var refusal = await Assert.ThrowsAsync<RpcException>(async () => await reply);
        Assert.Equal(SolvaneStatusCode.ErrorMessageResponse, (SolvaneStatusCode)refusal.StatusCode);
        return refusal.ReadErrorInfo<ErrorMessageResponse>()!.Message;
    }

    protected T Get<T>() => Game.Get<T>();

    /// <summary>Moves the clock, and lets the errands run that are due then.</summary>
    protected Task PassAsync(TimeSpan span)
    {
        Time.Now += span;
        return Game.CatchUpAsync();
    }

    /// <summary>The clients find the server again.</summary>
    protected async Task RestartAsync()
    {
        Assert.Empty(Game.Incidents.Faults);
        await Game.DisposeAsync();
        await Task.WhenAll(clients.Select(static client => client.NoticeEndAsync()));
        Game = await StartAsync(Game.Address.Port);
        await Game.Ready;
    }

    /// <summary>Another person registers.</summary>
    private protected async Task<GameClient> JoinAsync(PreparedPlayer kind = PreparedPlayer.PastTutorial)
    {
        var client = new GameClient(Game);
        clients.Add(client);
        await client.RegisterAsync();
        await Game.PrepareAsync(client.Uid, kind);
        return client;
    }

    private protected Task<T> TurnOf<T>(GameClient client, Func<Player, T> work) => Game.TakeTurnAsync(client.Uid, work);

    private protected Task TurnOf(GameClient client, Action<Player> work) => Game.TakeTurnAsync(client.Uid, work);

    private protected Task GiveAsync(GameClient client, params Reward[] rewards) => TurnOf(client, player => Get<Possessions>().Give(player, rewards));

    private protected Task<long> CountAsync(GameClient client, ObjectCategory category, int id = 0) =>
        TurnOf(client, player => Get<Possessions>().Count(player, category, id));
}
