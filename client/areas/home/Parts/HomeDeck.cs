using Solvane.Quorin.Areas.Camp.Scripts.Common;
using Solvane.Quorin.Areas.Deck.Scripts;
using Solvane.Quorin.Areas.Home.Scenes;

namespace Solvane.Quorin.Areas.Home.Scripts;

/// <summary>The party that stands on the home screen, in an order that chance gives it.</summary>
public sealed class HomeDeck : DisposableLogicBase
{
    private int lastDeckId = -1;

    public ReactiveProperty<int[]> CharacterIds { get; } = new([]);

    /// <summary>One for each character, in the same order.</summary>
    public ReactiveCollection<IPagerItem> FaceIcons { get; } = [];

    /// <summary>The one that stands in front.</summary>
    public ReactiveProperty<int> SelectedIndex { get; } = new(0);

    private static DeckManager Decks => ApplicationContext.Current.User.DeckManager;

    public IObservable<Unit> ResetAsync(HomeMainSceneArgs args, NavigationOptions options)
    {
        if (Decks.ShouldUpdateByServerData)
        {
            return Decks.UpdateDeckManager().Do(_ => Show(Decks.CurrentDeck.Value)).ToUnit();
        }

        var deck = Decks.CurrentDeck.Value;
        if (deck.DeckId != lastDeckId || !IdsOf(deck).Order().SequenceEqual(CharacterIds.Value.Order()))
        {
            Show(deck);
        }

        return Observable.ReturnUnit();
    }

    protected override void Dispose(bool disposing)
    {
        DisposeIcons();
        base.Dispose(disposing);
    }

    private static IEnumerable<int> IdsOf(PlayerDeck deck) => deck.DeckCharacters.Values.OfType<Character.Scripts.Character>().Select(static character => character.CharacterId);

    private void Show(PlayerDeck deck)
    {
        int[] ids = [.. IdsOf(deck).Shuffle()];
        (lastDeckId, CharacterIds.Value) = (deck.DeckId, ids);
        DisposeIcons();
        FaceIcons.Refill(ids.Select((id, place) => new FaceIcon(id, place, SelectedIndex)));
    }

    private void DisposeIcons()
    {
        foreach (var icon in FaceIcons.OfType<FaceIcon>())
        {
            icon.Dispose();
        }
    }
}
