/*
 * Tests two queues of asynchronous actions: ContinuousObservableQueue, which runs one at a time
 * and tells when it becomes busy and idle, and ParallelQueue, which runs up to a given number at
 * once. Action makes a factory that notes its name in heard when the queue starts it and puts a
 * fresh subject into actions, through which the test ends that action by hand. An entry in actions
 * exists only once its action has started, so a test has to end the earlier ones first.
 */
using Talmet.Quorin.Reactive;

namespace Foundation.Tests;

public sealed class ActionQueueTests
{
    private readonly List<string> heard = [];
    private readonly Dictionary<string, Subject<int>> actions = [];

    [Fact]
    public void Actions_run_one_after_another_between_busy_and_idle()
    {
        var queue = NewQueue();
        var first = queue.ReserveAsync(Action("a")).Record();
        queue.ReserveAsync(Action("b"));
        var third = queue.ReserveAsync(Action("c")).Record();
        actions["a"].OnNext(1);
        actions["a"].OnNext(2);
        // The caller gets the first value and the end at once, but the queue stays occupied until
        // the action itself completes, so b hasn't started yet.
        Assert.Equal("1 end", first.ToString());
        Assert.Equal(["agitate", "a"], heard);

        actions["a"].OnCompleted();
        actions["b"].OnCompleted();
        actions["c"].OnNext(3);
        actions["c"].OnCompleted();
        Assert.Equal(["agitate", "a", "b", "c", "settle"], heard);
        Assert.Equal("3 end", third.ToString());
    }

    [Fact]
    public void An_action_whose_caller_left_before_its_turn_is_skipped()
    {
        var queue = NewQueue();
        queue.ReserveAsync(Action("a"));
        queue.ReserveAsync(Action("b")).Record().Subscription.Dispose();
        queue.ReserveAsync(Action("c"));
        actions["a"].OnCompleted();
        Assert.Equal(["agitate", "a", "c"], heard);
    }

    [Fact]
    public void A_failing_action_makes_room_for_the_next()
    {
        var queue = NewQueue();
        var first = queue.ReserveAsync(Action("a")).Record();
        queue.ReserveAsync(() => throw new FormatException());
        queue.ReserveAsync(Action("c"));
        // OnError starts the next actions before it returns, so the factory that throws is passed
        // over within this call. ThrowsAny leaves open which exception comes out.
        Assert.ThrowsAny<Exception>(() => actions["a"].OnError(new InvalidOperationException()));
        Assert.Equal(["agitate", "a", "c"], heard);
        Assert.Equal("", first.ToString());
    }

    [Fact]
    public void A_synchronous_action_is_over_when_the_call_returns()
    {
        var queue = NewQueue();
        var result = queue.ReserveAsync(() => Observable.Return(5));
        Assert.Equal(["agitate", "settle"], heard);
        // The queue has already settled when Record subscribes, so the result must have been kept
        // for it.
        Assert.Equal("5 end", result.Record().ToString());
    }

    [Fact]
    public void Some_actions_run_at_once_and_the_others_in_their_order()
    {
        var queue = new ParallelQueue<int>(2);
        // ToList makes all five reservations now, as Select is lazy. With two places, a and b
        // start while c, d and e wait.
        var results = "abcde".Select(name => queue.ReserveAsync(Action($"{name}")).Record()).ToList();
        Assert.Equal(["a", "b"], heard);
        actions["b"].OnNext(2);
        actions["b"].OnError(new FormatException());
        Assert.Equal(["a", "b", "c"], heard);
        Assert.Equal("2 FormatException", results[1].ToString());

        queue.Dispose();
        // Disposing the queue doesn't cut off a, whose caller still hears the end, but the free
        // place goes to nobody and e stays silent.
        actions["a"].OnCompleted();
        Assert.Equal(["a", "b", "c"], heard);
        Assert.Equal(("end", ""), (results[0].ToString(), results[4].ToString()));
    }

    [Fact]
    public void An_action_that_cant_start_gives_its_place_back()
    {
        var queue = new ParallelQueue<int>(1);
        // There is just one place. If the failed start kept it, a would wait forever.
        Assert.Throws<FormatException>(() => queue.ReserveAsync(() => throw new FormatException()));
        queue.ReserveAsync(Action("a"));
        Assert.Equal(["a"], heard);
    }

    private ContinuousObservableQueue<int> NewQueue()
    {
        var queue = new ContinuousObservableQueue<int>();
        queue.OnAgitateAsObservable().Subscribe(_ => heard.Add("agitate"));
        queue.OnSettleAsObservable().Subscribe(_ => heard.Add("settle"));
        return queue;
    }

    private Func<IObservable<int>> Action(string name) => () =>
    {
        heard.Add(name);
        return actions[name] = new();
    };
}
