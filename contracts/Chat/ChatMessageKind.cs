using Solvane.Share.Responses.Chat;

namespace Solvane.Share.Logics;

/// <summary>The rows with which a chat's log shows messages.</summary>
public enum ChatMessageView
{
    Line,
    Words,
    Stamp,
    Note,
    LobbyInvitation,
    News,
    FriendBattleInvitation,
}

/// <summary>What a kind of chat message is.</summary>
/// <param name="View">The row that shows it.</param>
/// <param name="ReadBody">Reads the record in which its content travels; without one, its text does.</param>
/// <param name="IsSystemMessage">It tells what has happened in the room. Players can hide such lines.</param>
/// <param name="IsBotMessage">The game's own helper says it.</param>
/// <param name="NamesSender">Its words begin with the sender's name, or need none.</param>
/// <param name="HasTimestamp">The log shows when it was said.</param>
/// <param name="IsAnnounced">A notice tells of it outside its room.</param>
public sealed record ChatMessageKind(
    ChatMessageView View,
    Func<string, IChatMessageBodyResponse>? ReadBody = null,
    bool IsSystemMessage = false,
    bool IsBotMessage = false,
    bool NamesSender = false,
    bool HasTimestamp = true,
    bool IsAnnounced = true)
{
    private static readonly Dictionary<ChatMessageType, ChatMessageKind> all = new()
    {
        [ChatMessageType.Text] = new(ChatMessageView.Words),
        [ChatMessageType.Stamp] = new(ChatMessageView.Stamp),
        [ChatMessageType.Present] = new(ChatMessageView.Line, NamesSender: true),
        [ChatMessageType.EmphaticText] = new(ChatMessageView.Words),
        [ChatMessageType.QuestSet] = new(ChatMessageView.Line, QuestSetMessageBodyResponse.Read, NamesSender: true),
        [ChatMessageType.RoomInvited] = new(ChatMessageView.Line, IsSystemMessage: true),
        [ChatMessageType.RoomLeft] = new(ChatMessageView.Line, IsSystemMessage: true, NamesSender: true),
        [ChatMessageType.RoomIconChanged] = new(ChatMessageView.Line, IsSystemMessage: true, NamesSender: true),
        [ChatMessageType.RoomNameChanged] = new(ChatMessageView.Line, IsSystemMessage: true),
        [ChatMessageType.Note] = new(ChatMessageView.Note),
        [ChatMessageType.NotFriend] = new(ChatMessageView.Line, HasTimestamp: false),
        [ChatMessageType.LobbyInvitation] = new(ChatMessageView.LobbyInvitation, LobbyInvitationMessageBodyResponse.Read, NamesSender: true),
        [ChatMessageType.ShareNews] = new(ChatMessageView.News),
        [ChatMessageType.LobbyStoryPlaying] = new(ChatMessageView.Line, IsSystemMessage: true),
        [ChatMessageType.FriendBattleInvitation] = new(ChatMessageView.FriendBattleInvitation, FriendBattleInvitationMessageBodyResponse.Read, NamesSender: true),
        [ChatMessageType.BotText] = new(ChatMessageView.Words, BotMessageBodyResponse.Read, IsBotMessage: true),
        [ChatMessageType.BotStamp] = new(ChatMessageView.Stamp, BotMessageBodyResponse.Read, IsBotMessage: true),
        [ChatMessageType.InformationWithoutTimestamp] = new(ChatMessageView.Line, IsSystemMessage: true, HasTimestamp: false, IsAnnounced: false),
        [ChatMessageType.Information] = new(ChatMessageView.Line, IsSystemMessage: true, IsAnnounced: false),
    };

    /// <summary>Stands for one that this version of the game doesn't know.</summary>
    public static ChatMessageKind Unknown { get; } = new(ChatMessageView.Line);

    public static ChatMessageKind? Find(ChatMessageType type) => all.GetValueOrDefault(type);
}
