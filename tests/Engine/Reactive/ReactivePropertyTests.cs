/*
 * Checks when a reactive property tells its value, to whom and in which order, and what happens
 * when observers throw, leave or join during a notification. Tests write to Value and compare what
 * was heard, either as text from Record or in a list. Where an exception has to reach the sender,
 * or one observer is subscribed twice, a Listener takes the place of a lambda, because it reaches
 * the property unwrapped.
 */
namespace Engine.Tests;

public sealed class ReactivePropertyTests
{
    [Fact]
    public void An_observer_gets_the_present_value_then_each_change_and_the_end()
    {
        var property = new ReactiveProperty<int>(1);
        var heard = property.Record();

        // An equal value is not told; only SetValueAndForceNotify repeats one.
        property.Value = 1;
        property.Value = 2;
        property.SetValueAndForceNotify(2);
        property.Dispose();
        // After Dispose the value is still stored but nobody hears of it.
        property.Value = 3;

        Assert.Equal("1 2 2 end", heard.ToString());
        Assert.Equal(3, property.Value);
        Assert.Equal("end", property.Record().ToString());
    }

    [Fact]
    public void Who_hears_of_one_of_several_changes_finds_the_others_made()
    {
        var (first, second) = (new ReactiveProperty<int>(), new ReactiveProperty<int>());
        var heard = new List<string>();
        using var listeners = new CompositeDisposable(
            first.Skip(1).Subscribe(value => heard.Add($"first {value} {second.Value}")), second.Skip(1).Subscribe(value => heard.Add($"second {first.Value} {value}")));

        Changes.Together(() =>
        {
            first.Value = 1;
            // The end of the inner call releases nothing. Notifications wait for the outermost
            // one, so both observers then find 1 and 2.
            Changes.Together(() => second.Value = 2);
            Assert.Empty(heard);
        });
        first.Value = 3;

        Assert.Equal(["first 1 2", "second 1 2", "first 3 2"], heard);
    }

    [Fact]
    public void A_running_notification_goes_to_those_who_were_there_when_it_began()
    {
        var property = new ReactiveProperty<int>();
        var heard = new List<string>();
        IDisposable? second = null;
        using var first = property.Skip(1).Subscribe(value =>
        {
            heard.Add($"first {value}");
            // Not null here: Skip(1) keeps this handler quiet until the value is set below, when
            // second has been assigned.
            second!.Dispose();
            property.Subscribe(late => heard.Add($"late {late}"));
        });
        second = property.Subscribe(new Listener<int>(value => heard.Add($"second {value}")));

        property.Value = 1;

        // The round for 1 began with first and second, so second still hears it although it was
        // just disposed. The late observer gets 1 on subscribing and not once more from the round.
        Assert.Equal(["second 0", "first 1", "late 1", "second 1"], heard);
    }

    [Fact]
    public void What_an_observer_throws_reaches_the_sender_and_the_value_stays()
    {
        var property = new ReactiveProperty<int>();
        property.Subscribe(new Listener<int>(value => _ = value == 1 ? throw new InvalidOperationException() : 0));
        var later = property.Record();

        Assert.Throws<InvalidOperationException>(() => property.Value = 1);
        property.Value = 2;

        // The 1 is missing because the observer before this one threw, which ended that round. The
        // next assignment goes round as usual.
        Assert.Equal("0 2", later.ToString());
    }

    [Fact]
    public void What_an_observer_throws_at_the_first_value_is_logged_as_operators_swallow_it()
    {
        using var errors = new LoggedTexts();
        new ReactiveProperty<int>(1).Select(static value => value).Subscribe(static _ => throw new InvalidOperationException("Too early."));
        Assert.Contains("Too early.", Assert.Single(errors), StringComparison.Ordinal);
    }

    [Fact]
    public void An_observer_subscribed_twice_hears_everything_twice_until_one_handle_goes()
    {
        var property = new ReactiveProperty<int>();
        var heard = new List<int>();
        var listener = new Listener<int>(heard.Add);
        var one = property.Subscribe(listener);
        var two = property.Subscribe(listener);

        property.Value = 1;
        one.Dispose();
        // Disposing a handle again must not take away the other subscription of the same listener,
        // so 2 is still heard once.
        one.Dispose();
        property.Value = 2;
        two.Dispose();
        property.Value = 3;

        Assert.Equal([0, 0, 1, 1, 2], heard);
        Assert.False(property.HasObservers);
    }

    [Fact]
    public void A_property_that_follows_a_stream_is_silent_until_the_first_value_and_ends_with_it()
    {
        var source = new Subject<string>();
        var property = source.ToReadOnlyReactiveProperty();
        var heard = property.Record();
        Assert.False(property.HasValue);

        source.OnNext("a");
        source.OnNext("a");
        source.OnNext("b");
        source.OnCompleted();

        Assert.Equal("a b end", heard.ToString());
        // When the source completes, the last value is kept for latecomers, unlike after Dispose,
        // where they get only the end.
        Assert.Equal("b end", property.Record().ToString());
    }

    [Fact]
    public void Copies_keep_the_value_of_a_stored_property_in_a_cell_of_their_own()
    {
        var root = new SceneObject("root");
        var original = root.AddComponent<Lamp>();
        original.IsOn.Value = true;
        var copy = original.Copy();
        var heard = copy.IsOn.Record();

        original.IsOn.Value = false;

        Assert.Equal("True", heard.ToString());
        EngineObject.DestroyImmediate(root);
        // The copy is an object of its own, so destroying the root does not remove it.
        EngineObject.DestroyImmediate(copy.SceneObject);
    }

    private sealed class Lamp : ScriptComponent
    {
        public readonly BoolReactiveProperty IsOn = new();
    }
}
