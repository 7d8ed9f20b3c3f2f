namespace Solvane.Server;

/// <summary>Gives each role its five decks, of which the table describes the chosen one. Decks that a player has stay.</summary>
internal sealed class DeckSetUp(DeckTables tables) : IEquipsPlayers
{
    public const int DecksPerRole = 5;
    public const int RecommendedId = 0;
    public const int FirstOwnId = 1;

    public int Order => HookOrder.Decks;

    public void Equip(Player player)
    {
        foreach (var row in tables.NewPlayerDeck)
        {
            var known = player.Decks.Where(deck => deck.Role == row.Role).Select(static deck => deck.Id).ToArray();
            player.Decks.AddRange(Enumerable.Range(0, DecksPerRole).Except(known).Select(id => DeckOf(row, id)));
            player.DeckIds.TryAdd(row.Role, row.Id);
        }

        player.Decks.Sort(static (one, other) => (one.Role, one.Id).CompareTo((other.Role, other.Id)));
    }

    private static Deck DeckOf(NewPlayerDeckRow row, int id) => new()
    {
        Role = row.Role,
        Id = id,
        JobId = row.JobId,
        Name = id == RecommendedId ? "推薦牌組" : id == row.Id ? row.Name : $"牌組{id}",
        Members = [.. row.Members.Select(static group => group == 0 ? (int?)null : group)],
    };
}
