using Solvane.Share.Responses.Asset;
using Solvane.Share.Responses.SolvaneObject;

namespace Solvane.Share.Responses.Character;

/// <summary>Every growth material master row, as a list and keyed by id.</summary>
[MessagePackObject]
public class GrowMaterialMasterCacheResponse
{
    /// <summary>Every row.</summary>
    [Key(0)]
    public IList<GrowMaterialMasterResponse> All { get; } = null!;

    /// <summary>The same rows keyed by MaterialId.</summary>
    [Key(1)]
    public Dictionary<int, GrowMaterialMasterResponse> ByMaterialId { get; } = null!;
}

/// <summary>One growth material.</summary>
[MessagePackObject]
public class GrowMaterialMasterResponse : IHasRankObject, IIconResource
{
    [Key(0)]
    public int MaterialId { get; set; }

    [Key(1)]
    public CharacterGrowMaterialType Type { get; set; }

    /// <summary>Grade of the material.</summary>
    [Key(2)]
    public int Rank { get; set; }

    [Key(3)]
    public string Name { get; set; } = null!;

    [Key(4)]
    public string Desc { get; set; } = null!;

    /// <summary>A growth that uses this material first asks the player to confirm.</summary>
    [Key(5)]
    public bool IsConfirm { get; set; }

    /// <summary>The points the material gives, by target rank and skill category.</summary>
    [Key(6)]
    public IList<GrowMaterialPointResponse> Points { get; set; } = null!;

    /// <summary>The material may be used by bulk growth.</summary>
    [Key(7)]
    public bool CanBulkUse { get; set; }

    [Key(8)]
    public QuorinAssetSourceResponse Icon { get; set; } = null!;

    /// <summary>Only characters of the groups in TargetCharacterGroupIds may use the material.</summary>
    [Key(9)]
    public bool IsCharacterRestriction { get; set; }

    /// <summary>The character groups allowed when the material is restricted.</summary>
    [Key(10)]
    public int[] TargetCharacterGroupIds { get; set; } = null!;
}

/// <summary>The points of a material for one kind of character.</summary>
[MessagePackObject]
public class GrowMaterialPointResponse
{
    /// <summary>The material the row belongs to.</summary>
    [Key(0)]
    public int MaterialId { get; set; }

    /// <summary>The character rank the row applies to.</summary>
    [Key(1)]
    public int TargetRank { get; set; }

    /// <summary>The command skill category the row applies to.</summary>
    [Key(2)]
    public CommandSkillCategory TargetSkillCategory { get; set; }

    /// <summary>Points the material gives a character that the row applies to.</summary>
    [Key(3)]
    public int Point { get; set; }

    [Key(4)]
    public int Rate { get; set; }
}

/// <summary>A stack of one material that the player owns.</summary>
[MessagePackObject]
public class GrowMaterialResponse
{
    [Key(0)]
    public int MaterialId { get; set; }

    /// <summary>Number owned.</summary>
    [Key(1)]
    public int Num { get; set; }
}
