namespace Solvane.Quorin.Areas.Battle.Scripts;

/// <summary>A time limit on a <see cref="TimeCounter"/>. Disposing it completes its streams.</summary>
public sealed class Timeout : IDisposable
{
    private readonly TimeCounter timeCounter;
    private readonly ReactiveProperty<float> elapsed = new(0f);
    private readonly ReactiveProperty<bool> isTimedOut = new(false);
    private readonly IDisposable following;
    private float start;

    public Timeout(TimeCounter timeCounter, float durationSeconds)
    {
        this.timeCounter = timeCounter;
        start = timeCounter.Elapsed.Value;
        Duration = durationSeconds;
        following = timeCounter.Elapsed.Subscribe(Follow);
    }

    public float Duration { get; }

    public IReadOnlyReactiveProperty<float> Elapsed => elapsed;

    /// <summary>Whether more than the duration has passed.</summary>
    public IReadOnlyReactiveProperty<bool> IsTimedOut => isTimedOut;

    public float Remain => Duration - Math.Min(Duration, elapsed.Value);

    public IObservable<Unit> OnTimedOut() => isTimedOut.WhenTrue();

    /// <summary>The whole seconds left, each time they change.</summary>
    public IObservable<int> OnRemainSecondsChanged() => OnRemainSecondsChanged(1f).Select(static seconds => (int)seconds);

    /// <summary>The time left, rounded up to steps of so many seconds, each time it changes.</summary>
    public IObservable<float> OnRemainSecondsChanged(float precision)
    {
        var last = StepsLeft(elapsed.Value);
        return elapsed.Select(passed => Math.Max(0, StepsLeft(passed))).Where(left => left != last).Do(left => last = left);

        float StepsLeft(float passed) => MathF.Ceiling((Duration - passed) / precision) * precision;
    }

    /// <summary>Moves the start so that this much is left, at most the duration.</summary>
    public void ForceUpdateRemainTime(float remainSeconds)
    {
        start = Math.Min(remainSeconds, Duration) - Duration + timeCounter.Elapsed.Value;
        Follow(timeCounter.Elapsed.Value);
    }

    public void ForceUpdateRemainTimeMilliseconds(double remainMilliseconds) => ForceUpdateRemainTime((float)(Math.Round(remainMilliseconds) / 1000));

    public void Dispose()
    {
        following.Dispose();
        elapsed.Dispose();
        isTimedOut.Dispose();
    }

    private void Follow(float now)
    {
        elapsed.Value = now - start;
        isTimedOut.Value = elapsed.Value > Duration;
    }
}
