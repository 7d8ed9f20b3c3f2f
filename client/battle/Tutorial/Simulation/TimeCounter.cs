namespace Solvane.Quorin.Areas.Battle.Scripts.TutorialQuest;

/// <summary>A clock of the tutorial's battle. It goes with the steps of the loop.</summary>
public sealed class TimeCounter
{
    public TimeSpan Elapsed { get; private set; }

    public bool IsRunning { get; set; }

    public double Rate { get; set; } = 1;

    public void Update(TimeSpan step) => Elapsed += IsRunning ? step * Rate : TimeSpan.Zero;

    public Timeout Seconds(double seconds) => new(TimeSpan.FromSeconds(seconds), this);

    public Timeout Milliseconds(double milliseconds) => new(TimeSpan.FromMilliseconds(milliseconds), this);
}

/// <summary>A limit that begins now and passes only while its clock runs.</summary>
public sealed class Timeout(TimeSpan duration, TimeCounter counter)
{
    private readonly TimeSpan end = counter.Elapsed + duration;

    public TimeSpan Remain => IsTimedOut ? TimeSpan.Zero : end - counter.Elapsed;

    public bool IsTimedOut => counter.Elapsed >= end;

    /// <summary>Nothing becomes ready while the clock stands.</summary>
    public bool IsTimedOutAndTimmerRunning => counter.IsRunning && IsTimedOut;
}
