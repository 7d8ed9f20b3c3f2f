/*
 * Checks that a pooled list is handed out again empty, that an object pool takes an element back
 * just once, and that the end of an initialisation reaches early and late waiters alike.
 */
using Solvane.Quorin.Core.Logic;
using Talmet.Quorin;

namespace Foundation.Tests;

public sealed class PoolTests
{
    [Fact]
    public void A_list_comes_back_empty()
    {
        var list = ListPool<Guid>.Get();
        list.Add(Guid.NewGuid());
        ListPool.Release(list);
        // Same holds as long as nothing else takes a Guid list from the shared pool in between.
        Assert.Same(list, ListPool<Guid>.Get());
        Assert.Empty(list);
    }

    [Fact]
    public void An_object_released_twice_is_pooled_once_and_reported()
    {
        var pool = new ObjectPool<object>(null, null);
        var element = pool.Get();
        using var messages = new LoggedTexts();

        pool.Release(element);
        pool.Release(element);

        Assert.Equal(["Internal error. Trying to destroy object that is already released to pool."], messages);
        // One object made, one at rest, none in use. Pooling it twice would hand the same object
        // to two users.
        Assert.Equal((1, 1, 0), (pool.countAll, pool.countInactive, pool.countActive));
    }

    [Fact]
    public void The_end_of_an_initialisation_is_told_to_those_who_wait_and_those_who_come_later()
    {
        var model = new SolvaneCompletedInitializationNotificator();
        var early = model.WaitInitializationAsync().Record();
        Assert.Equal("", early.ToString());
        model.NotifyCompletedInitialization();
        // The second notice adds nothing: the early waiter hears one value and the end.
        model.NotifyCompletedInitialization();
        Assert.Equal("() end", early.ToString());
        Assert.Equal("() end", model.WaitInitializationAsync().Record().ToString());
    }
}
