/*
 * Scrolls content in a viewport with up to two bars, through a ScrollRect on the content host. The
 * visibility settings decide which axes scroll and which bars the ScrollRect knows. Measuring sets
 * the bars' handle sizes and from them decides which bars are shown; arranging relies on that
 * decision. Converting then applies the new rectangles and puts the scroll position back by way of
 * ScrollPlace, which needs the state from before. The parts are reached through properties that
 * find or make them first.
 */
using Talmet.Quorin.Components.UI.Controls.Primitives;
using Talmet.Quorin.Components.UI.Internal;

namespace Talmet.Quorin.Components.UI.Controls;

/// <summary>
/// Shows larger content through a viewport and lets the player scroll it. Its parts are child objects: a
/// <see cref="ScrollContentHost"/> with the content, and two <see cref="ScrollBarElement"/>s. Those that are missing are made.
/// </summary>
public class ScrollViewer : UIElement, IScrollHandler
{
    private const float HorizontalBarHeight = 1f / 71;
    private const float VerticalBarWidth = 1f / 40;

    private ScrollContentHost? contentHost;
    private ScrollBarElement? horizontalScrollBar;
    private ScrollBarElement? verticalScrollBar;
    /// <summary>
    /// The bars that take part in the layout. MeasureOverride alone sets this, and ArrangeOverride
    /// divides the room by it, so both passes agree.
    /// </summary>
    private (bool Horizontal, bool Vertical) shownBars;
    /// <summary>
    /// Set at the first activation, so that later ones leave the player's scroll position alone.
    /// </summary>
    private bool wasActive;

    [Stored]
    public ScrollBarVisibilityReactiveProperty HorizontalScrollBarVisibility { get; } = new(ScrollBarVisibility.Disabled);

    [Stored]
    public ScrollBarVisibilityReactiveProperty VerticalScrollBarVisibility { get; } = new(ScrollBarVisibility.Visible);

    [Stored]
    public HorizontalScrollKeepType HorizontalScrollKeepType { get; set; } = HorizontalScrollKeepType.KeepPixelsFromLeft;

    [Stored]
    public VerticalScrollKeepType VerticalScrollKeepType { get; set; } = VerticalScrollKeepType.KeepPixelsFromTop;

    [Stored]
    public HorizontalPositionType HorizontalInitialPositionType { get; set; }

    [Stored]
    public VerticalPositionType VerticalInitialPositionType { get; set; }

    /// <summary>Whether the bars lie over the content or have room of their own beside it.</summary>
    [Stored]
    public bool ScrollBarsOnContentHost { get; set; } = true;

    /// <summary>
    /// Goes through InitializeComponent at each access, so a part that is no longer alive is
    /// replaced and the result isn't null.
    /// </summary>
    public ScrollContentHost ContentHost
    {
        get
        {
            InitializeComponent();
            return contentHost!;
        }
    }

    public ScrollBarElement HorizontalScrollBar
    {
        get
        {
            InitializeComponent();
            return horizontalScrollBar!;
        }
    }

    public ScrollBarElement VerticalScrollBar
    {
        get
        {
            InitializeComponent();
            return verticalScrollBar!;
        }
    }

    private bool ShouldHorizontalScrollBarVisible => IsBarNeeded(HorizontalScrollBarVisibility.Value, HorizontalScrollBar);

    private bool ShouldVerticalScrollBarVisible => IsBarNeeded(VerticalScrollBarVisibility.Value, VerticalScrollBar);

    /// <summary>
    /// Normalized positions run from left to right and from bottom to top, which is why Top is 1
    /// and Left is 0.
    /// </summary>
    private Vector2 InitialPosition => new(
        HorizontalInitialPositionType switch
        {
            HorizontalPositionType.Left => 0,
            HorizontalPositionType.Right => 1,
            _ => 0.5f,
        },
        VerticalInitialPositionType switch
        {
            VerticalPositionType.Top => 1,
            VerticalPositionType.Bottom => 0,
            _ => 0.5f,
        });

    /// <summary>Finds or makes the parts.</summary>
    public void InitializeComponent()
    {
        if (contentHost.Alive() is null)
        {
            contentHost = Transform.FirstChild<ScrollContentHost>() ?? CreateHost();
            contentHost.Transform.SetAsFirstSibling();
        }

        horizontalScrollBar = horizontalScrollBar.Alive() ?? FindBar(Orientation.Horizontal) ?? CreateBar(Orientation.Horizontal);
        verticalScrollBar = verticalScrollBar.Alive() ?? FindBar(Orientation.Vertical) ?? CreateBar(Orientation.Vertical);
    }

    /// <summary>Shows the part that is to be seen first. Unless forced, only a position that nobody has touched yet changes.</summary>
    public void ResetScrollPosition(bool forceUpdate = false)
    {
        var scroll = ContentHost.ScrollRect;
        // Zero on both axes, the lower left corner, counts as untouched, and only while a bar
        // known to the ScrollRect is active.
        if (forceUpdate
            || (scroll.NormalizedPosition == Vector2.Zero && (IsActive(scroll.HorizontalScrollbar) || IsActive(scroll.VerticalScrollbar))))
        {
            scroll.NormalizedPosition = InitialPosition;
        }

        // A bar that is null or no longer alive gives null before the comparison and so counts as
        // inactive.
        static bool IsActive(Scrollbar? bar) => bar.Alive()?.SceneObject.ActiveInHierarchy == true;
    }

    /// <summary>The wheel also works over a bar that stands beside the content.</summary>
    public void OnScroll(PointerEventData data) => ContentHost.ScrollRect.OnScroll(data);

    /// <summary>
    /// Converts the host between two readings of the content's state, so that a changed layout
    /// doesn't shift what the player sees. If neither host nor content is dirty and nothing is
    /// forced, there is no place to restore.
    /// </summary>
    public override void ConvertForChildren(ConvertContext parentContext)
    {
        var context = parentContext with { ParentScale = Scale.Value };
        if (ContentHost.Content is { } content && (context.Force || ContentHost.ConvertDirty || content.ConvertDirty))
        {
            var scroll = ContentHost.ScrollRect;
            // These have to be read before the host is converted, since that changes the
            // rectangles they come from.
            var (position, hidden, place) = (scroll.NormalizedPosition, FindHidden(content), content.RectTransform.AnchoredPosition);
            ContentHost.Convert(context);
            KeepPlace(new(position.X, hidden.X), new(position.Y, hidden.Y), FindHidden(content));
            // Comes after KeepPlace, so the difference covers both the move by the layout and the
            // one by the restored position.
            scroll.MoveHold(content.RectTransform.AnchoredPosition - place);
        }
        else
        {
            ContentHost.Convert(context);
        }

        HorizontalScrollBar.Convert(context);
        VerticalScrollBar.Convert(context);
    }

    protected override void InitializePropertyCore()
    {
        base.InitializePropertyCore();
        SubscribeToMeasure(HorizontalScrollBarVisibility);
        SubscribeToMeasure(VerticalScrollBarVisibility);
        LifetimeDisposables.Add(HorizontalScrollBarVisibility.Subscribe(visibility =>
        {
            // The axis scrolls with every value but Disabled. Whether it has a bar is a separate
            // matter, decided by Show.
            ContentHost.ScrollRect.Horizontal = visibility != ScrollBarVisibility.Disabled;
            ContentHost.ScrollRect.HorizontalScrollbar = Show(HorizontalScrollBar, visibility);
        }));
        LifetimeDisposables.Add(VerticalScrollBarVisibility.Subscribe(visibility =>
        {
            ContentHost.ScrollRect.Vertical = visibility != ScrollBarVisibility.Disabled;
            ContentHost.ScrollRect.VerticalScrollbar = Show(VerticalScrollBar, visibility);
        }));
        ResetScrollPosition();
    }

    protected override void OnActivate()
    {
        base.OnActivate();
        if (!wasActive)
        {
            wasActive = true;
            // Forced, because the initial position should apply here whatever the present one is.
            ResetScrollPosition(true);
        }
    }

    /// <summary>Automatic bars come and go with what there is to scroll, which is only known when the content is measured.</summary>
    protected override Size MeasureOverride(Size constraint, MeasureContext context)
    {
        // The first pass uses the bars of the former layout and refreshes the handle sizes, on
        // which the need for automatic bars depends. If the need has changed, a second pass
        // measures with the new bars. There is no third, so a bar that makes itself needless by
        // taking room can't cause an endless loop.
        var size = MeasureWithBars(constraint, context);
        if (shownBars != (ShouldHorizontalScrollBarVisible, ShouldVerticalScrollBarVisible))
        {
            shownBars = (ShouldHorizontalScrollBarVisible, ShouldVerticalScrollBarVisible);
            size = MeasureWithBars(constraint, context);
        }

        return size;
    }

    protected override Size ArrangeOverride(Size arrangeSize, ArrangeContext context)
    {
        var height = shownBars.Horizontal ? HorizontalScrollBar.DesiredSize.Value.Height : 0;
        var width = shownBars.Vertical ? VerticalScrollBar.DesiredSize.Value.Width : 0;
        var (isOnTop, isOnLeft) = (HorizontalScrollBar.Dock == Dock.Top, VerticalScrollBar.Dock == Dock.Left);
        // The bars leave each other's room free even when they lie over the content. In 400 by
        // 300, with a bar 10 wide at the right and one 4 high at the bottom, the inner size is 390
        // by 296, and the right bar starts at 390 and is 296 high.
        var inner = new Size(Math.Max(0, arrangeSize.Width - width), Math.Max(0, arrangeSize.Height - height));

        // A bar that isn't shown gets an empty rectangle. This is how an automatic bar disappears,
        // since Show leaves it visible.
        HorizontalScrollBar.Arrange(shownBars.Horizontal ? new(0, isOnTop ? 0 : inner.Height, inner.Width, height) : default, context);
        VerticalScrollBar.Arrange(shownBars.Vertical ? new(isOnLeft ? 0 : inner.Width, 0, width, inner.Height) : default, context);
        // Bars over the content leave the host the whole size; otherwise it gets the inner one,
        // moved on by a bar docked at the left or top.
        ContentHost.Arrange(
            ScrollBarsOnContentHost ? new(arrangeSize) : new(new(isOnLeft ? width : 0, isOnTop ? height : 0), inner),
            context);
        return arrangeSize;
    }

    /// <summary>Switches the bar on or off. The scroll view only gets to know a bar that is shown, since it switches on the ones it knows.</summary>
    private static Scrollbar? Show(ScrollBarElement bar, ScrollBarVisibility visibility)
    {
        var isShown = visibility is ScrollBarVisibility.Visible or ScrollBarVisibility.Auto;
        bar.Visibility.Value = isShown ? UI.Visibility.Visible : UI.Visibility.Collapsed;
        return isShown ? bar.Source : null;
    }

    /// <summary>
    /// An automatic bar is needed once less than 99 percent can be seen, so tiny differences don't
    /// bring it up: 300 of 302 is about 0.993 and shows none, 300 of 600 is 0.5 and does. The
    /// handle size must be fresh from MeasureWithBars.
    /// </summary>
    private static bool IsBarNeeded(ScrollBarVisibility visibility, ScrollBarElement bar) =>
        visibility == ScrollBarVisibility.Visible || (visibility == ScrollBarVisibility.Auto && bar.Source.Size < 0.99f);

    /// <summary>Lets each bar's handle tell how much of the content can be seen.</summary>
    private Size MeasureWithBars(Size constraint, MeasureContext context)
    {
        HorizontalScrollBar.Measure(shownBars.Horizontal ? constraint : Size.Zero, context);
        VerticalScrollBar.Measure(shownBars.Vertical ? constraint : Size.Zero, context);
        // Only bars beside the content take room from it; for bars that lie over it both values
        // stay 0, here and in the result.
        var height = shownBars.Horizontal && !ScrollBarsOnContentHost ? HorizontalScrollBar.DesiredSize.Value.Height : 0;
        var width = shownBars.Vertical && !ScrollBarsOnContentHost ? VerticalScrollBar.DesiredSize.Value.Width : 0;

        var room = new Size(Math.Max(0, constraint.Width - width), Math.Max(0, constraint.Height - height));
        ContentHost.Measure(room, context);
        var content = ContentHost.DesiredSize.Value;
        // The handles go by the unclipped size where there is one, as the desired size may not
        // tell how much lies outside the room.
        var whole = ContentHost.UnclippedDesiredSize ?? content;
        // A room of 300 for content of 1200 gives a handle of 0.25. Content that fits gives 1, and
        // as the division only happens when the content is larger than a room of at least 0, it
        // never divides by zero.
        HorizontalScrollBar.Source.Size = whole.Width > room.Width ? room.Width / whole.Width : 1;
        VerticalScrollBar.Source.Size = whole.Height > room.Height ? room.Height / whole.Height : 1;
        return new(width + content.Width, height + content.Height);
    }

    private ScrollContentHost CreateHost()
    {
        var host = Create<ScrollContentHost>(SceneObject, "Scroll content host");
        Create<StackPanel>(host.SceneObject, "StackPanel");
        return host;
    }

    private ScrollBarElement? FindBar(Orientation orientation)
    {
        // Looks only at direct children, and the first bar with the orientation wins. The
        // orientation comes from the direction of its Scrollbar.
        foreach (var child in Transform.Children)
        {
            if (child.GetComponent<ScrollBarElement>() is { } bar && bar.Orientation == orientation)
            {
                return bar;
            }
        }

        return null;
    }

    private ScrollBarElement CreateBar(Orientation orientation)
    {
        var bar = Create<ScrollBarElement>(SceneObject, $"Scroll bar ({orientation})");
        bar.Orientation = orientation;
        if (orientation == Orientation.Horizontal)
        {
            (bar.Height.Value, bar.Dock) = (new(HorizontalBarHeight, true), Dock.Bottom);
        }
        else
        {
            (bar.Width.Value, bar.Dock) = (new(VerticalBarWidth, true), Dock.Right);
        }

        bar.InitializeComponent();
        // A full handle means that there is nothing to scroll, so an automatic bar counts as not
        // needed until the content is measured.
        bar.Source.Size = 1;
        return bar;
    }

    /// <summary>
    /// The pixels by which the content exceeds the viewport, for each axis: 1200 in 300 hides 900.
    /// Smaller content gives 0 instead of a negative number, which ScrollPlace takes as nothing to
    /// scroll.
    /// </summary>
    private Vector2 FindHidden(UIElement content) =>
        Vector2.Max(content.RectTransform.SizeDelta - ContentHost.RectTransform.SizeDelta, Vector2.Zero);

    /// <summary>Brings the content back to where it was scrolled, as far as the keep types say.</summary>
    private void KeepPlace(ScrollPlace formerX, ScrollPlace formerY, Vector2 hidden)
    {
        var scroll = ContentHost.ScrollRect;
        // The cast relies on HorizontalScrollKeepType and ScrollKeep listing their values in the
        // same order; moving one in either breaks it. Keep answers null if the type is None or
        // nothing is hidden now, and the position then stays untouched.
        if (HorizontalScrollBarVisibility.Value != ScrollBarVisibility.Disabled
            && formerX.Keep((ScrollKeep)HorizontalScrollKeepType, InitialPosition.X, hidden.X) is { } x)
        {
            scroll.HorizontalNormalizedPosition = x;
        }

        // Top and bottom are swapped first, as the top is the end of the axis. At position 0.8
        // with 900 hidden, 180 pixels lie above; if 1800 become hidden, keeping the top gives 1 -
        // 0.2 * 900 / 1800 = 0.9, again 180 pixels.
        if (VerticalScrollBarVisibility.Value != ScrollBarVisibility.Disabled
            && formerY.Keep(UpwardsOf(VerticalScrollKeepType), InitialPosition.Y, hidden.Y) is { } y)
        {
            scroll.VerticalNormalizedPosition = y;
        }
    }

    /// <summary>Positions count from the bottom up.</summary>
    private static ScrollKeep UpwardsOf(VerticalScrollKeepType keep) => keep switch
    {
        VerticalScrollKeepType.KeepPixelsFromTop => ScrollKeep.PixelsFromEnd,
        VerticalScrollKeepType.KeepPixelsFromBottom => ScrollKeep.PixelsFromStart,
        _ => (ScrollKeep)keep,
    };
}
