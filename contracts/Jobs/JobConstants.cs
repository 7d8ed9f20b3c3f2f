namespace Solvane.Share.Enums;

public static class JobConstants
{
    /// <summary>The order in which roles are listed.</summary>
    public static readonly RoleType[] AllRoleTypes = [RoleType.Fighter, RoleType.Sorcerer, RoleType.Hunter, RoleType.Healer];
}
