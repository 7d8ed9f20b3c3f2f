using Solvane.Share.Responses.Avatar;
using Solvane.Share.Responses.Character;

namespace Solvane.Share.Responses.Colosseum;

/// <summary>The player's colosseum deck, the Deck of ColosseumResponse.</summary>
[MessagePackObject]
public class ColosseumDeckResponse
{
    [Key(0)]
    public int ColosseumDeckId { get; set; }

    /// <summary>The deck's name.</summary>
    [Key(1)]
    public string Name { get; set; } = null!;

    /// <summary>Id of the player's party deck for role Fighter.</summary>
    [Key(2)]
    public int FighterDeckId { get; set; }

    [Key(3)]
    public AutoOperationStrategyType FighterAutoOperationStrategyType { get; set; }

    /// <summary>Id of the party deck for role Sorcerer.</summary>
    [Key(4)]
    public int SorcererDeckId { get; set; }

    [Key(5)]
    public AutoOperationStrategyType SorcererAutoOperationStrategyType { get; set; }

    /// <summary>Id of the party deck for role Healer.</summary>
    [Key(6)]
    public int HealerDeckId { get; set; }

    [Key(7)]
    public AutoOperationStrategyType HealerAutoOperationStrategyType { get; set; }

    /// <summary>Id of the party deck for role Hunter.</summary>
    [Key(8)]
    public int SupporterDeckId { get; set; }

    [Key(9)]
    public AutoOperationStrategyType SupporterAutoOperationStrategyType { get; set; }

    /// <summary>The role the player operates in colosseum battles.</summary>
    [Key(10)]
    public RoleType OperationRoleType { get; set; }
}

[MessagePackObject]
public class ColosseumPlayerDeckAccessoryResponse
{
    [Key(0)]
    public AccessoryCategory AccessoryCategory { get; set; }

    [Key(1)]
    public int Position { get; set; }

    [Key(2)]
    public int AccessoryId { get; set; }

    [Key(3)]
    public int[] SpSkillIds { get; set; } = null!;
}

/// <summary>One deck of an opponent, a value of Decks of ColosseumPlayerResponse.</summary>
[MessagePackObject]
public class ColosseumPlayerDeckResponse
{
    /// <summary>The deck's role.</summary>
    [Key(0)]
    public RoleType RoleType { get; set; }

    /// <summary>The job of the deck's player character.</summary>
    [Key(1)]
    public int JobId { get; set; }

    [Key(2)]
    public AutoOperationStrategyType AutoOperationStrategyType { get; set; }

    /// <summary>The deck's characters by slot number.</summary>
    [Key(3)]
    public Dictionary<int, CharacterResponse> Characters { get; set; } = null!;

    /// <summary>The job's command skills.</summary>
    [Key(4)]
    public ViewableCommandSkillResponse[] JobSkills { get; set; } = null!;

    /// <summary>The deck's accessories.</summary>
    [Key(5)]
    public ColosseumPlayerDeckAccessoryResponse[] Accessories { get; set; } = null!;
}

/// <summary>An opponent as the colosseum shows one.</summary>
[MessagePackObject]
public class ColosseumPlayerResponse
{
    /// <summary>The opponent's user id.</summary>
    [Key(0)]
    public uint Uid { get; set; }

    /// <summary>The opponent's name.</summary>
    [Key(1)]
    public string Name { get; set; } = null!;

    /// <summary>The opponent's colosseum rank.</summary>
    [Key(2)]
    public int Rank { get; set; }

    [Key(3)]
    public RoleType OperationRoleType { get; set; }

    /// <summary>The opponent's colosseum power.</summary>
    [Key(4)]
    public int AverageParameter { get; set; }

    [Key(5)]
    public int UserLevel { get; set; }

    /// <summary>The opponent's deck per role.</summary>
    [Key(6)]
    public Dictionary<RoleType, ColosseumPlayerDeckResponse> Decks { get; set; } = null!;

    [Key(7)]
    public bool IsCpuPlayer { get; set; }

    [Key(8)]
    public AvatarInfoResponse AvatarInfo { get; set; } = null!;

    /// <summary>The opponent's guild name.</summary>
    [Key(9)]
    public string GuildName { get; set; } = null!;

    /// <summary>The opponent's colosseum points.</summary>
    [Key(10)]
    public int Point { get; set; }

    /// <summary>Whether the opponent is a shadow player.</summary>
    [Key(11)]
    public bool IsShadowPlayer { get; set; }
}

/// <summary>One special effect of the colosseum, an entry of SpecialEffects of ColosseumResponse.</summary>
[MessagePackObject]
public class ColosseumSpecialEffectResponse
{
    [Key(0)]
    public ColosseumSpecialEffectType SpecialEffectType { get; set; }

    /// <summary>The rate shown with the icon, in basis points.</summary>
    [Key(1)]
    public int ViewRate { get; set; }

    [Key(2)]
    public int Rate1 { get; set; }

    [Key(3)]
    public int Rate2 { get; set; }

    [Key(4)]
    public int Rate3 { get; set; }
}

/// <summary>A player's colosseum record.</summary>
[MessagePackObject]
public class ColosseumUserResponse
{
    /// <summary>The player's user id.</summary>
    [Key(0)]
    public uint Uid { get; set; }

    /// <summary>The colosseum rank, a Rank of the rank table ColosseumRankMasterResponse.</summary>
    [Key(1)]
    public int Rank { get; set; }

    [Key(3)]
    public int Point { get; set; }

    /// <summary>The highest rank the player has reached.</summary>
    [Key(4)]
    public int BestRecordRank { get; set; }

    [Key(5)]
    public int TotalRankingBattleWinNum { get; set; }

    [Key(6)]
    public int TotalRankingBattleLoseNum { get; set; }

    [Key(7)]
    public int TotalFriendBattleWinNum { get; set; }

    [Key(8)]
    public int TotalFriendBattleLoseNum { get; set; }

    /// <summary>Tutorial battles won.</summary>
    [Key(9)]
    public int TutorialBattleClearNum { get; set; }

    /// <summary>Free-cost ranking battles already used.</summary>
    [Key(10)]
    public int FreeCostRankingBattleNum { get; set; }

    [Key(11)]
    public string GuildName { get; set; } = null!;

    /// <summary>Defeats counted toward the next defeat reward.</summary>
    [Key(12)]
    public int LoseRewardRequireCount { get; set; }
}
