namespace Solvane.Quorin.Core;

/// <summary>Collects what happens when, for measurements.</summary>
public interface ITelemetryRecorder
{
    bool Enabled { get; set; }

    double FpsAverage { get; set; }

    double FpsMedian { get; set; }

    double FpsMin { get; set; }

    void AddEvent(TelemetryEventType eventType, string? message);

    /// <summary>Reports until the result is disposed.</summary>
    IDisposable StartReporting();
}

/// <summary>Where the game tells of its milestones.</summary>
public static class TelemetryRecorder
{
    public static ITelemetryRecorder Current { get; internal set; } = new NullTelemetryRecorder();
}

/// <summary>Records nothing.</summary>
public sealed class NullTelemetryRecorder : ITelemetryRecorder
{
    public bool Enabled { get; set; }

    public double FpsAverage { get; set; }

    public double FpsMedian { get; set; }

    public double FpsMin { get; set; }

    public void AddEvent(TelemetryEventType eventType, string? message)
    {
    }

    public IDisposable StartReporting() => Disposable.Empty;
}
