using Solvane.Quorin.Areas.Deck.Scripts;
using Solvane.Quorin.Features.UI;

namespace Solvane.Quorin.Areas.Deck.Scenes;

public sealed class DeckCopySelectSceneArgs(ReactiveProperty<PlayerDeck> deck) : SceneArgsBase(SceneNames.DeckCopySelect)
{
    /// <summary>What is copied into. It holds the changed deck afterwards.</summary>
    public ReactiveProperty<PlayerDeck> Deck => deck;
}

/// <summary>The other decks of a deck's role, one of which it is to become like.</summary>
public sealed class DeckCopySelectScene : DeckListSceneBase
{
    protected override bool IsCurrentDeckDisabled => true;

    private ReactiveProperty<PlayerDeck> Target => ((DeckCopySelectSceneArgs)RawArg!).Deck;

    public IObservable<Unit> CopyConfirm(PlayerDeck deck) => DeckQuestions
        .AskAsync(
            Term.Deck.CharacterAutoSetCopyDeckTitle,
            $"{Term.Deck.CharacterAutoSetConfirmNoticeCopy.GetTerm()}\n\n{deck.Name.ToPlainText().ToEnclosedInColorTag(SolvaneColor.UIFontColor.Warning)}",
            Term.Deck.DeckCharacterCopy)
        .SelectMany(_ => Target.Value.CopyDeck(deck.DeckId))
        .Do(_ => Target.Reload())
        .SelectMany(static _ => DeckQuestions.CloseWithAsync<DeckCharacterAutoSetSceneArgs>());

    protected override void InitializeCore()
    {
    }

    protected override void Fill(Arrival arrival)
    {
        ShowDecks(Target.Value.RoleType, (Target.Value.RoleType, Target.Value.DeckId));
    }

    protected override IObservable<Unit> Pick(PlayerDeck deck) => CopyConfirm(deck);
}
