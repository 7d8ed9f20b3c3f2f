/*
 * Finds the player's deck id for a role; GetCurrentDeckId passes CurrentRoleType on to
 * GetDeckIdByRole, so a current role of Hunter gives HunterDeckId.
 */
namespace Solvane.Share.Responses.GuildBattle;

public static class GuildBattleDeckIndexResponseExtentions
{
    public static int GetCurrentDeckId(this GuildBattleDeckIndexResponse index) => index.GetDeckIdByRole(index.CurrentRoleType);

    /// <summary>
    /// A role outside these four throws instead of giving a default id, and GetCurrentDeckId then
    /// throws too.
    /// </summary>
    public static int GetDeckIdByRole(this GuildBattleDeckIndexResponse index, RoleType role) => role switch
    {
        RoleType.Fighter => index.FighterDeckId,
        RoleType.Sorcerer => index.SorcererDeckId,
        RoleType.Hunter => index.HunterDeckId,
        RoleType.Healer => index.HealerDeckId,
        _ => throw new NotSupportedException($"No deck belongs to role {role}."),
    };
}
