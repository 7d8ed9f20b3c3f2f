using Solvane.Quorin.Areas.Camp.Scripts.Common;
using Solvane.Quorin.Core.Extensions;

namespace Client.Tests.Hub;

public sealed class PagerTests
{
    [Fact]
    public void The_current_page_is_marked_wherever_it_stands()
    {
        using var pager = new Pager<int>(static value => value);
        pager.Items.ReplaceAll([0, 1, 2]);
        Assert.Equal("", Marked());

        pager.Current.Value = 1;
        pager.Items.Add(1);
        Assert.Equal("1 3", Marked());

        pager.Pages[2].Select();
        Assert.Equal((2, "2"), (pager.Current.Value, Marked()));
        pager.Items.Remove(2);
        Assert.Equal((2, ""), (pager.Current.Value, Marked()));

        string Marked() => string.Join(' ', pager.Pages.Select(static (page, i) => (page, i)).Where(static entry => entry.page.IsSelected.Value).Select(static entry => entry.i));
    }

    [Fact]
    public void A_wrapped_collection_follows_its_source_until_it_is_disposed()
    {
        ReactiveCollection<int> source = [1, 2, 3];
        var wrapped = new WrappedReactiveCollection<int, string>(source, static value => $"茶{value}");
        source[1] = 5;
        source.Insert(0, 9);
        source.Move(0, 3);
        source.RemoveAt(0);
        Assert.Equal(["茶5", "茶3", "茶9"], wrapped);

        wrapped.Dispose();
        source.Clear();
        Assert.Equal(3, wrapped.Count);
    }

    [Fact]
    public void A_wrapped_property_follows_its_source_and_leads_it_back()
    {
        var source = new ReactiveProperty<int>(3);
        using var wrapped = new WrappedReactiveProperty<int, int>(source, static value => value * 2, static value => value / 2);
        Assert.Equal(6, wrapped.Value);
        wrapped.Value = 10;
        Assert.Equal(5, source.Value);
        source.Value = 7;
        Assert.Equal(14, wrapped.Value);
    }
}
