/*
 * Checks how chat rooms deliver, number, keep and guard their messages, for groups, rooms of two,
 * guilds and battles, and how the residents played by the server talk in them. The tests act
 * through the chat service where its rules matter, and go straight to the server's own objects
 * inside TurnOf to set up a state or look behind the replies. Listeners are opened before the
 * action they should hear, since they report what is pushed from then on. Time moves only when a
 * test moves it, which makes limits and delayed answers repeatable.
 */
using System.Reactive.Linq;
using Grpc.Core;
using Solvane.Server;
using Solvane.Service.Api;
using Solvane.ServiceDefinitions.Hubs.Chat;
using Solvane.Share.Enums;
using Solvane.Share.Exceptions;
using Solvane.Share.Logics;
using Solvane.Share.Responses;
using Solvane.Share.Responses.Chat;

namespace Server.Tests.Chat;

public sealed class RoomTests : ChatTest
{
    [Fact]
    public async Task One_stream_carries_all_rooms_of_two_and_what_is_unread_survives_a_restart()
    {
        var (ann, bob) = (await JoinAsync(), await JoinAsync());
        var room = ChatRoomId.Peer(ann.Uid, bob.Uid);
        // Bob subscribes with his room with the tea merchant, yet hears Ann's message from another
        // room of two.
        using (var heard = await ListenAsync(bob, ChatRoomId.Peer(bob.Uid, TeaMerchant)))
        {
            // The text is cut at 400 characters, so the last hundred of these are dropped.
            await SayAsync(ann, room, new('茶', 500));
            var message = await heard.NextAsync();
            Assert.Equal((room, ann.Uid, 1, 400), (message.ChatRoomId(), message.Uid, message.SequenceId, ((TextMessageBodyResponse)message.MessageBody).Text.Length));
        }

        await SayAsync(ann, room, "二");
        await SayAsync(ann, room, "三");
        await Chat(bob).UpdateAlreadyReadMessageCountAsync(room.X, room.Y, default, 2).Reply;
        // A lower count than the one before must not take the mark back. Bob stays at 2, and his
        // own message then makes it 3; had the mark fallen to 1, he would end at 2.
        await Chat(bob).UpdateAlreadyReadMessageCountAsync(room.X, room.Y, default, 1).Reply;
        await SayAsync(bob, room, "四");
        // The counts are read after a restart, so they must come from what was stored.
        await RestartAsync();

        var (hers, his) = (await ListedAsync(ann, room), await ListedAsync(bob, room));
        // Ann's three messages count as read by her and Bob's doesn't, which gives 3 of 4.
        Assert.Equal((4, 3, 3, "四"), (his!.MessageCount, hers!.AlreadyReadMessageCount, his.AlreadyReadMessageCount, his.LastMessage.Body));
    }

    [Fact]
    public async Task Pages_lie_around_their_origin_and_only_the_latest_messages_are_kept()
    {
        var ann = await JoinAsync();
        var room = await GroupAsync(ann);
        // The pattern always matches and only gives the single message a name. This greeting,
        // which has no sender, takes sequence number 1, so the message with text n below gets
        // number n + 1.
        Assert.Equal((ChatMessageType.BotText, 0u), Assert.Single(await Chat(ann).GetChatMessagesAsync(room.X, 0, default, 0, 9).Reply) is var greeting ? (greeting.Type, greeting.Uid) : default);
        // Posting through Talk avoids the limit that the service sets on a player who sends this
        // many at one instant.
        var ids = await TurnOf(ann, player => Enumerable.Range(1, 210).Select(number => Get<Talk>().Post(room, player, new PlainMessage($"{number}")).Id).ToArray());

        // There are 211 messages with the greeting. The latest 200 are kept, so the log begins at
        // 12.
        Assert.Equal("12-211", Span(await LogAsync(ann, room)));
        // The origin, ids[99], is the message with text 100 and number 101. The page of 25
        // includes it, with nine before it and fifteen after.
        Assert.Equal("92-116", Span(await Chat(ann).GetLatestMessagesAsync(room.X, 0, default, ids[99], 25).Reply));
        // An origin beyond the end gives the last full page, 211 - 25 + 1 = 187.
        Assert.Equal("187-211", Span(await Chat(ann).GetLatestMessagesAsync(room.X, 0, default, long.MaxValue, 25).Reply));
        // A negative count walks back from the origin, newest first, and a positive one walks
        // forward. Both leave the origin itself out.
        Assert.Equal("100-98", Span(await Chat(ann).GetChatMessagesAsync(room.X, 0, default, ids[99], -3).Reply));
        Assert.Equal("102-104", Span(await Chat(ann).GetChatMessagesAsync(room.X, 0, default, ids[99], 3).Reply));

        // Shows the first and last number in the order of the page, so a reversed page is visible.
        // It needs at least one message.
        static string Span(ChatMessageResponse[] page) => $"{page[0].SequenceId}-{page[^1].SequenceId}";
    }

    [Fact]
    public async Task Whoever_tells_others_something_without_a_breath_has_to_wait_a_second()
    {
        var (ann, bob) = (await JoinAsync(), await JoinAsync());
        var room = await GroupAsync(ann, bob.Uid);
        await Chat(bob).ApproveGroupInviteAsync(room).Reply;
        using var changes = await WatchAsync(bob, room);
        var topic = (await Chat(ann).AddNoteTopicAsync(room.X, 0, default, "六點", 0).Reply).Topic.TopicId;
        foreach (var tell in new Func<Task>[]
        {
            () => SayAsync(ann, room, "喂"),
            async () => await Chat(ann).AddLikeToNoteTopicAsync(room.X, 0, default, topic).Reply,
            async () => await Chat(ann).UpdateRoomStatusAsync(room.X, 0, default, "早餐團", Stamp, ChatRoomFlags.None).Reply,
            () => GroupAsync(ann, bob.Uid),
        })
        {
            // Moving on a second keeps earlier calls from counting against this kind. Ten calls at
            // the same instant then pass, and the eleventh has to fail.
            Time.Now += 1.Seconds();
            for (var count = 0; count < 10; count++)
            {
                await tell();
            }

            var refusal = await Assert.ThrowsAsync<RpcException>(tell);
            Assert.Contains("太快", refusal.ReadErrorInfo<ErrorMessageResponse>()!.Message);
        }
    }

    [Fact]
    public async Task Outsiders_neither_read_nor_write_nor_hear()
    {
        var (ann, eve) = (await JoinAsync(), await JoinAsync());
        var group = await GroupAsync(ann);
        // Eve subscribes while she is still an outsider. The same listener later proves both
        // halves: the first thing it yields is the welcome, so the secret never reached it.
        using var overheard = await ListenAsync(eve, group);
        await SayAsync(ann, group, "秘密");

        Assert.Empty(await LogAsync(eve, group));
        var status = Assert.Single(await Chat(eve).GetRoomStatusesAsync([group.X], [0], [default], true).Reply);
        // The status of a room that she isn't in comes back blank, without name, members or last
        // message, where other calls refuse her.
        Assert.Equal(("", 0, null), (status.Name, status.Members.Count, status.LastMessage));
        await RefusalOf(Chat(eve).ApproveGroupInviteAsync(group).Reply);
        await RefusalOf(Chat(eve).GetNoteTopicsAsync(group.X, 0, default).Reply);
        // Sending reports its failure in the reply. Which error it is depends on the kind of room,
        // and an empty id is answered like a guild that doesn't exist.
        foreach (var (room, error) in new[]
        {
            (group, SendMessageErrorType.FailUpdatingByNotFound),
            (ChatRoomId.Peer(ann.Uid, TeaMerchant), SendMessageErrorType.FailUpdatingByNotFound),
            (ChatRoomId.Peer(eve.Uid, 77), SendMessageErrorType.FailUpdatingByNotFound),
            (default, SendMessageErrorType.NotExistGuild),
            (ChatRoomId.Guild(777), SendMessageErrorType.NotExistGuild),
            (ChatRoomId.GuildUnion(777), SendMessageErrorType.NotExistUnion),
        })
        {
            Assert.Equal(error, (await SayAsync(eve, room, "嗨")).ErrorType);
        }

        await TurnOf(ann, _ => Get<TalkRooms>().AddMembers(group, eve.Uid));
        await SayAsync(ann, group, "歡迎");
        Assert.Equal("歡迎", (await overheard.NextAsync()).Body);
    }

    [Fact]
    public async Task A_shared_article_is_found_again_whatever_its_title_holds()
    {
        var ann = await JoinAsync();
        var (room, article) = (await GroupAsync(ann), Get<HomeTables>().News[0]);
        // The shared text is the title, a comma and the article's id. A comma in the title is
        // therefore widened and a line break becomes a space, which leaves one plain comma in
        // front of the id.
        article.Title = "茶,燈\n夜市";
        await Chat(ann).ShareNewsAsync(room, article.NewsId).Reply;
        Assert.Equal($"茶，燈 夜市,{article.NewsId}", ((TextMessageBodyResponse)(await LogAsync(ann, room))[^1].MessageBody).Text);
    }

    [Fact]
    public async Task Strangers_drive_out_no_friends_invitation_and_ask_once()
    {
        var (ann, bob, eve) = (await JoinAsync(), await JoinAsync(), await JoinAsync());
        await TurnOf(ann, player => Friends.Link(player, Get<Players>().Get(bob.Uid)));
        // Eve's first invitation is older than Bob's, so dropping simply the oldest would hit hers
        // as well; what matters is that his survives all that follow.
        var (his, hers) = (await GroupAsync(bob), await GroupAsync(eve, ann.Uid));
        await InviteAsync(bob, his);
        // These 99 bring Eve to a hundred invitations, and Bob's makes one more. Something has to
        // give way, and it is Eve's first.
        for (var group = 1; group < 100; group++)
        {
            // Opening groups is limited too, so each one gets a second of its own.
            Time.Now += 1.Seconds();
            await GroupAsync(eve, ann.Uid);
        }

        Assert.Equal((true, false), (await IsInvitedAsync(his), await IsInvitedAsync(hers)));

        // An invitation that was crowded out was never declined, so Eve may send it again.
        await InviteAsync(eve, hers);
        foreach (var (host, group, mayAskAgain) in new[] { (bob, his, true), (eve, hers, false) })
        {
            Assert.True(await IsInvitedAsync(group));
            await Chat(ann).DeleteGroupInviteAsync(group).Reply;
            // After Ann has declined, the friend's second invitation arrives. The stranger's call
            // raises no error, but no invitation appears.
            await InviteAsync(host, group);
            Assert.Equal(mayAskAgain, await IsInvitedAsync(group));
        }

        async Task InviteAsync(GameClient host, ChatRoomId group) => await Chat(host).SendGroupInviteAsync(group, [ann.Uid]).Reply;
        async Task<bool> IsInvitedAsync(ChatRoomId group) => (await Chat(ann).GetChatContextAsync().Reply).InvitedGroupRooms.Any(room => room.ChatRoomId() == group);
    }

    [Fact]
    public async Task A_group_tells_of_invitations_changes_and_departures()
    {
        var (ann, bob) = (await JoinAsync(), await JoinAsync());
        // The comma in the name tests the log bodies, which separate their parts with commas.
        await TurnOf(bob, static player => player.Name = "阿,燁");
        var room = await GroupAsync(ann);
        using var invitations = await Pushes.OpenAsync(bob.Service<IChatHubClient>().OnTalkGroupInvitationReceivedAsync());
        using var updates = await WatchAsync(ann, room);

        // Naming Bob twice in one call is accepted, while a second call for him is refused because
        // he has been invited already.
        await Chat(ann).SendGroupInviteAsync(room, [bob.Uid, bob.Uid]).Reply;
        Assert.Equal(ann.Uid, (await invitations.NextAsync()).User.Uid);
        Assert.Contains("已經邀請過了", await RefusalOf(Chat(ann).SendGroupInviteAsync(room, [bob.Uid]).Reply));
        // An invitation alone doesn't let him read the room.
        Assert.Empty(await LogAsync(bob, room));
        Assert.Contains(bob.Uid, (await Chat(bob).ApproveGroupInviteAsync(room).Reply).Members.Keys);
        await Chat(bob).UpdateRoomStatusAsync(room.X, 0, default, "早餐團", Stamp, ChatRoomFlags.None).Reply;
        await Chat(bob).LeaveRoomAsync(room.X, 0, default).Reply;

        // Several updates may come first, so this waits for the one in which Ann is alone again.
        // The name that Bob set has outlasted his leaving.
        Assert.Equal("早餐團", (await updates.NextAsync(static update => update.Members.Count == 1)).Status.Name);
        // In bodies made of an id and a name, the name's comma is widened so that it can't pass
        // for the separator. The sentence in the second body keeps the name as it is.
        Assert.Equal(
            [$"{bob.Uid},阿，燁", "阿,燁加入了群組", "宵夜團\n早餐團", $"{bob.Uid},阿，燁"],
            (await LogAsync(ann, room)).Select(static message => message.Body));
        // A group disappears when its last member leaves.
        await Chat(ann).LeaveRoomAsync(room.X, 0, default).Reply;
        Assert.Null(await TurnOf(ann, _ => Get<TalkRooms>().Peek(room)));
    }

    [Fact]
    public async Task A_guild_room_gives_its_members_rooms_of_two_and_cannot_be_left()
    {
        var (ann, bob) = (await JoinAsync(), await JoinAsync());
        var (guild, pair) = (ChatRoomId.Guild(777), ChatRoomId.Peer(ann.Uid, bob.Uid));
        // Bob watches through an unrelated room of two and still learns of the guild's room.
        using var news = await WatchAsync(bob, ChatRoomId.Peer(bob.Uid, TeaMerchant));
        Assert.Null(await ListedAsync(ann, pair));

        // Sharing a guild is enough to list the pair's room and to count as close, though the two
        // were never linked as friends.
        await TurnOf(ann, _ => Get<TalkRooms>().SetMembers(guild, [ann.Uid, bob.Uid], "守燈人"));
        Assert.Equal(guild, (await news.NextAsync()).Status.ChatRoomId());
        Assert.NotNull(await ListedAsync(ann, pair));
        Assert.True(await TurnOf(ann, player => Get<Friends>().AreClose(player, bob.Uid)));
        await RefusalOf(Chat(bob).LeaveRoomAsync(0, guild.Y, default).Reply);
    }

    [Fact]
    public async Task A_shout_reaches_the_other_fields_of_a_guild_battle_and_a_message_can_be_amended()
    {
        var (ann, bob) = (await JoinAsync(), await JoinAsync());
        // The two ids differ only in the field, so they are separate rooms of one battle.
        ChatRoomId hers = ChatRoomId.GuildBattle(7, 1, 1, ChatRoomIdType.GuildBattleFieldA), his = ChatRoomId.GuildBattle(7, 1, 1, ChatRoomIdType.GuildBattleFieldB);
        await TurnOf(ann, _ => Get<TalkRooms>().SetMembers(hers, [ann.Uid]));
        await TurnOf(bob, _ => Get<TalkRooms>().SetMembers(his, [bob.Uid]));
        using var heard = await ListenAsync(bob, his);

        // This plain message has to stay in Ann's field. If it crossed over, Bob's listener would
        // yield it before the shout.
        await SayAsync(ann, hers, "小聲");
        await Chat(ann).SubmitStampAsync(hers.X, hers.Y, hers.ChatRoomIdType, 1004, withShoutIfEnabled: true).Reply;
        // The shout carries the id of Ann's room, not of the one in which Bob hears it.
        var shout = await heard.NextAsync();
        Assert.Equal((hers, ChatMessageType.EmphaticText, "衝啊！"), (shout.ChatRoomId(), shout.Type, shout.Body));

        var id = (await SayAsync(bob, his, "還有位子")).MessageId;
        // Amending keeps the message's id and pushes it again, so the wait below skips the first
        // wording by its text.
        await TurnOf(bob, _ => Get<Talk>().Amend(his, id, new PlainMessage("滿了")));
        Assert.Equal(id, (await heard.NextAsync(static message => message.Body == "滿了")).ChatMessageId);
        // The log holds only Bob's amended message. The shout was pushed to him but isn't kept in
        // his room.
        Assert.Equal("滿了", Assert.Single(await LogAsync(bob, his)).Body);
    }

    [Fact]
    public async Task The_room_of_a_battle_is_unlisted_after_it_and_cleared_away_later()
    {
        var ann = await JoinAsync();
        ChatRoomId over = await OpenAsync(), running = await OpenAsync();
        // Releasing takes the room off Ann's list but leaves her in it, so she can still speak
        // there.
        await TurnOf(ann, _ => Get<TalkRooms>().Release(over, ann.Uid));
        Assert.Equal((null, ChatRoomFlags.HiddenInLists), (await ListedAsync(ann, over), (await ListedAsync(ann, running))!.Flags));
        Assert.Equal(SendMessageErrorType.None, (await SayAsync(ann, over, "辛苦了")).ErrorType);

        await PassAsync(TimeSpan.FromDays(1));
        // Another room is opened once the day has passed, and then the released room has lost its
        // member. The one never released is just as old and keeps her.
        await OpenAsync();
        Assert.Equal((false, true), await TurnOf(ann, _ => (Get<TalkRooms>().IsIn(over, ann.Uid), Get<TalkRooms>().IsIn(running, ann.Uid))));

        async Task<ChatRoomId> OpenAsync() => (await Chat(ann).CreateGroupRoomAsync("", 0, ChatRoomFlags.HiddenInLists, []).Reply).ChatRoomId();
    }

    [Fact]
    public async Task A_battle_s_room_is_only_for_those_who_sit_in_its_lobby()
    {
        var (ann, eve) = (await JoinAsync(), await JoinAsync());
        // Ann has blocked Eve and hasn't entered any lobby of hers, so being named as a member
        // must not put the room on her list.
        await ann.Service<IUser>().AddBlackListAsync(eve.Uid).Reply;

        var room = (await Chat(eve).CreateGroupRoomAsync("", 0, ChatRoomFlags.HiddenInLists, [ann.Uid]).Reply).ChatRoomId();

        Assert.Null(await ListedAsync(ann, room));
    }

    [Fact]
    public async Task Residents_join_and_answer_a_person_once_but_never_each_other()
    {
        var ann = await JoinAsync();
        var room = await GroupAsync(ann, TeaMerchant);
        await Chat(ann).SendGroupInviteAsync(room, [9020]).Reply;
        // Residents accept after a delay, so the clock has to move before 9020 is a member.
        await PassAsync(4.Seconds());
        Assert.Contains(9020u, (await ListedAsync(ann, room))!.Members.Keys);

        await SayAsync(ann, room, "謝謝大家");
        await PassAsync(1.Seconds());
        // Counting after Ann's thanks leaves only the answers in the slice below.
        var before = (await LogAsync(ann, room)).Length;
        await PassAsync(3.Seconds());
        // The extra minute gives the residents time to answer one another. With two of them in the
        // room, there must still be just one new line.
        await PassAsync(60.Seconds());
        Assert.Equal("別客氣，街坊嘛。", Assert.Single((await LogAsync(ann, room))[before..]).Body);

        // Both residents are blocked, so neither may speak up, even after a minute.
        await TurnOf(ann, player => Array.ForEach([TeaMerchant, 9020u], uid =>
        {
            Get<Friends>().BreakUp(player, uid);
            Get<Friends>().Block(player, uid);
        }));
        await SayAsync(ann, room, "我什麼都不想聽");
        await PassAsync(60.Seconds());
        Assert.Equal("我什麼都不想聽", (await LogAsync(ann, room))[^1].Body);
    }

    [Fact]
    public async Task Residents_keep_out_of_a_talk_between_people_and_say_nothing_while_they_are_away()
    {
        var (ann, bob) = (await JoinAsync(), await JoinAsync());
        var sleeper = (await TurnOf(ann, _ => Get<Residents>().All.First(static resident => resident.IsAway))).Uid;
        var (room, alone) = (await GroupAsync(ann, TeaMerchant), ChatRoomId.Peer(ann.Uid, sleeper));
        await TurnOf(ann, _ => Get<TalkRooms>().AddMembers(room, bob.Uid));

        // The order matters, because the three calls run from left to right. Bob is a member from
        // the start, but only once he has spoken do the residents fall silent, towards Ann too.
        Assert.Equal((true, false, false), (await IsAnsweredAsync(ann, room), await IsAnsweredAsync(bob, room), await IsAnsweredAsync(ann, room)));
        // An hour later Ann is answered again in the group, while the resident who is away stays
        // silent even in a room of two.
        await PassAsync(1.Hours());
        Assert.Equal((true, false), (await IsAnsweredAsync(ann, room), await IsAnsweredAsync(ann, alone)));

        // Whoever spoke last decides: if it is still the speaker after ten seconds, nobody
        // answered.
        async Task<bool> IsAnsweredAsync(GameClient speaker, ChatRoomId where)
        {
            await SayAsync(speaker, where, "今晚去夜市嗎");
            await PassAsync(10.Seconds());
            return (await LogAsync(speaker, where))[^1].Uid != speaker.Uid;
        }
    }

    /// <summary>Those who come into a guild can read what was said there, but it isn't news to them.</summary>
    [Fact]
    public async Task A_guild_of_residents_has_talked_before_and_talks_about_what_it_does()
    {
        var (ann, guild) = (await JoinAsync(), ChatRoomId.Guild(1));
        await TurnOf(ann, player => Get<Guilds>().Admit(Get<Guilds>().Get(1), player));
        // The guild has more than five messages, and all of them already count as read for Ann.
        Assert.True((await ListedAsync(ann, guild))! is { MessageCount: > 5 } listed && listed.MessageCount == listed.AlreadyReadMessageCount);
        Assert.Equal("春茶到了，要喝的自己帶杯子。", (await LogAsync(ann, guild))[0].Body);
        // A minute passes before counting, so that talk due on her arrival isn't taken for the
        // remark.
        await PassAsync(1.Minutes());

        var before = (await LogAsync(ann, guild)).Length;
        await TurnOf(ann, _ => Get<ResidentTalk>().Remark(guild, LineOccasion.Victory));
        await PassAsync(4.Seconds());
        Assert.NotEqual(ann.Uid, Assert.Single((await LogAsync(ann, guild))[before..]).Uid);
    }

    [Fact]
    public async Task A_palette_holds_only_stamps_that_the_player_has_on_places_that_there_are()
    {
        var ann = await JoinAsync();
        Assert.Equal(12, (await ann.Service<IUser>().GetUserDataAsync().Reply).Stamps.PageSetting.Length);
        // The three arrays run in parallel: page, place on the page, stamp. The refusals are for a
        // stamp she doesn't have, a page that doesn't exist, and one place filled twice.
        await RefusalOf(Chat(ann).UpdateUserStampInfoAsync([0], [0], [5]).Reply);
        await RefusalOf(Chat(ann).UpdateUserStampInfoAsync([4], [0], [Stamp]).Reply);
        await RefusalOf(Chat(ann).UpdateUserStampInfoAsync([0, 0], [3, 3], [Stamp, 1002]).Reply);
        // The call replaces the whole palette, and -1 leaves a place empty. Of twelve stamps, only
        // the one named here remains.
        var place = Assert.Single((await Chat(ann).UpdateUserStampInfoAsync([2, 0], [3, 0], [Stamp, -1]).Reply).PageSetting);
        Assert.Equal((Stamp, 2, 3), (place.StampId, place.Page, place.OrderInPage));
    }
}
