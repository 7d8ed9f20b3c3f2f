/*
 * Names common yes-or-no questions about skill enums, so that callers need not repeat the member
 * comparisons. The methods are stateless and independent of one another.
 */
namespace Solvane.Share.Enums;

public static class CommandSkillEffectTypeExtensions
{
    public static bool IsShort(this CommandSkillEffectType value) => value == CommandSkillEffectType.Short;
}

public static class CommandSkillTypeExtensions
{
    public static bool IsSpecial(this CommandSkillType value) => value == CommandSkillType.Spectacle;
}

public static class SkillTimelineDisplayTypeExtensions
{
    /// <summary>
    /// A value outside the three named ones is hidden in both modes.
    /// </summary>
    public static bool IsDisplay(this SkillTimelineDisplayType value, bool isPowerSavingMode) => value switch
    {
        SkillTimelineDisplayType.Always => true,
        SkillTimelineDisplayType.PowerSavingOnly => isPowerSavingMode,
        SkillTimelineDisplayType.NotPowerSavingOnly => !isPowerSavingMode,
        _ => false,
    };
}

public static class BattleSkillEnumsExtensions
{
    /// <summary>
    /// A new TimelineType member counts as non-visual until it is listed here. SummonSkillStaging
    /// is included, while CameraStaging, DeathStaging and the fades are not.
    /// </summary>
    public static bool IsVisualEffect(this TimelineType value) => value
        is TimelineType.SourceEffect
        or TimelineType.TargetEffect
        or TimelineType.ScreenCenterEffect
        or TimelineType.HitEffect
        or TimelineType.TargetToSourceEffect
        or TimelineType.SummonSkillStaging
        or TimelineType.SourceToTargetEffect;
}

/// <summary>
/// The three checks exclude one another: a StunBarrier view is neither positive nor negative.
/// </summary>
public static class StatusEffectViewTypeExtensions
{
    public static bool IsPositiveStatusEffectViewType(this StatusEffectViewType value) => value == StatusEffectViewType.Positive;

    public static bool IsNegativeStatusEffectViewType(this StatusEffectViewType value) => value == StatusEffectViewType.Negative;

    public static bool IsStunBarrierViewType(this StatusEffectViewType value) => value == StatusEffectViewType.StunBarrier;
}
