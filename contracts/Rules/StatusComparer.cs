/*
 * Compares statuses in steps: six plain numbers first, then element resists, then status-effect
 * resists, the last two through their own comparers.
 */
namespace Solvane.Share.Logics;

/// <summary>Statuses are equal when all their values are.</summary>
public sealed class StatusComparer : IEqualityComparer<IStatus>
{
    public static readonly StatusComparer Instance = new();

    public bool Equals(IStatus? x, IStatus? y) => ReferenceEquals(x, y)
        || (x is not null && y is not null
            && ValuesOf(x) == ValuesOf(y)
            && ElementValueComparer.Inctance.Equals(x.ElementResist, y.ElementResist)
            && StatusEffectResistComparer.Instance.Equals(x.StatusEffectResist, y.StatusEffectResist));

    /// <summary>
    /// Leaves out the status-effect resists. Equal statuses still share a hash, and those that
    /// differ only there collide and are told apart by Equals.
    /// </summary>
    public int GetHashCode(IStatus obj)
    {
        ArgumentNullException.ThrowIfNull(obj);
        // Element resists can be null in an IStatus, and then count as 0 in the hash.
        var elements = obj.ElementResist is { } resist ? ElementValueComparer.Inctance.GetHashCode(resist) : 0;
        return ValueHash.Of(obj.Attack, obj.Dexterity, obj.Recovery, obj.MaxHp, obj.MaxMp, obj.MaxTp, elements);
    }

    private static (int, int, int, int, int, int) ValuesOf(IStatus status) =>
        (status.Attack, status.Dexterity, status.Recovery, status.MaxHp, status.MaxMp, status.MaxTp);
}
