using Solvane.Share.Responses.Quest;
using Solvane.Share.Responses.User;

namespace Solvane.Share.Responses.Lobby;

/// <summary>One CPU member of a room.</summary>
[MessagePackObject]
public class LobbyCpuPlayerMemberResponse
{
    [Key(0)]
    public int CpuPlayerId { get; set; }

    /// <summary>The CPU player's level.</summary>
    [Key(1)]
    public int Level { get; set; }

    /// <summary>The member's position, One to Four.</summary>
    [Key(2)]
    public PlayerPosition Position { get; set; }

    /// <summary>Whether the CPU member is fixed in its position.</summary>
    [Key(3)]
    public bool IsFixed { get; set; }

    /// <summary>Optional appearance variant of the CPU player.</summary>
    [Key(4)]
    public int? AppearanceDetailId { get; set; }

    [Key(5)]
    public RoleType RoleType { get; set; }
}

[MessagePackObject]
public class LobbyDisplayMemberResponse
{
    /// <summary>One entry per requested user.</summary>
    [Key(0)]
    public UserInfoListItemResponse[] Players { get; set; } = null!;

    /// <summary>One entry per requested CPU member.</summary>
    [Key(1)]
    public CpuPlayerResponse[] CpuPlayers { get; set; } = null!;
}

/// <summary>One element of the reply of ILobby.GetMemberRestCountResponseAsync.</summary>
[MessagePackObject]
public class LobbyMemberRestCountResponse
{
    [Key(0)]
    public uint Uid { get; set; }

    /// <summary>The member's relation to the room's host.</summary>
    [Key(1)]
    public PlayerRelationshipFlags RelationshipToHost { get; set; }

    /// <summary>Which count RestCount holds.</summary>
    [Key(2)]
    public RestCountType RestCountType { get; set; }

    [Key(3)]
    public int? RestCount { get; set; }
}

/// <summary>The members of one room.</summary>
[MessagePackObject]
public class LobbyMembersResponse
{
    [Key(0)]
    public LobbyPlayerMemberResponse[] Players { get; set; } = null!;

    [Key(1)]
    public LobbyCpuPlayerMemberResponse[] CpuPlayers { get; set; } = null!;
}

/// <summary>One player of a room.</summary>
[MessagePackObject]
public class LobbyPlayerMemberResponse
{
    /// <summary>The player's user id.</summary>
    [Key(0)]
    public uint Uid { get; set; }

    /// <summary>The member's position, One to Four.</summary>
    [Key(1)]
    public PlayerPosition Position { get; set; }

    /// <summary>The role the player plays in this quest.</summary>
    [Key(2)]
    public RoleType RoleType { get; set; }

    /// <summary>Job of the player's deck.</summary>
    [Key(3)]
    public int JobId { get; set; }

    /// <summary>The player's deck for the role.</summary>
    [Key(4)]
    public int DeckId { get; set; }

    /// <summary>Total power of the player's recommended deck for the role.</summary>
    [Key(5)]
    public int RecommendedDeckPower { get; set; }

    /// <summary>Total power of the player's chosen deck.</summary>
    [Key(6)]
    public int CurrentDeckPower { get; set; }

    /// <summary>The player's state in the room.</summary>
    [Key(7)]
    public LobbyPlayerStatus State { get; set; }

    /// <summary>The player's level.</summary>
    [Key(8)]
    public int Rank { get; set; }

    /// <summary>Marks a beginner on the quest joining screen.</summary>
    [Key(9)]
    public bool IsBeginner { get; set; }

    /// <summary>Effect value of the player's drop boost.</summary>
    [Key(10)]
    public int? ApBoostEffectValue { get; set; }

    /// <summary>Item of the player's drop boost.</summary>
    [Key(11)]
    public int? BoostItemId { get; set; }

    /// <summary>Set when the player's drop boost has been reset.</summary>
    [Key(12)]
    public bool IsBoostReset { get; set; }

    [Key(13)]
    public int? BoostPower { get; set; }
}

[MessagePackObject]
public class LobbyTicketQuestUserDisplayResponse
{
    [Key(0)]
    public uint Uid { get; set; }

    [Key(1)]
    public PlayerRelationshipFlags RelationshipToHost { get; set; }

    [Key(2)]
    public int TicketCount { get; set; }

    [Key(3)]
    public bool IsEvent { get; set; }

    [Key(4)]
    public int? RestCount { get; set; }
}

[MessagePackObject]
public class LobbyUserForMatchingResponse
{
    [Key(0)]
    public uint Uid { get; set; }

    [Key(1)]
    public int QuestId { get; set; }

    [Key(2)]
    public QuestDifficulty Difficulty { get; set; }

    [Key(3)]
    public QuestState QuestState { get; set; }

    [Key(4)]
    public uint[] FriendAndGuildMemberList { get; set; } = null!;

    [Key(5)]
    public uint[] SelfAndReceivedBlackList { get; set; } = null!;

    [Key(6)]
    public int TotalPower { get; set; }
}

/// <summary>The quest progress of one other user.</summary>
[MessagePackObject]
public class OtherQuestStatusResponse
{
    [Key(0)]
    public uint Uid { get; set; }

    /// <summary>The user's quest statuses.</summary>
    [Key(1)]
    public UserQuestStatusResponse[] Statuses { get; set; } = null!;
}

/// <summary>Reply of ILobby.GetOthersQuestStatusesAsync.</summary>
[MessagePackObject]
public class OthersQuestStatusesResponse
{
    /// <summary>One element per requested user.</summary>
    [Key(0)]
    public OtherQuestStatusResponse[] Responses { get; set; } = null!;
}
