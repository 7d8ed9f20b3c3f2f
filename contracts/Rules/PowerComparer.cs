/*
 * Compares powers by their four values, so a status that is also an IPower can equal a plain
 * power.
 */
namespace Solvane.Share.Logics;

/// <summary>Powers are equal when their four values are.</summary>
public sealed class PowerComparer : IEqualityComparer<IPower>
{
    public static readonly PowerComparer Inctance = new();

    /// <summary>
    /// Two nulls are equal; a null and a power are not.
    /// </summary>
    public bool Equals(IPower? x, IPower? y) => ReferenceEquals(x, y)
        || (x is not null && y is not null && ValuesOf(x) == ValuesOf(y));

    /// <summary>
    /// Must use the same values as ValuesOf, so that equal powers share a hash.
    /// </summary>
    public int GetHashCode(IPower obj)
    {
        ArgumentNullException.ThrowIfNull(obj);
        return ValueHash.Of(obj.Attack, obj.Dexterity, obj.Recovery, obj.MaxHp);
    }

    private static (int, int, int, int) ValuesOf(IPower power) => (power.Attack, power.Dexterity, power.Recovery, power.MaxHp);
}
