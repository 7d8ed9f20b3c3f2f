/*
 * Contract of a colosseum battle against enemies: create a field, join it by id, then synchronise
 * steps while streams report its progress.
 */
using System.Reactive;
using Solvane.Share.HubRequests.Battle.Colosseum;
using Solvane.Share.HubRequests.Battle.Colosseum.EnemyBattle;
using Solvane.Share.HubResponses.Battle.Colosseum.EnemyBattle;
using Solvane.Shared.HubResponses.Battle.Colosseum.EnemyBattle;

namespace Solvane.ServiceDefinitions.Hubs.Battle.Colosseum;

/// <summary>
/// Has no AsyncInPath attribute, so wire names drop the suffix: JoinAsync is sent as Join.
/// </summary>
public interface IColosseumEnemyBattleFieldHub
    : IRemoteService<IColosseumEnemyBattleFieldHub>, IColosseumBattleFieldHub, IBattleFieldHub, IEnemyBattleFieldHub, IPlayerOperationHub
{
    /// <summary>Creates a field in which the player fights the enemies of a rank.</summary>
    UnaryResult<ColosseumEnemyBattleFieldCreateResponse> CreateBattleFieldAsync(int rank);

    UnaryResult<ColosseumEnemyBattleJoinResultResponse> JoinAsync(string battleFieldId, ColosseumEnemyBattleJoinRequest joinRequest);

    UnaryResult<Unit> SyncAsync(ColosseumEnemyBattleSyncRequest request);

    StreamingResult<ColosseumEnemyBattleFieldState> OnFieldStateChanged();

    /// <summary>
    /// Items have the type SyncAsync takes, so a received step can be answered with the same
    /// SyncType and SyncId.
    /// </summary>
    StreamingResult<ColosseumEnemyBattleSyncRequest> OnWaitingForClientSync();

    StreamingResult<ColosseumEnemyBattleFrameResponse> OnBattleFrameProcessed();

    StreamingResult<ColosseumEnemyBattleResurrectionReservedResponse> OnResurrectionReserved();
}
