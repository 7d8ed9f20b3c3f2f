namespace Talmet.Quorin.Components.UI;

/// <summary>How much room an element asks for.</summary>
public partial class UIElement
{
    /// <summary>The most by which content may overshoot its largest size without being cut.</summary>
    private const float Tolerance = 0.5f;

    private PixelSettings settings;
    private bool areSettingsStale = true;

    /// <summary>What the last measure had to offer; none before the first.</summary>
    public Size? AvailableSize { get; private set; }

    public MeasureContext? LastMeasureContext { get; private set; }

    /// <summary>Leaves out margins, limits and cutting.</summary>
    internal bool BypassLayoutPolicies { get; set; }

    /// <summary>Finds <see cref="DesiredSize"/>. Costs next to nothing while neither the element nor the offer has changed.</summary>
    public void Measure(Size availableSize, MeasureContext parentContext)
    {
        InitializeProperty();
        var context = GetMeasureContext(parentContext);
        if (!MeasureDirty && !context.Force && AvailableSize == availableSize && LastMeasureContext == context)
        {
            return;
        }

        MeasureDirty = false;
        (AvailableSize, LastMeasureContext) = (availableSize, context);
        DesiredSize.Value = Visibility.Value == UI.Visibility.Collapsed ? Size.Zero
            : BypassLayoutPolicies ? MeasureOverride(availableSize, context)
            : MeasureInMargin(availableSize, context);
    }

    /// <summary>The room that the content wants, within what is offered.</summary>
    protected virtual Size MeasureOverride(Size availableSize, MeasureContext context) => Size.Zero;

    /// <summary>The context for this element and all below it.</summary>
    protected virtual MeasureContext GetMeasureContext(MeasureContext parentContext) => parentContext;

    private Size MeasureInMargin(Size available, MeasureContext context)
    {
        var limits = GetSettings(context.RenderValueBasis);
        var margin = limits.Margin;
        var inner = GetSizeWithoutMargin(available, margin);
        var desired = MeasureOverride(
            new(
                Math.Max(limits.MinWidth, Math.Min(inner.Width, limits.MaxWidth)),
                Math.Max(limits.MinHeight, Math.Min(inner.Height, limits.MaxHeight))),
            context);

        var isClipped = Cut(Math.Max(desired.Width, limits.MinWidth), limits.MaxWidth, out var width);
        isClipped |= Cut(Math.Max(desired.Height, limits.MinHeight), limits.MaxHeight, out var height);

        width = margin.Right + (margin.Left + width);
        height = margin.Bottom + (margin.Top + height);
        isClipped |= width > available.Width || height > available.Height || width < 0 || height < 0;
        KeepUnclipped(isClipped ? new Size(Math.Max(0, width), Math.Max(0, height)) : null);
        return Checked(Math.Min(width, available.Width), Math.Min(height, available.Height));
    }

    private static bool Cut(float wanted, float most, out float result)
    {
        var isTooLong = wanted - most > Tolerance;
        result = isTooLong ? most : wanted;
        return isTooLong;
    }

    private static Size GetSizeWithoutMargin(Size size, Thickness margin) =>
        new(Math.Max(0, size.Width - (margin.Left + margin.Right)), Math.Max(0, size.Height - (margin.Top + margin.Bottom)));

    private void KeepUnclipped(Size? size)
    {
        if (size is null)
        {
            unclippedDesiredSize = null;
        }
        else
        {
            (unclippedDesiredSize ??= new()).Value = size.Value;
        }
    }

    private Size Checked(float width, float height)
    {
        if (float.IsPositiveInfinity(width) || float.IsPositiveInfinity(height))
        {
            throw new InvalidOperationException(SceneObject.Name + " has infinite clipped desired size");
        }

        if (float.IsNaN(width) || float.IsNaN(height))
        {
            throw new InvalidOperationException(SceneObject.Name + " has NaN clipped desired size");
        }

        return new(Math.Max(0, width), Math.Max(0, height));
    }

    /// <summary>The element's settings where relative lengths are shares of the basis.</summary>
    private PixelSettings GetSettings(Size basis)
    {
        if (areSettingsStale || settings.Basis != basis)
        {
            settings = new(this, basis);
            areSettingsStale = false;
        }

        return settings;
    }
}
