/*
 * Brings players and guilds together through two lists that the guild keeps, Applicants and
 * Invited. Ask adds a request that Approve answers, and Invite adds an invitation that Accept
 * answers; where the other side has already agreed, Ask and Invite skip the wait. These four leave
 * the joining itself to guilds.Admit, and Hear takes the new member off the list of seekers.
 * Checks come before changes, and hooks are told after them.
 */
using Solvane.Share.Enums.Error;
using Solvane.Share.HubResponses.Notification;
using Solvane.Share.Logics;
using Solvane.Share.Responses.User;

namespace Solvane.Server;

/// <summary>
/// Told when a request has been added and waits, not when the player is admitted at once.
/// </summary>
internal sealed record GuildAsked(Guild Guild, Player Applicant);

/// <summary>
/// Told when an invitation has been added, not when the guest joins at once.
/// </summary>
internal sealed record GuildInvited(Guild Guild, Player Guest);

internal sealed record GuildRecruits(Guild Guild);

internal sealed record GuildSought(Player Seeker);

/// <summary>The requests and invitations by which players and guilds come together.</summary>
internal sealed class Recruiting(Guilds guilds, Players players, UserCards cards, Outbox outbox, Hooks hooks, TimeProvider time)
    : IFills<UserResponse>, IFills<FooterBadgeStatusResponse>, IHears<GuildJoined>
{
    public const int MostRequests = 10;
    /// <summary>
    /// Limits a guild's applicants and its invited players separately, so it can have 50 of both.
    /// </summary>
    public const int MostCandidates = 50;

    public void Fill(Player player, UserResponse record) => record.RequestGuildInviteSettings = player.Section<GuildSeeker>().ToRecord();

    public void Fill(Player player, FooterBadgeStatusResponse record)
    {
        record.GuildInvitedRequestNum = CountNewInvitations(player);
        record.HasGuildNotification = guilds.Of(player.Uid) is { } guild && (guild.Applicants.Count > 0 || guild.Suitors.Count > 0) && guilds.IsManager(guild, player.Uid);
    }

    /// <summary>
    /// Ends the listing alone. The wish and the comment stay in the section, and ToRecord still
    /// gives them.
    /// </summary>
    public void Hear(GuildJoined happening) => players.Get(happening.Uid).Section<GuildSeeker>().IsListed = false;

    /// <summary>
    /// Counts invitations later than the mark that GetInvitesToMeAsync sets. Until it is first set,
    /// the mark is the earliest date, so all of them are new.
    /// </summary>
    public int CountNewInvitations(Player player) => guilds.Concerning(player.Uid).Sum(guild =>
        guild.Invited.Count(guest => guest.Uid == player.Uid && guest.Since > player.Section<GuildSeeker>().InvitationsSeen));

    /// <summary>Tells whether the player is a member now, as when the guild has invited them or lets everybody in.</summary>
    public bool Ask(Guild guild, Player player)
    {
        Refusal.Unless(guilds.Of(player.Uid) is null, "已加入公會，無法申請加入其他公會。");
        guilds.CheckVacancy(guild, player);
        // An invitation is the guild's consent, so asking a guild that has invited the player
        // works like accepting.
        if (guild.AdmitsAtOnce || guild.Invites(player.Uid))
        {
            guilds.Admit(guild, player);
            return true;
        }

        Refusal.Unless(!guild.IsAskedBy(player.Uid), "已經申請過這個公會了。\n請等待對方回覆。");
        // Counted before the new request is added: with 9 waiting the tenth passes, with 10 the
        // next is refused. Residents have no such limit.
        Refusal.Unless(player.IsResident || guilds.Concerning(player.Uid).Count(other => other.IsAskedBy(player.Uid)) < MostRequests, $"最多只能同時申請{MostRequests}個公會。");
        Refusal.Unless(guild.Applicants.Count < MostCandidates, "這個公會收到的申請太多了，請稍後再試。");
        guild.Applicants.Add(new(player.Uid, time.GetUtcNow()));
        guilds.Announce(guild);
        hooks.Tell(new GuildAsked(guild, player));
        return false;
    }

    public void Approve(Guild guild, uint uid)
    {
        var applicant = players.Get(uid);
        guilds.CheckVacancy(guild, applicant);
        // The request may be gone by the time a manager answers it. Without this test any uid
        // could be admitted unasked.
        if (!guild.IsAskedBy(uid))
        {
            throw Guilds.Refuse(GuildErrorCode.Default, "這份申請已經取消了。");
        }

        guilds.Admit(guild, applicant);
    }

    /// <summary>The player or the guild ends a request.</summary>
    public static void DropRequest(Guild guild, uint uid) => Refusal.Unless(guild.Applicants.RemoveAll(applicant => applicant.Uid == uid) > 0, "這份申請已經不在了。");

    /// <summary>The player or the guild ends an invitation.</summary>
    public static void DropInvitation(Guild guild, uint uid) => Refusal.Unless(guild.Invited.RemoveAll(guest => guest.Uid == uid) > 0, "這份邀請已經不在了。");

    /// <summary>Who has asked this guild, or has agreed to any that suits them, joins at once.</summary>
    public InviteResult Invite(Guild guild, Player sender, uint uid)
    {
        var guest = players.Get(uid);
        guilds.CheckVacancy(guild, guest);
        Refusal.Unless(!Friends.AreEstranged(sender, guest), "無法邀請這位玩家。");
        // In a wish IsAtOnce demands a guild that admits at once, but here it is the player's own
        // consent. It is switched off for the comparison, or a guild with AdmitsAtOnce false would
        // never match, even if times, roles and the rest fit.
        if (guild.IsAskedBy(uid) || (guest.Section<GuildSeeker>() is { IsListed: true, Wish: { IsAtOnce: true } wish } && (wish with { IsAtOnce = false }).IsMetBy(guild)))
        {
            guilds.Admit(guild, guest);
            return InviteResult.AutoJoin;
        }

        // Tested after the branch above, so a second invitation still admits a guest who has asked
        // or listed themselves since the first.
        Refusal.Unless(!guild.Invites(uid), "已經邀請過這位玩家了。");
        Refusal.Unless(guild.Invited.Count < MostCandidates, "邀請中的玩家太多了，請先取消一些邀請。");
        guild.Invited.Add(new(uid, time.GetUtcNow()));
        outbox.Notify(uid, new GuildInvitationNotificationResponse { GuildId = guild.Id, GuildName = guild.Name, Sender = cards.Of(guest, sender) });
        hooks.Tell(new GuildInvited(guild, guest));
        return InviteResult.Invited;
    }

    public void Accept(Guild guild, Player guest)
    {
        Refusal.Unless(guild.Invites(guest.Uid), "這份邀請已經不在了。");
        guilds.Admit(guild, guest);
    }

    public void Recruit(Guild guild, bool isOn, string comment, RoleType[] roles)
    {
        // Read before the assignment overwrites it. A guild that already recruits can change its
        // comment or roles without being announced again.
        var begins = isOn && !guild.IsRecruiting;
        (guild.IsRecruiting, guild.RecruitComment, guild.RecruitedRoles) = (isOn, PlayerText.Cut(comment, TextLimits.GuildComment), roles);
        if (begins)
        {
            hooks.Tell(new GuildRecruits(guild));
        }
    }

    /// <summary>Lists a player among those who wait for an invitation.</summary>
    public void Seek(Player player, GuildWish wish, string comment)
    {
        Refusal.Unless(guilds.Of(player.Uid) is null, "已加入公會的玩家無法使用。");
        // An enum parameter can hold numbers that the enum doesn't define, and these would be
        // stored with the wish.
        Refusal.Unless(Enum.IsDefined(wish.Atmosphere) && Enum.IsDefined(wish.Experience));
        guilds.CheckEntries(wish.Entry1, wish.Entry2);
        var seeker = player.Section<GuildSeeker>();
        // As in Recruit, a player who is already listed changes the wish without another
        // GuildSought.
        var begins = !seeker.IsListed;
        (seeker.IsListed, seeker.Wish, seeker.Comment) = (true, wish, PlayerText.Cut(comment, TextLimits.GuildComment));
        if (begins)
        {
            hooks.Tell(new GuildSought(player));
        }
    }
}
