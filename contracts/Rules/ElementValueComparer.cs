/*
 * Compares element values by their numbers, whatever class implements them, so an editable one can
 * equal an immutable one.
 */
namespace Solvane.Share.Logics;

/// <summary>Element values are equal when all six numbers are.</summary>
public sealed class ElementValueComparer : IEqualityComparer<IElementValue>
{
    public static readonly ElementValueComparer Inctance = new();

    /// <summary>
    /// Two nulls are equal through the reference check; a null and a value are not.
    /// </summary>
    public bool Equals(IElementValue? x, IElementValue? y) => ReferenceEquals(x, y)
        || (x is not null && y is not null && ValuesOf(x) == ValuesOf(y));

    /// <summary>
    /// Hashes the same six numbers that ValuesOf compares; keep both in step, or equal values could
    /// get different hashes.
    /// </summary>
    public int GetHashCode(IElementValue obj)
    {
        ArgumentNullException.ThrowIfNull(obj);
        return ValueHash.Of(obj.Fire, obj.Thunder, obj.Water, obj.Dark, obj.Light, obj.Plain);
    }

    private static (int, int, int, int, int, int) ValuesOf(IElementValue value) =>
        (value.Fire, value.Thunder, value.Water, value.Dark, value.Light, value.Plain);
}
