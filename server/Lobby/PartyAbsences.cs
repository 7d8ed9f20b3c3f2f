using Solvane.Server.Battles;
using Solvane.Share.HubResponses.Lobby;

namespace Solvane.Server;

internal sealed record CheckPartyRoom(string RoomId) : IRound;

/// <summary>Frees the seats of people who are gone, closes the rooms of residents that nobody comes to, and shows the others anew when a day begins.</summary>
internal sealed class PartyAbsences(PartyRooms rooms, PartyRoomRecords records, Players players, Outbox outbox, Agenda agenda, Calendar calendar, TimeProvider time)
    : IHears<PartyRoomChanged>, IHears<LoggedIn>, IRuns<CheckPartyRoom>
{
    private static readonly TimeSpan round = 10.Seconds();
    private static readonly TimeSpan patience = 30.Seconds();

    /// <summary>A result, and the stories after it, take their time.</summary>
    private static readonly TimeSpan patienceAfterBattle = TimeSpan.FromMinutes(10);

    private static readonly TimeSpan unvisitedLife = TimeSpan.FromMinutes(15);

    public void Hear(PartyRoomChanged happening)
    {
        happening.Room.Day = calendar.Today;
        agenda.NoLaterThan(happening.Room.HasPeople ? round : unvisitedLife, new CheckPartyRoom(happening.Room.RoomId));
    }

    public void Hear(LoggedIn happening)
    {
        if (rooms.Of(happening.Player.Uid)?.SeatOf(happening.Player.Uid) is { } seat)
        {
            (seat.IsForgotten, seat.MissedSince, seat.GoneSince) = (true, null, null);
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
            if (now - seat.MissedSince >= PatienceWith(seat) || now - seat.GoneSince >= patience)
            {
                rooms.Leave(room, seat.Uid);
            }
        }

        if (room.Day < calendar.Today && rooms.Find(room.RoomId) is not null)
        {
            // Whoever was ready for a free battle hasn't agreed to pay a ticket for it.
            foreach (var seat in room.Seats.Where(seat => seat is { IsResident: false, State: LobbyPlayerStatus.Ready } && records.QuestOf(room).Tickets.Length > 0))
            {
                seat.State = LobbyPlayerStatus.Preparing;
            }

            rooms.Publish(room);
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

    /// <summary>A game that was started anew finds its way back to the room only from a battle, and then at once.</summary>
    private static TimeSpan PatienceWith(PartySeat seat) => (seat.State == LobbyPlayerStatus.InBattle, seat.IsForgotten) switch
    {
        (true, false) => patienceAfterBattle,
        (false, true) => TimeSpan.Zero,
        _ => patience,
    };

    private bool IsFighting(PartyRoom room, uint uid) => players.Peek(uid)!.Battles.Running?.LobbyRoomId == room.RoomId;
}
