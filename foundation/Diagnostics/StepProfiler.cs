using System.Diagnostics;

namespace Talmet.Diagnostics;

/// <summary>Adds up the time of steps that run again and again, by name.</summary>
/// <param name="commitToQuorinProfiler">Kept for callers; there is no other profiler to tell.</param>
public class StepProfiler(bool commitToQuorinProfiler)
{
    private readonly OrderedDictionary<string, Container> steps = [];

    internal bool CommitToQuorinProfiler { get; } = commitToQuorinProfiler;

    /// <summary>Runs the watch of a step until the result is disposed.</summary>
    public IDisposable Start(string keyName, EngineObject? obj = null)
    {
        if (!steps.TryGetValue(keyName, out var step))
        {
            steps.Add(keyName, step = new());
        }

        step.Stopwatch.Start();
        return step;
    }

    /// <summary>Stops all watches and sets them back to zero.</summary>
    public void Reset()
    {
        foreach (var step in steps.Values)
        {
            step.Stopwatch.Reset();
        }
    }

    public TimeSpan? Elapsed(string keyName) => steps.TryGetValue(keyName, out var step) ? step.Stopwatch.Elapsed : null;

    /// <summary>In the order in which the steps were first started.</summary>
    public (string Name, TimeSpan Elapsed)[] ElapsedAll() => [.. steps.Select(step => (step.Key, step.Value.Stopwatch.Elapsed))];

    public override string ToString() =>
        string.Concat(ElapsedAll().Select(step => $"{step.Name}: {step.Elapsed.TotalMilliseconds}ms "));

    private sealed class Container : IDisposable
    {
        public Stopwatch Stopwatch { get; } = new();

        public void Dispose() => Stopwatch.Stop();
    }
}
