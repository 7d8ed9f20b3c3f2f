/*
 * Checks streams that hang on the frame loop, on scene objects, on routines and on the way they
 * end. Most tests record a stream as text, drive it with Loop.Step or a Subject and compare the
 * text; a unit value reads "()", an error its type name and completion "end". Lists and counters
 * are used where the order against other code matters. Each test gets its own root object, and
 * Dispose destroys it with its components. Endless streams are dropped by the tests themselves,
 * since the loop is static and outlives them.
 */
using System.Collections;

namespace Engine.Tests;

public sealed class StreamTests : IDisposable
{
    private readonly SceneObject root = new("root");

    public void Dispose() => EngineObject.DestroyImmediate(root);

    [Fact]
    public void Frame_streams_tick_after_the_components()
    {
        var heard = new List<string>();
        root.AddComponent<Ticker>().Heard = heard;
        // Subscribed in the reverse of the expected order, so the result can only come from the
        // phases of the frame.
        using var subscriptions = new CompositeDisposable(
            Observable.EveryEndOfFrame().Subscribe(_ => heard.Add("end")),
            Observable.EveryLateUpdate().Subscribe(_ => heard.Add("stream late")),
            Observable.EveryUpdate().Subscribe(tick => heard.Add($"stream update {tick}")));

        Loop.Step(0.1f);

        Assert.Equal(["update", "stream update 0", "late", "stream late", "end"], heard);
    }

    [Fact]
    public void A_polled_value_is_given_at_once_and_when_it_has_changed()
    {
        var value = 1;
        var heard = Observable.EveryChange(() => value).Record();
        // Nothing has changed in this step, so nothing is told; the 1 came on subscribing.
        Loop.Step(0.1f);
        value = 2;
        Loop.Step(0.1f);
        Loop.Step(0.1f);
        Assert.Equal("1 2", heard.ToString());
        heard.Subscription.Dispose();
    }

    [Fact]
    public void Streams_tied_to_an_object_end_with_it()
    {
        var source = new Subject<int>();
        var component = root.AddComponent<Ticker>();
        var taken = source.TakeUntilDestroyed(component).Record();
        var owned = source.Record();
        // This only drops the subscription when the component goes, so the record stops without an
        // end. TakeUntilDestroyed completes the stream instead.
        owned.Subscription.AddTo(component);
        var end = component.OnDestroyAsObservable().Record();
        var cancelled = component.OnDestroyAsObservable().Record();
        cancelled.Subscription.Dispose();

        source.OnNext(1);
        EngineObject.DestroyImmediate(component);
        source.OnNext(2);

        Assert.Equal("1 end", taken.ToString());
        Assert.Equal("1", owned.ToString());
        Assert.Equal("() end", end.ToString());
        Assert.Equal("", cancelled.ToString());
        // Asking after the destruction still gives the signal and the end, at once.
        Assert.Equal("() end", component.OnDestroyAsObservable().Record().ToString());
        // What is added to a component already destroyed is disposed on the spot.
        var late = new BooleanDisposable().AddTo(component);
        Assert.True(late.IsDisposed);
    }

    [Fact]
    public void Triggers_tell_when_the_object_is_active_and_complete_with_it()
    {
        var child = new SceneObject("child");
        var heard = Observable.Merge(
            child.OnEnableAsObservable().Select(_ => "on"),
            child.OnDisableAsObservable().Select(_ => "off"),
            child.UpdateAsObservable().Select(_ => "update")).Record();

        Loop.Step(0.1f);
        child.SetActive(false);
        Loop.Step(0.1f);
        child.SetActive(true);
        // Destroying an active object first tells that it is disabled, hence the second "off"
        // before the end.
        EngineObject.DestroyImmediate(child);

        // There is no leading "on", as the child was already active when the triggers were
        // subscribed.
        Assert.Equal("update off on off end", heard.ToString());
    }

    [Fact]
    public void A_routine_is_a_stream_that_ends_with_it_and_stops_when_nobody_listens()
    {
        var steps = new List<string>();
        IEnumerator Steps(CancellationToken cancellation)
        {
            // Runs when the routine finishes and also when it is stopped halfway, and writes down
            // whether the token was cancelled by then.
            using var _ = Disposable.Create(() => steps.Add($"cancelled {cancellation.IsCancellationRequested}"));
            steps.Add("first");
            yield return null;
            steps.Add("second");
        }

        var whole = Observable.FromRoutine(Steps).Record();
        // The routine runs up to its first yield while it is being subscribed.
        Assert.Equal(["first"], steps);
        Loop.Step(0.1f);
        Assert.Equal("() end", whole.ToString());

        steps.Clear();
        var part = Observable.FromRoutine(Steps).Record();
        // Disposing cancels the token first and then cleans up the routine, so "cancelled True" is
        // noted and "second" is never reached.
        part.Subscription.Dispose();
        Loop.Step(0.1f);
        Assert.Equal("", part.ToString());
        Assert.Equal(["first", "cancelled True"], steps);
    }

    [Fact]
    public void Errors_travel_from_stream_to_routine_to_stream()
    {
        var source = new Subject<int>();
        var results = new List<int>();
        IEnumerator Steps()
        {
            var first = source.Take(1).ToWait();
            yield return first;
            results.Add(first.Result);
            yield return source.ToWait();
        }

        var heard = Observable.FromRoutine(Steps).Record();
        source.OnNext(5);
        // Lets the routine take up the 5 and reach its second wait before the error is sent.
        Loop.Step(0.1f);
        source.OnError(new FormatException());
        // The error is thrown into the routine at its wait, is not caught there and so ends the
        // outer stream.
        Loop.Step(0.1f);

        Assert.Equal([5], results);
        Assert.Equal("FormatException", heard.ToString());
    }

    [Fact]
    public void All_streams_are_waited_for_and_give_their_last_values()
    {
        var (left, right) = (new Subject<int>(), new Subject<int>());
        var heard = Observable.WhenAll(left, right).Select(values => string.Join(",", values)).Record();
        left.OnNext(1);
        left.OnNext(2);
        left.OnCompleted();
        Assert.Equal("", heard.ToString());
        right.OnCompleted();
        // The left side gives its last value, 2. The right side ended without one and counts as
        // the default, 0.
        Assert.Equal("2,0 end", heard.ToString());

        // With nothing to wait for, the stream gives a unit and ends at once.
        Assert.Equal("() end", Observable.WhenAll().Record().ToString());
    }

    [Fact]
    public void Newest_pairs_need_a_new_value_on_both_sides()
    {
        var (left, right) = (new Subject<int>(), new Subject<int>());
        var heard = left.ZipLatest(right, (a, b) => $"{a}{b}").Record();
        left.OnNext(1);
        left.OnNext(2);
        right.OnNext(3);
        right.OnNext(4);
        right.OnNext(5);
        left.OnNext(6);
        // The 1 is replaced by 2 before the right side speaks, so 3 makes the pair 23. In the same
        // way 4 gives way to 5, which waits until 6 makes 65.
        Assert.Equal("23 65", heard.ToString());
    }

    [Fact]
    public void Cancelling_is_told_only_before_the_end()
    {
        var cancels = 0;
        var source = new Subject<int>();
        var cut = source.DoOnCancel(() => cancels++).Record();
        cut.Subscription.Dispose();
        Assert.Equal(1, cancels);

        source.DoOnCancel(() => cancels++).Record();
        // The stream completes while still subscribed, which is no cancelling, so the count stays
        // at 1.
        source.OnCompleted();
        Assert.Equal(1, cancels);
        Assert.Equal("(1, 2) (2, 3) end", new[] { 1, 2, 3 }.ToObservable().Pairwise().Record().ToString());
    }

    [Theory]
    [InlineData("is left", 1)]
    [InlineData("ends", 1)]
    [InlineData("gives", 0)]
    public void Work_that_leads_to_nothing_is_cleared_away(string how, int expected)
    {
        var removals = 0;
        var source = new Subject<int>();
        var heard = source.EnsureIfEmpty(() => removals++).Record();
        if (how == "gives")
        {
            source.OnNext(1);
        }
        else if (how == "ends")
        {
            source.OnCompleted();
        }

        // For "is left" this is what triggers the removal. After "ends" it must not count again,
        // and after "gives" it must not count at all.
        heard.Subscription.Dispose();
        Assert.Equal(expected, removals);
    }

    [Fact]
    public void The_application_tells_its_pauses()
    {
        var heard = Observable.ApplicationPause().Record();
        Loop.SetPaused(true);
        // The same state twice in a row is told once.
        Loop.SetPaused(true);
        Loop.SetPaused(false);
        heard.Subscription.Dispose();
        Loop.SetPaused(true);
        Loop.SetPaused(false);
        Assert.Equal("True False", heard.ToString());
    }

    [Fact]
    public void A_button_still_works_after_a_failed_click()
    {
        var button = root.AddComponent<Button>();
        var clicks = 0;
        // The first click raises the counter to 1 while building the message and then throws, so
        // the assignment is skipped. The second click makes it 2, which shows that the
        // subscription outlived the exception.
        using var subscription = button.OnClickAsObservable().Subscribe(_ => clicks = clicks == 0 ? throw new FormatException($"{clicks++}") : clicks + 1);
        button.OnClick.Invoke();
        button.OnClick.Invoke();
        Assert.Equal(2, clicks);
    }

    [Theory]
    [InlineData("completes")]
    [InlineData("fails")]
    [InlineData("fails at once")]
    [InlineData("is left")]
    public void What_must_happen_at_the_end_happens_once_however_a_stream_ends(string how)
    {
        var ends = 0;
        var source = new Subject<int>();
        var stream = (how == "fails at once" ? Observable.Throw<int>(new FormatException()) : source).Ensure(() => ends++);
        if (how == "fails at once")
        {
            // No error handler is given, so the exception comes out of Subscribe itself and there
            // is no subscription to dispose.
            Assert.Throws<FormatException>(() => stream.Subscribe());
        }
        else
        {
            // Disposed at the end of this block, which is the whole ending for "is left". In the
            // other cases it follows an ending that has already run the action.
            using var subscription = stream.Subscribe();
            Assert.Equal(0, ends);
            if (how == "completes")
            {
                source.OnCompleted();
            }
            else if (how == "fails")
            {
                Assert.Throws<FormatException>(() => source.OnError(new FormatException()));
            }
        }

        Assert.Equal(1, ends);
    }

    private sealed class Ticker : ScriptComponent
    {
        /// <summary>
        /// Stays null in tests that need only some component, and the updates then write nothing.
        /// </summary>
        public List<string>? Heard { get; set; }

        protected override void OnUpdate() => Heard?.Add("update");

        protected override void OnLateUpdate() => Heard?.Add("late");
    }
}
