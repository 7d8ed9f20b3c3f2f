namespace Solvane.Share.Enums;

public static class ItemEffectTypeExtentions
{
    public static bool IsQuestBoostItem(this ItemEffectType value) => value is ItemEffectType.DropBoost or ItemEffectType.PowerBoost;
}
