using Solvane.Share.Responses.Accessory;

namespace Solvane.Quorin.Areas.Accessory.Scripts;

/// <summary>The badges of accessories, materials and crafters. There is none for a value that it doesn't know.</summary>
public sealed class AccessorySpriteSelector : AccessoryQualitySpriteSelector
{
    private static readonly AccessoryRank[] ranks = Enum.GetValues<AccessoryRank>();
    private static readonly CraftCategory[] crafts = Enum.GetValues<CraftCategory>();
    private static readonly AccessoryMaterialCategory[] materials = Enum.GetValues<AccessoryMaterialCategory>();

    /// <summary>From N to SSR.</summary>
    [Stored]
    public Sprite[] IconRank { get; set; } = [];

    /// <summary>From N to SSR.</summary>
    [Stored]
    public Sprite[] Frames { get; set; } = [];

    /// <summary>The four crafts, then the beginner's.</summary>
    [Stored]
    public Sprite[] IconWorkJob { get; set; } = [];

    /// <summary>In the order of the categories.</summary>
    [Stored]
    public Sprite[] SortMaterial { get; set; } = [];

    /// <summary>For everyone, then for each role.</summary>
    [Stored]
    public Sprite[] IconRole { get; set; } = [];

    [Stored]
    public AccessoryCategorySpriteSelector Categories { get; set; } = null!;

    [Stored]
    public Sprite IconLock { get; set; } = null!;

    [Stored]
    public Sprite IconLockD { get; set; } = null!;

    [Stored]
    public Sprite IconChange { get; set; } = null!;

    [Stored]
    public Sprite IconChangeOff { get; set; } = null!;

    [Stored]
    public Sprite IconSquareEquip { get; set; } = null!;

    [Stored]
    public Sprite IconSquareEquipOff { get; set; } = null!;

    public Sprite? GetRankSprite(AccessoryRank rank) => IconRank.ElementAtOrDefault(Array.IndexOf(ranks, rank));

    public Sprite? GetFrameSprite(AccessoryRank rank) => Frames.ElementAtOrDefault(Array.IndexOf(ranks, rank));

    public Sprite? GetQualitySprite(AccessoryQuality quality, bool isFashionable) => GetSprite(quality, isFashionable);

    public Sprite? GetCrafterSprite(CraftCategory category) => IconWorkJob.ElementAtOrDefault(Array.IndexOf(crafts, category));

    public Sprite? GetCategorySprite(AccessoryCategory category) => Categories.GetSprite(category);

    public Sprite? GetMaterialCategorySprite(AccessoryMaterialCategory category) => SortMaterial.ElementAtOrDefault(Array.IndexOf(materials, category));

    public Sprite GetLockSprite(bool isLock) => isLock ? IconLock : IconLockD;

    public Sprite GetDealSprite(bool canDeal) => canDeal ? IconChange : IconChangeOff;

    public Sprite GetAvatarEquipSprite(bool canAvatarEquip) => canAvatarEquip ? IconSquareEquip : IconSquareEquipOff;

    /// <summary>Of the first role that the conditions ask for.</summary>
    public Sprite? GetRollSprite(IEnumerable<AccessoryEquipConditionResponse> conditions) =>
        conditions.FirstOrDefault(static condition => condition.ConditionCategory == AccessoryEquipConditionCategory.RoleRestriction) switch
        {
            null => IconRole[0],
            { ConditionParam: > 0 } role => IconRole.ElementAtOrDefault(role.ConditionParam),
            _ => null,
        };
}
