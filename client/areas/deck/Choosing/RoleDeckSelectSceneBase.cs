using Solvane.Quorin.Areas.Deck.Scripts;

namespace Solvane.Quorin.Areas.Deck.Scenes;

/// <summary>A role's decks, one of which is to fight in battles of some kind.</summary>
public abstract class RoleDeckSelectSceneBase : DeckListSceneBase
{
    /// <summary>The deck that fights now.</summary>
    protected abstract (RoleType Role, int DeckId) Current { get; }

    /// <summary>Lets a deck fight from now on.</summary>
    protected abstract IObservable<Unit> Choose(RoleType role, int deckId);

    protected override string GetSceneTitleCore() => $"{Current.Role.ToTermText()}選擇牌組";

    protected override void InitializeCore()
    {
    }

    protected override void Fill(Arrival arrival)
    {
        ShowDecks(Current.Role, Current);
    }

    protected override IObservable<Unit> Pick(PlayerDeck deck) => Choose(deck.RoleType, deck.DeckId).SelectMany(static _ => NavigationService.Current.NavigateBackAsync()).ToUnit();
}
