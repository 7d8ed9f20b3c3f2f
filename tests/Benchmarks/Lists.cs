/*
 * Measures a virtualized list of 5,000 rows, from its opening to its scrolling with and without
 * drawing. RowList builds the screen and fills the rows' texts; the benchmarks drive it by
 * stepping the loop and by moving the scroll position. Open makes and destroys a list in each run,
 * while Scroll and Draw keep one list from OpenOnce and move it on with a captured row counter.
 */
using Solvane.Quorin.Features.UI.Controls;
using Talmet.Quorin.Components.UI;
using Talmet.Quorin.Components.UI.Controls;

namespace Benchmarks;

/// <summary>A list of 5,000 rows with a card, an icon and two texts each.</summary>
internal static class Lists
{
    [Benchmark("Lists: open 5,000 rows, draw them, close them")]
    private static Action Open()
    {
        Surface.OpenOffscreen();
        return static () =>
        {
            var list = RowList.Create();
            // Steps and draws until RowList.IsShown holds, so the number of frames that opening
            // takes is part of the result.
            while (!list.IsShown)
            {
                Loop.Step(1 / 30f);
                Surface.Current!.Present();
            }

            // The root is the screen object that Create made. Destroying the list alone would
            // leave its screen behind for the next run.
            EngineObject.DestroyImmediate(list.SceneObject.Transform.Root.SceneObject);
        };
    }

    [Benchmark("Lists: scroll 5,000 rows by one, before drawing")]
    private static Action Scroll()
    {
        var scroll = OpenOnce();
        var row = 0;
        return () => Move(scroll, row++);
    }

    [Benchmark("Lists: scroll 5,000 rows by one, drawn by the processor")]
    private static Action Draw()
    {
        Surface.OpenOffscreen();
        var scroll = OpenOnce();
        var row = 0;
        return () =>
        {
            Move(scroll, row++);
            Surface.Current!.Present();
        };
    }

    private static ScrollRect OpenOnce()
    {
        var list = RowList.Create();
        // Two steps of no time take the new list through the loop before its scroll position is
        // used, without moving the clock on.
        Loop.Step(0);
        Loop.Step(0);
        return list.ScrollViewer.ContentHost.ScrollRect;
    }

    private static void Move(ScrollRect scroll, int row)
    {
        // The top is 1, and each row lowers the position by 1/5000: row 0 gives 1, row 2,450 gives
        // 0.51, row 4,899 about 0.02. Row 4,900 starts again at the top, so the position never
        // reaches 0. The remainder is taken first, and the f keeps the division from being one of
        // whole numbers.
        scroll.VerticalNormalizedPosition = 1 - (row % 4900 / 5000f);
        Loop.Step(1 / 30f);
    }
}

internal sealed class RowList : VirtualizedCollectionPresenterBase<int, string>
{
    private static readonly SceneObject Template = Resources.Load<SceneObject>("Shared/Row")!;

    /// <summary>
    /// The sixth child must exist and have a height, which tells that rows were not only created
    /// but also laid out. The length is checked first, as the index would fail on fewer children.
    /// </summary>
    public bool IsShown => Content.InternalChildren.Length > 5 && Content.InternalChildren[5].RenderSize.Value.Height > 0;

    public static RowList Create()
    {
        var screen = new SceneObject("screen", typeof(Canvas), typeof(UISystem));
        var viewer = Resources.Load<ScrollViewer>("Shared/LongList")!.Copy(screen.Transform);
        var list = viewer.SceneObject.AddComponent<RowList>();
        (list.ScrollViewer, list.Content) = (viewer, viewer.GetComponentInChildren<VirtualizedPanelBase>()!);
        // The viewer and the panel are assigned before Initialize hands over the items 0 to 4,999.
        list.Initialize(new ReactiveCollection<int>(Enumerable.Range(0, 5000)), "");
        return list;
    }

    protected override SceneObject SelectTemplate(int item) => Template;

    protected override void OnAfterItemAdd(SceneObject presenter, int model, int index) => Show(presenter, model);

    /// <summary>
    /// A presenter that is used again for another item still has the old text, so it is written
    /// anew from newModel.
    /// </summary>
    protected override void OnAfterReplaceItem(SceneObject presenter, int oldModel, int newModel, int index) => Show(presenter, newModel);

    private static void Show(SceneObject presenter, int model) => presenter.GetComponentInChildren<Text>()!.text = $"第{model}位冒險者";
}
