/*
 * Decides whether a member may manage and picks one of the member's two battle reservations by a
 * flag.
 */
namespace Solvane.Share.Responses.Guild;

public static class GuildUserResponseExtentions
{
    /// <summary>The ace manages whatever the member's role.</summary>
    public static bool IsManager(this GuildUserResponse self) => MemberTypeExtentions.MangerMemberType.Contains(self.MemberType) || self.IsAce;

    /// <summary>
    /// Pass the same flag to GetReservedFieldPos, or field and position come from different
    /// reservations.
    /// </summary>
    public static GuildBattleFieldType GetReservedFieldType(this GuildUserResponse self, bool isSecondaly) =>
        isSecondaly ? self.ReservedFieldType2 : self.ReservedFieldType;

    public static PlayerPosition GetReservedFieldPos(this GuildUserResponse self, bool isSecondaly) =>
        isSecondaly ? self.ReservedFieldPos2 : self.ReservedFieldPos;
}
