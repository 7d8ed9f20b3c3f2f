/*
 * Turns one gate step and one effect time into the moments the show plays, each with its gate
 * movie, details and slow-motion flag. Create reads the details through DetailsAt, picks the movie
 * from them or from the step's colour, and gives an extra moment first when the time is slow.
 * GachaEffectScheduler strings the moments together, and GachaEffectPresenter asks each one
 * through IsCameraActionEffect whether to trigger the camera.
 */
using Solvane.Share.Responses.Gacha;

namespace Solvane.Quorin.Areas.Gacha.Scripts.GachaEffect.EffectLogic;

/// <summary>One moment of the show: a movie in the gate, and what happens when it begins.</summary>
public sealed record GachaEffectGateStepDetail(
    GachaEffectGateStepType Step,
    GachaEffectGateRank GateRank,
    GachaEffectLoopEffectTime EffectTime,
    GachaEffectDetailResponse[] EffectDetails,
    string GateMovie,
    bool IsSlowMowtionTime)
{
    /// <summary>The moment of a step. One in slow motion has an omen before it.</summary>
    public static IEnumerable<GachaEffectGateStepDetail> Create(GachaEffectGateStepResponse step, GachaEffectGateStepEventGroup group, GachaEffectLoopEffectTime effectTime)
    {
        var details = DetailsAt(step, effectTime);
        var color = step.GateRank.ToGateColorName();
        var isSlow = details.Any(static detail => detail.EffectDetailType.IsSlowMotionMovie());
        if (isSlow)
        {
            // The omen's own flag is false, because outside OnDoorChange IsCameraActionEffect
            // turns flagged moments away: the camera moves at the omen and then holds.
            const GachaEffectLoopEffectTime Omen = GachaEffectLoopEffectTime.SlowMotionOmen;
            yield return new(step.GateStepType, step.GateRank, Omen, DetailsAt(step, Omen), $"{color}_Slow_Prepare", false);
        }

        // A gate override wins; next, an override movie named "Abc_01" gives "Abc_Background";
        // otherwise the step's colour and event are joined.
        var movie = Array.Find(details, static detail => detail.EffectDetailType.IsGateOverrideMovie())?.MovieName
            ?? (Array.Find(details, static detail => detail.EffectDetailType.IsOverrideMovie()) is { } glass
                ? $"{glass.MovieName.Split('_')[0]}_Background"
                : $"{color}_{group.ToMovieEventName(step.GateStepType)}");
        yield return new(step.GateStepType, step.GateRank, effectTime, details, movie, isSlow);
    }

    /// <summary>Whether the camera moves on.</summary>
    /// <param name="isDirectChange">The show has a single step.</param>
    public bool IsCameraActionEffect(bool isDirectChange) => EffectTime == GachaEffectLoopEffectTime.OnDoorChange
        ? Step.IsFirstStep() || isDirectChange
        : !IsSlowMowtionTime && (EffectTime.IsLoopEffect() || EffectTime is GachaEffectLoopEffectTime.SlowMotionOmen or GachaEffectLoopEffectTime.JustBeforeDoorChange);

    private static GachaEffectDetailResponse[] DetailsAt(GachaEffectGateStepResponse step, GachaEffectLoopEffectTime time) =>
        [.. step.EffectGroups.Where(group => group.EffectTime == time).SelectMany(static group => group.EffectDetails)];
}
