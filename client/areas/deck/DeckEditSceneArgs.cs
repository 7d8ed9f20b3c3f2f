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

    public DeckTabType InitialTab => initialTab;
}
