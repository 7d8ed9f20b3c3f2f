using Solvane.Quorin.Areas.Battle.Scripts.Service;
using Solvane.ServiceDefinitions.Hubs.Battle.Ragnarok;
using Solvane.Share.HubRequests.Battle.Ragnarok;
using Solvane.Share.HubResponses.Battle;
using Solvane.Share.HubResponses.Battle.Guild;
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

public sealed class RagnarokBattleFieldService(IReadOnlyReactiveProperty<IRagnarokBattleFieldHub?> client, BattleEngineChannel channel)
    : ModeServiceInvokerBase<IRagnarokBattleFieldHub>(client, channel), IRagnarokBattleFieldService
{
    public IObservable<PlayerResponse> RequestPlayerResponse(int targetId) => InvokeUnary(hub => hub.RequestPlayerResponseAsync(targetId));

    public IObservable<RagnarokBattleJoinResultResponse> Join(string battleFieldId, RagnarokBattleJoinRequest joinRequest) =>
        InvokeUnary(hub => hub.JoinAsync(battleFieldId, joinRequest));

    public IObservable<PlayerResponse> OnOthersJoin() => InvokeServerStreaming(static hub => hub.OnOthersJoin());

    public IObservable<RagnarokBattleOnJoinStatusResponse> GetOnJoinStatus() => InvokeUnary(static hub => hub.GetOnJoinStatusAsync());

    public IObservable<ResurrectReserveStatusResponse[]> ReloadResurrectReserveStatus() =>
        InvokeUnary(static hub => hub.ReloadResurrectReserveStatusAsync());

    public IObservable<Unit> ResurrectionCommand(int id) => InvokeUnary(hub => hub.ResurrectionCommandAsync(id));

    public IObservable<Unit> AwayRagnarokBattle() => InvokeUnary(static hub => hub.AwayRagnarokBattleAsync());

    IObservable<Unit> IGuildFieldService.AwayAsync() => AwayRagnarokBattle();

    public IObservable<Unit> Sync(RagnarokBattleSyncRequest request) => InvokeUnary(hub => hub.SyncAsync(request));

    public IObservable<Unit> UseShoutAsync() => InvokeUnary(static hub => hub.UseShoutAsync());

    public IObservable<RagnarokBattleFieldState> OnFieldStateChanged() => InvokeServerStreaming(static hub => hub.OnFieldStateChanged());

    public IObservable<RagnarokBattleFrameResponse> OnBattleFrameProcessed() =>
        InvokeServerStreaming(static hub => hub.OnBattleFrameProcessed());

    public IObservable<ResurrectReserveStatusResponse> OnResurrectionReserved() =>
        InvokeServerStreaming(static hub => hub.OnResurrectionReserved());

    public IObservable<GuildBattleClimaxResponse[]> OnClimaxHeal() => InvokeServerStreaming(static hub => hub.OnClimaxHeal());

    public IObservable<RagnarokBattleSyncRequest> OnWaitingForClientSync() =>
        InvokeServerStreaming(static hub => hub.OnWaitingForClientSync());

    public IObservable<GuildBattleFeedResponse> OnRagnarokBattleFeed() => InvokeServerStreaming(static hub => hub.OnRagnarokBattleFeed());

    IObservable<GuildBattleFeedResponse> IGuildFieldService.OnGuildFeed() => OnRagnarokBattleFeed();

    public IObservable<RagnarokBattleWaveResponse> OnWaveChange() => InvokeServerStreaming(static hub => hub.OnWaveChanged());

    public IObservable<RagnarokBattleFrameResponse> OnDebugBattleFrameProcessed() =>
        InvokeServerStreaming(static hub => hub.OnDebugBattleFrameProcessed());

    public override IObservable<Unit> SyncAsync(int executionId) =>
        Sync(new RagnarokBattleSyncRequest { SyncType = RagnarokBattleSyncType.SpecialSkill, SyncId = executionId });
}
