/*
 * Turns chat events into toasts and takes toasts down again when their cause is gone. ShowFor
 * makes all the subscriptions and returns them as one disposable. Messages must pass IsWanted
 * first, while friend requests, group invitations and started battles are shown as they come. A
 * message that is over dismisses the notices whose Extra equals it, and joining a guild dismisses
 * the guild invitations.
 */
using Solvane.Quorin.Areas.Camp.Scripts.Common;
using Solvane.Quorin.Areas.Guild.Scripts;
using Solvane.Quorin.Areas.Menu.Scripts;
using Solvane.Quorin.Features.Config;
using Solvane.Share.Logics;
using Solvane.Share.Responses.Chat;
using Talmet.Core;

namespace Solvane.Quorin.Areas.Chat.Scripts;

/// <summary>What the foot of the screen tells of the chat.</summary>
internal static class ChatNotices
{
    private static CampNotificationManager Notices => CampNotificationManager.Current;

    /// <summary>
    /// The caller owns the result: disposing it ends all these subscriptions, and calling this
    /// twice without that would show each toast twice. The functions passed with messages and
    /// friend requests turn true once the notice is pointless: the message is read, or the sender
    /// is a friend or blacklisted by now.
    /// </summary>
    public static IDisposable ShowFor(ChatContext chat) => new CompositeDisposable(
        chat.ObserveMessageReceived().Where(message => IsWanted(chat, message)).Subscribe(message =>
            Notices.ShowToast(NotificationSubCategory.TalkMessageReceived, message.GetText(), message, message.RoomId, () => !IsUnread(chat, message))),
        chat.ObserveMessageReceived().Where(static message => message.IsOver).Subscribe(static message => Notices.DismissAll(notice => message.Equals(notice.Extra))),
        chat.ObserveFriendRequestReceived().Subscribe(request => Notices.ShowToast(
            NotificationSubCategory.FriendRequestReceived,
            Term.Other.CampNotificationFriendRequestReceived.GetTermFormat(request.User.Name.ToPlainText()),
            request,
            null,
            () => chat.Members.IsFriend(request.User.Uid) || BlackList.IsBlackList(request.User.Uid))),
        chat.ObserveTalkGroupInvitationReceived().Subscribe(static invitation => Notices.ShowToast(
            NotificationSubCategory.TalkGroupInvitationReceived,
            Term.Other.CampNotificationTalkGroupInvitationReceived.GetTermFormat(invitation.User.Name.ToPlainText()))),
        chat.ObserveStartedBattleReceived().Subscribe(static battle => Notices.ShowToast(NotificationSubCategory.StartedBattle, battle.Message)),
        // Whoever has a guild now has no use for the invitations of others.
        GuildModel.Instance().IsIndependents.Where(static isAlone => !isAlone).Subscribe(static _ => Notices.DismissAll(NotificationSubCategory.GuildInvitationReceived)));

    /// <summary>
    /// An unknown room gives null, which fails the pattern, so its messages count as read. So do
    /// those of blacklisted senders and unlisted rooms.
    /// </summary>
    private static bool IsUnread(ChatContext chat, ChatMessageEntry message) =>
        !BlackList.IsBlackList(message.Uid) && chat.ChatRooms.GetValueOrDefault(message.RoomId) is { IsListed: true, UnreadCount.Value: > 0 };

    /// <summary>
    /// All conditions must hold, and the player's chosen target comes last. With Friend, a guild
    /// member's message passes in any room that got this far. With Favorite the sender doesn't
    /// matter: the room must be the guild's or a favorite. Messages of the room in focus are left
    /// out, as the player has that one open.
    /// </summary>
    private static bool IsWanted(ChatContext chat, ChatMessageEntry message) =>
        message is { IsOwnSide: false, RoomId.RoomType: not ChatRoomType.GuildBattle }
        && message.RoomId != chat.FocusedChatRoomId.Value
        && message.Kind.IsAnnounced
        && message.Body is not LobbyInvitationMessageBodyResponse { IsNotification: false }
        && SystemSettings.TalkNotificationEnable
        && message.IsNews
        && IsUnread(chat, message)
        && SystemSettings.TalkTarget switch
        {
            ChatNotificationTargetType.Friend => message.IsFriend || message.IsGuildMember,
            ChatNotificationTargetType.Favorite => message.RoomId.RoomType == ChatRoomType.Guild || chat.ChatRooms.IsFavorite(message.RoomId),
            _ => true,
        };
}
