/*
 * Tries the sequence helpers with two tables and a set of single tests. Cases holds results that
 * one theory reads as text; Errors holds calls that must throw before anything is read. The single
 * tests cover what a table can't show well: message texts, searches, ties between equal keys, how
 * far a tree is walked, and what happens when a source is read late or changes while it is
 * visited.
 */
namespace Foundation.Tests;

/// <summary>Each case is a sequence, what is done with it, and what comes out.</summary>
public sealed class SequenceTests
{
    private static readonly int[] Empty = [];
    private static readonly int[] OneToFive = [1, 2, 3, 4, 5];
    private static readonly int[] ZeroToNine = [.. Enumerable.Range(0, 10)];

    /// <summary>
    /// Elements are parted by spaces, and elements within a group by commas. Merge takes turns and
    /// then appends the rest of the longer side. RankWith lets equal scores share a rank and skips
    /// the next: 90, 80, 80, 70 rank 1, 2, 2, 4. TakeAround shifts its window at the ends to keep
    /// the full count, so five around index 0 are 0 to 4, while index 11 of ten elements gives
    /// nothing. For an even count the extra element lies below the index by default: four around 4
    /// are 2 to 5, and with false 3 to 6.
    /// </summary>
    public static TheoryData<string, string, object> Cases => new()
    {
        { "buffers", "1,2 3,4 5", OneToFive.Buffer(2).Select(Join) },
        { "buffers of nothing", "", Empty.Buffer(2).Select(Join) },
        { "runs of equal keys", "1:1,1 2:2 1:1", new[] { 1, 1, 2, 1 }.BufferDuringSameValue(value => value).Select(run => $"{run.Key}:{Join(run)}") },
        { "runs by a comparer", "A:a,A", new[] { "a", "A" }.BufferDuringSameValue(text => text, text => text, StringComparer.OrdinalIgnoreCase).Select(run => $"{run.Key}:{Join(run)}") },
        { "runs that chain", "1,2,3 5,6", new[] { 1, 2, 3, 5, 6 }.BufferDuringBy((a, b) => b == a + 1).Select(Join) },
        { "pairs", "3 5 7 9", OneToFive.Pairwise((a, b) => a + b) },
        { "pairs from a start", "1 1 1 1 1", OneToFive.PairwiseWithEmpty(0, (a, b) => b - a) },
        { "running sums", "1 3 6 10 15", OneToFive.Scan((a, b) => a + b) },
        { "running sums from a seed", "10 11 13 16 20 25", OneToFive.Scan(10, (a, b) => a + b) },
        { "running sums of nothing", "10", Empty.Scan(10, (a, b) => a + b) },
        { "values after", "1 2 3 4 5 6 7", OneToFive.Concat(6, 7) },
        { "values before", "8 9 1 2 3 4 5", OneToFive.StartWith(8, 9) },
        { "merging a longer first", "1 9 2 3 4 5", OneToFive.Merge([9]) },
        { "merging a longer second", "9 1 2 3 4 5", new[] { 9 }.Merge(OneToFive) },
        { "ordered merge", "1a 2b 3a 3b 4b 5a", new[] { "1a", "3a", "5a" }.OrderingInterleave(["2b", "3b", "4b"], text => text[0]) },
        { "ordered merge of many", "1 2 3 4 4 4", new[] { new[] { 1, 4 }, [2, 4], [3, 4] }.OrderingInterleave(value => value) },
        { "descending merge", "5 4 3 2 1", new[] { 5, 3, 1 }.OrderingInterleave([4, 2], value => value, (a, b) => b.CompareTo(a)) },
        { "ranks", "1:90 2:80 2:80 4:70", new[] { 90, 80, 80, 70 }.RankWith(score => score).Select(pair => $"{pair.Rank}:{pair.Value}") },
        { "around, odd", "2 3 4 5 6", ZeroToNine.TakeAround(4, 5) },
        { "around, even", "2 3 4 5", ZeroToNine.TakeAround(4, 4) },
        { "around, even, lower first", "3 4 5 6", ZeroToNine.TakeAround(4, 4, false) },
        { "around, even, lower first, near the start", "0 1 2 3", ZeroToNine.TakeAround(2, 4, false) },
        { "around the first", "0 1 2 3 4", ZeroToNine.TakeAround(0, 5) },
        { "around the last", "5 6 7 8 9", ZeroToNine.TakeAround(9, 5) },
        { "around nothing", "", ZeroToNine.TakeAround(11, 5) },
        { "all greatest", "7a 7b", new[] { "3a", "7a", "7b", "1a" }.MaxByAll(text => text[0]) },
        { "all smallest", "1a", new[] { "3a", "7a", "7b", "1a" }.MinByAll(text => text[0]) },
        { "loop items", "Empty", Empty.ToLoopItem(withEmpty: true, startIndex: 10) },
        { "loop items with separators", "10:7 Separator 11:8", new[] { 7, 8 }.ToLoopItem(withSeparator: true, startIndex: 10) },
        { "counting by steps", "5 7 9", EnumerableEx.Range(5, 3, 2) },
        { "counting down", "0 -5", EnumerableEx.RangeDown(0, 2, 5) },
        { "counting to", "1 3 5", EnumerableEx.RangeTo(1, 6, 2) },
        { "counting back to", "5 3 1", EnumerableEx.RangeTo(5, 1, 2) },
        { "counting nowhere", "3", EnumerableEx.RangeTo(3, 3) },
        { "unfolding", "1 2 4 8", EnumerableEx.Unfold(1, value => value * 2).Take(4) },
        { "joining sequences", "1 2 3 4 5 9", EnumerableEx.Concat(OneToFive, Empty, [9]) },
    };

    [Theory]
    [MemberData(nameof(Cases))]
    public void Sequences_come_out_as_expected(string what, string expected, object result)
    {
        Assert.NotNull(what);
        // The second reading must give the same text, so an operator that uses up its source or
        // keeps state from one reading to the next fails here.
        for (var reading = 0; reading < 2; reading++)
        {
            // The results have different element types, value types among them, so they are read
            // through the non-generic interface and boxed.
            Assert.Equal(expected, ((System.Collections.IEnumerable)result).Cast<object>().ToJoinedString(" "));
        }
    }

    /// <summary>
    /// No lambda reads the sequence it gets, so the check must run at the call itself; an iterator
    /// that checks at its first step would throw nothing. The empty sources of Sample and ForEach
    /// show that arguments are checked even if there is nothing to visit, and MaxBy with two nulls
    /// that the source is checked first.
    /// </summary>
    public static TheoryData<string, Action> Errors => new()
    {
        { "source", () => ((int[])null!).Buffer(1) },
        { "count", () => OneToFive.Buffer(0) },
        { "second", () => OneToFive.Merge(null!) },
        { "second", () => OneToFive.OrderingInterleave(null!, value => value) },
        { "keySelector", () => OneToFive.MaxByAll((Func<int, int>)null!) },
        { "source", () => EnumerableExtensions.MaxBy<int, int>(null!, null!) },
        { "sampleCount", () => Empty.Sample(0) },
        { "scoreSelector", () => OneToFive.RankWith((Func<int, int>)null!) },
        { "elementValueFactory", () => EnumerableEx.ReturnDefer<int>(null!) },
        { "action", () => new List<int>().ForEach((Action<int>)null!) },
    };

    [Theory]
    [MemberData(nameof(Errors))]
    public void Wrong_arguments_are_named_at_the_call(string name, Action call) =>
        Assert.Equal(name, Assert.ThrowsAny<ArgumentException>(call).ParamName);

    [Fact]
    public void Errors_keep_their_texts()
    {
        // An empty source of a value type throws, while the empty string array below gives null.
        // The class is named because System.Linq has its own MaxBy and MinBy with the same shape.
        Assert.Equal("シーケンスに要素が含まれていません", Assert.Throws<InvalidOperationException>(() => EnumerableExtensions.MaxBy(Empty, value => value)).Message);
        Assert.Null(EnumerableExtensions.MinBy(Array.Empty<string>(), text => text.Length));
        // The whole message is compared. .NET appends the parameter name to Message when an
        // exception carries one, so giving one to these exceptions would change the text.
        Assert.Equal("takeCountが0以下:0です。1以上の必要があります。", Assert.Throws<ArgumentOutOfRangeException>(() => OneToFive.TakeAround(1, 0)).Message);
        Assert.Equal("要素が0件のシーケンスは検索できません", Assert.Throws<ArgumentOutOfRangeException>(() => Empty.BinaryRangeSearch(value => value, 1)).Message);
        Assert.Equal("sourceがnullです", Assert.Throws<ArgumentNullException>(() => ((int[]?)null).Materialize(false)).Message);
    }

    /// <summary>
    /// The first search takes the greatest key not above the target, the one with false the least
    /// key not below it: 25 gives 20 and 30. Past either end both give the nearest end, so 5 gives
    /// 10 twice. The list must be sorted in ascending order.
    /// </summary>
    [Theory]
    [InlineData(20, 20, 20)]
    [InlineData(25, 20, 30)]
    [InlineData(5, 10, 10)]
    [InlineData(35, 30, 30)]
    public void The_nearest_key_on_either_side_is_found(int target, int lower, int upper)
    {
        var list = new[] { 10, 20, 30 };
        Assert.Equal((lower, upper), (list.BinaryRangeSearch(value => value, target), list.BinaryRangeSearch(value => value, target, false)));
    }

    [Fact]
    public void The_first_of_equal_keys_wins()
    {
        var words = new[] { "3a", "7a", "7b", "1a", "1b" };
        // 7a and 7b share the greatest key, 1a and 1b the least; the earlier one is returned each
        // time. The lambda comparers pick the overloads that take a comparison.
        Assert.Equal(("7a", "1a"), (words.MaxBy(text => text[0], (a, b) => a.CompareTo(b)), words.MinBy(text => text[0], (a, b) => a.CompareTo(b))));
        Assert.Equal((1, 2), (words.Select(text => text[0]).IndexOf('7'), words.Select(text => text[0]).LastIndexOf('7')));
        // The set compares by the first letter alone, so 1b counts as a duplicate of 1a and is
        // left out.
        Assert.Equal(["3a", "1a"], new[] { "3a", "1a", "1b" }.ToHashSet(text => text[0]));
    }

    [Fact]
    public void Trees_are_walked_no_further_than_needed()
    {
        var asked = new List<string>();
        // Notes each node whose children are asked for. P has Q and S below it, and Q has R, so
        // depth first gives P Q R S and breadth first P Q S R.
        IEnumerable<string> Below(string node)
        {
            asked.Add(node);
            return node switch { "P" => ["Q", "S"], "Q" => ["R"], _ => [] };
        }

        Assert.Equal("P0 Q1 R2 S1", new[] { "P" }.TraverseDepthFirst(Below, (node, depth) => $"{node}{depth}").ToJoinedString(" "));
        Assert.Equal("P0 Q1 S1 R2", new[] { "P" }.TraverseBreadthFirst(Below, (node, depth) => $"{node}{depth}").ToJoinedString(" "));
        asked.Clear();
        // The first two nodes need just the children of P. Q is handed out before its own children
        // are asked for, so the list holds P alone.
        Assert.Equal(["P", "Q"], new[] { "P" }.TraverseDepthFirst(Below).Take(2));
        Assert.Equal(["P"], asked);
    }

    [Fact]
    public void Deferred_sequences_are_made_at_each_reading()
    {
        var made = 0;
        // The factory runs at each reading, not when the sequence is made: the counter stays 0,
        // then gives 1 and 2.
        var sequence = EnumerableEx.ReturnDefer(() => ++made);
        Assert.Equal(0, made);
        Assert.Equal((1, 2), (sequence.Single(), sequence.Single()));
    }

    [Fact]
    public void A_list_may_grow_while_it_is_visited()
    {
        var list = new List<int> { 1, 2 };
        var visited = new List<int>();
        // Called by class name because List has a ForEach of its own, which throws when the list
        // changes during the visit. This one goes on to the added 3.
        EnumerableExtensions.ForEach(list, value =>
        {
            visited.Add(value);
            if (value == 1)
            {
                list.Add(3);
            }
        });
        Assert.Equal([1, 2, 3], visited);
        // The lambda with two parameters binds to the overload with an index, which does not put
        // up with a change of the list.
        Assert.Throws<InvalidOperationException>(() => list.ForEach((value, _) => list.Add(value)));
    }

    [Fact]
    public void The_rest_of_an_enumerator_can_be_read()
    {
        var enumerator = ((System.Collections.IEnumerable)new object[] { "x", "y", 3 }).GetEnumerator();
        // First takes one element and the enumerator keeps its place, so the next reading starts
        // at "y". The number 3 is no string and comes out as null instead of throwing.
        Assert.Equal("x", enumerator.AsEnumerable<string>().First());
        Assert.Equal(["y", null], enumerator.AsEnumerable<string>());
    }

    private static string Join<T>(IEnumerable<T> elements) => elements.ToJoinedString(",");
}
