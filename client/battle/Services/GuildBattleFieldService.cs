/*
 * Wraps the guild battle hub as observables, under this mode's own names and also under those of
 * IGuildFieldService, so that shared code can work with either this field or the Ragnarok one.
 * ModeServiceInvokerBase supplies the handling of connections, and the end of a special skill goes
 * out through the ordinary Sync request.
 */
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

public sealed partial class GuildBattleFieldService(IReadOnlyReactiveProperty<IGuildBattleFieldHub?> client, BattleEngineChannel channel)
    : ModeServiceInvokerBase<IGuildBattleFieldHub>(client, channel), IGuildBattleFieldService
{
    /// <summary>
    /// Explicit, so it is reached only through IGuildFieldService; it makes the same call as
    /// AwayGuildBattle.
    /// </summary>
    IObservable<Unit> IGuildFieldService.AwayAsync() => AwayGuildBattle();

    IObservable<GuildBattleFeedResponse> IGuildFieldService.OnGuildFeed() => OnGuildBattleFeed();

    /// <summary>
    /// The execution id travels as SyncId: SyncAsync(3) becomes a SpecialSkill sync with SyncId 3.
    /// </summary>
    public override IObservable<Unit> SyncAsync(int executionId) =>
        Sync(new GuildBattleSyncRequest { SyncType = GuildBattleSyncType.SpecialSkill, SyncId = executionId });
}
