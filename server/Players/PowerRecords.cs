using Solvane.Share.Logics;
using Solvane.Share.Responses.User;

namespace Solvane.Server;

internal static class PowerRecords
{
    /// <param name="power">The power.</param>
    /// <param name="rate">Multiplies it, in basis points.</param>
    public static PowerResponse ToRecord(this IPower power, int rate = 10_000) => new()
    {
        Attack = RateUtil.Multiplication(power.Attack, rate),
        Dexterity = RateUtil.Multiplication(power.Dexterity, rate),
        Recovery = RateUtil.Multiplication(power.Recovery, rate),
        MaxHp = RateUtil.Multiplication(power.MaxHp, rate),
    };
}
