/*
 * Carries the clients' colosseum calls to the fields in which the battles run. Creating goes
 * through Duels, which opens a field whose id is handed back; the client then joins with that id,
 * and Join ties the connection to the caller's seat and returns a snapshot. Later calls go through
 * Command, which hands the field and the caller's seat to the given action. The generic base holds
 * what duels and promotion battles share, and each hub adds its own requests and answers.
 */
using Solvane.ServerShare.HubRequests.Battle.Colosseum.PlayerBattle;
using Solvane.ServiceDefinitions.Hubs.Battle.Colosseum;
using Solvane.Share.HubRequests.Battle.Colosseum;
using Solvane.Share.HubRequests.Battle.Colosseum.EnemyBattle;
using Solvane.Share.HubResponses.Battle;
using Solvane.Share.HubResponses.Battle.Colosseum;
using Solvane.Share.HubResponses.Battle.Colosseum.EnemyBattle;
using Solvane.Shared.HubRequests.Battle.Colosseum.PlayerBattle;
using Solvane.Shared.HubResponses.Battle.Colosseum.PlayerBattle;

namespace Solvane.Server.Battles;

/// <summary>The calls that both of the colosseum's hubs have.</summary>
internal abstract class ColosseumHub<TField>(Session session, BattleConnections connections) : FieldHub<TField>(session, connections)
    where TField : ColosseumField
{
    protected static ErrorMessageHubResponse NoSuchBattle => new() { Title = "無法參加", Message = "這場對戰已經結束或取消了。" };

    public void UpdateAutoOperationStrategyTypeAsync(int memberId, AutoOperationStrategyType autoOperationStrategyType) =>
        Command((field, seat) => field.SetStrategy(seat, memberId, autoOperationStrategyType));

    public void ResurrectionCommandAsync(int memberId) => Command((field, seat) => field.Raise(seat, memberId));

    public ColosseumBattleOnJoinStatusResponse GetOnJoinStatusAsync() => Command(static (field, seat) => field.JoinStatus(seat));

    public void RetireAsync(BattleLeaveReason reason) => Command(static (field, seat) => field.Retire(seat));

    /// <summary>Gives the caller's seat to their connection. None for one who has no seat there.</summary>
    protected T? Join<T>(TField? field, bool isAuto, Func<TField, Seat, T> snapshot)
        where T : class => field?.Do(() =>
        {
            // The field was looked up before Do, so it can have closed in the meantime; a caller
            // without a seat gets the same null.
            if (field.IsClosed || field.SeatOf(Player.Uid) is not { } seat)
            {
                return null;
            }

            // The snapshot comes last, so it is taken with the seat already connected and the auto
            // choice already set.
            field.Connect(seat, Connection);
            seat.Player.IsManuallyAuto = isAuto;
            return snapshot(field, seat);
        });
}

internal sealed partial class DuelHub(Session session, BattleConnections connections, BattleFields fields, Duels duels)
    : ColosseumHub<DuelField>(session, connections), IAnswers<IColosseumPlayerBattleFieldHub>
{
    /// <summary>
    /// A request that names no computer player counts as uid 0, which has to pass the same check
    /// against the partner or the pairing as any other uid.
    /// </summary>
    public ColosseumPlayerBattleFieldCreateResponse CreateVsCpuBattleFieldAsync(ColosseumVsCpuPlayerBattleFieldCreateRequest request) =>
        duels.OpenAgainstComputer(Player, request.ColosseumPlayerBattleFieldType, request.CpuPlayerJoinRequest?.Uid ?? 0) is { } field
            ? new() { IsSuccess = true, BattleFieldId = field.Id }
            : new() { ErrorMessage = NoSuchBattle };

    /// <summary>
    /// TakeUp is tried only if no field has this id. It rebuilds the field from the player's stored
    /// duel, so a client can rejoin under the old id after the server has stopped.
    /// </summary>
    public ColosseumPlayerBattleJoinResultResponse JoinAsync(string battleFieldId, ColosseumPlayerBattleJoinRequest joinRequest) =>
        Join(fields.Find<DuelField>(battleFieldId) ?? duels.TakeUp(Player, battleFieldId), joinRequest.IsAuto, static (field, seat) => field.Snapshot(seat)) is { } joined
            ? new() { IsJoinSuccess = true, JoinResponse = joined }
            : new() { ErrorMessage = NoSuchBattle };

    public void SyncAsync(ColosseumPlayerBattleSyncRequest request) => Command((field, seat) => field.Answer(seat, (int)request.SyncType, request.SyncId));

    public int? SwitchOperationPlayerAsync(int targetMemberId) => Command((field, seat) => field.Switch(seat, targetMemberId));
}

internal sealed partial class PromotionHub(Session session, BattleConnections connections, BattleFields fields, Duels duels, Calendar calendar)
    : ColosseumHub<PromotionField>(session, connections), IAnswers<IColosseumEnemyBattleFieldHub>
{
    /// <summary>
    /// A rank without enemies opens no field, and the client gets the same error as for a battle
    /// that is gone.
    /// </summary>
    public ColosseumEnemyBattleFieldCreateResponse CreateBattleFieldAsync(int rank) =>
        duels.OpenPromotion(Player, rank) is { } field ? new() { IsSuccess = true, BattleFieldId = field.Id } : new() { ErrorMessage = NoSuchBattle };

    /// <summary>
    /// Nothing is rebuilt here, unlike in a duel: a promotion battle whose field is gone can't be
    /// joined again.
    /// </summary>
    public ColosseumEnemyBattleJoinResultResponse JoinAsync(string battleFieldId, ColosseumEnemyBattleJoinRequest joinRequest) =>
        Join(fields.Find<PromotionField>(battleFieldId), joinRequest.IsAuto, (field, _) => field.Snapshot(calendar.Now)) is { } joined
            ? new() { IsJoinSuccess = true, JoinResponse = joined }
            : new() { ErrorMessage = NoSuchBattle };

    public void SyncAsync(ColosseumEnemyBattleSyncRequest request) => Command((field, seat) => field.Answer(seat, (int)request.SyncType, request.SyncId));
}
