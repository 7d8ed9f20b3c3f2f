/*
 * Gives a panel the proportions of the image that ImageMeasures finds for it. IsValidUniform picks
 * the path: while it holds, measuring and arranging can shrink the room to AspectRatio before the
 * children see it; otherwise the children get the room as it came. The contexts for the children
 * carry a basis worked out under the same condition, so that relative lengths follow the image. A
 * new Stretch arrives through OnNext, which updates the image and asks for another measure.
 */
using Talmet.Quorin.Components.Imprex;
using Talmet.Quorin.Components.UI.Internal;

namespace Talmet.Quorin.Components.UI.Controls;

/// <summary>
/// Draws an image behind its children, which lie over each other. With the stretch <see cref="Stretch.Uniform"/> it keeps
/// the image's proportions, and relative lengths inside grow with it from screen to screen.
/// </summary>
[RequiresComponent(typeof(Image))]
public class ImagePanel : PanelBase, IImageMeasure
{
    private Image? source;

    [Stored]
    public StretchReactiveProperty Stretch { get; } = new(Controls.Stretch.Uniform);

    [Stored]
    public StretchDirectionReactiveProperty StretchDirection { get; } = new(Controls.StretchDirection.Both);

    [Stored]
    [TemplateReference]
    public GraphicInjector? Injector { get; set; }

    /// <summary>Counts only for images that fill their room.</summary>
    [Stored]
    public ImageScalingMode ScalingMode
    {
        get;
        // Asks only for a new conversion, not for a measure, as the mode has no part in the
        // panel's size.
        set
        {
            if (field != value)
            {
                field = value;
                InvalidateConvert();
            }
        }
    }

    [Stored]
    public Size FallbackPreferredSize
    {
        get;
        set => SetMeasured(ref field, value);
    }

    public Image? Source => source.Alive() ?? (source = ImageMeasures.FindSource<Image>(this, Injector));

    /// <summary>
    /// Both accessors need Source to be there, unlike SetPreserveAspect, which does nothing without
    /// an image. A new sprite may have other proportions, hence the new measure.
    /// </summary>
    public Sprite? Sprite
    {
        get => Source!.Sprite;
        set
        {
            if (Source!.Sprite != value)
            {
                Source.Sprite = value;
                InvalidateMeasure();
            }
        }
    }

    /// <summary>
    /// Depends on RenderSize, so the value belongs to the last layout.
    /// </summary>
    public override Vector LogicalScale => ImageMeasures.Combine(base.LogicalScale, this, RenderSize.Value);

    /// <summary>Width to height; 1 for an image without height.</summary>
    public float AspectRatio => Source is not { } image ? 0 : image.PreferredHeight == 0 ? 1 : image.PreferredWidth / image.PreferredHeight;

    public bool IsValidUniform => Stretch.Value == Controls.Stretch.Uniform && Source is not null;

    Stretch IImageMeasure.Stretch => Stretch.Value;

    StretchDirection IImageMeasure.StretchDirection => StretchDirection.Value;

    Size IImageMeasure.ImageSize => ImageMeasures.SizeOf(Source!, FallbackPreferredSize);

    public void SetPreserveAspect(bool preserve) => Source?.PreserveAspect = preserve;

    /// <summary>
    /// Runs through the subscription made in InitializePropertyCore; values that arrive after the
    /// element's end are dropped.
    /// </summary>
    public override void OnNext(Stretch value)
    {
        if (IsAlive && !IsDisposed)
        {
            SetPreserveAspect(value == Controls.Stretch.Uniform);
            InvalidateMeasure();
        }
    }

    protected override void InitializePropertyCore()
    {
        base.InitializePropertyCore();
        Stretch.SubscribeAndForget(this);
    }

    protected override Size MeasureOverride(Size constraint, MeasureContext context)
    {
        // Without any limit there is nothing to fit the image into, so the children alone decide
        // the size.
        if (!IsValidUniform || IsUnlimited(constraint))
        {
            return MeasureChildren(constraint, context);
        }

        var fitted = Util.GetInternalAdjustedSize(constraint, AspectRatio, false, false);
        var content = MeasureChildren(fitted, context);
        // Children set the size only if there are some and IsSizedByContent holds; their common
        // size is then adjusted to the image's proportions. Otherwise the panel takes the whole
        // fitted size.
        return InternalChildren.Length > 0 && IsSizedByContent ? Util.GetExternalAdjustedSize(content, AspectRatio) : fitted;
    }

    protected override Size ArrangeOverride(Size arrangeSize, ArrangeContext context)
    {
        if (IsValidUniform && IsStretched)
        {
            arrangeSize = Util.GetInternalAdjustedSize(arrangeSize, AspectRatio, false, false);
        }

        ArrangeChildren(arrangeSize, context);
        return arrangeSize;
    }

    /// <summary>
    /// Must use the same basis as GetArrangeContext, or a relative length would resolve to one
    /// value in measuring and another in arranging.
    /// </summary>
    protected override MeasureContext GetMeasureContext(MeasureContext parentContext) =>
        parentContext with { RenderValueBasis = GetBasis(parentContext.RenderValueBasis) };

    protected override ArrangeContext GetArrangeContext(ArrangeContext parentContext) =>
        parentContext with { RenderValueBasis = GetBasis(parentContext.RenderValueBasis) };

    /// <summary>
    /// Both sides must be endless, or both not a number. Infinity by 200 is still fitted, since the
    /// height gives a limit.
    /// </summary>
    private static bool IsUnlimited(Size size) =>
        (float.IsInfinity(size.Width) && float.IsInfinity(size.Height)) || (float.IsNaN(size.Width) && float.IsNaN(size.Height));

    private Size GetBasis(Size parentBasis) =>
        IsValidUniform ? new Fitting(Width.Value, Height.Value, AspectRatio, false, false).GetBasis(parentBasis) : parentBasis;
}
