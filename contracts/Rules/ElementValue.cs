/*
 * Supplies element values in a fixed and a changeable form. ElementValue.Create hands out the
 * shared Zero or a new immutable object, while EditableElementValue sums others into itself.
 * AsReadOnly turns such a running sum into a fixed copy through the copy constructor here.
 */
namespace Solvane.Share.Logics;

/// <summary>Makes element values: one number per element, used for resistances.</summary>
public static class ElementValue
{
    public static readonly IElementValue Zero = new ImmutableElementValue(0, 0, 0, 0, 0, 0);

    /// <summary>
    /// The OR of the six is 0 only if each of them is 0, so 5 and -5 still make a new object, where
    /// a sum would cancel out.
    /// </summary>
    public static IElementValue Create(int fire, int thunder, int water, int dark, int light, int plain) =>
        (fire | thunder | water | dark | light | plain) == 0 ? Zero : new ImmutableElementValue(fire, thunder, water, dark, light, plain);
}

internal sealed class ImmutableElementValue(int fire, int thunder, int water, int dark, int light, int plain) : IElementValue
{
    /// <summary>
    /// Reads the six numbers once, so later changes to an editable source do not reach the copy.
    /// </summary>
    public ImmutableElementValue(IElementValue value)
        : this(value.Fire, value.Thunder, value.Water, value.Dark, value.Light, value.Plain)
    {
    }

    public int Fire { get; } = fire;

    public int Thunder { get; } = thunder;

    public int Water { get; } = water;

    public int Dark { get; } = dark;

    public int Light { get; } = light;

    public int Plain { get; } = plain;
}

/// <summary>Element values that add up others in place.</summary>
public sealed class EditableElementValue : IElementValue
{
    public int Fire { get; set; }

    public int Thunder { get; set; }

    public int Water { get; set; }

    public int Dark { get; set; }

    public int Light { get; set; }

    public int Plain { get; set; }

    /// <summary>
    /// Changes this object and leaves addValue as it is, unless both are the same object, which
    /// then doubles.
    /// </summary>
    public void Accumulate(IElementValue addValue)
    {
        Fire += addValue.Fire;
        Thunder += addValue.Thunder;
        Water += addValue.Water;
        Dark += addValue.Dark;
        Light += addValue.Light;
        Plain += addValue.Plain;
    }
}
