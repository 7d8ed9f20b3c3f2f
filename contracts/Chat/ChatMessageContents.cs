using System.Globalization;

namespace Solvane.Share.Responses.Chat;

/// <summary>What a chat message says. It is stored as text, which each content writes, and reads again.</summary>
public interface IChatMessageContent
{
    ChatMessageType MessageType { get; }

    string ToBody();
}

/// <summary>Words that stand as they are.</summary>
public sealed record PlainMessage(string Text, ChatMessageType MessageType = ChatMessageType.Text) : IChatMessageContent
{
    public string ToBody() => Text;
}

/// <summary>A stamp, or the one that is now the picture of a room.</summary>
public sealed record StampMessage(int StampId, ChatMessageType MessageType = ChatMessageType.Stamp) : IChatMessageContent
{
    public string ToBody() => $"{StampId}";
}

/// <summary>Names players: who has got a present, was invited or has left.</summary>
public sealed record PlayersMessage(ChatMessageType MessageType, params NamedPlayer[] Players) : IChatMessageContent
{
    /// <summary>None unless each line names somebody.</summary>
    public static NamedPlayer[]? Read(string? body) =>
        body?.Split('\n', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries).Select(NamedPlayer.Read).ToArray() is { Length: > 0 } players
            && Array.TrueForAll(players, static player => player is not null) ? Array.ConvertAll(players, static player => player!) : null;

    public string ToBody() => string.Join('\n', Players.Select(static player => $"{player.Uid},{ChatItems.Fit(player.Name)}"));
}

public sealed record NamedPlayer(uint Uid, string Name)
{
    public static NamedPlayer? Read(string line) =>
        line.Split(',') is [var uid, var name, ..] && uint.TryParse(uid, CultureInfo.InvariantCulture, out var id) ? new(id, name) : null;
}

public sealed record RoomNameChangedMessage(string Former, string Present) : IChatMessageContent
{
    public ChatMessageType MessageType => ChatMessageType.RoomNameChanged;

    public static RoomNameChangedMessage? Read(string? body) => body?.Split('\n') is [var former, var present, ..] ? new(former, present) : null;

    public string ToBody() => $"{Former}\n{Present}";
}

/// <summary>Tells of a note on the room's board.</summary>
public sealed record NoteMessage(string Text, int StampId, long TopicId) : IChatMessageContent
{
    public ChatMessageType MessageType => ChatMessageType.Note;

    /// <summary>The note's text may hold commas, so the two ids are read from the end.</summary>
    public static NoteMessage? Read(string? body) =>
        body?.Split(',') is [_, .., var stamp, var topic] items && ChatItems.TryNumber(stamp) is { } stampId && long.TryParse(topic, CultureInfo.InvariantCulture, out var topicId)
            ? new(string.Join(',', items[..^2]), stampId, topicId)
            : null;

    public string ToBody() => $"{Text},{StampId},{TopicId}";
}

/// <summary>An article that somebody has put into a room. Without an id it can't be opened.</summary>
public sealed record NewsMessage(string Title, int? NewsId) : IChatMessageContent
{
    public ChatMessageType MessageType => ChatMessageType.ShareNews;

    public static NewsMessage? Read(string? body) => body?.Split(',') is [var title, .. var rest] ? new(title, ChatItems.TryNumber(rest.FirstOrDefault())) : null;

    public string ToBody() => $"{ChatItems.Fit(Title)},{NewsId}";
}

/// <summary>Says which story a member of a party is watching.</summary>
public sealed record StoryMessage(int QuestId, QuestDifficulty Difficulty) : IChatMessageContent
{
    public ChatMessageType MessageType => ChatMessageType.LobbyStoryPlaying;

    public static StoryMessage? Read(string? body) =>
        body?.Split(',') is [var quest, var difficulty, ..] && ChatItems.TryNumber(quest) is { } questId && ChatItems.TryNumber(difficulty) is { } level
            ? new(questId, (QuestDifficulty)level)
            : null;

    public string ToBody() => $"{QuestId},{(int)Difficulty}";
}
