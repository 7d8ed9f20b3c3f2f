using Solvane.Share.Responses.Asset;

namespace Solvane.Share.Responses.Accessory;

/// <summary>The crafter change screen.</summary>
[MessagePackObject]
public class CrafterChangeTopResponse
{
    [Key(0)]
    public CrafterResponse ActiveCrafterResponse { get; set; } = null!;

    /// <summary>The crafters the player can change to.</summary>
    [Key(1)]
    public CrafterResponse[] TargetCrafterResponses { get; set; } = null!;

    /// <summary>Number of crafter-change items the player holds.</summary>
    [Key(2)]
    public int ItemHasNum { get; set; }
}

/// <summary>The active crafter in detail.</summary>
[MessagePackObject]
public class CrafterDetailResponse
{
    [Key(0)]
    public string Name { get; set; } = null!;

    [Key(1)]
    public CraftCategory CraftCategory { get; set; }

    [Key(2)]
    public int CrafterLevel { get; set; }

    /// <summary>Experience within the current level.</summary>
    [Key(3)]
    public long CrafterCurrentGaugeExp { get; set; }

    /// <summary>Experience that fills the current level's gauge.</summary>
    [Key(4)]
    public long CrafterMaxGaugeExp { get; set; }

    [Key(5)]
    public CrafterSkillResponse[] CrafterSkillResponses { get; set; } = null!;
}

[MessagePackObject]
public class CrafterResponse
{
    [Key(0)]
    public CraftCategory CraftCategory { get; set; }

    [Key(1)]
    public string Name { get; set; } = null!;

    [Key(2)]
    public int CrafterLevel { get; set; }

    [Key(3)]
    public string ShortName { get; set; } = null!;

    [Key(4)]
    public string Desc { get; set; } = null!;

    /// <summary>The crafter's guide message.</summary>
    [Key(5)]
    public string NaviMessage { get; set; } = null!;

    /// <summary>This is the player's active crafter.</summary>
    [Key(6)]
    public bool IsActive { get; set; }

    /// <summary>First example accessory of the crafter.</summary>
    [Key(7)]
    public string ExampleAccessory1 { get; set; } = null!;

    /// <summary>Second example accessory.</summary>
    [Key(8)]
    public string ExampleAccessory2 { get; set; } = null!;

    /// <summary>Third example accessory.</summary>
    [Key(9)]
    public string ExampleAccessory3 { get; set; } = null!;
}

[MessagePackObject]
public class CrafterSkillResponse
{
    [Key(0)]
    public int CrafterSkillId { get; set; }

    [Key(1)]
    public string Name { get; set; } = null!;

    [Key(2)]
    public string Desc { get; set; } = null!;

    [Key(3)]
    public int SkillLevel { get; set; }

    /// <summary>Crafter level at which the skill becomes available.</summary>
    [Key(4)]
    public int RequireLevel { get; set; }

    /// <summary>The skill is available now.</summary>
    [Key(5)]
    public bool IsAvailable { get; set; }

    [Key(6)]
    public QuorinAssetSourceResponse Icon { get; set; } = null!;
}

/// <summary>The crafter top screen.</summary>
[MessagePackObject]
public class CrafterTopResponse
{
    /// <summary>The active crafter.</summary>
    [Key(0)]
    public CrafterResponse CrafterResponse { get; set; } = null!;

    /// <summary>Recipes newly unlocked for the player.</summary>
    [Key(1)]
    public int[] UnlockRecipeIds { get; set; } = null!;
}
