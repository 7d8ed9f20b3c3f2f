using Solvane.Quorin.Features.UI;
using Solvane.Quorin.Features.UI.Controls;
using Solvane.Quorin.Features.UI.RecyclableListView;
using Talmet.Quorin.Components.UI;
using Talmet.Quorin.Components.UI.Controls;
using Talmet.Quorin.Triggers;
using static Gallery.Stage;

namespace Gallery.Shows;

/// <summary>Long lists under a finger.</summary>
internal static class ToolkitLists
{
    private static readonly string[] Talk =
    [
        "今晚八點打石獅，還缺兩個人！", "我可以，等我把茶泡好。", "上次的鼓手太強了，這次我們先打掉他的鼓，再一起放連鎖技。記得帶解暈的護符，不然又要全滅。",
        "收到", "會長，屋頂那邊的燈籠又被風吹走了，誰有空去撿一下？撿回來的人可以拿三顆星糖。", "我去我去！",
    ];

    [Show("Toolkit/Lists/Members", 0.2f, 0.55f, 0.8f, 1.3f, 2.5f)]
    private static void Members()
    {
        var viewer = Add<ScrollViewer>(AddPage(), "LongList");
        viewer.Height.Value = Length.FromAbsolute(1000);
        var list = viewer.SceneObject.AddComponent<MemberList>();
        (list.ScrollViewer, list.Content) = (viewer, viewer.GetComponentInChildren<VirtualizedPanelBase>()!);
        list.Initialize(new ReactiveCollection<int>(Enumerable.Range(1, 5000)), new(new ReactiveProperty<bool>(true), new TriggerBroker()));
        After(0.4f, static () => Input.Drag(new(320, 200), new(320, 900), 6));
    }

    [Show("Toolkit/Lists/Chat", 0.2f, 0.9f, 1.4f, 2.2f)]
    private static void Chat()
    {
        var room = UIElement.Create<ImagePanel>(AddPage().SceneObject, null);
        (room.Height.Value, room.Stretch.Value, room.Source!.Color) = (Length.FromAbsolute(1000), Stretch.Fill, Color.Parse("#F3E2CF"));
        room.AddComponent<RectMask2D>();
        Loop.Step(0);
        var list = room.AddComponent<RecyclableListView>();
        (list.ViewSelector, list.InitialPosition) = (room.AddComponent<TalkSelector>(), RecyclableListViewInitialPosition.Last);
        var source = new RecyclableListViewDataSourceList<string>(Enumerable.Range(0, 60).Select(static i => Talk[i % Talk.Length]));
        list.DataSource = source;
        After(0.5f, () => source.Add("大家晚安，明天見！"));
        After(1.1f, static () => Input.Drag(new(320, 900), new(320, 300), 6));
    }
}

internal sealed class MemberList : VirtualizedCollectionPresenterBase<int>
{
    private static readonly string[] Names = ["燈籠小妹", "屋頂上的貓", "阿茶", "月下鼓手", "紙鳶", "糖葫蘆大俠", "石獅的朋友"];
    private static readonly SceneObject Template = Resources.Load<SceneObject>("Shared/Row")!;

    protected override SceneObject SelectTemplate(int item) => Template;

    protected override void OnAfterItemAdd(SceneObject presenter, int model, int index) => Show(presenter, model);

    protected override void OnAfterReplaceItem(SceneObject presenter, int oldModel, int newModel, int index) => Show(presenter, newModel);

    private static void Show(SceneObject row, int number)
    {
        var texts = row.GetComponentsInChildren<TextElement>(true);
        texts[0].Text = $"{number}　{Names[number % Names.Length]}";
        texts[1].Text = $"公會貢獻 {number * 37 % 9000}";
        texts[1].Visibility.Value = Visibility.Visible;
    }
}

internal sealed class TalkRow : RecyclableViewHolder<string>
{
    protected override void OnDataBind(string viewData)
    {
        GetComponentInChildren<TextElement>()!.Text = viewData;
        GetComponent<UIElementBridge>()!.LayoutChildrenDirect(new Size(640, 2000));
    }
}

internal sealed class TalkSelector : RecyclableViewSelectorBase<string, TalkRow>
{
    protected override string GetViewName(string item) => "Talk";

    protected override void OnDataBind(TalkRow viewHolder, int index, string item) => viewHolder.OnDataBind(item);

    protected override TalkRow CreateViewHolder(string viewName, string item)
    {
        var row = new SceneObject("row", typeof(RectTransform)).AddComponent<UIElementBridge>();
        (row.UseLayoutSize, row.VerticalAlignment.Value) = (true, VerticalAlignment.Top);
        var bubble = Resources.Load<UIElement>("Shared/Card")!.Copy(row.Transform);
        bubble.Margin.Value = new(10, 6, 10, 6);
        Resources.Load<SceneObject>("Shared/Text/Body")!.Copy(bubble.Transform.GetChild(0));
        return row.SceneObject.AddComponent<TalkRow>();
    }
}
