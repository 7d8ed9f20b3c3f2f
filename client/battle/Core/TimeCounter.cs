/*
 * Adds up battle time from the deltas passed to Update, and hands out timeouts that follow Elapsed
 * and so stop and speed up with it.
 */
namespace Solvane.Quorin.Areas.Battle.Scripts;

/// <summary>Battle time: seconds that can be stopped and made to pass faster.</summary>
public sealed class TimeCounter
{
    private readonly ReactiveProperty<bool> isPaused = new(false);
    private readonly ReactiveProperty<float> elapsed = new(0f);
    private readonly ReactiveProperty<double> rate = new(1);

    public IReadOnlyReactiveProperty<bool> IsPaused => isPaused;

    public IReadOnlyReactiveProperty<float> Elapsed => elapsed;

    public IReadOnlyReactiveProperty<double> Rate => rate;

    public void Update(float delta)
    {
        if (!isPaused.Value)
        {
            // At rate 2 a delta of 0.02 adds 0.04. A new rate affects only later updates.
            elapsed.Value += (float)(delta * rate.Value);
        }
    }

    public void Pause() => isPaused.Value = true;

    public void Resume() => isPaused.Value = false;

    public void ChangeRate(double rate) => this.rate.Value = rate;

    /// <summary>
    /// Counts from the present Elapsed, not from zero.
    /// </summary>
    public Timeout CreateTimeout(float durationSeconds) => new(this, durationSeconds);

    public Timeout CreateTimeout(TimeSpan duration) => CreateTimeout((float)duration.TotalSeconds);
}
