/*
 * Animates a friendship meter from its state before a battle to the one after it. Points count
 * within the current filling and start again from 0 at each completion, while the count serves as
 * the level and decides, through Need, how many points the filling takes. AddedPoints and Grow
 * both walk through Completions, so the sum and the animation agree.
 */
using System.Collections;
using Solvane.Quorin.Areas.Shared.Components;
using Solvane.Quorin.Data.Chat;

namespace Solvane.Quorin.Areas.BattleResult.Scripts;

/// <summary>The meter of a friendship. Its level is how often it has been full.</summary>
public sealed class FriendMeterGauge : GrowGaugeBase
{
    /// <summary>
    /// Counted within the filling at countFrom, not as a total, so pointTo can be lower than this
    /// after a completion.
    /// </summary>
    private readonly int pointFrom;
    private readonly int pointTo;
    private readonly int countFrom;
    private readonly int countTo;

    public FriendMeterGauge(int pointFrom, int pointTo, int countFrom, int countTo)
    {
        (this.pointFrom, this.pointTo, this.countFrom, this.countTo) = (pointFrom, pointTo, countFrom, countTo);
        (ViewLevel.Value, ViewNeedExp.Value, ViewExpRate.Value) = (countFrom, Need(countFrom) - pointFrom, (float)pointFrom / Need(countFrom));
    }

    /// <summary>The counts that it reaches on the way.</summary>
    public IEnumerable<int> Completions => Enumerable.Range(countFrom + 1, Math.Max(countTo - countFrom, 0));

    /// <summary>
    /// With needs of 100 at count 2 and 120 at count 3, going from 30 points at 2 to 10 points at 4
    /// gives 100 + 120 + 10 - 30 = 200.
    /// </summary>
    public int AddedPoints => Completions.Sum(static count => Need(count - 1)) + pointTo - pointFrom;

    public IObservable<Unit> StartAnimation(IObservable<Unit> levelUpEvent) => Observable.FromRoutine(() => Grow(levelUpEvent));

    private static int Need(int count) => FriendMeterCompletionMasterCache.ByMaxCount(count).NeedPointsForCompletion;

    private IEnumerator Grow(IObservable<Unit> levelUpEvent)
    {
        var points = pointFrom;
        foreach (var count in Completions)
        {
            // Reaching a count means filling the meter of the count before it, hence count - 1.
            yield return GaugeAnimationCore(Need(count - 1), points, Need(count - 1), EasingType.Liner).ToWait();
            (ViewLevel.Value, points) = (count, 0);
            // The next filling waits until this event completes.
            yield return levelUpEvent.ToWait();
        }

        // Also runs without any completion, and then goes from pointFrom to pointTo; after one, it
        // starts from 0.
        yield return GaugeAnimationCore(Need(countTo), points, pointTo, EasingType.Liner).ToWait();
    }
}
