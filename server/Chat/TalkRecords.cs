using Solvane.Share.Logics;
using Solvane.Share.Responses.Chat;

namespace Solvane.Server;

/// <summary>Rooms and messages as clients see them.</summary>
internal sealed class TalkRecords(Players players, TimeProvider time)
{
    public bool Knows(uint uid) => players.Peek(uid) is not null;

    public Dictionary<uint, string> NamesOf(IEnumerable<uint> uids) =>
        uids.Distinct().Select(players.Peek).OfType<Player>().ToDictionary(static player => player.Uid, static player => player.Name);

    /// <summary>Only a member sees what was said.</summary>
    public ChatRoomStatusResponse Status(TalkRoom room, uint viewer)
    {
        var status = Unknown(room.RoomId);
        (status.Name, status.Icon, status.Members) = (room.Name, room.Icon, NamesOf(room.Uids));
        status.Flags = room.IsHidden ? ChatRoomFlags.HiddenInLists : ChatRoomFlags.None;
        if (room.MemberOf(viewer) is { } member && room.Last is { } last)
        {
            (status.MessageCount, status.AlreadyReadMessageCount) = (room.MessageCount, member.ReadCount);
            (status.LastMessage, status.LastMessageDate) = (Message(room.RoomId, last), time.ToLocal(last.Created));
            status.QuestLobbyRoomIds = [.. room.LobbyRoomIds];
        }

        return status;
    }

    /// <summary>What is told of a room to those who have nothing to do with it.</summary>
    public static ChatRoomStatusResponse Unknown(ChatRoomId id) =>
        new() { ChatRoomIdX = id.X, ChatRoomIdY = id.Y, ChatRoomIdType = id.ChatRoomIdType, Name = "", Members = [], QuestLobbyRoomIds = [] };

    public ChatMessageResponse Message(ChatRoomId room, TalkLine line) => new()
    {
        ChatMessageId = line.Id,
        SequenceId = line.Sequence,
        ChatRoomIdX = room.X,
        ChatRoomIdY = room.Y,
        ChatRoomIdType = room.ChatRoomIdType,
        Uid = line.Uid,
        UserName = line.Name,
        Type = line.Type,
        MessageType = line.Type,
        Body = line.Body,
        MessageBody = ChatMessageBodyResponseFactory.CreateBody(line.Type, line.Body),
        Created = time.ToLocal(line.Created),
        Modified = time.ToLocal(line.Modified),
    };
}
