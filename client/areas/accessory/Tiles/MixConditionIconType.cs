namespace Solvane.Quorin.Core.Enums;

/// <summary>What a tile says of an accessory as the base of a mix.</summary>
public enum MixConditionIconType
{
    None,
    CanLimitBreak,
    MaterialShortage,
    FullMax,
}
