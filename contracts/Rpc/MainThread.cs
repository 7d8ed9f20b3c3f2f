using System.Reactive.Concurrency;

namespace Solvane.Rpc;

/// <summary>Where replies are handed to the game; set once at start-up.</summary>
public static class MainThread
{
    public static IScheduler Scheduler { get; set; } = ImmediateScheduler.Instance;
}
