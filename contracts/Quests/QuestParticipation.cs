using Solvane.Share.Responses.Item;
using Solvane.Share.Responses.User;

namespace Solvane.Share.Responses.Quest;

/// <summary>A quest that another player hosts and the player could join.</summary>
[MessagePackObject]
public class ParticipationPossibleQuestResponse
{
    [Key(0)]
    public int QuestId { get; set; }

    /// <summary>The hosted battle.</summary>
    [Key(1)]
    public int EntityID { get; set; }

    [Key(2)]
    public string HostName { get; set; } = null!;

    [Key(3)]
    public int[] ThumbParts { get; set; } = null!;

    /// <summary>The roles already in the party.</summary>
    [Key(4)]
    public RoleType[] JoinedRoles { get; set; } = null!;

    /// <summary>The wave the battle has reached.</summary>
    [Key(5)]
    public int CurrentWave { get; set; }

    /// <summary>Until when the battle can be joined.</summary>
    [Key(6)]
    public DateTime TimeLimit { get; set; }
}

[MessagePackObject]
public class QuestApHealResultResponse
{
    /// <summary>The player's AP and its last update time after the heal.</summary>
    [Key(0)]
    public UserApResponse AfterAp { get; set; } = null!;

    /// <summary>The player's paid and free jewels after a heal by jewels.</summary>
    [Key(1)]
    public JewelResponse UserJewel { get; set; } = null!;

    /// <summary>The player's items after a heal by items.</summary>
    [Key(2)]
    public UserItemResponse[] UserItems { get; set; } = null!;
}

/// <summary>The AP check of one player for a quest.</summary>
[MessagePackObject]
public class QuestApStatusResponse
{
    /// <summary>The outcome of the check.</summary>
    [Key(0)]
    public QuestApStatus Status { get; set; }

    /// <summary>The player the entry is about.</summary>
    [Key(1)]
    public uint Uid { get; set; }

    [Key(2)]
    public bool IsEventQuest { get; set; }

    [Key(3)]
    public RoleType RoleType { get; set; }

    /// <summary>The quest is played without a ticket.</summary>
    [Key(4)]
    public bool IsTicketFree { get; set; }

    [Key(5)]
    public int? LimitationGroupId { get; set; }

    [Key(6)]
    public int? ApBoostEffectValue { get; set; }

    [Key(7)]
    public int? BoostItemId { get; set; }
}

/// <summary>One CPU player of a CPU player set.</summary>
[MessagePackObject]
public class QuestCpuPlayerMasterResponse
{
    [Key(0)]
    public int CpuPlayerId { get; set; }

    /// <summary>The party position the CPU player is fixed to.</summary>
    [Key(1)]
    public PlayerPosition FixedPosition { get; set; }

    [Key(2)]
    public int CpuPlayerSetId { get; set; }
}

/// <summary>A CPU player placed in the party for one quest.</summary>
[MessagePackObject]
public class QuestCpuPlayerResponse
{
    /// <summary>The party position it takes.</summary>
    [Key(0)]
    public PlayerPosition Position { get; set; }

    /// <summary>The CPU player is fixed in the party.</summary>
    [Key(1)]
    public bool IsFixed { get; set; }

    /// <summary>The CPU player's details.</summary>
    [Key(2)]
    public CpuPlayerResponse CpuPlayer { get; set; } = null!;
}

/// <summary>The resistance of a quest's enemies to one element.</summary>
[MessagePackObject]
public class QuestEnemyElementResistanceResponse
{
    [Key(0)]
    public Elements Element { get; set; }

    /// <summary>How effective the element is against the quest's enemies.</summary>
    [Key(1)]
    public SupportSkillEffectiveParameter Parameter { get; set; }
}

/// <summary>The resistance of a quest's enemies to one category of status effects.</summary>
[MessagePackObject]
public class QuestEnemyStatusResistanceResponse
{
    /// <summary>The status-effect category.</summary>
    [Key(0)]
    public int StatusEffectCatgoryId { get; set; }

    [Key(1)]
    public SupportSkillEffectiveParameter Parameter { get; set; }
}
