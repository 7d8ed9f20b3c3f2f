/*
 * Reserves layout space for an effect and rescales the element's first child so that the scale of
 * the layout root is cancelled out. Measuring relies on the stored width and height alone, while
 * UpdateTargetScale sets the child's scale and, if asked, its sorting order. That method runs on
 * activation, on every update while active and whenever the layout converts the element. The parts
 * it needs are looked up together by FindParts on first read and kept until a change of parent,
 * children or AdjustSortingOrder clears isKnown.
 */
using Solvane.Quorin.Features.Effect;
using Talmet.Quorin.Components.Imprex;

namespace Solvane.Quorin.Features.UI.Controls;

/// <summary>
/// Keeps room in a layout for an effect, its first child, which keeps its size in the world however the canvas is scaled.
/// </summary>
[UnstyledMembers(nameof(Target), nameof(CanvasTransform), nameof(EffectController))]
public class EffectHolderElement : UIElement
{
    /// <summary>
    /// False makes the next read of Target, CanvasTransform or EffectController look up all three
    /// again. It is true even when nothing was found, so an empty holder doesn't search on every
    /// update.
    /// </summary>
    private bool isKnown;

    /// <summary>The width that the effect was made for.</summary>
    [Stored]
    public Length EffectWidth { get; set; } = Length.FromAbsolute(0);

    [Stored]
    public Length EffectHeight { get; set; } = Length.FromAbsolute(0);

    /// <summary>Which side of the room decides over the size.</summary>
    [Stored]
    public ImageScalingMode ScalingMode { get; set; } = ImageScalingMode.Height;

    /// <summary>Whether the effect lies over the canvas.</summary>
    [Stored]
    public bool AdjustSortingOrder
    {
        get;
        set => (field, isKnown) = (value, false);
    }

    /// <summary>How far over it.</summary>
    [Stored]
    public int AdjustSortingOrderOffset { get; set; } = 1;

    /// <summary>Makes the effect larger or smaller.</summary>
    [Stored]
    public Vector2 BaseScale { get; set; } = Vector2.One;

    /// <summary>The effect; none if there is no child.</summary>
    public SceneObject? Target
    {
        get
        {
            FindParts();
            return field.Alive();
        }

        private set;
    }

    /// <summary>That of the layout's root.</summary>
    public Transform? CanvasTransform
    {
        get
        {
            FindParts();
            return field.Alive();
        }

        private set;
    }

    public EffectController? EffectController
    {
        get
        {
            FindParts();
            return field.Alive();
        }

        private set;
    }

    protected override void OnActivate()
    {
        base.OnActivate();
        Observable.EveryUpdate().Subscribe(_ => UpdateTargetScale()).AddTo(ActiveTimeDisposables);
        // Sets the scale at once, without waiting for the next update to reach the subscription.
        UpdateTargetScale();
    }

    protected override void OnParentChanged()
    {
        base.OnParentChanged();
        isKnown = false;
    }

    protected override void OnChildrenChanged() => isKnown = false;

    protected override Size MeasureOverride(Size constraint, MeasureContext context)
    {
        var (width, height) = (EffectWidth.ToAbsoluteWidth(), EffectHeight.ToAbsoluteHeight());
        // Both sizes are divisors below. They are zero by default, so a holder without them takes
        // no room.
        if (width == 0 || height == 0)
        {
            return Size.Zero;
        }

        // With an effect of 200 by 100 in Height mode, a room 300 high gives a factor of 3 and a
        // size of 600 by 300.
        var factor = ScalingMode switch
        {
            ImageScalingMode.Height => constraint.Height / height,
            ImageScalingMode.Width => constraint.Width / width,
            ImageScalingMode.Min => throw new NotImplementedException("An effect follows one side of its room."),
            _ => 1,
        };
        // A room without a limit on the deciding side makes the factor infinite; the effect then
        // gets the size it was made for.
        return float.IsInfinity(factor) ? new(width, height) : new(width * factor, height * factor);
    }

    protected override RectTransformSettings ConvertOverride(ConvertContext parentContext)
    {
        UpdateTargetScale();
        return base.ConvertOverride(parentContext);
    }

    private void FindParts()
    {
        if (isKnown)
        {
            return;
        }

        // Must be set before the lookups: reading Target below calls FindParts again, which would
        // recurse without end if the flag were still false.
        isKnown = true;
        Target = Transform.ChildCount > 0 ? Transform.GetChild(0).SceneObject : null;
        CanvasTransform = UISystem?.Transform;
        EffectController = Target?.GetComponent<EffectController>();
    }

    private void UpdateTargetScale()
    {
        if (Target is not { } target || CanvasTransform is not { LocalScale: { X: not 0, Z: not 0 } scale })
        {
            return;
        }

        // In Width mode this is how much wider in proportion the screen is than the default one:
        // 1.25 times the width at the default height gives 1.25.
        var ratio = ScalingMode == ImageScalingMode.Width ? UIScreen.Width / UIScreen.DefaultWidth / (UIScreen.Height / UIScreen.DefaultHeight) : 1;
        // Dividing by the root's scale undoes it: at a root scale of 0.5 and a base scale of 1 the
        // child gets 2, and 2 * 0.5 is 1 again.
        target.Transform.LocalScale = new(ratio * BaseScale.X / scale.X, ratio * BaseScale.Y / scale.Y, 1 / scale.Z);
        if (AdjustSortingOrder && EffectController is { } effect)
        {
            // Assigned on each call to follow the canvas; the setter ignores an unchanged value,
            // so repeating it costs no pass over the renderers.
            effect.SortingOrderOffset = CanvasTransform.GetComponent<Canvas>()!.SortingOrder + AdjustSortingOrderOffset;
        }
    }
}
