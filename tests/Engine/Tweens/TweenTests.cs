/*
 * Runs tweens, which are components on a scene object, through whole frames of the engine loop.
 * Each test adds a tween that moves one coordinate from its present value to a target, sets it up,
 * and calls Step to let time pass. It then reads the position and the recorded completion, where
 * "() end" stands for one value followed by the end.
 */
using System.Numerics;

namespace Engine.Tests;

public sealed class TweenTests : IDisposable
{
    private readonly SceneObject item = new("item");

    public void Dispose()
    {
        EngineObject.DestroyImmediate(item);
        // The time scale is static and one test sets it to 0, which would stop the tweens of later
        // tests.
        Time.TimeScale = 1;
    }

    [Fact]
    public void A_value_moves_from_where_it_is_and_ends_exactly()
    {
        item.Transform.LocalPosition = new(1, 2, 3);
        var tween = LocalXTween.Add(item, 1, 5);
        tween.Easing = Easing.Linear;
        var end = tween.OnCompletion().Record();

        Step(2, 0.25f);
        Assert.Equal(new Vector3(3, 2, 3), item.Transform.LocalPosition);
        Assert.Equal("", end.ToString());

        // The four frames add up to 1.1 s, more than the duration, yet the value must land on 5
        // and not beyond. A subscription made after the end gets nothing at once.
        Step(2, 0.3f);
        Assert.Equal(new Vector3(5, 2, 3), item.Transform.LocalPosition);
        Assert.Equal("() end", end.ToString());
        Assert.False(tween.enabled);
        Assert.Equal("", tween.OnCompletion().Record().ToString());
    }

    [Fact]
    public void Starting_again_takes_the_same_component_on_and_releases_who_waited()
    {
        var first = LocalXTween.Add(item, 1, 10);
        first.Easing = Easing.Linear;
        first.Delay = 0.1f;
        var waiting = first.OnCompletion().Record();
        // Less the delay of 0.1 s, half the way is done, so the second tween starts from 5 and is
        // at 2.5 after half its time.
        Step(1, 0.6f);

        var second = LocalXTween.Add(item, 1, 0);
        second.Easing = Easing.Linear;
        Assert.Same(first, second);
        Assert.Equal(0, second.Delay);
        Assert.Equal("", waiting.ToString());

        var next = second.OnCompletion().Record();
        Step(1, 0.5f);
        // This subscriber has already been released, so letting go of it must not stop the new
        // movement, as it would for one still waiting.
        waiting.Subscription.Dispose();
        Assert.Equal("() end", waiting.ToString());
        Assert.Equal(2.5f, item.Transform.LocalPosition.X, 4);
        Step(1, 0.5f);
        Assert.Equal("() end", next.ToString());
    }

    [Fact]
    public void A_tween_without_duration_ends_in_the_next_frame_not_in_the_call()
    {
        var end = LocalXTween.Add(item, 0, 4).OnCompletion().Record();
        Assert.Equal((0, ""), (item.Transform.LocalPosition.X, end.ToString()));
        Step(1, 0.1f);
        Assert.Equal((4, "() end"), (item.Transform.LocalPosition.X, end.ToString()));
    }

    [Fact]
    public void Unsubscribing_stops_the_movement_where_it_is()
    {
        var tween = LocalXTween.Add(item, 1, 10);
        tween.Easing = Easing.Linear;
        var end = tween.OnCompletion().Record();
        Step(1, 0.5f);
        end.Subscription.Dispose();
        Step(2, 1);
        Assert.Equal((5, ""), (item.Transform.LocalPosition.X, end.ToString()));
    }

    [Theory]
    [InlineData(false, 7)]
    [InlineData(true, 0)]
    public void While_delayed_the_object_waits_as_it_is_or_at_the_start(bool showsStart, float expected)
    {
        item.Transform.LocalPosition = new(7, 0, 0);
        var tween = LocalXTween.Add(item, 1, 10);
        tween.From = 0;
        tween.Delay = 1;
        tween.ShowsStartWhileDelayed = showsStart;
        Step(1, 0.5f);
        Assert.Equal(expected, item.Transform.LocalPosition.X);
        tween.Easing = Easing.Linear;
        // 1.5 s have passed, of which 1 s was delay, so the tween is halfway from 0 to 10.
        Step(1, 1);
        Assert.Equal(5, item.Transform.LocalPosition.X);
    }

    [Fact]
    public void A_tween_started_late_in_a_frame_shows_its_start_in_that_frame()
    {
        item.Transform.LocalPosition = new(7, 0, 0);
        item.AddComponent<LateStarter>();
        Step(1, 0.5f);
        // The frame's 0.5 s must not count for a tween started that late: it shows its start of 2,
        // neither the old 7 nor a point on the way.
        Assert.Equal(2, item.Transform.LocalPosition.X);
    }

    [Theory]
    [InlineData(true, 2.5f)]
    [InlineData(false, 10)]
    public void What_a_layout_puts_back_meanwhile_is_seen_on_its_way_unless_it_is_hidden(bool isSeen, float expected)
    {
        LocalXTween.Add(item, 1, 10).Easing = Easing.Linear;
        // Plays the part of a layout that writes 10 in the update phase. A visible object still
        // ends the frame at 2.5, so the tween writes after it and counts from the 0 it found when
        // added. A hidden one keeps the 10.
        using (Loop.Add(FramePhase.Update, () =>
        {
            item.Transform.LocalPosition = new(10, 0, 0);
            item.SetActive(isSeen);
        }))
        {
            Step(1, 0.25f);
        }

        Assert.Equal(expected, item.Transform.LocalPosition.X);
    }

    [Fact]
    public void One_that_cant_show_its_start_keeps_no_other_from_it()
    {
        using var errors = new LoggedTexts();
        // Two tweens start within the same frame and one throws when it writes its value. The
        // other must still show its start, and the fault must be logged just once.
        using (Loop.Add(FramePhase.Animation, () => BrokenTween.Add(item, 1, 0)))
        {
            item.AddComponent<LateStarter>();
            Step(1, 0.5f);
        }

        Assert.Equal(2, item.Transform.LocalPosition.X);
        Assert.Contains("broken on purpose", Assert.Single(errors));
    }

    [Fact]
    public void Clocks_and_the_first_frame_count_as_asked()
    {
        Time.TimeScale = 0;
        var tween = LocalXTween.Add(item, 1, 10);
        tween.Easing = Easing.Linear;
        Step(1, 0.5f);
        Assert.Equal(0, item.Transform.LocalPosition.X);

        (tween.IgnoreTimeScale, tween.TimeScale) = (true, 0.5f);
        // The frame's 0.4 s count in spite of the stopped clock, halved by the tween's own scale:
        // 0.2 of the way to 10 is 2.
        Step(1, 0.4f);
        Assert.Equal(2, item.Transform.LocalPosition.X, 4);

        var skipping = LocalYTween.Add(item, 1, 10);
        (skipping.Easing, skipping.IgnoreTimeScale, skipping.SkipFirstFrame) = (Easing.Linear, true, true);
        // Only the second of the two frames counts, which gives 3 and not 6.
        Step(2, 0.3f);
        Assert.Equal(3, item.Transform.LocalPosition.Y, 4);
    }

    private static void Step(int frames, float delta)
    {
        for (var i = 0; i < frames; i++)
        {
            Loop.Step(delta);
        }
    }

    private sealed class LateStarter : ScriptComponent
    {
        protected override void OnLateUpdate()
        {
            LocalXTween.Add(SceneObject, 1, 10).From = 2;
            // Switches itself off so that it doesn't start the tween anew in each frame.
            enabled = false;
        }
    }

    private sealed class BrokenTween : FloatTween<BrokenTween>
    {
        public override float value
        {
            // Reading works, so the tween can be added and fails only when it writes.
            get => 0;
            set => throw new InvalidOperationException("broken on purpose");
        }
    }
}
