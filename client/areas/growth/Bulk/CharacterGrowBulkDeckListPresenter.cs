/*
 * Shows a role's decks as pages to swipe through and tells which one is in the middle. The same
 * three page presenters are used throughout: after a move or a new list, UpdateInfo works out
 * which deck belongs on the left, in the center and on the right, and pushes it into their Deck
 * properties. SelectedDeck carries the center deck to its subscribers.
 */
using Solvane.Quorin.Areas.Deck.Presenters;
using Solvane.Quorin.Areas.Deck.Scripts;
using Solvane.Quorin.Areas.Shared.Presenters;

namespace Solvane.Quorin.Areas.Character.Presenters.Grow;

public sealed record CharacterGrowBulkDeckPresenterArgs(PlayerDeck Deck, IReactiveProperty<CharacterDisplaySwitchType> DisplayType);

/// <summary>The decks of a role, a page for each.</summary>
public sealed class CharacterGrowBulkDeckListPresenter : HorizontalSwipePanelPresenterBase<CharacterGrowBulkDeckPresenterArgs>
{
    public ReactiveProperty<PlayerDeck> SelectedDeck { get; } = new();

    public CharacterGrowBulkDeckPresenter CurrentPage => (CharacterGrowBulkDeckPresenter)Center;

    /// <summary>
    /// Worked out anew on each read, so the decks fit CurrentIndex after a move.
    /// </summary>
    private (SolvanePresenterBase<CharacterGrowBulkDeckPresenterArgs> Page, CharacterGrowBulkDeckPresenterArgs Args)[] Pages =>
        [(Left, ArgsAt(-1)), (Center, ArgsAt(0)), (Right, ArgsAt(1))];

    public override void Initialize(HorizontalSwipePanelPresenterBaseArg<CharacterGrowBulkDeckPresenterArgs> pages, SceneSharedParameters sceneShared)
    {
        base.Initialize(pages, sceneShared);
        Array.ForEach(Pages, page => page.Page.Initialize(page.Args, sceneShared));
        SelectedDeck.Value = ArgsAt(0).Deck;
    }

    public void ShowPages(HorizontalSwipePanelPresenterBaseArg<CharacterGrowBulkDeckPresenterArgs> pages)
    {
        ResetArgumentList(pages);
        UpdateInfo();
    }

    public void UpdateInfo()
    {
        // The new list can be shorter than the last one, so the index is brought into range before
        // it is used below.
        CurrentIndex.Value = Math.Clamp(CurrentIndex.Value, 0, MaxIndex);
        // Forced, because a plain assignment of an equal deck would tell nobody, and the views
        // have to be redrawn even then.
        SelectedDeck.SetValueAndForceNotify(ArgsAt(0).Deck);
        Array.ForEach(Pages, static page => ((CharacterGrowBulkDeckPresenter)page.Page).Deck.SetValueAndForceNotify(page.Args.Deck));
    }

    protected override void OnAfterMovePrev() => UpdateInfo();

    protected override void OnAfterMoveNext() => UpdateInfo();

    /// <summary>
    /// At either end a neighbour repeats the center: with CurrentIndex and MaxIndex both 4, the
    /// offsets -1, 0 and 1 give 3, 4 and 4. MaxIndex must not be below 0, or Math.Clamp throws.
    /// </summary>
    private CharacterGrowBulkDeckPresenterArgs ArgsAt(int offset) => ArgumentList.Value[Math.Clamp(CurrentIndex.Value + offset, 0, MaxIndex)];
}

public sealed class CharacterGrowBulkDeckPresenter : SolvanePresenterBase<CharacterGrowBulkDeckPresenterArgs>
{
    [Stored]
    public DeckCharacterThumbnailListPresenter DeckCharacterListPresenter { get; set; } = null!;

    [Stored]
    public TextElement DeckNameText { get; set; } = null!;

    [Stored]
    public TextElement LuckText { get; set; } = null!;

    public ReactiveProperty<DeckBase> Deck { get; } = new();

    public override void Initialize(CharacterGrowBulkDeckPresenterArgs args, SceneSharedParameters sceneShared)
    {
        // Set first, because the thumbnails are given the property itself and the subscription
        // below reads the deck's name at once.
        Deck.Value = args.Deck;
        DeckCharacterListPresenter.Initialize(new(Deck, args.DisplayType, CanEdit: false), sceneShared);
        Deck.Subscribe(deck => (DeckNameText.Text, LuckText.Text) = (deck.Name, $"{deck.TotalLuckNum}")).AddTo(LifetimeDisposables);
    }

    /// <summary>
    /// Positions count from 1 but the presenters from 0, so position 1 is found at index 0.
    /// </summary>
    public void UpdateDeckCharacterLevelValue(int deckPosition, int level) =>
        DeckCharacterListPresenter.CharacterPresenters[deckPosition - 1].UpdateCharacterLevelValue(level);
}
