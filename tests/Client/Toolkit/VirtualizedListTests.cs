/*
 * Checks a list that keeps items for the rows near its view and hands them to other models as it
 * scrolls. The constructor builds a list of 1000 models; tests scroll or change the models, step
 * the loop, and compare the models in view, from Shown, with the range worked out from the row
 * height. NumberList names its items after their models, which is how Shown and ItemOf recognize
 * them, and counts how often items are made or handed on.
 */
using Solvane.Quorin.Features.UI.Controls;
using Talmet.Quorin.Components.UI;

namespace Client.Tests.Toolkit;

/// <summary>Rows 50 high in a view of 500.</summary>
public sealed class VirtualizedListTests : ToolkitTest
{
    private const string List = """
        <ScrollViewer name="list" Height="500" with="NumberList" ScrollViewer="#list" Content="#rows">
          <ScrollContentHost><VirtualizedStackPanel name="rows"/></ScrollContentHost>
        </ScrollViewer>
        """;

    private readonly NumberList list;
    private readonly ReactiveCollection<int> models = [.. Enumerable.Range(0, 1000)];

    public VirtualizedListTests()
    {
        list = Add<NumberList>(List);
        // SelectTemplate returns this property, so it has to be set before Initialize binds the
        // models.
        list.Template = Template("<Panel Height='50'/>");
        list.Initialize(models, "shared");
        Steps(3);
    }

    private ScrollRect Scroll => list.ScrollViewer.ContentHost.ScrollRect;

    [Fact]
    public void A_long_list_has_items_only_for_what_is_in_view()
    {
        // Ten rows fill the view; row 10 at its edge and one spare make 12.
        Assert.Equal(Enumerable.Range(0, 12), Shown());
        Assert.Equal(12, list.Content.InternalChildren.Length);
        Assert.Equal(50_000, list.Content.RenderSize.Value.Height);
    }

    [Fact]
    public void Scrolling_hands_items_on_instead_of_making_new_ones()
    {
        ScrollTo(10);
        // The view runs from 525 to 1025 and touches rows 10 to 20; a spare on either side gives 9
        // to 21.
        Assert.Equal(Enumerable.Range(9, 13), Shown());
        // Taken after the first scroll, because the middle of the list needs 13 items and the top
        // made do with 12.
        var count = list.Made;
        for (var i = 11; i < 60; i++)
        {
            ScrollTo(i);
            Assert.Equal(Enumerable.Range(i - 1, 13), Shown());
        }

        Assert.Equal(count, list.Made);
        ScrollTo(990);
        Assert.Equal(Enumerable.Range(989, 11), Shown());
        // Only 11 rows are shown at the end, so two of the 13 items wait unused instead of being
        // destroyed.
        Assert.Equal(13, list.Content.InternalChildren.Length);
    }

    [Fact]
    public void What_stands_before_the_rows_scrolls_along()
    {
        var headed = Add<NumberList>("""
            <ScrollViewer name="list" Height="500" with="NumberList" ScrollViewer="#list" Content="#rows">
              <ScrollContentHost>
                <StackPanel>
                  <Panel Height="1000"/>
                  <VirtualizedStackPanel name="rows"/>
                </StackPanel>
              </ScrollContentHost>
            </ScrollViewer>
            """);
        headed.Template = Template("<Panel Height='50'/>");
        headed.Initialize(models, "shared");
        Steps(3);

        // The rows begin at 1000, below the panel. A view from 760 to 1260 touches rows 0 to 5,
        // and a spare makes 7.
        Assert.Equal(Enumerable.Range(0, 7), ShownAt(760));
        Assert.Equal(Enumerable.Range(9, 13), ShownAt(1525));

        int[] ShownAt(float top)
        {
            // Turns a distance from the top into a scroll position, where 1 is the top. The
            // content is 1000 + 50,000 high and 500 of it is in view.
            headed.ScrollViewer.ContentHost.ScrollRect.VerticalNormalizedPosition = 1 - (top / (51_000 - 500));
            Steps(3);
            return Shown(headed);
        }
    }

    [Fact]
    public void Any_number_of_changes_costs_one_update()
    {
        var items = list.Content.InternalChildren;
        var first = ItemOf(0);
        models.Move(0, 3);
        models.RemoveAt(0);
        for (var i = 0; i < 50; i++)
        {
            models.Add(1000 + i);
        }

        // Changes are only noted here; items are updated in the next step.
        Assert.Equal(0, list.HandedOn);
        Steps(1);
        // The move gives 1, 2, 3, 0, 4 and so on, and RemoveAt then drops 1. Row 12 comes into
        // view, so the item of 1 goes to 12 and the others keep their models.
        Assert.Equal([2, 3, 0, 4, 5, 6, 7, 8, 9, 10, 11, 12], Shown());
        Assert.Same(first, ItemOf(0));
        Assert.Equal(1, list.HandedOn);
        Assert.Equal(items, list.Content.InternalChildren);
    }

    [Fact]
    public void A_list_that_shrinks_keeps_no_more_items_than_models()
    {
        while (models.Count > 5)
        {
            models.RemoveAt(5);
        }

        Steps(2);
        Assert.Equal([0, 1, 2, 3, 4], Shown());
        Assert.Equal(5, list.Content.InternalChildren.Length);

        models.Clear();
        Steps(2);
        Assert.Empty(list.Content.InternalChildren);

        models.Add(7);
        Steps(2);
        Assert.Equal([7], Shown());
    }

    [Fact]
    public void A_list_that_grows_while_its_first_item_is_idle_still_knows_how_large_items_are()
    {
        ScrollTo(500);
        ScrollTo(990);
        // Collapsed items take up no room. Taking the row height from one of them would spoil the
        // total of 2000 × 50 checked below.
        Assert.Contains(list.Content.InternalChildren, static item => item.Visibility.Value == Visibility.Collapsed);
        for (var i = 0; i < 1000; i++)
        {
            models.Add(1000 + i);
        }

        Steps(3);
        Assert.Equal(100_000, list.Content.RenderSize.Value.Height);
        Assert.InRange(list.Content.InternalChildren.Length, 12, 14);
    }

    [Fact]
    public void Rows_that_are_higher_than_the_first_can_all_be_reached()
    {
        list.HeightOf = static model => model == 0 ? 50 : 80;
        // Heights are set when an item is made or handed on, so the old items have to go before
        // the new HeightOf can count.
        models.Clear();
        Steps(2);
        Enumerable.Range(0, 30).ToList().ForEach(models.Add);
        Steps(3);

        // Each pull to the end shows rows whose height nobody knew before.
        for (var pull = 0; pull < 5; pull++)
        {
            Scroll.VerticalNormalizedPosition = 0;
            Steps(3);
        }

        Assert.Equal(29, Shown()[^1]);
        // With rows higher than first assumed the content grows during the pulls; position 0 must
        // in the end be the real bottom, with row 29 in view.
        Assert.Equal(0, Scroll.VerticalNormalizedPosition, 3);
    }

    [Fact]
    public void Rows_of_different_heights_stay_where_they_are_when_the_view_shrinks()
    {
        list.HeightOf = static model => 50 + (model % 4 * 30);
        models.Clear();
        Steps(2);
        Enumerable.Range(0, 60).ToList().ForEach(models.Add);
        // Goes down in small moves, about 100 of some 5700 at a time, so that rows on the way come
        // into view and get their real heights.
        for (var share = 1f; share > 0.5f; share -= 0.02f)
        {
            Scroll.VerticalNormalizedPosition = share;
            Steps(2);
        }

        // The first row whose top is not above the view, with its distance from the view's upper
        // edge; both must survive the change from 500 to 300.
        var before = FirstInView();
        list.ScrollViewer.Height.Value = Length.FromAbsolute(300);
        Steps(3);
        Assert.Equal(before, FirstInView());

        (string, float) FirstInView() => list.Content.InternalChildren.Where(static item => item.Visibility.Value == Visibility.Visible)
            .Select(item => (item.Name, Below: MathF.Round(Scroll.RectTransform.Rect.Max.Y - item.RectTransform.RelativeTo(Scroll.Transform).Max.Y)))
            .Where(static row => row.Below >= 0)
            .MinBy(static row => row.Below);
    }

    [Fact]
    public void Nothing_happens_while_nothing_changes()
    {
        // The lambda captures nothing, so it adds no closure of its own to what is measured.
        Assert.Equal(0, Garbage.Of(static () => Steps(1)));
    }

    private void ScrollTo(int row)
    {
        // Holds for 1000 rows of 50: 49,500 can scroll, which is 990 rows. The half row keeps the
        // view's edges off the borders between rows, so ScrollTo(10) stops at 525.
        Scroll.VerticalNormalizedPosition = 1 - ((row + 0.5f) / 990);
        Steps(2);
    }

    /// <summary>
    /// Looks through unused items as well, and Single throws unless exactly one child has the name.
    /// </summary>
    private SceneObject ItemOf(int model) => list.Content.InternalChildren.Select(static item => item.SceneObject).Single(item => item.Name == $"{model}");

    /// <summary>The models of the items in view, from top to bottom.</summary>
    private int[] Shown(NumberList? other = null) =>
    [
        .. (other ?? list).Content.InternalChildren.Where(static item => item.Visibility.Value == Visibility.Visible)
            .OrderByDescending(static item => PlaceOf(item).Y).Select(static item => int.Parse(item.Name)),
    ];
}

/// <summary>Items named after the numbers they show.</summary>
public sealed class NumberList : VirtualizedCollectionPresenterBase<int, string>
{
    public SceneObject Template { get; set; } = null!;

    public Func<int, float> HeightOf { get; set; } = static _ => 50;

    public int Made { get; private set; }

    public int HandedOn { get; private set; }

    protected override SceneObject SelectTemplate(int item) => Template;

    /// <summary>
    /// Runs for a newly made item, while OnAfterReplaceItem runs when an existing one gets another
    /// model. Both end in Show, so name and height always follow the model.
    /// </summary>
    protected override void OnAfterItemAdd(SceneObject presenter, int model, int index)
    {
        Made++;
        Show(presenter, model);
    }

    protected override void OnAfterReplaceItem(SceneObject presenter, int oldModel, int newModel, int index)
    {
        HandedOn++;
        Show(presenter, newModel);
    }

    private void Show(SceneObject item, int model)
    {
        item.Name = $"{model}";
        item.GetComponent<UIElement>()!.Height.Value = Length.FromAbsolute(HeightOf(model));
    }
}
