namespace Solvane.Share.Logics.Accessory;

public static class AccessoryLogics
{
    /// <summary>Whether a condition of an accessory admits a role and job.</summary>
    public static bool CanEquip(AccessoryEquipConditionCategory category, int param, RoleType roleType, int jobId) => category switch
    {
        AccessoryEquipConditionCategory.RoleRestriction => param == (int)roleType,
        AccessoryEquipConditionCategory.JobRestriction => param == jobId,
        _ => false,
    };

    /// <summary>The luck that ordinary mixing leads to.</summary>
    public static int GetMaxNormalMixLuck(AccessoryRank rank) => rank switch
    {
        AccessoryRank.N => 30,
        AccessoryRank.R => 60,
        AccessoryRank.SR => 90,
        AccessoryRank.SSR => 120,
        _ => throw new InvalidOperationException("想定外のレアリティ"),
    };

    /// <summary>The luck that no mixing exceeds.</summary>
    public static int GetMaxLimitBreakMixLuck(AccessoryRank rank) => GetMaxNormalMixLuck(rank) + AccessoryQuality.SHQ.GetDefaultLuckValue();

    /// <summary>How much the crafter learns by the first craft of a recipe, beside a later one.</summary>
    public static int GetFirstCraftExpPercent(AccessoryRank rank) => rank switch
    {
        AccessoryRank.R => 250,
        AccessoryRank.SR => 300,
        AccessoryRank.SSR => 500,
        _ => 200,
    };
}
