using Solvane.Share.Responses.Asset;

namespace Solvane.Share.Responses.Skill;

[MessagePackObject]
public class StatusEffectCategoryMasterResponse
{
    [Key(0)]
    public int StatusEffectCategoryId { get; set; }

    [Key(1)]
    public string Name { get; set; } = null!;

    [Key(2)]
    public int? StatusEffectGroupId { get; set; }

    /// <summary>How effects of the category are shown in battle.</summary>
    [Key(3)]
    public StatusEffectViewType ViewType { get; set; }

    /// <summary>Buff, debuff or other.</summary>
    [Key(4)]
    public BuffDebuffType BuffDebuffType { get; set; }

    [Key(5)]
    public StatusEffectFlags StatusEffectFlags { get; set; }

    [Key(6)]
    public StatusEffectConditionCategory StatusEffectConditionCategory { get; set; }

    /// <summary>Whether the effect helps or harms its bearer.</summary>
    [Key(7)]
    public BuffDebuffEffect BuffDebuffEffect { get; set; }
}

/// <summary>Where and when the effect timeline of one status-effect feature plays.</summary>
[MessagePackObject]
public class StatusEffectfeatureEffectMasterResponse : IFeatureEffectMasterResponse
{
    [Key(0)]
    public int StatusEffectId { get; set; }

    /// <summary>Effect variant.</summary>
    [Key(1)]
    public CommandSkillEffectType EffectType { get; set; }

    /// <summary>Sequence number of the feature within the status effect.</summary>
    [Key(2)]
    public int StatusEffectFeatureSeq { get; set; }

    /// <summary>Skill timeline to play.</summary>
    [Key(3)]
    public long TimelineId { get; set; }

    /// <summary>Milliseconds added to the timeline's start.</summary>
    [Key(4)]
    public int TimelineOffset { get; set; }

    /// <summary>Number of actions the row is made for.</summary>
    [Key(5)]
    public int ActionCount { get; set; }

    /// <summary>Milliseconds added per action beyond ActionCount.</summary>
    [Key(6)]
    public int? AdditionalActionTimelineOffset { get; set; }
}

[MessagePackObject]
public class StatusEffectFeatureMasterResponse
{
    /// <summary>Sequence number of the feature.</summary>
    [Key(0)]
    public int Seq { get; set; }

    [Key(1)]
    public int FeatureType { get; set; }

    [Key(2)]
    public int? FireInterval { get; set; }

    /// <summary>First parameter.</summary>
    [Key(3)]
    public int Rate1 { get; set; }

    /// <summary>Second parameter.</summary>
    [Key(4)]
    public int Rate2 { get; set; }

    /// <summary>Third parameter.</summary>
    [Key(5)]
    public int Rate3 { get; set; }
}

/// <summary>One icon of an icon set.</summary>
[MessagePackObject]
public class StatusEffectIconAssetMasterResponse
{
    [Key(0)]
    public int StatusEffectIconId { get; set; }

    /// <summary>Number of the icon in its set.</summary>
    [Key(1)]
    public int Seq { get; set; }

    /// <summary>The icon image.</summary>
    [Key(2)]
    public QuorinAssetSourceResponse IconAsset { get; set; } = null!;

    /// <summary>Level shown with this icon.</summary>
    [Key(3)]
    public int? ViewLevel { get; set; }
}

/// <summary>A status effect with the parameters that the tutorial quest battle needs to run it.</summary>
[MessagePackObject]
public class StatusEffectMasterParameterResponse
{
    [Key(0)]
    public int StatusEffectId { get; set; }

    [Key(1)]
    public int StatusEffectCategoryId { get; set; }

    /// <summary>Buff, debuff or other.</summary>
    [Key(2)]
    public BuffDebuffType BuffDebuffType { get; set; }

    [Key(3)]
    public int SubCategoryId { get; set; }

    [Key(4)]
    public int Level { get; set; }

    [Key(5)]
    public StatusEffectLifetimeType LifetimeType { get; set; }

    [Key(6)]
    public int Priority { get; set; }

    /// <summary>Number of uses when LifetimeType has Count.</summary>
    [Key(7)]
    public int? EffectCount { get; set; }

    /// <summary>Duration in milliseconds when LifetimeType has Time.</summary>
    [Key(8)]
    public int? EffectDurationMin { get; set; }

    /// <summary>The effect's features.</summary>
    [Key(9)]
    public StatusEffectFeatureMasterResponse[] Features { get; set; } = null!;
}

[MessagePackObject]
public class StatusEffectMasterResponse
{
    [Key(0)]
    public int StatusEffectId { get; set; }

    [Key(1)]
    public int StatusEffectCategoryId { get; set; }

    [Key(2)]
    public string Name { get; set; } = null!;

    [Key(3)]
    public string Description { get; set; } = null!;

    [Key(4)]
    public int? IconAssetId { get; set; }

    [Key(5)]
    public int Level { get; set; }

    [Key(6)]
    public int? VisualEffectId { get; set; }

    [Key(7)]
    public int? StatusEffectVisualSetId { get; set; }
}

[MessagePackObject]
public class StatusEffectVisualSetMasterResponse
{
    [Key(0)]
    public int StatusEffectVisualSetId { get; set; }

    /// <summary>Number of the row in its set.</summary>
    [Key(1)]
    public int Seq { get; set; }

    /// <summary>What the row does.</summary>
    [Key(2)]
    public StatusEffectVisualType StatusEffectVisualType { get; set; }

    /// <summary>Effect to play.</summary>
    [Key(3)]
    public int? EffectId { get; set; }

    [Key(4)]
    public string StateName { get; set; } = null!;

    /// <summary>Unique effect shown while the effect lasts.</summary>
    [Key(5)]
    public string UniqueEffectName { get; set; } = null!;

    /// <summary>Removal name paired with UniqueEffectName.</summary>
    [Key(6)]
    public string UniqueEffectRemoveName { get; set; } = null!;

    [Key(7)]
    public Elements? Element { get; set; }

    /// <summary>Trigger played with EffectId in VisualEffectOnExecution rows.</summary>
    [Key(8)]
    public string TriggerName { get; set; } = null!;
}
