using Solvane.Share.Logics;
using Solvane.Share.Responses.Asset;

namespace Solvane.Share.Responses.Chat;

[MessagePackObject]
public class ChatBotMasterResponse
{
    [Key(0)]
    public int Id { get; set; }

    [Key(1)]
    public string Name { get; set; } = null!;

    /// <summary>The bot's picture.</summary>
    [Key(2)]
    public QuorinAssetSourceResponse Asset { get; set; } = null!;
}

/// <summary>A typing ping of a room member.</summary>
[MessagePackObject]
public class ChatPingResponse
{
    /// <summary>User who is typing or stopped typing.</summary>
    [Key(0)]
    public uint Uid { get; set; }

    [Key(1)]
    public long ChatRoomIdX { get; set; }

    [Key(2)]
    public long ChatRoomIdY { get; set; }

    /// <summary>MessageWriting 1 or MessageNotWriting 2.</summary>
    [Key(3)]
    public ChatPingType Type { get; set; }
}

/// <summary>Whether a room is a favourite.</summary>
[MessagePackObject]
public class ChatRoomFavoriteStatusResponse
{
    /// <summary>The room is a favourite.</summary>
    [Key(0)]
    public bool IsFavorite { get; set; }
}

[MessagePackObject]
public class ChatRoomStatusResponse
{
    [Key(0)]
    public long ChatRoomIdX { get; set; }

    [Key(1)]
    public long ChatRoomIdY { get; set; }

    [Key(2)]
    public ChatRoomIdType ChatRoomIdType { get; set; }

    [Key(3)]
    public string Name { get; set; } = null!;

    /// <summary>Icon number of the room.</summary>
    [Key(4)]
    public int Icon { get; set; }

    /// <summary>Quest room of the room's quest joining status.</summary>
    [Key(5)]
    public string QuestRoomId { get; set; } = null!;

    [Key(6)]
    public ChatRoomFlags Flags { get; set; }

    [Key(7)]
    public Dictionary<uint, string> Members { get; set; } = null!;

    /// <summary>Ids of quest lobby rooms linked to the room.</summary>
    [Key(8)]
    public string[] QuestLobbyRoomIds { get; set; } = null!;

    [Key(9)]
    public int MessageCount { get; set; }

    /// <summary>Time of the room's last message.</summary>
    [Key(10)]
    public DateTime LastMessageDate { get; set; }

    /// <summary>Number of the room's messages that the player has read.</summary>
    [Key(11)]
    public int AlreadyReadMessageCount { get; set; }

    /// <summary>The room's last message.</summary>
    [Key(12)]
    public ChatMessageResponse LastMessage { get; set; } = null!;
}

/// <summary>Push that a room changed.</summary>
[MessagePackObject]
public class ChatRoomUpdateInfoResponse
{
    /// <summary>The room's new status.</summary>
    [Key(0)]
    public ChatRoomStatusResponse Status { get; set; } = null!;

    /// <summary>The room's members.</summary>
    [Key(1)]
    public Dictionary<uint, string> Members { get; set; } = null!;
}

/// <summary>Reply of an operation on a room.</summary>
[MessagePackObject]
public class ChatRoomUpdateResponse
{
    /// <summary>X of the room the operation touched or created.</summary>
    [Key(0)]
    public long ChatRoomIdX { get; set; }

    [Key(1)]
    public long ChatRoomIdY { get; set; }
}

/// <summary>Another player started a battle.</summary>
[MessagePackObject]
public class StartedBattleNotificationResponse
{
    /// <summary>User who started the battle.</summary>
    [Key(0)]
    public uint Uid { get; set; }

    /// <summary>The text announced to the player.</summary>
    [Key(1)]
    public string Message { get; set; } = null!;
}
