using Solvane.Share.Enums;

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
}
