/*
 * Keeps a scrolling list in step with its collection and shows only the items near the view.
 * Initialize wires scrolling, dragging and collection changes to OnMoved and OnChanged, which
 * suspend layout conversion or scrolling according to the method in force. OnUpdate then lifts the
 * suspension after a few frames and works out anew which items are visible. Until Initialize has
 * run, enabling, disabling and updating do nothing here.
 */
namespace Solvane.Quorin.Features.UI.Controls;

/// <summary>How a list answers while it moves or changes.</summary>
public enum ContentApplyMethod
{
    ApplyImmediate,

    /// <summary>New places are shown only once the list rests.</summary>
    ApplyLazy,

    /// <summary>A change under the finger stops the scrolling for a moment.</summary>
    StopScroll,
}

/// <summary>Shows a short list that scrolls up and down, one item for each model, and draws only those near the view.</summary>
public abstract class AdaptiveCollectionPresenterBase<T, TSceneShared> : SolvaneCollectionPresenterBase<T, TSceneShared>
{
    /// <summary>So many frames after the last movement a list rests.</summary>
    private const int RestFrames = 3;

    private readonly ReactiveProperty<bool> _isScrollable = new(true);
    /// <summary>
    /// The method in force, which may differ from the ContentApplyMethod property: it is
    /// ApplyImmediate while the list is switched off.
    /// </summary>
    private ContentApplyMethod appliedMethod;
    private bool isInitialized;
    private bool isDragging;
    /// <summary>
    /// The frame of the last movement under ApplyLazy, or of the last change under StopScroll.
    /// </summary>
    private int _suspendStartFrame;

    [Stored]
    public ScrollViewer ScrollViewer { get; set; } = null!;

    /// <summary>How far above and below the view items are drawn.</summary>
    [Stored]
    [LengthOption(Orientation.Vertical, allowNaN: false, allowInfinity: false)]
    public Length ExtendedVisibleAreaSize { get; set; } = Length.RelativeZero;

    /// <summary>In force from the next time that the list is switched on.</summary>
    [Stored]
    public ContentApplyMethod ContentApplyMethod { get; set; }

    public IReadOnlyReactiveProperty<bool> IsScrollable => _isScrollable;

    private ScrollRect ScrollRect => ScrollViewer.ContentHost.ScrollRect;

    private float ViewPortLength => ScrollViewer.ContentHost.RenderSize.Value.Height;

    public override void Initialize(IReadOnlyReactiveCollection<T> argument, TSceneShared sceneShared)
    {
        base.Initialize(argument, sceneShared);
        // Must be set before OnContentApplyMethodChanged is called below, which otherwise returns
        // without doing anything.
        isInitialized = true;
        _isScrollable.Subscribe(isScrollable => ScrollRect.Vertical = isScrollable).AddTo(LifetimeDisposables);
        ScrollRect.On(UIEvents.BeginDrag).Subscribe(_ => isDragging = true).AddTo(LifetimeDisposables);
        ScrollRect.On(UIEvents.EndDrag).Subscribe(_ => isDragging = false).AddTo(LifetimeDisposables);
        // Watching isDragging too makes letting go count as a movement, so the wait for rest
        // starts over when the finger leaves.
        Observable.EveryChange(() => (ScrollRect.VerticalNormalizedPosition, isDragging)).Subscribe(_ => OnMoved()).AddTo(LifetimeDisposables);
        Observable.Merge(
            argument.ObserveReset(),
            argument.ObserveAdd().ToUnit(),
            argument.ObserveRemove().ToUnit(),
            argument.ObserveReplace().ToUnit(),
            argument.ObserveMove().ToUnit()).Subscribe(_ => OnChanged()).AddTo(LifetimeDisposables);
        AdjustVisibility();
        OnContentApplyMethodChanged(ContentApplyMethod);
    }

    protected override void OnComponentEnabled()
    {
        base.OnComponentEnabled();
        OnContentApplyMethodChanged(ContentApplyMethod);
    }

    protected override void OnComponentDisabled()
    {
        base.OnComponentDisabled();
        // Lifts any suspension, since OnUpdate won't be there to do it while the list is off.
        OnContentApplyMethodChanged(ContentApplyMethod.ApplyImmediate);
    }

    protected override void OnUpdate()
    {
        if (!isInitialized)
        {
            return;
        }

        AdjustVisibility();
        var frames = Time.FrameCount - _suspendStartFrame;
        // A movement in frame 100 is applied in frame 104 at the earliest. A finger that holds the
        // list still keeps it suspended for as long as the drag lasts.
        if (appliedMethod == ContentApplyMethod.ApplyLazy && !isDragging && frames > RestFrames)
        {
            SuspendConvert(false);
        }
        else if (frames > 1)
        {
            // Scrolling stopped by a change in frame 100 is allowed again in frame 102.
            _isScrollable.Value = true;
        }
    }

    private void OnContentApplyMethodChanged(ContentApplyMethod applyMethod)
    {
        if (isInitialized)
        {
            appliedMethod = applyMethod;
            _isScrollable.Value = true;
            // Clears what the former method left behind; OnMoved then suspends again at once if
            // the new one is ApplyLazy.
            SuspendConvert(false);
            OnMoved();
        }
    }

    private void OnMoved()
    {
        if (appliedMethod == ContentApplyMethod.ApplyLazy)
        {
            SuspendConvert(true);
            _suspendStartFrame = Time.FrameCount;
        }
    }

    private void OnChanged()
    {
        // A list that fits into its view has nothing to scroll, so it isn't stopped.
        if (appliedMethod == ContentApplyMethod.StopScroll && ViewPortLength < Panel.RectTransform.Size.Y)
        {
            // Brings a list pulled past its end back into range before scrolling stops, so that it
            // doesn't halt there.
            ScrollRect.VerticalNormalizedPosition = Math.Clamp(ScrollRect.VerticalNormalizedPosition, 0, 1);
            _isScrollable.Value = false;
            _suspendStartFrame = Time.FrameCount;
        }
    }

    private void SuspendConvert(bool isSuspended) => Panel.IsSuspendedConvert = ScrollViewer.IsSuspendedConvert = isSuspended;

    private void AdjustVisibility()
    {
        var margin = ExtendedVisibleAreaSize.ToAbsoluteHeight();
        // The normalized position is 1 at the top and 0 at the bottom. With content of 1000, a
        // view of 400, position 0.5 and a margin of 50, top is 600 * 0.5 - 50 = 250 and bottom is
        // 250 + 400 + 100 = 750.
        var top = ((Panel.RectTransform.Size.Y - ViewPortLength) * (1 - ScrollRect.VerticalNormalizedPosition)) - margin;
        var bottom = top + ViewPortLength + (2 * margin);
        foreach (var item in Panel.InternalChildren)
        {
            var start = item.Offset.Y;
            // An item that only touches the edge counts as visible. In the example, one from 200
            // to 260 is shown and one that starts at 760 is not.
            var isVisible = start + item.RectTransform.Size.Y >= top && start <= bottom;
            item.ShowInPlace(isVisible);
        }
    }
}

/// <inheritdoc/>
public abstract class LazyCollectionPresenterBase<T> : AdaptiveCollectionPresenterBase<T, SceneSharedParameters>;
