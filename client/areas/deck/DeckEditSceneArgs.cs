namespace Solvane.Quorin.Areas.Deck.Scenes;

public enum DeckTabType
{
    Character,
    Job,
    Accessory,
}

public sealed class DeckEditSceneArgs(DeckTabType initialTab = DeckTabType.Character) : SceneArgsBase(SceneNames.DeckEdit)
{
    public DeckEditSceneArgs((RoleType RoleType, int DeckId) initialDeck, DeckTabType initialTab)
        : this(initialTab) => InitialDeck = initialDeck;

    /// <summary>Without one the player's current deck is opened.</summary>
    public (RoleType RoleType, int DeckId)? InitialDeck { get; }

    /// <summary>The tab that opens. Who comes back finds the one that they left.</summary>
    public DeckTabType InitialTab { get; set; } = initialTab;
}
