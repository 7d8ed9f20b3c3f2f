using Solvane.Share.Logics;

namespace Solvane.Server;

/// <summary>A room in which players gather for a quest. It outlives their battles.</summary>
internal sealed class PartyRoom : IIndexed
{
    public long Id { get; init; }

    public string Name { get; set; } = "";

    /// <summary>Empty lets everybody in.</summary>
    public string Password { get; set; } = "";

    public QuestKey Quest { get; set; }

    public uint HostUid { get; set; }

    /// <summary>A resident's room has none before somebody comes.</summary>
    public ChatRoomId ChatRoomId { get; set; }

    public bool IsForTutorial { get; init; }

    /// <summary>When it was last shown to everybody. What its battle costs changes with the day.</summary>
    public DateOnly Day { get; set; }

    public List<PartySeat> Seats { get; init; } = [];

    public List<uint> Kicked { get; init; } = [];

    public List<PartyCall> Calls { get; init; } = [];

    /// <summary>The players who sit in it.</summary>
    public IEnumerable<object> Keys => Uids.Cast<object>();

    public IEnumerable<uint> Uids => Seats.Select(static seat => seat.Uid);

    public string RoomId => $"{Id}";

    public bool HasPeople => Seats.Exists(static seat => !seat.IsResident);

    public bool IsFighting => Seats.Exists(static seat => seat.State == LobbyPlayerStatus.InBattle);

    public PartySeat? SeatOf(uint uid) => Seats.Find(seat => seat.Uid == uid);

    /// <summary>From 0, without those of fixed mercenaries.</summary>
    public int[] FreePlaces(BattleQuest quest) =>
        [.. Enumerable.Range(0, BattleQuest.Places).Where(place => QuestParties.FixedAt(quest, place) is null && !Seats.Exists(seat => seat.Place == place))];

    /// <summary>Residents make way for a person, unless they host the room or fight. Places that nobody has to leave come first.</summary>
    public int[] PlacesForPeople(BattleQuest quest) =>
        [.. FreePlaces(quest), .. Seats.Where(seat => seat is { IsResident: true, State: not LobbyPlayerStatus.InBattle } && seat.Uid != HostUid).Select(static seat => seat.Place)];

    public int[] PlacesFor(BattleQuest quest, RoleType role) => Array.FindAll(FreePlaces(quest), place => quest.Allows(place, role));
}

internal sealed class PartySeat
{
    public uint Uid { get; init; }

    public bool IsResident { get; init; }

    /// <summary>From 0.</summary>
    public int Place { get; init; }

    public RoleType Role { get; set; }

    public int DeckId { get; set; }

    public LobbyPlayerStatus State { get; set; }

    public int? ApBoost { get; set; }

    public int? BoostItemId { get; set; }

    /// <summary>Since when a person has neither followed the room nor fought its battle.</summary>
    public DateTimeOffset? MissedSince { get; set; }

    /// <summary>Since when such a person's game has been closed or cut off.</summary>
    public DateTimeOffset? GoneSince { get; set; }

    /// <summary>Their game was started anew since they sat down, and knows nothing of the room.</summary>
    public bool IsForgotten { get; set; }

    public PlayerPosition Position => (PlayerPosition)(Place + 1);
}

/// <summary>A message in the chat that leads to a room, and is kept up with it.</summary>
/// <param name="Position">The place that an invitation offers. Any stands for the announcement of the whole room.</param>
internal sealed record PartyCall(ChatRoomId Chat, uint Sender, PlayerPosition Position, string Text, bool Notifies)
{
    public long MessageId { get; init; }

    public DateTimeOffset Sent { get; init; }

    /// <summary>As it was last sent.</summary>
    public string Body { get; init; } = "";
}
