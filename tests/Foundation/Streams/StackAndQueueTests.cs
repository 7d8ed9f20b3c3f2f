/*
 * Tests a stack and a queue that announce their changes through observables. Merging the streams
 * into one recording makes the order between them visible: a change has to be told before the
 * count that results from it.
 */
using Talmet.Quorin.Reactive;

namespace Foundation.Tests;

public sealed class StackAndQueueTests
{
    [Fact]
    public void A_stack_tells_each_change_before_the_count()
    {
        var stack = new ReactiveStack<string>(["a"]);
        var heard = Observable.Merge(
            stack.ObservePush().Select(change => $"push({change.Index},{change.Value})"),
            stack.ObservePop().Select(change => $"pop({change.Index},{change.Value})"),
            stack.ObserveReset().Select(_ => "reset"),
            stack.ObserveCountChanged(true).Select(count => $"{count}")).Record();

        stack.Push("b");
        stack.Push("c");
        Assert.Equal(["c", "b", "a"], stack.ToArray());
        Assert.Equal("c", stack.Pop());
        stack.Clear();
        stack.Clear();

        // The leading 1 is the current count, asked for with true. The second Clear still tells a
        // reset but no count, as that stays 0.
        Assert.Equal("1 push(1,b) 2 push(2,c) 3 pop(2,c) 2 reset 0 reset", heard.ToString());
        Assert.Throws<InvalidOperationException>(() => stack.Pop());
        Assert.Throws<InvalidOperationException>(() => stack.Peek());
    }

    [Fact]
    public void A_queue_tells_how_many_are_left()
    {
        var queue = new ReactiveQueue<string>(["a", "b", "c"]);
        var heard = Observable.Merge(
            queue.ObserveEnqueue().Select(change => $"in({change.Index},{change.Value})"),
            queue.ObserveDequeue().Select(change => $"out({change.Index},{change.Value})"),
            queue.ObserveCountChanged(false).Select(count => $"{count}")).Record();

        Assert.Equal("a", queue.Dequeue());
        queue.Enqueue("d");

        // Both indices are 2: a leaves a queue of three and d joins a queue of two, so the index
        // follows the count and not a's place at the head.
        Assert.Equal("out(2,a) 2 in(2,d) 3", heard.ToString());
        Assert.Equal((true, false), (queue.Contains("b"), queue.Contains("a")));
        var copy = new string[4];
        queue.CopyTo(copy, 1);
        // The copy starts at index 1. The null left at index 0 adds nothing to the text.
        Assert.Equal("bcd", string.Concat(copy));
    }
}
