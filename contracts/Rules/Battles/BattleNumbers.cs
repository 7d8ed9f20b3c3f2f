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

    public static int[] All() => [Damage, DamageTaken, WeaknessDamage, HpHeal, MpDamage, MpHeal, TpHeal];
}
