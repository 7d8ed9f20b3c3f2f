/*
 * Runs the guild and guild union services as players meet them: test clients call the API, and the
 * replies, pushes or errors are checked. JoinAsync supplies the clients, FoundAsync founds a guild
 * through the service, and AdmitAsync seats further members straight in the server's state. Where
 * the API is too slow or offers no way, a test changes or reads that state itself within a turn,
 * through TurnOf. PassAsync moves time on so that guilds led by residents can answer, so a wait
 * belongs between a request to them and the check of its outcome. Refusals are read through
 * RefusalOf or CodeOf.
 */
using System.Reactive.Linq;
using Grpc.Core;
using Solvane.Server;
using Solvane.Server.Battles;
using Solvane.Service.Api;
using Solvane.Service2.Api2;
using Solvane.ServiceDefinitions.Api;
using Solvane.ServiceDefinitions.Hubs.Chat;
using Solvane.Share.Enums;
using Solvane.Share.Enums.Error;
using Solvane.Share.Exceptions;
using Solvane.Share.Logics;
using Solvane.Share.Responses.Chat;
using Solvane.Share.Responses.Guild;

namespace Server.Tests;

public sealed class GuildTests : ServerTest
{
    /// <summary>
    /// Guilds that the tests use by id without founding them. A join request here is answered with
    /// the guild itself, so the asker is a member at once.
    /// </summary>
    private const long OpenGuild = 1;
    /// <summary>
    /// A join request here is answered with null and stays open until ResidentGuilds.Deliberation
    /// has passed.
    /// </summary>
    private const long ChoosyGuild = 2;
    /// <summary>
    /// Belongs to union 1, where a vote to remove it can be cast.
    /// </summary>
    private const long SleepingGuild = 3;
    /// <summary>
    /// Led by a resident and free to propose to a union, ask to join one or form one, as is
    /// OtherLoneGuild. A test that puts either into a union must not expect it to be free
    /// afterwards.
    /// </summary>
    private const long LoneGuild = 7;
    private const long OtherLoneGuild = 8;

    /// <summary>Stronger than any beginner, so that none of them is the ace.</summary>
    private const uint Ace = 9002;
    private const uint Second = 9003;
    /// <summary>
    /// Removed by the sub-master in the test of roles, and also the player in whose name AdmitAsync
    /// takes its turn, whether a member or not.
    /// </summary>
    private const uint Plain = 9038;
    /// <summary>
    /// Must start without a guild, because one test lets this resident ask to join and another
    /// admits them directly.
    /// </summary>
    private const uint Applicant = 9060;
    private const uint Declined = 9023;
    private const uint Guest = 9025;

    /// <summary>
    /// The order matters: a role's number is both the index of its client in the test of roles and
    /// the count of lesser roles before it. A new role must go in at its rank, with a client added
    /// at the same index.
    /// </summary>
    private enum Role
    {
        Stranger,
        Member,
        SubMaster,
        Master,
    }

    /// <summary>
    /// Looked up at each use instead of being kept in a field, so no test holds on to an instance.
    /// </summary>
    private Guilds Guilds => Get<Guilds>();

    [Fact]
    public async Task Sub_masters_cannot_depose_each_other()
    {
        GameClient[] people = [await JoinAsync(), await JoinAsync(), await JoinAsync()];
        var (master, one, other) = (people[0], people[1], people[2]);
        await FoundAsync(master, Ace, one.Uid, other.Uid);
        await Of(master).ChangeSubMasterAsync([one.Uid, other.Uid]).Reply;

        // The list names the whole new set of sub-masters, so [one] would depose the other and is
        // refused. The next call, [other], only drops the caller, which is allowed.
        await RefusalOf(Of(one).ChangeSubMasterAsync([one.Uid]).Reply);
        await Of(one).ChangeSubMasterAsync([other.Uid]).Reply;
        // A null list from the master has to be accepted as well; an exception here would fail the
        // test.
        await Of(master).ChangeSubMasterAsync(null!).Reply;
    }

    [Fact]
    public async Task The_guild_that_fights_nearest_to_the_wished_time_is_recommended_first()
    {
        const int BeforeMidnight = 2340;
        const int AfterMidnight = 20;
        var ann = await JoinAsync();
        // 2340 and 20 are clock times, 23:40 and 00:20. They lie 40 minutes apart across midnight
        // but differ by 2320 as plain numbers, so a search that merely subtracts would rank this
        // guild far too low.
        await TurnOf(ann, _ => Guilds.SetEntries(Guilds.Get(OpenGuild), AfterMidnight, 0));

        Assert.Equal(OpenGuild, (await Of(ann).SearchRecommendGuildsAsync(GuildScaleId.Large, [BeforeMidnight], 1).Reply).GuildResponsies[0].GuildId);
    }

    /// <summary>Every call that acts for a guild, in an order in which each succeeds.</summary>
    [Fact]
    public async Task Each_call_needs_its_role()
    {
        // Indexed by Role: people[0] stays outside the guild, and the last one founds it.
        GameClient[] people = [await JoinAsync(), await JoinAsync(), await JoinAsync(), await JoinAsync()];
        var (member, subMaster, master) = (people[(int)Role.Member].Uid, people[(int)Role.SubMaster].Uid, people[(int)Role.Master]);
        // Ace has to be among the members, since the strongest one gains rights of their own with
        // time and a beginner must not pass a check for that reason.
        var id = await FoundAsync(master, Ace, Second, Plain, member, subMaster);
        await Of(master).ChangeSubMasterAsync([subMaster]).Reply;
        await TurnOf(master, _ =>
        {
            // Leaves two open requests, one for the row that approves and one for the row that
            // declines, as each row uses its request up.
            Array.ForEach([Applicant, Declined], uid => Get<Recruiting>().Ask(Guilds.Get(id), Get<Players>().Get(uid)));
            // Both proposals wait for later rows: LoneGuild's is refused and OtherLoneGuild's
            // becomes the union that the rows after it work in.
            Array.ForEach([LoneGuild, OtherLoneGuild], suitor => Get<Unions>().Propose(Guilds.Get(suitor), Guilds.Get(id)));
        });
        var line = (await Of(master).GetGuildAsync(null).Reply).GuildFeeds[0].Id;
        (string Name, Role Least, Func<GameClient, Task> Call)[] rights =
        [
            ("like", Role.Member, async client => await Of(client).AddLikeAsync(line).Reply),
            ("read requests", Role.Member, async client => await Of(client).JoinRequestsAsync().Reply),
            ("read invitations", Role.Member, async client => await Of(client).GetInvitesAsync().Reply),
            ("name", Role.SubMaster, async client => await Of(client).UpdateGuildNameAsync("新名字").Reply),
            ("message", Role.SubMaster, async client => await Of(client).UpdateMessageAsync("早").Reply),
            ("title", Role.SubMaster, async client => await Of(client).UpdateTitleAsync(1).Reply),
            ("atmosphere", Role.SubMaster, async client => await Of(client).UpdateAtmosphereAsync(Atmosphere.Lively).Reply),
            ("experience", Role.SubMaster, async client => await Of(client).UpdateExperienceAsync(Experience.Expert).Reply),
            ("approval", Role.SubMaster, async client => await Of(client).UpdateAllowAutoApprovalAsync(false).Reply),
            ("be searched", Role.SubMaster, async client => await Of(client).UpdateAllowSearchTargetAsync(true).Reply),
            ("entries", Role.SubMaster, async client => await Of(client).UpdateBattleEntriesAsync([1200]).Reply),
            ("recruit", Role.SubMaster, async client => await Of(client).UpdateRecruitInfoAsync(true, "", true, true, true, true).Reply),
            ("approve", Role.SubMaster, async client => await Of(client).ApproveAsync(Applicant).Reply),
            ("decline", Role.SubMaster, async client => await Of(client).DeclineAsync(Declined).Reply),
            ("invite", Role.SubMaster, async client => await Of(client).InviteAsync(Guest).Reply),
            ("cancel", Role.SubMaster, async client => await Of(client).CancelInviteAsync(Guest).Reply),
            ("remove", Role.SubMaster, async client => await Of(client).RemoveMemberAsync(Plain).Reply),
            ("appoint", Role.SubMaster, async client => await Of(client).ChangeSubMasterAsync([subMaster, Second]).Reply),
            ("remove a sub-master", Role.Master, async client => await Of(client).RemoveMemberAsync(Second).Reply),
            ("read unions", Role.Member, async client => await UnionsOf(client).SearchGuildUnionAsync(0, 0, Atmosphere.None, Experience.Anyone, 1).Reply),
            ("read suitors", Role.Member, async client => await UnionsOf(client).GetRequestFormationsToMeAsync().Reply),
            ("seek allies", Role.SubMaster, async client => await UnionsOf(client).SetRequestGuildInviteSettingAsync(false, "").Reply),
            ("propose", Role.SubMaster, async client => await UnionsOf(client).RequestFormationAsync(LoneGuild).Reply),
            ("take a proposal back", Role.SubMaster, async client => await UnionsOf(client).CancelRequestFormationAsync(LoneGuild).Reply),
            ("ask a union", Role.SubMaster, async client => await UnionsOf(client).JoinRequestAsync(1).Reply),
            ("ask no more", Role.SubMaster, async client => await UnionsOf(client).CancelJoinRequestAsync(1).Reply),
            ("refuse a suitor", Role.SubMaster, async client => await UnionsOf(client).DeclineRequestFormationAsync(LoneGuild).Reply),
            ("form a union", Role.SubMaster, async client =>
            {
                // A lesser role is refused on this line and so never reaches the next, which keeps
                // the preparation from running early.
                var union = await UnionsOf(client).FormationAsync(OtherLoneGuild).Reply;
                // Gives the following rows a request to read, approve and decline. LoneGuild is
                // free to ask because its own proposal was refused one row before.
                await TurnOf(master, _ => Get<Unions>().Ask(Get<Unions>().Get(union.Id), Guilds.Get(LoneGuild)));
            }),
            ("read a guild's request", Role.Member, async client => await UnionsOf(client).JoinRequestsToMeAsync().Reply),
            ("approve a guild", Role.SubMaster, async client => await UnionsOf(client).ApproveAsync(LoneGuild).Reply),
            ("withdraw approval", Role.SubMaster, async client => await UnionsOf(client).CancelApprovalAsync(LoneGuild).Reply),
            ("decline a guild", Role.SubMaster, async client =>
            {
                await UnionsOf(client).DeclineJoinRequestAsync(LoneGuild).Reply;
                // Prepares the next row, which looks at the removal of OtherLoneGuild: its master
                // is marked as away first.
                await TurnOf(master, _ => Get<Players>().Get(Guilds.Peek(OtherLoneGuild)!.MasterUid).IsAway = true);
            }),
            ("look at a removal", Role.Member, async client => await UnionsOf(client).GetRemoveTargetGuildAsync(OtherLoneGuild).Reply),
            ("leave a union", Role.SubMaster, async client => await UnionsOf(client).LeaveAsync().Reply),
            ("hand over", Role.Master, async client =>
            {
                await Of(client).DelegateMasterAsync(member).Reply;
                // Gives the guild back directly, because the last row expects the client at index
                // 3 to be master again.
                await TurnOf(master, _ => Guilds.HandOver(Guilds.Get(id), master.Uid));
            }),
            ("break up", Role.Master, async client => await Of(client).BreakUpAsync().Reply),
        ];

        foreach (var (name, least, call) in rights)
        {
            // Those below the least role try first, since many calls can succeed only once. For
            // SubMaster, which is 2, the slice holds the stranger and the member; for Member,
            // which is 1, only the stranger.
            foreach (var lesser in people[..(int)least])
            {
                // Without an exception the recorded value is null and the check fails, naming the
                // role and the call, as in "Member may invite." An exception of another type than
                // RpcException fails too, so a crash in the test's own code does not pass for a
                // refusal.
                Assert.True(await Record.ExceptionAsync(() => call(lesser)) is RpcException, $"{(Role)Array.IndexOf(people, lesser)} may {name}.");
            }

            // Needs no assertion, because a refusal throws and ends the test. It also leaves the
            // state that later rows build on, so rows cannot be moved freely.
            await call(people[(int)least]);
        }
    }

    [Fact]
    public async Task Members_hear_of_each_change_to_their_guild()
    {
        var (master, member, stranger) = (await JoinAsync(), await JoinAsync(), await JoinAsync());
        var id = await FoundAsync(master, member.Uid);
        (string Name, Func<Task> Make)[] changes =
        [
            ("times", async () => await Of(master).UpdateBattleEntriesAsync([1200]).Reply),
            ("approval", async () => await Of(master).UpdateAllowAutoApprovalAsync(false).Reply),
            ("times that a resident has set", () => TurnOf(member, _ => Guilds.SetEntries(Guilds.Get(id), 1400, 0))),
            ("place", async () => await master.Service<IGuildBattle>().ReserveGuildBattleFieldAsync(false, GuildBattleFieldType.Ace, PlayerPosition.One).Reply),
            ("request", async () => await Of(stranger).JoinRequestAsync(id, "").Reply),
            ("request taken back", async () => await Of(stranger).CancelJoinRequestAsync(id).Reply),
            ("suitor", () => TurnOf(member, _ => Get<Unions>().Propose(Guilds.Get(LoneGuild), Guilds.Get(id)))),
        ];

        foreach (var (name, make) in changes)
        {
            var room = ChatRoomId.Guild(id);
            // Opened before the change, so that its push cannot be missed, and anew in each round,
            // so that news of an earlier change cannot stand in for this one.
            using var news = await Pushes.OpenAsync(member.Service<IChatHubClient>().OnRoomUpdated2Async(room));
            await make();
            Assert.True(await Record.ExceptionAsync(() => news.NextAsync()) is null, $"Nobody hears of the {name}.");
        }
    }

    [Fact]
    public async Task Members_of_a_union_hear_of_what_changes_in_it()
    {
        var (master, member) = (await JoinAsync(), await JoinAsync());
        var id = await FoundAsync(master, Ace, member.Uid);
        var union = await TurnOf(master, _ => Get<Unions>().Form(Guilds.Get(id), Guilds.Get(LoneGuild)).Id);
        using var news = await Pushes.OpenAsync(member.Service<IChatHubClient>().OnRoomUpdated2Async(ChatRoomId.GuildUnion(union)));
        // The member's own guild does nothing here: the request comes from outside, and the
        // members of the union that is asked must hear of it.
        await TurnOf(master, _ => Get<Unions>().Ask(Get<Unions>().Get(union), Guilds.Get(OtherLoneGuild)));
        await news.NextAsync();

        // The guild that had asked now enters another union, with a guild founded on the spot for
        // a newly registered player. The first union must hear of that too, though none of its own
        // guilds acted.
        await TurnOf(master, _ => Get<Unions>().Form(Guilds.Get(OtherLoneGuild), Guilds.Found(Get<Players>().Register(), "早一步", 0, 0)));
        await news.NextAsync();
    }

    [Fact]
    public async Task However_members_come_and_go_each_guild_has_one_master_and_room()
    {
        GameClient[] people = [await JoinAsync(), await JoinAsync(), await JoinAsync(), await JoinAsync()];
        var uids = people.Select(static client => client.Uid).ToArray();
        // The fixed seed draws the same numbers in each run, so a failing sequence can be
        // repeated. Adding, removing or reordering moves changes the sequence.
        var random = new Random(5);
        var accepted = 0;
        for (var move = 0; move < 300; move++)
        {
            // Both are drawn on their own from the same four people, so a client sometimes names
            // itself, for example when inviting or removing.
            var (client, uid) = (people[random.Next(people.Length)], uids[random.Next(uids.Length)]);
            // Drawn inside a turn, because the list belongs to the server and changes with the
            // moves. It also holds guilds that none of the four founded.
            var guild = await TurnOf(client, _ => Guilds.All[random.Next(Guilds.All.Count)].Id);
            Func<Task>[] moves =
            [
                async () => await Of(client).CreateNewAsync("誰的公會", 0, 0).Reply,
                async () => await Of(client).JoinRequestAsync(guild, "").Reply,
                async () => await Of(client).BreakUpAndJoinRequestAsync(guild).Reply,
                async () => await Of(client).InviteAsync(uid).Reply,
                async () => await Of(client).ApproveAsync(uid).Reply,
                async () => await Of(client).JoinAsync(guild).Reply,
                async () => await Of(client).DelegateMasterAsync(uid).Reply,
                async () => await Of(client).ChangeSubMasterAsync([uid, client.Uid]).Reply,
                async () => await Of(client).ChangeSubMasterAsync([uid]).Reply,
                async () => await Of(client).RemoveMemberAsync(uid).Reply,
                async () => await Of(client).LeaveAsync().Reply,
                async () => await Of(client).BreakUpAsync().Reply,
            ];
            // Many moves are refused by the rules, and that is expected. An exception only leaves
            // the count unchanged; whether the server behaved is judged by the state checked next.
            accepted += await Record.ExceptionAsync(moves[random.Next(moves.Length)]) is null ? 1 : 0;
            // Checked after refused moves as well, so a call that fails halfway and leaves a
            // partial change is noticed.
            await TurnOf(client, _ =>
            {
                Assert.All(Guilds.All, static found => Assert.Single(found.Members, static member => member.Type == MemberType.Master));
                Assert.All(Guilds.All, static found => Assert.InRange(found.Members.Count, 1, Guild.MostMembers));
                Assert.All(Guilds.All, static found => Assert.InRange(found.Members.Count(static member => member.Type == MemberType.SubMaster), 0, GameRules.MostSubMasters));
                // The member lists of the guilds are joined into one, where a uid found twice
                // means that somebody is in two guilds, or in one guild twice.
                Assert.Distinct(Guilds.All.SelectMany(static found => found.Uids));
            });
        }

        // The lower bound does the work: with hardly any accepted move the checks above would have
        // looked at an unchanged state. 300 is simply the number of moves.
        Assert.InRange(accepted, 30, 300);
    }

    [Fact]
    public async Task The_strongest_member_manages_but_only_the_master_hands_over()
    {
        var (master, veteran) = (await JoinAsync(), await JoinAsync(PreparedPlayer.Veteran));
        await FoundAsync(master, veteran.Uid);

        // Strength alone is not enough on the first day; the same call is accepted after three
        // days in the guild.
        await RefusalOf(Of(veteran).UpdateMessageAsync("新來的說的").Reply);
        await PassAsync(3.Days());
        await Of(veteran).UpdateMessageAsync("王牌說的").Reply;
        // The text says that only the guild master may do this. Comparing it shows that the call
        // failed for that reason and not for another.
        Assert.Equal("只有公會長才能操作。", await RefusalOf(Of(veteran).DelegateMasterAsync(veteran.Uid).Reply));
        // Even a manager cannot remove the master or make them a sub-master, and the master cannot
        // simply leave while the guild has another member. Each would leave the guild without a
        // master.
        await RefusalOf(Of(veteran).RemoveMemberAsync(master.Uid).Reply);
        await RefusalOf(Of(veteran).ChangeSubMasterAsync([master.Uid]).Reply);
        await RefusalOf(Of(master).LeaveAsync().Reply);

        var guild = await Of(master).DelegateMasterAsync(veteran.Uid).Reply;
        // The order of members stays as it was and only the roles change: the founder, still
        // first, is now a plain member.
        Assert.Equal([MemberType.Member, MemberType.Master], guild.Users.Select(static user => user.MemberType));
    }

    [Fact]
    public async Task Somebody_can_run_a_guild_whose_strongest_member_comes_no_more()
    {
        var (master, member) = (await JoinAsync(PreparedPlayer.Veteran), await JoinAsync());
        await FoundAsync(master, member.Uid);
        await RefusalOf(Of(member).UpdateMessageAsync("還沒輪到我").Reply);
        await PassAsync(4.Days());
        // Only the member's last login is renewed. The veteran, both master and strongest, was
        // last seen four days ago and no longer stands in the way.
        await TurnOf(member, player => player.LastLogin = Time.Now);

        await Of(member).UpdateMessageAsync("大家都還在嗎？").Reply;
    }

    [Theory]
    [InlineData(0, Atmosphere.None, true)]
    [InlineData(900, Atmosphere.Lively, false)]
    public async Task Who_joins_by_themselves_comes_only_to_a_guild_that_suits_them(int entry, Atmosphere atmosphere, bool isMember)
    {
        var ann = await JoinAsync();
        await Of(ann).SetRequestGuildInviteSettingAsync(entry, 0, atmosphere, Experience.Anyone, true, "", true, true, true, true).Reply;
        await PassAsync(ResidentGuilds.Moment);

        // The two outcomes exclude each other: either ann is in a guild and holds no invitation,
        // or she is in none and holds at least one. The second case thus also shows that unusual
        // wishes do not leave her without an offer.
        Assert.Equal((isMember, !isMember), (!(await Of(ann).GetGuildAsync(null).Reply).IsIndependent, (await Of(ann).GetInvitesToMeAsync().Reply).Length > 0));
    }

    [Fact]
    public async Task Residents_can_be_invited_again_when_their_guild_is_gone()
    {
        var ann = await JoinAsync();
        await FoundAsync(ann, Applicant);
        await Of(ann).BreakUpAsync().Reply;
        await FoundAsync(ann);

        var free = new List<uint>();
        // Two pages are the whole list, as the test of paging shows, so a resident missing from
        // both is not on offer.
        foreach (var page in (int[])[1, 2])
        {
            free.AddRange((await Of(ann).SearchInviteUserAsync(0, 0, Atmosphere.None, Experience.Anyone, false, page, true, true, true, true).Reply).UserResponsies.Select(static user => user.Uid));
        }

        Assert.Contains(Applicant, free);
    }

    [Fact]
    public async Task A_full_guild_takes_nobody_by_any_door()
    {
        var (master, asker, guest) = (await JoinAsync(), await JoinAsync(), await JoinAsync());
        var id = await FoundAsync(master);
        // The request and the invitation are made while there is still room; the guild is filled
        // only afterwards, so both doors are already open when it becomes full.
        await Of(asker).JoinRequestAsync(id, "").Reply;
        await Of(master).InviteAsync(guest.Uid).Reply;
        // With the master, MostMembers - 1 residents make the guild exactly full. ToArray runs the
        // query within the turn, before the admissions change who has no guild. The last check
        // would reveal too few free residents.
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
        // Null means that the request is waiting, while the answer from OpenGuild below is the
        // guild she has joined.
        Assert.Null(await Of(ann).JoinRequestAsync(ChoosyGuild, "").Reply);

        Assert.NotNull(await Of(ann).JoinRequestAsync(OpenGuild, "").Reply);
        // Gives ChoosyGuild the time in which it would have accepted the older request, so the
        // last check can show that this request ended when she joined elsewhere.
        await PassAsync(ResidentGuilds.Deliberation);

        await RefusalOf(Of(ann).JoinAsync(id).Reply);
        await RefusalOf(Of(ann).CreateNewAsync("第二個", 0, 0).Reply);
        Assert.Equal(GuildErrorCode.TargetUserIsJoinedOtherGuild, await CodeOf(Of(master).InviteAsync(ann.Uid).Reply));
        // Single throws if two guilds have her or none does, so this checks more than the id.
        Assert.Equal(OpenGuild, await TurnOf(ann, _ => Guilds.All.Single(guild => guild.Has(ann.Uid)).Id));
    }

    [Fact]
    public async Task A_lone_master_keeps_the_guild_when_the_other_refuses()
    {
        var ann = await JoinAsync();
        var id = await FoundAsync(ann);

        // No guild has the id 999, so the request fails, and ann's own guild must not have been
        // broken up before that became known.
        await RefusalOf(Of(ann).BreakUpAndJoinRequestAsync(999).Reply);
        Assert.Equal(id, (await Of(ann).GetGuildAsync(null).Reply).GuildId);

        Assert.Null(await Of(ann).BreakUpAndJoinRequestAsync(ChoosyGuild).Reply);
        // The waiting request has to outlive a restart, since the answer comes only after it.
        await RestartAsync();
        await PassAsync(ResidentGuilds.Deliberation);
        Assert.Equal(ChoosyGuild, (await Of(ann).GetGuildAsync(null).Reply).GuildId);
    }

    [Fact]
    public async Task A_like_counts_once_and_strangers_read_no_feed()
    {
        var (ann, bob) = (await JoinAsync(), await JoinAsync());
        // The emoji takes two UTF-16 units, which makes nine in this name. The name must come back
        // without it, not with half a surrogate pair at its end.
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

        // Page 2 is the last, so asking for page 3 gives page 1 again, reported under the number
        // of the page really sent.
        Assert.Equal([(1, true), (2, false), (1, true)], pages);
    }

    [Fact]
    public async Task A_union_admits_by_all_votes_and_ends_with_its_last_but_one_guild()
    {
        var (ann, bob, cat) = (await JoinAsync(), await JoinAsync(), await JoinAsync());
        var (anns, bobs, cats) = (await FoundAsync(ann), await FoundAsync(bob), await FoundAsync(cat));
        // Nothing has been proposed to bob's guild yet. The same call succeeds once ann's guild
        // has made its proposal.
        await RefusalOf(UnionsOf(bob).FormationAsync(anns).Reply);
        await UnionsOf(ann).RequestFormationAsync(bobs).Reply;
        var union = await UnionsOf(bob).FormationAsync(anns).Reply;
        await UnionsOf(cat).JoinRequestAsync(union.Id).Reply;

        // One vote of two changes nothing, so the union still has 2 guilds. Bob's vote completes
        // them and the reply counts 3.
        Assert.Equal(2, (await UnionsOf(ann).ApproveAsync(cats).Reply).Guilds.Length);
        Assert.Equal(3, (await UnionsOf(bob).ApproveAsync(cats).Reply).Guilds.Length);
        await RefusalOf(UnionsOf(ann).ApproveRemoveGuildAsync(bobs).Reply);

        await Of(cat).BreakUpAsync().Reply;
        // The removal refused above is possible only once bob's last login lies eight days back.
        await TurnOf(bob, player => player.LastLogin -= 8.Days());
        // Cat's guild is gone and bob's does not vote on itself, so ann's vote decides alone. One
        // guild would remain, which is no union, and the reply holds null.
        Assert.Null((await UnionsOf(ann).ApproveRemoveGuildAsync(bobs).Reply).Union);
        Assert.Null(await UnionsOf(bob).GetUnionAsync().Reply);
    }

    [Fact]
    public async Task A_guild_that_leaves_its_union_keeps_nobody_waiting()
    {
        var (ann, bob, cat, dan) = (await JoinAsync(), await JoinAsync(), await JoinAsync(), await JoinAsync());
        var (anns, bobs, cats, dans) = (await FoundAsync(ann), await FoundAsync(bob), await FoundAsync(cat), await FoundAsync(dan));
        var union = await TurnOf(ann, _ => Get<Unions>().Form(Guilds.Get(anns), Guilds.Get(bobs), Guilds.Get(cats)).Id);
        await UnionsOf(dan).JoinRequestAsync(union).Reply;
        await UnionsOf(ann).ApproveAsync(dans).Reply;
        await UnionsOf(bob).ApproveAsync(dans).Reply;

        // Dan's guild has two of three votes and lacks only that of the guild now leaving. The
        // votes must be counted again at this point, for nobody votes afterwards.
        await UnionsOf(cat).LeaveAsync().Reply;
        Assert.Equal([anns, bobs, dans], (await UnionsOf(dan).GetUnionAsync().Reply)!.Guilds.Select(static guild => guild.GuildId));
    }

    [Fact]
    public async Task A_residents_guild_votes_also_on_what_was_asked_before_it_came()
    {
        var (ann, bob) = (await JoinAsync(), await JoinAsync());
        var (anns, bobs) = (await FoundAsync(ann), await FoundAsync(bob));
        var union = await TurnOf(ann, _ => Get<Unions>().Form(Guilds.Get(anns), Guilds.Get(LoneGuild)).Id);
        await UnionsOf(bob).JoinRequestAsync(union).Reply;
        await TurnOf(ann, _ => Get<Unions>().Ask(Get<Unions>().Get(union), Guilds.Get(OtherLoneGuild)));
        // LoneGuild now votes on both requests, so ann's vote is the only one missing for either.
        await PassAsync(ResidentGuilds.Deliberation);

        Assert.Equal(3, (await UnionsOf(ann).ApproveAsync(OtherLoneGuild).Reply).Guilds.Length);
        await UnionsOf(ann).ApproveAsync(bobs).Reply;
        // OtherLoneGuild came in after bob's guild had asked, yet its vote is needed too. It needs
        // time to cast it, as LoneGuild did.
        await PassAsync(ResidentGuilds.Deliberation);

        Assert.Equal([anns, LoneGuild, OtherLoneGuild, bobs], (await UnionsOf(bob).GetUnionAsync().Reply)!.Guilds.Select(static guild => guild.GuildId));
    }

    /// <summary>However many have been invited or asked, and never answered.</summary>
    [Fact]
    public async Task Residents_still_come_to_guilds_and_seekers_after_many_others()
    {
        // Runs MostRequests + 1 times, and no request is ever answered, so the last master shows
        // that old requests do not use up what residents are willing to send.
        for (var count = 0; count <= Recruiting.MostRequests; count++)
        {
            var master = await JoinAsync();
            await FoundAsync(master);
            await Of(master).UpdateRecruitInfoAsync(true, "", true, true, true, true).Reply;
            await PassAsync(ResidentGuilds.Moment);
            Assert.Equal(2, (await Of(master).JoinRequestsAsync().Reply).Length);
        }

        // Fills the list of invited players in each guild led by a resident with MostCandidates
        // entries for Guest. The newcomer joins only to have a turn in which to do it.
        await TurnOf(await JoinAsync(), _ => Guilds.All.Where(Guilds.IsLedByResident).ToList()
            .ForEach(guild => Guilds.Get(guild.Id).Invited.AddRange(Enumerable.Repeat(new GuildCandidate(Guest, default), Recruiting.MostCandidates))));
        var ann = await JoinAsync();
        // With true as the fifth argument the same wishes make a player a member at once. False
        // keeps ann outside, so that her invitations can be counted.
        await Of(ann).SetRequestGuildInviteSettingAsync(0, 0, Atmosphere.None, Experience.Anyone, false, "", true, true, true, true).Reply;
        await PassAsync(ResidentGuilds.Moment);
        Assert.Equal(2, (await Of(ann).GetInvitesToMeAsync().Reply).Length);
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

        // One error proves two things: ann's guild was admitted, and SleepingGuild is still there.
        // Had the withdrawn vote counted, there would be room for bob's guild.
        Assert.Equal(GuildErrorCode.TargetUnionIsFull, await CodeOf(UnionsOf(bob).JoinRequestAsync(1).Reply));
    }

    [Fact]
    public async Task The_first_word_to_the_guild_draws_the_fortune_of_the_day()
    {
        var ann = await JoinAsync();
        var room = ChatRoomId.Guild(await FoundAsync(ann));
        Assert.Equal(0, await LuckOfTodayAsync());
        await ann.Service<IChat>().SubmitTextAsync(room.X, room.Y, room.ChatRoomIdType, "早安").Reply;
        await ann.Service<IChat>().SubmitTextAsync(room.X, room.Y, room.ChatRoomIdType, "再一支").Reply;

        // Two messages were sent but only one bot text may exist, so the second message draws
        // nothing.
        var told = Assert.Single(await ann.Service<IChat>().GetChatMessagesAsync(room.X, room.Y, room.ChatRoomIdType, 0, 9).Reply, static message => message.Type == ChatMessageType.BotText);
        // The drawn row is random, so it is found by its name within the brackets of the text, and
        // its luck is then compared with what the player's loadout really holds.
        var fortune = Assert.Single(Get<FortuneTables>().Fortune, row => ((BotMessageBodyResponse)told.MessageBody).Text.Contains($"「{row.Name}」"));
        Assert.Equal(fortune.Luck, await LuckOfTodayAsync());
        await PassAsync(TimeSpan.FromDays(1));
        Assert.Equal(0, await LuckOfTodayAsync());

        Task<int> LuckOfTodayAsync() => TurnOf(ann, player => Get<Loadouts>().Of(player, player.DeckOf(player.Role)).Fortune);
    }

    private static IGuild Of(GameClient client) => client.Service<IGuild>();

    private static IGuildUnion UnionsOf(GameClient client) => client.Service<IGuildUnion>();

    /// <summary>
    /// Fails if the call succeeds. The code is read from the error details, so tests can tell
    /// refusals apart without depending on the text; an error without details ends in a null
    /// reference and fails the test as well.
    /// </summary>
    private static async Task<GuildErrorCode> CodeOf<T>(IObservable<T> reply) =>
        (await Assert.ThrowsAsync<RpcException>(async () => await reply)).ReadErrorInfo<GuildErrorMessageResponse>()!.Code;

    /// <summary>
    /// Founding goes through the service, so the client becomes master by the normal way and must
    /// not be in a guild yet. Without further uids the master stays alone.
    /// </summary>
    private async Task<long> FoundAsync(GameClient master, params uint[] members)
    {
        var id = (await Of(master).CreateNewAsync("燈火旅團", 0, 0).Reply).GuildId;
        await AdmitAsync(id, members);
        return id;
    }

    /// <summary>
    /// Skips requests, invitations and approval, so members can be seated without waiting. The
    /// admissions share one turn, in the order given.
    /// </summary>
    private Task AdmitAsync(long id, params uint[] members) =>
        Game.TakeTurnAsync(Plain, _ => Array.ForEach(members, uid => Guilds.Admit(Guilds.Get(id), Get<Players>().Get(uid))));
}
