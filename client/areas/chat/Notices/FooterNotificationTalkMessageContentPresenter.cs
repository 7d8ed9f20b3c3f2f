/*
 * Shows a received chat message in the footer. Initialize builds the line in two steps, Say for
 * the sender and InRoom for the room, then shortens it and adds the time. A tap clears the talk
 * notices and opens the message's room.
 */
using Solvane.Quorin.Areas.Camp.Scripts.Common;
using Solvane.Quorin.Areas.Chat.Scenes;
using Solvane.Quorin.Areas.Chat.Scripts;

namespace Solvane.Quorin.Areas.Camp.Presenters.Common;

/// <summary>A message of a chat room, with its room, sender and time. A tap leads to the room.</summary>
public sealed class FooterNotificationTalkMessageContentPresenter : FooterNotificationContentPresenterBase
{
    private const int LongestText = 50;

    [Stored]
    public TextElement Content { get; set; } = null!;

    [Stored]
    public TextElement ReceivedTime { get; set; } = null!;

    protected override NotificationSubCategory[] NotificationSubCategories => [NotificationSubCategory.TalkMessageReceived];

    /// <summary>
    /// A message may end while its notice still waits, so one that is over is turned down here.
    /// </summary>
    public override bool CanHandle(CampNotification notification) => base.CanHandle(notification) && notification.Extra is not ChatMessageEntry { IsOver: true };

    public override void Initialize(CampNotification notification, SceneSharedParameters sceneShared)
    {
        // Needs the notice to carry its message in Extra, as ChatNotices passes it to ShowToast.
        var message = (ChatMessageEntry)notification.Extra!;
        var text = InRoom(message, Say(message)).ToPlainText();
        // Room and sender count towards the limit, since they are added before the cut. A line of
        // 50 stays whole; one of 51 is cut and gets three dots on top.
        Content.Text = text.Length > LongestText ? $"{text.CutTo(LongestText)}..." : text;
        ReceivedTime.Text = message.Timestamp.ToString("t");
        GetComponent<Button>()!.SubscribeClick(sceneShared.CanUserInput, () =>
        {
            // Clears all talk notices, not only the one tapped, before the room opens.
            CampNotificationManager.Current.DismissAll(NotificationCategory.Talk);
            return NavigationService.Current.NavigateAsync(new TalkRoomSceneArgs { RoomId = message.RoomId, NavigateFromFooter = true });
        }).AddTo(LifetimeDisposables);
    }

    /// <summary>Some kinds name the sender themselves.</summary>
    private static string Say(ChatMessageEntry message)
    {
        var text = message.GetLine();
        return message.Kind.NamesSender ? text : $"{message.UserName}：{text}";
    }

    /// <summary>
    /// In a group named Raid, a line "hi" becomes "[Raid] hi". A group that is unknown or has no
    /// name falls through to the bare text, as does a peer who isn't a friend.
    /// </summary>
    private static string InRoom(ChatMessageEntry message, string text) => message.RoomId.RoomType switch
    {
        ChatRoomType.Group when ChatContext.Instance.ChatRooms.GetValueOrDefault(message.RoomId)?.Name.Value is { Length: > 0 } name => $"[{name}] {text}",
        ChatRoomType.Guild => $"[{Term.Chat.GuildTalk.GetTerm()}] {text}",
        ChatRoomType.GuildUnion => $"[{Term.Chat.GuildUnionChatRoom.GetTerm()}] {text}",
        ChatRoomType.Peer when message.IsFriend => $"★{text}",
        _ => text,
    };
}
