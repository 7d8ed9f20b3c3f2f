using Solvane.Share.Logics;

namespace Solvane.Server.Battles;

/// <summary>A quest battle at the start of a wave: all that a field is made from, the first time or after the server has been away.</summary>
internal sealed class QuestBattle
{
    public required string Id { get; init; }

    public required QuestKey Quest { get; init; }

    /// <summary>Decides the waves, the drops and the fight.</summary>
    public required int Seed { get; init; }

    public required uint HostUid { get; set; }

    public ChatRoomId ChatRoomId { get; set; }

    public bool AllowsBreakIn { get; init; }

    public bool WaitsForStart { get; init; }

    public string? LobbyRoomId { get; init; }

    public string? LobbyName { get; init; }

    public string? Password { get; init; }

    public uint[] KickedUids { get; init; } = [];

    /// <summary>For a resident's battle, which is under way from the first: the list for which it was made.</summary>
    public QuestStartType ListedAs { get; init; }

    public List<Entrant> Party { get; init; } = [];

    public bool HasPeople => Party.Exists(static entrant => entrant.Fare is not null);

    /// <summary>A resident who will break in.</summary>
    public Entrant? Guest { get; set; }

    /// <summary>Of all who fight in it, or will.</summary>
    public IEnumerable<uint> Uids => Party.Append(Guest).OfType<Entrant>().Select(static entrant => entrant.Uid);

    /// <summary>Whether the people have been greeted, and the wait for the start is over.</summary>
    public bool HasBegun { get; set; }

    /// <summary>Among the waves that come, from 0.</summary>
    public int WaveIndex { get; set; }

    /// <summary>The milliseconds of the time limit that are gone.</summary>
    public int TimeUsed { get; set; }

    public BattleSpeedType Speed { get; set; }

    public List<Defeat> Defeats { get; init; } = [];

    /// <summary>What the person whose record this is has spent since then. They get it back when the wave begins anew.</summary>
    public List<Reward> Potions { get; init; } = [];

    /// <summary>How often bosses have used their great moves in the waves before.</summary>
    public int BossSpecials { get; set; }
}

/// <summary>One of the party: a person, a resident or a mercenary.</summary>
internal sealed class Entrant
{
    public required Loadout Loadout { get; init; }

    /// <summary>From 0.</summary>
    public int Position { get; set; }

    /// <summary>What a person has paid. None for those whom the computer plays.</summary>
    public QuestFare? Fare { get; init; }

    public int DeckId { get; init; }

    /// <summary>Of a player the rank.</summary>
    public int Level { get; init; }

    public int? MercenaryId { get; init; }

    /// <summary>A mercenary whose place nobody can take.</summary>
    public bool IsFixed { get; init; }

    public bool IsAuto { get; set; }

    public int Continues { get; set; }

    public bool HasTalked { get; set; }

    public bool HasStamped { get; set; }

    public Tally Tally { get; init; } = new();

    /// <summary>None before the first wave is over.</summary>
    public Vitals? Vitals { get; set; }

    public uint Uid => Loadout.Uid;
}

internal sealed record Vitals(int Hp, float Mp, int Tp);

/// <summary>An enemy that has fallen, and what it has left.</summary>
internal sealed record Defeat(int EnemyId, int Level, bool IsBoss, Reward[] Drops);
