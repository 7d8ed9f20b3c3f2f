/*
 * Totals, compares, freezes and combines powers. Add and Mul share Combine, which makes a new
 * power, while Sum gathers into one editable power and freezes it at the end.
 */
namespace Solvane.Share.Logics;

/// <summary>Arithmetic of powers.</summary>
public static class PowerExtentions
{
    /// <summary>The one number that lists, rankings and power checks show.</summary>
    public static int TotalPower(this IPower power)
    {
        // The HP share is an integer division, so the remainder is lost: at a MaxHpRate of 20, 139
        // HP add 6 points.
        ArgumentNullException.ThrowIfNull(power);
        return power.Attack + power.Dexterity + power.Recovery + (power.MaxHp / Power.MaxHpRate);
    }

    public static bool IsEqual(this IPower power, IPower other)
    {
        ArgumentNullException.ThrowIfNull(power);
        ArgumentNullException.ThrowIfNull(other);
        return PowerComparer.Inctance.Equals(power, other);
    }

    /// <summary>
    /// IsEqual does the null check.
    /// </summary>
    public static bool IsZero(this IPower power) => IsEqual(power, Power.Zero);

    /// <summary>
    /// Returns an ImmutablePower itself and copies anything else, so of a status only the four
    /// power values remain.
    /// </summary>
    public static IPower AsReadonly(this IPower power)
    {
        ArgumentNullException.ThrowIfNull(power);
        return power as ImmutablePower ?? Power.Create(power);
    }

    public static IPower Add(this IPower a, IPower b) => Combine(a, b, static (x, y) => x + y);

    /// <summary>Scales each value of a by the same value of b, read as basis points.</summary>
    public static IPower Mul(this IPower a, IPower b) => Combine(a, b, static (x, y) => RateUtil.Multiplication(x, y));

    /// <summary>
    /// An empty source gives a power of four zeros. A null source throws.
    /// </summary>
    public static IPower Sum(this IEnumerable<IPower> source)
    {
        ArgumentNullException.ThrowIfNull(source);
        var sum = new EditablePower();
        foreach (var power in source)
        {
            sum.Accumulate(power);
        }

        return sum.AsReadonly();
    }

    /// <summary>
    /// Pairs each value with its namesake. For Mul, an attack of 201 with 15000 gives 301, since
    /// the half is cut off.
    /// </summary>
    private static IPower Combine(IPower a, IPower b, Func<int, int, int> each)
    {
        ArgumentNullException.ThrowIfNull(a);
        ArgumentNullException.ThrowIfNull(b);
        return Power.Create(each(a.Attack, b.Attack), each(a.Dexterity, b.Dexterity), each(a.Recovery, b.Recovery), each(a.MaxHp, b.MaxHp));
    }
}
