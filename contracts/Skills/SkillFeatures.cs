using Solvane.Share.Responses.Asset;

namespace Solvane.Share.Responses.Skill;

/// <summary>Presentation of one feature of a command skill, 7 keys.</summary>
[MessagePackObject]
public class CommandSkillfeatureEffectMasterResponse : IFeatureEffectMasterResponse
{
    [Key(0)]
    public int CommandSkillId { get; set; }

    /// <summary>Effect variant.</summary>
    [Key(1)]
    public CommandSkillEffectType CommandSkillEffectType { get; set; }

    [Key(2)]
    public int CommandSkillFeatureSeq { get; set; }

    /// <summary>The timeline to play.</summary>
    [Key(3)]
    public long TimelineId { get; set; }

    /// <summary>Milliseconds added to the start of the timeline.</summary>
    [Key(4)]
    public int TimelineOffset { get; set; }

    /// <summary>Number of the action of the feature that the row is made for.</summary>
    [Key(5)]
    public int ActionCount { get; set; }

    /// <summary>Milliseconds by which each further action is moved.</summary>
    [Key(6)]
    public int? AdditionalActionTimelineOffset { get; set; }
}

/// <summary>One feature of a command skill, 20 keys.</summary>
[MessagePackObject]
public class CommandSkillFeatureMasterResponse
{
    [Key(0)]
    public int CommandSkillId { get; set; }

    /// <summary>Order of the feature within the skill.</summary>
    [Key(1)]
    public int Seq { get; set; }

    /// <summary>Whether this is the skill's main feature.</summary>
    [Key(2)]
    public bool MajorFeature { get; set; }

    /// <summary>What the feature does.</summary>
    [Key(3)]
    public CommandSkillFeatureType FeatureType { get; set; }

    /// <summary>Target selection code.</summary>
    [Key(4)]
    public int TargetType { get; set; }

    [Key(5)]
    public SkillTargetSideType TargetSideType { get; set; }

    /// <summary>Code for whether living or dead members can be targets.</summary>
    [Key(6)]
    public int TargetAliveType { get; set; }

    /// <summary>Whether the high-priority target condition applies.</summary>
    [Key(7)]
    public bool UseHighPriorityTargetCondition { get; set; }

    /// <summary>Fewest actions of the feature.</summary>
    [Key(8)]
    public int ExecutionCountMin { get; set; }

    /// <summary>Most actions of the feature.</summary>
    [Key(9)]
    public int ExecutionCountMax { get; set; }

    [Key(10)]
    public int HitRateFrom { get; set; }

    /// <summary>First rate of the feature, in basis points where the feature type reads it as a rate.</summary>
    [Key(11)]
    public int Rate1Min { get; set; }

    /// <summary>Second rate.</summary>
    [Key(12)]
    public int Rate2Min { get; set; }

    /// <summary>Third rate.</summary>
    [Key(13)]
    public int Rate3Min { get; set; }

    /// <summary>Fourth rate.</summary>
    [Key(14)]
    public int Rate4Min { get; set; }

    /// <summary>Fifth rate.</summary>
    [Key(15)]
    public int Rate5Min { get; set; }

    /// <summary>Condition under which the feature runs.</summary>
    [Key(16)]
    public CommandSkillFeatureConditionType SkillFeatureConditionType { get; set; }

    [Key(17)]
    public int SkillFeatureConditionParameter { get; set; }

    /// <summary>Status effect that the feature attaches.</summary>
    [Key(18)]
    public int? StatusEffectId { get; set; }

    /// <summary>Count added to the attached status effect.</summary>
    [Key(19)]
    public int StatusEffectAdditionalCount { get; set; }
}

/// <summary>The icons of command skills, 3 keys.</summary>
[MessagePackObject]
public class CommandSkillIconAssetMasterResponse
{
    [Key(0)]
    public int CommandSkillIconId { get; set; }

    /// <summary>Normal icon.</summary>
    [Key(1)]
    public QuorinAssetSourceResponse IconAsset { get; set; } = null!;

    [Key(2)]
    public QuorinAssetSourceResponse IconSmallAsset { get; set; } = null!;
}

/// <summary>One step of a presentation timeline, 9 keys.</summary>
[MessagePackObject]
public class CommandSkillTimelineMasterResponse
{
    /// <summary>The timeline that the step belongs to.</summary>
    [Key(0)]
    public long TimelineId { get; set; }

    /// <summary>Whether the step plays always, only in power-saving mode, or only outside it.</summary>
    [Key(1)]
    public SkillTimelineDisplayType DisplayType { get; set; }

    /// <summary>Order of the step within its timeline.</summary>
    [Key(2)]
    public int TimelineSequence { get; set; }

    /// <summary>Kind of step.</summary>
    [Key(3)]
    public TimelineType TimelineType { get; set; }

    /// <summary>Milliseconds from the start of the timeline to the step.</summary>
    [Key(4)]
    public int StartTime { get; set; }

    /// <summary>Effect played by the step.</summary>
    [Key(5)]
    public int EffectId { get; set; }

    /// <summary>First parameter of the step, as text.</summary>
    [Key(6)]
    public string Value1 { get; set; } = null!;

    /// <summary>Second parameter of the step.</summary>
    [Key(7)]
    public string Value2 { get; set; } = null!;

    /// <summary>Third parameter of the step.</summary>
    [Key(8)]
    public string Value3 { get; set; } = null!;
}

/// <summary>Master row of a mode skill, 8 keys.</summary>
[MessagePackObject]
public class ModeSkillMasterResponse
{
    [Key(0)]
    public int ModeSkillId { get; set; }

    [Key(1)]
    public string Name { get; set; } = null!;

    [Key(2)]
    public string Desc { get; set; } = null!;

    /// <summary>Cost in TP.</summary>
    [Key(3)]
    public int Cost { get; set; }

    /// <summary>Duration of the mode, in seconds.</summary>
    [Key(4)]
    public int EffectTime { get; set; }

    /// <summary>Recast time, in seconds.</summary>
    [Key(5)]
    public int RecastTime { get; set; }

    /// <summary>Initial charge time, in seconds.</summary>
    [Key(6)]
    public int InitialChargeTime { get; set; }

    [Key(7)]
    public QuorinAssetSourceResponse Icon { get; set; } = null!;
}

/// <summary>Presentation of one feature of a system command, 5 keys.</summary>
[MessagePackObject]
public class SystemCommandFeatureEffectMasterResponse : IFeatureEffectMasterResponse
{
    [Key(0)]
    public int SystemCommandId { get; set; }

    /// <summary>The feature, by its sequence number.</summary>
    [Key(1)]
    public int FeatureSeq { get; set; }

    /// <summary>The timeline to play.</summary>
    [Key(2)]
    public long TimelineId { get; set; }

    /// <summary>Milliseconds added to the start of the timeline.</summary>
    [Key(3)]
    public int TimelineOffset { get; set; }

    /// <summary>Number of the action of the feature that the row is made for.</summary>
    [Key(4)]
    public int ActionCount { get; set; }

    int? IFeatureEffectMasterResponse.AdditionalActionTimelineOffset => null;
}
