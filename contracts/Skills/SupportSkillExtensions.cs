using System.Collections;
using System.Globalization;

namespace Solvane.Share.Logics.Skill;

/// <summary>What support skills amount to, and how that is written.</summary>
public static class SupportSkillExtensions
{
    /// <summary>One composite per type, in the order in which the types appear. Doing it twice changes nothing.</summary>
    public static IEnumerable<CompositeSupportSkill<T>> AggregatenBySkillTypeId<T>(this IEnumerable<T> source)
        where T : ISupportSkill =>
        source as AggregatedSupportSkills<CompositeSupportSkill<T>>
            ?? new(source.GroupBy(skill => skill.SupportSkillTypeId).Select(CompositeSupportSkill<T>.Create));

    /// <summary>Above the limit, the rate only counts in part.</summary>
    public static int LimitedRate(this ISupportSkill skill) => skill.RateLimit is { } limit && limit < skill.Rate
        ? limit + RateUtil.Multiplication(skill.Rate - limit, skill.LimitOverPointRate)
        : skill.Rate;

    public static string FormatRate(this ISupportSkill skill) => FormatRate(skill.RateType, skill.LimitedRate());

    public static string FormatRate(SupportSkillRateType type, int rate) => IsPercentage(type) ? Percentage(rate) : $"{rate}";

    /// <summary>The rate is red once it has reached its limit.</summary>
    public static string NameAndRate(this ISupportSkill skill)
    {
        var rate = IsPercentage(skill.RateType) ? $"[{skill.FormatRate()}]" : skill.FormatRate();
        return skill.LimitedRate() >= skill.RateLimit
            ? $"{skill.Name}\n<color=red>{rate} </color>"
            : $"{skill.Name}\n{rate}";
    }

    public static string? DescAndFormatLimitRate(this ISupportSkill skill) => (skill.RateLimit, skill.RateType) switch
    {
        (null, _) => skill.Desc,
        ({ } limit, SupportSkillRateType.FireRate or SupportSkillRateType.DisableStatusEffect) => $"{skill.Desc}\n[機率上限:{Percentage(limit)}]",
        (_, SupportSkillRateType.Value or SupportSkillRateType.SkillRate) => skill.Desc,
        _ => throw UnknownRateType(skill.RateType),
    };

    /// <summary>What the skill adds to its holder's status for good.</summary>
    public static StableStatus GetPassiveStatus(this ISupportSkill skill)
    {
        if (skill.FireTiming != SupportSkillFireTiming.AlwaysStatusUp || skill.Features!.First().Param1 is not { } param)
        {
            return StableStatus.Zero;
        }

        return Enum.IsDefined((StatusCategory)param)
            ? new((StatusCategory)param, skill.LimitedRate())
            : new(StatusCategory.StatusEffectResist, param, skill.LimitedRate());
    }

    /// <summary>The chance with which the skill wards off a status effect.</summary>
    public static StableStatus GetResistByRate(this ISupportSkill skill)
    {
        var feature = skill.Features!.First();
        return feature is { Param1: { } statusEffectCategoryId, FeatureType: SupportSkillFeatureType.ChanceDebuffNullify }
            ? new(StatusCategory.StatusEffectResist, statusEffectCategoryId, skill.LimitedRate())
            : StableStatus.Zero;
    }

    /// <summary>Limits hold for all skills of a type together.</summary>
    public static IStatus AggregatePassiveStatus<T>(this IEnumerable<T> skills)
        where T : ISupportSkill =>
        skills.AggregatenBySkillTypeId().Select(skill => (IStatus)skill.GetPassiveStatus()).Sum();

    private static bool IsPercentage(SupportSkillRateType type) => type switch
    {
        SupportSkillRateType.FireRate or SupportSkillRateType.DisableStatusEffect or SupportSkillRateType.SkillRate => true,
        SupportSkillRateType.Value => false,
        _ => throw UnknownRateType(type),
    };

    private static string Percentage(int rate) => string.Create(CultureInfo.InvariantCulture, $"{rate / 100.0:0.##}%");

    private static ArgumentOutOfRangeException UnknownRateType(SupportSkillRateType type) => new(nameof(type), type, null);

    private sealed class AggregatedSupportSkills<T>(IEnumerable<T> source) : IEnumerable<T>
    {
        public IEnumerator<T> GetEnumerator() => source.GetEnumerator();

        IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
    }
}
