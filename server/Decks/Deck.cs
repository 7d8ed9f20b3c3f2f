namespace Solvane.Server;

/// <summary>A party of one role. Each role's decks count from 0 without gaps.</summary>
public sealed class Deck
{
    public required RoleType Role { get; init; }

    public required int Id { get; init; }

    public required int JobId { get; set; }

    public required string Name { get; set; }

    /// <summary>The characters' groups, from the first position on; none where nobody stands.</summary>
    public required int?[] Members { get; set; }

    public List<WornAccessory> Accessories { get; set; } = [];
}

/// <summary>An accessory in a slot of a deck.</summary>
public sealed record WornAccessory(AccessoryCategory Slot, int Position, long UserAccessoryId);

internal sealed record OpenedSlot(AccessoryCategory Category, int Position);

internal sealed class DeckBox
{
    /// <summary>By role and id.</summary>
    public List<Deck> Decks { get; set; } = [];

    /// <summary>The deck last chosen for each role.</summary>
    public Dictionary<RoleType, int> DeckIds { get; set; } = [];

    /// <summary>The deck that was left last for another, by role. None for roles that were never played.</summary>
    public Dictionary<RoleType, int> PreviousIds { get; set; } = [];

    /// <summary>The decks that fight in the colosseum, where another than the first has been named.</summary>
    public Dictionary<RoleType, int> ColosseumIds { get; set; } = [];

    /// <summary>The same for guild battles.</summary>
    public Dictionary<RoleType, int> GuildBattleIds { get; set; } = [];

    /// <summary>The slots that the player has opened, for all decks.</summary>
    public List<OpenedSlot> OpenedSlots { get; set; } = [];
}

internal static class PlayerDecks
{
    extension(Player player)
    {
        public List<Deck> Decks => player.Section<DeckBox>().Decks;

        public Dictionary<RoleType, int> DeckIds => player.Section<DeckBox>().DeckIds;

        /// <summary>The deck last chosen for a role.</summary>
        public Deck DeckOf(RoleType role) => player.Decks.First(deck => deck.Role == role && deck.Id == player.DeckIds[role]);

        /// <summary>Refuses the call if the player has no such deck.</summary>
        public Deck GetDeck(RoleType role, int id) => player.Decks.Find(deck => deck.Role == role && deck.Id == id) ?? throw Refusal.Because("找不到這個牌組。");

        /// <summary>Refuses the call also for a recommended deck.</summary>
        public Deck GetOwnDeck(RoleType role, int id) => id != DeckSetUp.RecommendedId ? player.GetDeck(role, id) : throw Refusal.Because("推薦牌組不能更改。");

        public int ColosseumDeckId(RoleType role) => player.Section<DeckBox>().ColosseumIds.GetValueOrDefault(role, DeckSetUp.FirstOwnId);

        public int GuildBattleDeckId(RoleType role) => player.Section<DeckBox>().GuildBattleIds.GetValueOrDefault(role, DeckSetUp.FirstOwnId);
    }
}
