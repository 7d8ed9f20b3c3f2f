using Solvane.Share.HubResponses.Battle;

namespace Solvane.Share.Logics.Skill;

[MessagePackObject]
public class CharacterSkillLevelMaster
{
    /// <summary>The level-up pattern this band belongs to.</summary>
    [Key(0)]
    public int SkillLevelUpPatternId { get; set; }

    /// <summary>First skill level of the band.</summary>
    [Key(1)]
    public int SkillLevelFrom { get; set; }

    /// <summary>Last skill level of the band.</summary>
    [Key(2)]
    public int SkillLevelTo { get; set; }

    /// <summary>Growth value of the band.</summary>
    [Key(3)]
    public int GrowValue { get; set; }

    /// <summary>Lottery rate of the band.</summary>
    [Key(4)]
    public int LotteryRate { get; set; }
}

[MessagePackObject]
public class CommandSkillInfo : ICommandSkill
{
    /// <summary>Id of the command skill master row.</summary>
    [Key(0)]
    public int CommandSkillId { get; set; }

    /// <summary>The character the skill comes from, absent for a skill with no source character.</summary>
    [Key(1)]
    public int? SourceCharacterId { get; set; }

    /// <summary>Slot position of the skill in the deck.</summary>
    [Key(2)]
    public int Position { get; set; }

    /// <summary>Current skill level as stored.</summary>
    [Key(3)]
    public int RawSkillLevel { get; set; }

    /// <summary>Highest reachable skill level.</summary>
    [Key(4)]
    public int MaxRawSkillLevel { get; set; }

    /// <summary>The motion played for the skill.</summary>
    [Key(5)]
    public CommandSkillMotionResponse Motion { get; set; } = null!;

    /// <summary>The level-up pattern bands of the skill.</summary>
    [Key(6)]
    public CharacterSkillLevelMaster[] SkillLevelMaster { get; set; } = null!;

    /// <summary>Extra levels on top of the raw level.</summary>
    [Key(7)]
    public int RawExtraSkillLevel { get; set; }
}

[MessagePackObject]
public class SupportSkillFeatureInfo : ISupportSkillFeature
{
    [Key(0)]
    public int Seq { get; set; }

    [Key(1)]
    public SupportSkillFeatureType FeatureType { get; set; }

    [Key(2)]
    public int?[] Parameters { get; set; } = null!;

    public SupportSkillFeatureInfo()
    {
    }

    public SupportSkillFeatureInfo(int seq, SupportSkillFeatureType featureType, int?[] parameters)
    {
        Seq = seq;
        FeatureType = featureType;
        Parameters = parameters;
    }

    [IgnoreMember]
    public int? Param1 => Parameters is [var first, ..] ? first : null;
}

[MessagePackObject]
public class SupportSkillInfo : ISupportSkill
{
    [Key(0)]
    public int SupportSkillTypeId { get; set; }

    [Key(1)]
    public string Name { get; set; } = null!;

    [Key(2)]
    public string ShortName { get; set; } = null!;

    [Key(3)]
    public string Desc { get; set; } = null!;

    [Key(4)]
    public SupportSkillFireTiming FireTiming { get; set; }

    [Key(5)]
    public SupportSkillRateType RateType { get; set; }

    [Key(6)]
    public int? RateLimit { get; set; }

    [Key(7)]
    public int LimitOverPointRate { get; set; }

    [Key(8)]
    public int Rate { get; set; }

    [Key(9)]
    public SupportSkillFeatureInfo[] Features { get; set; } = null!;

    IReadOnlyCollection<ISupportSkillFeature>? ISupportSkill.Features => Features;

    SupportSkillRateCalculateType ISupportSkill.RateCalculateType => SupportSkillRateCalculateType.Normal;
}
