using Solvane.Share.Responses.User;

namespace Solvane.Server;

/// <summary>A player's side of the search for a guild.</summary>
internal sealed class GuildSeeker
{
    public bool IsListed { get; set; }

    public GuildWish Wish { get; set; } = new(0, 0, Atmosphere.None, Experience.Anyone, false, [.. GuildWish.AllRoles]);

    public string Comment { get; set; } = "";

    /// <summary>Invitations up to then are no news.</summary>
    public DateTimeOffset InvitationsSeen { get; set; }

    public RequestGuildInviteSettingsResponse ToRecord() => new()
    {
        IsRequested = IsListed,
        BattleEntryId = Wish.Entry1,
        BattleEntryId2 = Wish.Entry2,
        Atmosphere = Wish.Atmosphere,
        Experience = Wish.Experience,
        AllowAutoJoin = Wish.IsAtOnce,
        Comment = Comment,
        IsRecruitFighter = Wish.Roles.Contains(RoleType.Fighter),
        IsRecruitSorcerer = Wish.Roles.Contains(RoleType.Sorcerer),
        IsRecruitHunter = Wish.Roles.Contains(RoleType.Hunter),
        IsRecruitHealer = Wish.Roles.Contains(RoleType.Healer),
    };
}

/// <summary>What a player or a guild looks for, or offers. Whatever is left at its default suits everybody.</summary>
internal sealed record GuildWish(int Entry1, int Entry2, Atmosphere Atmosphere, Experience Experience, bool IsAtOnce, RoleType[] Roles)
{
    public static readonly RoleType[] AllRoles = [RoleType.Fighter, RoleType.Sorcerer, RoleType.Hunter, RoleType.Healer];

    public static GuildWish Of(Guild guild) => new(guild.Entry1, guild.Entry2, guild.Atmosphere, guild.Experience, guild.AdmitsAtOnce, guild.RecruitedRoles);

    public static RoleType[] RolesOf(bool fighter, bool sorcerer, bool hunter, bool healer) =>
        [.. AllRoles.Zip([fighter, sorcerer, hunter, healer]).Where(static role => role.Second).Select(static role => role.First)];

    /// <summary>A guild fights at its times only, so one without any doesn't suit who asks for a time.</summary>
    public bool IsMetBy(Guild guild) => IsMetBy(Of(guild)) && (Times.Length == 0 || Of(guild).Times.Length > 0);

    public bool IsMetBy(GuildWish offer) =>
        Overlap(Times, offer.Times)
        && Overlap(Roles, offer.Roles)
        && (Atmosphere == Atmosphere.None || offer.Atmosphere == Atmosphere.None || Atmosphere == offer.Atmosphere)
        && (Experience == Experience.Anyone || offer.Experience == Experience.Anyone || Experience == offer.Experience)
        && (!IsAtOnce || offer.IsAtOnce);

    private int[] Times => [.. new[] { Entry1, Entry2 }.Where(static entry => entry != 0)];

    private static bool Overlap<T>(T[] these, T[] those) => these.Length == 0 || those.Length == 0 || these.Intersect(those).Any();
}
