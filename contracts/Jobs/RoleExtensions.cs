/*
 * Converts a role to a colosseum position or a role flag, and a flag set back to roles. The flag
 * methods all go through FlagOf, so a new role needs an entry there and in
 * JobConstants.AllRoleTypes.
 */
namespace Solvane.Share.Enums;

/// <summary>
/// The cast keeps the number, so RoleType and PlayerPosition must agree on 1 to 4; Hunter becomes
/// position 3, and None throws.
/// </summary>
public static class RoleTypeExtensions
{
    /// <summary>In the colosseum every role has its place.</summary>
    public static PlayerPosition ToColosseumPosition(this RoleType value) => value is >= RoleType.Fighter and <= RoleType.Healer
        ? (PlayerPosition)value
        : throw new InvalidOperationException($"存在しないRoleが渡されました:{value}");
}

/// <summary>Between one role and a set of roles.</summary>
public static class CharacterRoleTypesExtensions
{
    public static bool IsSuitable(this CharacterRoleTypes flags, RoleType role) => (flags & FlagOf(role)) != 0;

    /// <summary>
    /// The filter runs only on enumeration, and the roles come in the order of AllRoleTypes.
    /// </summary>
    public static IEnumerable<RoleType> ToRoleTypes(this CharacterRoleTypes flags) => JobConstants.AllRoleTypes.Where(role => flags.IsSuitable(role));

    public static CharacterRoleTypes ToCharacterRoleTypes(this RoleType roleType) => FlagOf(roleType) is not CharacterRoleTypes.None and var flag
        ? flag
        : throw new ArgumentOutOfRangeException($"roleType: {(int)roleType}が入力されました");

    /// <summary>
    /// Hunter maps to the flag named Supporter. A role without an entry gives None, which
    /// ToCharacterRoleTypes turns into an exception.
    /// </summary>
    private static CharacterRoleTypes FlagOf(RoleType role) => role switch
    {
        RoleType.Fighter => CharacterRoleTypes.Fighter,
        RoleType.Sorcerer => CharacterRoleTypes.Sorcerer,
        RoleType.Hunter => CharacterRoleTypes.Supporter,
        RoleType.Healer => CharacterRoleTypes.Healer,
        _ => CharacterRoleTypes.None,
    };
}
