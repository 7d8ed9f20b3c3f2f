namespace Solvane.Server;

/// <summary>The places that members want in the battles to come.</summary>
internal static class Reservations
{
    /// <param name="guild">The guild, taken.</param>
    /// <param name="uid">The member.</param>
    /// <param name="isSecond">For the guild's second time of the day.</param>
    /// <param name="field">None to give the place up.</param>
    /// <param name="position">Any to give the place up.</param>
    public static ReserveFieldResultType Change(Guild guild, uint uid, bool isSecond, GuildBattleFieldType field, PlayerPosition position)
    {
        var member = Guilds.MemberOf(guild, uid);
        var (former, wanted) = (PlaceOf(member, isSecond), (field, position));
        if (wanted == (GuildBattleFieldType.None, PlayerPosition.Any))
        {
            Set(member, isSecond, wanted);
            return ReserveFieldResultType.Release;
        }

        Refusal.Unless(field != GuildBattleFieldType.None && Enum.IsDefined(field) && position != PlayerPosition.Any && Enum.IsDefined(position));
        if (former == wanted)
        {
            return ReserveFieldResultType.None;
        }

        var occupant = guild.Members.Find(other => PlaceOf(other, isSecond) == wanted);
        if (occupant is not null)
        {
            Set(occupant, isSecond, former);
        }

        Set(member, isSecond, wanted);
        var hadNone = former.Item1 == GuildBattleFieldType.None;
        return occupant is null && hadNone ? ReserveFieldResultType.Reserved
            : occupant is not null && hadNone ? ReserveFieldResultType.ReleaseAndReverse
            : ReserveFieldResultType.Change;
    }

    private static (GuildBattleFieldType, PlayerPosition) PlaceOf(GuildMember member, bool isSecond) => isSecond ? (member.Field2, member.Position2) : (member.Field, member.Position);

    private static void Set(GuildMember member, bool isSecond, (GuildBattleFieldType Field, PlayerPosition Position) place)
    {
        if (isSecond)
        {
            (member.Field2, member.Position2) = place;
        }
        else
        {
            (member.Field, member.Position) = place;
        }
    }
}
