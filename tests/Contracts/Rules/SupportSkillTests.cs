using Solvane.Share.Enums;
using Solvane.Share.Logics;
using Solvane.Share.Logics.Skill;

namespace Contracts.Tests.Rules;

public class SupportSkillTests
{
    private const SupportSkillRateType Value = SupportSkillRateType.Value;
    private const SupportSkillRateType Chance = SupportSkillRateType.FireRate;

    [Theory]
    [InlineData(5000, 3000, 5000, 4000)]
    [InlineData(3001, 3000, 0, 3000)]
    [InlineData(3000, 3000, 0, 3000)]
    [InlineData(9000, null, 0, 9000)]
    public void Above_its_limit_a_rate_counts_in_part(int rate, int? limit, int over, int expected) =>
        Assert.Equal(expected, new Skill { Rate = rate, RateLimit = limit, LimitOverPointRate = over }.LimitedRate());

    [Theory]
    [InlineData(Value, 3, 15, 15)]
    [InlineData(Chance, 3, 15, 15)]
    [InlineData(Chance, 0, 9)]
    public void Sub_slots_count_a_tenth_of_their_sum(SupportSkillRateType type, int expected, params int[] rates)
    {
        var skills = rates.Select(rate => new Skill { Rate = rate, RateType = type, RateCalculateType = SupportSkillRateCalculateType.AccessorySubSlot });
        Assert.Equal(expected, CompositeSupportSkill<Skill>.Create(skills).Rate);
        Assert.Equal(1000 + expected, CompositeSupportSkill<Skill>.Create(skills.Prepend(new() { Rate = 1000, RateType = type })).Rate);
    }

    [Fact]
    public void Skills_of_one_type_become_one_in_the_order_of_their_first()
    {
        Skill[] skills = [new() { Name = "P", Rate = 1 }, new() { SupportSkillTypeId = 2, Name = "Q" }, new() { Name = "R", Rate = 2 }];
        var once = skills.AggregatenBySkillTypeId();
        Assert.Equal([("P", 3), ("Q", 0)], once.Select(skill => (skill.Name!, skill.Rate)));
        Assert.Equal([3, 0], once.AggregatenBySkillTypeId().Select(skill => skill.Rate));
        Assert.Throws<InvalidOperationException>(() => CompositeSupportSkill<Skill>.Create(skills));
        Assert.Throws<InvalidOperationException>(() => CompositeSupportSkill<Skill>.Create([]));
    }

    [Fact]
    public void Passive_skills_raise_a_status_value_or_a_resist()
    {
        Assert.Equal(40, Passive((int)StatusCategory.Attack).GetPassiveStatus().Attack);
        Assert.Equal(40, Passive(5).GetPassiveStatus().Resists[5]);
        Assert.Same(StableStatus.Zero, Passive(null).GetPassiveStatus());
        Assert.Same(StableStatus.Zero, new Skill { FireTiming = SupportSkillFireTiming.BattleStart }.GetPassiveStatus());

        // The limit of 60 holds for both together.
        var both = new[] { Passive(4), Passive(4) }.AggregatePassiveStatus();
        Assert.Equal(60, both.Attack);

        static Skill Passive(int? param) => new()
        {
            Rate = 40,
            RateLimit = 60,
            FireTiming = SupportSkillFireTiming.AlwaysStatusUp,
            Features = [new SupportSkillFeatureInfo(0, SupportSkillFeatureType.StatusUp, [param])],
        };
    }

    [Fact]
    public void Rates_are_written_with_their_limits()
    {
        var skill = new Skill { Name = "N", Desc = "D", Rate = 1250, RateLimit = 1250, RateType = Chance };
        Assert.Equal("N\n<color=red>[12.5%] </color>", skill.NameAndRate());
        Assert.Equal("D\n[機率上限:12.5%]", skill.DescAndFormatLimitRate());
        Assert.Equal("N\n7000", new Skill { Name = "N", Rate = 7000, RateType = Value }.NameAndRate());
        Assert.Equal("0.01%", new Skill { Rate = 1, RateType = Chance }.FormatRate());
        Assert.Throws<ArgumentOutOfRangeException>(() => new Skill { RateType = (SupportSkillRateType)9 }.FormatRate());
    }

    [Theory]
    [InlineData(-1, SupportSkillEffectiveParameter.Effective)]
    [InlineData(0, SupportSkillEffectiveParameter.Normal)]
    [InlineData(4999, SupportSkillEffectiveParameter.Mitigation)]
    [InlineData(5000, SupportSkillEffectiveParameter.Half)]
    [InlineData(9999, SupportSkillEffectiveParameter.NotEffective)]
    [InlineData(10000, SupportSkillEffectiveParameter.DontAffect)]
    public void Resistances_have_names(int value, SupportSkillEffectiveParameter expected) =>
        Assert.Equal(expected, SupportSkillHelper.GetResistanceParameter(value));

    [Theory]
    [InlineData(SkillBonusType.Power, 1500, 0, "+15%")]
    [InlineData(SkillBonusType.SuccessRate, 1, 0, "+0.01%")]
    [InlineData(SkillBonusType.AttackCount, 1, 3, "+1～3回")]
    [InlineData(SkillBonusType.GrantedEffectDurationUp, 2500, 0, "+2.5秒")]
    [InlineData(SkillBonusType.CtReduction, 3, 0, "-3秒")]
    [InlineData(SkillBonusType.EffectAdded, 3, 0, "")]
    [InlineData(SkillBonusType.HpUp, 3, 0, "+3")]
    [InlineData(SkillBonusType.HpUpAttackDown, 100, -20, "+100,-20")]
    [InlineData(SkillBonusType.HpUpAttackDown, -3, 0, "-3,+0")]
    public void A_skill_bonus_says_what_it_does(SkillBonusType type, int value1, int value2, string expected) =>
        Assert.Equal(expected, type.GetValueString(value1, value2, 0));

    [Theory]
    [InlineData(SkillBonusType.PowerFlatAdd)]
    [InlineData((SkillBonusType)107)]
    public void A_bonus_without_a_text_is_refused(SkillBonusType type) =>
        Assert.Throws<ArgumentOutOfRangeException>("bonusType", () => type.GetValueString(10, 0, 0));

    private sealed class Skill : ISupportSkill
    {
        public int SupportSkillTypeId { get; init; } = 1;

        public string? Name { get; init; }

        public string? ShortName { get; init; }

        public string? Desc { get; init; }

        public SupportSkillFireTiming FireTiming { get; init; }

        public SupportSkillRateType RateType { get; init; } = Value;

        public int? RateLimit { get; init; }

        public int LimitOverPointRate { get; init; }

        public int Rate { get; init; }

        public IReadOnlyCollection<ISupportSkillFeature>? Features { get; init; }

        public SupportSkillRateCalculateType RateCalculateType { get; init; } = SupportSkillRateCalculateType.Normal;
    }
}
