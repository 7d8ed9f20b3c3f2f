namespace Solvane.Share.Logics.Battle;

/// <summary>The sets of digits in which a battle shows its amounts.</summary>
public static class BattleNumbers
{
    public const int DamageTaken = 6;
    public const int Damage = 7;
    public const int WeaknessDamage = 8;
    public const int HpHeal = 9;
    public const int MpDamage = 11;
    public const int MpHeal = 12;
    public const int TpHeal = 13;
    public const int OwnPoints = 14;
    public const int RivalPoints = 15;

    public static int[] All() => [Damage, DamageTaken, WeaknessDamage, HpHeal, MpDamage, MpHeal, TpHeal];

    /// <summary>For battles in which guilds earn points.</summary>
    public static int[] WithPoints() => [.. All(), OwnPoints, RivalPoints];
}
