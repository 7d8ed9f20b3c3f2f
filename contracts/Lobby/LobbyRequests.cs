using Solvane.Share.Logics;

namespace Solvane.Share.HubRequests.Lobby;

/// <summary>The argument of ILobbyHub.CreateRoomAsync.</summary>
[MessagePackObject]
public class CreateRoomRequest
{
    /// <summary>The role the creator plays.</summary>
    [Key(0)]
    public RoleType Role { get; set; }

    /// <summary>Job of the creator's chosen deck.</summary>
    [Key(1)]
    public int JobId { get; set; }

    /// <summary>The creator's chosen deck for the role.</summary>
    [Key(2)]
    public int DeckId { get; set; }

    /// <summary>The room name that the creator entered.</summary>
    [Key(3)]
    public string RoomName { get; set; } = null!;

    /// <summary>The password that the creator entered when the password option is on.</summary>
    [Key(4)]
    public string Password { get; set; } = null!;

    /// <summary>The room's quest.</summary>
    [Key(5)]
    public int QuestId { get; set; }

    /// <summary>The quest's difficulty.</summary>
    [Key(6)]
    public QuestDifficulty Difficulty { get; set; }

    /// <summary>Total power of the creator's recommended deck for the role.</summary>
    [Key(7)]
    public int RecommendedDeckPower { get; set; }

    /// <summary>Total power of the chosen deck.</summary>
    [Key(8)]
    public int CurrentDeckPower { get; set; }

    /// <summary>The room's own chat room.</summary>
    [Key(9)]
    public ChatRoomId ChatRoomId { get; set; }

    /// <summary>True when the room is opened from a chat room.</summary>
    [Key(10)]
    public bool CreateByChatRoom { get; set; }

    /// <summary>True when the room creation popup was opened for the tutorial.</summary>
    [Key(11)]
    public bool CreateForTutorial { get; set; }

    /// <summary>The creator's player level.</summary>
    [Key(12)]
    public int Rank { get; set; }

    /// <summary>The chat room the room is opened from.</summary>
    [Key(13)]
    public ChatRoomId LobbyCreatedChatRoomId { get; set; }
}

/// <summary>The argument of ILobbyHub.JoinRoomAsync.</summary>
[MessagePackObject]
public class JoinRoomRequest
{
    /// <summary>The role the joiner plays.</summary>
    [Key(0)]
    public RoleType Role { get; set; }

    /// <summary>Job of the joiner's deck.</summary>
    [Key(1)]
    public int JobId { get; set; }

    /// <summary>The joiner's deck for the role.</summary>
    [Key(2)]
    public int DeckId { get; set; }

    [Key(3)]
    public string RoomId { get; set; } = null!;

    /// <summary>The password that the player entered.</summary>
    [Key(4)]
    public string Password { get; set; } = null!;

    /// <summary>Total power of the joiner's recommended deck for the role.</summary>
    [Key(5)]
    public int RecommendedDeckPower { get; set; }

    /// <summary>Total power of the joiner's deck.</summary>
    [Key(6)]
    public int CurrentDeckPower { get; set; }

    /// <summary>The position the joiner asks for.</summary>
    [Key(7)]
    public PlayerPosition PlayerPosition { get; set; }

    /// <summary>The joiner's player level.</summary>
    [Key(8)]
    public int Rank { get; set; }

    /// <summary>False on the first attempt.</summary>
    [Key(9)]
    public bool IsForceJoining { get; set; }
}

/// <summary>The argument of ILobbyHub.ModifyRoomInfoAsync, sent by the host from the room's edit popup.</summary>
[MessagePackObject]
public class ModifyRoomRequest
{
    /// <summary>The host's current room.</summary>
    [Key(0)]
    public string RoomId { get; set; } = null!;

    [Key(1)]
    public string NewRoomName { get; set; } = null!;

    /// <summary>The new password when the password option is on.</summary>
    [Key(2)]
    public string NewRoomPassword { get; set; } = null!;
}
