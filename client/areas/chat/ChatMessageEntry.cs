using Solvane.Quorin.Data.Quest;
using Solvane.Share.Logics;
using Solvane.Share.Responses.Chat;

namespace Solvane.Quorin.Areas.Chat.Scripts;

/// <summary>A message of a chat room, in words that other screens can show.</summary>
public sealed class ChatMessageEntry(ChatMessageResponse message)
{
    public ChatRoomId RoomId { get; } = new(message.ChatRoomIdX, message.ChatRoomIdY, message.ChatRoomIdType);

    public uint Uid => message.Uid;

    public ChatMessageType Type => message.Type;

    public IChatMessageBodyResponse Body => message.MessageBody;

    public DateTime Timestamp => message.Created;

    public bool IsOwnSide { get; } = message.Uid == ApplicationContext.Current.Uid;

    public bool IsFriend => ChatContext.Instance.IsFriend(Uid);

    /// <summary>Those who have left a room have no name there.</summary>
    public string UserName => !string.IsNullOrEmpty(message.UserName) ? message.UserName : RoomId.RoomType switch
    {
        ChatRoomType.Guild or ChatRoomType.GuildBattle or ChatRoomType.GuildUnion => "脫離成員",
        ChatRoomType.Group => "離開房間成員",
        _ => "",
    };

    private string Words => ((TextMessageBodyResponse)Body).Text;

    /// <summary>Each line holds the id and the name of one player.</summary>
    private string Names => string.Join(", ", Words.Split('\n', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries).Select(static line => line.Split(',')[1]));

    public string GetText() => Type switch
    {
        ChatMessageType.Text or ChatMessageType.EmphaticText or ChatMessageType.Information or ChatMessageType.InformationWithoutTimestamp => Words,
        ChatMessageType.Stamp or ChatMessageType.BotStamp => "已發送貼圖",
        ChatMessageType.Present => Describe(Words.Split(',')),
        ChatMessageType.QuestSet => Describe((QuestSetMessageBodyResponse)Body),
        ChatMessageType.RoomInvited => $"{UserName}{Names}\n已招待",
        ChatMessageType.RoomLeft => $"{Names}離開房間",
        ChatMessageType.RoomIconChanged => $"{UserName}已變更聊天室的圖示",
        ChatMessageType.RoomNameChanged => Words.Split('\n') is [var former, var present, ..] ? $"{UserName}已將聊天室名稱從 {former} 變更至 {present} " : "",
        ChatMessageType.Note => "已發佈投稿",
        ChatMessageType.NotFriend => "非朋友的玩家傳來聊天訊息",
        ChatMessageType.LobbyInvitation => Describe((LobbyInvitationMessageBodyResponse)Body),
        ChatMessageType.ShareNews => Words.Split(',')[0],
        ChatMessageType.LobbyStoryPlaying => $"{UserName}對正在播放劇本",
        ChatMessageType.FriendBattleInvitation => $"{UserName}邀請你到朋友戰鬥",
        ChatMessageType.BotText => ((BotMessageBodyResponse)Body).Text,
        _ => throw new InvalidOperationException($"Nobody knows what a message of type {Type} says."),
    };

    private static string? FindQuest(int questId, QuestDifficulty difficulty) => QuestMasterCache.ByQuestIdAndDifficulty.GetValueOrDefault((questId, difficulty))?.Name;

    private string Describe(string[] receiver) => receiver[0] == $"{Uid}" ? $"{receiver[1]}送的禮物已送達" : $"已送禮給{receiver[1]}";

    private string Describe(LobbyInvitationMessageBodyResponse invitation) =>
        $"{UserName}\n{FindQuest(invitation.QuestId, invitation.Difficulty) ?? "任務"}的參加者已開始募集";

    private string Describe(QuestSetMessageBodyResponse call)
    {
        var quest = FindQuest(call.QuestId, call.Difficulty) ?? throw new InvalidOperationException("指定されたクエスト開始のメッセージが正しくありません: ");
        var difficulty = call.Difficulty switch
        {
            QuestDifficulty.Normal => "普通",
            QuestDifficulty.Hard => "困難",
            _ => "",
        };
        return call.RequestUserId == ApplicationContext.Current.Uid
            ? $"{difficulty} {quest}的參加者已開始募集".TrimStart()
            : $"{UserName}開始募集\n{difficulty}{quest}\n的參加者";
    }
}
