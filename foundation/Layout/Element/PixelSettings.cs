namespace Talmet.Quorin.Components.UI;

/// <summary>
/// What an element's settings come to in pixels. Kept on the element, since a layout that gathers them from a dozen
/// properties spends most of its time waiting for memory.
/// </summary>
internal readonly struct PixelSettings
{
    public readonly Size Basis;
    public readonly Thickness Margin;
    public readonly float MinWidth;
    public readonly float MaxWidth;
    public readonly float MinHeight;
    public readonly float MaxHeight;
    public readonly HorizontalAlignment Across;
    public readonly VerticalAlignment Down;

    public PixelSettings(UIElement element, Size basis)
    {
        Basis = basis;
        Margin = UIElement.Absolute(element.Margin, basis);
        (MinWidth, MaxWidth) = Limit(element.Width.Value, element.MinWidth.Value, element.MaxWidth.Value, basis.Width);
        (MinHeight, MaxHeight) = Limit(element.Height.Value, element.MinHeight.Value, element.MaxHeight.Value, basis.Height);
        (Across, Down) = element.AdjustedAlignments;
    }

    /// <summary>A set length is both limits; the least wins over the largest.</summary>
    private static (float Min, float Max) Limit(Length wanted, Length least, Length most, float basis)
    {
        var (min, max) = (least.Resolve(basis), most.Resolve(basis));
        if (wanted.IsAuto)
        {
            return (min, Math.Max(max, min));
        }

        var fixedLength = Math.Max(Math.Min(wanted.Resolve(basis), max), min);
        return (fixedLength, fixedLength);
    }
}
