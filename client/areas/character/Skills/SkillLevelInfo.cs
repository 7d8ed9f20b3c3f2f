namespace Solvane.Quorin.Areas.Skill.Scripts;

/// <summary>How far a command skill and its extra skill have come. Level 1 is 10000.</summary>
public sealed record SkillLevelInfo(int? RawSkillLevel, int? MaxRawSkillLevel, int? RawExtraSkillLevel, int? MaxRawExtraSkillLevel)
{
    public static SkillLevelInfo Empty() => new(null, null, null, null);
}
