/*
 * Answers the requests by which players join guilds and guilds gather players. The rules are in
 * Recruiting; the methods here find the guild, call it and build the record afterwards, so that
 * the answer shows the change. What a player does for themselves goes by session.Uid, what changes
 * the guild's side goes through Managed, and the guild's own lists are read through guilds.Own.
 */
using Solvane.Share.Responses.Guild;
using Solvane.Share.Responses.User;

namespace Solvane.Server;

internal sealed class RecruitingAnswers(Session session, Guilds guilds, Recruiting recruiting, GuildRecords records, Players players, PlayerRecords users, TimeProvider time)
    : IAnswers<IGuild>
{
    /// <summary>
    /// Looked up and checked anew at each use, so methods that need the guild twice keep it in a
    /// local.
    /// </summary>
    private Guild Managed => guilds.Managed(session.Player);

    /// <summary>No record while the request waits.</summary>
    public GuildResponse? JoinRequestAsync(long guildId, string message)
    {
        var guild = guilds.Get(guildId);
        // Ask gives true for a member and false for a waiting request, so null means waiting and
        // not refused.
        return recruiting.Ask(guild, session.Player) ? records.Of(guild, session.Uid) : null;
    }

    /// <summary>For a player who is alone in a guild. It stays if the other guild refuses.</summary>
    public GuildResponse? BreakUpAndJoinRequestAsync(long guildId)
    {
        var own = guilds.Led(session.Player);
        // A leader with one other member is refused. So is the guild's own id, as it would be
        // broken up and then asked.
        Refusal.Unless(own.Members.Count == 1 && own.Id != guildId, "公會裡還有其他成員，無法解散。");
        // Must come before the request, because Ask refuses a player who is still in a guild. If
        // the other guild lets the request wait, the answer is null and the player has no guild
        // meanwhile.
        guilds.BreakUp(own);
        return JoinRequestAsync(guildId, "");
    }

    public void CancelJoinRequestAsync(long guildId)
    {
        var guild = guilds.Get(guildId);
        Recruiting.DropRequest(guild, session.Uid);
        // Reached only if there was a request to drop, as DropRequest refuses otherwise.
        guilds.Announce(guild);
    }

    /// <summary>
    /// Concerning also yields guilds that have invited the player, so the applicants are filtered
    /// by uid. Ask refuses a second request to the same guild, which leaves one record for each
    /// guild asked.
    /// </summary>
    public GuildJoinRequestResponse[] JoinRequestsFromMeAsync() => [.. guilds.Concerning(session.Uid).SelectMany(guild => guild.Applicants
        .Where(applicant => applicant.Uid == session.Uid)
        .Select(applicant => RequestOf(records.CardOf(guild), applicant)))];

    public GuildJoinRequestResponse[] JoinRequestsAsync()
    {
        var guild = guilds.Own(session.Player);
        // Built once and shared by all the requests, since they concern the same guild.
        var record = records.WithMembers(guild);
        return [.. guild.Applicants.Select(applicant => RequestOf(record, applicant))];
    }

    public GuildResponse ApproveAsync(uint targetUid)
    {
        var guild = Managed;
        recruiting.Approve(guild, targetUid);
        return records.Of(guild, session.Uid);
    }

    public void DeclineAsync(uint targetUid) => Recruiting.DropRequest(Managed, targetUid);

    public InviteResponse InviteAsync(uint targetUid) => new() { Result = recruiting.Invite(Managed, session.Player, targetUid) };

    public GuildInviteRequestResponse[] CancelInviteAsync(uint targetUid)
    {
        Recruiting.DropInvitation(Managed, targetUid);
        // Gives the invitations that remain, so the caller needn't ask for them again.
        return GetInvitesAsync();
    }

    public GuildInviteRequestResponse[] GetInvitesAsync()
    {
        var guild = guilds.Own(session.Player);
        var record = records.CardOf(guild);
        return [.. guild.Invited.Select(guest => InvitationOf(record, guest))];
    }

    public GuildInviteRequestResponse[] GetInvitesToMeAsync()
    {
        // Moves the mark for CountNewInvitations. After a look at 12:00 an invitation from 11:50
        // is no longer new, while one from 12:05 is. DeclineInviteAsync ends here too and moves it
        // as well.
        session.Player.Section<GuildSeeker>().InvitationsSeen = time.GetUtcNow();
        return [.. guilds.Concerning(session.Uid).SelectMany(guild => guild.Invited.Where(guest => guest.Uid == session.Uid).Select(guest => InvitationOf(records.CardOf(guild), guest)))];
    }

    public GuildResponse JoinAsync(long guildId)
    {
        var guild = guilds.Get(guildId);
        // Accept demands an invitation, so knowing a guild's id isn't enough to join it.
        recruiting.Accept(guild, session.Player);
        return records.Of(guild, session.Uid);
    }

    public GuildInviteRequestResponse[] DeclineInviteAsync(long guildId)
    {
        Recruiting.DropInvitation(guilds.Get(guildId), session.Uid);
        return GetInvitesToMeAsync();
    }

    /// <summary>
    /// RequestGuildInvitedNum counts all open invitations, NewerRequestGuildInviteNum those since
    /// the last look, and RequestGuildJoinedNum the requests that still wait, not guilds joined.
    /// Reading them doesn't move the mark.
    /// </summary>
    public GuildIndependentUserResponse GetUserDataWithInvitedNumAsync() => new()
    {
        UserResponse = users.Own(session.Player),
        RequestGuildInvitedNum = guilds.Concerning(session.Uid).Count(guild => guild.Invites(session.Uid)),
        RequestGuildJoinedNum = guilds.Concerning(session.Uid).Count(guild => guild.IsAskedBy(session.Uid)),
        NewerRequestGuildInviteNum = recruiting.CountNewInvitations(session.Player),
    };

    public UserResponse SetRequestGuildInviteSettingAsync(
        int battleEntryId1, int battleEntryId2, Atmosphere atmosphere, Experience experience, bool allowAutoJoin, string message,
        bool recruitFighter, bool recruitSorcerer, bool recruitHunter, bool recruitHealer)
    {
        var roles = GuildWish.RolesOf(recruitFighter, recruitSorcerer, recruitHunter, recruitHealer);
        // Seek refuses before it stores anything, so a bad wish leaves the earlier one in place.
        recruiting.Seek(session.Player, new(battleEntryId1, battleEntryId2, atmosphere, experience, allowAutoJoin, roles), message);
        return users.Own(session.Player);
    }

    public UserResponse DropRequestGuildInviteSettingAsync()
    {
        // Requests and invitations that wait aren't touched, nor is the stored wish. Listing again
        // later counts as a new start and tells GuildSought.
        session.Player.Section<GuildSeeker>().IsListed = false;
        return users.Own(session.Player);
    }

    public GuildResponse UpdateRecruitInfoAsync(bool isRecruit, string commentbool, bool isRecruitFighter, bool isRecruitSorcerer, bool isRecruitHunter, bool isRecruitHealer)
    {
        var guild = Managed;
        recruiting.Recruit(guild, isRecruit, commentbool, GuildWish.RolesOf(isRecruitFighter, isRecruitSorcerer, isRecruitHunter, isRecruitHealer));
        return records.Of(guild, session.Uid);
    }

    /// <summary>
    /// Peek has to know the applicant, as its result is used without a test for null. Since is
    /// stored in UTC and converted for the record here.
    /// </summary>
    private GuildJoinRequestResponse RequestOf(GuildResponse guild, GuildCandidate applicant) =>
        new() { Guild = guild, GuildId = guild.GuildId, Uid = applicant.Uid, UserResponse = users.User(players.Peek(applicant.Uid)!), RequestDate = time.ToLocal(applicant.Since) };

    private GuildInviteRequestResponse InvitationOf(GuildResponse guild, GuildCandidate guest) =>
        new() { Guild = guild, GuildId = guild.GuildId, Uid = guest.Uid, UserResponse = users.User(players.Peek(guest.Uid)!), RequestDate = time.ToLocal(guest.Since) };
}
