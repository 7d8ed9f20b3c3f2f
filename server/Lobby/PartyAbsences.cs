using Solvane.Server.Battles;
using Solvane.Share.HubResponses.Lobby;

namespace Solvane.Server;

internal sealed record CheckPartyRoom(string RoomId) : IRound;

/// <summary>Frees the seats of people who are gone, and closes the rooms of residents that nobody comes to.</summary>
internal sealed class PartyAbsences(PartyRooms rooms, Players players, Outbox outbox, Agenda agenda, TimeProvider time) : IHears<PartyRoomChanged>, IHears<LoggedIn>, IRuns<CheckPartyRoom>
{
    private static readonly TimeSpan round = 10.Seconds();
    private static readonly TimeSpan patience = 30.Seconds();

    /// <summary>A result, and the stories after it, take their time.</summary>
    private static readonly TimeSpan patienceAfterBattle = TimeSpan.FromMinutes(10);

    private static readonly TimeSpan unvisitedLife = TimeSpan.FromMinutes(15);

    public void Hear(PartyRoomChanged happening) =>
        agenda.NoLaterThan(happening.Room.HasPeople ? round : unvisitedLife, new CheckPartyRoom(happening.Room.RoomId));

    /// <summary>A game that was started anew only finds the room again by the result that its player hasn't seen.</summary>
    public void Hear(LoggedIn happening)
    {
        var player = happening.Player;
        if (rooms.Of(player.Uid) is { } room)
        {
            var seat = room.SeatOf(player.Uid)!;
            (seat.IsForgotten, seat.GoneSince) = (player.Battles.RoomAfterResult != room.RoomId, null);
        }
    }

    public void Run(CheckPartyRoom errand)
    {
        if (rooms.Find(errand.RoomId) is not { } room)
        {
            return;
        }

        if (!room.HasPeople)
        {
            rooms.Close(room);
            return;
        }

        var (now, following) = (time.GetUtcNow(), outbox.Listeners<LobbyRoomNotification>(room.RoomId));
        agenda.NoLaterThan(round, errand);

        // The host comes last, since the room ends with them.
        foreach (var seat in room.Seats.Where(static seat => !seat.IsResident).OrderBy(seat => seat.Uid == room.HostUid).ToArray())
        {
            seat.MissedSince = following.Contains(seat.Uid) || IsFighting(room, seat.Uid) ? null : seat.MissedSince ?? now;
            seat.GoneSince = seat.MissedSince is null || outbox.IsPlaying(seat.Uid) ? null : seat.GoneSince ?? now;
            if (now - seat.MissedSince >= (seat.IsForgotten ? TimeSpan.Zero : seat.State == LobbyPlayerStatus.InBattle ? patienceAfterBattle : patience) || now - seat.GoneSince >= patience)
            {
                rooms.Leave(room, seat.Uid);
            }
        }
    }

    /// <summary>Who looks for a room after they have lost sight of their own won't return to that, so their seat is free at once.</summary>
    public void GiveUpLostSeat(uint uid)
    {
        if (rooms.Of(uid) is { } room && room.SeatOf(uid)!.State != LobbyPlayerStatus.Entering
            && !outbox.IsHeardBy<LobbyRoomNotification>(uid, room.RoomId) && !IsFighting(room, uid))
        {
            rooms.Leave(room, uid);
        }
    }

    private bool IsFighting(PartyRoom room, uint uid) => players.Peek(uid)!.Battles.Running?.LobbyRoomId == room.RoomId;
}
