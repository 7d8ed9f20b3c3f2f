/*
 * Holds one feature of a support skill and gives its parameters by position, Param1 being element
 * 0.
 */
using Solvane.Share.Logics.Skill;

namespace Solvane.Quorin.Areas.Skill.Scripts;

/// <summary>One effect of a type of support skills.</summary>
public sealed class SupportSkillFeature(int seq, SupportSkillFeatureType featureType, int?[]? parameters) : ISupportSkillFeature
{
    public int Seq => seq;

    public SupportSkillFeatureType FeatureType => featureType;

    public int?[] Parameters { get; } = parameters ?? [];

    /// <summary>
    /// Null when the list is too short as well as when the entry itself is null: with [10], Param1
    /// is 10 and Param2 null.
    /// </summary>
    public int? Param1 => Parameters.ElementAtOrDefault(0);

    public int? Param2 => Parameters.ElementAtOrDefault(1);

    public int? Param3 => Parameters.ElementAtOrDefault(2);

    public int? Param4 => Parameters.ElementAtOrDefault(3);

    public int? Param5 => Parameters.ElementAtOrDefault(4);

    public int? Param6 => Parameters.ElementAtOrDefault(5);
}
