/*
 * Raises a target element above the rest of the UI by adding a canvas and a raycaster to the
 * target's own object, which keeps its parent, while this container follows the target's offset
 * and size. A new target, a change of Swapped and activation lead to UpdateState, which undoes the
 * old lift, follows the target once and lifts it if Swapped is set. During a lift, the container
 * follows again after each conversion of the target's UI system. Deactivation and the end of the
 * lifetime go straight to RestoreElement.
 */
using Talmet.Quorin.Components.Imprex;

namespace Solvane.Quorin.Features.UI.Controls;

/// <summary>Lifts an element of another layout above everything, for as long as it is asked to, and lays its content around it.</summary>
[UnstyledMembers(nameof(BlockInteraction))]
public class SwapContainerElement : FollowerBase
{
    private const string LiftedLayer = "TutorialUI";

    private readonly SerialDisposable _convertWatchDisposable = new();
    private Canvas? _attachedCanvas;
    private GraphicRaycaster? _attachedGraphicRaycaster;
    private Subject<RectTransformSettings>? _subjectOnAfterConverted;

    /// <summary>What placeholders follow instead of this container.</summary>
    [Stored]
    public UIElement? TemporaryElement { get; private set; }

    [Stored]
    public UIElement? TargetElement
    {
        get;
        set
        {
            // Null clears the target even when TemporaryElement is null too. Other values are
            // ignored if they are the current target or TemporaryElement.
            if (value != field && (value is null || value != TemporaryElement))
            {
                RestoreElement();
                field = value;
                UpdateState();
            }
        }
    }

    /// <summary>Whether the element is lifted.</summary>
    [Stored]
    public BoolReactiveProperty Swapped { get; } = new();

    /// <summary>Whether the lifted element ignores the player's fingers.</summary>
    [Stored]
    public BoolReactiveProperty BlockInteraction { get; } = new();

    private protected override UIElement? Surrounded => TargetElement.Alive();

    private protected override bool ContentTakesMargin => true;

    /// <summary>Where the container is, each time the layout has placed it.</summary>
    public IObservable<RectTransformSettings> OnAfterConvertedAsObservable() => _subjectOnAfterConverted ??= new();

    /// <summary>Puts the element down and lifts it again if that is still wanted.</summary>
    public void UpdateState()
    {
        RestoreElement();
        if (TargetElement.Alive() is { } target && IsActiveAndEnabled)
        {
            Follow(target);
            if (Swapped.Value)
            {
                SwapElement(target);
            }
        }
    }

    protected override void InitializePropertyCore()
    {
        base.InitializePropertyCore();
        Swapped.Subscribe(_ => UpdateState()).AddTo(LifetimeDisposables);
        // Reaches only a raycaster that is attached at the moment; SwapElement reads the value
        // itself for one added later.
        BlockInteraction.Subscribe(isBlocked => _attachedGraphicRaycaster.Alive()?.enabled = !isBlocked).AddTo(LifetimeDisposables);
        Disposable.Create(RestoreElement).AddTo(LifetimeDisposables);
    }

    protected override void OnActivate()
    {
        base.OnActivate();
        UpdateState();
    }

    protected override void OnDeactivate()
    {
        base.OnDeactivate();
        RestoreElement();
    }

    protected override RectTransformSettings ConvertOverride(ConvertContext parentContext)
    {
        var settings = base.ConvertOverride(parentContext);
        _subjectOnAfterConverted?.OnNext(settings);
        return settings;
    }

    private void SwapElement(UIElement target)
    {
        _attachedCanvas = target.SceneObject.AddComponent(typeof(Canvas)) as Canvas;
        _attachedGraphicRaycaster = target.AddComponent<GraphicRaycaster>();
        _attachedGraphicRaycaster.enabled = !BlockInteraction.Value;
        if (_attachedCanvas is { } canvas)
        {
            canvas.OverrideSorting = true;
            // One above the canvas of this container's UI system, so 5 gives 6; without such a
            // canvas the order is 1.
            canvas.SortingOrder = (GetUISystem()?.GetComponent<Canvas>()?.SortingOrder ?? 0) + 1;
            canvas.SortingLayerName = LiftedLayer;
        }

        _convertWatchDisposable.Disposable = target.GetUISystem()?.AfterConvertAsObservable().Subscribe(_ => Follow(target));
    }

    private void Follow(UIElement target)
    {
        // Asks for a new measure only if the offset or size changed, because this runs after each
        // conversion and would otherwise keep the layout busy.
        if (UpdateOffsetAndSize(target))
        {
            InvalidateMeasure();
        }
    }

    private void RestoreElement()
    {
        _convertWatchDisposable.Disposable = null;
        Remove(ref _attachedGraphicRaycaster);
        Remove(ref _attachedCanvas);
    }

    private static void Remove<T>(ref T? attached)
        where T : Component
    {
        if (attached.Alive() is { } component)
        {
            // Destroyed at once because UpdateState can add the same kinds of component to the
            // same object within the same call, and a deferred removal would leave the old ones
            // beside them.
            EngineObject.DestroyImmediate(component);
        }

        attached = null;
    }
}
