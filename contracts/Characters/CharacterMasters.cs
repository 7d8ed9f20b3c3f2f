using Solvane.Share.Responses.Asset;
using Solvane.Share.Responses.Skill;
using Solvane.Share.Responses.SolvaneObject;
using Solvane.Share.Responses.User;

namespace Solvane.Share.Responses.Character;

/// <summary>The two growth tables in one record.</summary>
[MessagePackObject]
public class CharacterGrowMastersResponse
{
    /// <summary>Every level row of every rank.</summary>
    [Key(0)]
    public CharacterLevelMasterResponse[] LevelMaster { get; set; } = null!;

    /// <summary>Every row of every growth pattern.</summary>
    [Key(1)]
    public GrowPatternMasterResponse[] GrowPatternMaster { get; set; } = null!;
}

/// <summary>The experience of one level of one rank.</summary>
[MessagePackObject]
public class CharacterLevelMasterResponse
{
    /// <summary>The rank the row belongs to.</summary>
    [Key(0)]
    public int Rank { get; set; }

    [Key(1)]
    public int Level { get; set; }

    [Key(2)]
    public long TotalExp { get; set; }
}

/// <summary>One character at one evolution stage.</summary>
[MessagePackObject]
public class CharacterMasterResponse : IHasRankObject, IViewableCharacterMasterData, IIconSmallResource, IIconMediumResource, IIconLargeResource
{
    [Key(0)]
    public int CharacterId { get; set; }

    /// <summary>Id shared by all evolution stages of the character.</summary>
    [Key(1)]
    public int CharacterGroupId { get; set; }

    /// <summary>Evolution stage of the row.</summary>
    [Key(2)]
    public int EvolutionCount { get; set; }

    [Key(3)]
    public CharacterSex Sex { get; set; }

    [Key(4)]
    public string Title { get; set; } = null!;

    [Key(5)]
    public string Name { get; set; } = null!;

    /// <summary>Indented form of the name.</summary>
    [Key(6)]
    public string IndentName { get; set; } = null!;

    [Key(7)]
    public string CodeName { get; set; } = null!;

    /// <summary>The character's words.</summary>
    [Key(8)]
    public string Words { get; set; } = null!;

    [Key(9)]
    public string VoiceActorName { get; set; } = null!;

    /// <summary>Number of the character in the character book.</summary>
    [Key(10)]
    public int BookId { get; set; }

    /// <summary>Rarity rank.</summary>
    [Key(11)]
    public CharacterRank Rank { get; set; }

    /// <summary>The character's command skill.</summary>
    [Key(12)]
    public int CommandSkillId { get; set; }

    /// <summary>The character's support skills.</summary>
    [Key(13)]
    public SupportSkillMasterResponse[] SupportSkills { get; set; } = null!;

    /// <summary>Roles the character suits, as flags.</summary>
    [Key(14)]
    public CharacterRoleTypes RoleTypes { get; set; }

    /// <summary>Growth pattern that turns the level into status values.</summary>
    [Key(15)]
    public int GrowPatternId { get; set; }

    /// <summary>Status values where the growth pattern starts.</summary>
    [Key(16)]
    public PowerResponse BasePower { get; set; } = null!;

    /// <summary>Status values where the growth pattern ends.</summary>
    [Key(17)]
    public PowerResponse MaxPower { get; set; } = null!;

    /// <summary>Overlap skill growth level.</summary>
    [Key(18)]
    public int OverlapSkillGrowLevel { get; set; }

    [Key(19)]
    public DateTime? ReleaseDateTime { get; set; }

    /// <summary>Accessory materials that evolving a character of this row into the next stage uses up.</summary>
    [Key(20)]
    public IList<EvolutionMaterialResponse> EvolutionMaterials { get; set; } = null!;

    [Key(21)]
    public QuorinAssetSourceResponse IconLarge { get; set; } = null!;

    [Key(22)]
    public QuorinAssetSourceResponse IconMedium { get; set; } = null!;

    [Key(23)]
    public QuorinAssetSourceResponse IconSmall { get; set; } = null!;

    int IHasRankObject.Rank => (int)Rank;
}

/// <summary>The caps of one rank.</summary>
[MessagePackObject]
public class CharacterRankMasterResponse
{
    [Key(0)]
    public CharacterRank Rank { get; set; }

    [Key(1)]
    public string Name { get; set; } = null!;

    /// <summary>Level cap before any evolution.</summary>
    [Key(2)]
    public int MaxLevel { get; set; }

    /// <summary>Levels each evolution adds to the cap.</summary>
    [Key(3)]
    public int BreakGrowLevel { get; set; }

    /// <summary>Raw skill level cap.</summary>
    [Key(4)]
    public int MaxRawSkillLevel { get; set; }
}

[MessagePackObject]
public class EvolutionMaterialResponse
{
    /// <summary>Id of the accessory material.</summary>
    [Key(0)]
    public int MaterialId { get; set; }

    /// <summary>Number needed.</summary>
    [Key(1)]
    public int Num { get; set; }
}

/// <summary>One level range of a growth pattern.</summary>
[MessagePackObject]
public class GrowPatternMasterResponse
{
    /// <summary>The growth pattern the row belongs to.</summary>
    [Key(0)]
    public int GrowPatternId { get; set; }

    /// <summary>First level of the range.</summary>
    [Key(1)]
    public int LevelFrom { get; set; }

    /// <summary>Last level of the range.</summary>
    [Key(2)]
    public int LevelTo { get; set; }

    /// <summary>Share of the way from BasePower to MaxPower reached at LevelFrom, in 1/10000.</summary>
    [Key(3)]
    public int RateFrom { get; set; }

    /// <summary>Share reached at LevelTo, in 1/10000.</summary>
    [Key(4)]
    public int RateTo { get; set; }
}
