using Solvane.Share.Logics;

namespace Solvane.Server;

/// <summary>A room of the chat. Its messages are in the <see cref="TalkLog"/> of the same id.</summary>
internal sealed class TalkRoom : IIndexed
{
    public required long Id { get; init; }

    public required ChatRoomId RoomId { get; init; }

    public string Name { get; set; } = "";

    /// <summary>A stamp.</summary>
    public int Icon { get; set; }

    /// <summary>Who has made a group. 0 for a room that follows from something else, and for groups from before this was kept.</summary>
    public uint Founder { get; init; }

    /// <summary>It serves one lobby or battle, and stands in no list that players see.</summary>
    public bool IsHidden { get; init; }

    public List<TalkMember> Members { get; init; } = [];

    public List<uint> Invited { get; init; } = [];

    /// <summary>Who didn't want to come.</summary>
    public HashSet<uint> Declined { get; init; } = [];

    /// <summary>The lobbies that were announced here and still have a seat.</summary>
    public List<string> LobbyRoomIds { get; init; } = [];

    public TalkLine? Last { get; set; }

    public DateTimeOffset LastActive { get; set; }

    /// <summary>Its own id, its founder, and the players who are in it or invited.</summary>
    public IEnumerable<object> Keys => [RoomId, FoundedBy(Founder), .. Uids.Concat(Invited).Cast<object>()];

    public int MessageCount => Last?.Sequence ?? 0;

    public ChatRoomType Type => RoomId.RoomType;

    public IEnumerable<uint> Uids => Members.Select(static member => member.Uid);

    /// <summary>The key of a player's groups, in which the player needn't be any more.</summary>
    public static object FoundedBy(uint uid) => (nameof(Founder), uid);

    public TalkMember? MemberOf(uint uid) => Members.Find(member => member.Uid == uid);

    public bool Has(uint uid) => MemberOf(uid) is not null;
}

internal sealed class TalkMember
{
    public required uint Uid { get; init; }

    public int ReadCount { get; set; }

    /// <summary>The member has no more use for the room, and isn't told of it at the next start.</summary>
    public bool IsDone { get; set; }
}

/// <summary>The latest messages of a room, the oldest first.</summary>
internal sealed class TalkLog : IDocument
{
    public const int Capacity = 200;

    public required long Id { get; init; }

    public List<TalkLine> Lines { get; init; } = [];
}

/// <param name="Id">Rises across all rooms.</param>
/// <param name="Sequence">Counts within the room, from 1.</param>
/// <param name="Uid">0 for a bot.</param>
/// <param name="Name">The sender's at the time.</param>
/// <param name="Type">Decides how the body is read.</param>
/// <param name="Body">The raw text.</param>
/// <param name="Created">When it was said.</param>
/// <param name="Modified">When it was last changed.</param>
internal sealed record TalkLine(long Id, int Sequence, uint Uid, string Name, ChatMessageType Type, string Body, DateTimeOffset Created, DateTimeOffset Modified);

/// <summary>What a player has arranged in the chat.</summary>
internal sealed class TalkChoices
{
    public List<ChatRoomId> Favorites { get; set; } = [];

    /// <summary>None until the player changes the first one.</summary>
    public PalettePlace[]? Palette { get; set; }
}

internal sealed record PalettePlace(int Page, int Order, int StampId);

/// <summary>Something was said in a room, by a person, a resident or a bot.</summary>
internal sealed record MessagePosted(ChatRoomId Room, TalkLine Line);
