using Solvane.Share.HubResponses.Battle;
using Solvane.Share.Responses.Skill;

namespace Solvane.Share.Logics.Battle;

/// <summary>How much a skill's feature hurts, heals or drains, before status effects have their say.</summary>
public static class SkillAmounts
{
    /// <summary>A factor from 0.85 up to 1.</summary>
    public static double RandomRate(Random random) => (random.NextDouble() * 0.15) + 0.85;

    public static int ActionCount(CommandSkillFeatureMasterResponse feature) => (feature.ExecutionCountMin + feature.ExecutionCountMax) / 2;

    /// <summary>The three rates weigh attack, dexterity and recovery; a million is the whole value.</summary>
    public static int Damage(CommandSkillFeatureMasterResponse feature, IPower executor, Random random)
    {
        var power = (long)RateUtil.CalculateCeiling(executor.Attack, feature.Rate1Min)
            + RateUtil.CalculateCeiling(executor.Dexterity, feature.Rate2Min)
            + RateUtil.CalculateCeiling(executor.Recovery, feature.Rate3Min);
        return (int)(RandomRate(random) * power / 100);
    }

    /// <summary>The second rate is a flat amount.</summary>
    public static int Heal(CommandSkillFeatureMasterResponse feature, int executorRecovery, int targetRecovery, Random random)
    {
        var power = RateUtil.Multiplication((executorRecovery * 0.75) + (targetRecovery * 0.25), feature.Rate1Min);
        return feature.Rate2Min + Math.Max(0, (int)(power * RandomRate(random) / 100));
    }

    public static int Resurrection(CommandSkillFeatureMasterResponse feature, int maxHp) => RateUtil.Multiplication(maxHp, feature.Rate1Min);

    /// <summary>What one of the skill's features could give back to the executor at most. None unless it is a drain with a limit.</summary>
    public static int? MpDamageCap(CommandSkillFeatureMasterResponse feature, float mp, float maxMp) =>
        feature is { FeatureType: CommandSkillFeatureType.HealMpByDamage, Rate3Min: not 0 }
            ? RateUtil.CalculateCeiling((int)(maxMp - (int)mp), feature.Rate3Min)
            : null;

    public static int MpDamage(CommandSkillFeatureMasterResponse feature, int executorRecovery, int? cap, Random random) =>
        Math.Min((int)(RateUtil.CalculateCeiling(executorRecovery, feature.Rate1Min) * RandomRate(random)), cap ?? int.MaxValue);

    /// <summary>The share of the MP that the execution's earlier features took.</summary>
    public static int MpDrain(CommandSkillFeatureMasterResponse feature, IEnumerable<FeatureExecutionResponse> earlier)
    {
        var taken = earlier
            .SelectMany(static result => result.MemberActivities)
            .SelectMany(static member => member.Activities)
            .Where(static activity => activity.Type == BattleActivityType.DamageMp)
            .Sum(static activity => activity.Value1);
        return RateUtil.CalculateCeiling(taken, feature.Rate1Min);
    }
}
