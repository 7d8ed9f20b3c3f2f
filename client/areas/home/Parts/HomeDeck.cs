using Solvane.Quorin.Areas.Camp.Scripts.Common;
using Solvane.Quorin.Areas.Deck.Scripts;
using Solvane.Quorin.Areas.Home.Scenes;

namespace Solvane.Quorin.Areas.Home.Scripts;

/// <summary>The party that stands on the home screen, in an order that chance gives it.</summary>
public sealed class HomeDeck : DisposableLogicBase
{
    public ReactiveProperty<int[]> CharacterIds { get; } = new([]);

    /// <summary>One for each character, in the same order.</summary>
    public ReactiveCollection<IPagerItem> FaceIcons { get; } = [];

    /// <summary>The one that stands in front.</summary>
    public ReactiveProperty<int> SelectedIndex { get; } = new(0);

    private static DeckManager Decks => ApplicationContext.Current.User.DeckManager;

    public IObservable<Unit> ResetAsync(HomeMainSceneArgs args, NavigationOptions options)
    {
        return (Decks.ShouldUpdateByServerData ? Decks.UpdateDeckManager().ToUnit() : Observable.ReturnUnit()).Do(_ => Show(Decks.CurrentDeck.Value));
    }

    protected override void Dispose(bool disposing)
    {
        DisposeIcons();
        base.Dispose(disposing);
    }

    /// <summary>The same party keeps its order.</summary>
    private void Show(PlayerDeck deck)
    {
        int[] ids = [.. deck.DeckCharacters.Values.OfType<Character.Scripts.Character>().Select(static character => character.CharacterId).Shuffle()];
        if (ids.Order().SequenceEqual(CharacterIds.Value.Order()))
        {
            return;
        }

        CharacterIds.Value = ids;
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
