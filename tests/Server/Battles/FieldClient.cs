using System.Collections.Concurrent;
using System.Reactive.Linq;
using Solvane.Rpc;
using Solvane.Service.Api;
using Solvane.ServiceDefinitions.Api;
using Solvane.ServiceDefinitions.Hubs.Battle;
using Solvane.ServiceDefinitions.Hubs.Battle.Guild;
using Solvane.ServiceDefinitions.Hubs.Battle.Ragnarok;
using Solvane.Share.Enums;
using Solvane.Share.HubResponses.Battle.Guild;
using Solvane.Share.HubResponses.Battle.Ragnarok;
using Solvane.Share.Responses.GuildBattle;

namespace Server.Tests.Battles;

/// <summary>A member of a guild at the hubs of its two kinds of battle, who hears their streams and confirms what is asked.</summary>
internal sealed class FieldClient(GameClient game)
{
    private readonly ConcurrentQueue<object> heard = [];
    private readonly List<IDisposable> streams = [];

    public GameClient Game => game;

    public string? FieldId { get; private set; }

    public bool Confirms { get; set; } = true;

    public IGuildBattleFieldHub Hub => game.Hub<IGuildBattleFieldHub>();

    public IRagnarokBattleFieldHub RaidHub => game.Hub<IRagnarokBattleFieldHub>();

    public GuildBattleFieldState[] States => Heard<GuildBattleFieldState>();

    public GuildBattleFrameResponse[] Frames => Heard<GuildBattleFrameResponse>();

    public T[] Heard<T>() => [.. heard.OfType<T>()];

    /// <summary>From the place of the battle to its hub. What was heard before is forgotten.</summary>
    public async Task<GuildBattleJoinResultResponse> TryJoinBattleAsync(bool isAuto = true)
    {
        var hub = await ConnectAsync(await game.Service<IGuildBattle>().GetCurrentGuildBattleAsync().Reply, Hub);
        await Task.WhenAll(
            Hear(hub.OnFieldStateChanged()),
            Hear(hub.OnBattleFrameProcessed()),
            Hear(hub.OnSpSkillRateBoost()),
            Hear(hub.OnClimaxHeal()),
            Hear(hub.OnResurrectionReserved()),
            Hear(hub.OnOthersJoin()),
            Hear(hub.OnWaitingForClientSync(), question => Confirm(() => Hub.SyncAsync(question).Reply)));
        return await Hub.JoinAsync(FieldId!, new() { Uid = game.Uid, IsAuto = isAuto }).Reply;
    }

    public async Task<GuildBattleJoinResponse> JoinBattleAsync(bool isAuto = true)
    {
        var reply = await TryJoinBattleAsync(isAuto);
        Assert.True(reply.IsJoinSuccess, reply.ErrorMessage?.Message);
        await Hub.PreparedForGameStartAsync().Reply;
        return reply.JoinResponse;
    }

    public async Task<RagnarokBattleJoinResponse> JoinRaidAsync()
    {
        var hub = await ConnectAsync(await game.Service<IRagnarok>().GetCurrentRagnarokBattleAsync().Reply, RaidHub);
        await Task.WhenAll(
            Hear(hub.OnFieldStateChanged()),
            Hear(hub.OnBattleFrameProcessed()),
            Hear(hub.OnWaveChanged()),
            Hear(hub.OnWaitingForClientSync(), question => Confirm(() => RaidHub.SyncAsync(question).Reply)));
        var reply = await RaidHub.JoinAsync(FieldId!, new() { Uid = game.Uid, IsAuto = true }).Reply;
        Assert.True(reply.IsJoinSuccess, reply.ErrorMessage?.Message);
        await RaidHub.PreparedForGameStartAsync().Reply;
        return reply.JoinResponse;
    }

    /// <summary>Cuts the connection.</summary>
    public void Disconnect()
    {
        streams.ForEach(static stream => stream.Dispose());
        streams.Clear();
    }

    private async Task<THub> ConnectAsync<THub>(GuildBattleGuildEndPointResponse battle, THub _)
        where THub : class, IBattleFieldHub
    {
        Disconnect();
        heard.Clear();
        FieldId = battle.BattleFieldId;
        game.ConnectionId = Guid.NewGuid().ToString();
        Assert.True(await game.ConnectAsync());
        return game.Hub<THub>();
    }

    private void Confirm(Func<IObservable<System.Reactive.Unit>> answer)
    {
        if (Confirms)
        {
            answer().Subscribe();
        }
    }

    private async Task Hear<T>(StreamingResult<T> stream, Action<T>? then = null)
    {
        streams.Add(stream);
        await stream.Opened;
        stream.Subscribe(
            message =>
            {
                heard.Enqueue(message!);
                then?.Invoke(message);
            },
            static _ => { });
    }
}
