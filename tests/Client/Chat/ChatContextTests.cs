using System.Text.Json;
using Client.Tests.Data;
using Client.Tests.Server;
using Solvane.Quorin.Areas.Camp.Scripts.Common;
using Solvane.Quorin.Areas.Chat.Scripts;
using Solvane.Quorin.Core;
using Solvane.Quorin.Features.Config;
using Solvane.Quorin.Features.Terms;
using Solvane.Share.Enums;
using Solvane.Share.Logics;
using Solvane.Share.Responses.Chat;
using Talmet.Quorin.Scene;

namespace Client.Tests.Chat;

public sealed class ChatContextTests : LoadedGame
{
    private const uint Friend = 7;
    private const uint Stranger = 8;
    private const uint Blocked = 9;

    private static readonly ChatRoomId tea = new(3, 0);
    private static readonly ChatRoomId rice = new(4, 0);

    private long lastMessageId;

    public ChatContextTests()
    {
        TalmetSceneBase.EndApplication();
        RecordedNavigation.Install();
        ApplicationContext.Current.SetAuthInfo(JsonSerializer.Deserialize<UserAuthenticationInfo>("""{ "Uid": 1 }""")!);
        TermCache.Instance.Load();
        User.UserBlackList.All.Add(Blocked);
        SystemSettings.TalkNotificationEnable = true;
    }

    private static ChatContext Chat => ChatContext.Instance;

    public override void Dispose()
    {
        CampNotificationManager.Current.DismissAll();
        SystemSettings.TalkFriendOnlyEnable = false;
        ApplicationContext.Current.AuthInfo = null;
        base.Dispose();
    }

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
                Room(tea, 1), Peer(Friend, 2), Peer(Stranger, 4), Peer(Blocked, 8), hidden,
                Room(rice, 32, ChatRoomFlags.HiddenInLists), Room(ChatRoomId.GuildBattle(3, 1, 1, ChatRoomIdType.GuildBattleFieldB), 64),
            ],
        });
        WaitForCount();
        Assert.Equal((expected, expected), (Chat.UnreadCount.Value, Footer.Instance.ChatButton.Badge.Value.Value));
    }

    [Fact]
    public void A_friend_request_is_noticed_unless_it_comes_from_somebody_blocked()
    {
        using var notices = CampNotificationManager.Current.ObserveChat();
        Chat.TakeFriendRequest(new() { User = new() { Uid = Blocked, Name = "石獅" } });
        Chat.TakeFriendRequest(new() { User = new() { Uid = Stranger, Name = "阿燁" } });
        Chat.TakeStartedBattle(new() { Uid = Blocked, Message = "來打架" });
        Assert.Equal(["阿燁想和你成為好友"], CampNotificationManager.Current.GetPendingNotifications().Select(static notice => notice.Content));
    }

    [Fact]
    public void Many_messages_become_one_notice_with_all_that_is_unread()
    {
        using var notices = CampNotificationManager.Current.ObserveChat();
        Chat.RefreshChatInfo(new ChatInfoResponse { Friends = [], HiddenRoomIds = [], FaroviteRoomIds = [], Rooms = [Room(tea, 10)] });
        Chat.TakeMessage(Message(Blocked, tea));
        for (var i = 0; i < 3; i++)
        {
            Chat.TakeMessage(Message(Friend, tea));
        }

        Assert.Equal(["茶好了", "茶好了", "茶好了"], Notices());
        Chat.TakeMessage(Message(Friend, tea));
        WaitForCount();
        Assert.Equal(["有 15 則未讀訊息"], Notices());

        SystemSettings.TalkNotificationEnable = false;
        CampNotificationManager.Current.DismissAll();
        Chat.TakeMessage(Message(Friend, tea));
        Assert.Empty(Notices());

        static IEnumerable<string> Notices() => CampNotificationManager.Current.GetPendingNotifications().Select(static notice => notice.Content);
    }

    [Fact]
    public void What_comes_to_the_room_in_view_is_read_at_once()
    {
        using var notices = CampNotificationManager.Current.ObserveChat();
        Chat.RefreshChatInfo(new ChatInfoResponse
        {
            Friends = [], HiddenRoomIds = [], FaroviteRoomIds = [], Rooms = [Room(tea, 0), Room(rice, 0)],
        });
        Chat.FocusedChatRoomId.Value = tea;
        Chat.TakeMessage(Message(Friend, tea));
        WaitForCount();
        Assert.Equal((0, 0), (Chat.UnreadCount.Value, CampNotificationManager.Current.PendingNotificationCount));
        Chat.TakeMessage(Message(Friend, rice));
        WaitForCount();
        Assert.Equal((1, 1), (Chat.UnreadCount.Value, CampNotificationManager.Current.PendingNotificationCount));
    }

    [Theory]
    [InlineData(ChatMessageType.Text, "茶好了", "茶好了")]
    [InlineData(ChatMessageType.Stamp, "", "已發送貼圖")]
    [InlineData(ChatMessageType.Present, "7,阿燁", "阿燁送的禮物已送達")]
    [InlineData(ChatMessageType.Present, "8,星蘿", "已送禮給星蘿")]
    [InlineData(ChatMessageType.RoomInvited, "8,星蘿\n\n9,石獅\n", "阿燁星蘿, 石獅\n已招待")]
    [InlineData(ChatMessageType.RoomNameChanged, "舊\n新", "阿燁已將聊天室名稱從 舊 變更至 新 ")]
    [InlineData(ChatMessageType.ShareNews, "星燈祭,105", "星燈祭")]
    public void Each_kind_of_message_has_its_words(ChatMessageType type, string body, string expected)
    {
        var message = Message(Friend, tea);
        (message.Type, message.MessageBody) = (type, new TextMessageBodyResponse { Text = body });
        Assert.Equal(expected, new ChatMessageEntry(message).GetText());
    }

    private static void WaitForCount() => Observable.ReturnUnit().Delay(1.1, ignoreTimeScale: true).Await();

    private ChatMessageResponse Message(uint uid, ChatRoomId room) => new()
    {
        ChatMessageId = ++lastMessageId, Uid = uid, UserName = "阿燁", Type = ChatMessageType.Text, MessageBody = new TextMessageBodyResponse { Text = "茶好了" },
        ChatRoomIdX = room.X, ChatRoomIdY = room.Y, ChatRoomIdType = room.ChatRoomIdType,
    };

    private static ChatRoomStatusResponse Peer(uint uid, int unread) => Room(ChatContext.GetPeerRoomId(uid), unread);

    private static ChatRoomStatusResponse Room(ChatRoomId id, int unread, ChatRoomFlags flags = ChatRoomFlags.None) => new()
    {
        ChatRoomIdX = id.X, ChatRoomIdY = id.Y, ChatRoomIdType = id.ChatRoomIdType, Flags = flags, MessageCount = unread + 10, AlreadyReadMessageCount = 10,
    };
}
