/*
 * Founds the residents' guilds when the world is seeded, then lets residents answer what people
 * do. Each Hear method only puts an errand on the agenda, and the matching Run method carries it
 * out after a delay. Things may have changed by then, so most errands look at the guild again with
 * Peek and quietly drop out if the matter is settled. A guild is taken with Get before it is
 * changed.
 */
using Solvane.Share.Logics;

namespace Solvane.Server;

internal sealed record ApproveApplicant(long GuildId, uint Uid) : IErrand;

internal sealed record AcceptGuildInvitation(long GuildId, uint Uid) : IErrand;

internal sealed record InviteSeeker(uint Uid) : IErrand;

internal sealed record ApplyToGuild(long GuildId) : IErrand;

internal sealed record WelcomeMember(long GuildId, uint Resident) : IErrand;

/// <summary>The residents' guilds, and what residents do about people's requests and invitations.</summary>
internal sealed class ResidentGuilds(
    GuildTables tables, Guilds guilds, Recruiting recruiting, Unions unions, Players players, Residents residents, ResidentTalk residentTalk, Talk talk, Agenda agenda, Random random)
    : ISeedsWorld, IHears<GuildAsked>, IHears<GuildInvited>, IHears<GuildSought>, IHears<GuildRecruits>, IHears<GuildJoined>, IHears<GuildFought>,
    IRuns<ApproveApplicant>, IRuns<AcceptGuildInvitation>, IRuns<InviteSeeker>, IRuns<ApplyToGuild>, IRuns<WelcomeMember>
{
    /// <summary>Long enough for whoever has asked to change their mind.</summary>
    public static readonly TimeSpan Deliberation = 20.Seconds();

    /// <summary>
    /// The shorter delay, for greetings and for approaches that residents make themselves.
    /// ResidentUnions uses it too.
    /// </summary>
    public static readonly TimeSpan Moment = 5.Seconds();

    /// <summary>Between two remarks of those who have talked before anybody came.</summary>
    private static readonly TimeSpan pause = TimeSpan.FromMinutes(4);

    /// <summary>So many answer a call for members or for invitations.</summary>
    private const int Takers = 2;

    private const int PointsPerWin = 2;

    /// <summary>Others stand on the guilds.</summary>
    public int Order => HookOrder.Others - 1;

    /// <summary>
    /// The order matters: unions need the founded guilds, the chat rooms need the unions, and only
    /// residents left without a guild go looking for one.
    /// </summary>
    public void Seed(Random random)
    {
        var founded = tables.ResidentGuild.ToDictionary(static row => row, row => Found(row, random));
        // Rows with Union 0 stay without allies; those that share a number form one union.
        foreach (var allies in founded.Where(static guild => guild.Key.Union > 0).GroupBy(static guild => guild.Key.Union, static guild => guild.Value))
        {
            // Allies with 3 and 5 wins start with 2 * 8 = 16 points.
            unions.Form([.. allies]).Points = PointsPerWin * allies.Sum(static guild => guild.Wins);
        }

        // Each line must name exactly one founded guild, or Single throws. A line for the union
        // also needs its guild to have one.
        foreach (var chat in tables.ResidentGuildLine.GroupBy(line => RoomOf(founded.Single(guild => guild.Key.Id == line.Guild).Value, line.IsForUnion)))
        {
            Recall(chat.Key, [.. chat]);
        }

        foreach (var (index, resident) in residents.Uids.Where(uid => guilds.Of(uid) is null).Select(players.Get).Index())
        {
            // None is among the enum's values, so the random pick can yield it as well.
            var atmosphere = random.Chance(0.5) ? Atmosphere.None : random.Pick(Enum.GetValues<Atmosphere>());
            // Even indexes pass true and odd ones false, which splits the seekers evenly. Union
            // drops a duplicate, so a resident whose own role was drawn asks for that one only.
            recruiting.Seek(resident, new(0, 0, atmosphere, Experience.Anyone, index % 2 == 0, [.. random.Some(GuildWish.AllRoles, 1).Union([resident.Role])]), resident.Message);
        }
    }

    public void Hear(GuildAsked happening)
    {
        // A guild with a person as master is left to decide for itself.
        if (guilds.IsLedByResident(happening.Guild) && !unions.IsIdle(happening.Guild))
        {
            Decide(new ApproveApplicant(happening.Guild.Id, happening.Applicant.Uid));
        }
    }

    public void Hear(GuildInvited happening)
    {
        if (happening.Guest.IsResident)
        {
            Decide(new AcceptGuildInvitation(happening.Guild.Id, happening.Guest.Uid));
        }
    }

    public void Hear(GuildSought happening)
    {
        if (!happening.Seeker.IsResident)
        {
            agenda.NoLaterThan(Moment, new InviteSeeker(happening.Seeker.Uid));
        }
    }

    public void Hear(GuildRecruits happening) => agenda.NoLaterThan(Moment, new ApplyToGuild(happening.Guild.Id));

    /// <summary>A resident who comes greets the people; a person who comes is greeted.</summary>
    public void Hear(GuildJoined happening)
    {
        var (guild, uid) = happening;
        // Guilds of residents alone stay silent. Prepending puts the newcomer first and Intersect
        // keeps that order, so a resident who joins speaks, and otherwise the first resident in
        // the guild. With no resident there the result is 0 and nobody is greeted.
        if (guild.Uids.Except(residents.Uids).Any() && guild.Uids.Prepend(uid).Intersect(residents.Uids).FirstOrDefault() is > 0 and var speaker)
        {
            agenda.In(Moment, new WelcomeMember(guild.Id, speaker));
        }
    }

    public void Hear(GuildFought happening) =>
        residentTalk.Remark(ChatRoomId.Guild(happening.Guild.Id), happening.Duel.Winner == happening.Guild.Id ? LineOccasion.Victory : LineOccasion.Defeat);

    public void Run(ApproveApplicant errand)
    {
        // The request may have been withdrawn, or the guild filled or broken up, during the
        // deliberation.
        if (guilds.Peek(errand.GuildId) is { IsFull: false } guild && guild.IsAskedBy(errand.Uid))
        {
            recruiting.Approve(guilds.Get(guild.Id), errand.Uid);
        }
    }

    public void Run(AcceptGuildInvitation errand)
    {
        // An invitation that has lapsed, or a guild now full or gone, ends the errand without a
        // refusal.
        if (guilds.Peek(errand.GuildId) is { IsFull: false } guild && guild.Invites(errand.Uid))
        {
            recruiting.Accept(guilds.Get(guild.Id), players.Get(errand.Uid));
        }
    }

    public void Run(InviteSeeker errand)
    {
        var guest = players.Get(errand.Uid);
        var seeker = guest.Section<GuildSeeker>();
        // Guilds that meet the wish come first, but others still follow when too few do. Whether
        // they admit at once is left out of the comparison. Sorting reads all hosts before the
        // first invitation changes anything.
        var hosts = guilds.All
            .Where(guild => guild is { IsRecruiting: true, IsFull: false } && guilds.IsLedByResident(guild) && !guild.Invites(guest.Uid))
            .Where(guild => !Friends.AreEstranged(guest, players.Peek(guild.MasterUid)!))
            .OrderByDescending((seeker.Wish with { IsAtOnce = false }).IsMetBy);
        foreach (var host in hosts.Take(Takers).TakeWhile(_ => seeker.IsListed))
        {
            // Those who were invited long ago have made up their minds.
            var guild = guilds.Get(host.Id);
            // Leaves room for one more: with a limit of 10 and 10 invited, 1 goes; with 3 invited
            // the sum is -6, which Max turns into 0.
            guild.Invited.RemoveRange(0, Math.Max(0, guild.Invited.Count - Recruiting.MostCandidates + 1));
            recruiting.Invite(guild, players.Peek(host.MasterUid)!, guest.Uid);
        }
    }

    public void Run(ApplyToGuild errand)
    {
        // Peek filters out guilds that are gone or no longer recruit, which Get would meet with a
        // refusal or not notice. Get itself never gives null, so the second test just takes the
        // guild and names it.
        if (guilds.Peek(errand.GuildId) is not { IsRecruiting: true } || guilds.Get(errand.GuildId) is not { } guild)
        {
            return;
        }

        var free = residents.All.Where(resident => guilds.Of(resident.Uid) is null && !guild.IsAskedBy(resident.Uid) && !guild.Invites(resident.Uid));
        // Residents with a wanted role come first, others fill up. Fullness is tested before each
        // request, as an earlier one may have used the last place.
        foreach (var resident in free.OrderByDescending(resident => guild.RecruitedRoles.Contains(resident.Role)).Take(Takers).TakeWhile(_ => !guild.IsFull))
        {
            recruiting.Ask(guild, players.Get(resident.Uid));
        }
    }

    public void Run(WelcomeMember errand)
    {
        // The resident may have left since the errand was set.
        if (guilds.Peek(errand.GuildId) is { } guild && guild.Has(errand.Resident))
        {
            residentTalk.Say(ChatRoomId.Guild(guild.Id), errand.Resident, LineOccasion.Hello);
            // Post adds lines at the front, so this finds the newest good one.
            if (guilds.Get(guild.Id).Feed.Find(static line => line.IsGood) is { } news)
            {
                Array.ForEach(random.Some(guild.Uids.Intersect(residents.Uids), Takers), uid => Guilds.Like(guild, uid, news.Id));
            }
        }
    }

    private ChatRoomId RoomOf(Guild guild, bool isForUnion) => isForUnion ? ChatRoomId.GuildUnion(unions.Of(guild.Id)!.Id) : ChatRoomId.Guild(guild.Id);

    private void Recall(ChatRoomId room, ResidentGuildLineRow[] lines)
    {
        foreach (var (index, line) in lines.Index())
        {
            // Three lines get 12, 8 and 4 minutes, so the last one spoken has the shortest
            // distance.
            talk.Recall(room, players.Peek(line.Speaker)!, ResidentTalk.ContentOf(line), pause * (lines.Length - index));
        }
    }

    /// <summary>A request that was withdrawn and made anew gets the whole time again.</summary>
    private void Decide(IErrand errand)
    {
        // The errand is a record and equals an earlier one with the same ids, so a new instance is
        // enough to cancel that.
        agenda.Cancel(errand);
        agenda.In(Deliberation, errand);
    }

    private Guild Found(ResidentGuildRow row, Random random)
    {
        // The first member founds the guild and becomes master. The row's entry must be 0 or a
        // known battle time, or founding is refused.
        var guild = guilds.Found(players.Get(row.Members[0]), row.Name, row.Entry, 0);
        foreach (var member in row.Members.Select(players.Get))
        {
            member.IsAway = row.IsAway;
            // The master is in already, and Admit refuses anyone who has a guild.
            if (!guild.Has(member.Uid))
            {
                guilds.Admit(guild, member);
            }
        }

        // The range 1..2 holds just the second member, so a row needs at least two. Appoint
        // refuses uids that aren't members, hence only now.
        guilds.Appoint(guild, players.Get(guild.MasterUid), row.Members[1..2]);
        // Next excludes its upper bound, so at most all but one like a line. The feed has only
        // good lines here, which Like requires.
        guild.Feed.ForEach(line => Array.ForEach(random.Some(row.Members, random.Next(row.Members.Length)), uid => Guilds.Like(guild, uid, line.Id)));
        (guild.Rank, guild.Wins, guild.Losses) = (row.Rank, row.Wins, row.Losses);
        (guild.Atmosphere, guild.Experience, guild.AdmitsAtOnce, guild.Message) = (row.Atmosphere, row.Experience, row.AdmitsAtOnce, row.Message);
        (guild.IsRecruiting, guild.RecruitedRoles, guild.RecruitComment) = (row.Roles.Length > 0, row.Roles, row.RecruitComment);
        (guild.SeeksUnion, guild.UnionAppeal) = (row.Union == 0, row.UnionAppeal);
        // Has to follow the likes and wins, which titles depend on. The last earned row in table
        // order counts, and Last throws if there is none.
        guild.TitleId = tables.GuildTitle.Last(title => title.IsEarnedBy(guild)).TitleId;
        return guild;
    }
}
