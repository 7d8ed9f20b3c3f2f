/*
 * Answers a player who looks for a guild, and a guild that looks for players, one page at a time.
 * A search builds a lazy sequence of guilds, friends or players and passes it to ListOf, FriendsOf
 * or Invitable, which cut a page from it with Leaf and make records for that page alone. No result
 * is kept between calls, so a later page is searched anew and can shift when guilds or players
 * have changed meanwhile.
 */
using Solvane.Share.Responses.Guild;

namespace Solvane.Server;

/// <summary>Finds guilds for players and players for guilds.</summary>
internal sealed class GuildSearch(Session session, Guilds guilds, GuildRecords records, Players players, PlayerRecords users, GameTables tables, Calendar calendar) : IAnswers<IGuild>
{
    private const int PageSize = 10;
    private const int RecommendedGuilds = 4;
    private const int PromptedGuilds = 3;

    /// <summary>A guild to which nobody has come for so long doesn't answer any more.</summary>
    private static readonly TimeSpan longestSilence = 14.Days();

    /// <summary>Those that have room and want members, and that the player hasn't asked yet.</summary>
    private IEnumerable<Guild> Open => guilds.All.Where(guild =>
        guild is { IsRecruiting: true, IsSearchable: true, IsFull: false } && !guild.Has(session.Uid) && !guild.IsAskedBy(session.Uid)
        && (guilds.IsLedByResident(guild) || guilds.PeopleOf(guild, calendar.Now - longestSilence).Any()));

    /// <summary>Those that seek others than the player come last.</summary>
    private IOrderedEnumerable<Guild> Recommended => Open.OrderBy(guild => guild.RecruitedRoles.Length > 0 && !guild.RecruitedRoles.Contains(session.Player.Role));

    /// <summary>The player's friends, people before residents.</summary>
    private IOrderedEnumerable<uint> FriendsInOrder => session.Player.Circle.Friends.OrderBy(static uid => uid < Players.UidBase);

    /// <summary>The screens only leaf forward, so the first page follows the last.</summary>
    public static Page<T> Leaf<T>(IEnumerable<T> found, int number, int size = PageSize)
    {
        // Copied once, since the paging below may run twice and a second walk would repeat the
        // whole filter and sort.
        T[] all = [.. found];
        // Page tells which page it gave. If a request for page 4 comes back as page 3, the numbers
        // differ and page 1 is cut instead.
        return all.Page(number, size) is var page && page.Number == number ? page : all.Page(1, size);
    }

    public GuildSearchResponse SearchRecruitGuildAsync(
        int battleEntryId1, int battleEntryId2, Atmosphere atmosphere, Experience experience, bool allowAutoJoin, int page,
        bool isRecruitFighter, bool isRecruitSorcerer, bool isRecruitHunter, bool isRecruitHealer)
    {
        var roles = GuildWish.RolesOf(isRecruitFighter, isRecruitSorcerer, isRecruitHunter, isRecruitHealer);
        // Where picks the IsMetBy that takes a Guild, so a wish with a time turns away guilds
        // without one. With no role ticked the roles are empty, which suits any guild.
        return ListOf(Open.Where(new GuildWish(battleEntryId1, battleEntryId2, atmosphere, experience, allowAutoJoin, roles).IsMetBy), page);
    }

    /// <summary>The best fit first. None is left out for fitting badly.</summary>
    public GuildSearchResponse SearchRecommendGuildsAsync(GuildScaleId scale, int[]? battleEntryIds, int page) => ListOf(
        Recommended.ThenBy(guild => HoursBetween(battleEntryIds ?? [], [guild.Entry1, guild.Entry2]))
            .ThenBy(guild => Math.Abs((int)ScaleOf(guild) - (long)scale))
            .ThenByDescending(static guild => guild.AdmitsAtOnce),
        page,
        RecommendedGuilds);

    public GuildSearchResponse SearchRecommendGuildsForPromptAsync() => ListOf(Recommended.ThenByDescending(static guild => guild.AdmitsAtOnce).Take(PromptedGuilds), 1);

    public InviteSearchResponse SearchInviteUserAsync(
        int battleEntryId1, int battleEntryId2, Atmosphere atmosphere, Experience experience, bool allowAutoJoin, int page,
        bool recruitFighter, bool recruitSorcerer, bool recruitHunter, bool recruitHealer)
    {
        var wish = new GuildWish(battleEntryId1, battleEntryId2, atmosphere, experience, allowAutoJoin, GuildWish.RolesOf(recruitFighter, recruitSorcerer, recruitHunter, recruitHealer));
        // Compares two wishes, so here a player without times does suit a guild with some. A
        // resident needn't be listed; the default wish fails only if allowAutoJoin is asked for.
        return Invitable(player => player.Section<GuildSeeker>() is var seeker && (seeker.IsListed || player.IsResident) && wish.IsMetBy(seeker.Wish), page);
    }

    public InviteSearchResponse SearchInviteUsersByNameAsync(string? name, int page) =>
        Invitable(player => name?.Trim() is { Length: > 0 } part && player.Name.Contains(part, StringComparison.OrdinalIgnoreCase), page);

    /// <summary>A guild that the player has asked waits on another list.</summary>
    public FriendGuildListResponse FriendGuildsAsync(int page) => FriendsOf(FriendsInOrder.Where(uid => guilds.Of(uid) is { } guild && !guild.IsAskedBy(session.Uid)), page);

    /// <summary>Those who can be invited come first.</summary>
    public FriendGuildListResponse FriendGuildsWithIndependentAsync(int page) => FriendsOf(FriendsInOrder.OrderBy(uid => guilds.Of(uid) is not null), page);

    /// <summary>
    /// 5 members are Small, 6 to 10 Midium, 11 or more Large. The recommendation takes the distance
    /// from the scale asked for in long, so that a number far outside the enum can't overflow an
    /// int.
    /// </summary>
    private static GuildScaleId ScaleOf(Guild guild) => guild.Members.Count switch
    {
        <= 5 => GuildScaleId.Small,
        <= 10 => GuildScaleId.Midium,
        _ => GuildScaleId.Large,
    };

    /// <summary>How far two sets of battle times are apart at their nearest, around the clock. An empty one is farther from all than any time.</summary>
    private double HoursBetween(int[] wanted, int[] offered)
    {
        const double Day = 24;
        var times = tables.Master.GuildBattleEntryMastekrResponse;
        // Pairs each wanted time with each offered one and takes the shorter way around the clock:
        // 23:00 and 1:00 are 22 hours apart one way and 24 - 22 = 2 the other. Ids that the table
        // lacks drop out.
        var spans =
            from wish in times.Where(time => wanted.Contains(time.EntryId))
            from offer in times.Where(time => offered.Contains(time.EntryId))
            let span = Math.Abs((wish.FromTime - offer.FromTime).TotalHours)
            select Math.Min(span, Day - span);
        // Real distances reach 12 at most, so 24 sorts behind them. If the player asks for no
        // times, all guilds get 24 and the scale decides next.
        return spans.DefaultIfEmpty(Day).Min();
    }

    private GuildSearchResponse ListOf(IEnumerable<Guild> found, int number, int size = PageSize)
    {
        var page = Leaf(found, number, size);
        return new() { GuildResponsies = [.. page.Items.Select(records.CardOf)], Page = page.Number, NextPagePossible = page.Number < page.PageCount, RequestingFormationsGuildIds = [] };
    }

    private InviteSearchResponse Invitable(Func<Player, bool> fits, int number)
    {
        var own = guilds.Own(session.Player);
        // Gathered once, so that the test for membership is a lookup and not a walk through the
        // guilds for each player.
        var members = guilds.All.SelectMany(static guild => guild.Uids).ToHashSet();
        // Someone who has asked this guild stays in the list; inviting them admits them at once.
        var free = players.All.Where(player => !members.Contains(player.Uid) && !own.Invites(player.Uid) && fits(player) && !Friends.AreEstranged(session.Player, player));
        var page = Leaf(users.InOrder(free), number);
        return new() { UserResponsies = [.. page.Items.Select(users.User)], Page = page.Number, NextPagePossible = page.Number < page.PageCount };
    }

    private FriendGuildListResponse FriendsOf(IEnumerable<uint> uids, int number)
    {
        // For a player without a guild own is null, and IsInvited is false for all friends.
        var (own, page) = (guilds.Of(session.Uid), Leaf(uids, number));
        return new()
        {
            PageNo = page.Number,
            Guilds = [.. page.Items.Select(uid => new FriendGuildResponse
            {
                Friend = users.User(players.Peek(uid)!),
                Guild = guilds.Of(uid) is { } guild ? records.CardOf(guild) : null!,
                IsInvited = own?.Invites(uid) == true,
            })],
        };
    }
}
