/*
 * Defines target sides and timeline step kinds for skills; the MessagePack responses carry these
 * enums, so changing a number alters the meaning of existing data.
 */
namespace Solvane.Share.Enums;

/// <summary>
/// Bit values that can be combined: 3 means both sides, and a further side would need 4.
/// </summary>
[Flags]
public enum SkillTargetSideType
{
    [Label("味方")]
    Friends = 1,

    [Label("敵")]
    Enemies = 2,
}

public enum SkillTimelineDisplayType
{
    Always = 0,
    PowerSavingOnly = 1,
    NotPowerSavingOnly = 2,
}

/// <summary>
/// Numbers have gaps, such as 14 and 15, so set a new member's number explicitly.
/// </summary>
public enum TimelineType
{
    SourceEffect = 1,
    TargetEffect = 2,
    ScreenCenterEffect = 3,
    HitEffect = 4,
    NumberDisplay = 5,
    SingleDamageMotionStart = 6,
    ContinuousDamageMotionStart = 7,
    ContinuousDamageMotionEnd = 8,
    StagingSoundPlay = 9,
    HitSoundPlay = 10,
    CameraStaging = 11,
    ApplyEffect = 12,
    SkillMotion = 13,
    TargetToSourceEffect = 16,
    ShakeMotionStart = 17,
    ShakeMotionEnd = 18,
    ForegroundBackgroundFadeIn = 19,
    ForegroundBackgroundFadeOut = 20,
    BackgroundFadeIn = 21,
    BackgroundFadeOut = 22,
    SummonSkillStaging = 23,
    SelfDestructPrep = 24,
    DeathStaging = 25,
    SourceToTargetEffect = 26,
    RoleUltimateFadeOut = 27,
    RoleUltimateFadeIn = 28,
    RoleUltimateAction = 29,
    StatusEffectExecution = 30,
    AllStagingEnd = 99,
}
