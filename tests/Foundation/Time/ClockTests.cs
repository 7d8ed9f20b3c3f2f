/*
 * Checks the server clock, the retry delays, the step profiler and the warning for slow streams.
 * Where time matters, Loop.Step moves the engine's time by hand, so results are exact; only the
 * profiler test really sleeps. SystemClock is static, so Dispose resets it after each test.
 */
using Talmet.Core;
using Talmet.Quorin.Diagnostics;

namespace Foundation.Tests;

public sealed class ClockTests : IDisposable
{
    public void Dispose() => SystemClock.Reset();

    [Fact]
    public void The_servers_clock_runs_on_by_the_engines_time()
    {
        // Until a server time is set, the clock follows the machine's own. The tolerance covers
        // the time between the two readings.
        Assert.Equal(DateTime.Now, SystemClock.Now, TimeSpan.FromSeconds(5));

        var server = new DateTime(2031, 2, 3, 4, 5, 6, DateTimeKind.Utc);
        SystemClock.SetServerTime(server, Engine.Time.RealtimeSinceStartup);
        Loop.Step(2.5f);
        Assert.Equal(server.AddSeconds(2.5), SystemClock.Now);
        Assert.Equal(DateTimeKind.Utc, SystemClock.Now.Kind);
        // Time that passes without a step counts too: 2.5 + 3600 gives 3602.5 seconds.
        Engine.Time.Miss(3600);
        Assert.Equal(server.AddSeconds(3602.5), SystemClock.Now);

        SystemClock.SetServerTime(server.AddDays(-1), Engine.Time.RealtimeSinceStartup);
        Assert.Equal(server.AddDays(-1), SystemClock.Now);
    }

    [Fact]
    public void Retries_wait_longer_each_time_up_to_the_maximum()
    {
        // The delays in between are random, hence many runs. They spread around 60, 120 and 240
        // seconds, while the first is exactly 30 and the last ones stay at the limit of 300.
        for (var run = 0; run < 50; run++)
        {
            var backoff = ExponentialBackoff.Preset.Background();
            foreach (var (low, high) in new[] { (30000, 30000), (54000, 65999), (102000, 137997), (198000, 281993), (300000, 300000), (300000, 300000) })
            {
                Assert.InRange(backoff.GetNextDelay().TotalMilliseconds, low, high);
            }
        }
    }

    [Fact]
    public void Steps_add_up_until_they_are_reset()
    {
        var profiler = new StepProfiler(false);
        for (var i = 0; i < 2; i++)
        {
            using (profiler.Start("Measure"))
            {
                Thread.Sleep(2);
            }
        }

        profiler.Start("Arrange").Dispose();
        Assert.True(profiler.Elapsed("Measure") >= TimeSpan.FromMilliseconds(4));
        Assert.Equal(["Measure", "Arrange"], profiler.ElapsedAll().Select(step => step.Name));
        profiler.Reset();
        // Reset clears the times but keeps the names and their order. A step that never started
        // gives null, not zero.
        Assert.Equal("Measure: 0ms Arrange: 0ms ", profiler.ToString());
        Assert.Null(profiler.Elapsed("Convert"));
    }

    [Fact]
    public void A_stream_that_takes_too_long_is_told_once()
    {
        var heard = new List<string>();
        var source = new Subject<int>();
        using var subscription = new MonitorExcessRunningTimeOperator.MonitorExcessRunningTimeObservable<int>(
            source, () => heard.Add("late"), gaveValue => heard.Add($"done {gaveValue}"), TimeSpan.FromSeconds(3)).Subscribe(value => heard.Add($"{value}"));
        // Four seconds exceed the limit of three, so "late" comes before any value. The value and
        // the end still pass through.
        Loop.Step(4);
        source.OnNext(1);
        source.OnCompleted();
        Assert.Equal(["late", "1", "done True"], heard);
    }
}
