using Solvane.Share.Logics;
using Solvane.Share.Responses.Chat;

namespace Solvane.Server;

/// <summary>The rooms of the chat and who is in them. Whoever has a company of players, such as a guild or a battle, opens its room here.</summary>
internal sealed class TalkRooms(Store store, TalkRecords records, Outbox outbox, TimeProvider time)
{
    /// <summary>A client follows all its rooms of two on one stream. It also learns there of rooms that are new to it.</summary>
    private const string PeerTopic = "peer";

    private static readonly TimeSpan hiddenRoomListed = TimeSpan.FromHours(6);
    private static readonly TimeSpan hiddenRoomKept = TimeSpan.FromDays(7);

    /// <summary>Rooms that have served are cleared away so often, and so many at a time.</summary>
    private static readonly TimeSpan clearing = TimeSpan.FromMinutes(1);

    private const int MostCleared = 100;

    private DateTimeOffset cleared;

    public static bool IsPeer(ChatRoomId id) => id is { ChatRoomIdType: ChatRoomIdType.None, X: > 0, Y: <= uint.MaxValue } && id.X < id.Y;

    public static object TopicOf(ChatRoomId id) => IsPeer(id) ? PeerTopic : id;

    /// <summary>A room to read only. Any two players have a room, which is stored when they first use it.</summary>
    public TalkRoom? Peek(ChatRoomId id) => Stored(id) ?? (IsPeer(id) && records.Knows((uint)id.X) && records.Knows((uint)id.Y) ? NewPeerRoom(0, id) : null);

    public bool IsIn(ChatRoomId id, uint uid) => Peek(id)?.Has(uid) == true;

    /// <summary>A room to read only. The call is refused unless the player is in it.</summary>
    public TalkRoom PeekAs(uint uid, ChatRoomId id) => Peek(id) is { } room && room.Has(uid) ? room : throw Refusal.Because("你已經不在這個聊天室了。");

    public TalkRoom Take(TalkRoom room) => room.Id == 0 ? store.Add(NewPeerRoom(store.NextId<TalkRoom>(), room.RoomId)) : store.Take(room);

    /// <summary>Those that a client is to know of, without the rooms of two that were never used.</summary>
    public IEnumerable<TalkRoom> ListedFor(uint uid) => store.With<TalkRoom>(uid)
        .Where(room => room.MemberOf(uid) is { IsDone: false } && !(room.IsHidden && time.GetUtcNow() - room.LastActive > hiddenRoomListed));

    public IEnumerable<TalkRoom> Inviting(uint uid) => store.With<TalkRoom>(uid).Where(room => room.Invited.Contains(uid));

    /// <summary>The groups that a player has made and that still exist, the oldest first.</summary>
    public TalkRoom[] OwnGroups(uint uid, bool isHidden) => [.. store.With<TalkRoom>(TalkRoom.FoundedBy(uid)).Where(room => room.IsHidden == isHidden)];

    /// <summary>The others in the player's guild or union.</summary>
    public IEnumerable<uint> MatesOf(uint uid, ChatRoomType type) =>
        store.With<TalkRoom>(uid).Where(room => room.Type == type && room.Has(uid)).SelectMany(static room => room.Uids).Where(other => other != uid);

    /// <summary>Makes a group with its members in it, of whom the first has founded it. A hidden one goes by itself when nobody has used it for long.</summary>
    public ChatRoomId OpenGroup(string name, int icon, bool isHidden, uint[] uids)
    {
        if (time.GetUtcNow() - cleared >= clearing)
        {
            cleared = time.GetUtcNow();
            foreach (var stale in store.All<TalkRoom>().Where(IsStale).Take(MostCleared))
            {
                Remove(stale);
            }
        }

        var id = store.NextId<TalkRoom>();
        var room = store.Add(new TalkRoom { Id = id, RoomId = new(id, 0), Name = name, Icon = icon, Founder = uids[0], IsHidden = isHidden });
        Change(room, uids);
        return room.RoomId;
    }

    /// <summary>Makes just these the members of a room whose id follows from something else: a guild, a union, a field, a pot.</summary>
    public void SetMembers(ChatRoomId id, IEnumerable<uint> uids, string? name = null)
    {
        var room = Stored(id) is { } known ? store.Take(known) : store.Add(new TalkRoom { Id = store.NextId<TalkRoom>(), RoomId = id });
        room.Name = name ?? room.Name;
        Change(room, uids);
    }

    /// <summary>Tells whether the room is there.</summary>
    public bool AddMembers(ChatRoomId id, params IEnumerable<uint> uids)
    {
        if (Stored(id) is not { } room)
        {
            return false;
        }

        Change(store.Take(room), room.Uids.Concat(uids));
        return true;
    }

    public void RemoveMembers(ChatRoomId id, params IEnumerable<uint> uids)
    {
        if (Stored(id) is { } room)
        {
            Change(store.Take(room), room.Uids.Except(uids));
        }
    }

    /// <summary>The player needs the room no longer, but may still say goodbye in it.</summary>
    public void Release(ChatRoomId id, uint uid)
    {
        if (Stored(id) is { } room)
        {
            store.Take(room).MemberOf(uid)?.IsDone = true;
        }
    }

    /// <summary>Takes a room away with its messages and notes.</summary>
    public void Close(ChatRoomId id)
    {
        if (Stored(id) is { } room)
        {
            Change(store.Take(room), []);
            Remove(room);
        }
    }

    /// <summary>Enters a lobby in a room's list of those that seek members, or takes it off.</summary>
    public void ListLobby(ChatRoomId id, string lobbyRoomId, bool isOpen)
    {
        if (Peek(id) is { } found && found.LobbyRoomIds.Contains(lobbyRoomId) != isOpen)
        {
            var room = Take(found);
            if (!room.LobbyRoomIds.Remove(lobbyRoomId))
            {
                room.LobbyRoomIds.Add(lobbyRoomId);
            }

            Announce(room);
        }
    }

    /// <summary>Tells the members how a room is now. A message that goes with the change has to be posted before.</summary>
    public void Announce(TalkRoom room) => Announce(room, room.Uids, TopicOf(room.RoomId));

    public void Announce(TalkRoom room, uint uid) => Announce(room, [uid], TopicOf(room.RoomId));

    private static TalkRoom NewPeerRoom(long id, ChatRoomId roomId) =>
        new() { Id = id, RoomId = roomId, Members = [new() { Uid = (uint)roomId.X }, new() { Uid = (uint)roomId.Y }] };

    private TalkRoom? Stored(ChatRoomId id) => store.With<TalkRoom>(id).FirstOrDefault();

    private bool IsStale(TalkRoom room) => room.IsHidden && time.GetUtcNow() - room.LastActive
        > (room.Members.TrueForAll(static member => member.IsDone || member.Uid < Players.UidBase) ? hiddenRoomListed : hiddenRoomKept);

    private void Change(TalkRoom room, IEnumerable<uint> uids)
    {
        uint[] before = [.. room.Uids], after = [.. uids.Distinct()], newcomers = [.. after.Except(before)];
        room.Members.RemoveAll(member => !after.Contains(member.Uid));
        room.Members.AddRange(newcomers.Select(uid => new TalkMember { Uid = uid, ReadCount = room.MessageCount }));
        room.Invited.RemoveAll(after.Contains);
        room.LastActive = time.GetUtcNow();
        Announce(room, before, room.RoomId);
        if (room is { IsHidden: false, Type: ChatRoomType.Group or ChatRoomType.Guild or ChatRoomType.GuildUnion })
        {
            Announce(room, newcomers, PeerTopic);
        }
    }

    private void Announce(TalkRoom room, IEnumerable<uint> uids, object topic)
    {
        foreach (var uid in uids.Where(uid => outbox.IsHeardBy<ChatRoomUpdateInfoResponse>(uid, topic)))
        {
            var status = records.Status(room, uid);
            outbox.Post(uid, new ChatRoomUpdateInfoResponse { Status = status, Members = status.Members }, topic);
        }
    }

    private void Remove(TalkRoom room)
    {
        store.Remove(room);
        if (store.Peek<TalkLog>(room.Id) is { } log)
        {
            store.Remove(log);
        }

        foreach (var note in store.With<TalkNote>(room.RoomId))
        {
            store.Remove(note);
        }
    }
}
