namespace Solvane.Quorin.Areas.Deck.Scenes;

/// <summary>For the screen on which the player makes one of a role's decks the current one.</summary>
public sealed class DeckSelectSceneArgs(
    RoleType roleType,
    (RoleType Role, int DeckId) currentDeck,
    Func<(RoleType Role, int DeckId), IObservable<Unit>>? selectedEvent = null,
    Func<IObservable<Unit>>? cancelEvent = null,
    RoleType[]? exclusionRoleTypes = null)
    : SceneArgsBase(SceneNames.DeckSelect)
{
    public RoleType RoleType { get; set; } = roleType;

    public (RoleType Role, int DeckId) CurrentDeck { get; set; } = currentDeck;

    /// <summary>Runs when the picked deck has become the current one.</summary>
    public Func<(RoleType Role, int DeckId), IObservable<Unit>>? SelectedEvent { get; set; } = selectedEvent;

    public Func<IObservable<Unit>>? CancelEvent { get; set; } = cancelEvent;

    public RoleType[] ExclusionRoleTypes { get; } = exclusionRoleTypes ?? [];
}
