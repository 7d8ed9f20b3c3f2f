/*
 * Exercises a broker whose listeners are called when somebody subscribes to a publication, which
 * then lasts until the observables they return have ended. Listener notes its name in called at
 * the moment the broker invokes it, so the tests can compare who was called and how often. xUnit
 * makes a new instance for each test, so broker and called start out empty.
 */
using Talmet.Quorin.Triggers;

namespace Foundation.Tests.Scenes;

public sealed class TriggerBrokerTests
{
    private readonly TriggerBroker broker = new();
    private readonly List<string> called = [];

    [Fact]
    public void Whoever_publishes_waits_for_the_slowest_listener()
    {
        var slow = new Subject<Unit>();
        broker.Register("open", () => Listener("quick"));
        broker.Register("open", () => slow);
        broker.Register("close", () => Listener("other"));

        var publication = broker.Publish("open");
        // Publish alone calls nobody. Record subscribes, and only that runs the listeners.
        Assert.Empty(called);
        var heard = publication.Record();
        Assert.Equal(["quick"], called);
        Assert.Equal("", heard.ToString());
        slow.OnCompleted();
        Assert.Equal("() end", heard.ToString());
    }

    [Fact]
    public void Registrations_end_one_by_one()
    {
        var listener = () => Listener("twice");
        var first = broker.Register("open", listener);
        broker.Register("open", listener);
        first.Dispose();
        // Both registrations hold the same delegate. If the second Dispose removed by delegate
        // again, it would take the other registration along and called would stay empty.
        first.Dispose();
        broker.Publish(TriggerBroker.PublishAll).Subscribe();
        Assert.Equal(["twice"], called);
        Assert.Equal("() end", broker.Publish("unknown").Record().ToString());
    }

    [Fact]
    public void An_error_of_a_listener_reaches_whoever_publishes()
    {
        broker.Register("open", () => throw new TimeoutException());
        Assert.Equal("TimeoutException", broker.Publish("open").Record().ToString());
    }

    [Fact]
    public void After_the_end_there_is_nobody_to_call()
    {
        var registration = broker.Register("open", () => Listener("late"));
        broker.Dispose();
        // A registration may outlive its broker, so disposing it afterwards must not throw.
        registration.Dispose();
        Assert.Equal("() end", broker.Publish("open").Record().ToString());
        Assert.Empty(called);
        Assert.Equal("TriggerBroker", Assert.Throws<ObjectDisposedException>(() => broker.Register("open", () => Listener("late"))).ObjectName);
    }

    private IObservable<Unit> Listener(string name)
    {
        called.Add(name);
        return Observable.ReturnUnit();
    }
}
