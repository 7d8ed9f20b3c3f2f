using Solvane.Quorin.Areas.Camp.Scripts.Common;
using Solvane.Quorin.Areas.Chat.Presenters;
using Solvane.Quorin.Areas.Chat.Scripts;
using Solvane.Quorin.Core;
using Solvane.Quorin.Features.Config;
using Solvane.Share.Enums;
using Solvane.Share.Logics;
using Solvane.Share.Responses.Chat;
using Talmet.Quorin.Scene;

namespace Client.Tests.Chat;

public sealed class ChatContextTests : ChatTest
{
    [Theory]
    [InlineData(false, 1 + 2 + 4)]
    [InlineData(true, 1 + 2)]
    public void Messages_that_the_player_wants_to_read_are_counted_on_the_footer(bool onlyFriends, int expected)
    {
        SystemSettings.TalkFriendOnlyEnable = onlyFriends;
        var hidden = Room(new(5, 0), 16);
        Footer.Instance.UpdateBadges(new());
        Chat.ChatRooms.HiddenRoomIds.Add(hidden.ChatRoomId());
        Chat.RefreshChatInfo(new ChatInfoResponse
        {
            Friends = [new() { FriendUid = Friend }],
            HiddenRoomIds = [],
            FaroviteRoomIds = [],
            Rooms =
            [
                Room(Tea, 1), Peer(Friend, 2), Peer(Stranger, 4), Peer(Blocked, 8), hidden,
                Room(Rice, 32, ChatRoomFlags.HiddenInLists), Room(ChatRoomId.GuildBattle(3, 1, 1, ChatRoomIdType.GuildBattleFieldB), 64),
                Room(new(0, 3, ChatRoomIdType.CookingEvent), 128),
            ],
        });
        WaitForCount();
        Assert.Equal((expected, expected), (Chat.UnreadCount.Value, Footer.Instance.ChatButton.Badge.Value.Value));
    }

    [Fact]
    public void A_friend_request_is_noticed_unless_it_comes_from_somebody_blocked()
    {
        Chat.TakeFriendRequest(new() { User = new() { Uid = Blocked, Name = "石獅" } });
        Chat.TakeFriendRequest(new() { User = new() { Uid = Stranger, Name = "阿燁" } });
        Chat.TakeStartedBattle(new() { Uid = Blocked, Message = "來打架" });
        Assert.Equal(["阿燁想和你成為好友"], CampNotificationManager.Current.GetPendingNotifications().Select(static notice => notice.Content));
    }

    [Fact]
    public void A_message_that_comes_again_changed_is_no_news()
    {
        Chat.RefreshChatInfo(new ChatInfoResponse { Friends = [], HiddenRoomIds = [], FaroviteRoomIds = [], Rooms = [Room(Tea, 0)] });
        var call = Message(Friend, Tea);
        Chat.TakeMessage(call);
        Chat.TakeMessage(call);
        Assert.Single(CampNotificationManager.Current.GetPendingNotifications());
    }

    [Fact]
    public void A_talk_of_two_is_named_as_the_other_is_called_by_now()
    {
        var talk = Peer(Friend, 0);
        Chat.RefreshChatInfo(new ChatInfoResponse { Friends = [], HiddenRoomIds = [], FaroviteRoomIds = [], Rooms = [talk] });
        var greeting = Message(Friend, talk.ChatRoomId());
        greeting.UserName = "換了名字";
        Chat.TakeMessage(greeting);
        Assert.Equal("換了名字", Chat.ChatRooms[talk.ChatRoomId()].TitleText);
    }

    [Fact]
    public void The_notice_of_a_call_goes_when_the_call_is_over()
    {
        Chat.RefreshChatInfo(new ChatInfoResponse { Friends = [], HiddenRoomIds = [], FaroviteRoomIds = [], Rooms = [Room(Tea, 0), Room(Rice, 0)] });
        var call = Message(Friend, Tea);
        (call.Type, call.MessageBody) = (ChatMessageType.QuestSet, new QuestSetMessageBodyResponse());
        Chat.TakeMessage(call);
        Chat.TakeMessage(Message(Friend, Rice));
        call.MessageBody = new QuestSetMessageBodyResponse { IsFilled = true };
        Chat.TakeMessage(call);
        Assert.Equal("茶好了", Assert.Single(CampNotificationManager.Current.GetPendingNotifications()).Content);
    }

    [Fact]
    public void The_list_of_rooms_says_what_a_changed_message_says_now()
    {
        Chat.RefreshChatInfo(new ChatInfoResponse { Friends = [], HiddenRoomIds = [], FaroviteRoomIds = [], Rooms = [Room(Tea, 0)] });
        var message = Message(Friend, Tea);
        foreach (var words in new[] { "茶好了", "茶涼了" })
        {
            message.MessageBody = new TextMessageBodyResponse { Text = words };
            Chat.TakeMessage(message);
            Assert.Equal((words, 1), (Chat.ChatRooms[Tea].LatestMessage.Value!.GetText(), Chat.ChatRooms[Tea].UnreadCount.Value));
        }
    }

    [Fact]
    public void A_notice_that_has_had_to_wait_is_not_shown_once_it_is_past()
    {
        Chat.RefreshChatInfo(new ChatInfoResponse { Friends = [], HiddenRoomIds = [], FaroviteRoomIds = [], Rooms = [Room(Tea, 0), Room(Rice, 0)] });
        Chat.TakeFriendRequest(new() { User = new() { Uid = Friend, Name = "阿燁" } });
        Chat.TakeMessage(Message(Friend, Rice));
        Chat.TakeMessage(Message(Stranger, Tea));
        Assert.Equal(3, CampNotificationManager.Current.PendingNotificationCount);

        Chat.RefreshChatInfo(new ChatInfoResponse { Friends = [new() { FriendUid = Friend }], HiddenRoomIds = [], FaroviteRoomIds = [], Rooms = [Room(Tea, 1), Room(Rice, 1)] });
        User.UserBlackList.All.Add(Stranger);
        Assert.Equal("茶好了", Assert.Single(CampNotificationManager.Current.GetPendingNotifications()).Content);
    }

    [Fact]
    public void The_made_name_of_a_group_ends_in_a_whole_letter() => Assert.Equal("阿燈😀😀,旅人一...", ChatContext.JoinNames(["阿燈😀😀", "旅人一😀二"]));

    [Fact]
    public void Many_messages_become_one_notice_with_all_that_is_unread()
    {
        Chat.RefreshChatInfo(new ChatInfoResponse { Friends = [], HiddenRoomIds = [], FaroviteRoomIds = [], Rooms = [Room(Tea, 10)] });
        Chat.TakeMessage(Message(Blocked, Tea));
        for (var i = 0; i < 3; i++)
        {
            Chat.TakeMessage(Message(Friend, Tea));
        }

        Assert.Equal(["茶好了", "茶好了", "茶好了"], Notices());
        Chat.TakeMessage(Message(Friend, Tea));
        WaitForCount();
        Assert.Equal(["有 15 則未讀訊息"], Notices());

        SystemSettings.TalkNotificationEnable = false;
        CampNotificationManager.Current.DismissAll();
        Chat.TakeMessage(Message(Friend, Tea));
        Assert.Empty(Notices());

        static IEnumerable<string> Notices() => CampNotificationManager.Current.GetPendingNotifications().Select(static notice => notice.Content);
    }

    [Theory]
    [InlineData(ChatNotificationTargetType.AllUser, new[] { Friend, Stranger, GuildMate })]
    [InlineData(ChatNotificationTargetType.Friend, new[] { Friend, GuildMate })]
    [InlineData(ChatNotificationTargetType.Favorite, new uint[0])]
    public void The_player_chooses_whose_messages_are_noticed(ChatNotificationTargetType target, uint[] noticed)
    {
        Chat.RefreshChatInfo(new ChatInfoResponse { Friends = [new() { FriendUid = Friend }], HiddenRoomIds = [], FaroviteRoomIds = [], Rooms = [Room(Tea, 0)] });
        Chat.MyGuild.UpdateGuildStatus(new() { Users = [new() { Uid = GuildMate, UserModel = new() { Uid = GuildMate, Name = "星蘿" } }] });
        SystemSettings.TalkTarget = target;
        foreach (var sender in (uint[])[Friend, Stranger, GuildMate])
        {
            Chat.TakeMessage(Message(sender, Tea));
        }

        SystemSettings.TalkTarget = ChatNotificationTargetType.AllUser;
        Chat.MyGuild.UpdateGuildStatus(new());
        Assert.Equal(noticed, CampNotificationManager.Current.GetPendingNotifications().Select(static notice => ((ChatMessageEntry)notice.Extra!).Uid));
    }

    [Theory]
    [InlineData(true, 1)]
    [InlineData(false, 0)]
    public void Who_invites_to_a_room_chooses_whether_that_is_noticed(bool isNotification, int notices)
    {
        Chat.RefreshChatInfo(new ChatInfoResponse { Friends = [], HiddenRoomIds = [], FaroviteRoomIds = [], Rooms = [Room(Tea, 0)] });
        var message = Message(Friend, Tea);
        (message.Type, message.MessageBody) = (ChatMessageType.LobbyInvitation, new LobbyInvitationMessageBodyResponse { IsNotification = isNotification });
        Chat.TakeMessage(message);
        Assert.Equal(notices, CampNotificationManager.Current.PendingNotificationCount);
    }

    [Fact]
    public void The_room_in_view_stays_though_nobody_has_spoken_in_it()
    {
        var talk = Peer(Stranger, 0);
        Chat.RefreshChatInfo(new ChatInfoResponse { Friends = [], HiddenRoomIds = [], FaroviteRoomIds = [], Rooms = [talk, Room(Rice, 0)] });
        Chat.FocusedChatRoomId.Value = talk.ChatRoomId();
        Chat.RefreshChatInfo(new ChatInfoResponse { Friends = [], HiddenRoomIds = [], FaroviteRoomIds = [], Rooms = [] });
        Assert.Equal([talk.ChatRoomId()], Chat.ChatRooms.Keys);
    }

    [Fact]
    public void A_tab_counts_the_rooms_of_all_its_pages()
    {
        Chat.RefreshChatInfo(new ChatInfoResponse { Friends = [], HiddenRoomIds = [], FaroviteRoomIds = [], Rooms = [.. Enumerable.Range(3, 25).Select(static id => Room(new(id, 0), 0))] });
        using var tab = new ChatRoomFilterSet(Chat.ChatRooms.RecentRooms, FriendTabType.Group, isPaging: true);
        Waiting.WaitUntil(() => tab.Result.Count == 20);
        Assert.Equal(25, tab.Count.Value);
    }

    [Fact]
    public void A_message_brings_its_room_to_the_front_and_leaves_the_rows_of_the_others()
    {
        Chat.RefreshChatInfo(new ChatInfoResponse { Friends = [], HiddenRoomIds = [], FaroviteRoomIds = [], Rooms = [Room(Tea, 0), Room(Rice, 0), Room(new(5, 0), 0)] });
        using var tab = new ChatRoomFilterSet(Chat.ChatRooms.RecentRooms, FriendTabType.Group, isPaging: true);
        Waiting.WaitUntil(() => tab.Result.Count == 3);
        var last = tab.Result[2];
        var isRebuilt = false;
        using var rebuilds = tab.Result.ObserveReset().Merge(tab.Result.ObserveRemove().ToUnit()).Subscribe(_ => isRebuilt = true);
        Chat.TakeMessage(Message(Friend, last.RoomId));
        Waiting.WaitUntil(() => tab.Result[0] == last);
        Assert.False(isRebuilt);
    }

    [Fact]
    public void What_comes_to_the_room_in_view_is_read_at_once()
    {
        Chat.RefreshChatInfo(new ChatInfoResponse
        {
            Friends = [], HiddenRoomIds = [], FaroviteRoomIds = [], Rooms = [Room(Tea, 0), Room(Rice, 0)],
        });
        Chat.FocusedChatRoomId.Value = Tea;
        Chat.TakeMessage(Message(Friend, Tea));
        WaitForCount();
        Assert.Equal((0, 0), (Chat.UnreadCount.Value, CampNotificationManager.Current.PendingNotificationCount));
        Chat.TakeMessage(Message(Friend, Rice));
        WaitForCount();
        Assert.Equal((1, 1), (Chat.UnreadCount.Value, CampNotificationManager.Current.PendingNotificationCount));
    }

    [Theory]
    [InlineData(ChatMessageType.Text, "茶好了", "茶好了")]
    [InlineData(ChatMessageType.Stamp, "", "已發送貼圖")]
    [InlineData(ChatMessageType.Present, "7,阿燁", "阿燁送的禮物已送達")]
    [InlineData(ChatMessageType.Present, "8,星蘿", "已送禮給星蘿")]
    [InlineData(ChatMessageType.RoomInvited, "8,星蘿\n\n9,石獅\n", "阿燁邀請了星蘿, 石獅")]
    [InlineData(ChatMessageType.RoomNameChanged, "舊\n新", "阿燁已將聊天室名稱從 舊 變更至 新 ")]
    [InlineData(ChatMessageType.Present, "阿燁", ChatMessageEntry.UnreadableText)]
    [InlineData(ChatMessageType.RoomNameChanged, "", ChatMessageEntry.UnreadableText)]
    [InlineData(ChatMessageType.LobbyStoryPlaying, "9,x", ChatMessageEntry.UnreadableText)]
    [InlineData(ChatMessageType.QuestSet, "", ChatMessageEntry.UnreadableText)]
    [InlineData(ChatMessageType.ShareNews, "星燈祭,105", "星燈祭")]
    public void Each_kind_of_message_has_its_words(ChatMessageType type, string body, string expected)
    {
        var message = Message(Friend, Tea);
        (message.Type, message.MessageBody) = (type, new TextMessageBodyResponse { Text = body });
        Assert.Equal(expected, new ChatMessageEntry(message).GetText());
    }

    [Fact]
    public void A_friend_whom_the_server_names_no_more_becomes_an_ordinary_member()
    {
        Chat.RefreshChatInfo(new ChatInfoResponse { Friends = [new() { FriendUid = Friend }, new() { FriendUid = Stranger }] });
        Chat.RefreshChatInfo(new ChatInfoResponse { Friends = [new() { FriendUid = Friend }] });
        Assert.Equal((1, true, false), (Chat.Members.FriendCount, Chat.Members.ContainsKey(Stranger), Chat.Members.IsFriend(Stranger)));
    }

    [Fact]
    public void Who_speaks_in_a_room_is_a_member_unless_to_say_goodbye()
    {
        var pot = new ChatRoomId(5, 1, ChatRoomIdType.CookingEvent);
        Chat.RefreshChatInfo(new ChatInfoResponse { Rooms = [Room(pot, 0)] });
        var goodbye = Message(Stranger, pot);
        goodbye.Type = ChatMessageType.RoomLeft;
        Chat.TakeMessage(goodbye);
        Chat.TakeMessage(Message(Friend, pot));
        Assert.Equal([Friend], Chat.ChatRooms[pot].MembersWithoutSelf);
    }

    [Fact]
    public void A_record_that_was_overtaken_leaves_the_counts_as_they_are()
    {
        Chat.RefreshChatInfo(new ChatInfoResponse { Rooms = [Room(Tea, 3)] });
        Chat.ChatRooms[Tea].Update(Room(Tea, 1));
        Assert.Equal((13, 3), (Chat.ChatRooms[Tea].MessageCount.Value, Chat.ChatRooms[Tea].UnreadCount.Value));
    }

    [Fact]
    public void What_one_player_has_read_is_new_to_the_next_one_on_this_computer()
    {
        Chat.RefreshChatInfo(new ChatInfoResponse { Rooms = [Room(Tea, 3)] });
        Chat.ChatRooms[Tea].LastSeenSequenceId = 13;
        ApplicationContext.Current.WelcomePlayer();
        Chat.RefreshChatInfo(new ChatInfoResponse { Rooms = [Room(Tea, 3)] });
        Assert.Equal(3, Chat.ChatRooms[Tea].UnreadCount.Value);
    }

    [Fact]
    public void A_chat_that_has_ended_follows_the_guild_no_longer()
    {
        Chat.RefreshChatInfo(new ChatInfoResponse { Rooms = [Room(ChatRoomId.Guild(3), 0)] });
        var (room, guild) = (Chat.ChatRooms[ChatRoomId.Guild(3)], Chat.MyGuild);
        TalmetSceneBase.EndApplication();
        guild.UpdateGuildStatus(new() { Users = [new() { Uid = GuildMate, UserModel = new() { Uid = GuildMate, Name = "星蘿" } }] });
        Assert.Empty(room.Members);
    }
}
