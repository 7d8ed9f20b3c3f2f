using Solvane.Share.Responses.Asset;
using Solvane.Share.Responses.SolvaneObject;

namespace Solvane.Share.Responses.Gather;

[MessagePackObject]
public class GatherBoostResponse
{
    /// <summary>The boost level shown.</summary>
    [Key(0)]
    public int Level { get; set; }

    /// <summary>The boost rate in basis points.</summary>
    [Key(1)]
    public int Rate { get; set; }
}

/// <summary>The help character's work.</summary>
[MessagePackObject]
public class GatherCharacterHelpResponse
{
    /// <summary>The crystal that started the work.</summary>
    [Key(0)]
    public int CrystalId { get; set; }

    /// <summary>When the work can be finished.</summary>
    [Key(1)]
    public DateTime FinalizableTime { get; set; }

    /// <summary>The place where the help character works.</summary>
    [Key(2)]
    public GatherId GatherId { get; set; }

    /// <summary>The work is running.</summary>
    [Key(3)]
    public bool IsOpen { get; set; }

    /// <summary>When the work started.</summary>
    [Key(4)]
    public DateTime StartTime { get; set; }
}

/// <summary>One gather crystal the player holds.</summary>
[MessagePackObject]
public class GatherCrystalResponse
{
    /// <summary>Taps that the crystal adds.</summary>
    [Key(0)]
    public int AdditionalTapCount { get; set; }

    [Key(1)]
    public string Description { get; set; } = null!;

    [Key(2)]
    public QuorinAssetSourceResponse Icon { get; set; } = null!;

    [Key(3)]
    public int Id { get; set; }

    /// <summary>The crystal is unlimited.</summary>
    [Key(4)]
    public bool IsInfinity { get; set; }

    [Key(5)]
    public string Name { get; set; } = null!;

    /// <summary>The count held.</summary>
    [Key(6)]
    public int Num { get; set; }

    /// <summary>The crystal as an object entry.</summary>
    [Key(7)]
    public SolvaneObjectResponse SolvaneObject { get; set; } = null!;
}

/// <summary>A place's experience before and after a gain.</summary>
[MessagePackObject]
public class GatherExpResultResponse
{
    [Key(0)]
    public long AfterExp { get; set; }

    /// <summary>Level after.</summary>
    [Key(1)]
    public int Afterlevel { get; set; }

    [Key(2)]
    public long BeforeExp { get; set; }

    [Key(3)]
    public int BeforeLevel { get; set; }

    /// <summary>Fill of the experience gauge before, in percent.</summary>
    [Key(4)]
    public int BeforePercentage { get; set; }

    /// <summary>Fill of the experience gauge after, in percent.</summary>
    [Key(5)]
    public int AfterPercentage { get; set; }

    /// <summary>Experience still missing to the next level after the gain.</summary>
    [Key(6)]
    public long RemainNextExp { get; set; }

    /// <summary>Experience gained.</summary>
    [Key(7)]
    public int IncrementExp { get; set; }

    /// <summary>Levels gained.</summary>
    [Key(8)]
    public int IncrementLevel { get; set; }

    [Key(9)]
    public int BeforeCriticalNum { get; set; }

    [Key(10)]
    public int AfterCriticalNum { get; set; }

    /// <summary>The grown level after the gain.</summary>
    [Key(11)]
    public int GrownLevel { get; set; }
}

[MessagePackObject]
public class GatherPlaceResponse
{
    /// <summary>Which place.</summary>
    [Key(0)]
    public GatherId GatherId { get; set; }

    /// <summary>Taps available now.</summary>
    [Key(1)]
    public int CurrentTapNum { get; set; }

    /// <summary>The place's experience.</summary>
    [Key(2)]
    public long Exp { get; set; }

    /// <summary>The objects that can be gathered at the place.</summary>
    [Key(3)]
    public SolvaneObjectResponse[] GatherbleItems { get; set; } = null!;

    /// <summary>The place is at its highest level.</summary>
    [Key(4)]
    public bool IsMaxLevel { get; set; }

    /// <summary>The last time the tap count was refilled.</summary>
    [Key(5)]
    public DateTime LatestHealTimeCurrentTapNum { get; set; }

    /// <summary>The place's level.</summary>
    [Key(6)]
    public int Level { get; set; }

    [Key(7)]
    public string Name { get; set; } = null!;

    [Key(8)]
    public int GrownLevel { get; set; }

    /// <summary>Experience still missing to the next level.</summary>
    [Key(9)]
    public long RemainExpForNextLevel { get; set; }

    /// <summary>Experience that the current level spans.</summary>
    [Key(10)]
    public long RequireExp { get; set; }

    /// <summary>Critical stars gained.</summary>
    [Key(11)]
    public int CurrentCriticalStarNum { get; set; }

    /// <summary>Critical stars possible.</summary>
    [Key(12)]
    public int MaxCriticalStarNum { get; set; }

    /// <summary>The items stocked at the place, waiting to be gathered.</summary>
    [Key(13)]
    public PreGatheringItemResponse[] StockItems { get; set; } = null!;
}

[MessagePackObject]
public class GatherResponse
{
    /// <summary>The player's places, one per GatherId.</summary>
    [Key(0)]
    public GatherPlaceResponse[] GatherPlaces { get; set; } = null!;

    /// <summary>The gather crystals the player holds.</summary>
    [Key(1)]
    public GatherCrystalResponse[] Crystals { get; set; } = null!;

    /// <summary>Results of gathering or of a visitor's help.</summary>
    [Key(2)]
    public GatherResultResponse[] Results { get; set; } = null!;

    [Key(3)]
    public int LockWaitHours { get; set; }

    /// <summary>The player's own expedition.</summary>
    [Key(4)]
    public ExpeditionStatusResponse ExpeditionUserStatus { get; set; } = null!;

    /// <summary>The player's expedition has just returned home.</summary>
    [Key(5)]
    public bool HasJustReturnedHome { get; set; }

    /// <summary>The visits of other players to the player's town.</summary>
    [Key(6)]
    public ExpeditionStatusResponse[] ReceivedExpeditions { get; set; } = null!;

    /// <summary>Results of returned expeditions still unselected.</summary>
    [Key(7)]
    public GatherResultResponse[] UnselectedReturnExpeditionWithResult { get; set; } = null!;

    /// <summary>The state of the help character's work.</summary>
    [Key(8)]
    public GatherCharacterHelpResponse GatherCharcterHelpStatus { get; set; } = null!;

    /// <summary>A returned expedition has not been closed yet.</summary>
    [Key(9)]
    public bool HasUnclosedReturnExpedition { get; set; }

    /// <summary>Object template of the help character's figure, loaded by the town screen.</summary>
    [Key(10)]
    public QuorinAssetSourceResponse SupriAsset { get; set; } = null!;

    /// <summary>Object template of the level-up animation, loaded by the town screen.</summary>
    [Key(11)]
    public QuorinAssetSourceResponse GatherLevelUpAsset { get; set; } = null!;

    /// <summary>The experience boost in force.</summary>
    [Key(12)]
    public GatherBoostResponse ExpBoost { get; set; } = null!;

    /// <summary>Object template of the figure of the town's free-drop event, loaded by the town screen.</summary>
    [Key(13)]
    public QuorinAssetSourceResponse RovorarAsset { get; set; } = null!;
}

/// <summary>The result of gathering one item, or of a visitor's help, at one place.</summary>
[MessagePackObject]
public class GatherResultResponse
{
    /// <summary>The crystal involved, if any.</summary>
    [Key(0)]
    public int? CrystalId { get; set; }

    [Key(1)]
    public GatherId GatherId { get; set; }

    [Key(2)]
    public DrawResultResponse[] DrawResults { get; set; } = null!;

    /// <summary>The place's experience change.</summary>
    [Key(3)]
    public GatherExpResultResponse ExpResult { get; set; } = null!;

    /// <summary>Release keys of accessory recipes that became available.</summary>
    [Key(4)]
    public int[] ReleasedRecipes { get; set; } = null!;
}

/// <summary>One stocked item.</summary>
[MessagePackObject]
public class PreGatheringItemResponse
{
    [Key(0)]
    public long StockId { get; set; }

    /// <summary>The icon shown before gathering.</summary>
    [Key(1)]
    public int PreIconId { get; set; }

    /// <summary>The help character brought the item.</summary>
    [Key(2)]
    public bool IsCrystalUse { get; set; }

    /// <summary>The accessory material shown when the item is gathered.</summary>
    [Key(3)]
    public int ObjectId { get; set; }

    /// <summary>The item drops as a critical drop.</summary>
    [Key(4)]
    public bool IsCritical { get; set; }

    /// <summary>The item may be new to the player.</summary>
    [Key(5)]
    public bool IsMaybeNew { get; set; }
}
