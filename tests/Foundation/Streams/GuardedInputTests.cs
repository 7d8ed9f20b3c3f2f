/*
 * Tests subscriptions that start an asynchronous action for an input only while a shared guard is
 * true, shut the guard while the action runs and open it again afterwards. Start notes the value
 * in started and hands back the observable that stands for the action, so a subject keeps an
 * action running until the test ends it. The last two tests send pointer and button events and
 * move time on with Loop.Step between them.
 */
using Talmet.Quorin.Components.UI;
using Talmet.Quorin.Extensions;
using Talmet.Quorin.Reactive;

namespace Foundation.Tests;

public sealed class GuardedInputTests
{
    private readonly NonThreadSafeReactivePropertySlim<bool> guard = new(true);
    private readonly Subject<int> input = new();
    private readonly List<int> started = [];

    [Fact]
    public void One_running_action_blocks_every_input_that_shares_the_guard()
    {
        var action = new Subject<Unit>();
        var other = new Subject<int>();
        using var first = input.SubscribeWithCondition(guard, value => Start(value, action));
        using var second = other.SubscribeWithCondition(guard, value => Start(value, Observable.ReturnUnit()));

        input.OnNext(1);
        // Inputs that meet a shut guard are dropped, not queued: 2 and 3 don't turn up in started
        // after the guard opens.
        input.OnNext(2);
        other.OnNext(3);
        Assert.False(guard.Value);
        action.OnCompleted();
        Assert.True(guard.Value);
        // These actions complete at once, so the guard is open again before the next input and
        // both 4 and 5 run.
        other.OnNext(4);
        other.OnNext(5);
        Assert.Equal([1, 4, 5], started);
    }

    [Fact]
    public void Leaving_ends_the_action_and_frees_the_guard()
    {
        var action = new Subject<Unit>();
        var subscription = input.SubscribeWithCondition(guard, value => Start(value, action));
        input.OnNext(1);
        subscription.Dispose();
        // The action never completed. Disposing the subscription has to leave it and set the guard
        // back, or other inputs sharing the guard would stay blocked.
        Assert.Equal((true, false), (guard.Value, action.HasObservers));
        input.OnNext(2);
        Assert.Equal([1], started);
    }

    [Fact]
    public void The_guard_stays_shut_when_an_action_takes_the_place_of_one_that_still_waits()
    {
        var (former, present) = (new Subject<Unit>(), new Subject<Unit>());
        using var subscription = input.SubscribeWithCondition(guard, value => Start(value, value == 1 ? former : present));
        input.OnNext(1);
        // Opening the guard by hand lets 2 in while former still runs. Dropping former must not
        // open the guard on behalf of present, so 3 is refused.
        guard.Value = true;
        input.OnNext(2);
        input.OnNext(3);
        Assert.Equal([1, 2], started);
        Assert.Equal((false, false, true), (guard.Value, former.HasObservers, present.HasObservers));
    }

    [Theory]
    [InlineData("throws")]
    [InlineData("gives nothing")]
    [InlineData("fails")]
    public void A_broken_action_is_told_to_the_input_and_the_next_one_works(string kind)
    {
        // The operators in between would drop an ordinary subscription that threw.
        using var subscription = input.Where(_ => true).Select(value => value).SubscribeWithCondition(guard, value => value > 1
            ? Start(value, Observable.ReturnUnit())
            : kind switch
            {
                "throws" => throw new InvalidOperationException(),
                "gives nothing" => null!,
                _ => Observable.Throw<Unit>(new InvalidOperationException()),
            });

        var error = Assert.Throws<InvalidOperationException>(() => input.OnNext(1));
        // Only the null result is reported with this message, which says in Japanese that null is
        // not allowed and ReturnUnit should be returned. The other two kinds bring their own
        // exception.
        Assert.Equal(kind == "gives nothing", error.Message == "戻り値がnullなのはダメです。ReturnUnitを返してください。");
        Assert.True(guard.Value);
        input.OnNext(2);
        Assert.Equal([2], started);
    }

    [Fact]
    public void A_press_that_began_during_a_long_press_is_forgotten_when_it_is_done()
    {
        var trigger = new SceneObject("button").AddComponent<ObservableLongPointerDownTrigger>();
        var action = new Subject<Unit>();
        using var longPresses = trigger.SubscribeLongPointerDown(guard, () => Start(1, action));
        using var clicks = trigger.SubscribeClick(guard, () => Start(2, Observable.ReturnUnit()));
        trigger.OnPointerDown(new(null));
        Loop.Step(0.6f);
        // This press begins while the guard is shut. Neither the 0.6 it is held after the action's
        // end nor the click that closes it may start anything.
        trigger.OnPointerDown(new(null));
        action.OnNext(Unit.Default);
        action.OnCompleted();
        Loop.Step(0.6f);
        trigger.OnPointerClick(new(null));
        Assert.Equal([1], started);

        trigger.OnPointerDown(new(null));
        trigger.OnPointerClick(new(null));
        Assert.Equal([1, 2], started);
        EngineObject.DestroyImmediate(trigger.SceneObject);
    }

    [Fact]
    public void A_double_click_counts_once_unless_each_click_is_a_step_and_whoever_goes_on_is_heard()
    {
        var button = new SceneObject("button").AddComponent<Button>();
        using var clicks = button.SubscribeClick(guard, () => Start(1, Observable.ReturnUnit()));
        using var steps = button.SubscribeEachClick(guard, () => Start(2, Observable.ReturnUnit()));
        guard.Value = false;
        Click();
        guard.Value = true;
        Click();
        Click();
        // The click at the shut guard leaves no trace. The next one adds 1 and 2, as the first
        // action is over before the second subscription is called, and the one 0.2 later adds only
        // 2.
        Assert.Equal([1, 2, 2], started);

        Click();
        Click();
        // Clicks that go on after the double click count for both subscriptions again.
        Assert.Equal([1, 2, 2, 1, 2, 1, 2], started);
        EngineObject.DestroyImmediate(button.SceneObject);

        void Click()
        {
            button.OnClick.Invoke();
            Loop.Step(0.2f);
        }
    }

    private IObservable<Unit> Start(int value, IObservable<Unit> action)
    {
        started.Add(value);
        return action;
    }
}
