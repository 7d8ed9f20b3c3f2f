using System.Reactive.Linq;
using Grpc.Core;
using Solvane.Server;
using Solvane.Service.Api;
using Solvane.Service2.Api2;
using Solvane.Share.Enums;
using Solvane.Share.Enums.Error;
using Solvane.Share.Exceptions;
using Solvane.Share.Responses.Guild;

namespace Server.Tests;

public sealed class GuildTests : ServerTest
{
    private const long OpenGuild = 1;
    private const long ChoosyGuild = 2;
    private const long SleepingGuild = 3;
    private const long LoneGuild = 7;

    /// <summary>Stronger than any beginner, so that none of them is the ace.</summary>
    private const uint Ace = 9002;
    private const uint Second = 9003;
    private const uint Plain = 9038;
    private const uint Applicant = 9060;
    private const uint Guest = 9025;

    private enum Role
    {
        Stranger,
        Member,
        SubMaster,
        Master,
    }

    private Guilds Guilds => Get<Guilds>();

    [Fact]
    public async Task Each_call_needs_its_role()
    {
        GameClient[] people = [await JoinAsync(), await JoinAsync(), await JoinAsync(), await JoinAsync()];
        var id = await FoundAsync(people[(int)Role.Master], Ace, Second, Plain, people[(int)Role.Member].Uid, people[(int)Role.SubMaster].Uid);
        await Of(people[(int)Role.Master]).ChangeSubMasterAsync([people[(int)Role.SubMaster].Uid]).Reply;
        await TurnOf(people[0], _ => Get<Recruiting>().Ask(Guilds.Get(id), Get<Players>().Get(Applicant)));
        var line = (await Of(people[(int)Role.Master]).GetGuildAsync(null).Reply).GuildFeeds[0].Id;
        (string Name, Role Least, Func<GameClient, Task> Call)[] rights =
        [
            ("like", Role.Member, async client => await Of(client).AddLikeAsync(line).Reply),
            ("read requests", Role.Member, async client => await Of(client).JoinRequestsAsync().Reply),
            ("name", Role.SubMaster, async client => await Of(client).UpdateGuildNameAsync("新名字").Reply),
            ("message", Role.SubMaster, async client => await Of(client).UpdateMessageAsync("早").Reply),
            ("title", Role.SubMaster, async client => await Of(client).UpdateTitleAsync(1).Reply),
            ("atmosphere", Role.SubMaster, async client => await Of(client).UpdateAtmosphereAsync(Atmosphere.Lively).Reply),
            ("experience", Role.SubMaster, async client => await Of(client).UpdateExperienceAsync(Experience.Expert).Reply),
            ("approval", Role.SubMaster, async client => await Of(client).UpdateAllowAutoApprovalAsync(false).Reply),
            ("entries", Role.SubMaster, async client => await Of(client).UpdateBattleEntriesAsync([1200]).Reply),
            ("recruit", Role.SubMaster, async client => await Of(client).UpdateRecruitInfoAsync(true, "", true, true, true, true).Reply),
            ("approve", Role.SubMaster, async client => await Of(client).ApproveAsync(Applicant).Reply),
            ("invite", Role.SubMaster, async client => await Of(client).InviteAsync(Guest).Reply),
            ("cancel", Role.SubMaster, async client => await Of(client).CancelInviteAsync(Guest).Reply),
            ("remove", Role.SubMaster, async client => await Of(client).RemoveMemberAsync(Plain).Reply),
            ("appoint", Role.SubMaster, async client => await Of(client).ChangeSubMasterAsync([people[(int)Role.SubMaster].Uid, Second]).Reply),
            ("remove a sub-master", Role.Master, async client => await Of(client).RemoveMemberAsync(Second).Reply),
            ("seek allies", Role.SubMaster, async client => await UnionsOf(client).SetRequestGuildInviteSettingAsync(false, "").Reply),
            ("propose", Role.SubMaster, async client => await UnionsOf(client).RequestFormationAsync(LoneGuild).Reply),
            ("ask a union", Role.SubMaster, async client => await UnionsOf(client).JoinRequestAsync(1).Reply),
            ("break up", Role.Master, async client => await Of(client).BreakUpAsync().Reply),
        ];

        foreach (var (name, least, call) in rights)
        {
            foreach (var lesser in people[..(int)least])
            {
                Assert.True(await Record.ExceptionAsync(() => call(lesser)) is RpcException, $"{(Role)Array.IndexOf(people, lesser)} may {name}.");
            }

            await call(people[(int)least]);
        }
    }

    [Fact]
    public async Task The_strongest_member_manages_but_only_the_master_hands_over()
    {
        var (master, veteran) = (await JoinAsync(), await JoinAsync(PreparedPlayer.Veteran));
        await FoundAsync(master, veteran.Uid);

        await Of(veteran).UpdateMessageAsync("王牌說的").Reply;
        Assert.Equal("只有公會長才能操作。", await RefusalOf(Of(veteran).DelegateMasterAsync(veteran.Uid).Reply));
        await RefusalOf(Of(veteran).RemoveMemberAsync(master.Uid).Reply);
        await RefusalOf(Of(veteran).ChangeSubMasterAsync([master.Uid]).Reply);
        await RefusalOf(Of(master).LeaveAsync().Reply);

        var guild = await Of(master).DelegateMasterAsync(veteran.Uid).Reply;
        Assert.Equal([MemberType.Member, MemberType.Master], guild.Users.Select(static user => user.MemberType));
    }

    [Fact]
    public async Task A_full_guild_takes_nobody_by_any_door()
    {
        var (master, asker, guest) = (await JoinAsync(), await JoinAsync(), await JoinAsync());
        var id = await FoundAsync(master);
        await Of(asker).JoinRequestAsync(id, "").Reply;
        await Of(master).InviteAsync(guest.Uid).Reply;
        await AdmitAsync(id, await TurnOf(master, _ => Get<Residents>().Uids.Where(uid => Guilds.Of(uid) is null).Take(Guild.MostMembers - 1).ToArray()));

        Assert.Equal(GuildErrorCode.TargetGuildMemberIsFull, await CodeOf(Of(master).ApproveAsync(asker.Uid).Reply));
        Assert.Equal(GuildErrorCode.TargetGuildMemberIsFull, await CodeOf(Of(guest).JoinAsync(id).Reply));
        Assert.Equal(Guild.MostMembers, (await Of(master).GetGuildAsync(null).Reply).MemberNum);
    }

    [Fact]
    public async Task Joining_one_guild_ends_the_requests_and_invitations_of_all_others()
    {
        var (master, ann) = (await JoinAsync(), await JoinAsync());
        var id = await FoundAsync(master);
        await Of(master).InviteAsync(ann.Uid).Reply;
        Assert.Null(await Of(ann).JoinRequestAsync(ChoosyGuild, "").Reply);

        Assert.NotNull(await Of(ann).JoinRequestAsync(OpenGuild, "").Reply);
        await PassAsync(ResidentGuilds.Deliberation);

        await RefusalOf(Of(ann).JoinAsync(id).Reply);
        await RefusalOf(Of(ann).CreateNewAsync("第二個", 0, 0).Reply);
        Assert.Equal(GuildErrorCode.TargetUserIsJoinedOtherGuild, await CodeOf(Of(master).InviteAsync(ann.Uid).Reply));
        Assert.Equal(OpenGuild, await TurnOf(ann, _ => Guilds.All.Single(guild => guild.Has(ann.Uid)).Id));
    }

    [Fact]
    public async Task A_lone_master_keeps_the_guild_when_the_other_refuses()
    {
        var ann = await JoinAsync();
        var id = await FoundAsync(ann);

        await RefusalOf(Of(ann).BreakUpAndJoinRequestAsync(999).Reply);
        Assert.Equal(id, (await Of(ann).GetGuildAsync(null).Reply).GuildId);

        Assert.Null(await Of(ann).BreakUpAndJoinRequestAsync(ChoosyGuild).Reply);
        await RestartAsync();
        await PassAsync(ResidentGuilds.Deliberation);
        Assert.Equal(ChoosyGuild, (await Of(ann).GetGuildAsync(null).Reply).GuildId);
    }

    [Fact]
    public async Task A_like_counts_once_and_strangers_read_no_feed()
    {
        var (ann, bob) = (await JoinAsync(), await JoinAsync());
        var guild = await Of(ann).CreateNewAsync("一二三四五六七😀", 0, 0).Reply;

        await Of(ann).AddLikeAsync(guild.GuildFeeds[0].Id).Reply;
        var again = await Of(ann).AddLikeAsync(guild.GuildFeeds[0].Id).Reply;

        Assert.Equal(("一二三四五六七", 1, 1L), (guild.Name, again.Like, again.TotalLike));
        Assert.Empty((await Of(bob).GetGuildAsync(guild.GuildId).Reply).GuildFeeds);
    }

    [Fact]
    public async Task The_first_page_follows_the_last()
    {
        var ann = await JoinAsync();
        await FoundAsync(ann);
        var pages = new List<(int, bool)>();
        foreach (var number in (int[])[1, 2, 3])
        {
            var page = await Of(ann).SearchInviteUserAsync(0, 0, Atmosphere.None, Experience.Anyone, false, number, true, true, true, true).Reply;
            pages.Add((page.Page, page.NextPagePossible));
        }

        Assert.Equal([(1, true), (2, false), (1, true)], pages);
    }

    [Fact]
    public async Task A_union_admits_by_all_votes_and_ends_with_its_last_but_one_guild()
    {
        var (ann, bob, cat) = (await JoinAsync(), await JoinAsync(), await JoinAsync());
        var (anns, bobs, cats) = (await FoundAsync(ann), await FoundAsync(bob), await FoundAsync(cat));
        await RefusalOf(UnionsOf(bob).FormationAsync(anns).Reply);
        await UnionsOf(ann).RequestFormationAsync(bobs).Reply;
        var union = await UnionsOf(bob).FormationAsync(anns).Reply;
        await UnionsOf(cat).JoinRequestAsync(union.Id).Reply;

        Assert.Equal(2, (await UnionsOf(ann).ApproveAsync(cats).Reply).Guilds.Length);
        Assert.Equal(3, (await UnionsOf(bob).ApproveAsync(cats).Reply).Guilds.Length);
        await RefusalOf(UnionsOf(ann).ApproveRemoveGuildAsync(bobs).Reply);

        await Of(cat).BreakUpAsync().Reply;
        await TurnOf(bob, player => player.LastLogin -= 8.Days());
        Assert.Null((await UnionsOf(ann).ApproveRemoveGuildAsync(bobs).Reply).Union);
        Assert.Null(await UnionsOf(bob).GetUnionAsync().Reply);
    }

    [Fact]
    public async Task A_withdrawn_vote_removes_nobody_and_a_full_union_takes_no_fifth()
    {
        var (ann, bob) = (await JoinAsync(), await JoinAsync());
        await FoundAsync(ann);
        await FoundAsync(bob);
        await UnionsOf(ann).JoinRequestAsync(1).Reply;
        await PassAsync(ResidentGuilds.Deliberation);

        await UnionsOf(ann).ApproveRemoveGuildAsync(SleepingGuild).Reply;
        await UnionsOf(ann).CancelApprovalRemoveGuildAsync(SleepingGuild).Reply;
        await PassAsync(ResidentGuilds.Deliberation);

        Assert.Equal(GuildErrorCode.TargetUnionIsFull, await CodeOf(UnionsOf(bob).JoinRequestAsync(1).Reply));
    }

    private static IGuild Of(GameClient client) => client.Service<IGuild>();

    private static IGuildUnion UnionsOf(GameClient client) => client.Service<IGuildUnion>();

    private static async Task<GuildErrorCode> CodeOf<T>(IObservable<T> reply) =>
        (await Assert.ThrowsAsync<RpcException>(async () => await reply)).ReadErrorInfo<GuildErrorMessageResponse>()!.Code;

    private async Task<long> FoundAsync(GameClient master, params uint[] members)
    {
        var id = (await Of(master).CreateNewAsync("燈火旅團", 0, 0).Reply).GuildId;
        await AdmitAsync(id, members);
        return id;
    }

    private Task AdmitAsync(long id, params uint[] members) =>
        Game.TakeTurnAsync(Plain, _ => Array.ForEach(members, uid => Guilds.Admit(Guilds.Get(id), Get<Players>().Get(uid))));
}
