/*
 * Checks damage, healing and MP drain with the random factor pinned to either end of its range.
 * The expected numbers show a factor from 0.85 to just below 1, applied to the weighted powers
 * before the fraction is dropped.
 */
using Solvane.Share.Enums;
using Solvane.Share.HubResponses.Battle;
using Solvane.Share.Logics.Battle;
using Solvane.Share.Responses.Skill;
using Solvane.Share.Responses.User;

namespace Contracts.Tests.Rules;

public class SkillAmountTests
{
    /// <summary>
    /// NextDouble stays below 1, so the highest roll is a value just under it.
    /// </summary>
    private static readonly Random lowest = new Fixed(0);
    private static readonly Random highest = new Fixed(0.999999);

    /// <summary>
    /// Here 1000000 is the full rate. The last case is 120 * 0.5 + 40 * 1 + 30 * 2 = 160, and 85
    /// percent of that is 136.
    /// </summary>
    [Theory]
    [InlineData(1000000, 0, 0, 102, 119)]
    [InlineData(10000, 0, 0, 1, 1)]
    [InlineData(500000, 1000000, 2000000, 136, 159)]
    public void Damage_weighs_attack_dexterity_and_recovery(int attack, int dexterity, int recovery, int least, int most)
    {
        var feature = new CommandSkillFeatureMasterResponse { Rate1Min = attack, Rate2Min = dexterity, Rate3Min = recovery };
        var executor = new PowerResponse { Attack = 120, Dexterity = 40, Recovery = 30 };

        Assert.Equal((least, most), (SkillAmounts.Damage(feature, executor, lowest), SkillAmounts.Damage(feature, executor, highest)));
    }

    [Fact]
    public void Healing_counts_the_healers_recovery_thrice_and_adds_a_flat_amount()
    {
        var feature = new CommandSkillFeatureMasterResponse { Rate1Min = 1000000, Rate2Min = 50 };

        // The powers are averaged as (3 * 120 + 40) / 4 = 100, of which the lowest roll leaves 85.
        Assert.Equal(50 + 85, SkillAmounts.Heal(feature, executorRecovery: 120, targetRecovery: 40, lowest));
    }

    [Fact]
    public void A_drain_takes_no_more_than_its_user_lacks_and_gives_back_what_was_taken()
    {
        var drain = new CommandSkillFeatureMasterResponse { FeatureType = CommandSkillFeatureType.HealMpByDamage, Rate1Min = 5000, Rate3Min = 10000 };
        var attack = new CommandSkillFeatureMasterResponse { FeatureType = CommandSkillFeatureType.MpAttack, Rate1Min = 10000 };
        // The user lacks 12.7 MP, which rounds up to a cap of 13. The attack alone would take 85,
        // as checked below, so it is cut to 13.
        var cap = SkillAmounts.MpDamageCap(drain, 87.3f, 100);
        var taken = SkillAmounts.MpDamage(attack, executorRecovery: 100, cap, lowest);
        FeatureExecutionResponse earlier = new()
        {
            MemberActivities = [new() { Activities = [new() { Type = BattleActivityType.DamageMp, Value1 = taken }, new() { Type = BattleActivityType.DamageHp, Value1 = 900 }] }],
        };

        // Half of the 13 MP taken is 6.5, given back as 7. The 900 HP of damage doesn't count.
        Assert.Equal((13, 13, 7), (cap, taken, SkillAmounts.MpDrain(drain, [earlier])));
        // A feature that drains nothing sets no cap, even when its user has no MP left.
        Assert.Null(SkillAmounts.MpDamageCap(attack, 0, 100));
        Assert.Equal(85, SkillAmounts.MpDamage(attack, executorRecovery: 100, cap: null, lowest));
    }

    /// <summary>
    /// Just NextDouble is pinned, so the amounts are predictable only while they draw their roll
    /// through it.
    /// </summary>
    private sealed class Fixed(double value) : Random
    {
        public override double NextDouble() => value;
    }
}
