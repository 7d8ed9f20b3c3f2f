/*
 * Checks the object pool with plain numbers in place of game objects. NumberPool makes 1, 2, 3 and
 * so on through the test's counter, so a value tells when its object was made. Through the lists
 * that it shares with the test, it treats the numbers in broken as unusable and notes in destroyed
 * what the pool gets rid of.
 */
using Solvane.Quorin.Features.Cache;

namespace Client.Tests.Helpers;

public sealed class ObjectPoolTests
{
    private readonly List<int> destroyed = [];
    private readonly HashSet<int> broken = [];
    private int made;

    [Fact]
    public void The_object_that_waited_longest_is_lent_first_and_broken_ones_never()
    {
        using var pool = new NumberPool(this);
        pool.Preload(3, 3, 0).Await();
        broken.Add(1);
        var second = Lend(pool);
        // 1 was dropped as broken; the count of 2 is the lent 2 and the waiting 3, so lent objects
        // stay counted.
        Assert.Equal((2, true, 2), (second.Value, pool.HasLeasedObject, pool.Count));

        second.ReturnToPool();
        // A second return does nothing. If it queued 2 twice, the third loan below would be 2
        // again and not a new 4.
        second.ReturnToPool();
        Assert.Equal((3, 2, 4), (Lend(pool).Value, Lend(pool).Value, Lend(pool).Value));
    }

    [Fact]
    public void A_pool_of_fixed_size_refuses_more()
    {
        using var pool = new NumberPool(this, 2) { CanAutoExtendPool = false };
        var first = Lend(pool);
        Lend(pool);
        // The refusal is thrown by the call itself, before anyone subscribes to its result.
        Assert.Equal("プールの上限です。Key:numbers", Assert.Throws<InvalidOperationException>(() => pool.GetPooledObject()).Message);
        first.ReturnToPool();
        Assert.Same(first, Lend(pool));
    }

    [Fact]
    public void Objects_above_the_size_are_destroyed_once_they_are_free()
    {
        using var pool = new NumberPool(this);
        var lent = Enumerable.Range(0, 10).Select(_ => Lend(pool)).ToArray();
        Array.ForEach(lent[..4], entry => entry.ReturnToPool());
        // The argument is how many to remove, not how many to keep: of the free 1 to 4, three go,
        // and 10 becomes 7.
        pool.ReducePoolSize(3);
        Assert.Equal([1, 2, 3], destroyed);
        Assert.Equal(7, pool.PoolSize);

        pool.MaxPoolSize = 6;
        // This returns 6, but 4 is destroyed, as it has been free for longer.
        lent[5].ReturnToPool();
        Assert.Equal([1, 2, 3, 4], destroyed);

        pool.Dispose();
        pool.Dispose();
        // Disposal destroys the lent objects too, and each one once although Dispose is called
        // again.
        Assert.Equal(Enumerable.Range(1, 10), destroyed.Order());
    }

    [Fact]
    public void Objects_are_made_ahead_a_few_in_a_frame()
    {
        using var pool = new NumberPool(this);
        var preload = pool.Preload(5, 1, 1).Record();
        var counts = new List<int> { pool.Count };
        while (preload.ToString().Length == 0)
        {
            Loop.Step(0.1f);
            counts.Add(pool.Count);
        }

        // The first number is there before any step; after that the pool grows in every second
        // frame until it holds 5.
        Assert.Equal([2, 2, 4, 4, 5], counts);
    }

    [Fact]
    public void A_failure_ends_the_preparation_quietly()
    {
        using var pool = new NumberPool(this, 0, _ => ++made > 2 ? Observable.Throw<int>(new IOException()) : Observable.Return(made));
        // The third object fails. Await doesn't throw, and the two made before it stay in the
        // pool.
        pool.Preload(5, 10, 0).Await();
        Assert.Equal(2, pool.Count);
    }

    [Fact]
    public void An_object_that_is_ready_after_the_end_of_its_pool_is_destroyed()
    {
        using var ready = new Subject<int>();
        var pool = new NumberPool(this, 0, _ => ready.Take(1));
        pool.Preload(2, 1, 0).Subscribe();
        // The pool ends while its object is still being made, so the 7 that arrives later has no
        // pool to go to.
        pool.Dispose();
        ready.OnNext(7);
        Loop.Step(0.1f);
        Assert.Equal([7], destroyed);
    }

    private static PooledObject<int> Lend(NumberPool pool) => pool.GetPooledObject().Await();

    private sealed class NumberPool(ObjectPoolTests test, int size = 0, Func<string, IObservable<int>>? factory = null)
        : ObjectPoolEntry<string, int>("numbers", size, factory ?? (_ => Observable.Return(++test.made)))
    {
        public int Count => Pool.Count;

        protected override void OnAfterCreate(int pooledObject)
        {
        }

        protected override bool IsValidPooledObject(PooledObject<int> pooledObject) => !test.broken.Contains(pooledObject.Value);

        protected override void DisposeObject(int pooledObject) => test.destroyed.Add(pooledObject);
    }
}
