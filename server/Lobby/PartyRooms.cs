using Solvane.Share.HubResponses.Lobby;

namespace Solvane.Server;

/// <summary>A room is different now. It has been taken in this turn.</summary>
internal sealed record PartyRoomChanged(PartyRoom Room);

/// <summary>Opens and closes rooms, seats players, and tells all who follow a room of each change.</summary>
internal sealed class PartyRooms(Store store, PartyRoomRecords records, TalkRooms chats, Talk talk, Players players, Outbox outbox, Hooks hooks)
{
    /// <summary>The topic of lists that show the rooms of a chat. Other lists have their quest for it.</summary>
    public const string CalledTopic = "called";

    /// <summary>Earlier calls of a room aren't kept up any more.</summary>
    private const int MostCalls = 20;

    public IEnumerable<PartyRoom> All => store.All<PartyRoom>();

    public PartyRoom? Find(string? roomId) => long.TryParse(roomId, out var id) ? store.Find<PartyRoom>(id) : null;

    /// <summary>A player is in one room at most.</summary>
    public PartyRoom? Of(uint uid) => Peek(uid) is { } room ? store.Take(room) : null;

    /// <summary>The same room, to read only.</summary>
    public PartyRoom? Peek(uint uid) => store.With<PartyRoom>(uid).FirstOrDefault();

    public PartyRoom Open(Player host, Deck deck, BattleQuest quest, string name, string password, bool isForTutorial = false)
    {
        var room = store.Add(new PartyRoom
        {
            Id = store.NextId<PartyRoom>(),
            Name = name,
            Password = password,
            Quest = quest.Key,
            HostUid = host.Uid,
            IsForTutorial = isForTutorial,
        });
        Seat(room, host, deck, QuestParties.PlaceOf(quest, deck.Role));
        return room;
    }

    /// <summary>The player gives up any other seat for it.</summary>
    public void Seat(PartyRoom room, Player player, Deck deck, int place)
    {
        if (Of(player.Uid) is { } earlier)
        {
            Leave(earlier, player.Uid);
        }

        players.Show(player.Uid);
        room.Seats.Add(new()
        {
            Uid = player.Uid,
            IsResident = player.IsResident,
            Place = place,
            Role = deck.Role,
            DeckId = deck.Id,
            State = player.IsResident ? LobbyPlayerStatus.Preparing : LobbyPlayerStatus.Entering,
        });
        if (!chats.AddMembers(room.ChatRoomId, player.Uid) && !player.IsResident && room.Seats.Count > 1)
        {
            room.ChatRoomId = chats.OpenGroup("", 0, isHidden: true, [.. room.Uids]);
        }
    }

    /// <summary>The room ends when its host goes.</summary>
    public void Leave(PartyRoom room, uint uid)
    {
        if (uid == room.HostUid)
        {
            Close(room);
            return;
        }

        room.Seats.RemoveAll(seat => seat.Uid == uid);
        chats.RemoveMembers(room.ChatRoomId, uid);
        Publish(room);
    }

    public void Close(PartyRoom room)
    {
        var end = Notice(room, RoomOperation.Delete);
        Tell(room, room.Uids, end);
        TellLists(room, end);
        KeepUpCalls(room, isClosed: true);
        chats.Close(room.ChatRoomId);
        store.Remove(room);
    }

    /// <param name="room">Has changed, or a member asks to see it again.</param>
    /// <param name="lostBoosts">Those whose boosts a new quest has just taken back.</param>
    public void Publish(PartyRoom room, params uint[] lostBoosts)
    {
        var record = records.Of(room);
        Array.ForEach(record.Members.Players, member => member.IsBoostReset = lostBoosts.Contains(member.Uid));
        var update = Notice(room, RoomOperation.Update, record);
        Tell(room, room.Uids, update);
        TellLists(room, Notice(room, RoomOperation.Update, records.Listed(room)));
        KeepUpCalls(room, isClosed: false);
        hooks.Tell(new PartyRoomChanged(room));
    }

    /// <summary>The one who is sent away learns that, and nothing after it.</summary>
    public void Kick(PartyRoom room, uint uid)
    {
        room.Kicked.Add(uid);
        Tell(room, [uid], Notice(room, RoomOperation.Update, records.Of(room)));
        Leave(room, uid);
    }

    /// <summary>Is refused unless the sender is in the chat room.</summary>
    public void Call(PartyRoom room, Player sender, PartyCall call)
    {
        var content = records.ContentOf(room, call, isClosed: false);
        room.Calls.RemoveRange(0, Math.Max(0, room.Calls.Count - MostCalls + 1));
        var line = talk.Post(call.Chat, sender, content);
        room.Calls.Add(call with { MessageId = line.Id, Sent = line.Created, Body = content.ToBody() });
        chats.ListLobby(call.Chat, room.RoomId, isOpen: true);
    }

    public void Tell(PartyRoom room, IEnumerable<uint> uids, LobbyRoomNotification notice)
    {
        foreach (var uid in uids)
        {
            outbox.Post(uid, notice, room.RoomId);
        }
    }

    /// <summary>Takes a room off the lists of its quest, before it gets another.</summary>
    public void Delist(PartyRoom room) =>
        outbox.PostToAll(new LobbyRoomNotificationGroupListResponse { Notification = Notice(room, RoomOperation.Delete) }, room.Quest);

    private static LobbyRoomNotification Notice(PartyRoom room, RoomOperation operation, LobbyRoomResponse? record = null) =>
        new() { RoomId = room.RoomId, Operation = operation, Room = record! };

    private void TellLists(PartyRoom room, LobbyRoomNotification notice)
    {
        var message = new LobbyRoomNotificationGroupListResponse { Notification = notice };
        outbox.PostToAll(message, room.Quest);
        if (room.Calls.Count > 0)
        {
            outbox.PostToAll(message, CalledTopic);
        }
    }

    private void KeepUpCalls(PartyRoom room, bool isClosed)
    {
        var hasSeat = !isClosed && room.PlacesForPeople(records.QuestOf(room)).Length > 0;
        foreach (var (index, call) in room.Calls.Index().ToArray())
        {
            chats.ListLobby(call.Chat, room.RoomId, hasSeat);
            var content = records.ContentOf(room, call, isClosed);
            if (content.ToBody() is var body && body != call.Body)
            {
                room.Calls[index] = call with { Body = body };
                talk.Amend(call.Chat, call.MessageId, content);
            }
        }
    }
}
