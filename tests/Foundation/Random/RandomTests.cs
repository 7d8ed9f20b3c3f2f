/*
 * Checks the weighted and plain sampling helpers and the random generators behind them. Where
 * chance would blur the result, the private Script generator hands out fixed numbers, so a test
 * can follow one draw to one item. Other tests use seeded generators, or assert only what holds
 * for whatever is drawn.
 */
using Talmet.Mathematics;

namespace Foundation.Tests;

public sealed class RandomTests
{
    [Fact]
    public void The_generator_follows_its_published_sequence()
    {
        var random = new ShareableRandom(0, 0, 0, 0);
        Assert.Equal([1850843893, 229149555, 1250436309, 1816559704, 258195759], Enumerable.Range(0, 5).Select(_ => random.Next()));
        // The states come back as signed integers with the same bits, so uint.MaxValue reads as
        // -1.
        Assert.Equal([1, 2, 3, -1], new ShareableRandom(1, 2, 3, uint.MaxValue).GetStates());
    }

    [Fact]
    public void A_saved_state_plays_the_same_sequence_again()
    {
        var random = new ShareableRandom();
        // The state must be taken before the first draw, because drawing moves the generator on.
        var state = random.GetStates();
        var first = Draw(random);
        random.SetStates(state);
        Assert.Equal(first, Draw(random));

        // SetStates takes four zeros literally and then yields 0, whereas the constructor given
        // zeros starts the sequence tested above.
        random.SetStates([0, 0, 0, 0]);
        Assert.Equal(0, random.Next());
    }

    /// <summary>
    /// The first bound is included and the second is not, even when they are reversed: 10 to 0
    /// gives 1 to 10. Equal bounds give that number, and the last case spans more than an int can
    /// count.
    /// </summary>
    [Theory]
    [InlineData(5, 5, 5, 5)]
    [InlineData(10, 0, 1, 10)]
    [InlineData(-3, 4, -3, 3)]
    [InlineData(int.MinValue, int.MaxValue, int.MinValue, int.MaxValue - 1)]
    public void Draws_stay_in_their_range(int from, int to, int lowest, int highest)
    {
        var random = new ShareableRandom(1, 2, 3, 4);
        Assert.All(Enumerable.Range(0, 1000), _ => Assert.InRange(random.Next(from, to), lowest, highest));
    }

    [Fact]
    public void Each_thread_has_its_own_generator()
    {
        Random? other = null;
        var thread = new Thread(() => other = RandomUtil.ThreadRandom);
        thread.Start();
        // Joining first makes sure that the other thread has stored its generator before it is
        // compared.
        thread.Join();
        Assert.Same(RandomUtil.ThreadRandom, RandomUtil.ThreadRandom);
        Assert.NotSame(RandomUtil.ThreadRandom, other);
        Assert.False(RandomUtil.IsHitPer100(0));
        Assert.True(RandomUtil.IsHitPer1000(1000));
    }

    [Fact]
    public void Weights_decide_how_often_an_item_is_drawn()
    {
        var seed = new[] { ("a", 1), ("none", 0), ("b", 5) }.ToWeightedSampleSeed(item => item.Item2);
        // The item of weight 0 is dropped, so two items share six places: 1 belongs to "a", 2 to 6
        // belong to "b".
        Assert.Equal((6, 2), (seed.TotalWeight, seed.ItemsCount));
        Assert.Equal("abb", new[] { 1, 2, 6 }.Select(place => seed.Sample(new Script(place)).Item1).ToJoinedString());

        var larger = seed.CopyAdd([("c", 4)], item => item.Item2);
        // The copy appends "c" on places 7 to 10 and leaves the first seed at 6.
        Assert.Equal((10, 6, "c"), (larger.TotalWeight, seed.TotalWeight, larger.Sample(new Script(7)).Item1));
    }

    [Theory]
    [InlineData(500, 25)]
    [InlineData(500, 26)]
    [InlineData(499, 1)]
    [InlineData(20, 20)]
    public void Batches_without_replacement_hold_no_item_twice(int items, int count)
    {
        // Adding one keeps item 0 from having weight 0, which would remove it and make 20 out of
        // 20 impossible.
        var seed = Enumerable.Range(0, items).ToWeightedSampleSeed(item => item + 1);
        Assert.Equal(count, seed.SampleManyWithoutReplacement(count, new Random(1)).Distinct().Count());
        Assert.Equal(count, seed.SampleManyWithoutReplacement(count).Distinct().Count());
        Assert.Equal(count, seed.SampleMany(count).Count());
    }

    [Fact]
    public void Heavy_items_come_first_more_often()
    {
        var seed = new[] { 1, 9 }.ToWeightedSampleSeed(item => item);
        var random = new Random(5);
        // Nine in ten first draws should give 9, about 1800 of 2000. The margin of 60 is over four
        // standard deviations.
        Assert.InRange(Enumerable.Range(0, 2000).Count(_ => seed.SampleManyWithoutReplacement(2, random).First() == 9), 1740, 1860);
    }

    [Fact]
    public void Impossible_samples_are_refused_with_their_texts()
    {
        var same = Enumerable.Repeat("x", 500).ToWeightedSampleSeed(_ => 1);
        // Items are told apart by value, so 500 equal strings never offer a second one and the
        // retries run out.
        Assert.Equal("リトライ試行回数が1000を超えています", Assert.Throws<InvalidOperationException>(() => same.SampleManyWithoutReplacement(2, new Random(1))).Message);
        Assert.Equal("count <= 0", Assert.Throws<ArgumentException>(() => same.SampleMany(0)).Message);
        Assert.Equal("基となるシーケンスの要素数の合計が0です", Assert.Throws<ArgumentException>(() => new[] { 1 }.ToWeightedSampleSeed(_ => 0)).Message);
        Assert.Throws<OverflowException>(() => new[] { int.MaxValue, 1 }.ToWeightedSampleSeed(weight => weight));
        // A total of exactly int.MaxValue is still allowed; one more overflows, as the line before
        // shows.
        Assert.Equal(int.MaxValue, new[] { int.MaxValue }.ToWeightedSampleSeed(weight => weight).Sample());
    }

    [Fact]
    public void Shuffling_draws_from_what_is_left()
    {
        // Index 1 of "abc" takes b, index 0 of the remaining a and c takes a, and c is left
        // without a third draw.
        Assert.Equal("bac", "abc".Shuffle(new Script(1, 0)).ToJoinedString());
        // Here each index points into the whole of "abc", so 2, 0, 1 gives c, a, b.
        Assert.Equal("cab", "abc".Sample(3, new Script(2, 0, 1)).ToJoinedString());
        Assert.Equal(0, Array.Empty<int>().SampleOne());
    }

    private static int[] Draw(Random random) => [.. Enumerable.Range(0, 5).Select(_ => random.Next())];

    /// <summary>Gives the numbers it was told.</summary>
    private sealed class Script(params int[] draws) : Random
    {
        private int next;

        public override int Next(int minValue, int maxValue)
        {
            // Failing on a number outside the requested range makes the script check the bounds
            // that the sampler asks for, too.
            Assert.InRange(draws[next], minValue, maxValue - 1);
            return draws[next++];
        }
    }
}
