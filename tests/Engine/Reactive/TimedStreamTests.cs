/*
 * Checks streams that depend on time, on frames or on the main thread's scheduler. Step drives the
 * loop with a chosen number of frames and length of frame, so the tests decide how much time
 * passes and need not wait for it. The values are recorded and compared after each stretch. The
 * time scale is static, so Dispose sets it back to 1.
 */
using System.Reactive.Concurrency;

namespace Engine.Tests;

public sealed class TimedStreamTests : IDisposable
{
    public void Dispose() => Time.TimeScale = 1;

    [Fact]
    public void A_timer_waits_by_the_engines_clock_and_follows_its_scale()
    {
        var scaled = Observable.Timer(1).Record();
        var unscaled = Observable.Timer(1, ignoreTimeScale: true).Record();

        Time.TimeScale = 0.5f;
        // Brings the unscaled timer to 0.99 and the scaled one to 0.495, so neither is due.
        Step(1, 0.99f);
        Assert.Equal("", $"{scaled}{unscaled}");

        // The unscaled timer passes 1 at 1.01, while the scaled one stands at 0.505 and needs the
        // full second below.
        Step(1, 0.02f);
        Assert.Equal("", scaled.ToString());
        Assert.Equal("0 end", unscaled.ToString());

        Step(1, 1);
        Assert.Equal("0 end", scaled.ToString());
    }

    [Fact]
    public void Values_delayed_together_arrive_together()
    {
        var source = new Subject<int>();
        var heard = source.Delay(0.5).Record();
        source.OnNext(1);
        source.OnNext(2);
        source.OnNext(3);

        Step(1, 0.6f);

        // All three came due within one frame and must keep their order.
        Assert.Equal("1 2 3", heard.ToString());
    }

    [Fact]
    public void Frames_are_counted_from_the_call()
    {
        var timer = Observable.TimerFrames(3).Record();
        var source = new Subject<int>();
        var delayed = source.DelayFrames(2).Record();
        source.OnNext(7);

        // Two frames are enough for the delayed value but one short for the timer.
        Step(2);
        Assert.Equal("", timer.ToString());
        Assert.Equal("7", delayed.ToString());

        Step(1);
        Assert.Equal("() end", timer.ToString());
    }

    [Theory]
    [InlineData(30)]
    [InlineData(60)]
    [InlineData(15)]
    public void Steps_keep_their_pace_however_many_frames_are_drawn(int framesPerSecond)
    {
        var last = -1L;
        using var counting = Observable.EveryStep().Subscribe(step => last = step);

        // The number follows the time and not the frames: step 30 is reached after 16 frames at 15
        // a second and after 61 at 60.
        Step(1 + framesPerSecond, 1f / framesPerSecond);

        Assert.Equal(30, last);
    }

    [Theory]
    [InlineData("first", "1 4 6")]
    [InlineData("last", "3 5 6")]
    public void Throttles_pass_the_first_or_the_last_value_of_a_burst(string which, string expected)
    {
        var source = new Subject<int>();
        var heard = (which == "first" ? source.ThrottleFirst(0.5) : source.Throttle(0.5)).Record();

        // The values come at 0, 0.1, 0.2, 0.8, 0.9 and 1.5 seconds. ThrottleFirst passes 1 and is
        // shut until 0.5, then passes 4 and 6. Throttle passes a value after half a second of
        // silence, which only 3, 5 and 6 get.
        foreach (var (value, pause) in new[] { (1, 0.1f), (2, 0.1f), (3, 0.6f), (4, 0.1f), (5, 0.6f), (6, 0.6f) })
        {
            source.OnNext(value);
            Step(1, pause);
        }

        Assert.Equal(expected, heard.ToString());
    }

    [Fact]
    public void An_interval_keeps_its_beat_and_ticks_once_a_frame_at_most()
    {
        var heard = Observable.Interval(1).Record();

        // Frames end at 0.7, 1.4, 2.1, 2.8 and 3.5, so the beats at 1, 2 and 3 are told at 1.4,
        // 2.1 and 3.5. Counting anew from each late tick would give only two.
        Step(5, 0.7f);
        Assert.Equal("0 1 2", heard.ToString());

        // Ten beats pass in this frame, but one tick is told.
        Step(1, 10);
        Assert.Equal("0 1 2 3", heard.ToString());
        heard.Subscription.Dispose();
        Step(3, 2);
        Assert.Equal("0 1 2 3", heard.ToString());
    }

    [Fact]
    public void A_stream_without_a_value_times_out()
    {
        var heard = Observable.Never<int>().Timeout(10).Record();
        Step(2, 5.1f);
        Assert.Equal("TimeoutException", heard.ToString());
    }

    [Fact]
    public void Values_of_other_threads_arrive_in_one_later_step_on_the_main_thread()
    {
        Step(1);
        var main = Environment.CurrentManagedThreadId;
        var heard = new List<(int Value, int Thread)>();
        var source = new Subject<int>();
        using var subscription = source.ObserveOnMainThread().Subscribe(value => heard.Add((value, Environment.CurrentManagedThreadId)));

        var worker = new Thread(() => Enumerable.Range(0, 3).ToList().ForEach(source.OnNext));
        worker.Start();
        worker.Join();
        // Sent from the main thread itself, yet it waits for the next step like the others and
        // stays behind them.
        source.OnNext(3);
        Assert.Empty(heard);

        Step(1);
        Assert.Equal([(0, main), (1, main), (2, main), (3, main)], heard);
    }

    [Fact]
    public void Work_scheduled_by_running_work_waits_for_the_next_round()
    {
        const int wanted = 4;
        var runs = 0;
        void Again()
        {
            if (++runs < wanted)
            {
                MainThread.Scheduler.Schedule(Again);
            }
        }

        using var first = MainThread.Scheduler.Schedule(Again);
        // Each run schedules the next for a later round, so three frames make three runs.
        Step(3);
        Assert.Equal(3, runs);
        // The fourth run schedules nothing more, so no work is left over for other tests.
        Step(1);
    }

    private static void Step(int frames, float delta = 0.1f)
    {
        for (var i = 0; i < frames; i++)
        {
            Loop.Step(delta);
        }
    }
}
