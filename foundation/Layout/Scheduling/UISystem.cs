/*
 * Drives a layout from the root down in three steps: measure, arrange, then convert, each passed
 * on to the first child element. A changed screen size, changed children or an invalidation from
 * elsewhere only sets dirty flags here. The scheduler, with which the root registers when it is
 * initialized, finds those flags and calls the steps in that order. A root that becomes dirty
 * while a layout runs also queues itself for another turn.
 */
using Talmet.Quorin.Components.UI.Controls;
using Talmet.Quorin.Components.UI.Internal;

namespace Talmet.Quorin.Components.UI;

/// <summary>
/// The root of a layout tree, on the object of a canvas. Its first child element fills the screen; its own rectangle
/// is the canvas's and stays as it is.
/// </summary>
public class UISystem : UIElement
{
    private static readonly Logger Logger = new("TalUI." + nameof(UISystem));

    private UIElement? rootElement;
    private Size knownScreenSize;
    private bool isForceConvertRequested;

    /// <summary>The element that fills the screen.</summary>
    public UIElement? RootElement => IsAlive ? rootElement.Alive() ?? (rootElement = Transform.FirstChild<UIElement>()) : null;

    /// <summary>The screen without the bar that the device keeps for itself.</summary>
    public Size ScreenSize => new(UIScreen.Width, UIScreen.Height - NavigationBar.AndroidNavigationBarHeight.Value);

    public override Vector Offset => Vector.Zero;

    public override Vector LogicalScale => Vector.One;

    /// <summary>How long the steps of the last layout took.</summary>
    internal StepProfiler StepProfiler { get; } = new(false);

    internal bool IsLayoutDirty => MeasureDirty || ArrangeDirty || ConvertDirty;

    public override UISystem GetUISystem() => this;

    public void Measure()
    {
        // The scheduler calls both steps for a root that needs only one, so each step checks its
        // own flag.
        if (MeasureDirty)
        {
            Run(nameof(Measure), static system => system.Measure(system.ScreenSize, new(system.ScreenSize, false)));
        }
    }

    public void Arrange()
    {
        if (ArrangeDirty)
        {
            Run(nameof(Arrange), static system => system.Arrange(new(system.ScreenSize), new(system.ScreenSize, false)));
        }
    }

    public void Convert() => Run(nameof(Convert), static system => system.Convert(new(false, Vector.One)));

    public override void Convert(ConvertContext parentContext)
    {
        // Cleared first, so that what changes meanwhile gets another turn.
        ConvertDirty = false;
        // Leaving here keeps a pending force request, which then holds for the next convert that
        // reaches the root element.
        if (Visibility.Value == UI.Visibility.Collapsed || RootElement is not { } root)
        {
            return;
        }

        var force = parentContext.Force || isForceConvertRequested;
        // Cleared before the descent, so that a force requested during it survives for the next
        // turn.
        isForceConvertRequested = false;
        root.Convert(parentContext with { Force = force });
        if (RequirePublishAfterConvert)
        {
            // This step doesn't write the root's own rectangle, so the old and new values told to
            // observers are the same.
            var settings = RectTransformSettings.FromRectTransform(RectTransform);
            var (world, local) = (RectTransform.Position, RectTransform.LocalPosition);
            PublishAfterConvert(new(settings, settings, world, world, local, local));
        }
    }

    public override void InvalidateMeasure(InvalidateOptions options)
    {
        if (MeasureDirty && ArrangeDirty)
        {
            return;
        }

        // Queues only on the change from clean to dirty, so repeated calls don't add turns.
        // Outside a running layout the call does nothing, and the flags alone bring the root into
        // the next one.
        if (!MeasureDirty)
        {
            LayoutScheduler.Instance.RequeueMeasure(this);
        }

        MeasureDirty = ArrangeDirty = true;
    }

    public override void InvalidateConvert() => InvalidateConvert(false);

    /// <summary>Has the rectangles written again; if forced, also those that did not change.</summary>
    public void InvalidateConvert(bool requireForceConvert)
    {
        isForceConvertRequested |= requireForceConvert;
        if (!ConvertDirty)
        {
            ConvertDirty = true;
            LayoutScheduler.Instance.RequeueConvert(this);
        }
    }

    /// <summary>The lowest element that is still dirty, for messages.</summary>
    internal UIElement FindRestless()
    {
        UIElement found = this;
        // Goes down one level at a time to the first dirty child and stops where no child is
        // dirty. Children without an element don't match, and a dirty measure counts only with an
        // available size.
        while (found.Transform.Children.Select(child => child.GetComponent<UIElement>())
            .FirstOrDefault(child => child is { AvailableSize: not null, MeasureDirty: true } or { ConvertDirty: true }) is { } below)
        {
            found = below;
        }

        return found;
    }

    protected override void OnInitialize()
    {
        base.OnInitialize();
        LayoutScheduler.Instance.StartSchedule();
        LayoutScheduler.Instance.Register(this);
        if (GetComponent<CanvasScaler>() is { } scaler)
        {
            // Multiplies the value already there, so running this twice on one scaler would apply
            // the ratio twice.
            scaler.ReferencePixelsPerUnit *= UIScreen.PixelRatio;
        }

        BypassLayoutPolicies = true;
    }

    protected override void OnUpdate()
    {
        // Also notices the navigation bar: at a height of 1136, a bar growing from 0 to 96 leaves
        // 1040 and starts a new layout.
        if (knownScreenSize != ScreenSize)
        {
            knownScreenSize = ScreenSize;
            InvalidateMeasure(false);
        }
    }

    protected override void OnChildrenChanged()
    {
        if (!IsDisposed)
        {
            // The cached element would otherwise stay the root while alive, even if another child
            // now comes first.
            rootElement = null;
            InvalidateMeasure(false);
        }
    }

    protected override void Dispose(bool disposing)
    {
        LayoutScheduler.Instance.Unregister(this);
        base.Dispose(disposing);
    }

    protected override Size MeasureOverride(Size availableSize, MeasureContext context)
    {
        RootElement?.Measure(availableSize, context);
        return availableSize;
    }

    protected override Size ArrangeOverride(Size finalSize, ArrangeContext context)
    {
        RootElement?.Arrange(new(finalSize), context);
        return finalSize;
    }

    private void Run(string step, Action<UISystem> pass)
    {
        using var timed = StepProfiler.Start(step, this);
        try
        {
            pass(this);
        }
        catch (Exception exception)
        {
            // Logged and not passed on, so one failing root doesn't keep the scheduler from the
            // others.
            Logger.Exception(exception, this);
        }
    }
}
