namespace Solvane.Share.Enums;

public enum ItemEffectType
{
    None = 0,
    ApRecovery = 1000,
    BattleContinue = 2000,
    FreeVoucher = 3000,
    DropBoost = 4000,
    PowerBoost = 4500,
    Remake = 5000,
    CrafterChange = 100000,
}
