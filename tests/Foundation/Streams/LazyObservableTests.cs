/*
 * Tests an observable that calls its factory on the first subscription, shares that one run among
 * its subscribers and keeps the last value for later ones. The constructor's factory adds a new
 * subject to runs for each run, so a test drives a run through its entry there, and the length of
 * runs tells how often the factory was called. A run that fails or gives no value is not kept, and
 * the next subscription starts another.
 */
using Talmet.Quorin.Reactive;

namespace Foundation.Tests;

public sealed class LazyObservableTests
{
    private readonly List<Subject<int>> runs = [];
    private readonly LazyObservable<int> lazy;

    public LazyObservableTests() => lazy = LazyObservable.Create(() =>
    {
        runs.Add(new());
        return runs[^1];
    });

    [Fact]
    public void One_run_serves_everybody_with_its_last_value()
    {
        Assert.Empty(runs);
        var (first, leaving, second) = (lazy.Record(), lazy.Record(), lazy.Record());
        leaving.Subscription.Dispose();
        runs[0].OnNext(1);
        runs[0].OnNext(2);
        // Values are held back until the run completes, as a later one may replace them. The 1 is
        // never heard.
        Assert.Equal("", first.ToString());
        runs[0].OnCompleted();

        Assert.Equal(("2 end", "", "2 end"), (first.ToString(), leaving.ToString(), second.ToString()));
        Assert.Equal("2 end", lazy.Record().ToString());
        Assert.Single(runs);
    }

    [Fact]
    public void A_run_goes_on_when_everybody_has_left()
    {
        lazy.Record().Subscription.Dispose();
        // Nobody is subscribed at this point, yet the run wasn't cancelled: late joins runs[0]
        // instead of starting a second one.
        var late = lazy.Record();
        runs[0].OnNext(1);
        runs[0].OnCompleted();
        Assert.Equal("1 end", late.ToString());
        Assert.Single(runs);
    }

    [Fact]
    public void A_failed_or_empty_run_is_told_and_tried_again()
    {
        var first = lazy.Record();
        runs[0].OnError(new FormatException());
        var second = lazy.Record();
        // Completing without a value leaves nothing to hand out, so second is told an
        // InvalidOperationException rather than a bare end.
        runs[1].OnCompleted();
        var third = lazy.Record();
        runs[2].OnNext(3);
        runs[2].OnCompleted();
        Assert.Equal(("FormatException", "InvalidOperationException", "3 end"), (first.ToString(), second.ToString(), third.ToString()));
    }

    [Fact]
    public void A_factory_that_throws_tells_the_first_subscriber_and_can_be_tried_again()
    {
        var tries = 0;
        // The first try throws and the second returns its own number, so "2 end" also shows that
        // the factory ran just twice.
        var fragile = LazyObservable.Create(() => ++tries == 1 ? throw new FormatException() : Observable.Return(tries));
        Assert.Throws<FormatException>(() => fragile.Subscribe(new Listener<int>(_ => { })));
        Assert.Equal("2 end", fragile.Record().ToString());
    }

    [Fact]
    public void One_observer_that_throws_doesnt_keep_the_value_from_the_others()
    {
        var errors = new List<string?>();
        using var log = ObservableLogger.Listener.Subscribe(entry => errors.Add(entry.Exception?.Message));
        // This observer subscribes before other. Its exception must go to ObservableLogger and not
        // out of OnCompleted, where it could cut short the round of the remaining observers.
        lazy.Subscribe(new Listener<int>(_ => throw new FormatException("mine")));
        var other = lazy.Record();
        runs[0].OnNext(1);
        runs[0].OnCompleted();
        Assert.Equal("1 end", other.ToString());
        Assert.Equal(["mine"], errors);
    }

    [Fact]
    public void One_observer_that_expects_no_failure_doesnt_leave_the_others_waiting()
    {
        // A subscription with no error handler rethrows what it is told. Nothing here catches
        // that, so it must neither leave OnError nor keep other from hearing the failure.
        lazy.Subscribe(_ => { });
        var other = lazy.Record();
        runs[0].OnError(new FormatException());
        Assert.Equal("FormatException", other.ToString());
    }

    [Fact]
    public void Results_are_derived_once_and_only_on_demand()
    {
        var calls = 0;
        var derived = LazyObservable.FromResult(3).SelectNew(value => $"{value}:{++calls}");
        Assert.Equal(0, calls);
        Assert.Equal("3:1 end", derived.Record().ToString());
        Assert.Equal("3:1 end", derived.Record().ToString());
        // A selector that returns an observable is unwrapped: the state 2 becomes the value 2, and
        // its double arrives as 4.
        Assert.Equal("4 end", LazyObservable.Create(2, state => Observable.Return(state)).SelectNew(value => Observable.Return(value * 2)).Record().ToString());
    }
}
