/*
 * Turns any status into a StatusResponse, either as it is or with its main figures scaled by a
 * rate in basis points. ToRecord is the plain case of Scaled, with the full rate of 10,000. MP and
 * TP limits and the resistances pass through unscaled, and maximum HP never falls below 1.
 */
using Solvane.Share.Logics;
using Solvane.Share.Responses.User;

namespace Solvane.Server.Battles;

/// <summary>Statuses in the form that is stored and sent.</summary>
internal static class Statuses
{
    public static StatusResponse ToRecord(IStatus status) => Scaled(status, 10_000);

    /// <summary>Multiplies attack, dexterity, recovery and HP.</summary>
    public static StatusResponse Scaled(IStatus status, int rate)
    {
        // A status without element resistances is written out as zeros, and missing effect
        // resistances as an empty set.
        var resist = status.ElementResist ?? ElementValue.Zero;
        return new()
        {
            Attack = RateUtil.Multiplication(status.Attack, rate),
            Dexterity = RateUtil.Multiplication(status.Dexterity, rate),
            Recovery = RateUtil.Multiplication(status.Recovery, rate),
            MaxHp = Math.Max(1, RateUtil.Multiplication(status.MaxHp, rate)),
            MaxMp = status.MaxMp,
            MaxTp = status.MaxTp,
            ElementResist = new() { Fire = resist.Fire, Water = resist.Water, Thunder = resist.Thunder, Light = resist.Light, Dark = resist.Dark, Plain = resist.Plain },
            StatusEffectResist = new() { Resists = new(status.StatusEffectResist?.Resists ?? []) },
        };
    }
}
