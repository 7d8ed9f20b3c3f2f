using Solvane.Quorin.Data.Chat;
using Solvane.Quorin.Data.Quest;
using Solvane.Quorin.Features.AvatarIcon;
using Solvane.Share.Logics;
using Solvane.Share.Responses.Chat;

namespace Solvane.Quorin.Areas.Chat.Scripts;

/// <summary>A message of a chat room as screens show it. Two are the same if their ids are.</summary>
public sealed partial class ChatMessageEntry : DisposableLogicBase, IEquatable<ChatMessageEntry>
{
    /// <summary>Stands for a message that makes no sense to this version of the game.</summary>
    public const string UnreadableText = "無法顯示這則訊息";

    private readonly string userName;

    public ChatMessageEntry(
        IChatMessageResponse message, StampEffectType stampEffectType = StampEffectType.None, SendMessageErrorType sendMessageErrorType = SendMessageErrorType.None)
    {
        (MessageId, SequenceId, RoomId, Uid) = (message.ChatMessageId, message.SequenceId, message.ChatRoomId(), message.Uid);
        (Type, Body, Flags, Timestamp) = (message.Type, message.MessageBody, message.Flags, message.Created);
        (StampEffectType, SendMessageErrorType) = (stampEffectType, sendMessageErrorType);
        userName = message.UserName ?? ChatContext.Instance.UserNames[Uid];
        IsOwnSide = Uid == ApplicationContext.Current.Uid;
    }

    /// <summary>A line that the server knows nothing of.</summary>
    public ChatMessageEntry(long messageId, ChatRoomId roomId, uint uid, ChatMessageType messageType, string body, DateTime timeStamp)
        : this(new ChatMessageResponse
        {
            ChatMessageId = messageId,
            ChatRoomIdX = roomId.X,
            ChatRoomIdY = roomId.Y,
            ChatRoomIdType = roomId.ChatRoomIdType,
            Uid = uid,
            Type = messageType,
            MessageBody = new TextMessageBodyResponse { Text = body },
            Created = timeStamp,
        })
    {
    }

    public long? MessageId { get; }

    /// <summary>Counts the messages of the room; 0 for lines that the server knows nothing of.</summary>
    public long SequenceId { get; }

    public ChatRoomId RoomId { get; }

    public uint Uid { get; }

    public ChatMessageType Type { get; }

    public IChatMessageBodyResponse? Body { get; }

    public ChatMessageFlags Flags { get; }

    public DateTime Timestamp { get; }

    public bool IsOwnSide { get; }

    public SendMessageErrorType SendMessageErrorType { get; }

    public StampEffectType StampEffectType { get; set; }

    /// <summary>Whether it was the latest of its room when it came, and came for the first time.</summary>
    public bool IsNews { get; set; }

    /// <summary>It was shouted on another field of the same guild battle.</summary>
    public bool IsEmphaticButOtherField { get; set; }

    /// <summary>Whose list holds it.</summary>
    public ChatRoomClient? ChatRoomClient { get; set; }

    public Color? CustomColor => Type == ChatMessageType.InformationWithoutTimestamp ? new Color(0, 1, 1) : null;

    public ChatMessageKind Kind => ChatMessageKind.Find(Type) ?? ChatMessageKind.Unknown;

    public bool IsBotMessage => Kind.IsBotMessage;

    public bool IsSystemMessage => Kind.IsSystemMessage;

    /// <summary>It called for players who aren't wanted any more.</summary>
    public bool IsOver => Body
        is QuestSetMessageBodyResponse { IsClosed: true } or QuestSetMessageBodyResponse { IsFilled: true }
        or LobbyInvitationMessageBodyResponse { IsClosed: true } or LobbyInvitationMessageBodyResponse { IsFilled: true }
        or FriendBattleInvitationMessageBodyResponse { IsClosed: true } or FriendBattleInvitationMessageBodyResponse { IsFilled: true };

    public bool IsFriend => ChatContext.Instance.Members.IsFriend(Uid);

    public bool IsGuildMember => ChatContext.Instance.Members.IsGuildMember(Uid);

    /// <summary>Those who have left a room have no name there.</summary>
    public string UserName => IsBotMessage ? Bot?.Name ?? "" : userName.Length > 0 ? userName : RoomId.RoomType switch
    {
        ChatRoomType.Guild or ChatRoomType.GuildBattle or ChatRoomType.GuildUnion => "脫離成員",
        ChatRoomType.Group => "離開房間成員",
        _ => "",
    };

    /// <summary>The body as it was written, for the kinds that have no record of their own.</summary>
    public string? RawText => Body switch
    {
        TextMessageBodyResponse text => text.Text,
        BotMessageBodyResponse bot => bot.Text,
        _ => null,
    };

    private ChatBotMasterResponse? Bot => Body is BotMessageBodyResponse bot ? ChatBotMasterCache.ById.GetValueOrDefault(bot.BotId) : null;

    public string GetText() => Type switch
    {
        ChatMessageType.Text or ChatMessageType.EmphaticText or ChatMessageType.BotText
            or ChatMessageType.Information or ChatMessageType.InformationWithoutTimestamp => RawText,
        ChatMessageType.Stamp or ChatMessageType.BotStamp => "已發送貼圖",
        ChatMessageType.Present when PlayersMessage.Read(RawText) is [var receiver, ..] => receiver.Uid == Uid ? $"{receiver.Name}送的禮物已送達" : $"已送禮給{receiver.Name}",
        ChatMessageType.QuestSet when Body is QuestSetMessageBodyResponse call => Describe(call),
        ChatMessageType.RoomInvited when PlayersMessage.Read(RawText) is { } guests => $"{UserName}邀請了{Join(guests)}",
        ChatMessageType.RoomLeft when PlayersMessage.Read(RawText) is { } leavers => $"{Join(leavers)}離開房間",
        ChatMessageType.RoomIconChanged => $"{UserName}已變更聊天室的圖示",
        ChatMessageType.RoomNameChanged when RoomNameChangedMessage.Read(RawText) is { } name => $"{UserName}已將聊天室名稱從 {name.Former} 變更至 {name.Present} ",
        ChatMessageType.Note => "已發佈投稿",
        ChatMessageType.NotFriend => "對方目前不是你的好友",
        ChatMessageType.LobbyInvitation when Body is LobbyInvitationMessageBodyResponse invitation =>
            $"{UserName}\n{FindQuest(invitation.QuestId, invitation.Difficulty) ?? "任務"}的參加者已開始募集",
        ChatMessageType.ShareNews => NewsMessage.Read(RawText)?.Title,
        ChatMessageType.LobbyStoryPlaying when StoryMessage.Read(RawText) is { } shown => DescribeStory((shown.QuestId, shown.Difficulty)),
        ChatMessageType.FriendBattleInvitation => $"{UserName}邀請你到朋友戰鬥",
        _ => null,
    } ?? UnreadableText;

    /// <summary>The text on one line.</summary>
    public string GetLine() => GetText().Replace("\n", "", StringComparison.Ordinal);

    /// <summary>No more of the line than fits.</summary>
    public string GetShortText(int length, string ending = "...") => GetLine() is var text && text.Length > length ? text.CutTo(length) + ending : text;

    public AvatarIconParameter? GetAvatarIconParameter() => !IsBotMessage
        ? ChatContext.Instance.Members[Uid].GetAvatarIconParameter()
        : Bot is { } bot ? new(0, new() { UniqueAvatarAsset = bot.Asset }) : null;

    public string ToDetailedString() => $"msg:{MessageId}@{Timestamp:HH:mm:ss} room:{RoomId} <uid:{Uid} {UserName}> [{Type}] {Body}";

    public bool Equals(ChatMessageEntry? other) => other is not null && other.MessageId == MessageId;

    public override bool Equals(object? other) => Equals(other as ChatMessageEntry);

    public override int GetHashCode() => MessageId.GetHashCode();

    private static string? FindQuest(int questId, QuestDifficulty difficulty) => QuestMasterCache.ByQuestIdAndDifficulty.GetValueOrDefault((questId, difficulty))?.Name;

    private static string? Describe(QuestSetMessageBodyResponse call)
    {
        if (FindQuest(call.QuestId, call.Difficulty) is not { } quest)
        {
            return null;
        }

        var difficulty = call.Difficulty switch
        {
            QuestDifficulty.Normal => "普通",
            QuestDifficulty.Hard => "困難",
            _ => "",
        };
        var wanted = $"{difficulty} {quest}".TrimStart();
        var caller = ChatContext.Instance.UserNames.TryGetValue(call.RequestUserId, out var name) ? name : $"{call.RequestUserId}";
        return call.RequestUserId == ApplicationContext.Current.Uid
            ? $"{wanted}的參加者已開始募集"
            : $"{caller}開始募集\n{difficulty}{quest}\n的參加者";
    }

    private static string Join(NamedPlayer[] players) => string.Join(", ", players.Select(static player => player.Name));

    private string DescribeStory((int QuestId, QuestDifficulty Difficulty) key) =>
        QuestMasterCache.StoryQuestMasterByQuestIdAndDifficulty.TryGetValue(key, out var story) ? $"{UserName}正在看故事\n「{story.Name}」"
            : QuestMasterCache.MovieQuestMasterByQuestIdAndDifficulty.TryGetValue(key, out var movie) ? $"{UserName}正在看影片\n「{movie.Name}」"
            : $"{UserName}正在看故事";
}
