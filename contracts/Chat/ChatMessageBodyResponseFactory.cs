/*
 * Looks up the message type in ChatMessageKind and lets the reader found there parse the raw text.
 * The Parse methods skip the lookup, for callers that already know the type.
 */
using Solvane.Share.Logics;

namespace Solvane.Share.Responses.Chat;

/// <summary>Turns the raw text of a message into its typed body.</summary>
public static class ChatMessageBodyResponseFactory
{
    /// <summary>
    /// A type without a row throws; a row without a reader, such as Note, gives a text body that
    /// holds the raw text, even null.
    /// </summary>
    public static IChatMessageBodyResponse CreateBody(ChatMessageType messageType, string? rawBody) =>
        (ChatMessageKind.Find(messageType) ?? throw new InvalidOperationException($"ChatMessageType: {messageType} は使用できません"))
            .ReadBody?.Invoke(rawBody!) ?? new TextMessageBodyResponse { Text = rawBody! };

    public static LobbyInvitationMessageBodyResponse ParseLobbyInvitationMessageBody(string rawBody) => LobbyInvitationMessageBodyResponse.Read(rawBody);

    public static QuestSetMessageBodyResponse ParseQuestSetMessageBody(string rawBody) => QuestSetMessageBodyResponse.Read(rawBody);

    public static FriendBattleInvitationMessageBodyResponse ParseFriendBattleInvitationMessageBody(string rawBody) => FriendBattleInvitationMessageBodyResponse.Read(rawBody);

    public static BotMessageBodyResponse ParseBotMessageBody(string rawBody) => BotMessageBodyResponse.Read(rawBody);
}
