using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Quorin.Core.Presenter;
using Solvane.Quorin.Core.Scene;
using Solvane.Quorin.Features.Audio;
using Solvane.Quorin.Features.Config;
using Talmet.Quorin.Components.UI;
using Talmet.Quorin.Components.UI.Controls;

namespace Client.Tests.Shared;

public sealed class SwipePanelTests : WidgetTest
{
    private const float Width = 200;

    private const string Buttons = "<Panel name='prev' with='Button' Width='20' Height='20'/><Panel name='next' with='Button' Width='20' Height='20'/>";

    public SwipePanelTests()
    {
        SystemSettings.Initialize();
        SolvaneAudioPlayer.Initialize();
    }

    [Theory]
    [InlineData(0, "next", 1)]
    [InlineData(1, "prev", 0)]
    [InlineData(1, "80", 0)]
    [InlineData(1, "-80", 2)]
    [InlineData(1, "10", 1)]
    [InlineData(0, "80", 0)]
    [InlineData(2, "-80", 2)]
    public void Pages_turn_by_button_or_finger_and_the_panels_come_back(int from, string way, int to)
    {
        var pages = AddPages(["一", "二", "三"], from);
        var place = pages.Root.Transform.LocalPosition;
        Turn(pages.SceneObject, way);
        Assert.Equal((to, place), (pages.CurrentIndex.Value, pages.Root.Transform.LocalPosition));
        Assert.Equal((to > 0, to < 2), (pages.Prev!.Interactable, pages.Next!.Interactable));
        Assert.Equal("一二三"[to].ToString(), pages.Shown);
    }

    [Fact]
    public void A_page_that_is_pulled_in_stops_in_the_middle()
    {
        var pages = AddPages(["一", "二", "三"], 0);
        var place = pages.Root.Transform.LocalPosition.X;
        Drag(pages.SceneObject, -80);
        var farthest = 0f;
        for (var step = 0; pages.CurrentIndex.Value == 0; step++)
        {
            Assert.InRange(step, 0, 30);
            farthest = Math.Max(farthest, place - pages.Root.Transform.LocalPosition.X);
            Steps(1);
        }

        Assert.Equal(Width, farthest, 0.5f);
    }

    [Fact]
    public void A_page_that_is_gone_makes_room_for_the_last_one()
    {
        var pages = AddPages(["一", "二", "三", "四"], 3);
        pages.Replace(["一", "二"]);
        Steps(30);
        Assert.Equal((1, "二"), (pages.CurrentIndex.Value, pages.Shown));
        pages.Replace([]);
        Steps(30);
        Assert.Equal((0, false, false), (pages.CurrentIndex.Value, pages.Prev!.Interactable, pages.Next!.Interactable));
    }

    [Fact]
    public void Other_pages_begin_where_they_should_though_one_was_being_turned()
    {
        var pages = AddPages(["一", "二", "三"], 0);
        var place = pages.Root.Transform.LocalPosition;
        pages.MoveNext();
        Steps(2);
        pages.ResetArgumentList(new() { ArgmentList = ["四", "五", "六"] });
        pages.Fill();
        Steps(30);
        Assert.Equal((0, "四", place), (pages.CurrentIndex.Value, pages.Shown, pages.Root.Transform.LocalPosition));
    }

    [Theory]
    [InlineData(3, 0, "next", 1)]
    [InlineData(4, 2, "prev", 1)]
    [InlineData(3, 1, "40", 0)]
    [InlineData(3, 1, "-40", 2)]
    [InlineData(3, 1, "10", 1)]
    [InlineData(3, 2, "-80", 2)]
    public void Elements_glide_until_the_next_one_is_in_the_middle(int count, int from, string way, int to)
    {
        var elements = string.Concat(Enumerable.Range(0, count).Select(static number => $"<Panel name='e{number}' Width='200' Height='50'/>"));
        var row = Add<FixedRow>($"""
            <Panel name='zone' with='FixedRow' Width='200' Height='50' Prev='#prev' Next='#next' Root='#row' SwipeZone='#zone' Elements='{string.Join(", ", Enumerable.Range(0, count).Select(static number => $"#e{number}"))}'>
              <StackPanel name='row' Orientation='Horizontal' Height='50'>{elements}</StackPanel>{Buttons}
            </Panel>
            """);
        row.Initialize(new() { InitialIndex = from }, SceneShared);
        Steps(2);
        Turn(row.SceneObject, way);
        Assert.Equal((to, Width * (((count - 1) / 2f) - to)), (row.CurrentIndex.Value, row.Root.Transform.LocalPosition.X));
    }

    private static void Turn(SceneObject panel, string way)
    {
        if (panel.Descendants().FirstOrDefault(part => part.Name == way)?.GetComponent<Button>() is { } button)
        {
            button.OnClick.Invoke();
        }
        else
        {
            Drag(panel, float.Parse(way));
        }

        Steps(30);
    }

    private static void Drag(SceneObject panel, float way)
    {
        var drag = panel.GetComponentInChildren<ObservableDragAndDropTrigger>()!;
        drag.MinimumHorizontalDragDistance = 0;
        var data = new PointerEventData(EventSystem.Current!) { Delta = default };
        drag.OnBeginDrag(data);
        drag.OnDrag(data);
        data.Delta = new(way, 0);
        drag.OnDrag(data);
        drag.OnEndDrag(data);
    }

    private Pages AddPages(List<string> items, int index)
    {
        var pages = Add<Pages>($"""
            <Panel name='window' with='Pages' Width='200' Height='50' Prev='#prev' Next='#next' Root='#root' BaseWidth='#window' LeftElement='#left' CenterElement='#center' RightElement='#right'>
              <StackPanel name='root' Orientation='Horizontal' Width='600' Margin='-200, 0'>
                <TextElement name='left' with='PageText' Width='200'/><TextElement name='center' with='PageText' Width='200'/><TextElement name='right' with='PageText' Width='200'/>
              </StackPanel>{Buttons}
            </Panel>
            """);
        pages.Initialize(new() { ArgmentList = items, InitialIndex = index }, SceneShared);
        pages.Fill();
        return pages;
    }
}

public sealed class FixedRow : HorizontalSwipeFixedElementPanelPresenterBase<int>
{
    protected override void OnAfterMovePrev()
    {
    }

    protected override void OnAfterMoveNext()
    {
    }
}

public sealed class PageText : SolvanePresenterBase<string>
{
    public override void Initialize(string presenterArgument, SceneSharedParameters sceneShared) => GetComponent<TextElement>()!.Text = presenterArgument;
}

public sealed class Pages : HorizontalSwipePanelPresenterBase<string>
{
    public string Shown => Center.GetComponent<TextElement>()!.Text;

    public void Replace(List<string> items) => ArgumentList.Value = items;

    public void Fill() => Center.Initialize(ArgumentList.Value.ElementAtOrDefault(CurrentIndex.Value) ?? "", null!);

    protected override void OnAfterMovePrev() => Fill();

    protected override void OnAfterMoveNext() => Fill();
}
