using Solvane.Share.Logics;
using Solvane.Share.Responses.User;

namespace Solvane.Server;

internal static class PowerRecords
{
    public static PowerResponse ToRecord(this IPower power) =>
        new() { Attack = power.Attack, Dexterity = power.Dexterity, Recovery = power.Recovery, MaxHp = power.MaxHp };
}
