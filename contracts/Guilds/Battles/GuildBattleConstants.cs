namespace Solvane.Share.Enums;

public static class GuildBattleConstants
{
    public static readonly int GuildBattlePlayerNumByField = 4;

    /// <summary>A guild that uses n fields uses the first n.</summary>
    public static readonly GuildBattleFieldType[] AllFieldTypes =
        [GuildBattleFieldType.Ace, GuildBattleFieldType.Normal1, GuildBattleFieldType.Normal2, GuildBattleFieldType.Sub];

    public static readonly RoleType[] PriorityOrderedRoleTypes = [RoleType.Healer, RoleType.Fighter, RoleType.Hunter, RoleType.Sorcerer];
}
