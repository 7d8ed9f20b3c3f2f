using Solvane.Quorin.Areas.Deck.Scripts;
using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Quorin.Features.AvatarIcon;

namespace Solvane.Quorin.Areas.Deck.Presenters;

/// <param name="SelectingDeck">The role that the list shows, and its deck that is in use, if one is.</param>
public sealed record DeckSelectDeckPresenterArgs(PlayerDeck Deck, IReadOnlyReactiveProperty<(RoleType Role, int? DeckId)> SelectingDeck, bool IsCurrentDeckDisabled);

/// <summary>A deck in a list of decks.</summary>
public sealed class DeckSelectDeckPresenter : SolvanePresenterBase<DeckSelectDeckPresenterArgs>
{
    [Stored]
    private DeckCharacterThumbnailMicroListPresenter deckCharacterListPresenter = null!;

    [Stored]
    private TextElement deckNameText = null!;

    [Stored]
    private TextElement jobNameText = null!;

    [Stored]
    private AvatarIconPresenter jobImage = null!;

    [Stored]
    private TextElement totalPowerText = null!;

    [Stored]
    private TextElement luckText = null!;

    [Stored]
    private UIElement colosseumDeckIcon = null!;

    [Stored]
    private UIElement guildBattleDeckIcon = null!;

    [Stored]
    private UIElement selectedEffect = null!;

    [Stored]
    private UIElement currentTag = null!;

    [Stored]
    private UIElement previousTag = null!;

    [Stored]
    public Button SelectButton { get; set; } = null!;

    public ReactiveProperty<PlayerDeck> Model { get; } = new();

    public override void Initialize(DeckSelectDeckPresenterArgs args, SceneSharedParameters sceneShared)
    {
        var user = ApplicationContext.Current.User;
        Model.Value = args.Deck;
        deckCharacterListPresenter.Initialize(Model, sceneShared);
        jobImage.Initialize(Model.Select(StandardAvatarOf).ToReadOnlyReactiveProperty().AddTo(LifetimeDisposables), sceneShared);
        Model.Subscribe(ShowDeck).AddTo(LifetimeDisposables);
        Model.CombineLatest(args.SelectingDeck, static (deck, selecting) => (deck, selecting.DeckId)).Subscribe(state =>
        {
            var isCurrent = state.DeckId == state.deck.DeckId;
            selectedEffect.Show(isCurrent);
            currentTag.Show(isCurrent);
            previousTag.Show(state.DeckId is null && user.DeckManager.PreviousDeckIds.GetValueOrDefault(state.deck.RoleType) == state.deck.DeckId);
            SelectButton.Interactable = !(isCurrent && args.IsCurrentDeckDisabled);
        }).AddTo(LifetimeDisposables);
    }

    /// <summary>Somebody of the player's sex in the clothes of the deck's job. The avatar's other parts are the default ones.</summary>
    private static AvatarIconParameter StandardAvatarOf(PlayerDeck deck) =>
        new(deck.Job.JobId, new() { AvatarSex = ApplicationContext.Current.User.UserInfo.AvatarInfo.Value.AvatarSex == CharacterSex.Female ? CharacterSex.Female : CharacterSex.Male });

    private void ShowDeck(PlayerDeck deck)
    {
        (deckNameText.Text, jobNameText.Text) = (deck.Name.ToPlainText(), deck.Job.JobName);
        (totalPowerText.Text, luckText.Text) = ($"{deck.TotalParameter}", $"{deck.TotalLuckNum}");
        colosseumDeckIcon.Show(deck.IsColosseumDeck);
        guildBattleDeckIcon.Show(deck.IsGuildBattleDeck);
    }
}
