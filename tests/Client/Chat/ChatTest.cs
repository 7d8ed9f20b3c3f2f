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

/// <summary>A chat without a connection, of the player with the id 1.</summary>
public abstract class ChatTest : LoadedGame
{
    protected const uint Friend = 7;
    protected const uint Stranger = 8;
    protected const uint Blocked = 9;
    protected const uint GuildMate = 10;

    protected static readonly ChatRoomId Tea = new(3, 0);
    protected static readonly ChatRoomId Rice = new(4, 0);

    private long lastMessageId;

    protected ChatTest()
    {
        TalmetSceneBase.EndApplication();
        RecordedNavigation.Install();
        ApplicationContext.Current.SetAuthInfo(JsonSerializer.Deserialize<UserAuthenticationInfo>("""{ "Uid": 1 }""")!);
        TermCache.Instance.Load();
        User.UserBlackList.All.Add(Blocked);
        SystemSettings.TalkNotificationEnable = true;
    }

    protected static ChatContext Chat => ChatContext.Instance;

    public override void Dispose()
    {
        CampNotificationManager.Current.DismissAll();
        SystemSettings.TalkFriendOnlyEnable = false;
        ApplicationContext.Current.AuthInfo = null;
        base.Dispose();
    }

    protected static void WaitForCount() => Observable.ReturnUnit().Delay(1.1, ignoreTimeScale: true).Await();

    protected ChatMessageResponse Message(uint uid, ChatRoomId room) => new()
    {
        ChatMessageId = ++lastMessageId, Uid = uid, UserName = "阿燁", Type = ChatMessageType.Text, MessageBody = new TextMessageBodyResponse { Text = "茶好了" },
        ChatRoomIdX = room.X, ChatRoomIdY = room.Y, ChatRoomIdType = room.ChatRoomIdType,
    };

    protected static ChatRoomStatusResponse Peer(uint uid, int unread) => Room(ChatContext.GetPeerRoomId(uid), unread);

    protected static ChatRoomStatusResponse Room(ChatRoomId id, int unread, ChatRoomFlags flags = ChatRoomFlags.None) => new()
    {
        ChatRoomIdX = id.X, ChatRoomIdY = id.Y, ChatRoomIdType = id.ChatRoomIdType, Flags = flags, MessageCount = unread + 10, AlreadyReadMessageCount = 10,
    };
}
