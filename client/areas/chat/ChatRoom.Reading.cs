using System.Globalization;
using Solvane.Quorin.Areas.Camp.Scripts.Common;
using Solvane.Share.Logics;

namespace Solvane.Quorin.Areas.Chat.Scripts;

/// <remarks>How far the player has read. The device remembers it, and the server is told.</remarks>
public sealed partial class ChatRoom
{
    private const string LastSeenMessageKey = "Solvane.Quorin.Areas.Chat.ChatRoom:LastSeenMessageId:{0},{1},{2}";
    private const string LastSeenSequenceKey = "Solvane.Quorin.Areas.Chat.ChatRoom:LastSeenSequenceId:{0},{1},{2}";

    /// <summary>What the server was last told. A record that was already on its way doesn't make those messages unread again.</summary>
    private readonly OfPlayer<int> readCount = new(static () => 0);

    /// <summary>Never goes back.</summary>
    public long? LastSeenMessageId
    {
        get => GetLastSeenMessageIdByRoom(RoomId);
        set => TrySetLastSeenMessageIdByRoom(RoomId, value, allowRewind: false);
    }

    /// <summary>Never goes back.</summary>
    public long? LastSeenSequenceId
    {
        get => GetLastSeenSequenceIdByRoom(RoomId);
        set
        {
            if (TrySetLastSeenSequenceIdByRoom(RoomId, value, allowRewind: false) && value is { } count)
            {
                Report((int)count);
            }
        }
    }

    public static long? GetLastSeenMessageIdByRoom(ChatRoomId roomId) => Read(KeyOf(LastSeenMessageKey, roomId));

    public static long? GetLastSeenSequenceIdByRoom(ChatRoomId roomId) => Read(KeyOf(LastSeenSequenceKey, roomId));

    public static bool TrySetLastSeenMessageIdByRoom(ChatRoomId roomId, long? messageId, bool allowRewind) =>
        TryWrite(KeyOf(LastSeenMessageKey, roomId), messageId, allowRewind);

    public static bool TrySetLastSeenSequenceIdByRoom(ChatRoomId roomId, long? sequenceId, bool allowRewind) =>
        TryWrite(KeyOf(LastSeenSequenceKey, roomId), sequenceId, allowRewind);

    /// <summary>An id of 0 means the latest message. Notices of the room go too.</summary>
    public void MarkAsRead(long lastMessageId, long lastSequenceId)
    {
        if (lastMessageId < (LastSeenMessageId ?? 0) || lastSequenceId < (LastSeenSequenceId ?? 0))
        {
            return;
        }

        var latest = latestMessage.Value;
        unreadCount.Value = latest is { SequenceId: not 0 } ? (int)(latest.SequenceId - lastSequenceId) : 0;
        LastSeenMessageId = lastMessageId != 0 ? lastMessageId : latest?.MessageId;
        LastSeenSequenceId = lastSequenceId != 0 ? lastSequenceId : latest?.SequenceId;
        CampNotificationManager.Current.DismissAll(notice => notice.ChatRoomId == RoomId);
    }

    /// <summary>The server has fewer messages than were read here: it has come back with an older state.</summary>
    private void ForgetReading()
    {
        TrySetLastSeenMessageIdByRoom(RoomId, null, allowRewind: true);
        TrySetLastSeenSequenceIdByRoom(RoomId, null, allowRewind: true);
    }

    private static long? Read(string key) => long.TryParse(Preferences.GetText(key), CultureInfo.InvariantCulture, out var id) ? id : null;

    private static bool TryWrite(string key, long? id, bool allowRewind)
    {
        if (id == 0 || (!allowRewind && Read(key) > id))
        {
            return false;
        }

        if (id is { } value)
        {
            Preferences.SetText(key, value.ToString(CultureInfo.InvariantCulture));
        }
        else
        {
            Preferences.Delete(key);
        }

        return true;
    }

    private void Report(int count)
    {
        readCount.Value = count;
        ChatContext.Api.UpdateAlreadyReadMessageCountAsync(RoomId.X, RoomId.Y, RoomId.ChatRoomIdType, count)
            .Subscribe(static _ => { }, static error => logger.Warning(error));
    }
}
