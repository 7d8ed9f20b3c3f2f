/*
 * Lays out children in sibling order, each taking a strip off the room that the ones before it
 * left, so their order shapes the result. MeasureOverride adds up the strips to find the size
 * needed; ArrangeOverride repeats the walk with the sizes wanted and hands out the slots. Both
 * start from the padding and read each side through GetDock.
 */
using Talmet.Quorin.Components.Imprex;

namespace Talmet.Quorin.Components.UI.Controls;

/// <summary>Panels that read their children's <see cref="DockPanel.DockProperty"/>.</summary>
public interface IDockPanel;

/// <summary>Docks its children one after another to the sides of what is still free; the last one may fill the rest.</summary>
[UnstyledMembers(nameof(Padding))]
public class DockPanel : PanelBase, IDockPanel
{
    private static readonly DockProperty View = new();

    [Stored]
    public BoolReactiveProperty LastChildFill { get; } = new(true);

    /// <summary>Read with the next layout; changing it asks for none.</summary>
    [Stored]
    public ThicknessReactiveProperty Padding { get; } = new(Thickness.RelativeZero);

    /// <summary>The top for elements that don't say.</summary>
    public static Dock GetDock(ILayoutable element) => element.GetProperty(static () => View)?.Value ?? Dock.Top;

    /// <summary>
    /// Stores a new property for each element, so the shared View that GetDock passes along isn't
    /// written to.
    /// </summary>
    public static void SetDock(UIElement element, Dock dock) => element.SetProperty(new DockProperty { Value = dock });

    protected override void InitializePropertyCore()
    {
        base.InitializePropertyCore();
        SubscribeToMeasure(LastChildFill);
    }

    /// <summary>
    /// A docked child uses up one direction only; in the other it must fit beside what is already
    /// taken. Without padding, a top child of 40 by 20 and then a left child of 30 by 50 give a
    /// width of max(40, 30) = 40 and a height of max(20 + 50, 20) = 70.
    /// </summary>
    protected override Size MeasureOverride(Size constraint, MeasureContext context)
    {
        var padding = Absolute(Padding, context.RenderValueBasis);
        var (takenWidth, takenHeight) = (padding.Left + padding.Right, padding.Top + padding.Bottom);
        var (width, height) = (0f, 0f);
        foreach (var child in InternalChildren)
        {
            child.Measure(new(Math.Max(0, constraint.Width - takenWidth), Math.Max(0, constraint.Height - takenHeight)), context);
            var desired = child.DesiredSize.Value;
            switch (GetDock(child))
            {
                case Dock.Top or Dock.Bottom:
                    width = Math.Max(width, takenWidth + desired.Width);
                    takenHeight += desired.Height;
                    break;
                case Dock.Left or Dock.Right:
                    height = Math.Max(height, takenHeight + desired.Height);
                    takenWidth += desired.Width;
                    break;
            }
        }

        // The taken sums count too, as side strips alone may need more width than any top or
        // bottom child, and likewise for the height.
        return new(Math.Max(width, takenWidth), Math.Max(height, takenHeight));
    }

    protected override Size ArrangeOverride(Size arrangeSize, ArrangeContext context)
    {
        var padding = Absolute(Padding, context.RenderValueBasis);
        var (left, top, right, bottom) = ((float)padding.Left, (float)padding.Top, (float)padding.Right, (float)padding.Bottom);
        // The index from which a child gets all that is left, whatever side it names; with
        // LastChildFill off no index reaches it.
        var docked = InternalChildren.Length - (LastChildFill.Value ? 1 : 0);
        for (var i = 0; i < InternalChildren.Length; i++)
        {
            var child = InternalChildren[i];
            var desired = child.DesiredSize.Value;
            // Starts as the whole free room; the cases below cut it down to a strip. With no side,
            // no case applies and the slot stays whole.
            var slot = new Rectangle(left, top, Math.Max(0, arrangeSize.Width - (right + left)), Math.Max(0, arrangeSize.Height - (bottom + top)));
            switch (i < docked ? GetDock(child) : (Dock?)null)
            {
                case Dock.Top:
                    top += desired.Height;
                    slot.Height = desired.Height;
                    break;
                case Dock.Bottom:
                    bottom += desired.Height;
                    // The bottom sum already includes this child and the padding: in a height of
                    // 300, a padding of 10 and a child of 50 make 60, so the strip starts at 240.
                    // If the strips need more than there is, it starts at 0.
                    slot.Y = Math.Max(0, arrangeSize.Height - bottom);
                    slot.Height = desired.Height;
                    break;
                case Dock.Left:
                    left += desired.Width;
                    slot.Width = desired.Width;
                    break;
                case Dock.Right:
                    right += desired.Width;
                    slot.X = Math.Max(0, arrangeSize.Width - right);
                    slot.Width = desired.Width;
                    break;
            }

            child.Arrange(slot, context);
        }

        return arrangeSize;
    }

    /// <summary>The side of a dock panel on which an element stands.</summary>
    public sealed class DockProperty : UIProperty<Dock>;
}
