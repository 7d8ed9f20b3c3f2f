/*
 * Wraps the player colosseum hub for the battle scene as observables: requests that create, join
 * and sync a field, and streams of what the server reports. The invoker draws on
 * ModeServiceInvokerBase, whose unary calls wait for a client and whose streams are opened anew on
 * each one. The end of a special skill is reported through the same Sync request as the mode's
 * other steps.
 */
using Solvane.ServerShare.HubRequests.Battle.Colosseum.PlayerBattle;
using Solvane.ServiceDefinitions.Hubs.Battle.Colosseum;
using Solvane.Share.HubRequests.Battle.Colosseum;
using Solvane.Shared.Enums;
using Solvane.Shared.HubRequests.Battle.Colosseum.PlayerBattle;
using Solvane.Shared.HubResponses.Battle.Colosseum.PlayerBattle;

namespace Solvane.Quorin.Areas.Battle.Scripts.Service;

public interface IColosseumPlayerBattleFieldService : ISpecialSkillSyncService
{
    IObservable<ColosseumPlayerBattleFieldCreateResponse> CreateVsCpuBattleField(ColosseumVsCpuPlayerBattleFieldCreateRequest request);

    IObservable<ColosseumPlayerBattleFieldCreateResponse> CreateVsPlayerBattleField(ColosseumVsPlayerBattleFieldCreateRequest request);

    IObservable<ColosseumPlayerBattleJoinResultResponse> Join(string battleFieldId, ColosseumPlayerBattleJoinRequest joinRequest);

    IObservable<Unit> Sync(ColosseumPlayerBattleSyncRequest request);

    IObservable<int?> SwitchOperationPlayer(int targetMemberId);

    IObservable<ColosseumPlayerBattleFieldState> OnFieldStateChanged();

    IObservable<ColosseumPlayerBattleSyncRequest> OnWaitingForClientSync();

    IObservable<ColosseumPlayerBattleFrameResponse> OnBattleFrameProcessed();

    IObservable<ColosseumPlayerBattleResurrectionReservedResponse> OnResurrectionReserved();
}

public sealed partial class ColosseumPlayerBattleFieldServiceInvoker(IReadOnlyReactiveProperty<IColosseumPlayerBattleFieldHub?> client, BattleEngineChannel channel)
    : ModeServiceInvokerBase<IColosseumPlayerBattleFieldHub>(client, channel), IColosseumPlayerBattleFieldService
{
    /// <summary>
    /// Turns the report that is common to the modes into this mode's request: SyncAsync(7) sends
    /// SyncType SpecialSkill with SyncId 7. Callers that hold only an ISpecialSkillSyncService thus
    /// need not know the request type.
    /// </summary>
    public override IObservable<Unit> SyncAsync(int executionId) =>
        Sync(new ColosseumPlayerBattleSyncRequest { SyncType = ColosseumPlayerBattleSyncType.SpecialSkill, SyncId = executionId });
}
