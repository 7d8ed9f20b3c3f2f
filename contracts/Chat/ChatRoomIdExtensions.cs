using Solvane.Share.Logics;

namespace Solvane.Share.Responses.Chat;

/// <summary>The room that a message belongs to.</summary>
public static class ChatMessageResponseExtensions
{
    public static ChatRoomId ChatRoomId(this IChatMessageResponse message) =>
        new(message.ChatRoomIdX, message.ChatRoomIdY, message.ChatRoomIdType);
}

/// <summary>The room that a status tells of.</summary>
public static class ChatRoomStatusResponseExtensions
{
    public static ChatRoomId ChatRoomId(this ChatRoomStatusResponse status) =>
        new(status.ChatRoomIdX, status.ChatRoomIdY, status.ChatRoomIdType);
}

/// <summary>The room that was changed, without its type.</summary>
public static class ChatRoomUpdateResponseExtensions
{
    public static ChatRoomId ChatRoomId(this ChatRoomUpdateResponse response) => new(response.ChatRoomIdX, response.ChatRoomIdY);
}

/// <summary>The room that a ping comes from, without its type.</summary>
public static class ChatPingResponseExtensions
{
    public static ChatRoomId ChatRoomId(this ChatPingResponse ping) => new(ping.ChatRoomIdX, ping.ChatRoomIdY);
}
