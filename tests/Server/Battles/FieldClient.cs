/*
 * Joins guild battles and raids over their hubs and collects what the streams bring. Both ways
 * begin in ConnectAsync, which opens the connection and remembers the battle's id; then they
 * subscribe to the streams, ask to join and finally report readiness. TryJoinBattleAsync stops
 * before that report and hands back a refusal too, while JoinBattleAsync and JoinRaidAsync fail
 * the test on one. Questions of the server pass through Answer, which heeds Confirms.
 */
using System.Reactive;
using System.Reactive.Linq;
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
internal sealed class FieldClient(GameClient game) : HubClient(game)
{
    /// <summary>
    /// Null until the first connection, then the id of the last battle asked for. It stays when the
    /// client is disposed, so tests can still look the field up.
    /// </summary>
    public string? FieldId { get; private set; }

    /// <summary>
    /// Read when a question arrives, so a test can switch the answers off in the middle of a
    /// battle.
    /// </summary>
    public bool Confirms { get; set; } = true;

    public IGuildBattleFieldHub Hub => Game.Hub<IGuildBattleFieldHub>();

    public IRagnarokBattleFieldHub RaidHub => Game.Hub<IRagnarokBattleFieldHub>();

    public GuildBattleFieldState[] States => Heard<GuildBattleFieldState>();

    public GuildBattleFrameResponse[] Frames => Heard<GuildBattleFrameResponse>();

    /// <summary>From the place of the battle to its hub. What was heard before is forgotten.</summary>
    public async Task<GuildBattleJoinResultResponse> TryJoinBattleAsync(bool isAuto = true)
    {
        var hub = await ConnectAsync(await Game.Service<IGuildBattle>().GetCurrentGuildBattleAsync().Reply, Hub);
        // Listening begins before the join, so that what the join itself sets off is not missed.
        await Task.WhenAll(
            Hear(hub.OnFieldStateChanged()),
            Hear(hub.OnBattleFrameProcessed()),
            Hear(hub.OnSpSkillRateBoost()),
            Hear(hub.OnClimaxHeal()),
            Hear(hub.OnGuildBattleFeed()),
            Hear(hub.OnResurrectionReserved()),
            Hear(hub.OnOthersJoin()),
            Hear(hub.OnWaitingForClientSync(), question => Answer(() => Hub.SyncAsync(question).Reply)));
        return await Hub.JoinAsync(FieldId!, new() { Uid = Game.Uid, IsAuto = isAuto }).Reply;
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
        var hub = await ConnectAsync(await Game.Service<IRagnarok>().GetCurrentRagnarokBattleAsync().Reply, RaidHub);
        await Task.WhenAll(
            Hear(hub.OnFieldStateChanged()),
            Hear(hub.OnBattleFrameProcessed()),
            Hear(hub.OnWaveChanged()),
            Hear(hub.OnWaitingForClientSync(), question => Answer(() => RaidHub.SyncAsync(question).Reply)));
        var reply = await RaidHub.JoinAsync(FieldId!, new() { Uid = Game.Uid, IsAuto = true }).Reply;
        Assert.True(reply.IsJoinSuccess, reply.ErrorMessage?.Message);
        await RaidHub.PreparedForGameStartAsync().Reply;
        return reply.JoinResponse;
    }

    /// <summary>
    /// The hub parameter serves to infer THub; its value is not used, and the hub is fetched again
    /// after the connection is open.
    /// </summary>
    private async Task<THub> ConnectAsync<THub>(GuildBattleGuildEndPointResponse battle, THub _)
        where THub : class, IBattleFieldHub
    {
        await OpenAsync();
        FieldId = battle.BattleFieldId;
        return Game.Hub<THub>();
    }

    /// <summary>
    /// Takes a function, because calling SyncAsync outright would send the answer even when
    /// Confirms is false.
    /// </summary>
    private void Answer(Func<IObservable<Unit>> answer)
    {
        if (Confirms)
        {
            Confirm(answer());
        }
    }
}
