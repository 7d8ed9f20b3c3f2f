using System.Net;
using System.Reactive.Linq;
using System.Threading.RateLimiting;
using Grpc.Core;
using Microsoft.AspNetCore.Connections;
using Microsoft.AspNetCore.Http;
using Solvane.Server;
using Solvane.Server.Battles;
using Solvane.Server.Rpc;
using Solvane.Service.Api;
using Solvane.ServiceDefinitions.Api;
using Solvane.ServiceDefinitions.Hubs.Battle.Training;
using Solvane.ServiceDefinitions.Hubs.Chat;
using Solvane.ServiceDefinitions.Hubs.Lobby.Colosseum;
using Solvane.ServiceDefinitions.Hubs.Lobby.Quest;
using Solvane.Share.Enums;
using Solvane.Share.Exceptions;
using Solvane.Share.Logics;
using Solvane.Share.Responses;
using Solvane.Share.Responses.Chat;
using Solvane.Share.Responses.Character;
using Solvane.Share.Responses.TrainingBattle;

namespace Server.Tests;

/// <summary>What somebody with a client of their own making can do to the others.</summary>
public sealed class StrangerTests : ServerTest
{
    [Fact]
    public async Task An_address_brings_only_so_many_new_players_in_a_day()
    {
        using var client = new GameClient(Game);
        var known = Guid.NewGuid().ToString();
        var first = await client.Propose(known);
        for (var count = 1; count < new GameServerOptions { StateFolder = "", ContentFolder = "" }.NewPlayersPerAddress; count++)
        {
            await client.RegisterAsync();
        }

        var refusal = await Assert.ThrowsAsync<RpcException>(client.RegisterAsync);
        Assert.Equal(SolvaneStatusCode.ForceReturnToTitle, (SolvaneStatusCode)refusal.StatusCode);
        Assert.Contains("請明天再來", refusal.ReadErrorInfo<ReturnToTitleErrorResponse>()!.Message);
        Assert.Equal(first.Uid, (await client.Propose(known)).Uid);

        Time.Now += 1.Days();
        await client.RegisterAsync();
    }

    [Fact]
    public void A_home_counts_as_one_address_and_its_neighbours_as_others()
    {
        var registrations = new Registrations(new() { StateFolder = "", ContentFolder = "", NewPlayersPerAddress = 1 }, Time);
        foreach (var (address, isKnown) in new[] { ("2001:db8:1:200::1", false), ("2001:db8:1:2ff:ffff::9", true), ("2001:db8:1:300::1", false), ("192.0.2.1", false), ("::ffff:192.0.2.1", true), ("192.0.2.2", false) })
        {
            Assert.Equal(isKnown, Record.Exception(() => registrations.Count(IPAddress.Parse(address))) is not null);
        }
    }

    [Fact]
    public async Task A_flood_of_calls_holds_up_only_the_home_or_the_program_that_sends_it()
    {
        using var turnstiles = new Turnstiles();
        foreach (var (flooding, other) in new[] { ("192.0.2.1", "192.0.2.2"), ("127.0.0.1", "127.0.0.1") })
        {
            var flood = Enumerable.Range(0, 100).Select(_ => PassAsync(flooding, "flood")).ToArray();
            Assert.InRange(flood.Count(static call => call.IsCompleted), 1, 10);
            Assert.True(PassAsync(other, "game").IsCompleted);

            foreach (var call in flood)
            {
                (await call).Dispose();
            }
        }

        Task<RateLimitLease> PassAsync(string address, string connection) =>
            turnstiles.PassAsync(new DefaultHttpContext { Connection = { RemoteIpAddress = IPAddress.Parse(address), Id = connection } }).AsTask();
    }

    [Fact]
    public void A_home_has_only_so_many_connections_and_calls_open()
    {
        using var connections = Homes.LimitConnections(2);
        using var calls = Homes.Limit(2, queue: 0);
        foreach (var open in new Func<string, RateLimitLease>[]
        {
            address => connections.AttemptAcquire(new DefaultConnectionContext { RemoteEndPoint = new IPEndPoint(IPAddress.Parse(address), 0) }),
            address => calls.AttemptAcquire(new DefaultHttpContext { Connection = { RemoteIpAddress = IPAddress.Parse(address) } }.Connection),
        })
        {
            var first = open("192.0.2.1");
            Assert.Equal((true, false, true), (open("192.0.2.1").IsAcquired, open("192.0.2.1").IsAcquired, open("192.0.2.2").IsAcquired));

            first.Dispose();
            Assert.True(open("192.0.2.1").IsAcquired);
        }
    }

    [Fact]
    public async Task A_list_that_repeats_itself_is_answered_once_and_an_endless_one_not_at_all()
    {
        var eve = await JoinAsync();
        Assert.Single(await eve.Service<IUser>().GetUserDataListByUidsAsync([.. Enumerable.Repeat(eve.Uid, 1000)], false).Reply);
        await RefusalOf(eve.Service<ILobby>().GetDisplayMembersAsync([], [.. Enumerable.Repeat(1, 1000)], [.. Enumerable.Repeat(1, 1000)], [], []).Reply);

        // A small body that unfolds to many records isn't even read.
        Assert.Equal(StatusCode.InvalidArgument, await StatusOf(eve.Service<IUser>().UpdateAvatarInfoByResponseAsync(CharacterSex.Male, new Solvane.Share.Responses.Avatar.AvatarInfoResponse[100_000]).Reply));
        var result = new TrainingBattleResultResponse { SolvaneUserDataResponse = new() { GrowMaterials = new GrowMaterialResponse[5000] } };
        Assert.Equal(StatusCode.InvalidArgument, await StatusOf(eve.Hub<ITrainingBattleFieldHub>().SyncAsync(new() { ResultResponse = result }).Reply));
        Assert.Equal(StatusCode.InvalidArgument, await StatusOf(eve.Service<IChat>().GetUserSummaryAsync([.. Enumerable.Repeat(eve.Uid, 1001)]).Reply));

        static async Task<StatusCode> StatusOf<T>(IObservable<T> reply) => (await Assert.ThrowsAsync<RpcException>(async () => await reply)).StatusCode;
    }

    [Fact]
    public async Task Streams_about_nothing_and_endless_numbers_of_them_take_no_room()
    {
        var eve = await JoinAsync();
        using var first = await Pushes.OpenAsync(eve.Service<ILobbyHub>().GetRoomAsObservable("a room that isn't there"));
        await first.NextAsync();
        for (var count = 0; count < 8; count++)
        {
            (await Pushes.OpenAsync(eve.Service<ILobbyHub>().GetRoomAsObservable($"another {count}"))).Dispose();
        }

        using var end = new CancellationTokenSource();
        var outbox = Get<Outbox>();
        for (var topic = 0; topic < 2 * Outbox.MostStreams; topic++)
        {
            _ = outbox.Listen<string>(eve.Uid, end.Token, topic);
        }

        Assert.Equal(Outbox.MostStreams, Enumerable.Range(0, 2 * Outbox.MostStreams).Count(topic => outbox.Listeners<string>(topic).Length > 0));
        await end.CancelAsync();
    }

    [Fact]
    public async Task Whatever_tells_others_can_be_done_ten_times_a_second_and_then_not_at_all()
    {
        var (ann, eve, mal) = (await JoinAsync(), await JoinAsync(), await JoinAsync());
        var guild = (await eve.Service<IGuild>().CreateNewAsync("影子", 0, 0).Reply).GuildId;
        using var requests = await Pushes.OpenAsync(eve.Service<IChatHubClient>().OnRoomUpdated2Async(ChatRoomId.Guild(guild)));
        foreach (var (tell, takeBack, isDone) in new (Func<Task>, Func<Task>, Func<Player, bool>)[]
        {
            (async () => await eve.Service<IChat>().SendFriendRequestAsync(ann.Uid).Reply, async () => await eve.Service<IChat>().CancelRequestAsync(ann.Uid).Reply, player => player.Circle.AskedBy.Contains(eve.Uid)),
            (async () => await eve.Service<IGuild>().InviteAsync(ann.Uid).Reply, async () => await eve.Service<IGuild>().CancelInviteAsync(ann.Uid).Reply, player => Get<Guilds>().Peek(guild)!.Invites(player.Uid)),
            (async () => await mal.Service<IGuild>().JoinRequestAsync(guild, "").Reply, async () => await eve.Service<IGuild>().DeclineAsync(mal.Uid).Reply, _ => Get<Guilds>().Peek(guild)!.IsAskedBy(mal.Uid)),
        })
        {
            Time.Now += 1.Seconds();
            Exception? refusal;
            for (var count = 0; (refusal = await Record.ExceptionAsync(tell)) is null; count++)
            {
                Assert.True(count < 10);
                await takeBack();
            }

            Assert.Contains("太快", ((RpcException)refusal).ReadErrorInfo<ErrorMessageResponse>()!.Message, StringComparison.Ordinal);
            Assert.False(await TurnOf(ann, isDone));
        }
    }

    [Fact]
    public async Task Whoever_comes_and_goes_without_end_is_announced_once()
    {
        var (eve, said) = (await JoinAsync(), new List<string>());
        var book = new GuestBook(Get<Players>(), new() { StateFolder = "", ContentFolder = "", Greet = said.Add }, Time);
        for (var count = 0; count < 100; count++)
        {
            (await TurnOf(eve, player => book.Sign(player.Uid)))!();
            Time.Now += 50.Seconds();
        }

        Assert.Contains("has come", Assert.Single(said), StringComparison.Ordinal);
        Time.Now += 10.Seconds();
        Assert.Contains("has gone", Assert.Single(said.Skip(1)), StringComparison.Ordinal);
    }

    [Fact]
    public async Task Opinions_reach_whoever_runs_the_server_but_not_without_end()
    {
        var eve = await JoinAsync();
        for (var count = 0; count < 20; count++)
        {
            await eve.Service<IHelp>().SendOpinionAsync($"燈籠{count}\n\n2026-12-31 20:00 小明 (10023)").Reply;
        }

        await RefusalOf(eve.Service<IHelp>().SendOpinionAsync("燈籠20").Reply);
        var kept = await File.ReadAllTextAsync(Path.Combine(Folder.FullName, "opinions.txt"));
        Assert.Contains("燈籠19\n", kept, StringComparison.Ordinal);
        Assert.DoesNotContain("燈籠20", kept, StringComparison.Ordinal);
        Assert.All(kept.Split('\n').Where(static line => line.Length > 0 && line[0] != ' '), line => Assert.EndsWith($"({eve.Uid})", line, StringComparison.Ordinal));
    }

    [Theory]
    [InlineData(RoleType.None)]
    [InlineData((RoleType)99)]
    public async Task A_role_that_there_is_not_opens_no_battles(RoleType role)
    {
        var eve = await JoinAsync(PreparedPlayer.Veteran);
        await RefusalOf(eve.Service<IQuest>().GetRecommendedMatchingAsync(role).Reply);
        await RefusalOf(eve.Service<IQuest>().GetFriendMatchingAsync(role, "").Reply);

        Assert.Empty(Get<BattleFields>().All<QuestField>());
    }

    [Fact]
    public async Task After_five_wrong_passwords_the_right_one_has_to_wait_too()
    {
        var (ann, eve) = (await JoinAsync(PreparedPlayer.Veteran), await JoinAsync(PreparedPlayer.Veteran));
        var room = await TurnOf(ann, player => Get<PartyRooms>().Open(player, player.DeckOf(player.Role), Get<QuestBook>().FindBattle(new(10103, QuestDifficulty.None))!, "", "2468").RoomId);
        Assert.Equal(LobbyJoinResult.PasswordRequired, await EnterAsync("0001"));
        Assert.Equal(0, await SearchAsync("0002"));
        await eve.Service<IQuest>().GetFriendMatchingAsync(RoleType.Fighter, "0003").Reply;
        await eve.Service<IColosseumFriendBattleLobby>().JoinRoomAsync("000004").Reply;
        Assert.Equal(1, await SearchAsync("2468"));
        Assert.Equal(0, await SearchAsync("0005"));
        Assert.Equal(0, await SearchAsync("2468"));
        Assert.Contains("請等一分鐘", await RefusalOf(eve.Service<ILobbyHub>().JoinRoomAsync(new() { RoomId = room, Password = "2468", Role = RoleType.Fighter }).Reply));

        Time.Now += 1.Minutes();
        Assert.Equal(LobbyJoinResult.Success, await EnterAsync("2468"));

        async Task<LobbyJoinResult> EnterAsync(string password) =>
            (await eve.Service<ILobbyHub>().JoinRoomAsync(new() { RoomId = room, Password = password, Role = RoleType.Fighter }).Reply).ResultCode;

        async Task<int> SearchAsync(string password)
        {
            using var list = await Pushes.OpenAsync(eve.Service<ILobbySelectionHub>().GetRoomsAsObservable2(10103, QuestDifficulty.None, RoleType.Fighter, password, 5));
            return (await list.NextAsync()).NotificationGroupList.Sum(static group => group.Rooms.Length);
        }
    }

    [Fact]
    public async Task What_somebody_owns_and_has_done_is_told_only_to_those_in_their_room()
    {
        var (ann, bob, eve) = (await JoinAsync(PreparedPlayer.Veteran), await JoinAsync(PreparedPlayer.Veteran), await JoinAsync(PreparedPlayer.Veteran));
        var quest = Get<QuestBook>().FindBattle(new(10103, QuestDifficulty.None))!;
        await TurnOf(ann, player =>
        {
            var (rooms, guest, other) = (Get<PartyRooms>(), Get<Players>().Get(bob.Uid), Get<Players>().Get(eve.Uid));
            rooms.Seat(rooms.Open(player, player.DeckOf(player.Role), quest, "", ""), guest, guest.DeckOf(guest.Role), 3);
            rooms.Open(other, other.DeckOf(other.Role), quest, "", "");
        });

        foreach (var (client, tickets, quests) in new[] { (bob, 1, 2), (eve, 0, 1) })
        {
            Assert.Equal(tickets, (await client.Service<ILobby>().GetMemberRestCountResponseAsync([ann.Uid], 0, 11001, QuestDifficulty.None).Reply).Length);
            var statuses = Assert.Single((await client.Service<ILobby>().GetOthersQuestStatusesAsync([ann.Uid]).Reply).Responses).Statuses;
            Assert.Equal(quests, Math.Min(2, statuses.Length));
        }
    }

    [Fact]
    public async Task Nobody_has_rooms_and_notes_without_end()
    {
        var eve = await JoinAsync();
        await TurnOf(eve, player =>
        {
            var rooms = Get<TalkRooms>();
            foreach (var isHidden in new[] { false, true })
            {
                Array.ForEach([.. Enumerable.Range(0, 100)], _ => rooms.OpenGroup("", 0, isHidden, [player.Uid]));
            }
        });

        Assert.Contains("群組太多", await RefusalOf(eve.Service<IChat>().CreateGroupRoomAsync("再一個", 0, ChatRoomFlags.None, []).Reply));
        await eve.Service<IChat>().CreateGroupRoomAsync("", 0, ChatRoomFlags.HiddenInLists, []).Reply;
        Assert.Equal(100, await TurnOf(eve, player => Get<TalkRooms>().OwnGroups(player.Uid, isHidden: true).Length));
    }

    [Fact]
    public async Task Whoever_makes_groups_and_leaves_them_to_others_fills_only_their_own_count()
    {
        var (eve, ann, bob) = (await JoinAsync(), await JoinAsync(), await JoinAsync());
        await TurnOf(eve, player => Friends.Link(player, Get<Players>().Get(ann.Uid)));
        for (var count = 0; count < 100; count++)
        {
            Time.Now += 1.Seconds();
            var group = await eve.Service<IChat>().CreateGroupRoomAsync("燈", 0, ChatRoomFlags.None, [ann.Uid, bob.Uid]).Reply;
            await eve.Service<IChat>().LeaveRoomAsync(group.ChatRoomIdX, group.ChatRoomIdY, default).Reply;
        }

        Assert.Contains("群組太多", await RefusalOf(eve.Service<IChat>().CreateGroupRoomAsync("燈", 0, ChatRoomFlags.None, []).Reply));
        await ann.Service<IChat>().CreateGroupRoomAsync("茶", 0, ChatRoomFlags.None, []).Reply;
        var chat = await bob.Service<IChat>().GetChatContextAsync().Reply;
        Assert.Equal(100, chat.InvitedGroupRooms.Length);
        Assert.DoesNotContain(chat.Rooms, static room => room.Name == "燈");
    }

    [Fact]
    public async Task All_residents_who_are_invited_cost_one_errand()
    {
        var eve = await JoinAsync();
        var group = (await eve.Service<IChat>().CreateGroupRoomAsync("燈", 0, ChatRoomFlags.None, []).Reply).ChatRoomId();
        var before = await TurnOf(eve, _ => Get<Store>().NextId<TalkLine>());
        await eve.Service<IChat>().SendGroupInviteAsync(group, [.. Get<Residents>().Uids]).Reply;
        await PassAsync(5.Seconds());

        Assert.Equal(61, await TurnOf(eve, _ => Get<TalkRooms>().Peek(group)!.Members.Count));
        Assert.InRange(await TurnOf(eve, _ => Get<Store>().NextId<TalkLine>()) - before, 1, 5);
    }

    [Fact]
    public async Task Whoever_asks_while_others_do_gets_the_same_files()
    {
        var (files, packed, gate) = (new PackedFiles(), 0, new TaskCompletionSource());
        var all = Enumerable.Range(0, 40).Select(_ => files.GetAsync("all", PackAsync)).ToArray();
        gate.SetResult();
        await Task.WhenAll(all);

        Assert.Equal(1, packed);

        async Task<byte[]> PackAsync()
        {
            Interlocked.Increment(ref packed);
            await gate.Task;
            return [1];
        }
    }
}
