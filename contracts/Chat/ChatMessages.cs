using Solvane.Share.Logics;

namespace Solvane.Share.Responses.Chat;

/// <summary>The typed body of a chat message.</summary>
[Union(0, typeof(TextMessageBodyResponse))]
[Union(1, typeof(LobbyInvitationMessageBodyResponse))]
[Union(2, typeof(QuestSetMessageBodyResponse))]
[Union(3, typeof(FriendBattleInvitationMessageBodyResponse))]
[Union(4, typeof(BattleFeedMessageBodyResponse))]
[Union(5, typeof(GuildBattleFeedMessageBodyResponse))]
[Union(6, typeof(BotMessageBodyResponse))]
public interface IChatMessageBodyResponse
{
}

/// <summary>Body of kind BattleFeed.</summary>
[MessagePackObject]
public class BattleFeedMessageBodyResponse : IChatMessageBodyResponse
{
    [Key(0)]
    public ChatMessageBodyType BodyType => ChatMessageBodyType.BattleFeed;

    /// <summary>Which feat.</summary>
    [Key(1)]
    public GoisuId Type { get; set; }

    /// <summary>Grade of the feat.</summary>
    [Key(2)]
    public GoisuGrade Grade { get; set; }

    /// <summary>Points of the feat.</summary>
    [Key(3)]
    public uint Point { get; set; }

    /// <summary>Battle execution the feat belongs to.</summary>
    [Key(4)]
    public int ExecutionId { get; set; }
}

/// <summary>Body of kind Bot.</summary>
[MessagePackObject]
public class BotMessageBodyResponse : IChatMessageBodyResponse, IChatMessageContent
{
    [Key(0)]
    public ChatMessageBodyType BodyType => ChatMessageBodyType.Bot;

    /// <summary>Id of the bot's ChatBotMasterResponse.</summary>
    [Key(1)]
    public int BotId { get; set; }

    /// <summary>What the bot says.</summary>
    [Key(2)]
    public string Text { get; set; } = null!;

    ChatMessageType IChatMessageContent.MessageType => ChatMessageType.BotText;

    /// <summary>The text after the bot's id may hold commas.</summary>
    public static BotMessageBodyResponse Read(string body)
    {
        var comma = body.IndexOf(',');
        return new() { BotId = ChatItems.Number(body[..comma]), Text = body[(comma + 1)..] };
    }

    public string ToBody() => $"{BotId},{Text}";
}

/// <summary>One message of a chat room.</summary>
[MessagePackObject]
public class ChatMessageResponse : IChatMessageResponse
{
    [Key(0)]
    public long ChatMessageId { get; set; }

    [Key(1)]
    public long ChatRoomIdX { get; set; }

    [Key(2)]
    public long ChatRoomIdY { get; set; }

    [Key(3)]
    public ChatRoomIdType ChatRoomIdType { get; set; }

    /// <summary>User id of the sender.</summary>
    [Key(4)]
    public uint Uid { get; set; }

    /// <summary>Sender's name.</summary>
    [Key(5)]
    public string UserName { get; set; } = null!;

    [Key(6)]
    public ChatMessageType Type { get; set; }

    /// <summary>Kind that selects the format of Body.</summary>
    [Key(7)]
    public ChatMessageType MessageType { get; set; }

    /// <summary>The body as raw text.</summary>
    [Key(8)]
    public string Body { get; set; } = null!;

    [Key(9)]
    public ChatMessageFlags Flags { get; set; }

    /// <summary>When the message was written.</summary>
    [Key(10)]
    public DateTime Created { get; set; }

    /// <summary>The typed body.</summary>
    [Key(11)]
    public IChatMessageBodyResponse MessageBody { get; set; } = null!;

    /// <summary>When the message was last changed.</summary>
    [Key(12)]
    public DateTime Modified { get; set; }

    /// <summary>Position of the message in its room's sequence.</summary>
    [Key(13)]
    public long SequenceId { get; set; }
}

/// <summary>Reply to a sent message.</summary>
[MessagePackObject]
public class ChatMessageSendResponse
{
    /// <summary>Id given to the new message.</summary>
    [Key(0)]
    public long MessageId { get; set; }

    /// <summary>None 0 when the message was accepted, else the refusal.</summary>
    [Key(1)]
    public SendMessageErrorType ErrorType { get; set; }

    /// <summary>Position given to the new message in its room.</summary>
    [Key(2)]
    public long SequenceId { get; set; }
}

[MessagePackObject]
public class ChatRoomRecentEntryResponse : IChatMessageResponse
{
    [Key(0)]
    public long ChatMessageId { get; set; }

    [Key(1)]
    public long ChatRoomIdX { get; set; }

    [Key(2)]
    public long ChatRoomIdY { get; set; }

    [Key(3)]
    public ChatRoomIdType ChatRoomIdType { get; set; }

    /// <summary>User id of the sender.</summary>
    [Key(4)]
    public uint Uid { get; set; }

    /// <summary>Sender's name.</summary>
    [Key(5)]
    public string UserName { get; set; } = null!;

    [Key(6)]
    public ChatMessageType Type { get; set; }

    /// <summary>Kind that selects the format of Body.</summary>
    [Key(7)]
    public ChatMessageType MessageType { get; set; }

    /// <summary>The body as raw text.</summary>
    [Key(8)]
    public string Body { get; set; } = null!;

    [Key(9)]
    public ChatMessageFlags Flags { get; set; }

    /// <summary>When the message was written.</summary>
    [Key(10)]
    public DateTime Created { get; set; }

    [Key(11)]
    public int MessageCount { get; set; }

    /// <summary>Position of the message in its room.</summary>
    [Key(12)]
    public long SequenceId { get; set; }

    /// <summary>Read from the raw text anew each time.</summary>
    [IgnoreMember]
    public IChatMessageBodyResponse MessageBody => ChatMessageBodyResponseFactory.CreateBody(MessageType, Body);
}

/// <summary>Body of kind FriendBattleInvitation.</summary>
[MessagePackObject]
public class FriendBattleInvitationMessageBodyResponse : IChatMessageBodyResponse, IChatMessageContent
{
    [Key(0)]
    public ChatMessageBodyType BodyType => ChatMessageBodyType.FriendBattleInvitation;

    /// <summary>User id of the host of the friend battle.</summary>
    [Key(1)]
    public uint HostUid { get; set; }

    /// <summary>Room code with which the friend battle is joined.</summary>
    [Key(2)]
    public string InvitationCode { get; set; } = null!;

    [Key(3)]
    public bool IsClosed { get; set; }

    /// <summary>The battle is full.</summary>
    [Key(4)]
    public bool IsFilled { get; set; }

    /// <summary>Text of the battle power limit.</summary>
    [Key(5)]
    public string PowerLimitationText { get; set; } = null!;

    ChatMessageType IChatMessageContent.MessageType => ChatMessageType.FriendBattleInvitation;

    public static FriendBattleInvitationMessageBodyResponse Read(string body)
    {
        var items = body.Split(',');
        var isClosed = ChatItems.Number(items[2]) > 0;
        return new()
        {
            HostUid = ChatItems.Uid(items[0]),
            InvitationCode = items[1],
            IsClosed = isClosed,
            IsFilled = isClosed,
            PowerLimitationText = items.Length < 4 ? "戦闘力制限が設定されていません" : items[3],
        };
    }

    /// <summary>A battle that is full has closed.</summary>
    public string ToBody() => $"{HostUid},{InvitationCode},{ChatItems.Flag(IsClosed)},{PowerLimitationText}";
}

/// <summary>Body of kind GuildBattleFeed.</summary>
[MessagePackObject]
public class GuildBattleFeedMessageBodyResponse : IChatMessageBodyResponse
{
    [Key(0)]
    public ChatMessageBodyType BodyType => ChatMessageBodyType.GuildBattleFeed;

    /// <summary>Which feat.</summary>
    [Key(1)]
    public GoisuId Type { get; set; }

    /// <summary>Grade of the feat.</summary>
    [Key(2)]
    public GoisuGrade Grade { get; set; }

    /// <summary>Points of the feat.</summary>
    [Key(3)]
    public uint Point { get; set; }

    /// <summary>Battle execution the feat belongs to.</summary>
    [Key(4)]
    public int ExecutionId { get; set; }

    [Key(5)]
    public ChatRoomIdType Field { get; set; }

    /// <summary>Arguments of the feat's text.</summary>
    [Key(6)]
    public int[] Args { get; set; } = null!;
}

/// <summary>Body of kind LobbyInvitation.</summary>
[MessagePackObject]
public class LobbyInvitationMessageBodyResponse : IChatMessageBodyResponse, IChatMessageContent
{
    [Key(0)]
    public ChatMessageBodyType BodyType => ChatMessageBodyType.LobbyInvitation;

    /// <summary>Id of the quest room.</summary>
    [Key(1)]
    public string LobbyRoomId { get; set; } = null!;

    /// <summary>Name of the quest room.</summary>
    [Key(2)]
    public string LobbyName { get; set; } = null!;

    /// <summary>The inviter's message.</summary>
    [Key(3)]
    public string Message { get; set; } = null!;

    /// <summary>Quest of the room.</summary>
    [Key(4)]
    public int QuestId { get; set; }

    [Key(5)]
    public QuestDifficulty Difficulty { get; set; }

    /// <summary>Position that a player joining through the invitation asks for in the join request.</summary>
    [Key(6)]
    public PlayerPosition PlayerPosition { get; set; }

    /// <summary>Roles allowed to join.</summary>
    [Key(7)]
    public CharacterRoleTypes RoleLimitation { get; set; }

    /// <summary>The room's password, passed on in the join request.</summary>
    [Key(8)]
    public string LobbyPassword { get; set; } = null!;

    [Key(9)]
    public bool IsClosed { get; set; }

    /// <summary>The invitation was sent as a notification.</summary>
    [Key(10)]
    public bool IsNotification { get; set; }

    /// <summary>The room is full.</summary>
    [Key(11)]
    public bool IsFilled { get; set; }

    ChatMessageType IChatMessageContent.MessageType => ChatMessageType.LobbyInvitation;

    public static LobbyInvitationMessageBodyResponse Read(string body)
    {
        var items = body.Split(',');
        if (items.Length < 9)
        {
            throw new ArgumentException($"メッセージを正しくパース出来ません、要素数は9以上でなければなりません。 要素数: {items.Length}");
        }

        var isClosed = ChatItems.TryNumber(items.ElementAtOrDefault(9)) is not <= 0;
        return new()
        {
            LobbyRoomId = items[0],
            LobbyName = items[1],
            Message = items[2],
            QuestId = ChatItems.Number(items[3]),
            Difficulty = (QuestDifficulty)ChatItems.Number(items[4]),
            PlayerPosition = (PlayerPosition)ChatItems.Number(items[5]),
            RoleLimitation = (CharacterRoleTypes)ChatItems.Number(items[6]),
            IsNotification = ChatItems.Number(items[7]) > 0,
            LobbyPassword = items[8],
            IsClosed = isClosed,
            IsFilled = ChatItems.TryNumber(items.ElementAtOrDefault(10)) is { } filled ? filled > 0 : isClosed,
        };
    }

    public string ToBody() => string.Join(
        ',', LobbyRoomId, ChatItems.Fit(LobbyName), ChatItems.Fit(Message), QuestId, (int)Difficulty, (int)PlayerPosition, (int)RoleLimitation,
        ChatItems.Flag(IsNotification), LobbyPassword, ChatItems.Flag(IsClosed), ChatItems.Flag(IsFilled));
}

/// <summary>Body of kind QuestSet.</summary>
[MessagePackObject]
public class QuestSetMessageBodyResponse : IChatMessageBodyResponse, IChatMessageContent
{
    [Key(0)]
    public ChatMessageBodyType BodyType => ChatMessageBodyType.QuestSet;

    /// <summary>User who set the quest.</summary>
    [Key(1)]
    public uint RequestUserId { get; set; }

    [Key(2)]
    public string LobbyRoomId { get; set; } = null!;

    [Key(3)]
    public int QuestId { get; set; }

    [Key(4)]
    public QuestDifficulty Difficulty { get; set; }

    /// <summary>The room is closed.</summary>
    [Key(5)]
    public bool IsClosed { get; set; }

    /// <summary>The room is full.</summary>
    [Key(6)]
    public bool IsFilled { get; set; }

    ChatMessageType IChatMessageContent.MessageType => ChatMessageType.QuestSet;

    public static QuestSetMessageBodyResponse Read(string body)
    {
        var items = body.Split(',');
        var quest = items[1].Split('.');
        var isClosed = items.Length < 3 || ChatItems.Number(items[2]) > 0;
        return new()
        {
            RequestUserId = ChatItems.Uid(items[0]),
            LobbyRoomId = quest[0],
            QuestId = ChatItems.Number(quest[1]),
            Difficulty = (QuestDifficulty)ChatItems.Number(quest[2]),
            IsClosed = isClosed,
            IsFilled = items.Length < 4 ? isClosed : ChatItems.Number(items[3]) > 0,
        };
    }

    public string ToBody() => $"{RequestUserId},{LobbyRoomId}.{QuestId}.{(int)Difficulty},{ChatItems.Flag(IsClosed)},{ChatItems.Flag(IsFilled)}";
}

/// <summary>Body of kind Text.</summary>
[MessagePackObject]
public class TextMessageBodyResponse : IChatMessageBodyResponse
{
    [Key(0)]
    public ChatMessageBodyType BodyType => ChatMessageBodyType.Text;

    [Key(1)]
    public string Text { get; set; } = null!;
}
