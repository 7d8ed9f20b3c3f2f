/*
 * Checks the scrolling helpers: an endless list, a jumper that moves scrollbars, carousels that
 * stop at whole blocks and a virtual grid. Most tests build a frame and its content with
 * AddScroll, attach the component in question, set a scroll position by hand and let Steps run
 * before they read the result. The grid is built from markup and filled with boxed numbers, which
 * DataItem keeps so that a test can find the element for an entry.
 */
using Solvane.Quorin.Features.UI;
using Solvane.Quorin.Features.UI.Controls;
using Solvane.Quorin.Features.UI.EngineUI;
using Talmet.Quorin.Components.UI;
using Talmet.Quorin.Components.UI.Controls;

namespace Client.Tests.Toolkit;

public sealed class ScrollTests : ToolkitTest
{
    private readonly List<string> heard = [];

    [Fact]
    public void A_list_without_an_end_uses_its_objects_again()
    {
        var (_, content) = AddScroll(300, 500, 300, 5000);
        var list = content.SceneObject.AddComponent<InfiniteScroll>();
        list.Space = 10;
        // The handler is there before Initialize, yet the record later starts with entry 7. The
        // first placing of the objects is therefore not reported.
        list.OnUpdateItem += (number, item) => heard.Add($"{number}:{item.Name}");
        list.Initialize(NewRectangle(300, 100), 2);
        // Entries follow each other at 100 + 10 = 110. Seven objects cover more than the view of
        // 500.
        Assert.Equal([0, -110, -220, -330, -440, -550, -660], list.GetItems().Select(static item => item.AnchoredPosition.Y));

        // 250 / 110 is a little over 2, so two entries have left at the top. Their objects 0 and 1
        // become entries 7 and 8, the latter at 8 × -110 = -880.
        content.AnchoredPosition = new(0, 250);
        Steps(1);
        Assert.Equal(["7:0", "8:1"], heard);
        Assert.Equal((2, -880), (list.CurrentItemNo, list.GetItems()[^1].AnchoredPosition.Y));

        heard.Clear();
        content.AnchoredPosition = new(0, 0);
        Steps(1);
        // On the way back objects 1 and 0 take their old entries. Objects 6 and 5 then go above
        // the start as -1 and -2, since nothing here limits the numbers.
        Assert.Equal(["1:1", "0:0", "-1:6", "-2:5"], heard);
    }

    [Fact]
    public void A_limit_ends_such_a_list()
    {
        var (_, content) = AddScroll(300, 500, 300, 5000);
        var list = content.SceneObject.AddComponent<InfiniteScroll>();
        list.Space = 10;
        var limit = content.SceneObject.AddComponent<ItemControllerLimited>();
        list.Initialize(NewRectangle(300, 100), 2);
        limit.SetItemNum(5, keepScrollPosition: true);
        list.ContentUpdate();
        // Seven objects exist for five entries, so the last two are switched off and not
        // destroyed.
        Assert.Equal([true, true, true, true, true, false, false], list.GetItems().Select(static item => item.SceneObject.ActiveSelf));
        limit.SetItemNum(10, keepScrollPosition: true);
        // Ten entries at 110 make 1100, less the one space after the last.
        Assert.Equal(1090, content.Size.Y);
    }

    [Theory]
    [InlineData(600, 0.4f)]
    [InlineData(1900, 1)]
    public void A_list_glides_to_one_of_its_entries(float top, float expected)
    {
        var (frame, content) = AddScroll(300, 500, 300, 2000);
        var entry = NewRectangle(300, 100);
        entry.SetParent(content, keepWorldPlace: false);
        entry.Place(new(0, 1), new(0, 1), new(0, 1), new(0, -top), new(300, 100));
        var (down, up) = (AddBar(TrackDirection.TopToBottom), AddBar(TrackDirection.BottomToTop));
        // A bar that runs from bottom to top has its start at 1, so both bars begin at the top of
        // the content.
        up.Value = 1;
        var jumper = frame.SceneObject.AddComponent<ScrollJumper>();
        (jumper.Scrollbars, jumper.ScrollRect, jumper.ContentsParent) = ([down, up], frame.RectTransform, content);

        jumper.Jump(entry);
        Steps(1);
        // The content can move by 2000 - 500 = 1500. The entry at 600 gives 600 / 1500 = 0.4, and
        // the one at 1900 would pass the end and gives 1. After one step the bar is close but not
        // there, which proves a glide.
        Assert.InRange(down.Value, expected * 0.84f, expected * 0.99f);
        Steps(10);
        Assert.Equal((expected, 1 - expected), (down.Value, up.Value));
    }

    [Theory]
    [InlineData(0.3f, 0.25f, 1)]
    [InlineData(0.375f, 0.5f, 2)]
    [InlineData(0.625f, 0.5f, 2)]
    public void A_carousel_rests_at_whole_blocks(float released, float expected, int index)
    {
        var carousel = AddCarousel<ScrollRectFitter>();
        var scroll = carousel.GetComponent<ScrollRect>()!;
        // The content can move by 1600, four blocks of 400, so the stops are 0.25 apart. 0.3 is
        // 1.2 blocks and goes to 1. 0.375 is 1.5 and 0.625 is 2.5, and both go to 2, since halves
        // go to the even block.
        scroll.HorizontalNormalizedPosition = released;
        carousel.StartFitting(0, 0);
        Steps(10);
        Assert.Equal((expected, index), (scroll.HorizontalNormalizedPosition, carousel.CurrentHIndex.Value));
        carousel.FitImmediately(1, 0);
        // The arguments count blocks from the present one, and the move needs no step.
        Assert.Equal(expected + 0.25f, scroll.HorizontalNormalizedPosition);
    }

    [Fact]
    public void A_carousel_that_moves_by_itself_waits_while_it_is_dragged()
    {
        var carousel = AddCarousel<ScrollRectFitterAuto>();
        (carousel.AutoScrollSetting, carousel.AutoInterval) = (ScrollRectFitterAuto.AutoSetting.Right, 3);
        // The interval has not run out after 85 steps but has after 100, so the move falls between
        // the two.
        Steps(85);
        Assert.Equal(0, carousel.CurrentHIndex.Value);
        Steps(15);
        Assert.Equal(1, carousel.CurrentHIndex.Value);

        var pointer = new PointerEventData(EventSystem.Current!);
        carousel.OnBeginDrag(pointer);
        // Much longer than the interval, yet nothing moves while the drag lasts. The time is not
        // made up for afterwards: the 110 steps after the release bring one move, not several.
        Steps(200);
        Assert.Equal(1, carousel.CurrentHIndex.Value);
        carousel.OnEndDrag(pointer);
        Steps(110);
        Assert.Equal(2, carousel.CurrentHIndex.Value);
    }

    [Fact]
    public void A_grid_of_data_has_elements_only_for_the_view()
    {
        // The grid names this template as its ListItemPrefab, so it has to exist before the grid
        // is built.
        Template("<Panel with='DataItem' Width='200' Height='150'/>");
        var grid = Add<ScrollViewer>(
            """
            <ScrollViewer name="viewer" Width="640" Height="1000">
              <ScrollContentHost name="host">
                <SolvaneIgnoreArrangePanel name="grid" with="VirtualScroll" VirtualScroll.ScrollRect="#host" ListItemPrefab="Template0" Space="0, 10"/>
              </ScrollContentHost>
            </ScrollViewer>
            """).GetComponentInChildren<VirtualScroll>()!;
        grid.Initialize([.. Enumerable.Range(0, 100).Cast<object>()]);
        Steps(5);
        // Three elements of 200 fit into 640, so 27 are nine rows, for a view that shows about six
        // rows of 160.
        Assert.Equal(27, grid.Transform.ChildCount);
        // 100 entries in threes need 34 rows. The space after the last row does not count.
        Assert.Equal((34 * 160) - 10, grid.GetComponent<UIElement>()!.RenderSize.Value.Height, 0.1f);
        var first = PlaceOf(ItemWith(grid, 0));
        // The width is shared by three columns of 213.33, and the element stands in the middle of
        // the first.
        Assert.Equal(new Vector2(106.67f, first.Y), new(MathF.Round(first.X, 2), first.Y));
        Assert.Equal(first.Y - 160, PlaceOf(ItemWith(grid, 4)).Y, 0.1f);

        // 0 is the bottom end. The number of elements must stay the same there, as they are used
        // again for the last entries.
        grid.ScrollRect!.VerticalNormalizedPosition = 0;
        Steps(3);
        Assert.Equal(27, grid.Transform.ChildCount);
        Assert.True(ItemWith(grid, 99).Visibility.Value == Visibility.Visible);
        grid.ItemList = [7];
        Steps(3);
        Assert.Single(grid.GetComponentsInChildren<DataItem>());
    }

    /// <summary>
    /// The data are boxed numbers, so they are compared with Equals. The operator == would compare
    /// references.
    /// </summary>
    private static UIElement ItemWith(VirtualScroll grid, int data) =>
        grid.GetComponentsInChildren<DataItem>().Single(item => Equals(item.Data, data)).GetComponent<UIElement>()!;

    /// <summary>
    /// Anchors and pivot are at the top left, so entries further down have a more negative Y and
    /// the tests can use plain distances from the top.
    /// </summary>
    private static RectTransform NewRectangle(float width, float height)
    {
        var rectangle = (RectTransform)new SceneObject("item", typeof(RectTransform)).Transform;
        rectangle.Place(new(0, 1), new(0, 1), new(0, 1), default, new(width, height));
        return rectangle;
    }

    private (ScrollRect Frame, RectTransform Content) AddScroll(float width, float height, float contentWidth, float contentHeight)
    {
        var frame = NewRectangle(width, height);
        frame.SetParent(Page.Transform, keepWorldPlace: false);
        var content = NewRectangle(contentWidth, contentHeight);
        content.SetParent(frame, keepWorldPlace: false);
        var scroll = frame.SceneObject.AddComponent<ScrollRect>();
        scroll.Content = content;
        return (scroll, content);
    }

    /// <summary>
    /// The content is five blocks of 400 wide and the frame shows one, which gives the stops 0,
    /// 0.25, 0.5, 0.75 and 1.
    /// </summary>
    private T AddCarousel<T>()
        where T : ScrollRectFitter
    {
        var carousel = AddScroll(400, 100, 2000, 100).Frame.SceneObject.AddComponent<T>();
        (carousel.ScrollBlockSize, carousel.Speed) = (new(400, 100), 2);
        return carousel;
    }

    private Scrollbar AddBar(TrackDirection direction)
    {
        var bar = new SceneObject("bar", typeof(RectTransform)).AddComponent<Scrollbar>();
        bar.Transform.SetParent(Page.Transform, keepWorldPlace: false);
        bar.Direction = direction;
        return bar;
    }
}

public sealed class DataItem : ScriptComponent, VirtualScrollItem
{
    /// <summary>
    /// Holds the entry that the element was last given. An element that is used again answers to
    /// its new entry and no longer to the former one.
    /// </summary>
    public object? Data { get; private set; }

    public void UpdateItem(object argument) => Data = argument;
}
