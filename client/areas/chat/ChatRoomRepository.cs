using Solvane.Share.Logics;
using Solvane.Share.Responses.Chat;

namespace Solvane.Quorin.Areas.Chat.Scripts;

/// <summary>The rooms that the player is in or invited to. It listens to the server for each room that the player is in.</summary>
public sealed class ChatRoomRepository : ChatRepository<ChatRoomId, ChatRoom>
{
    private static readonly Logger logger = new(nameof(ChatRoomRepository));

    private readonly Dictionary<ChatRoomId, IDisposable> listeners = [];
    private readonly ReactiveCollection<ChatRoom> recentRooms = [];
    private readonly ReactiveCollection<ChatRoom> recentAndInvitedRooms = [];

    public ChatRoomRepository(ChatContext context)
        : base(context)
    {
        Mirror(Table, recentRooms);
        Mirror(Table, recentAndInvitedRooms);
        Mirror(InvitedRooms, recentAndInvitedRooms);
        Table.ObserveAdd().Subscribe(added => AddListener(added.Key)).AddTo(LifetimeDisposables);
        Table.ObserveRemove().Subscribe(removed => RemoveListener(removed.Key)).AddTo(LifetimeDisposables);
        Disposable.Create(CloseListeners).AddTo(LifetimeDisposables);

        // Some follow the player's guild, which outlives the chat.
        Disposable.Create(() => new CompositeDisposable(Values).Dispose()).AddTo(LifetimeDisposables);
    }

    public ReactiveDictionary<ChatRoomId, ChatRoom> InvitedRooms { get; } = [];

    /// <summary>Those in which something happened last come first.</summary>
    public IReadOnlyReactiveCollection<ChatRoom> RecentRooms => recentRooms;

    /// <inheritdoc cref="RecentRooms"/>
    public IReadOnlyReactiveCollection<ChatRoom> RecentAndInvitedRooms => recentAndInvitedRooms;

    /// <summary>The block list keeps it.</summary>
    public ReactiveCollection<ChatRoomId> HiddenRoomIds { get; } = [];

    public ChatRoom? GetValueOrDefault(ChatRoomId roomId) => TryGetValue(roomId, out var room) ? room : null;

    public bool IsFavorite(ChatRoomId roomId) => GetValueOrDefault(roomId) is { IsFavorite: true };

    public bool IsHidden(ChatRoomId roomId) => HiddenRoomIds.Contains(roomId);

    /// <summary>A room in which nobody has spoken yet isn't listed, but the player may be about to.</summary>
    public void Refresh(ChatInfoResponse response)
    {
        ChatRoomStatusResponse[] rooms = response.Rooms ?? [], invitations = response.InvitedGroupRooms ?? [];
        foreach (var id in Keys.Except(rooms.Select(static status => status.ChatRoomId())).Where(id => id != Context.FocusedChatRoomId.Value).ToArray())
        {
            Remove(id);
        }

        foreach (var id in InvitedRooms.Keys.Except(invitations.Select(static status => status.ChatRoomId())).ToArray())
        {
            InvitedRooms.Remove(id);
        }

        foreach (var status in rooms)
        {
            if (TryGetValue(status.ChatRoomId(), out var room))
            {
                room.Update(status);
            }
            else
            {
                Table[status.ChatRoomId()] = Build(status);
            }
        }

        foreach (var status in invitations)
        {
            InvitedRooms[status.ChatRoomId()] = Build(status);
        }
    }

    public ChatRoom AddOrUpdate(ChatMessageEntry entry)
    {
        if (!TryGetValue(entry.RoomId, out var room))
        {
            room = Enter(new(entry.RoomId, null));
        }
        else if (entry is { IsBotMessage: false, Type: not ChatMessageType.RoomLeft } && room.AddMember(entry.Uid))
        {
            Table[entry.RoomId] = room;
        }

        room.UpdateLatestMessage(entry);
        BringToFront(recentRooms, room);
        BringToFront(recentAndInvitedRooms, room);
        return room;
    }

    /// <summary>A room that doesn't name the player as a member is dropped, and none is given.</summary>
    public ChatRoom? AddOrUpdate(ChatRoomStatusResponse status)
    {
        if (TryGetValue(status.ChatRoomId(), out var room))
        {
            room.Update(status);
            Table[room.RoomId] = room;
        }
        else
        {
            room = Enter(Build(status));
        }

        if (room.Members.Contains(MyChatInfo.Instance.Uid))
        {
            return room;
        }

        Remove(room);
        return null;
    }

    /// <inheritdoc cref="AddOrUpdate(ChatRoomStatusResponse)"/>
    public ChatRoom? AddOrUpdate(ChatRoomUpdateInfoResponse info)
    {
        info.Status.Members = info.Members;
        return AddOrUpdate(info.Status);
    }

    public void Remove(ChatRoomId roomId)
    {
        InvitedRooms.Remove(roomId);
        if (TryGetValue(roomId, out var room))
        {
            Remove(room);
        }
    }

    public void Remove(ChatRoom room)
    {
        Table.Remove(room.RoomId);
        room.Dispose();
    }

    /// <summary>Listens to every room on the present connection.</summary>
    public void Reconnect()
    {
        CloseListeners();
        foreach (var id in Keys)
        {
            AddListener(id);
        }
    }

    private static ChatRoom Build(ChatRoomStatusResponse status)
    {
        var room = new ChatRoom(status.ChatRoomId(), null);
        room.Update(status);
        return room;
    }

    private static void BringToFront(ReactiveCollection<ChatRoom> list, ChatRoom room) => list.Move(list.IndexOf(room), 0);

    private static bool IsPeer(ChatRoomId id) => id.RoomType == ChatRoomType.Peer;

    private ChatRoom Enter(ChatRoom room)
    {
        InvitedRooms.Remove(room.RoomId);
        return Table[room.RoomId] = room;
    }

    private void Mirror(ReactiveDictionary<ChatRoomId, ChatRoom> table, ReactiveCollection<ChatRoom> list)
    {
        table.ObserveAdd().Subscribe(added => list.Insert(0, added.Value)).AddTo(LifetimeDisposables);
        table.ObserveRemove().Subscribe(removed => list.Remove(removed.Value)).AddTo(LifetimeDisposables);
        table.ObserveReplace().Subscribe(replaced =>
        {
            list.Remove(replaced.OldValue);
            list.Insert(0, replaced.NewValue);
        }).AddTo(LifetimeDisposables);
    }

    /// <summary>The streams of any one room of two carry all such rooms, so only one of them is listened to.</summary>
    private void AddListener(ChatRoomId id)
    {
        if (!IsPeer(id) || !listeners.Keys.Any(IsPeer))
        {
            listeners.Add(id, new CompositeDisposable(Context.MessageReceived(id), Context.RoomUpdated(id)));
        }
    }

    private void RemoveListener(ChatRoomId id)
    {
        if (!listeners.Remove(id, out var listener))
        {
            return;
        }

        listener.Dispose();
        Context.LeaveRoom(id).Subscribe(static _ => { }, static error => logger.Warning(error));
        if (IsPeer(id) && Values.FirstOrDefault(static room => IsPeer(room.RoomId)) is { } heir)
        {
            AddListener(heir.RoomId);
        }
    }

    private void CloseListeners()
    {
        new CompositeDisposable(listeners.Values).Dispose();
        listeners.Clear();
    }
}
