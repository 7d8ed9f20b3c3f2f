using Solvane.Share.Responses.Skill;

namespace Solvane.Share.Logics.Battle;

/// <summary>How fast members act and get their points back. The features are those of all status effects that a member carries.</summary>
public static class SkillPace
{
    public const int MpRecoveryMilliseconds = 800;

    public const float MpRecoveryValue = 1.5f;

    /// <summary>What one who has reserved a skill, and lacks the TP for it, gains in each period of the MP's recovery. Nobody waits for ever.</summary>
    public const int TpGatheredInWait = 2;

    /// <summary>Between a skill of an automatic player and its choice of the next.</summary>
    public const int AutoIntervalMilliseconds = 2000;

    public const int ModeMpRecoveryUpRate = 10000;

    public const int ModeWaitTimeRate = 5000;

    public const int ModeRecastTimeDown = 10;

    private const int ModeMpHealRate = 5000;

    public static int WaitTime(int seconds, IEnumerable<StatusEffectFeatureMasterResponse> features, bool isInMode)
    {
        foreach (var feature in features)
        {
            seconds = (StatusEffectFeatureType)feature.FeatureType switch
            {
                StatusEffectFeatureType.WaitSpeedDownSeconds => Math.Max(1, seconds + feature.Rate1),
                StatusEffectFeatureType.WaitSpeedUpSeconds => Math.Max(1, seconds - feature.Rate1),
                _ => seconds,
            };
        }

        return isInMode ? RateUtil.CalculateCeiling(seconds, ModeWaitTimeRate) : seconds;
    }

    public static int RecastTime(int seconds, bool isInMode) => isInMode ? Math.Max(0, seconds - ModeRecastTimeDown) : seconds;

    /// <summary>What a player regains in one period.</summary>
    public static float MpRecovery(IEnumerable<StatusEffectFeatureMasterResponse> features, bool isInMode)
    {
        var (rate, flat) = (10000 + (isInMode ? ModeMpRecoveryUpRate : 0), 0);
        foreach (var feature in features)
        {
            var sign = (StatusEffectFeatureType)feature.FeatureType switch
            {
                StatusEffectFeatureType.MpHealingSpeedUp => 1,
                StatusEffectFeatureType.MpHealingSpeedDown => -1,
                _ => 0,
            };
            rate += sign * feature.Rate1;
            flat += sign * feature.Rate2;
        }

        return RateUtil.GenerateParamIntToFloat(flat) + (float)RateUtil.Multiplication(MpRecoveryValue, rate);
    }

    /// <summary>What a player earns by spending MP.</summary>
    public static int TpGain(int mpCost) => mpCost / 2;

    /// <summary>The MP that entering the mode brings.</summary>
    public static int ModeMpHeal(double maxMp) => (int)RateUtil.Multiplication(maxMp, ModeMpHealRate);
}
