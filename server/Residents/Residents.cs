namespace Solvane.Server;

/// <summary>
/// The players whom the computer plays. They are stored as people are and act through the same operations. They move in one by one
/// after the first start, and at once when somebody asks for them.
/// </summary>
internal sealed class Residents(ResidentTables tables, Store store, Players players)
{
    public IReadOnlyList<uint> Uids { get; } = [.. tables.Resident.Select(static row => row.Uid)];

    /// <summary>To read only, in the order of the table. <see cref="Players.Get"/> takes one.</summary>
    public IReadOnlyList<Player> All => [.. Uids.Select(uid => players.Peek(uid)!)];

    /// <summary>Those whom one meets in rooms and battles.</summary>
    public IEnumerable<Player> Present => All.Where(static resident => !resident.IsAway);

    /// <summary>Takes one of them.</summary>
    public Player Any(Random random) => players.Get(random.Pick(Uids));

    /// <summary>Sees to it that a resident is there. Tells whether the id is a resident's.</summary>
    public bool Settle(uint uid)
    {
        if (!tables.ByUid.TryGetValue(uid, out var row))
        {
            return false;
        }

        if (store.Peek<Player>(uid) is null)
        {
            var resident = players.Add(uid, isResident: true);
            (resident.Name, resident.Message, resident.Role) = (row.Name, row.Message, row.Role);
            SetUp(resident);
        }

        return true;
    }

    public void SettleAll()
    {
        foreach (var uid in Uids)
        {
            Settle(uid);
        }
    }

    /// <summary>Adds what the areas of this version haven't given the resident yet.</summary>
    public void SetUp(Player resident)
    {
        players.Equip(resident);
        players.Grow(resident, tables.ByUid[resident.Uid].Rank, isVeteran: false);
        resident.Section<ProfileState>().Feeling = tables.ByUid[resident.Uid].Feeling;
    }
}
