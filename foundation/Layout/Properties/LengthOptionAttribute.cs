namespace Talmet.Quorin.Components.UI;

/// <summary>Tells editors which lengths a stored member takes; the game doesn't read it.</summary>
/// <param name="orientation">Whether relative values are shares of the screen's width or height.</param>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class LengthOptionAttribute(Orientation orientation, bool allowNaN, bool allowInfinity) : Attribute
{
    public Orientation Orientation { get; } = orientation;

    public bool AllowNaN { get; } = allowNaN;

    public bool AllowInfinity { get; } = allowInfinity;
}
