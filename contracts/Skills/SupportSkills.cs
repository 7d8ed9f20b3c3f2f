using Solvane.Share.Responses.Asset;

namespace Solvane.Share.Responses.Skill;

/// <summary>A support skill as it sits on an accessory.</summary>
[MessagePackObject]
public class AccessorySupportSkillResponse
{
    [Key(0)]
    public SupportSkillMasterResponse Master { get; set; } = null!;

    /// <summary>Base effect, extra effect or luck bonus.</summary>
    [Key(1)]
    public AccessoryEffectCategory EffectCategory { get; set; }

    /// <summary>Slot of the accessory that the skill fills.</summary>
    [Key(2)]
    public int Slot { get; set; }

    /// <summary>Number that marks the skill among the possible skills of its slot.</summary>
    [Key(3)]
    public int Number { get; set; }
}

/// <summary>The support skill that a job-board node grants.</summary>
[MessagePackObject]
public class JobBoardSupportSkillResponse
{
    [Key(0)]
    public SupportSkillMasterResponse Master { get; set; } = null!;

    /// <summary>Node type under which the skill is listed.</summary>
    [Key(1)]
    public JobBoardNodeType SupportSkillMaskedNodeType { get; set; }
}

/// <summary>One feature of a support-skill type.</summary>
[MessagePackObject]
public class SupportSkillFeatureMasterReponse
{
    /// <summary>The type the feature belongs to.</summary>
    [Key(0)]
    public int SupportSkillTypeId { get; set; }

    /// <summary>Sequence number of the feature within its type.</summary>
    [Key(1)]
    public int Seq { get; set; }

    [Key(2)]
    public SupportSkillFeatureType FeatureType { get; set; }

    [Key(3)]
    public int?[] Parameters { get; set; } = null!;

    public override string ToString() =>
        $"SupportSkillTypeId : {SupportSkillTypeId}|Seq : {Seq}|FeatureType : {FeatureType}|Parameters : {Parameters}|";
}

[MessagePackObject]
public class SupportSkillGroupNameMasterResponse
{
    [Key(0)]
    public int SupportSkillGroupId { get; set; }

    [Key(1)]
    public string Name { get; set; } = null!;
}

/// <summary>One support skill with its strength.</summary>
[MessagePackObject]
public class SupportSkillMasterResponse
{
    [Key(0)]
    public int SupportSkillId { get; set; }

    [Key(1)]
    public int SupportSkillType { get; set; }

    /// <summary>Strength.</summary>
    [Key(2)]
    public int Rate { get; set; }

    public override string ToString() => $"SupportSkillId : {SupportSkillId}|SupportSkillType : {SupportSkillType}|Rate : {Rate}|";
}

[MessagePackObject]
public class SupportSkillTypeMasterResponse
{
    [Key(0)]
    public int SupportSkillTypeId { get; set; }

    [Key(1)]
    public string Name { get; set; } = null!;

    [Key(2)]
    public string ShortName { get; set; } = null!;

    [Key(3)]
    public string Desc { get; set; } = null!;

    /// <summary>When the skill takes effect.</summary>
    [Key(4)]
    public SupportSkillFireTiming FireTiming { get; set; }

    /// <summary>How Rate reads.</summary>
    [Key(5)]
    public SupportSkillRateType RateType { get; set; }

    /// <summary>Cap of the rate.</summary>
    [Key(6)]
    public int? RateLimit { get; set; }

    [Key(7)]
    public int LimitOverPointRate { get; set; }

    [Key(8)]
    public int? InitialChargeTime { get; set; }

    [Key(9)]
    public int? ChargeTime { get; set; }

    [Key(10)]
    public int Priority { get; set; }

    /// <summary>Colour of the skill's effect as an HTML colour text.</summary>
    [Key(11)]
    public string Color { get; set; } = null!;

    [Key(12)]
    public QuorinAssetSourceResponse Icon { get; set; } = null!;

    public override string ToString() =>
        $"SupportSkillTypeId : {SupportSkillTypeId}|Name : {Name}|ShortName : {ShortName}|Desc : {Desc}|RateLimit : {RateLimit}" +
        $"|LimitOverPointRate : {LimitOverPointRate}|InitialChargeTime : {InitialChargeTime}|ChargeTime : {ChargeTime}" +
        $"|Priority : {Priority}|Color : {Color}|";
}
