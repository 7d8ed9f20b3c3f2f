/*
 * Maps a category to its filter bit: number 3, if within Head to Hand, gives 1 << 2 = 4, which is
 * Neck; categories outside that range count as Other.
 */
namespace Solvane.Quorin.Core.Enums;

[Flags]
public enum AccessoryCategoryFilterType
{
    None = 0,
    Head = 1,
    FaceEar = 2,
    Neck = 4,
    Back = 8,
    Body = 16,
    Hand = 32,
    Other = 64,
    All = 127,
}

public static class AccessoryCategoryExtention
{
    /// <summary>Whether a filter lets the category through.</summary>
    public static bool HasFlag(AccessoryCategory category, AccessoryCategoryFilterType flag) => flag.HasFlag(
        category is >= AccessoryCategory.Head and <= AccessoryCategory.Hand ? (AccessoryCategoryFilterType)(1 << ((int)category - 1)) : AccessoryCategoryFilterType.Other);
}
