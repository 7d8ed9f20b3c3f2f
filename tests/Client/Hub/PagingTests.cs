using Client.Tests.Shared;
using Solvane.Quorin.Areas.Camp.Presenters.Common;
using Solvane.Quorin.Areas.Camp.Scripts.Common;
using Solvane.Quorin.Core.Extensions;
using Solvane.Quorin.Core.Scene;
using Talmet.Quorin.Components.UI.Controls;

namespace Client.Tests.Hub;

public sealed class PagingTests : WidgetTest
{
    private readonly Pager<int> pager = new(static value => value) { Current = { Value = 0 } };

    [Fact]
    public void Marks_view_and_pager_keep_each_other_on_the_same_page()
    {
        var pages = Open(3);
        Assert.Equal((2, 0), (pages.HorizontalPageCount.Value, pages.HorizontalCurrentPage.Value));

        pages.IndicatorRow.GetComponentsInChildren<Button>()[2].OnClick.Invoke();
        Steps(60);
        Assert.Equal((2, 2), (pager.Current.Value, pages.HorizontalCurrentPage.Value));
        Assert.Equal(1, pages.ScrollRect!.NormalizedPosition.X, 4);

        pages.StartAnimation(new Vector2(8, 0));
        Steps(60);
        Assert.Equal((1, true), (pager.Current.Value, pager.Pages[1].IsSelected.Value));
    }

    [Theory]
    [InlineData(0, 5, 0)]
    [InlineData(0, -5, 1)]
    [InlineData(1, 0, 1)]
    [InlineData(2, -5, 2)]
    public void A_flick_leads_to_the_next_page_but_not_beyond_the_last(int from, float way, int to)
    {
        var pages = Open(3);
        pages.Jump(from);
        pages.StartAnimation(new Vector2(way, 0));
        Steps(60);
        Assert.Equal(to, pages.HorizontalCurrentPage.Value);
    }

    [Fact]
    public void There_is_no_way_to_a_page_that_isnt_there()
    {
        var pages = Open(3);
        Assert.Contains("0 ～ 2", Assert.Throws<ArgumentException>(() => pages.Jump(3)).Message);
        Assert.Throws<ArgumentException>(() => pages.Transition(-1));
    }

    [Fact]
    public void A_new_first_page_stands_first()
    {
        var pages = Open(2);
        pager.Items.Insert(0, 7);
        Steps(2);
        Assert.Equal("7 0 1", string.Join(' ', pages.Row.Transform.Children.Select(static cell => cell.GetComponentInChildren<TextElement>()!.Text)));
        Assert.Equal(3, pages.IndicatorRow.Transform.ChildCount);
    }

    private TestPages Open(int count)
    {
        pager.Items.ReplaceAll([.. Enumerable.Range(0, count)]);
        var pages = Add<TestPages>("""
            <Panel with="TestPages" Width="300" Height="200" Row="#row" IndicatorRow="#marks" Page="#page" Mark="#mark">
              <ScrollViewer name="view" HorizontalScrollBarVisibility="Hidden" VerticalScrollBarVisibility="Disabled">
                <ScrollContentHost><StackPanel name="row" Orientation="Horizontal"/></ScrollContentHost>
              </ScrollViewer>
              <StackPanel name="marks" Orientation="Horizontal"/>
              <Panel name="templates" Visibility="Collapsed">
                <TextElement name="page"/>
                <ImageElement name="mark" with="Button, ToggleSprite, PagingCollectionIndicatorPresenter" IndicatorButton="#mark"/>
              </Panel>
            </Panel>
            """);
        pages.Initialize(pager.Pages, new(SceneShared, pager));
        Steps(4);
        return pages;
    }
}

public sealed class TestPages : IndicatedPagingCollectionPresenter<Pager<int>, IPagerItem, SceneSharedParameters>
{
    [Stored]
    public PanelBase Row { get; set; } = null!;

    [Stored]
    public PanelBase IndicatorRow { get; set; } = null!;

    [Stored]
    public TextElement Page { get; set; } = null!;

    [Stored]
    public SceneObject Mark { get; set; } = null!;

    protected override PanelBase Panel => Row;

    protected override PanelBase IndicatorPanel => IndicatorRow;

    protected override SceneObject SelectTemplate(IPagerItem item) => Page.SceneObject;

    protected override SceneObject SelectIndicatorTemplate(IPagerItem page) => Mark;

    protected override void OnAfterItemAdd(SceneObject presenter, IPagerItem model, int index) =>
        presenter.GetComponent<TextElement>()!.Text = $"{model.Index}";
}
