/*
 * Measures the layout engine on a tree of nested stacks and on a long virtualized list. What a
 * method does before it returns its action is preparation and stays out of the time; the action
 * then runs many times on the same screen, so each run has to leave something for the next one to
 * change. Some actions call Measure and Arrange on the system directly, others go through
 * LayoutScheduler or the list. Both kinds of screen begin with CreateScreen, which clears away the
 * former one.
 */
using Talmet.Quorin.Components.UI;
using Talmet.Quorin.Components.UI.Controls;

namespace Benchmarks;

/// <summary>A row of 20 columns, each a stack of 20 rows, each row 4 leaves of a set size with margins: 2,021 elements.</summary>
internal static class Layout
{
    [Benchmark("Layout: 2,021 elements dirty, measured and arranged")]
    private static Action MeasureAll()
    {
        var (system, leaves) = CreateTree();
        return () =>
        {
            // Marks all the leaves again in each run, because the run before has left them
            // measured.
            Array.ForEach(leaves, static leaf => leaf.InvalidateMeasure());
            system.Measure();
            system.Arrange();
        };
    }

    [Benchmark("Layout: 2,021 elements moved, transforms written")]
    private static Action MoveAll()
    {
        var (_, leaves) = CreateTree();
        var margins = new[] { new Thickness(1, 2, 1, 2), new Thickness(2, 3, 2, 3) };
        var turn = 0;
        return () =>
        {
            // Takes turns between the two margins, so that a run sets another value than the run
            // before: turn 0 gives (1, 2, 1, 2), turn 1 gives (2, 3, 2, 3), turn 2 the first
            // again.
            var margin = margins[turn++ % 2];
            foreach (var leaf in leaves)
            {
                leaf.Margin.Value = margin;
            }

            LayoutScheduler.Instance.Layout("benchmark");
        };
    }

    [Benchmark("Layout: one leaf of 2,021 dirty, measured and arranged")]
    private static Action MeasureOne()
    {
        var (system, leaves) = CreateTree();
        var turn = 0;
        return () =>
        {
            // Leaf 100 is the first cell of the sixth row in the second column, as a column has 80
            // leaves and a row 4. Its width goes 10, 11, 10, so that it differs from the run
            // before.
            leaves[100].Width.Value = Length.FromAbsolute(10 + (turn++ % 2));
            system.Measure();
            system.Arrange();
        };
    }

    [Benchmark("Layout: one leaf of 2,021 changed, transforms written")]
    private static Action MoveOne()
    {
        var (_, leaves) = CreateTree();
        var turn = 0;
        return () =>
        {
            leaves[100].Width.Value = Length.FromAbsolute(10 + (turn++ % 2));
            LayoutScheduler.Instance.Layout("benchmark");
        };
    }

    [Benchmark("Layout: 2,021 clean elements")]
    private static Action Clean()
    {
        CreateTree();
        return () => LayoutScheduler.Instance.Layout("benchmark");
    }

    [Benchmark("Layout: 2,021 elements created and shown")]
    private static Action Create() => () => CreateTree();

    [Benchmark("Layout: 10,000 records scrolled by one")]
    private static Action ScrollLongList()
    {
        const int Shown = 12;
        var list = Add<VirtualizedStackPanel>(CreateScreen());
        for (var i = 0; i < 10_000; i++)
        {
            list.VirtualChildren.Add(new(new(600, 100)));
        }

        for (var i = 0; i < Shown; i++)
        {
            Add<UIElement>(list).Height.Value = Length.FromAbsolute(100);
            list.VirtualChildren[i].IsAssignedInstance.Value = true;
        }

        Loop.Step(1 / 30f);
        var first = 0;
        return () =>
        {
            // Keeps 12 records assigned by moving a window. The first run releases record 0 and
            // assigns 12, which leaves 1 to 12. With first at 9,988 the assigned one is record 0,
            // so that the window goes round the list without end.
            list.VirtualChildren[first].IsAssignedInstance.Value = false;
            list.VirtualChildren[(first + Shown) % 10_000].IsAssignedInstance.Value = true;
            first = (first + 1) % 10_000;
            list.LayoutChildren();
        };
    }

    private static UISystem CreateScreen()
    {
        // Destroys the screens of earlier calls. Without this, Create would pile up a tree with
        // each run, and the later runs would carry the load of the earlier ones.
        foreach (var former in SceneManager.FindAll<UISystem>())
        {
            EngineObject.DestroyImmediate(former.SceneObject);
        }

        return new SceneObject("screen").AddComponent<UISystem>();
    }

    /// <summary>
    /// The elements are 1 row of columns, 20 columns, 400 rows and 1,600 leaves, 2,021 in all
    /// without the system. The leaves come back column by column, then row by row.
    /// </summary>
    private static (UISystem System, UIElement[] Leaves) CreateTree()
    {
        var system = CreateScreen();
        var leaves = new List<UIElement>();
        var columns = AddStack(system, Orientation.Horizontal);
        for (var column = 0; column < 20; column++)
        {
            var rows = AddStack(columns, Orientation.Vertical);
            for (var row = 0; row < 20; row++)
            {
                var cells = AddStack(rows, Orientation.Horizontal);
                for (var cell = 0; cell < 4; cell++)
                {
                    var leaf = Add<UIElement>(cells);
                    (leaf.Width.Value, leaf.Height.Value, leaf.Margin.Value) = (Length.FromAbsolute(10), Length.FromAbsolute(10), new(1, 2, 1, 2));
                    leaves.Add(leaf);
                }
            }
        }

        // Lets a frame pass so that the first measured run starts from a tree that has been
        // through the loop. For Create this frame is part of the time.
        Loop.Step(1 / 30f);
        return (system, [.. leaves]);
    }

    private static StackPanel AddStack(UIElement parent, Orientation orientation)
    {
        var stack = Add<StackPanel>(parent);
        stack.Orientation.Value = orientation;
        return stack;
    }

    private static T Add<T>(UIElement parent)
        where T : UIElement => UIElement.Create<T>(parent.SceneObject, null);
}
