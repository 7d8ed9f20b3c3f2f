namespace Solvane.Server;

/// <summary>A party of one role. Each role's decks count from 0 without gaps.</summary>
public sealed class Deck
{
    public required RoleType Role { get; init; }

    public required int Id { get; init; }

    public required int JobId { get; set; }

    public required string Name { get; set; }

    /// <summary>The characters' groups, from the first position on; none where nobody stands.</summary>
    public required int?[] Members { get; init; }

    public List<WornAccessory> Accessories { get; set; } = [];
}

/// <summary>An accessory in a slot of a deck.</summary>
public sealed record WornAccessory(AccessoryCategory Slot, int Position, long UserAccessoryId);

internal sealed class DeckBox
{
    /// <summary>By role and id.</summary>
    public List<Deck> Decks { get; set; } = [];

    /// <summary>The deck last chosen for each role.</summary>
    public Dictionary<RoleType, int> DeckIds { get; set; } = [];
}

internal static class PlayerDecks
{
    extension(Player player)
    {
        public List<Deck> Decks => player.Section<DeckBox>().Decks;

        public Dictionary<RoleType, int> DeckIds => player.Section<DeckBox>().DeckIds;

        /// <summary>The deck last chosen for a role.</summary>
        public Deck DeckOf(RoleType role) => player.Decks.First(deck => deck.Role == role && deck.Id == player.DeckIds[role]);
    }
}
