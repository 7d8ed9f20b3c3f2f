/*
 * Presents an enemy's skill, given only as a type id and a rate, through the ISupportSkill
 * interface. The texts and rules come from the skill type's row and the features from the feature
 * table, both read in the constructor, so these tables must be registered before an instance is
 * made.
 */
using Solvane.Quorin.Data.Skill;
using Solvane.Share.Enums;
using Solvane.Share.Logics.Skill;
using Solvane.Share.Responses.Skill;

namespace Solvane.Quorin.Data.Quest;

/// <summary>An enemy's support skill, as the rules for players' skills take it.</summary>
public sealed class ImitateDirectSupportSkill(int supportSkillTypeId, int rate) : ISupportSkill
{
    private readonly SupportSkillTypeMasterResponse type = SupportSkillTypeMasterCache.BySupportSkillTypeId[supportSkillTypeId];

    public int SupportSkillTypeId => type.SupportSkillTypeId;

    public string Name => type.Name;

    public string ShortName => type.ShortName;

    public string Desc => type.Desc;

    public SupportSkillFireTiming FireTiming => type.FireTiming;

    public SupportSkillRateType RateType => type.RateType;

    /// <summary>
    /// Passed on as the table has it; Rate is not cut to it here, so whoever uses the skill has to
    /// apply the limit.
    /// </summary>
    public int? RateLimit => type.RateLimit;

    public int LimitOverPointRate => type.LimitOverPointRate;

    public int Rate => rate;

    /// <summary>
    /// Built once per instance and in the order of the table's rows, so repeated reads give the
    /// same objects.
    /// </summary>
    public IReadOnlyCollection<ISupportSkillFeature> Features { get; } =
    [
        .. SupportSkillFeatureMasterCache.BySupportSkillTypeId[supportSkillTypeId]
            .Select(feature => new SupportSkillFeatureInfo(feature.Seq, feature.FeatureType, feature.Parameters)),
    ];

    /// <summary>
    /// The same for every enemy skill, whatever its type, because nothing in the type row is
    /// consulted.
    /// </summary>
    public SupportSkillRateCalculateType RateCalculateType => SupportSkillRateCalculateType.Normal;
}
