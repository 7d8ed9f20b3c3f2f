using Client.Tests.Data;
using Client.Tests.Server;
using Solvane.Quorin.Areas.Camp.Scripts.Common;
using Solvane.Quorin.Areas.Chat.Scripts;
using Solvane.Quorin.Features.Config;
using Solvane.Quorin.Features.Term;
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

    public ChatContextTests()
    {
        TalmetSceneBase.EndApplication();
        RecordedNavigation.Install();
        TermCache.Instance.Load();
        User.UserBlackList.All.Add(Blocked);
    }

    private static ChatContext Chat => ChatContext.Instance;

    public override void Dispose()
    {
        CampNotificationManager.Current.DismissAll();
        SystemSettings.TalkFriendOnlyEnable = false;
        base.Dispose();
    }

    [Theory]
    [InlineData(false, 1 + 2 + 4)]
    [InlineData(true, 1 + 2)]
    public void Messages_that_the_player_wants_to_read_are_counted_on_the_footer(bool onlyFriends, int expected)
    {
        SystemSettings.TalkFriendOnlyEnable = onlyFriends;
        var hidden = Room(ChatRoomId.Guild(5), 16);
        Footer.Instance.UpdateBadges(new());
        Chat.RefreshChatInfo(new ChatInfoResponse
        {
            Friends = [new() { FriendUid = Friend }],
            HiddenRoomIds = [hidden.ChatRoomId()],
            Rooms =
            [
                Room(ChatRoomId.Guild(3), 1), Peer(Friend, 2), Peer(Stranger, 4), Peer(Blocked, 8), hidden,
                Room(ChatRoomId.Guild(4), 32, ChatRoomFlags.HiddenInLists), Room(ChatRoomId.GuildBattle(3, 1, 1, ChatRoomIdType.GuildBattleFieldB), 64),
            ],
        });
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

    private static ChatRoomStatusResponse Peer(uint uid, int unread)
    {
        var room = Room(ChatRoomId.Peer(1, uid), unread);
        room.Members = new() { [uid] = "" };
        return room;
    }

    private static ChatRoomStatusResponse Room(ChatRoomId id, int unread, ChatRoomFlags flags = ChatRoomFlags.None) => new()
    {
        ChatRoomIdX = id.X, ChatRoomIdY = id.Y, ChatRoomIdType = id.ChatRoomIdType, Flags = flags, MessageCount = unread + 10, AlreadyReadMessageCount = 10,
    };
}
