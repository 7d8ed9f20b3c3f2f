/*
 * Animates a character's experience gain level by level through the values inherited from
 * GrowGaugeBase. The constructor works out the first and last level and shows the starting state.
 * StartAnimation then runs Fill, which fills the gauge once for each level gained and finally up
 * to the remaining experience. SetAfterViewParamsImmediately shows the end state without
 * animating.
 */
using System.Collections;
using Solvane.Quorin.Areas.Shared.Components;
using Solvane.Share.Logics.Character;

namespace Solvane.Quorin.Areas.BattleResult.Scripts;

/// <summary>A character's experience on its way from one amount to another.</summary>
public sealed class CharacterExpGrowGauge : GrowGaugeBase
{
    private const int LevelUpWaitFrame = 1;

    private readonly CharacterGrowLogics growth = ApplicationContext.Current.CharacterGrowLogics;
    private readonly CharacterExps exps;
    private readonly int levelFrom;
    private readonly int levelTo;

    /// <param name="deckMaxGrowGaugeRate">The most levels that anybody of the deck gains. All gauges keep pace with that one.</param>
    public CharacterExpGrowGauge(CharacterExps characterExps, float deckMaxGrowGaugeRate)
    {
        exps = characterExps;
        (levelFrom, levelTo) = (growth.GetLevelByExp(exps.Rank, exps.ExpFrom, exps.MaxLevel), growth.GetLevelByExp(exps.Rank, exps.ExpTo, exps.MaxLevel));
        // More levels mean fewer frames for each, within 2 to 10. A rate of 1 gives 30, cut to 10;
        // 4 gives 7.5, rounded up to 8; 20 gives 1.5, raised to 2.
        OneGaugeFrameCount = (int)MathF.Ceiling(Math.Clamp(30 / Math.Max(deckMaxGrowGaugeRate, 1), 2, 10));
        JumpTo(levelFrom, exps.ExpFrom);
    }

    public override int OneGaugeFrameCount { get; }

    /// <param name="levelUpEvent">Subscribed and waited for at each new level.</param>
    public IObservable<Unit> StartAnimation(IObservable<Unit> levelUpEvent) => Observable.FromRoutine(() => Fill(levelUpEvent));

    /// <summary>
    /// Only writes the values. A Fill that is still subscribed would overwrite them, so end it
    /// first.
    /// </summary>
    public void SetAfterViewParamsImmediately() => JumpTo(levelTo, exps.ExpTo);

    private long Need(int level) => growth.GetNeedExpByLevel(exps.Rank, level);

    private void JumpTo(int level, long exp)
    {
        ViewLevel.Value = level;
        // The cap keeps the top level from asking for one above it. Notification is forced so that
        // views redraw even when the number is unchanged.
        ViewNeedExp.SetValueAndForceNotify(Need(Math.Min(level + 1, exps.MaxLevel)) - exp);
        ViewExpRate.SetValueAndForceNotify(growth.GetExpRate(exps.Rank, exp, exps.MaxLevel));
    }

    /// <summary>
    /// From level 3 to 5, the gauge fills for 3 and 4, then partly for 5. Without a level gained
    /// only the last part runs; at the maximum level that part is left out, as there is no next
    /// level to fill towards.
    /// </summary>
    private IEnumerator Fill(IObservable<Unit> levelUpEvent)
    {
        for (var level = levelFrom; level < levelTo; level++)
        {
            yield return FillLevel(level, Need(level + 1), level == levelFrom ? EasingType.ExponentialEaseIn : EasingType.CubicEaseInOut);
            // Raised before the wait, so the new level is already on view while the level-up event
            // plays.
            ViewLevel.Value = level + 1;
            yield return levelUpEvent.ToWait();
            yield return Observable.TimerFrames(LevelUpWaitFrame).ToWait();
        }

        if (levelTo < exps.MaxLevel)
        {
            yield return FillLevel(levelTo, exps.ExpTo, EasingType.ExponentialEaseOut);
        }
    }

    /// <summary>
    /// Turns total experience into amounts within the level. If levels 3, 4 and 5 start at 100, 250
    /// and 450 and ExpFrom is 180, level 3 runs from 80 to 150 of 150. For level 4, 180 - 250 is
    /// negative, so it starts at 0 and runs to 200.
    /// </summary>
    private StreamWait<Unit> FillLevel(int level, long exp, EasingType easing) =>
        GaugeAnimationCore(Need(level + 1) - Need(level), Math.Max(exps.ExpFrom - Need(level), 0), exp - Need(level), easing).ToWait();

    /// <summary>
    /// The gauge keeps this object and reads it again during the animation, while the levels are
    /// computed once in the constructor. Don't change it after handing it over.
    /// </summary>
    public sealed class CharacterExps
    {
        public CharacterRank Rank { get; set; }

        public int MaxLevel { get; set; }

        public long ExpFrom { get; set; }

        public long ExpTo { get; set; }
    }
}
