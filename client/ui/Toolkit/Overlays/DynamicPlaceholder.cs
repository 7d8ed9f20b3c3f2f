/*
 * Lays its content around TargetElement, or around the stand of a swap container, by the offset
 * and size that FollowerBase notes. Each measure notes them anew. Between measures, two
 * subscriptions tied to the target do so after conversions, and only a change leads to another
 * measure.
 */
namespace Solvane.Quorin.Features.UI.Controls;

/// <summary>Keeps its content around another element, wherever the layout moves that.</summary>
public class DynamicPlaceholder : FollowerBase
{
    private readonly SerialDisposable _relocationDisposable = new();
    private readonly SerialDisposable _watchingDisposable = new();

    [Stored]
    public UIElement? TargetElement
    {
        get;
        set
        {
            field = value;
            WatchForConvert();
            InvalidateMeasure();
        }
    }

    private protected override UIElement? Surrounded => Content is null ? null : Followed;

    /// <summary>
    /// An element 100 wide with margins of 10 has its content measured at 100, while this control
    /// asks for 120.
    /// </summary>
    private protected override bool ContentTakesMargin => false;

    /// <summary>A container may name an element that stands for what it lifts.</summary>
    private UIElement? Followed => TargetElement.Alive() is SwapContainerElement { TemporaryElement: { IsAlive: true } stand } ? stand : TargetElement.Alive();

    protected override void InitializePropertyCore()
    {
        base.InitializePropertyCore();
        _relocationDisposable.AddTo(LifetimeDisposables);
        _watchingDisposable.AddTo(LifetimeDisposables);
        WatchForConvert();
    }

    protected override Size MeasureOverride(Size constraint, MeasureContext context)
    {
        if (Followed is { } element)
        {
            UpdateOffsetAndSize(element);
        }

        return base.MeasureOverride(constraint, context);
    }

    /// <summary>
    /// GetOffset climbs on from what this returns, so a placeholder or container counts as lying
    /// where its target does.
    /// </summary>
    private protected override UIElement Resolve(UIElement element) => element switch
    {
        DynamicPlaceholder { TargetElement: { IsAlive: true } target } => target,
        SwapContainerElement { TargetElement: { IsAlive: true } target } => target,
        _ => base.Resolve(element),
    };

    private void WatchForConvert()
    {
        var target = TargetElement.Alive();
        // Each assignment disposes the former subscription, so a null target just ends the
        // watching.
        _watchingDisposable.Disposable = (target as SwapContainerElement)?.OnAfterConvertedAsObservable().Subscribe(_ => Relocate());
        _relocationDisposable.Disposable = target?.GetUISystem()?.AfterConvertAsObservable().Subscribe(_ => Relocate());
        target?.InvalidateConvert();
    }

    private void Relocate()
    {
        // Without this check, a measure that leads to a conversion could call for the next measure
        // without end.
        if (Followed is { } element && UpdateOffsetAndSize(element))
        {
            InvalidateMeasure();
        }
    }
}
