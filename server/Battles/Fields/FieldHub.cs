using Solvane.Share.Exceptions;
using Solvane.Share.HubRequests.Battle;
using Solvane.Share.HubResponses.Battle.Quest;

namespace Solvane.Server.Battles;

/// <summary>The calls that the hubs of all modes share. A hub that derives from it answers those that its interface has. What it only streams needs no method of its own.</summary>
[ByConnection]
internal abstract class FieldHub<TField>(Session session, BattleConnections connections)
    where TField : Field
{
    protected Player Player => session.Player;

    protected BattleConnection Connection => connections.Of(session.ConnectionId, session.Uid);

    public BattleClientPreparedResponse PreparedForGameStartAsync()
    {
        Command(static (field, seat) => field.Prepared(seat));
        return new();
    }

    public int[] GetReserveMemberSkillIdsAsync() => Command(static (_, seat) => seat.Player.Queue.ToArray());

    /// <summary>The server keeps no diary of its clients.</summary>
    public void LogAsync(ClientLogRequest request)
    {
    }

    public void SetAutoAndReserveSkillAsync(bool isAuto, int[] reserveMemberSkillIds) =>
        Command((_, seat) => seat.Player.SetAutoAndQueue(isAuto, reserveMemberSkillIds ?? []));

    public void SetTargetAsync(SkillTargetSideType sideType, int id) => Command((_, seat) => seat.Player.SetTarget(sideType, id));

    public void RemoveTargetAsync(SkillTargetSideType sideType) => Command((_, seat) => seat.Player.SetTarget(sideType, null));

    public StoneLockReleaseLevelType? TryBreakStoneLockAsync(int memberSkillId) => Command((_, seat) => seat.Player.BreakStone(memberSkillId));

    /// <summary>Works on the caller's field between two of its steps. A field that has closed still answers, for calls that were under way.</summary>
    protected T Command<T>(Func<TField, Seat, T> command) => Connection.Seat is { Field: TField field } seat
        ? field.Do(() => command(field, seat))
        : throw new FieldNotFoundException("The connection is in no battle.", null);

    protected void Command(Action<TField, Seat> command) => Command((field, seat) =>
    {
        command(field, seat);
        return true;
    });
}
