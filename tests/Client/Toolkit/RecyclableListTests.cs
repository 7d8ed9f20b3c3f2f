/*
 * Checks a scrolling list that creates rows only near its view, by driving it directly with
 * sources, scroll amounts and pointer events. The constructor puts the list on the page and gives
 * it a NumberSelector, which creates NumberRow objects whose height follows from the number they
 * show. A test then sets InitialPosition, if it needs another, before DataSource, changes the
 * source or the view, and compares Rows(), a text of "index:distance from the top" pairs. Steps is
 * used just where the list moves by itself over time.
 */
using Solvane.Quorin.Features.UI.RecyclableListView;

namespace Client.Tests.Toolkit;

/// <summary>A view of 300 × 500 with rows of 100, of 40 for negative numbers, or of none for those that are hidden.</summary>
public sealed class RecyclableListTests : ToolkitTest
{
    /// <summary>
    /// A constant, so that NumberRow can use it as a switch pattern. It must stay apart from the
    /// ordinary numbers in these tests, which go up to 100, or their rows would lose their height.
    /// </summary>
    internal const int Hidden = 1000;

    private readonly RecyclableListView list;
    private readonly NumberSelector selector;

    public RecyclableListTests()
    {
        list = new SceneObject("list", typeof(RectTransform)).AddComponent<RecyclableListView>();
        selector = list.SceneObject.AddComponent<NumberSelector>();
        list.Transform.SetParent(Page.Transform, keepWorldPlace: false);
        // Anchors and pivot are at the top left, and the height of 500 is what the expected texts
        // are built on: five rows of 100 fill the view.
        list.RectTransform.Place(new(0, 1), new(0, 1), new(0, 1), default, new(300, 500));
        list.ViewSelector = selector;
    }

    [Fact]
    public void A_list_without_items_has_no_rows()
    {
        Assert.True(list.IsEmpty);
        // With nothing to show the first visible index is -1, not 0, which would mean an item.
        Assert.Equal((-1, 0, 0, 0), (list.IndexVisibleFirst, list.VisibleCount, list.GeneratedCount, list.DataSource.Count));
    }

    [Theory]
    [InlineData(RecyclableListViewInitialPosition.First, null, "0:0 1:100 2:200 3:300 4:400 5:500")]
    [InlineData(RecyclableListViewInitialPosition.First, 50, "48:-200 49:-100 50:0 51:100 52:200 53:300 54:400 55:500")]
    [InlineData(RecyclableListViewInitialPosition.Last, null, "94:-100 95:0 96:100 97:200 98:300 99:400")]
    public void Rows_begin_at_the_end_that_stays(RecyclableListViewInitialPosition position, int? start, string expected)
    {
        // The position is set before the source so that it holds for the first layout. Last puts
        // row 99 at 400, where it ends exactly at 500. Starting at 50 puts that row at 0. Rows
        // just outside the view, such as 5:500 or 48:-200, are generated too.
        list.InitialPosition = position;
        list.DataSource = new RecyclableListViewDataSourceList<int>(Enumerable.Range(0, 100));
        if (start is not null)
        {
            list.RebuildContents(start);
        }

        Assert.Equal(expected, Rows());
    }

    [Fact]
    public void Scrolling_uses_rows_again()
    {
        list.DataSource = new RecyclableListViewDataSourceList<int>(Enumerable.Range(0, 100));
        for (var i = 0; i < 500; i++)
        {
            list.ScrollBy(new(0, 17), skipProcessScrollingEdge: false);
        }

        // 500 × 17 = 8500, so row 85 is at the top and row 89 ends at the bottom edge.
        Assert.Equal((85, 89), (list.IndexVisibleFirst, list.IndexVisibleLast));
        // Many more than 12 rows have passed the view by now, so the low count proves that rows
        // were used again and not created for each index.
        Assert.InRange(selector.Made, 8, 12);
        // Both ways are longer than the list can go. The 100 rows allow 10000 - 500 = 9500, while
        // 9999 is asked for here and 700 × 17 = 11900 on the way back. It has to stop at the edge
        // with row 0 at 0.
        list.ScrollBy(new(0, 9999), skipProcessScrollingEdge: false);
        for (var i = 0; i < 700; i++)
        {
            list.ScrollBy(new(0, -17), skipProcessScrollingEdge: false);
        }

        Assert.StartsWith("0:0 1:100", Rows(), StringComparison.Ordinal);
    }

    [Fact]
    public void A_chat_grows_at_its_end_and_shows_the_news()
    {
        list.InitialPosition = RecyclableListViewInitialPosition.Last;
        var source = new RecyclableListViewDataSourceList<int>([1, 2]);
        list.DataSource = source;
        // Two rows are shorter than the view. They stand at the top even though the list starts
        // from its end.
        Assert.Equal("0:0 1:100", Rows());

        source.Add(-3);
        source.Add(4);
        source.Add(5);
        source.Add(6);
        Assert.True(list.IsLastDataItemVisible);
        // The heights now add up to 540. The last row sits at 400 to end at 500, and counting back
        // gives 300, 200 and, for the row of 40, 160.
        Assert.EndsWith("2:160 3:200 4:300 5:400", Rows(), StringComparison.Ordinal);

        // An older item shifts the indices by one, so the newest is now 6. It must not move from
        // 400.
        source.Insert(0, 0);
        Assert.EndsWith("6:400", Rows(), StringComparison.Ordinal);
    }

    [Theory]
    [InlineData(150)]
    [InlineData(0)]
    public void A_chat_keeps_its_end_while_something_takes_its_room(float height)
    {
        list.InitialPosition = RecyclableListViewInitialPosition.Last;
        list.DataSource = new RecyclableListViewDataSourceList<int>(Enumerable.Range(0, 100));
        // At 150 or even at 0 the list must remember that it stood at its end, so that row 99 is
        // back at 400 once the room returns.
        list.RectTransform.SizeDelta = new(300, height);
        list.RectTransform.SizeDelta = new(300, 500);
        Assert.EndsWith(" 99:400", Rows(), StringComparison.Ordinal);
    }

    [Fact]
    public void A_short_chat_stays_at_the_top_when_a_row_comes_that_is_higher_than_the_first()
    {
        list.InitialPosition = RecyclableListViewInitialPosition.Last;
        var source = new RecyclableListViewDataSourceList<int>([-1, 2]);
        list.DataSource = source;
        source.Add(3);
        // The rows add up to 40 + 100 + 100 = 240, less than the view, so nothing may be pushed
        // above the top although the new row is higher than the first.
        Assert.Equal("0:0 1:40 2:140", Rows());
    }

    [Fact]
    public void A_short_chat_stays_at_the_top_if_its_first_messages_are_hidden()
    {
        list.InitialPosition = RecyclableListViewInitialPosition.Last;
        var source = new RecyclableListViewDataSourceList<int>([Hidden, Hidden, Hidden, 3]);
        list.DataSource = source;
        // A scroll by nothing sends the list through its scrolling path once. The three rows
        // without height must not make it take another place for its start.
        list.ScrollBy(Vector2.Zero, skipProcessScrollingEdge: false);
        source.Add(4);
        // Hidden rows keep their indices but add no height, so item 3 is at 0.
        Assert.EndsWith(" 3:0 4:100", Rows(), StringComparison.Ordinal);
    }

    [Fact]
    public void A_short_chat_makes_room_for_older_messages()
    {
        list.InitialPosition = RecyclableListViewInitialPosition.Last;
        var source = new RecyclableListViewDataSourceList<int>([9]);
        list.DataSource = source;
        source.Insert(0, 8);
        // While everything fits, the older message takes the top and the known one moves down by
        // 100.
        Assert.Equal("0:0 1:100", Rows());

        for (var older = 7; older >= 0; older--)
        {
            source.Insert(0, older);
        }

        // Ten rows need 1000. Now the end counts, and the older messages go out above the view
        // while the newest stays at 400.
        Assert.EndsWith(" 5:0 6:100 7:200 8:300 9:400", Rows(), StringComparison.Ordinal);
    }

    [Fact]
    public void Whoever_reads_on_is_not_rushed_past_what_comes_next()
    {
        list.InitialPosition = RecyclableListViewInitialPosition.Last;
        // Only 30 counts as news. The items 10 to 29 do not pull the list along, so its end is far
        // below when 30 arrives, and the list stays at row 9 even then.
        list.IsNews = static item => item is 30;
        var source = new RecyclableListViewDataSourceList<int>(Enumerable.Range(0, 10));
        list.DataSource = source;
        for (var next = 10; next <= 30; next++)
        {
            source.Add(next);
        }

        Assert.EndsWith(" 9:400 10:500", Rows(), StringComparison.Ordinal);
        // Row 30 was not even created, which shows that the list did not go there and return.
        Assert.False(list.IsLastDataItemGenerated);
    }

    [Fact]
    public void A_chat_is_full_after_a_long_way_to_its_end()
    {
        list.InitialPosition = RecyclableListViewInitialPosition.Last;
        list.DataSource = new RecyclableListViewDataSourceList<int>(Enumerable.Repeat(-1, 20));
        // Twenty rows of 40 make 800, so the end is at an offset of 300. This goes back to 220,
        // and the next scroll asks for 620 but stops at 300. Row 7 is then at 280 - 300 = -20, and
        // no gap may remain between it and row 19.
        list.ScrollBy(new(0, -80), skipProcessScrollingEdge: false);
        list.ScrollBy(new(0, 400), skipProcessScrollingEdge: false);
        Assert.EndsWith(" 7:-20 8:20 9:60 10:100 11:140 12:180 13:220 14:260 15:300 16:340 17:380 18:420 19:460", Rows(), StringComparison.Ordinal);
    }

    [Theory]
    [InlineData(RecyclableListViewInitialPosition.First)]
    [InlineData(RecyclableListViewInitialPosition.Last)]
    public void A_list_stays_where_it_is_when_an_item_in_view_changes(RecyclableListViewInitialPosition position)
    {
        list.InitialPosition = position;
        ReactiveCollection<int> numbers = [.. Enumerable.Range(0, 100)];
        // Without reversal the indices of the collection and the list are the same, which the
        // change at seen - 1 below relies on.
        using var source = new RecyclableListViewDataSourceReactiveCollection<int>(numbers, reverse: false);
        list.DataSource = source;
        list.RebuildContents(50);
        list.ScrollBy(new(0, -30), skipProcessScrollingEdge: false);
        var seen = list.IndexVisibleLast;
        var before = PlaceOf(seen);
        // The changed item is the one above the measured row. Both values give a height of 100, so
        // any shift would come from the list and not from the row.
        numbers[seen - 1] = 7;
        Assert.Equal(before, PlaceOf(seen));

        // Single fails if an index has no row or two, so the comparison also needs exactly one row
        // for it.
        float PlaceOf(int index) => list.GetComponentsInChildren<NumberRow>().Single(row => row.Index == index).RectTransform.OffsetMax.Y;
    }

    [Fact]
    public void Older_items_push_a_list_down_that_stays_at_its_top()
    {
        var source = new RecyclableListViewDataSourceList<int>([1, 2, 3, 4, 5, 6, 7]);
        list.DataSource = source;
        // The list stands at its top, so the new item appears there and the others move down
        // instead of keeping their place.
        source.Insert(0, 0);
        Assert.StartsWith("0:0 1:100", Rows(), StringComparison.Ordinal);
        source.Insert(2, -9);
        // The item -9 is 40 high, so the row after it begins at 200 + 40.
        Assert.StartsWith("0:0 1:100 2:200 3:240", Rows(), StringComparison.Ordinal);
    }

    [Fact]
    public void A_list_pulled_beyond_its_top_comes_back()
    {
        list.DataSource = new RecyclableListViewDataSourceList<int>(Enumerable.Range(0, 100));
        var pointer = new PointerEventData(EventSystem.Current!) { Position = new(100, 900), PressPosition = new(100, 900) };
        list.OnInitializePotentialDrag(pointer);
        list.OnBeginDrag(pointer);
        // The pull of 500 / 0.55, about 909, moves the content by just 250, half the view's
        // height, because the list resists beyond its edge.
        pointer.Position = new(100, 900 - (500 / 0.55f));
        list.OnDrag(pointer);
        Assert.StartsWith("0:250", Rows(), StringComparison.Ordinal);

        list.OnEndDrag(pointer);
        // Nothing brings the list back while the finger holds it. After the release it returns
        // over time, so steps have to run.
        Steps(60);
        Assert.StartsWith("0:0", Rows(), StringComparison.Ordinal);
        Assert.False(list.IsScrolling);
    }

    [Fact]
    public void A_list_flung_beyond_its_top_goes_on_before_it_comes_back()
    {
        list.DataSource = new RecyclableListViewDataSourceList<int>(Enumerable.Range(0, 100));
        var pointer = new PointerEventData(EventSystem.Current!) { Position = new(100, 900), PressPosition = new(100, 900) };
        list.OnInitializePotentialDrag(pointer);
        list.OnBeginDrag(pointer);
        pointer.Position = new(100, 800);
        list.OnDrag(pointer);
        Steps(1);
        list.OnEndDrag(pointer);
        // The same rectangle is read before and after the step, so both numbers belong to one row.
        var first = list.GetComponentInChildren<NumberRow>()!.RectTransform;
        var released = first.OffsetMax.Y;
        Steps(1);
        // OffsetMax.Y falls as the row goes down. A smaller value means that the fling carried the
        // list further from its edge before it turned back.
        Assert.True(first.OffsetMax.Y < released, $"It went from {released} to {first.OffsetMax.Y}.");
        Steps(60);
        Assert.StartsWith("0:0", Rows(), StringComparison.Ordinal);
    }

    [Fact]
    public void Only_one_finger_drags_a_list_until_it_lets_go_or_the_list_is_hidden()
    {
        list.DataSource = new RecyclableListViewDataSourceList<int>(Enumerable.Range(0, 100));
        var (finger, other) = (Touch(900), Touch(600));
        list.OnBeginDrag(finger);
        list.OnBeginDrag(other);
        finger.Position = new(100, 950);
        list.OnDrag(finger);
        // The second finger has not moved since it was pressed. Had it taken over the drag, row 0
        // would be back at 0 and not at -50.
        list.OnDrag(other);
        Assert.StartsWith("0:-50", Rows(), StringComparison.Ordinal);

        // The drag gets no OnEndDrag. Hiding the list has to end it, otherwise the list would
        // still count as scrolling and ignore the wheel.
        list.SceneObject.SetActive(false);
        list.SceneObject.SetActive(true);
        Assert.False(list.IsScrolling);
        list.OnScroll(new(EventSystem.Current!) { ScrollDelta = new(0, -1) });
        Steps(60);
        Assert.False(list.IsScrolling);
        Assert.DoesNotContain("0:-50", Rows());

        static PointerEventData Touch(float height) => new(EventSystem.Current!) { Position = new(100, height), PressPosition = new(100, height) };
    }

    [Fact]
    public void A_turn_of_the_wheel_runs_out()
    {
        list.DataSource = new RecyclableListViewDataSourceList<int>(Enumerable.Range(0, 100));
        list.OnScroll(new(EventSystem.Current!) { ScrollDelta = new(0, -1) });
        Steps(60);
        Assert.False(list.IsScrolling);
        // With inertia the turn moves the list over several steps, but by less than two rows.
        Assert.InRange(list.IndexVisibleFirst, 0, 1);

        list.Inertia = false;
        // Goes back to row 0 so that the next distance is counted from 0. Without inertia the turn
        // moves the list by 50 at once, with no step in between.
        list.RebuildContents();
        list.OnScroll(new(EventSystem.Current!) { ScrollDelta = new(0, -1) });
        Assert.StartsWith("0:-50", Rows(), StringComparison.Ordinal);
    }

    [Fact]
    public void A_suspended_list_shows_later_what_it_showed()
    {
        var source = new RecyclableListViewDataSourceList<int>(Enumerable.Range(0, 100));
        list.DataSource = source;
        list.RebuildContents(30);
        var resumes = list.OnLayoutResumed().Record();
        list.SuspendLayout();
        source.Add(100);
        // This request falls into the pause and must not win over the place from before it, so row
        // 30 is still expected at the top.
        list.RebuildContents(5);
        list.ResumeLayout();
        // The spaces on both sides demand a row before and after it, and keep 30:0 from matching
        // inside a longer index.
        Assert.Contains(" 30:0 ", Rows());
        Assert.Equal("()", resumes.ToString());

        // No room means no rows, yet the place is kept: another size brings row 30 back to the
        // top.
        list.RectTransform.SizeDelta = new(300, 0);
        Assert.True(list.IsEmpty);
        list.RectTransform.SizeDelta = new(200, 300);
        Assert.Contains(" 30:0 ", Rows());
    }

    [Fact]
    public void A_source_follows_a_collection_from_its_end()
    {
        ReactiveCollection<string> texts = ["a", "b", "c"];
        using var source = new RecyclableListViewDataSourceReactiveCollection<string>(texts, reverse: true);
        var changes = Observable.Merge(
            source.OnItemInserted.Select(static index => $"+{index}"),
            source.OnItemModified.Select(static index => $"~{index}"),
            source.OnItemRemoved.Select(static index => $"-{index}"),
            source.OnItemsChanged.Select(static count => $"={count}")).Record();
        Assert.Equal("cba", string.Concat(source));
        texts.Add("d");
        texts[0] = "x";
        texts.RemoveAt(1);
        texts.Clear();
        // Reversed indices are count - 1 - index. The added "d" becomes 0, index 0 of four becomes
        // 3, and index 1 of four becomes 2. Clearing reports the new count of 0.
        Assert.Equal("+0 ~3 -2 =0", changes.ToString());
    }

    /// <summary>
    /// The top edge is negated so that distances count downwards, and the cast to int keeps a row
    /// at zero from being written as "-0". The rows are not sorted, so the texts also depend on the
    /// order of the children.
    /// </summary>
    private string Rows() => string.Join(" ", list.GetComponentsInChildren<NumberRow>()
        .Select(static row => $"{row.Index}:{(int)MathF.Round(-row.RectTransform.OffsetMax.Y)}"));
}

public sealed class NumberRow : RecyclableViewHolder<int>, ILayoutElement
{
    private int number;

    /// <summary>
    /// Tells the list how high the row is. It depends on the bound number, so it is right only
    /// after OnDataBind.
    /// </summary>
    public float PreferredHeight => number switch { < 0 => 40, RecyclableListTests.Hidden => 0, _ => 100 };

    protected override void OnDataBind(int viewData) => number = viewData;
}

public sealed class NumberSelector : RecyclableViewSelectorBase<int, NumberRow>
{
    /// <summary>
    /// Counts created rows, not bound ones, so the difference shows how often rows were used again.
    /// </summary>
    public int Made { get; private set; }

    /// <summary>
    /// Rows of 40 get another name than the rest. A hidden item is positive and therefore counts as
    /// large.
    /// </summary>
    protected override string GetViewName(int item) => item < 0 ? "small" : "large";

    protected override void OnDataBind(NumberRow viewHolder, int index, int item) => viewHolder.OnDataBind(item);

    protected override NumberRow CreateViewHolder(string viewName, int item)
    {
        Made++;
        return new SceneObject("row", typeof(RectTransform)).AddComponent<NumberRow>();
    }
}
