/*
 * Classifies the values of the draw effect enums and maps gate steps to movie events. The compound
 * predicates rest on the simpler ones beside them, and ToGachaEffectGateStepStartEvent decides
 * through IsEndStep and IsFirstStep, so a change to a predicate also changes the event chosen.
 * Nothing here holds state.
 */
namespace Solvane.Share.Enums;

public static class GachaEffectDetailTypeExtensions
{
    public static bool IsFullMovie(this GachaEffectDetailType value) => value.IsSlowMotionCutin() || value.IsOverrideMovie();

    public static bool IsSlowMotionCutin(this GachaEffectDetailType value) => value == GachaEffectDetailType.SlowMotionCutIn;

    public static bool IsOverrideMovie(this GachaEffectDetailType value) => value == GachaEffectDetailType.ScreenGlassBreakMovie;

    public static bool IsSlowMotionMovie(this GachaEffectDetailType value) => value == GachaEffectDetailType.SlowMotionMovie;

    /// <summary>
    /// SlowMotionMovie and GateOverwriteMovie count here but not in IsFullMovie, which takes
    /// SlowMotionCutIn and ScreenGlassBreakMovie; no value satisfies both.
    /// </summary>
    public static bool IsGateOverrideMovie(this GachaEffectDetailType value) =>
        value is GachaEffectDetailType.SlowMotionMovie or GachaEffectDetailType.GateOverwriteMovie;
}

public static class GachaEffectGateRankExtensions
{
    /// <summary>
    /// The result is the member's identifier, so renaming a member changes the text. The IsDefined
    /// check is needed because ToString on an undefined value such as 250 would return "250"
    /// instead of failing.
    /// </summary>
    public static string ToGateColorName(this GachaEffectGateRank value) => Enum.IsDefined(value)
        ? value.ToString()
        : throw new ArgumentOutOfRangeException($"定義されていないGateRankです:{value}");
}

public static class GachaEffectGateStepTypeExtensions
{
    public static bool IsEndStep(this GachaEffectGateStepType value) =>
        value is GachaEffectGateStepType.FinalChange or GachaEffectGateStepType.SuddenChange;

    public static bool IsFirstStep(this GachaEffectGateStepType value) => value == GachaEffectGateStepType.DoorOpen;

    /// <summary>
    /// DoorOpen gives Start, FinalChange and SuddenChange give End, and whatever remains, such as
    /// FirstChange, gives Change.
    /// </summary>
    public static GachaEffectGateStepEvent ToGachaEffectGateStepStartEvent(this GachaEffectGateStepType value)
    {
        if (value.IsEndStep())
        {
            return GachaEffectGateStepEvent.End;
        }

        return value.IsFirstStep() ? GachaEffectGateStepEvent.Start : GachaEffectGateStepEvent.Change;
    }

    public static GachaEffectGateStepEvent ToGachaEffectGateStepLoopEvent(this GachaEffectGateStepType value) => GachaEffectGateStepEvent.Loop;
}

public static class GachaEffectLoopEffectTimeExtensions
{
    /// <summary>
    /// These are the values 200 to 700, which the conversion below yields for loop counts 1 to 6: 3
    /// becomes 400, Loop3. A count of 0 gives 100, OnDoorChange, which is not a loop, and 7 gives
    /// 800, which has no member.
    /// </summary>
    public static bool IsLoopEffect(this GachaEffectLoopEffectTime value) => value
        is GachaEffectLoopEffectTime.Loop1
        or GachaEffectLoopEffectTime.Loop2
        or GachaEffectLoopEffectTime.Loop3
        or GachaEffectLoopEffectTime.Loop4
        or GachaEffectLoopEffectTime.Loop5
        or GachaEffectLoopEffectTime.Loop6;

    /// <summary>Loop 0 is the change of the door.</summary>
    public static GachaEffectLoopEffectTime ConvertGachaEffectLoopEffectTime(int loopCount) => (GachaEffectLoopEffectTime)((loopCount * 100) + 100);
}
