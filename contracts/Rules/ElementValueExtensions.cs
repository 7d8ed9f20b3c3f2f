/*
 * Compares, freezes and adds element values, and reads them by element. IsEqual and IsZero go
 * through ElementValueComparer, so the implementing class does not matter. Add builds on IsZero
 * and AsReadOnly and hands back a read-only value.
 */
namespace Solvane.Share.Logics;

/// <summary>Arithmetic of element values.</summary>
public static class ElementValueExtensions
{
    public static bool IsEqual(this IElementValue x, IElementValue y)
    {
        ArgumentNullException.ThrowIfNull(x);
        ArgumentNullException.ThrowIfNull(y);
        return ElementValueComparer.Inctance.Equals(x, y);
    }

    /// <summary>
    /// Compares numbers and not references, so an EditableElementValue that nothing was added to
    /// counts as zero too.
    /// </summary>
    public static bool IsZero(this IElementValue value)
    {
        ArgumentNullException.ThrowIfNull(value);
        return ElementValueComparer.Inctance.Equals(value, ElementValue.Zero);
    }

    /// <summary>
    /// The two listed classes have no setters and pass through as they are. Others, such as
    /// EditableElementValue or StableStatus, are copied into an immutable object.
    /// </summary>
    public static IElementValue AsReadOnly(this IElementValue value)
    {
        ArgumentNullException.ThrowIfNull(value);
        return value is ImmutableElementValue or StableElementValue ? value : new ImmutableElementValue(value);
    }

    /// <summary>
    /// Leaves both operands unchanged. If one is zero, the other is returned through AsReadOnly,
    /// which saves a new object when it is already fixed and keeps an editable operand from leaking
    /// out as the result.
    /// </summary>
    public static IElementValue Add(this IElementValue x, IElementValue y)
    {
        ArgumentNullException.ThrowIfNull(x);
        ArgumentNullException.ThrowIfNull(y);
        if (x.IsZero())
        {
            return y.AsReadOnly();
        }

        return y.IsZero()
            ? x.AsReadOnly()
            : ElementValue.Create(x.Fire + y.Fire, x.Thunder + y.Thunder, x.Water + y.Water, x.Dark + y.Dark, x.Light + y.Light, x.Plain + y.Plain);
    }

    /// <summary>The number of one element; anything but a single element fails.</summary>
    public static int GetSingleElementValue(this IElementValue value, Elements element) => element switch
    {
        Elements.Fire => value.Fire,
        Elements.Thunder => value.Thunder,
        Elements.Water => value.Water,
        Elements.Light => value.Light,
        Elements.Dark => value.Dark,
        Elements.Neutral => value.Plain,
        _ => throw new ArgumentOutOfRangeException(nameof(element), element, null),
    };

    /// <summary>All six elements with their numbers, read when walked.</summary>
    public static IEnumerable<(Elements Element, int Value)> AsEnumerable(this IElementValue value) =>
        Elements.All.AsEnumerable().Select(element => (element, value.GetSingleElementValue(element)));
}
