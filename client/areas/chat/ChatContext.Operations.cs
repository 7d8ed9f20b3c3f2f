using Solvane.ServiceDefinitions.Api;
using Solvane.Share.Logics;
using Solvane.Share.Responses.Chat;
using Talmet.Core;

namespace Solvane.Quorin.Areas.Chat.Scripts;

/// <remarks>The calls to the server. Without a connection none is made: those with a result end empty, the others at once.</remarks>
public sealed partial class ChatContext
{
    private const int LongestMadeName = 12;

    /// <summary>Gives the message as the server will push it, or with the reason why it wasn't taken.</summary>
    public IObservable<ChatMessageEntry> SendText(ChatRoomId roomId, string? text) =>
        Send(roomId, ChatMessageType.Text, text, api => api.SubmitTextAsync(roomId.X, roomId.Y, roomId.ChatRoomIdType, text!));

    /// <inheritdoc cref="SendText"/>
    public IObservable<ChatMessageEntry> SendEmphaticText(ChatRoomId roomId, string? text) =>
        Send(roomId, ChatMessageType.EmphaticText, text, api => api.SubmitEmphaticTextAsync(roomId.X, roomId.Y, roomId.ChatRoomIdType, text!));

    /// <inheritdoc cref="SendText"/>
    public IObservable<ChatMessageEntry> SendStamp(ChatRoomId roomId, int stampId, bool withShoutIfEnabled) =>
        Send(roomId, ChatMessageType.Stamp, $"{stampId}", api => api.SubmitStampAsync(roomId.X, roomId.Y, roomId.ChatRoomIdType, stampId, withShoutIfEnabled));

    public IObservable<Unit> SendLobbyStoryPlayingMessage(string lobbyRoomId, int questId, QuestDifficulty difficulty) =>
        Tell(api => api.SubmitLobbyStoryPlayingAsync(lobbyRoomId, questId, difficulty));

    /// <summary>Gives whether the server has taken the present.</summary>
    public IObservable<bool> SendPresent(ChatRoomId roomId, uint receiverUid, ObjectCategory objectCategory, int objectId, int num) =>
        Act(api => api.SubmitPresentAsync(roomId.X, roomId.Y, roomId.ChatRoomIdType, receiverUid, objectCategory, objectId, num)).Select(static reply => reply.Value);

    /// <summary>Asks the server unless the room and somebody else in it are known. Gives none for a room that the player isn't in.</summary>
    public IObservable<ChatRoom?> GetRoom(ChatRoomId roomId) => ChatRooms.GetValueOrDefault(roomId) is { } known && known.MembersWithoutSelf.Any()
        ? Observable.Return(known)
        : Ask(api => api.GetRoomStatusesAsync([roomId.X], [roomId.Y], [roomId.ChatRoomIdType], true)).Select(statuses =>
        {
            if (ChatRooms.GetValueOrDefault(roomId) is not { } room)
            {
                return ChatRooms.AddOrUpdate(statuses.First());
            }

            room.Update(statuses.First());
            return room;
        });

    /// <summary>A refusal is shown to the player who founds a group. The hidden room of a party is made by a conversation that deals with refusals itself.</summary>
    /// <param name="name">Without one, the group is named after its first members.</param>
    public IObservable<ChatRoomId> CreateGroup(string? name, int icon, ChatRoomFlags flags, uint[] uids)
    {
        var title = string.IsNullOrEmpty(name) ? $"{JoinNames(uids.Take(2).Select(uid => UserNames[uid]))} ({uids.Length})" : name;
        return (flags.HasFlag(ChatRoomFlags.HiddenInLists) ? Ask(Create) : Act(Create)).Select(static reply => reply.ChatRoomId());

        IObservable<ChatRoomUpdateResponse> Create(IChat api) => api.CreateGroupRoomAsync(title, icon, flags, uids);
    }

    public IObservable<Unit> LeaveGroup(ChatRoomId roomId) => roomId.RoomType == ChatRoomType.Group
        ? Tell(api => api.LeaveRoomAsync(roomId.X, roomId.Y, roomId.ChatRoomIdType).Do(_ => ChatRooms.Remove(roomId)))
        : throw new ArgumentException(nameof(roomId));

    public IObservable<Unit> UpdateRoomStatus(ChatRoomId roomId, string name, int icon, ChatRoomFlags flags) =>
        Tell(api => api.UpdateRoomStatusAsync(roomId.X, roomId.Y, roomId.ChatRoomIdType, name, icon, flags)
            .Do(_ => ChatRooms[roomId].Change(status => (status.Name, status.Icon, status.Flags) = (name, icon, flags))));

    public IObservable<Unit> UpdateQuestJoiningStatus(ChatRoomId roomId, string questRoomId, int questId, QuestDifficulty difficulty) =>
        Tell(api => api.UpdateQuestJoiningStatusAsync(roomId.X, roomId.Y, roomId.ChatRoomIdType, questRoomId, questId, difficulty)
            .Do(_ => ChatRooms[roomId].Change(status => status.QuestRoomId = questRoomId)));

    public IObservable<Unit> SendLobbyInvitation(ChatRoomId roomId, string questRoomId, PlayerPosition playerPosition, string message, bool isNotification) =>
        Tell(api => api.SendLobbyInvitationAsync(roomId, questRoomId, playerPosition, message, isNotification));

    public IObservable<Unit> InviteRoomMembers(ChatRoomId roomId, uint[] uids) => Tell(api => api.SendGroupInviteAsync(roomId, uids));

    public IObservable<Unit> ApproveGroupRoomInvite(ChatRoomId roomId) => Tell(api => api.ApproveGroupInviteAsync(roomId).Do(status => ChatRooms.AddOrUpdate(status)));

    public IObservable<Unit> DeleteGroupRoomInvite(ChatRoomId roomId) => Tell(api => api.DeleteGroupInviteAsync(roomId).Do(_ => ChatRooms.Remove(roomId)));

    public IObservable<Unit> RemoveRoomMembers(ChatRoomId roomId, uint[] uids) => Tell(api => api.RemoveMembersAsync(roomId.X, roomId.Y, uids).Do(_ =>
    {
        var room = ChatRooms[roomId];
        room.Change(status => status.Members = room.Members.Except(uids).ToDictionary(static uid => uid, uid => UserNames[uid]));
    }));

    public IObservable<Unit> UpdateRoomHiddenStatus(bool hide, ChatRoomId[] roomIds) =>
        Tell(api => api.UpdateRoomVisibilityAsync([.. roomIds.Select(static id => id.X)], [.. roomIds.Select(static id => id.Y)], hide).Do(_ =>
        {
            foreach (var id in roomIds)
            {
                if (hide)
                {
                    ChatRooms.HiddenRoomIds.Add(id);
                }
                else
                {
                    ChatRooms.HiddenRoomIds.Remove(id);
                }
            }
        }));

    /// <summary>Asks the server only for those whom the chat doesn't know.</summary>
    public IObservable<Dictionary<uint, string>> GetUserNames(uint[] uids)
    {
        uint[] unknown = [.. uids.Distinct().Where(uid => !Members.ContainsKey(uid))];
        var learning = unknown.Length == 0 ? Observable.ReturnUnit() : Ask(api => api.GetUserSummaryAsync(unknown)).Do(UserNames.Learn).ToUnit();
        return learning.Select(_ => uids.Distinct().ToDictionary(static uid => uid, uid => UserNames[uid]));
    }

    /// <summary>Names a group after its members, as far as they fit.</summary>
    internal static string JoinNames(IEnumerable<string> names) =>
        string.Join(",", names) is var joined && joined.Length > LongestMadeName ? $"{joined.CutTo(LongestMadeName - 1)}..." : joined;

    private IObservable<T> Ask<T>(Func<IChat, IObservable<T>> call) => isDisconnected ? Observable.Empty<T>() : call(Api);

    /// <summary>As <see cref="Ask"/>, for what the player does: a refusal is shown to them, and ends without a value.</summary>
    private IObservable<T> Act<T>(Func<IChat, IObservable<T>> call) => isDisconnected ? Observable.Empty<T>() : call(new SolvaneClient().Chat);

    private IObservable<Unit> Tell<T>(Func<IChat, IObservable<T>> call) => isDisconnected ? Observable.ReturnUnit() : Act(call).ToUnit();

    private IObservable<ChatMessageEntry> Send(ChatRoomId roomId, ChatMessageType type, string? body, Func<IChat, IObservable<ChatMessageSendResponse>> call) =>
        string.IsNullOrEmpty(body) ? Observable.Empty<ChatMessageEntry>() : Act(call).Select(reply => new ChatMessageEntry(
            new ChatMessageResponse
            {
                ChatMessageId = reply.MessageId,
                SequenceId = reply.SequenceId,
                ChatRoomIdX = roomId.X,
                ChatRoomIdY = roomId.Y,
                ChatRoomIdType = roomId.ChatRoomIdType,
                Uid = ApplicationContext.Current.Uid,
                UserName = UserNames[ApplicationContext.Current.Uid],
                Type = type,
                MessageBody = new TextMessageBodyResponse { Text = body },
                Created = SystemClock.Now,
                Flags = ChatMessageFlags.Temporary,
            },
            StampEffectType.None,
            reply.ErrorType));
}
