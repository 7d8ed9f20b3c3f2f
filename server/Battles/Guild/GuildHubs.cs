/*
 * Answers the hub calls of guild battles by passing them to the battle's field. A client enters
 * through JoinAsync, where Join finds the field, checks it and the caller's seat, binds the
 * connection and builds the snapshot within one field.Do. The later calls go through Command,
 * which hands them a field and the caller's seat, so they take no battle id.
 */
using Solvane.ServiceDefinitions.Hubs.Battle.Guild;
using Solvane.Share.HubRequests.Battle.Guild;
using Solvane.Share.HubResponses.Battle;
using Solvane.Share.HubResponses.Battle.Guild;

namespace Solvane.Server.Battles;

/// <summary>The calls that the hubs of both kinds of guild battle have.</summary>
internal abstract class GuildHub<TField>(Session session, BattleConnections connections, BattleFields fields) : FieldHub<TField>(session, connections)
    where TField : GuildFight
{
    /// <summary>
    /// One text answers an unknown id, a battle that is over and a caller without a seat, since
    /// Join returns null for all three.
    /// </summary>
    protected static ErrorMessageHubResponse NoSuchBattle => new() { Title = "無法參加", Message = "這場戰鬥已經結束了。" };

    /// <summary>
    /// Null when the id finds nothing, or finds a fighter that isn't a BattlePlayer.
    /// </summary>
    public PlayerResponse? RequestPlayerResponseAsync(int targetId) => Command((field, _) => (field.Simulation.Find(targetId) as BattlePlayer)?.ToRecord());

    public void ResurrectionCommandAsync(int id) => Command((field, seat) => field.Raise(seat, id));

    public ResurrectReserveStatusResponse[] ReloadResurrectReserveStatusAsync() => Command(static (field, _) => field.Reserves());

    /// <summary>The shout itself goes through the chat.</summary>
    public void UseShoutAsync()
    {
    }

    /// <summary>Gives the caller's seat to their connection. None for one who has no seat there, or comes too late.</summary>
    protected T? Join<T>(string? fieldId, bool isAuto, Func<TField, Seat, T> snapshot)
        where T : class => fields.Find<TField>(fieldId) is not { } field ? null : field.Do(() =>
        {
            // Tested inside Do, together with the connecting, and before anything on the seat
            // changes, so a refused caller leaves no trace.
            if (field.IsOver || field.SeatOf(Player.Uid) is not { } seat)
            {
                return null;
            }

            // Connection and auto choice are set before the snapshot, so what the client receives
            // is built from the seat as it now stands.
            field.Connect(seat, Connection);
            seat.Player.IsManuallyAuto = isAuto;
            return snapshot(field, seat);
        });
}

internal sealed partial class GuildDuelHub(Session session, BattleConnections connections, BattleFields fields)
    : GuildHub<GuildDuelField>(session, connections, fields), IAnswers<IGuildBattleFieldHub>
{
    public GuildBattleJoinResultResponse JoinAsync(string battleFieldId, GuildBattleJoinRequest joinRequest) =>
        Join(battleFieldId, joinRequest.IsAuto, static (field, seat) => field.Snapshot(seat)) is { } joined
            ? new() { IsJoinSuccess = true, JoinResponse = joined }
            : new() { ErrorMessage = NoSuchBattle };

    public GuildBattleOnJoinStatusResponse GetOnJoinStatusAsync() => Command(static (field, seat) => field.JoinStatus(seat));

    public void AwayGuildBattleAsync() => Command(static (field, seat) => field.Leave(seat));

    public void SyncAsync(GuildBattleSyncRequest request) => Command((field, seat) => field.Answer(seat, (int)request.SyncType, request.SyncId));
}
