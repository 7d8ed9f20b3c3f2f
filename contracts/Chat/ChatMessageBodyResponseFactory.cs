using System.Globalization;

namespace Solvane.Share.Responses.Chat;

/// <summary>Turns the raw text of a message into its typed body. Raw texts are items between commas, without escapes.</summary>
public static class ChatMessageBodyResponseFactory
{
    public static IChatMessageBodyResponse CreateBody(ChatMessageType messageType, string? rawBody) => messageType switch
    {
        ChatMessageType.QuestSet => ParseQuestSetMessageBody(rawBody!),
        ChatMessageType.LobbyInvitation => ParseLobbyInvitationMessageBody(rawBody!),
        ChatMessageType.FriendBattleInvitation => ParseFriendBattleInvitationMessageBody(rawBody!),
        ChatMessageType.BotText or ChatMessageType.BotStamp => ParseBotMessageBody(rawBody!),
        ChatMessageType.Text or ChatMessageType.Stamp or ChatMessageType.Present or ChatMessageType.EmphaticText
            or ChatMessageType.RoomInvited or ChatMessageType.RoomLeft or ChatMessageType.RoomIconChanged or ChatMessageType.RoomNameChanged
            or ChatMessageType.Note or ChatMessageType.NotFriend or ChatMessageType.ShareNews or ChatMessageType.LobbyStoryPlaying
            or ChatMessageType.InformationWithoutTimestamp or ChatMessageType.Information => new TextMessageBodyResponse { Text = rawBody! },
        _ => throw new InvalidOperationException($"ChatMessageType: {messageType} は使用できません"),
    };

    public static LobbyInvitationMessageBodyResponse ParseLobbyInvitationMessageBody(string rawBody)
    {
        var items = rawBody.Split(',');
        if (items.Length < 9)
        {
            throw new ArgumentException($"メッセージを正しくパース出来ません、要素数は9以上でなければなりません。 要素数: {items.Length}");
        }

        var isClosed = TryFlag(items, 9) ?? true;
        return new()
        {
            LobbyRoomId = items[0],
            LobbyName = items[1],
            Message = items[2],
            QuestId = Number(items[3]),
            Difficulty = (QuestDifficulty)Number(items[4]),
            PlayerPosition = (PlayerPosition)Number(items[5]),
            RoleLimitation = (CharacterRoleTypes)Number(items[6]),
            IsNotification = Number(items[7]) > 0,
            LobbyPassword = items[8],
            IsClosed = isClosed,
            IsFilled = TryFlag(items, 10) ?? isClosed,
        };
    }

    public static QuestSetMessageBodyResponse ParseQuestSetMessageBody(string rawBody)
    {
        var items = rawBody.Split(',');
        var quest = items[1].Split('.');
        var isClosed = items.Length < 3 || Number(items[2]) > 0;
        return new()
        {
            RequestUserId = Uid(items[0]),
            LobbyRoomId = quest[0],
            QuestId = Number(quest[1]),
            Difficulty = (QuestDifficulty)Number(quest[2]),
            IsClosed = isClosed,
            IsFilled = items.Length < 4 ? isClosed : Number(items[3]) > 0,
        };
    }

    public static FriendBattleInvitationMessageBodyResponse ParseFriendBattleInvitationMessageBody(string rawBody)
    {
        var items = rawBody.Split(',');
        var isClosed = Number(items[2]) > 0;
        return new()
        {
            HostUid = Uid(items[0]),
            InvitationCode = items[1],
            IsClosed = isClosed,
            IsFilled = isClosed,
            PowerLimitationText = items.Length < 4 ? "戦闘力制限が設定されていません" : items[3],
        };
    }

    /// <summary>The text after the bot's id may hold commas.</summary>
    public static BotMessageBodyResponse ParseBotMessageBody(string rawBody)
    {
        var comma = rawBody.IndexOf(',');
        return new() { BotId = Number(rawBody[..comma]), Text = rawBody[(comma + 1)..] };
    }

    private static int Number(string item) => int.Parse(item, NumberStyles.Integer, CultureInfo.InvariantCulture);

    private static uint Uid(string item) => uint.Parse(item, NumberStyles.Integer, CultureInfo.InvariantCulture);

    private static bool? TryFlag(string[] items, int index) =>
        index < items.Length && int.TryParse(items[index], NumberStyles.Integer, CultureInfo.InvariantCulture, out var number) ? number > 0 : null;
}
