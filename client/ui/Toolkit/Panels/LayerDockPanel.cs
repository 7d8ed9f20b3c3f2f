/*
 * Arranges children as strips along the sides of a shared free rectangle, in the order of the
 * children. A strip is cut from that rectangle for each docked child, but the rectangle shrinks
 * only if the KeepSpace flag of the child's side is set; otherwise the next child is cut from the
 * same space and may cover it. Measuring keeps the same account with two running totals, so both
 * passes must agree on KeepsSpace.
 */
namespace Solvane.Quorin.Features.UI;

/// <summary>
/// Docks its children to its sides, one over the other. Only at the sides that keep their space do later children
/// stand beside the earlier ones.
/// </summary>
public class LayerDockPanel : PanelBase, IDockPanel
{
    /// <summary>Whether the first child lies below all others over the whole panel.</summary>
    [Stored]
    public BoolReactiveProperty FirstChildFill { get; } = new();

    [Stored]
    public BoolReactiveProperty KeepSpaceDockTop { get; } = new();

    [Stored]
    public BoolReactiveProperty KeepSpaceDockBottom { get; } = new();

    [Stored]
    public BoolReactiveProperty KeepSpaceDockLeft { get; } = new();

    [Stored]
    public BoolReactiveProperty KeepSpaceDockRight { get; } = new();

    /// <summary>
    /// The side is stored through DockPanel, so a child's dock reads the same from either panel
    /// type.
    /// </summary>
    public static void SetDock(UIElement element, Dock dock) => DockPanel.SetDock(element, dock);

    public static Dock GetDock(UIElement element) => DockPanel.GetDock(element);

    protected override void InitializePropertyCore()
    {
        base.InitializePropertyCore();
        SubscribeToMeasure(FirstChildFill);
        SubscribeToMeasure(KeepSpaceDockTop);
        SubscribeToMeasure(KeepSpaceDockBottom);
        SubscribeToMeasure(KeepSpaceDockLeft);
        SubscribeToMeasure(KeepSpaceDockRight);
    }

    protected override Size MeasureOverride(Size constraint, MeasureContext context)
    {
        var (width, height, takenWidth, takenHeight) = (0f, 0f, 0f, 0f);
        foreach (var child in InternalChildren)
        {
            // A child is offered only what earlier space-keeping children left, never less than
            // zero. If a child 100 wide keeps space on the left of 400, the next is offered 300;
            // should it want 250, the panel needs 350.
            child.Measure(new(Math.Max(0, constraint.Width - takenWidth), Math.Max(0, constraint.Height - takenHeight)), context);
            var desired = child.DesiredSize.Value;
            (width, height) = (Math.Max(width, takenWidth + desired.Width), Math.Max(height, takenHeight + desired.Height));
            if (KeepsSpace(child))
            {
                // Left and right strips use up width, top and bottom ones height.
                var isAcross = GetDock(child) is Dock.Left or Dock.Right;
                (takenWidth, takenHeight) = isAcross ? (takenWidth + desired.Width, takenHeight) : (takenWidth, takenHeight + desired.Height);
            }
        }

        return new(width, height);
    }

    protected override Size ArrangeOverride(Size arrangeSize, ArrangeContext context)
    {
        var free = new Rectangle(arrangeSize);
        foreach (var child in InternalChildren)
        {
            // The background ignores its dock side and gets the whole panel, leaving the free
            // rectangle untouched for the others.
            if (IsBackground(child))
            {
                child.Arrange(new(arrangeSize), context);
                continue;
            }

            var (slot, rest) = Cut(free, GetDock(child), child.DesiredSize.Value);
            child.Arrange(slot, context);
            free = KeepsSpace(child) ? rest : free;
        }

        return arrangeSize;
    }

    /// <summary>Takes a strip off one side.</summary>
    private static (Rectangle Slot, Rectangle Remaining) Cut(Rectangle free, Dock side, Size desired)
    {
        // Limited to the free space, so that the remainder can't become negative. With 400 free
        // from x = 0, a child 100 wide docked right gets x = 300 and leaves 300; its height is all
        // of the free height, whatever it wants.
        var (width, height) = (Math.Min(desired.Width, free.Width), Math.Min(desired.Height, free.Height));
        return side switch
        {
            Dock.Left => (new(free.X, free.Y, width, free.Height), new(free.X + width, free.Y, free.Width - width, free.Height)),
            Dock.Right => (new(free.X + free.Width - width, free.Y, width, free.Height), new(free.X, free.Y, free.Width - width, free.Height)),
            Dock.Bottom => (new(free.X, free.Y + free.Height - height, free.Width, height), new(free.X, free.Y, free.Width, free.Height - height)),
            _ => (new(free.X, free.Y, free.Width, height), new(free.X, free.Y + height, free.Width, free.Height - height)),
        };
    }

    private bool IsBackground(UIElement child) => FirstChildFill.Value && child == InternalChildren[0];

    /// <summary>
    /// The background never keeps space, whatever the flag of its side says. Top is the fallback
    /// here as in Cut, so the two must change together.
    /// </summary>
    private bool KeepsSpace(UIElement child) => !IsBackground(child) && GetDock(child) switch
    {
        Dock.Left => KeepSpaceDockLeft.Value,
        Dock.Right => KeepSpaceDockRight.Value,
        Dock.Bottom => KeepSpaceDockBottom.Value,
        _ => KeepSpaceDockTop.Value,
    };
}
