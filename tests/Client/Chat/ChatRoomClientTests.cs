using Grpc.Core;
using Solvane.Quorin.Areas.Chat.Scripts;
using Solvane.Quorin.Areas.Chat.Scripts.ChatPanel;
using Solvane.Share.Enums;
using Solvane.Share.Logics;
using Solvane.Share.Responses.Chat;

namespace Client.Tests.Chat;

public sealed class ChatRoomClientTests : ChatTest
{
    private const string FirstPage = "GetLatestMessagesAsync";
    private const string FurtherPage = "GetChatMessagesAsync";
    private const string Submit = "SubmitTextAsync";

    private readonly ChatRoomClient client;

    public ChatRoomClientTests()
    {
        ChatRoomStatusResponse[] rooms = [Room(Tea, 0), Room(Rice, 0)];
        Array.ForEach(rooms, static room => room.Members = new() { [1] = "我", [Friend] = "阿燁" });
        Chat.RefreshChatInfo(new ChatInfoResponse { Rooms = rooms });
        Server.Answer(FirstPage, Page(Tea, 1, 2));
        client = new(StampEffectType.None);
    }

    private IEnumerable<long?> Ids => client.Messages.Select(static entry => entry.MessageId);

    public override void Dispose()
    {
        client.Dispose();
        base.Dispose();
    }

    [Fact]
    public void A_send_that_fails_can_be_repeated()
    {
        Open(Tea);
        client.MessageInput.Value = "開飯了";
        Assert.Throws<RpcException>(() => client.SendText().Await());
        Assert.Equal((true, false), (client.CanSendMessage.Value, client.IsSending.Value));

        Server.Answer(Submit, new ChatMessageSendResponse { ErrorType = SendMessageErrorType.NotExistGuild });
        Assert.Equal(SendMessageErrorType.NotExistGuild, client.SendText().Await());

        Server.Answer(Submit, new ChatMessageSendResponse { MessageId = 3, SequenceId = 3 });
        Assert.Equal(SendMessageErrorType.None, client.SendText().Await());
        Assert.Equal([3, 2, 1], Ids);
    }

    [Fact]
    public void A_switch_that_fails_is_over()
    {
        Assert.Throws<RpcException>(() => Open(new(99, 0)));
        Assert.False(client.IsRoomSwitching);
    }

    [Fact]
    public void A_page_that_comes_late_stays_out_of_the_next_room()
    {
        var late = new TaskCompletionSource<ChatMessageResponse[]>();
        Server.Answer(FirstPage, () => late.Task);
        var hasEnded = false;
        using var first = client.SwitchRoomAsync(Tea, withMember: false, forceLatest: true).Subscribe(static _ => { }, () => hasEnded = true);
        Server.Answer(FirstPage, Page(Rice, 7));
        Open(Rice);

        late.SetResult(Page(Tea, 1, 2));
        Waiting.WaitUntil(() => hasEnded);
        Assert.Equal([7], Ids);
    }

    [Fact]
    public void What_was_missed_is_fetched_and_each_message_stands_once_in_order()
    {
        using var tracking = client.TrackNewMessages().Subscribe();
        Open(Tea);
        Server.Answer(FurtherPage, Page(Tea, 3, 4, 5));
        Array.ForEach(Page(Tea, 2, 5, 5), Chat.TakeMessage);
        Waiting.WaitUntil(() => client.Messages.Count >= 5);
        Assert.Equal([5, 4, 3, 2, 1], Ids);
    }

    [Fact]
    public void What_is_said_before_a_screen_follows_the_room_is_fetched()
    {
        Server.Answer(FirstPage, Page(Tea));
        Open(Tea);
        Chat.TakeMessage(Page(Tea, 1)[0]);
        Server.Answer(FurtherPage, Page(Tea, 1));
        using var tracking = client.TrackNewMessages().Subscribe();
        Waiting.WaitUntil(() => client.Messages.Count > 0);
        Assert.Equal([1], Ids);
    }

    [Fact]
    public void Only_what_is_said_while_the_log_is_in_view_is_read()
    {
        using var log = new ChatMessageLogState(client, manualReadyState: true);
        using var view = log.OnWillReady().Subscribe();
        Open(Tea);
        log.Ready();
        Say(3);
        Assert.Equal(0, Unread());
        log.Prepare();
        Say(4);
        Assert.Equal(1, Unread());
        log.Ready();
        Assert.Equal(0, Unread());
        log.Watch(false);
        log.Ready();
        Say(5);
        Assert.Equal(1, Unread());
        log.Watch(true);
        Assert.Equal(0, Unread());
        log.Dispose();
        Say(6);
        Assert.Equal(1, Unread());

        void Say(int id) => Chat.TakeMessage(Page(Tea, id)[0]);
        int Unread() => Chat.ChatRooms[Tea].UnreadCount.Value;
    }

    [Fact]
    public void A_message_that_the_log_hides_is_not_announced_below_it()
    {
        using var log = new ChatMessageLogState(client, manualReadyState: true);
        Open(Tea);
        log.NotifyAppearedMessage(client.Messages[0], force: true);
        var isHidden = Chat.ChatRooms[Tea].IsSystemMessagesHidden;
        isHidden.Value = true;
        Assert.False(IsAnnounced(3, ChatMessageType.RoomIconChanged));
        Assert.True(IsAnnounced(4, ChatMessageType.Text));
        isHidden.Value = false;

        bool IsAnnounced(int id, ChatMessageType type)
        {
            var message = Page(Tea, id)[0];
            message.Type = type;
            Chat.TakeMessage(message);
            return log.ChatMessageNotification.IsVisible.Value;
        }
    }

    private ChatMessageResponse[] Page(ChatRoomId room, params long[] ids) => Array.ConvertAll(ids, id =>
    {
        var message = Message(Friend, room);
        message.ChatMessageId = message.SequenceId = id;
        return message;
    });

    private void Open(ChatRoomId room) => client.SwitchRoomAsync(room, withMember: false, forceLatest: true).Await();
}
