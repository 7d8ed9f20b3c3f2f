/*
 * Checks the observable easings and the TweenEngine that steps tweens. Record writes down what an
 * observable gives as text, with "end" for completion, and Loop.Step moves time by hand. The time
 * scale is shared by the whole engine, so Dispose sets it back to 1.
 */
using Talmet.Quorin.Components.UI.Animation;

namespace Foundation.Tests;

public sealed class ObservableEasingTests : IDisposable
{
    public void Dispose() => Engine.Time.TimeScale = 1;

    [Fact]
    public void Progress_starts_at_once_and_ends_at_one()
    {
        var heard = ObservableEasing.Linear(1).Record();
        Assert.Equal("0", heard.ToString());
        Loop.Step(0.25f);
        // A step with time stopped adds no entry. The next two reach 0.75 and 1.25, and the latter
        // is held at 1.
        Engine.Time.TimeScale = 0;
        Loop.Step(0.5f);
        Engine.Time.TimeScale = 1;
        Loop.Step(0.5f);
        Loop.Step(0.5f);
        Assert.Equal("0 0.25 0.75 1 end", heard.ToString());
    }

    [Fact]
    public void Nothing_follows_when_nobody_listens()
    {
        var heard = ObservableEasing.EaseInQuad(1, ignoreTimeScale: true).Record();
        // Progress goes on although time is stopped: half the duration squared is 0.25.
        Engine.Time.TimeScale = 0;
        Loop.Step(0.5f);
        heard.Subscription.Dispose();
        Loop.Step(0.5f);
        Assert.Equal("0 0.25", heard.ToString());
    }

    [Fact]
    public void Without_a_duration_the_end_comes_in_the_next_frame()
    {
        var heard = ObservableEasing.EaseInOutElastic(0).Record();
        Loop.Step(0.1f);
        Assert.Equal("0 1 end", heard.ToString());
    }

    [Fact]
    public void A_failing_tween_is_dropped_and_the_others_go_on()
    {
        var steps = new List<string>();
        // The failing tween comes first, so the later ones run only if its exception is caught.
        TweenEngine.AddTween(new Script(() => throw new InvalidOperationException()));
        TweenEngine.AddTween(new Script(() =>
        {
            steps.Add("first");
            // A tween added during a step waits for a later one, so "added" is missing from the
            // first check. Script returns false, which ends it after one run.
            TweenEngine.AddTween(new Script(() => steps.Add("added")));
        }));
        TweenEngine.AddTween(new Script(() => steps.Add("last")));

        Loop.Step(0.1f);
        Assert.Equal(["first", "last"], steps);
        Loop.Step(0.1f);
        Loop.Step(0.1f);
        Assert.Equal(["first", "last", "added"], steps);
    }

    private sealed class Script(Action step) : ITween
    {
        public bool MoveNext(float deltaTime, float unscaledDeltaTime)
        {
            step();
            return false;
        }
    }
}
