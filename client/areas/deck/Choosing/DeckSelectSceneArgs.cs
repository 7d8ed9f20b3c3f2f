namespace Solvane.Quorin.Areas.Deck.Scenes;

/// <summary>For the screen on which the player makes one of a role's decks the current one. It answers with that deck's role and id.</summary>
public sealed class DeckSelectSceneArgs(
    RoleType roleType,
    (RoleType Role, int DeckId) currentDeck,
    Func<(RoleType Role, int DeckId), IObservable<Unit>>? selectedEvent,
    Func<IObservable<Unit>>? cancelEvent,
    RoleType[]? exclusionRoleTypes = null)
    : SceneArgsBase(SceneNames.DeckSelect)
{
    public DeckSelectSceneArgs(RoleType roleType, (RoleType Role, int DeckId) currentDeck, RoleType[]? exclusionRoleTypes = null)
        : this(roleType, currentDeck, null, null, exclusionRoleTypes)
    {
    }

    public RoleType RoleType => roleType;

    public (RoleType Role, int DeckId) CurrentDeck => currentDeck;

    public RoleType[] ExclusionRoleTypes => exclusionRoleTypes ?? [];

    /// <summary>Runs when the picked deck has become the current one.</summary>
    public Func<(RoleType Role, int DeckId), IObservable<Unit>>? SelectedEvent => selectedEvent;

    public Func<IObservable<Unit>>? CancelEvent => cancelEvent;
}
