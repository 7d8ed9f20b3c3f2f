using Solvane.Server.Battles;
using Solvane.Share.HubResponses.Lobby;
using Solvane.Share.Logics;

namespace Solvane.Server;

/// <summary>The residents in a room get ready; if one of them hosts it and all are ready, the battle begins.</summary>
internal sealed record StirPartyRoom(string RoomId) : IErrand;

/// <summary>A resident comes into a room.</summary>
/// <param name="Invited">Nobody in particular, if 0.</param>
internal sealed record FillPartyRoom(string RoomId, uint Invited = 0, PlayerPosition Position = PlayerPosition.Any) : IErrand;

/// <summary>Residents host rooms, come into those of people, get ready after a moment, and talk about the battle afterwards.</summary>
internal sealed class PartyResidents(
    PartyRooms rooms, PartyRoomRecords records, PartyDepartures departures, Entrants entrants, Residents residents, ResidentTalk talk, TalkRooms chats,
    Players players, Ranks ranks, Outbox outbox, Agenda agenda, TimeProvider time, Random random) : IHears<PartyRoomChanged>, IHears<QuestBattleOver>, IRuns<StirPartyRoom>, IRuns<FillPartyRoom>
{
    private const int Hosted = 3;

    /// <summary>One of so many residents nearest to the quest's rank comes.</summary>
    private const int Peers = 10;

    private static readonly TimeSpan readying = 2.Seconds();
    private static readonly TimeSpan departing = 3.Seconds();
    private static readonly TimeSpan arriving = 4.Seconds();

    /// <summary>So long a call keeps places for people.</summary>
    private static readonly TimeSpan answering = 1.Minutes();

    private static readonly string[] names = ["輕鬆打，新手歡迎", "一起來提燈", "收集材料中", "缺人，快來！", "打完去吃宵夜", "慢慢來沒關係"];

    /// <summary>Sees to it that a visitor finds some rooms for a quest. One of them has a password, and tells it in its name.</summary>
    public void Host(BattleQuest quest, Func<PartyRoom, bool> welcomes)
    {
        var engaged = entrants.Engaged;
        var open = rooms.All.Where(room => room.Quest == quest.Key && !room.HasPeople && welcomes(room)).ToList();
        while (open.Count < Hosted && Choose(quest, MayHost) is { } host)
        {
            var password = open.Count == Hosted - 1 && open.TrueForAll(static room => room.Password.Length == 0) ? $"{random.Next(1000, 10_000)}" : "";
            var name = password.Length > 0 ? $"密碼是{password}" : random.Pick([.. names.Except(open.Select(static room => room.Name))]);
            open.Add(rooms.Open(host, host.DeckOf(host.Role), quest, name, password));
            rooms.Publish(open[^1]);
        }

        bool MayHost(Player resident) =>
            quest.Allows(QuestParties.PlaceOf(quest, resident.Role), resident.Role) && open.TrueForAll(room => room.HostUid != resident.Uid) && !engaged.Contains(resident.Uid) && !IsAwaiting(resident.Uid);
    }

    /// <summary>One of the residents in a chat room follows a call there.</summary>
    public void Invite(PartyRoom room, ChatRoomId chat, PlayerPosition position)
    {
        var engaged = entrants.Engaged;
        if (chats.Peek(chat)!.Uids.Intersect(residents.Uids).Where(uid => MayCome(room, uid, engaged)).ToArray() is [_, ..] called)
        {
            agenda.In(readying, new FillPartyRoom(room.RoomId, random.Pick(called), position));
        }
    }

    public void Hear(PartyRoomChanged happening)
    {
        var room = happening.Room;
        if (room.Seats.Exists(IsPreparing))
        {
            agenda.NoLaterThan(readying, new StirPartyRoom(room.RoomId));
        }
        else if (IsLed(room))
        {
            agenda.Cancel(new StirPartyRoom(room.RoomId));
            agenda.In(departing, new StirPartyRoom(room.RoomId));
        }

        if (Seeks(room))
        {
            agenda.NoLaterThan(arriving, new FillPartyRoom(room.RoomId));
        }
    }

    public void Hear(QuestBattleOver happening)
    {
        if (rooms.Find(happening.Battle.LobbyRoomId) is { } room)
        {
            talk.Remark(room.ChatRoomId, happening.IsWon ? LineOccasion.Victory : LineOccasion.Defeat);
        }
    }

    public void Run(StirPartyRoom errand)
    {
        if (rooms.Find(errand.RoomId) is not { } room)
        {
            return;
        }

        if (room.Seats.FindAll(IsPreparing) is [_, ..] preparing)
        {
            preparing.ForEach(static seat => seat.State = LobbyPlayerStatus.Ready);
            rooms.Publish(room);
        }
        else if (IsLed(room))
        {
            departures.Lead(room);
        }
    }

    public void Run(FillPartyRoom errand)
    {
        var engaged = entrants.Engaged;
        if (rooms.Find(errand.RoomId) is not { } room || !(errand.Invited == 0 ? Seeks(room) : MayCome(room, errand.Invited, engaged)))
        {
            return;
        }

        if (IsKept(room))
        {
            agenda.NoLaterThan(arriving, errand);
            return;
        }

        var quest = records.QuestOf(room);

        // Who has a room of their own on somebody's list comes only if nobody else can.
        var guest = errand.Invited != 0 ? players.Get(errand.Invited) : Choose(quest, IsFree) ?? Choose(quest, Fits);
        if (guest is null)
        {
            return;
        }

        // One who is invited takes the place that was offered, if need be in another role.
        var (place, role) = room.FreePlaces(quest)
            .SelectMany(place => CharacterRoleTypes.All.ToRoleTypes().Where(role => quest.Allows(place, role)).Select(role => (Place: place, Role: role)))
            .OrderByDescending(offer => (offer.Place == (int)errand.Position - 1, offer.Role == guest.Role))
            .FirstOrDefault();
        if (role != RoleType.None)
        {
            rooms.Seat(room, guest, guest.DeckOf(role), place);
            talk.Say(room.ChatRoomId, guest.Uid, LineOccasion.BattleGreeting);
            rooms.Publish(room);
        }

        bool IsFree(Player resident) => Fits(resident) && !IsAwaiting(resident.Uid);

        bool Fits(Player resident) => MayLeaveFor(room, resident.Uid, engaged) && room.PlacesFor(quest, resident.Role).Length > 0;
    }

    private static bool IsPreparing(PartySeat seat) => seat is { IsResident: true, State: LobbyPlayerStatus.Preparing };

    private static bool IsLed(PartyRoom room) => room.HasPeople && room.SeatOf(room.HostUid)!.IsResident && room.Seats.TrueForAll(static seat => seat.State == LobbyPlayerStatus.Ready);

    private bool MayCome(PartyRoom room, uint resident, HashSet<uint> engaged) => MayLeaveFor(room, resident, engaged) && !IsAwaiting(resident);

    private bool MayLeaveFor(PartyRoom room, uint resident, HashSet<uint> engaged) =>
        !room.IsForTutorial && !room.Kicked.Contains(resident) && !engaged.Contains(resident) && !Friends.AreEstranged(players.Peek(resident)!, players.Peek(room.HostUid)!);

    /// <summary>Has a room of their own on somebody's list, who might come right now.</summary>
    private bool IsAwaiting(uint resident) => rooms.Peek(resident) is { } own && outbox.Listeners<LobbyRoomNotificationGroupListResponse>(own.Quest).Length > 0;

    /// <summary>The last place is left to people.</summary>
    private bool Seeks(PartyRoom room) =>
        room is { HasPeople: true, IsFighting: false, IsForTutorial: false, Password: "" } && room.FreePlaces(records.QuestOf(room)).Length > 1;

    /// <summary>Whether each free place may still be taken by somebody whom the room has just called, and who is playing.</summary>
    private bool IsKept(PartyRoom room) => room.Calls
        .Where(call => time.GetUtcNow() - call.Sent < answering)
        .SelectMany(call => chats.Peek(call.Chat)?.Uids ?? [])
        .Except([.. room.Uids, .. room.Kicked])
        .Count(outbox.IsPlaying) is > 0 and var expected && expected >= room.FreePlaces(records.QuestOf(room)).Length;

    private Player? Choose(BattleQuest quest, Func<Player, bool> isFit) =>
        residents.Present.Where(isFit).OrderBy(resident => Math.Abs(ranks.Of(resident).Level - quest.Terms.AppropriateRank)).Take(Peers).ToArray() is [_, ..] peers
            ? players.Get(random.Pick(peers).Uid)
            : null;
}
