/*
 * Turns guilds into the records that clients get, in three layers that write to one fresh object.
 * The card holds what a list needs, the next layer adds the members, and the guild's own page adds
 * the battle history, the feed for members and whatever the IFillsGuild hooks contribute. Guilds
 * and players are only peeked at here, so nothing in this code may change them. Player lists get
 * just the id and name of the guild.
 */
using Solvane.Share.Responses.Feed;
using Solvane.Share.Responses.Guild;
using Solvane.Share.Responses.User;

namespace Solvane.Server;

/// <summary>Adds an area's part to the whole record of a guild. The guild is to read only.</summary>
internal interface IFillsGuild : IHook
{
    /// <summary>
    /// Called once per guild page, after the card, members, history and feed are in place, so an
    /// area can read those or replace them. Cards in lists don't pass through here.
    /// </summary>
    void Fill(Guild guild, GuildResponse record);
}

/// <summary>Guilds as clients see them.</summary>
internal sealed class GuildRecords(Guilds guilds, Unions unions, GuildTables tables, Players players, PlayerRecords users, Calendar calendar, Hooks hooks, TimeProvider time)
    : IFills<UserInfoListItemResponse>
{
    /// <summary>Stands for the guild of a player who has none.</summary>
    public static GuildResponse None() =>
        new() { IsIndependent = true, Name = "", Message = "", BattleEntry1 = 0, BattleEntry2 = 0, HasTitles = [], Users = [], GuildFeeds = [] };

    public void Fill(Player player, UserInfoListItemResponse record)
    {
        // Without a guild both fields stay as they were.
        if (guilds.Of(player.Uid) is { } guild)
        {
            (record.GuildId, record.GuildName) = (guild.Id, guild.Name);
        }
    }

    /// <summary>What a list shows: no members but the master.</summary>
    public GuildResponse CardOf(Guild guild)
    {
        // Null for a guild without allies, which leaves both union fields of the card null.
        // Otherwise the union must list this guild among its allies, or First throws.
        var union = unions.Of(guild.Id);
        // GuildRank needs exactly one row for the guild's rank, or Single throws and there is no
        // card. Title is looser and comes out null if no row has the guild's TitleId. Titles for
        // size go by GreatestSize, so a guild that has shrunk keeps them.
        return new()
        {
            GuildId = guild.Id,
            RoomId = guild.Id,
            Name = guild.Name,
            Message = guild.Message,
            Atmosphere = guild.Atmosphere,
            Experience = guild.Experience,
            AllowAutoApproval = guild.AdmitsAtOnce,
            AllowSearchTarget = guild.IsSearchable,
            BattleEntry1 = guild.Entry1,
            BattleEntry2 = guild.Entry2,
            LikeNum = guild.Likes,
            MasterId = guild.MasterUid,
            MasterUser = users.User(players.Peek(guild.MasterUid)!),
            MemberNum = guild.Members.Count,
            MaxMemberNum = Guild.MostMembers,
            HasTitles = [.. tables.GuildTitle.Where(title => title.IsEarnedBy(guild))],
            Title = Array.Find(tables.GuildTitle, title => title.TitleId == guild.TitleId)!,
            WinNum = guild.Wins,
            LoseNum = guild.Losses,
            GuildRank = guild.Rank,
            RankMaster = tables.GuildRank.Single(rank => rank.GuildRankId == guild.Rank),
            IsRecruit = guild.IsRecruiting,
            RecruitComment = guild.RecruitComment,
            IsRecruitFighter = guild.RecruitedRoles.Contains(RoleType.Fighter),
            IsRecruitSorcerer = guild.RecruitedRoles.Contains(RoleType.Sorcerer),
            IsRecruitHunter = guild.RecruitedRoles.Contains(RoleType.Hunter),
            IsRecruitHealer = guild.RecruitedRoles.Contains(RoleType.Healer),
            IsRequestJoinUnion = guild.SeeksUnion,
            GuildUnionApealComment = guild.UnionAppeal,
            GuildUnionId = union?.Id,
            GuildUnionJoinedDate = union is null ? null : time.ToLocal(union.Allies.First(ally => ally.GuildId == guild.Id).Joined),
            Users = [],
            GuildFeeds = [],
        };
    }

    /// <summary>The card and the members.</summary>
    public GuildResponse WithMembers(Guild guild)
    {
        // The ace is worked out once for the whole list, because AceOf weighs the deck power of
        // the members who qualify.
        var (record, ace) = (CardOf(guild), guilds.AceOf(guild));
        // The master's entry reuses the user model that the card already holds, so it isn't built
        // twice.
        record.Users = [.. guild.Members.Select(member => new GuildUserResponse
        {
            Uid = member.Uid,
            MemberType = member.Type,
            UserModel = member.Uid == record.MasterId ? record.MasterUser : users.User(players.Peek(member.Uid)!),
            JoinDate = time.ToLocal(member.Joined),
            IsAce = member.Uid == ace,
            ReservedFieldType = member.Field,
            ReservedFieldPos = member.Position,
            ReservedFieldType2 = member.Field2,
            ReservedFieldPos2 = member.Position2,
        })];
        return record;
    }

    /// <summary>The guild's own page. Only members get the feed and the number of requests.</summary>
    public GuildResponse Of(Guild guild, uint viewer)
    {
        var record = WithMembers(guild);
        record.GuildBattleHistory = HistoryOf(guild);
        // For outsiders the feed stays the empty list from the card and the number of requests
        // keeps its default.
        if (guild.Has(viewer))
        {
            record.JoinRequestNum = guild.Applicants.Count;
            record.GuildFeeds = [.. guild.Feed.Select(line => FeedOf(guild, line))];
        }

        // The hooks come last, so that what they set isn't overwritten.
        foreach (var area in hooks.Of<IFillsGuild>())
        {
            area.Fill(guild, record);
        }

        return record;
    }

    /// <summary>
    /// Likers holds each player once, since Guilds.Like checks before it adds, so its count is the
    /// number of people.
    /// </summary>
    private FeedResponse FeedOf(Guild guild, GuildFeedLine line) =>
        new() { Id = line.Id, GuildId = guild.Id, Message = line.Text, AddTime = time.ToLocal(line.Added), IsPositive = line.IsGood, Like = line.Likers.Count };

    private GuildBattleHistoryResponse HistoryOf(Guild guild)
    {
        // The week runs from 00:00 on its first day to 00:00 six days later: a Monday the 3rd
        // gives a ToDate of Sunday the 9th.
        var monday = calendar.Monday.ToDateTime(TimeOnly.MinValue);
        return new()
        {
            BattleResponse = new()
            {
                WinNum = guild.Wins,
                MaxRank = guild.Rank,
                WeeklyInfo = new() { FromDate = monday, ToDate = monday.AddDays(6), Rank = guild.Rank },
                UserRankings = [],
                SkillRankings = [],
                TodaysPastMatch = [],
            },
            EventBattleResponses = [],
        };
    }
}
