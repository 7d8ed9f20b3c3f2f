/*
 * Compares and adds statuses and turns them into read-only ones. Adding two statuses returns one
 * of them as it is when the other is zero; adding a power wraps it in a status and takes the same
 * path. Sum collects its input in one EditableStatus and converts that with AsReadonly at the end.
 */
namespace Solvane.Share.Logics;

/// <summary>Arithmetic of statuses.</summary>
public static class StatusExtensions
{
    public static IPower Power(this IStatus status)
    {
        ArgumentNullException.ThrowIfNull(status);
        // Logics.Power is qualified because plain Power would mean this method here.
        return Logics.Power.Create(status.Attack, status.Dexterity, status.Recovery, status.MaxHp);
    }

    public static int TotalPower(this IStatus status) => status.Power().TotalPower();

    public static bool IsEqual(this IStatus status, IStatus other)
    {
        ArgumentNullException.ThrowIfNull(status);
        ArgumentNullException.ThrowIfNull(other);
        return StatusComparer.Instance.Equals(status, other);
    }

    /// <summary>Only a status without any resists can be zero.</summary>
    public static bool IsZero(this IStatus status) => status.IsEqual(Status.Zero);

    /// <summary>
    /// An ImmutableStatus or StableStatus comes back as the same object; other kinds are rebuilt
    /// from their values.
    /// </summary>
    public static IStatus AsReadonly(this IStatus status)
    {
        ArgumentNullException.ThrowIfNull(status);
        return status is ImmutableStatus or StableStatus
            ? status
            : Status.Create(status.Power(), status.MaxMp, status.MaxTp, status.ElementResist!, status.StatusEffectResist);
    }

    public static IStatus Add(this IStatus a, IStatus b)
    {
        ArgumentNullException.ThrowIfNull(a);
        ArgumentNullException.ThrowIfNull(b);
        if (a.IsZero())
        {
            return b;
        }

        return b.IsZero()
            ? a
            : Status.Create(
                a.Power().Add(b.Power()),
                a.MaxMp + b.MaxMp,
                a.MaxTp + b.MaxTp,
                a.ElementResist!.Add(b.ElementResist!),
                a.StatusEffectResist!.Add(b.StatusEffectResist!));
    }

    public static IStatus Add(this IStatus status, IPower power)
    {
        ArgumentNullException.ThrowIfNull(status);
        ArgumentNullException.ThrowIfNull(power);
        if (status.IsZero())
        {
            return Status.Create(power);
        }

        return power.IsZero() ? status : status.Add(Status.Create(power));
    }

    public static IStatus Sum(this IEnumerable<IStatus> statuses)
    {
        ArgumentNullException.ThrowIfNull(statuses);
        // One accumulator for the whole sequence avoids a new status per element; with no elements
        // it is converted untouched.
        var sum = new EditableStatus();
        foreach (var status in statuses)
        {
            sum.Accumulate(status);
        }

        return sum.AsReadonly();
    }
}
