/*
 * Checks what a reactive list and dictionary tell about their changes. Each test merges the change
 * streams into one record before it touches the collection, so the text shows the order between
 * the streams as well as their values.
 */
namespace Engine.Tests;

public sealed class ReactiveCollectionTests
{
    [Fact]
    public void Each_change_is_told_once_and_before_the_count()
    {
        var list = new ReactiveCollection<string>(["a"]);
        var heard = Observable.Merge(
            list.ObserveAdd().Select(change => $"add({change.Index},{change.Value})"),
            list.ObserveRemove().Select(change => $"remove({change.Index},{change.Value})"),
            list.ObserveMove().Select(change => $"move({change.OldIndex},{change.NewIndex},{change.Value})"),
            list.ObserveReplace().Select(change => $"replace({change.Index},{change.OldValue},{change.NewValue})"),
            list.ObserveReset().Select(_ => "reset"),
            list.ObserveCountChanged(true).Select(count => $"{count}")).Record();

        list.Add("b");
        list.Move(0, 1);
        // The move has left b, a, so this replaces b.
        list[0] = "c";
        list.Remove("a");
        list.Clear();
        // Clearing an empty list still tells a reset, but the count stays 0 and is not told again.
        list.Clear();
        list.Dispose();

        Assert.Equal("1 add(1,b) 2 move(0,1,a) replace(0,b,c) remove(1,a) 1 reset 0 reset end", heard.ToString());
        // Who subscribes after Dispose gets only the end.
        Assert.Equal("end", list.ObserveAdd().Record().ToString());
    }

    [Fact]
    public void A_dictionary_tells_additions_replacements_and_removals()
    {
        var map = new ReactiveDictionary<string, int>();
        var heard = Observable.Merge(
            map.ObserveAdd().Select(change => $"add({change.Key},{change.Value})"),
            map.ObserveRemove().Select(change => $"remove({change.Key},{change.Value})"),
            map.ObserveReplace().Select(change => $"replace({change.Key},{change.OldValue},{change.NewValue})"),
            map.ObserveReset().Select(_ => "reset"),
            map.ObserveCountChanged().Select(count => $"{count}")).Record();

        map["a"] = 1;
        map["a"] = 2;
        // Removing a key that is not there tells nothing.
        map.Remove("b");
        map.Remove("a");
        map.Clear();

        Assert.Equal("add(a,1) 1 replace(a,1,2) remove(a,2) 0 reset", heard.ToString());
    }
}
