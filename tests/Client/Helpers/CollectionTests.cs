/*
 * Checks the collection helpers: replacing the contents of a reactive collection with few change
 * events, copying one over several frames, a lookup that can grow, and a stream that holds values
 * back. The tests record the events or step the game loop, because the order and the moment of
 * changes count as much as the final contents.
 */
using Solvane;
using Solvane.Quorin.Core.Extensions;
using Solvane.Quorin.Features.Reactive;

namespace Client.Tests.Helpers;

public sealed class CollectionTests
{
    /// <summary>
    /// The new contents are built from the front: a wanted item found further back is moved, a
    /// missing one added, and the leftovers go from the end so that their indexes hold. ABDE to BFA
    /// runs BADE, BFADE, BFAD, BFA. An old item serves once, so BAB from AB needs a second B. Empty
    /// new contents give a single reset.
    /// </summary>
    [Theory]
    [InlineData("ABDE", "BFA", "move 1>0 B, add 1 F, remove 4 E, remove 3 D")]
    [InlineData("ABD", "ABD", "")]
    [InlineData("ABD", "DAB", "move 2>0 D")]
    [InlineData("ABD", "E", "add 0 E, remove 3 D, remove 2 B, remove 1 A")]
    [InlineData("AB", "", "reset")]
    [InlineData("", "AB", "add 0 A, add 1 B")]
    [InlineData("ABCDE", "EDCBA", "move 4>0 E, move 4>1 D, move 4>2 C, move 4>3 B")]
    [InlineData("AB", "BAB", "move 1>0 B, add 2 B")]
    public void New_contents_take_as_few_changes_as_they_need(string before, string after, string expected)
    {
        var collection = before.ToReactiveCollection();
        var changes = new List<string>();
        collection.ObserveAdd().Subscribe(change => changes.Add($"add {change.Index} {change.Value}"));
        collection.ObserveMove().Subscribe(change => changes.Add($"move {change.OldIndex}>{change.NewIndex} {change.Value}"));
        collection.ObserveRemove().Subscribe(change => changes.Add($"remove {change.Index} {change.Value}"));
        collection.ObserveReplace().Subscribe(change => changes.Add($"replace {change.Index}"));
        collection.ObserveReset().Subscribe(_ => changes.Add("reset"));

        collection.ReplaceAll(after.ToCharArray());
        Assert.Equal((after, expected), (string.Concat(collection), string.Join(", ", changes)));
    }

    [Fact]
    public void Items_of_known_keys_are_replaced_only_where_they_stand()
    {
        var collection = new[] { "a1", "b1", "c1" }.ToReactiveCollection();
        // The key is the first letter. a and, after the move of c, b stand where they should and
        // take the new value; c is moved from 2 to 1 and keeps c1.
        collection.ReplaceAll(["a2", "c2", "b2"], static item => item[0], publishReplaceToSameItem: true);
        Assert.Equal(["a2", "c1", "b2"], collection);
    }

    /// <summary>
    /// 30 items are taken at once and up to 10 in each later frame: 30, 40, 45. A clear shows
    /// immediately, but the additions after it wait for the next frame.
    /// </summary>
    [Fact]
    public void A_lazy_copy_takes_over_some_items_in_each_frame_and_all_in_the_end()
    {
        var source = Enumerable.Range(0, 45).ToReactiveCollection();
        using var copy = new LazyCopyReadOnlyReactiveCollection<int>(source);
        Assert.Equal((30, true), (copy.Count, copy.HasOperations.Value));
        Loop.Step(0.1f);
        Assert.Equal(40, copy.Count);
        Loop.Step(0.1f);
        Assert.Equal((45, false), (copy.Count, copy.HasOperations.Value));

        Loop.Step(0.1f);
        source.Clear();
        source.Add(1);
        source.Add(2);
        Assert.Empty(copy);
        Loop.Step(0.1f);
        source.Move(1, 0);
        Assert.Equal([2, 1], copy);
    }

    [Fact]
    public void A_lookup_grows_and_answers_unknown_keys()
    {
        var lookup = new LookupBuilder<int, string>();
        lookup.Add(1, "x");
        lookup.Add(2, "y");
        var ones = lookup[1];
        lookup.Add(1, "z");
        // The group was fetched before z was added, so it is a live view and no snapshot.
        Assert.Equal(["x", "z"], ones);
        Assert.Equal(["1: x z", "2: y"], lookup.Select(group => $"{group.Key}: {string.Join(' ', group)}"));
        Assert.Empty(lookup[3]);
        Assert.Equal((2, false), (lookup.Count, lookup.Contains(3)));
    }

    [Fact]
    public void Values_wait_while_a_filter_is_closed()
    {
        var (source, filter) = (new Subject<int>(), new Subject<bool>());
        var heard = source.HoldOnFalse(filter).Record();
        source.OnNext(1);
        filter.OnNext(false);
        source.OnNext(2);
        filter.OnNext(true);
        filter.OnNext(false);
        filter.OnNext(true);
        source.OnNext(3);
        // 1 is dropped, since the filter hadn't spoken yet. 2 is held until the filter opens and
        // isn't repeated when it closes and opens again.
        Assert.Equal("2 3", heard.ToString());
    }
}
