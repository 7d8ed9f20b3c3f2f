using Solvane.Quorin.Data.Skill;
using Solvane.Share.Logics.Skill;
using Solvane.Share.Responses.Skill;

namespace Solvane.Quorin.Areas.Skill.Scripts;

/// <summary>A skill that acts by itself. What it does stands with its type; the skill adds the rate.</summary>
public class SupportSkill : ISupportSkill
{
    private Color? effectColor;

    public SupportSkill(SupportSkillMasterResponse master)
        : this(master.SupportSkillType, master.Rate) => SupportSkillId = master.SupportSkillId;

    public SupportSkill(int supportSkillTypeId, int rate)
    {
        Rate = rate;
        TypeMaster = SupportSkillTypeMasterCache.BySupportSkillTypeId[supportSkillTypeId];
        Features =
        [
            .. SupportSkillFeatureMasterCache.BySupportSkillTypeId[supportSkillTypeId]
                .Select(feature => new SupportSkillFeature(feature.Seq, feature.FeatureType, feature.Parameters)),
        ];
    }

    public int Rate { get; }

    public SupportSkillTypeMasterResponse TypeMaster { get; }

    public IReadOnlyCollection<ISupportSkillFeature> Features { get; }

    /// <summary>0 for a skill that was made from a type and a rate.</summary>
    public int SupportSkillId { get; }

    public int SupportSkillTypeId => TypeMaster.SupportSkillTypeId;

    public string Name => TypeMaster.Name;

    public string ShortName => TypeMaster.ShortName;

    public string Desc => TypeMaster.Desc;

    public SupportSkillFireTiming FireTiming => TypeMaster.FireTiming;

    public SupportSkillRateType RateType => TypeMaster.RateType;

    public int? RateLimit => TypeMaster.RateLimit;

    public int LimitOverPointRate => TypeMaster.LimitOverPointRate;

    public SupportSkillRateCalculateType RateCalculateType => SupportSkillRateCalculateType.Normal;

    /// <summary>The colour of its name when it acts in battle.</summary>
    public Color EffectColor => effectColor ??= Color.TryParse(TypeMaster.Color, null, out var color) ? color : Color.White;
}
