/*
 * Counts down, in whole seconds, to a member's death by sentence and to its resurrection. Each
 * start method hands its property and its SerialDisposable to CountDown, which runs one timer per
 * countdown and publishes the seconds; null means that nothing is shown. FollowDeathSentence
 * drives the death sentence from the status effect's remaining time, while resurrection starts
 * with a call to StartResurrectionReserve.
 */
namespace Solvane.Quorin.Areas.Battle.Scripts;

// The seconds shown over a member until it dies or comes back. Only the server's records kill and revive.
public abstract partial class BattleMember
{
    private readonly ReactiveProperty<int?> deathSentenceWaitUntil = new((int?)null);
    private readonly ReactiveProperty<int?> resurrectionWaitUntil = new((int?)null);
    private readonly SerialDisposable deathSentenceCountdown = new();
    private readonly SerialDisposable resurrectionCountdown = new();
    private readonly Subject<Unit> allResurrectReservations = new();

    public IReadOnlyReactiveProperty<bool> IsDeathSentence { get; }

    public IReadOnlyReactiveProperty<int?> DeathSentenceWaitUntil => deathSentenceWaitUntil;

    public IReadOnlyReactiveProperty<int?> ResurrectionWaitUntil => resurrectionWaitUntil;

    /// <summary>The server is going to bring all players back.</summary>
    public IObservable<Unit> OnResurrectAllResurrectObservable => allResurrectReservations;

    public void StartDeathSentenceReserve(TimeSpan remain)
    {
        if (remain != TimeSpan.Zero)
        {
            // Fills an empty display at once instead of at the first tick, cutting fractions: 2500
            // ms shows 2. A countdown already on show keeps its number until the timer gives
            // another.
            deathSentenceWaitUntil.Value ??= (int)remain.TotalSeconds;
        }

        CountDown(remain, deathSentenceWaitUntil, deathSentenceCountdown, () => !IsDead);
    }

    public void ResetDeathSentenceUntilTime()
    {
        // The timer goes first, so that no later tick can write over the null.
        deathSentenceCountdown.Disposable = null;
        deathSentenceWaitUntil.Value = null;
    }

    public void StartResurrectionReserve(TimeSpan remain, bool reservedAllPlayerResurrect)
    {
        if (reservedAllPlayerResurrect)
        {
            allResurrectReservations.OnNext(Unit.Default);
        }

        CountDown(remain, resurrectionWaitUntil, resurrectionCountdown, () => deadStatus.Value.Dead.IsCompleteDead());
    }

    public void ResetResurrectionUntilTime() => resurrectionWaitUntil.SetValueAndForceNotify(0);

    private void FollowDeathSentence(int? remainMilliseconds)
    {
        if (remainMilliseconds is { } milliseconds)
        {
            StartDeathSentenceReserve(TimeSpan.FromMilliseconds(milliseconds));
        }
        else
        {
            ResetDeathSentenceUntilTime();
        }
    }

    private void CountDown(TimeSpan remain, ReactiveProperty<int?> shown, SerialDisposable running, Func<bool> isShowing)
    {
        // Zero starts no timer, and is announced even when 0 is already shown.
        if (remain == TimeSpan.Zero)
        {
            shown.SetValueAndForceNotify(0);
            return;
        }

        // Assigning here disposes the timer of the countdown before. Ticks that come while
        // isShowing is false are dropped before they can be shown or end the countdown.
        running.Disposable = Observable.Using(() => BattleField.InteractiveTimeCounter.CreateTimeout(remain), static timer => timer.OnRemainSecondsChanged())
            .Where(_ => isShowing())
            .TakeUntil(static seconds => seconds == 0)
            .Subscribe(
                seconds =>
                {
                    if (seconds == 0 || seconds != shown.Value)
                    {
                        shown.SetValueAndForceNotify(seconds);
                    }
                },
                () => shown.Value = null);
    }
}
