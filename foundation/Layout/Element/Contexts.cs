namespace Talmet.Quorin.Components.UI;

/// <summary>Passed down while measuring.</summary>
/// <param name="RenderValueBasis">The size of which relative lengths are shares.</param>
/// <param name="Force">Measure even what did not change.</param>
public readonly record struct MeasureContext(Size RenderValueBasis, bool Force)
{
    public static MeasureContext Default => new(UIScreen.Size, false);

    public bool Equals(MeasureContext other) => RenderValueBasis == other.RenderValueBasis && Force == other.Force;

    public override int GetHashCode() => RenderValueBasis.GetHashCode();
}

/// <summary>Passed down while arranging. Contexts are equal if their bases are.</summary>
/// <param name="RenderValueBasis">The size of which relative lengths are shares.</param>
/// <param name="Force">Arrange even what did not change.</param>
public readonly record struct ArrangeContext(Size RenderValueBasis, bool Force)
{
    public static ArrangeContext Default => new(UIScreen.Size, false);

    public bool Equals(ArrangeContext other) => RenderValueBasis == other.RenderValueBasis;

    public override int GetHashCode() => RenderValueBasis.GetHashCode();
}

/// <summary>Passed down while transforms are written.</summary>
/// <param name="Force">Write even what did not change.</param>
/// <param name="ParentScale">The scale of the element above.</param>
public readonly record struct ConvertContext(bool Force, Vector ParentScale);
