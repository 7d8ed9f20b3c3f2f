/*
 * Wraps the Ragnarok hub as observables and answers to IGuildFieldService as well, so that code
 * shared with guild battles can drive it. The shared names for leaving and for the feed forward to
 * this mode's own members. Special skills report their end through the ordinary Sync request.
 */
using Solvane.Quorin.Areas.Battle.Scripts.Service;
using Solvane.ServiceDefinitions.Hubs.Battle.Ragnarok;
using Solvane.Share.HubRequests.Battle.Ragnarok;
using Solvane.Share.HubResponses.Battle;
using Solvane.Share.HubResponses.Battle.Ragnarok;

namespace Assets.Scripts.Areas.Battle.Scripts.Service;

public interface IRagnarokBattleFieldService : IGuildFieldService
{
    IObservable<RagnarokBattleJoinResultResponse> Join(string battleFieldId, RagnarokBattleJoinRequest joinRequest);

    IObservable<RagnarokBattleOnJoinStatusResponse> GetOnJoinStatus();

    IObservable<Unit> AwayRagnarokBattle();

    IObservable<Unit> Sync(RagnarokBattleSyncRequest request);

    IObservable<RagnarokBattleFieldState> OnFieldStateChanged();

    IObservable<RagnarokBattleFrameResponse> OnBattleFrameProcessed();

    IObservable<RagnarokBattleSyncRequest> OnWaitingForClientSync();

    IObservable<GuildBattleFeedResponse> OnRagnarokBattleFeed();

    IObservable<RagnarokBattleWaveResponse> OnWaveChange();

    IObservable<RagnarokBattleFrameResponse> OnDebugBattleFrameProcessed();
}

public sealed partial class RagnarokBattleFieldService(IReadOnlyReactiveProperty<IRagnarokBattleFieldHub?> client, BattleEngineChannel channel)
    : ModeServiceInvokerBase<IRagnarokBattleFieldHub>(client, channel), IRagnarokBattleFieldService
{
    /// <summary>
    /// Explicit, so it is reached only through IGuildFieldService.
    /// </summary>
    IObservable<Unit> IGuildFieldService.AwayAsync() => AwayRagnarokBattle();

    IObservable<GuildBattleFeedResponse> IGuildFieldService.OnGuildFeed() => OnRagnarokBattleFeed();

    /// <summary>
    /// The hub calls this stream OnWaveChanged, and this line joins the two names. A Cancelled or
    /// Unavailable status ends only the present stream, and the next client opens another; any
    /// other status reaches the subscriber.
    /// </summary>
    public IObservable<RagnarokBattleWaveResponse> OnWaveChange() => InvokeServerStreaming(static hub => hub.OnWaveChanged());

    public override IObservable<Unit> SyncAsync(int executionId) =>
        Sync(new RagnarokBattleSyncRequest { SyncType = RagnarokBattleSyncType.SpecialSkill, SyncId = executionId });
}
