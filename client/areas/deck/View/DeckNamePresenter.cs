/*
 * Shows the selected deck's name in an input field with its luck, and renames the deck from that
 * field. A finished edit goes through RenameAsync, after which the field takes the name that the
 * deck really holds, whether the change went through or not.
 */
using Solvane.Quorin.Areas.Deck.Scripts;
using Solvane.Share.Logics;

namespace Solvane.Quorin.Areas.Deck.Presenters;

public sealed record DeckNamePresenterArgs(ReactiveProperty<PlayerDeck> Deck, bool CanEdit);

/// <summary>A deck's name, which is changed where it stands, and its luck.</summary>
public sealed class DeckNamePresenter : SolvanePresenterBase<DeckNamePresenterArgs>
{
    [Stored]
    private InputField deckNameInputField = null!;

    [Stored]
    private Button deckNameEditButton = null!;

    [Stored]
    public TextElement LuckText { get; set; } = null!;

    public override void Initialize(DeckNamePresenterArgs args, SceneSharedParameters sceneShared)
    {
        (deckNameInputField.CharacterLimit, deckNameInputField.EscapeRestores) = (TextLimits.DeckName, true);
        args.Deck.Subscribe(deck =>
        {
            (deckNameInputField.Text, LuckText.Text) = (deck.Name, $"{deck.TotalLuckNum}");
            // One condition decides both whether the field takes input and whether the edit button
            // is seen.
            deckNameEditButton.Show(deckNameInputField.Interactable = args.CanEdit && !deck.IsRecommendDeck);
        }).AddTo(LifetimeDisposables);
        // An entry of spaces is trimmed to nothing, sends no request and brings the old name back.
        // The focus check spares the text of a player who has begun to type again while the
        // request was running.
        deckNameInputField.OnEndEditAsObservable()
            .SelectMany(text => RenameAsync(args.Deck.Value, text.Trim()))
            .Where(_ => !deckNameInputField.IsFocused)
            .Subscribe(_ => deckNameInputField.Text = args.Deck.Value.Name)
            .AddTo(LifetimeDisposables);
        deckNameEditButton.SubscribeTap(sceneShared.CanUserInput, deckNameInputField.Select).AddTo(LifetimeDisposables);
    }

    /// <summary>Yields also after a failure, of which the server's client has told the player.</summary>
    private static IObservable<Unit> RenameAsync(PlayerDeck deck, string name) =>
        name.Length == 0 ? Observable.ReturnUnit() : deck.UpdateDeckName(name).OrNothing().DefaultIfEmpty();
}
