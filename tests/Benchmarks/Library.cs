/*
 * Measures four helpers of the collection library, each on data that is built once and captured by
 * the returned action. The captured state moves on from run to run, by a counter, a key or a
 * random generator, except in Merge, which reads the same arrays each time.
 */
using Talmet.Collections;
using Talmet.Extensions;

namespace Benchmarks;

internal static class Library
{
    [Benchmark("Library: tell a changed value to 10 observers")]
    private static Action Publish()
    {
        var (property, sum) = (new ReactiveProperty<int>(), 0);
        for (var i = 0; i < 10; i++)
        {
            property.Subscribe(value => sum += value);
        }

        return () => property.Value++;
    }

    [Benchmark("Library: draw one of 10,000 weighted items")]
    private static Action Sample()
    {
        // The weight of each number is the number itself, so 10,000 is drawn twice as often as
        // 5,000. The fixed seed 1 makes the draws repeatable.
        var (seed, random) = (Enumerable.Range(1, 10_000).ToWeightedSampleSeed(weight => weight), new Random(1));
        return () => seed.Sample(random);
    }

    [Benchmark("Library: a new entry in a full cache of 10,000")]
    private static Action Cache()
    {
        var (cache, key) = (new LruDictionary<int, int>(10_000), 0);
        for (; key < 10_000; key++)
        {
            cache[key] = key;
        }

        // The key rises before it is used, so each run adds an entry that the cache has not held,
        // and the full cache has to drop one for it.
        return () => cache[++key] = key;
    }

    [Benchmark("Library: merge 10 ordered lists of 1,000")]
    private static Action Merge()
    {
        // List 3 holds 3, 13, 23 and so on, so the merge has to change lists after each item to
        // get 0 to 9,999. Count walks through the whole result, and the arrays keep the making of
        // the numbers out of the time.
        var lists = Enumerable.Range(0, 10).Select(list => Enumerable.Range(0, 1000).Select(item => (item * 10) + list).ToArray()).ToArray();
        return () => lists.OrderingInterleave(item => item).Count();
    }
}
