/*
 * Merges support skills that share a SupportSkillTypeId into one ISupportSkill with a combined
 * rate. Create takes the descriptive fields from the first skill, adds up the rates per
 * RateCalculateType and passes each subtotal through Counted, which shrinks what comes from an
 * accessory sub slot. The private constructor then copies the template's fields and stores the
 * finished rate.
 */
namespace Solvane.Share.Logics.Skill;

/// <summary>Support skills of one type, taken together as one.</summary>
public sealed class CompositeSupportSkill<T> : ISupportSkill
    where T : ISupportSkill
{
    // What sits in a sub slot counts a tenth.
    private const int SubSlotRate = 1000;

    private CompositeSupportSkill(ISupportSkill template, int rate)
    {
        SupportSkillTypeId = template.SupportSkillTypeId;
        Name = template.Name;
        ShortName = template.ShortName;
        Desc = template.Desc;
        FireTiming = template.FireTiming;
        RateType = template.RateType;
        RateLimit = template.RateLimit;
        LimitOverPointRate = template.LimitOverPointRate;
        Features = template.Features;
        Rate = rate;
    }

    /// <summary>The skills it was made from.</summary>
    public IReadOnlyCollection<T> SupportSkills { get; private init; } = [];

    public int SupportSkillTypeId { get; }

    public string? Name { get; }

    public string? ShortName { get; }

    public string? Desc { get; }

    public SupportSkillFireTiming FireTiming { get; }

    public SupportSkillRateType RateType { get; }

    /// <summary>
    /// Copied from the template only; Rate is not capped to it here.
    /// </summary>
    public int? RateLimit { get; }

    public int LimitOverPointRate { get; }

    public int Rate { get; }

    public IReadOnlyCollection<ISupportSkillFeature>? Features { get; }

    /// <summary>
    /// Rate already has the sub slot reduction in it, so reporting Normal keeps Counted from
    /// reducing it again when a composite goes into another one.
    /// </summary>
    SupportSkillRateCalculateType ISupportSkill.RateCalculateType => SupportSkillRateCalculateType.Normal;

    /// <summary>
    /// Takes the rate as given, without Counted, and leaves SupportSkills empty.
    /// </summary>
    public static CompositeSupportSkill<T> Create(ISupportSkill template, int rate) => new(template, rate);

    /// <summary>All skills must be of one type; the first gives the texts.</summary>
    public static CompositeSupportSkill<T> Create(IEnumerable<T> supportSkills)
    {
        // A sequence is read into a list because it is walked several times below; an existing
        // collection is kept by reference, so later changes to it show in SupportSkills but not in
        // Rate.
        var skills = supportSkills as IReadOnlyCollection<T> ?? [.. supportSkills];
        // An empty input gives a count of 0 and is refused too, which makes First below certain to
        // find a skill.
        if (skills.Select(skill => skill.SupportSkillTypeId).Distinct().Count() != 1)
        {
            throw new InvalidOperationException("Only support skills of one type make a composite.");
        }

        var template = skills.First();
        // Summing before scaling means rounding happens once per group. Normal 500 with sub slot
        // 300 and 200 gives 500 + 50 = 550.
        var rate = skills
            .GroupBy(skill => skill.RateCalculateType)
            .Sum(group => Counted(group.Sum(skill => skill.Rate), template.RateType, group.Key));
        return new(template, rate) { SupportSkills = skills };
    }

    /// <summary>How much of a rate counts where it comes from.</summary>
    public static int Counted(int rate, SupportSkillRateType type, SupportSkillRateCalculateType calculation) => (calculation, type) switch
    {
        (not SupportSkillRateCalculateType.AccessorySubSlot, _) => rate,
        (_, SupportSkillRateType.Value) => RateUtil.CalculateCeiling(rate, SubSlotRate),
        _ => RateUtil.Multiplication(rate, SubSlotRate),
    };
}
