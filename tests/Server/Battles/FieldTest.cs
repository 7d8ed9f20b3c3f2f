using System.Diagnostics;
using System.Runtime.CompilerServices;
using Solvane.Server.Battles;

namespace Server.Tests.Battles;

/// <summary>Battles through the real hubs, on a clock that the test moves.</summary>
public abstract class FieldTest : ServerTest
{
    /// <summary>Whether a client's answer is on its way, for which the clock stands.</summary>
    private protected abstract bool IsAnswering { get; }

    /// <summary>Moves the clock step by step until something has happened.</summary>
    private protected async Task UntilAsync(Func<bool> isReached, [CallerArgumentExpression(nameof(isReached))] string what = "")
    {
        var watch = Stopwatch.StartNew();
        while (!isReached())
        {
            Assert.True(watch.Elapsed < Patience, $"It never came to {what}.");
            if (!IsAnswering)
            {
                Time.Advance(TimeSpan.FromMilliseconds(Simulation.StepMilliseconds));
                await Game.CatchUpAsync();
            }

            await Task.Delay(1);
        }
    }

    private protected Task WatchAsync(double seconds)
    {
        var end = Time.Now.AddSeconds(seconds);
        return UntilAsync(() => Time.Now >= end);
    }
}
