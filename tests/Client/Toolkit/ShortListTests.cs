/*
 * Checks a list presenter and a pager by stepping the loop and reading what is on screen. The list
 * tests start in AddList, which builds markup, binds it to the models and steps until the layout
 * is there; they then change the models or the scroll position and step again. The pager test
 * writes its own markup and presses buttons through OnClick. ShortList and Pager fill in what
 * their abstract bases leave open.
 */
using Solvane.Quorin.Features.UI.Controls;
using Talmet.Quorin.Components.UI;
using Talmet.Quorin.Components.UI.Controls;
using Talmet.Quorin.Triggers;

namespace Client.Tests.Toolkit;

public sealed class ShortListTests : ToolkitTest
{
    private readonly ReactiveCollection<int> models = [.. Enumerable.Range(0, 20)];

    [Fact]
    public void Only_items_near_the_view_are_drawn_and_all_keep_their_places()
    {
        var list = AddList(ContentApplyMethod.ApplyImmediate);
        // The view of 400 holds 8 rows of 50, and the row that begins at its lower edge is drawn
        // too.
        Assert.Equal(9, Drawn(list));
        Assert.Equal(1000, list.Rows.RenderSize.Value.Height);
        list.ScrollViewer.ContentHost.ScrollRect.VerticalNormalizedPosition = 0.5f;
        Steps(1);
        // Half of the 600 that can scroll is 300, so rows 6 to 13 fill the view and a neighbour on
        // either side makes 10.
        Assert.Equal(10, Drawn(list));
        list.ExtendedVisibleAreaSize = Length.FromAbsolute(100);
        Steps(1);
        // 100 more on both sides reaches from 200 to 800, rows 4 to 15, and with the two
        // neighbours that is 14.
        Assert.Equal(14, Drawn(list));
    }

    [Fact]
    public void A_change_stops_the_scrolling_for_a_moment_if_there_is_any()
    {
        var list = AddList(ContentApplyMethod.StopScroll);
        var scroll = list.ScrollViewer.ContentHost.ScrollRect;
        models.Add(20);
        Assert.False(scroll.Vertical);
        Steps(1);
        models.Add(21);
        Steps(1);
        // Two steps have passed since the first change but one since the second, so a new change
        // starts the wait again.
        Assert.False(scroll.Vertical);
        Steps(1);
        Assert.True(scroll.Vertical);

        while (models.Count > 3)
        {
            models.RemoveAt(3);
        }

        // Lets the stop caused by the removals run out. Three or four rows of 50 fit into 400, so
        // the next change finds nothing to scroll and leaves Vertical on.
        Steps(4);
        models.Add(20);
        Assert.True(scroll.Vertical);
    }

    [Fact]
    public void A_lazy_list_shows_new_places_when_it_rests()
    {
        var list = AddList(ContentApplyMethod.ApplyLazy);
        Steps(12);
        Assert.False(list.Rows.IsSuspendedConvert);
        list.ScrollViewer.ContentHost.ScrollRect.VerticalNormalizedPosition = 0.5f;
        Steps(4);
        Assert.True(list.Rows.IsSuspendedConvert);
        Steps(2);
        Assert.False(list.Rows.IsSuspendedConvert);
    }

    [Fact]
    public void Pages_hold_all_items_the_last_ones_too()
    {
        var pager = Add<Pager>(
            """
            <Panel with="Pager" FirstButton="#first" LastButton="#last" PrevButton="#prev" NextButton="#next" PageNumberText="#number" ScrollRect="#page">
              <ImageElement name="first" with="Button"/><ImageElement name="last" with="Button"/>
              <ImageElement name="prev" with="Button"/><ImageElement name="next" with="Button"/>
              <TextElement name="number"/><Panel name="page" with="ScrollRect"/>
            </Panel>
            """);
        var paging = new Paging<int>(models);
        pager.Initialize(paging, new(new ReactiveProperty<bool>(true), new TriggerBroker()));
        paging.CurrentPageNumber.Value = 1;
        Assert.Equal(("1/3", false, true), View());
        Assert.Equal(Enumerable.Range(0, 8), paging.ItemsOnCurrentPage);

        Press(pager.NextButton);
        Assert.Equal(("2/3", true, true), View());
        Press(pager.LastButton);
        Assert.Equal(("3/3", true, false), View());
        Assert.Equal([16, 17, 18, 19], paging.ItemsOnCurrentPage);

        // Going from 20 items to 10 takes away the third page while it is shown, so the pager has
        // to fall back to page 2.
        while (models.Count > 10)
        {
            models.RemoveAt(10);
        }

        Assert.Equal(("2/2", true, false), View());
        Press(pager.PrevButton);
        models.Clear();
        Press(pager.FirstButton);
        Assert.Equal("0/0", pager.PageNumberText.Text);
        Assert.Empty(paging.ItemsOnCurrentPage);

        (string, bool, bool) View() => (pager.PageNumberText.Text, pager.PrevButton.Interactable, pager.NextButton.Interactable);

        static void Press(Button button) => button.OnClick.Invoke();
    }

    private static int Drawn(ShortList list) => list.Rows.InternalChildren.Count(static item => item.Visibility.Value == Visibility.Visible);

    /// <summary>
    /// Has to make the first Template call of a test: the base class counts names up from 0, and
    /// the markup asks for Template0. Add then uses the next number for the list itself.
    /// </summary>
    private ShortList AddList(ContentApplyMethod method)
    {
        Template("<Panel Height='50'/>");
        var list = Add<ShortList>(
            $"""
            <ScrollViewer name="list" Height="400" with="ShortList" ScrollViewer="#list" Rows="#rows" Template="Template0" ContentApplyMethod="{method}">
              <ScrollContentHost><StackPanel name="rows"/></ScrollContentHost>
            </ScrollViewer>
            """);
        list.Initialize(models, "");
        Steps(3);
        return list;
    }
}

public sealed class ShortList : AdaptiveCollectionPresenterBase<int, string>
{
    [Stored]
    public StackPanel Rows { get; set; } = null!;

    [Stored]
    public SceneObject Template { get; set; } = null!;

    protected override PanelBase Panel => Rows;

    protected override SceneObject SelectTemplate(int item) => Template;

    protected override void OnAfterItemAdd(SceneObject presenter, int model, int index) => presenter.Name = $"{model}";
}

public sealed class Pager : PagingPresenterBase<int, Paging<int>>
{
    /// <summary>
    /// The 20 models make pages of 8, 8 and 4.
    /// </summary>
    protected override int CountOfItemsInPage => 8;
}
