/*
 * Compares and adds resists, leaving equality to the shared StatusEffectResistComparer; Add builds
 * a new object only when neither side counts as zero.
 */
namespace Solvane.Share.Logics;

/// <summary>Arithmetic of resists against status effects.</summary>
public static class StatusEffectResistExtentions
{
    public static bool IsEqual(this IStatusEffectResist status, IStatusEffectResist other)
    {
        ArgumentNullException.ThrowIfNull(status);
        ArgumentNullException.ThrowIfNull(other);
        return StatusEffectResistComparer.Instance.Equals(status, other);
    }

    /// <summary>
    /// An entry that is 0 makes no difference, as the comparer treats a missing category the same
    /// way.
    /// </summary>
    public static bool IsZero(this IStatusEffectResist statusEffectResist)
    {
        ArgumentNullException.ThrowIfNull(statusEffectResist);
        return StatusEffectResistComparer.Instance.Equals(statusEffectResist, StatusEffectResist.Zero);
    }

    public static IStatusEffectResist Add(this IStatusEffectResist x, IStatusEffectResist y)
    {
        ArgumentNullException.ThrowIfNull(x);
        ArgumentNullException.ThrowIfNull(y);
        // Returns the other operand itself, not a copy, so the result can be the same object as an
        // input.
        if (x.IsZero())
        {
            return y;
        }

        if (y.IsZero())
        {
            return x;
        }

        var sum = new EdditableStatusEffectResist(x);
        sum.AccumulateAdd(y);
        return sum;
    }
}
