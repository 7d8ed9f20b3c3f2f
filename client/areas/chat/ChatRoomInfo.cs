using Solvane.Share.Logics;

namespace Solvane.Quorin.Areas.Chat.Scripts;

/// <summary>What the quest lobby needs to know of a chat room.</summary>
public sealed class ChatRoomInfo
{
    public ChatRoomId RoomId { get; set; }

    public string Name { get; set; } = "";

    /// <summary>The quest rooms that were announced there.</summary>
    public string[] LobbyRoomIds { get; set; } = [];
}
