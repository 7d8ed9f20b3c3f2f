/*
 * Follows friendship from the first request to parting, along with what depends on it: blocking,
 * private talk, suggestions, limits and the meter that fills by playing together. Players act
 * through the chat and user services, while states that are slow to reach, such as a full friend
 * list, are written inside a player's turn. A new account already has the tea merchant as a friend
 * and requests from residents waiting, and several expected numbers build on that.
 */
using System.Reactive.Linq;
using Solvane.Server;
using Solvane.Server.Battles;
using Solvane.Service.Api;
using Solvane.ServiceDefinitions.Hubs.Chat;
using Solvane.Share.Enums;
using Solvane.Share.Logics;
using Solvane.Share.Responses.Battle;
using Solvane.Share.Responses.Chat;
using static Solvane.Share.Enums.FriendRequestResultType;

namespace Server.Tests.Chat;

public sealed class FriendTests : ChatTest
{
    [Fact]
    public async Task Each_step_of_a_friendship_has_its_answer()
    {
        var (ann, bob) = (await JoinAsync(), await JoinAsync());
        // Both subscriptions are opened before the first step, because the checks at the end read
        // the first push that each one received.
        using var requests = await Pushes.OpenAsync(bob.Service<IChatHubClient>().OnFriendRequestReceivedAsync());
        // The room named here is the one with the tea merchant, yet the update expected below is
        // for Bob's room: one subscription also brings the player's other rooms.
        using var changes = await WatchAsync(ann, ChatRoomId.Peer(ann.Uid, TeaMerchant));
        // The order matters, as each step starts from the state the one before it left, and the
        // lambdas delay each call until its turn. After Bob rejects, Ann can still withdraw, so
        // her side keeps the request. Bob asking while Ann's request waits makes them friends at
        // once, without an approval.
        foreach (var (step, expected) in new (Func<IObservable<SendFriendRequestResponse>>, FriendRequestResultType)[]
        {
            (() => Chat(ann).SendFriendRequestAsync(ann.Uid).Reply, TargetIsSelf),
            (() => Chat(ann).SendFriendRequestAsync(bob.Uid).Reply, RequestSent),
            (() => Chat(ann).SendFriendRequestAsync(bob.Uid).Reply, AlreadyRequested),
            (() => Chat(ann).ApproveRequestAsync(bob.Uid).Reply, NoRequest),
            (() => Chat(ann).CancelRequestAsync(bob.Uid).Reply, Withdrawn),
            (() => Chat(bob).ApproveRequestAsync(ann.Uid).Reply, NoRequest),
            (() => Chat(ann).SendFriendRequestAsync(bob.Uid).Reply, RequestSent),
            (() => Chat(bob).RejectRequestAsync(ann.Uid).Reply, Rejected),
            (() => Chat(ann).CancelRequestAsync(bob.Uid).Reply, Withdrawn),
            (() => Chat(ann).SendFriendRequestAsync(bob.Uid).Reply, RequestSent),
            (() => Chat(bob).SendFriendRequestAsync(ann.Uid).Reply, Befriended),
            (() => Chat(ann).CancelRequestAsync(bob.Uid).Reply, AlreadyApproved),
            (() => Chat(ann).SendFriendRequestAsync(bob.Uid).Reply, AlreadyFriends),
            (() => Chat(bob).BreakUpFriendAsync(ann.Uid).Reply, Unfriended),
            (() => Chat(ann).BreakUpFriendAsync(bob.Uid).Reply, NotFriends),
        })
        {
            Assert.Equal(expected, (await step()).Result);
        }

        Assert.Equal(ann.Uid, (await requests.NextAsync()).User.Uid);
        Assert.Equal(ChatRoomId.Peer(ann.Uid, bob.Uid), (await changes.NextAsync()).Status.ChatRoomId());
        // Parting moved Bob to the old friends; the requests withdrawn or rejected before left no
        // entry there.
        Assert.Equal(bob.Uid, Assert.Single((await Chat(ann).GetFriendHistoryAsync(9).Reply).OldFriends).User.Uid);
    }

    [Fact]
    public async Task Friends_who_part_and_make_up_count_once()
    {
        var (ann, bob) = (await JoinAsync(), await JoinAsync());
        for (var round = 0; round < 2; round++)
        {
            await Chat(ann).SendFriendRequestAsync(bob.Uid).Reply;
            Assert.Equal(Befriended, (await Chat(bob).ApproveRequestAsync(ann.Uid).Reply).Result);
            await Chat(ann).BreakUpFriendAsync(bob.Uid).Reply;
        }

        // The second round makes the same pair friends again, but the deed counts different
        // people, so both stay at one.
        Assert.Equal((1, 1), (await TurnOf(ann, CountFriends), await TurnOf(bob, CountFriends)));

        long CountFriends(Player player) => Get<Deeds>().Count(player, Deed.MakeFriend);
    }

    [Fact]
    public async Task People_are_suggested_before_residents_unless_they_stay_away()
    {
        var (ann, bob, eve) = (await JoinAsync(), await JoinAsync(), await JoinAsync());
        // Four days without a login are enough to drop Eve from the suggestions.
        await TurnOf(eve, player => player.LastLogin -= 4.Days());

        var suggested = await Chat(ann).GetRecommendedUsersAsync().Reply;

        // Bob is the only other active player, so he comes first and the rest of the ten places go
        // to others.
        Assert.Equal((10, bob.Uid), (suggested.Length, suggested[0].User.Uid));
        Assert.DoesNotContain(suggested, user => user.User.Uid == eve.Uid);
    }

    [Fact]
    public async Task An_account_that_nobody_plays_yet_is_not_suggested()
    {
        var (ann, newcomer) = (await JoinAsync(), await JoinAsync(PreparedPlayer.New));
        await TurnOf(newcomer, Get<FirstRun>().Begin);
        Assert.False(await IsSuggestedAsync());

        // Reaching this point of the tutorial is what makes the account count as played; nothing
        // else changes between the two checks.
        await TurnOf(newcomer, static player => player.Section<TutorialState>().Main = MainTutorialStatus.OneChapterMovie);
        Assert.True(await IsSuggestedAsync());

        async Task<bool> IsSuggestedAsync() => (await Chat(ann).GetRecommendedUsersAsync().Reply).Any(user => user.User.Uid == newcomer.Uid);
    }

    [Fact]
    public async Task Blocking_ends_requests_and_bars_new_ones_but_friends_cannot_be_blocked()
    {
        var (ann, eve) = (await JoinAsync(), await JoinAsync());
        await Chat(eve).SendFriendRequestAsync(ann.Uid).Reply;
        // The tea merchant is already a friend, which is why this block fails and the next
        // succeeds.
        Assert.False((await ann.Service<IUser>().AddBlackListAsync(TeaMerchant).Reply).Value);
        Assert.True((await ann.Service<IUser>().AddBlackListAsync(eve.Uid).Reply).Value);

        var again = await Chat(eve).SendFriendRequestAsync(ann.Uid).Reply;
        // Zero requests shows that the block also removed the one Eve had sent before it.
        Assert.Equal((Blacklisted, 0), (again.Result, again.Requests.RequestingUsers.Length));
        Assert.True((await Chat(eve).FriendSearchByIdExecuteAsync(ann.Uid).Reply).UserInfo.RequestUserIsBlacklisted);
        // Creating the group succeeds for Eve; only the invitation fails to reach Ann.
        await GroupAsync(eve, ann.Uid);
        Assert.DoesNotContain((await Chat(ann).GetChatContextAsync().Reply).InvitedGroupRooms, static room => room.Name == "宵夜團");
        // Eve asks about two other people, and that is refused whatever the answer would be.
        await RefusalOf(eve.Service<IUser>().IsBlackListedAsync(ann.Uid, TeaMerchant).Reply);

        await ann.Service<IUser>().DeleteBlackListAsync(eve.Uid).Reply;
        Assert.Equal(RequestSent, (await Chat(eve).SendFriendRequestAsync(ann.Uid).Reply).Result);
    }

    [Fact]
    public async Task Who_is_blocked_is_not_heard_and_told_so()
    {
        var (ann, eve) = (await JoinAsync(), await JoinAsync());
        var room = ChatRoomId.Peer(ann.Uid, eve.Uid);
        await ann.Service<IUser>().AddBlackListAsync(eve.Uid).Reply;

        Assert.Contains("無法傳送訊息", await RefusalOf(Chat(eve).SubmitTextAsync(room.X, room.Y, room.ChatRoomIdType, "嗨").Reply));
        await RefusalOf(Chat(eve).AddNoteTopicAsync(room.X, room.Y, room.ChatRoomIdType, "嗨", 0, 0, 1).Reply);
        // News is shared by a separate call from texts and notes, so the block has to hold there
        // too.
        await RefusalOf(Chat(eve).ShareNewsAsync(room, Get<HomeTables>().News[0].NewsId).Reply);

        Assert.Empty(await LogAsync(ann, room));
    }

    [Fact]
    public async Task Whoever_talks_only_with_friends_neither_hears_guild_mates_nor_calls_to_them()
    {
        var (ann, mate, friend) = (await JoinAsync(), await JoinAsync(), await JoinAsync());
        await TurnOf(ann, player =>
        {
            player.Settings.AcceptTalkOnlyFriend = true;
            // Ann and the mate join the same guild so that they know each other without being
            // friends, and only the friend is linked.
            Get<Guilds>().Admit(Get<Guilds>().Get(1), player);
            Get<Guilds>().Admit(Get<Guilds>().Get(1), Get<Players>().Get(mate.Uid));
            Friends.Link(player, Get<Players>().Get(friend.Uid));
        });
        var (strange, known) = (ChatRoomId.Peer(ann.Uid, mate.Uid), ChatRoomId.Peer(ann.Uid, friend.Uid));

        Assert.Contains("無法傳送訊息", await RefusalOf(Chat(mate).SubmitTextAsync(strange.X, strange.Y, strange.ChatRoomIdType, "可以組隊嗎？").Reply));
        // The setting works both ways: Ann cannot write to the mate either, although the setting
        // is hers.
        Assert.Contains("無法傳送訊息", await RefusalOf(Chat(ann).SubmitTextAsync(strange.X, strange.Y, strange.ChatRoomIdType, "你是誰？").Reply));
        await SayAsync(friend, known, "今晚打嗎？");

        Assert.Equal((0, 1), ((await LogAsync(ann, strange)).Length, (await LogAsync(ann, known)).Length));
    }

    [Fact]
    public async Task Requests_are_approved_as_far_as_there_is_room()
    {
        var (ann, bob) = (await JoinAsync(), await JoinAsync());
        // Only the length of the list counts, so one id is repeated. With the tea merchant already
        // there, adding two fewer than the limit leaves one free place.
        await TurnOf(ann, static player => player.Circle.Friends.AddRange(Enumerable.Repeat(TeaMerchant, GameRules.FriendPlaces - 2)));
        Assert.Equal(FriendAllRequestResultType.OwnFriendLimit, (await Chat(ann).ApproveAllRequestAsync().Reply).FriendAllRequestResultType);

        // One request took the last place and one still waits, which the badge shows.
        Assert.Equal(1, (await ann.Service<IUser>().GetCurrentFooterBadgeStatusesAsync().Reply).TalkNotificationCount);
        Assert.Equal(TargetFriendLimit, (await Chat(bob).SendFriendRequestAsync(ann.Uid).Reply).Result);

        // One more slot is just enough for the request left over.
        await GiveAsync(ann, new Reward(ObjectCategory.FriendSlot, 0, 1));
        Assert.Equal(FriendAllRequestResultType.Befriended, (await Chat(ann).ApproveAllRequestAsync().Reply).FriendAllRequestResultType);
    }

    [Fact]
    public async Task A_resident_has_room_for_every_newcomer()
    {
        var ann = await JoinAsync();
        // The first request waiting at a new account comes from a resident.
        var asker = await TurnOf(ann, static player => player.Circle.AskedBy[0]);
        // The resident has no client, so its turn is taken by id. Its list is filled to a player's
        // limit, and the approval must succeed all the same.
        await Game.TakeTurnAsync(asker, static resident => resident.Circle.Friends.AddRange(Enumerable.Repeat(TeaMerchant, GameRules.FriendPlaces)));

        Assert.Equal(Befriended, (await Chat(ann).ApproveRequestAsync(asker).Reply).Result);
    }

    [Fact]
    public async Task Strangers_cannot_keep_friends_from_asking()
    {
        var (ann, known, stranger, late) = (await JoinAsync(), await JoinAsync(PreparedPlayer.Veteran), await JoinAsync(), await JoinAsync());
        // Fills the list of requests to its limit, with the stranger as the last entry.
        await TurnOf(ann, player => player.Circle.AskedBy = [.. Enumerable.Repeat(known.Uid, Friends.MostRequests - 1), stranger.Uid]);

        Assert.Equal(RequestSent, (await Chat(late).SendFriendRequestAsync(ann.Uid).Reply).Result);

        // Room for the late request was made by dropping the stranger, not the oldest entry. Had
        // one of the veteran's entries gone instead, the stranger's id would still be here.
        Assert.Equal([known.Uid, late.Uid], await TurnOf(ann, static player => player.Circle.AskedBy.Distinct().ToArray()));
    }

    [Fact]
    public async Task A_resident_does_not_accept_a_request_that_was_withdrawn()
    {
        var ann = await JoinAsync();
        await Chat(ann).SendFriendRequestAsync(9030).Reply;
        await Chat(ann).SendFriendRequestAsync(9031).Reply;
        // Withdrawn before any time passes, so the resident has not answered yet.
        await Chat(ann).CancelRequestAsync(9031).Reply;
        await PassAsync(4.Seconds());
        Assert.Equal([TeaMerchant, 9030], (await Chat(ann).GetChatContextAsync().Reply).Friends.Select(static friend => friend.FriendUid));
    }

    [Fact]
    public async Task A_meter_fills_by_quests_together_up_to_a_daily_limit_and_brings_gifts()
    {
        var ann = await JoinAsync();
        var giftsBefore = await TurnOf(ann, static player => player.GiftBox.Gifts.Count);
        List<BattleResultUserInfoResponse[]> results = [];
        // Runs one quest more than a day allows, so the last result shows what happens beyond the
        // limit.
        for (var quest = 0; quest <= FriendMeters.MostQuestsInDay; quest++)
        {
            results.Add(await ClearAsync());
        }

        // Each quest adds 10 and the meter is full at 30: the third goes from 20 back to 0 and
        // raises the count of full meters by one.
        Assert.Equal((20, 0, 0, 1), (results[2][0].MeterBefor, results[2][0].MeterAfter, results[2][0].MeterMaxCountBefor, results[2][0].MeterMaxCountAfter));
        Assert.Equal((10, 10, true), (results[^1][0].MeterBefor, results[^1][0].MeterAfter, results[^1][0].MeterHasCompletedTodaysPoints));
        // The flag is already set on the quest that reaches the limit, not only on the one after
        // it.
        Assert.Equal([false, true, true], results.TakeLast(3).Select(static users => users[0].MeterHasCompletedTodaysPoints));
        // The second companion, 9030, is no friend here and so has no meter.
        Assert.All(results, static users => Assert.Null(users[1].MeterAfter));
        Assert.Equal(giftsBefore + 3, await TurnOf(ann, static player => player.GiftBox.Gifts.Count));
        await PassAsync(TimeSpan.FromDays(1));
        // The 10 points left from yesterday are kept, and a new day lets quests count again.
        Assert.Equal(20, (await ClearAsync())[0].MeterAfter);

        Task<BattleResultUserInfoResponse[]> ClearAsync() => TurnOf(ann, player =>
        {
            BattleResultUserInfoResponse[] users = [.. Get<UserCards>().Of(player, [TeaMerchant, 9030]).Select(static card => new BattleResultUserInfoResponse { UserData = card })];
            // The event is handed over directly, without a battle. Hear writes the meter values
            // into these same user objects, which is why they are returned after the call.
            Get<FriendMeters>().Hear(new QuestBattleEnded(player, null!, new() { IsClear = true, Users = users }));
            return users;
        });
    }
}
