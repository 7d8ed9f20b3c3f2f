using Solvane.ServiceDefinitions.Hubs.Battle.Guild;
using Solvane.Share.HubRequests.Battle.Guild;
using Solvane.Share.HubResponses.Battle;
using Solvane.Share.HubResponses.Battle.Guild;

namespace Solvane.Quorin.Areas.Battle.Scripts.Service;

public interface IGuildBattleFieldService : IGuildFieldService
{
    IObservable<GuildBattleJoinResultResponse> Join(string battleFieldId, GuildBattleJoinRequest joinRequest);

    IObservable<GuildBattleOnJoinStatusResponse> GetOnJoinStatus();

    IObservable<Unit> AwayGuildBattle();

    IObservable<Unit> Sync(GuildBattleSyncRequest request);

    IObservable<GuildBattleFieldState> OnFieldStateChanged();

    IObservable<GuildBattleFrameResponse> OnBattleFrameProcessed();

    IObservable<GuildBattleSyncRequest> OnWaitingForClientSync();

    IObservable<GuildBattleFeedResponse> OnGuildBattleFeed();

    IObservable<GuildBattleSpSkillRateBoostResponse> OnSpSkillRateBoost();

    IObservable<GuildBattleFrameResponse> OnDebugBattleFrameProcessed();
}

public sealed class GuildBattleFieldService(IReadOnlyReactiveProperty<IGuildBattleFieldHub?> client, BattleEngineChannel channel)
    : ModeServiceInvokerBase<IGuildBattleFieldHub>(client, channel), IGuildBattleFieldService
{
    public IObservable<PlayerResponse> RequestPlayerResponse(int targetId) => InvokeUnary(hub => hub.RequestPlayerResponseAsync(targetId));

    public IObservable<GuildBattleJoinResultResponse> Join(string battleFieldId, GuildBattleJoinRequest joinRequest) =>
        InvokeUnary(hub => hub.JoinAsync(battleFieldId, joinRequest));

    public IObservable<PlayerResponse> OnOthersJoin() => InvokeServerStreaming(static hub => hub.OnOthersJoin());

    public IObservable<GuildBattleOnJoinStatusResponse> GetOnJoinStatus() => InvokeUnary(static hub => hub.GetOnJoinStatusAsync());

    public IObservable<ResurrectReserveStatusResponse[]> ReloadResurrectReserveStatus() =>
        InvokeUnary(static hub => hub.ReloadResurrectReserveStatusAsync());

    public IObservable<Unit> ResurrectionCommand(int id) => InvokeUnary(hub => hub.ResurrectionCommandAsync(id));

    public IObservable<Unit> AwayGuildBattle() => InvokeUnary(static hub => hub.AwayGuildBattleAsync());

    IObservable<Unit> IGuildFieldService.AwayAsync() => AwayGuildBattle();

    public IObservable<Unit> Sync(GuildBattleSyncRequest request) => InvokeUnary(hub => hub.SyncAsync(request));

    public IObservable<Unit> UseShoutAsync() => InvokeUnary(static hub => hub.UseShoutAsync());

    public IObservable<GuildBattleFieldState> OnFieldStateChanged() => InvokeServerStreaming(static hub => hub.OnFieldStateChanged());

    public IObservable<GuildBattleFrameResponse> OnBattleFrameProcessed() =>
        InvokeServerStreaming(static hub => hub.OnBattleFrameProcessed());

    public IObservable<ResurrectReserveStatusResponse> OnResurrectionReserved() =>
        InvokeServerStreaming(static hub => hub.OnResurrectionReserved());

    public IObservable<GuildBattleClimaxResponse[]> OnClimaxHeal() => InvokeServerStreaming(static hub => hub.OnClimaxHeal());

    public IObservable<GuildBattleSyncRequest> OnWaitingForClientSync() =>
        InvokeServerStreaming(static hub => hub.OnWaitingForClientSync());

    public IObservable<GuildBattleFeedResponse> OnGuildBattleFeed() => InvokeServerStreaming(static hub => hub.OnGuildBattleFeed());

    IObservable<GuildBattleFeedResponse> IGuildFieldService.OnGuildFeed() => OnGuildBattleFeed();

    public IObservable<GuildBattleSpSkillRateBoostResponse> OnSpSkillRateBoost() =>
        InvokeServerStreaming(static hub => hub.OnSpSkillRateBoost());

    public IObservable<GuildBattleFrameResponse> OnDebugBattleFrameProcessed() =>
        InvokeServerStreaming(static hub => hub.OnDebugBattleFrameProcessed());

    public override IObservable<Unit> SyncAsync(int executionId) =>
        Sync(new GuildBattleSyncRequest { SyncType = GuildBattleSyncType.SpecialSkill, SyncId = executionId });
}
