using Talmet.Quorin.Components.Imprex;
using Talmet.Quorin.Components.UI.Internal;

namespace Talmet.Quorin.Components.UI.Controls;

/// <summary>
/// Shows a sprite and asks for as much room as it needs, scaled by its stretch. The image's own settings can stand
/// beside the element's in content files: <c>&lt;ImageElement Sprite="Ui/Panel" Type="Sliced" Stretch="Fill"/&gt;</c>.
/// </summary>
[RequiresComponent(typeof(Image))]
public class ImageElement : UIElement, IImageMeasure
{
    private Image? source;
    private Size excess;

    [Stored]
    public StretchReactiveProperty Stretch { get; } = new(Controls.Stretch.Uniform);

    /// <summary>Read with the next layout; changing it asks for none.</summary>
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
        set
        {
            if (field != value)
            {
                field = value;
                InvalidateConvert();
            }
        }
    }

    /// <summary>The natural size while there is no sprite.</summary>
    [Stored]
    public Size FallbackPreferredSize
    {
        get;
        set => SetMeasured(ref field, value);
    }

    public Image? Source => source.Alive() ?? (source = ImageMeasures.FindSource<Image>(this, Injector));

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

    public override Vector LogicalScale => ImageMeasures.Combine(base.LogicalScale, this, RenderSize.Value);

    Stretch IImageMeasure.Stretch => Stretch.Value;

    StretchDirection IImageMeasure.StretchDirection => StretchDirection.Value;

    Size IImageMeasure.ImageSize => ImageMeasures.SizeOf(Source!, FallbackPreferredSize);

    public void SetPreserveAspect(bool preserve) => Source?.PreserveAspect = preserve;

    public override void OnNext(Stretch value)
    {
        if (IsAlive && !IsDisposed)
        {
            SetPreserveAspect(value == Controls.Stretch.Uniform);
            InvalidateMeasure();
        }
    }

    /// <summary>The natural size of an image, stretched into the room. An image that keeps its proportions is drawn as a whole.</summary>
    internal static Size ImageMeasureHelper(IImageMeasure measureElement, Size constraint)
    {
        if (measureElement.Source is not { } image)
        {
            return Size.Zero;
        }

        var isUniform = measureElement.Stretch is Controls.Stretch.Uniform or Controls.Stretch.UniformToFill;
        image.PreserveAspect = isUniform;
        if (isUniform && image.Type is ImageType.Sliced or ImageType.Tiled)
        {
            image.Type = ImageType.Simple;
        }

        // Read last, since a sliced image would only count its borders.
        var size = measureElement.ImageSize;
        var scale = Util.ComputeScaleFactor(constraint, size, measureElement.Stretch, measureElement.StretchDirection);
        return new(size.Width * scale.Width, size.Height * scale.Height);
    }

    protected override void InitializePropertyCore()
    {
        base.InitializePropertyCore();
        Stretch.SubscribeAndForget(this);
    }

    protected override Size MeasureOverride(Size constraint, MeasureContext context) => ImageMeasureHelper(this, constraint);

    protected override Size ArrangeOverride(Size arrangeSize, ArrangeContext context)
    {
        var size = Stretch.Value == Controls.Stretch.UniformToFill && UnclippedDesiredSize is { } wanted
            ? WithoutMargin(wanted, Absolute(Margin, context.RenderValueBasis))
            : arrangeSize;
        SetExcess(ref excess, size, arrangeSize);
        return size;
    }

    protected override RectTransformSettings ConvertOverride(ConvertContext parentContext)
    {
        var settings = base.ConvertOverride(parentContext);
        MoveToMiddle(ref settings, excess);
        return settings;
    }
}
