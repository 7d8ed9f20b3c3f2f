using Solvane.Quorin.Areas.Deck.Scenes;
using Solvane.Quorin.Areas.Deck.Scripts;
using Solvane.Quorin.Data.Accessory;
using Solvane.Quorin.Features.UI;

namespace Solvane.Quorin.Areas.Deck.Presenters;

using Solvane.Quorin.Areas.Accessory.Scripts;

/// <summary>A deck's slots, and all that can be done with them.</summary>
public sealed class DeckAccessoryTabPresenter : SolvanePresenterBase<DeckEdit>
{
    private const int WholeRate = 10000;

    private DeckEdit model = null!;

    [Stored]
    public DeckAccessoryGridPresenter AccessoryThumnailRoot { get; set; } = null!;

    [Stored]
    public Button AccessoryDetailButton { get; set; } = null!;

    [Stored]
    public Button RemoveButton { get; set; } = null!;

    [Stored]
    public Button RecommendEditButton { get; set; } = null!;

    [Stored]
    public UIElement RecommendAttention { get; set; } = null!;

    [Stored]
    public UIElement RecommendHiddenTargetArea { get; set; } = null!;

    [Stored]
    public TextElement SubslotAttentionText { get; set; } = null!;

    [Stored]
    public TextElement SubSlotUnlockConditionText { get; set; } = null!;

    private static INavigationService Navigation => NavigationService.Current;

    private PlayerDeck Deck => model.SelectedDeck.Value;

    public override void Initialize(DeckEdit edit, SceneSharedParameters sceneShared)
    {
        model = edit;
        AccessoryThumnailRoot.OnSlotTapped = tile => tile.Model.Value.IsAvailable ? OnSlotAvailableAction(tile) : OnSlotLockedAction(tile);
        AccessoryThumnailRoot.Initialize(edit.SelectedDeck, sceneShared);
        edit.SelectedDeck.Subscribe(ShowDeck).AddTo(LifetimeDisposables);
        AccessoryDetailButton.SubscribeClick(sceneShared.CanUserInput, () => Navigation.NavigateAsync(new DeckAccessoryDetailSceneArgs([.. Deck.DeckAccessories], Deck.Name)))
            .AddTo(LifetimeDisposables);
        RecommendEditButton.SubscribeClick(sceneShared.CanUserInput, () => Navigation.ShowPopupAsync(new DeckAccessoryAutoSetSceneArgs(edit.SelectedDeck))).AddTo(LifetimeDisposables);
        RemoveButton.SubscribeClick(sceneShared.CanUserInput, RemoveAllAsync).AddTo(LifetimeDisposables);
    }

    public DeckAccessoryThumnailPresenter GetThumnailForTutorial()
    {
        var category = AccessoryMasterCache.ByRecipeId[TutorialConstants.RecipeId].First().AccessoryCategory;
        return AccessoryThumnailRoot.Thumbnails.First(tile => tile.Model.Value.AccessoryCategory == category && tile.Model.Value.Position == 1);
    }

    public IObservable<Unit> OnSlotAvailableAction(DeckAccessoryThumnailPresenter thumbnail)
    {
        var slot = thumbnail.Model.Value;
        var hasNoChoice = slot.Accessory is null && !Deck.HasSpareFor(slot) && !model.IsLobbyDeckModifying && !ApplicationContext.Current.Tutorial!.IsAccessoryEditTutorial;
        return hasNoChoice ? Navigation.NavigateAsync(new DeckAccessoryTransitionPopupSceneArgs(slot.AccessoryCategory), keepCurrentScene: true)
            : Deck.IsRecommendDeck ? Navigation.ShowPopupAsync(new DeckRecommendAnnouncePopupSceneArgs())
            : Navigation.NavigateAsync(new DeckAccessorySelectSceneArgs(thumbnail.Model, Deck, model.IsLobbyDeckModifying));
    }

    public IObservable<Unit> OnSlotLockedAction(DeckAccessoryThumnailPresenter thumbnail) => model.IsLobbyDeckModifying
        ? Observable.ReturnUnit()
        : Navigation.NavigateAsync(new DeckAccessoryUnlockSceneArgs(thumbnail.Model.Value, model.SelectedDeck), keepCurrentScene: true);

    /// <summary>The groups of sub-slots after the first group that has a locked slot wait for it.</summary>
    public void SetteingSubSlotUnlockCondition(IEnumerable<DeckAccessory> slots)
    {
        var unfinished = slots.Where(static slot => !slot.IsAvailable).Min(static slot => (int?)slot.SubSlotNo);
        var waiting = AccessoryThumnailRoot.Thumbnails.Where(tile => tile.Model.Value is { IsAvailable: false } slot && slot.SubSlotNo > unfinished).ToList();
        waiting.ForEach(static tile => tile.SettingSubSlotLockedState());
        SubSlotUnlockConditionText.Text = waiting.Count == 0 ? "" : $"解鎖條件：{(unfinished == 0 ? "主欄位" : $"副欄位{unfinished}")}全部解鎖";
    }

    private void ShowDeck(PlayerDeck deck)
    {
        RecommendAttention.Show(deck.IsRecommendDeck);
        RecommendHiddenTargetArea.ShowInPlace(!deck.IsRecommendDeck);
        RemoveButton.Interactable = deck.DeckAccessories.Any(static slot => slot.Accessory is not null);
        SubslotAttentionText.Text = $"※副欄位的效果變成1/{WholeRate / ApplicationContext.Current.User.DeckManager.DeckAccesorySubSlotSpSkillRate}";
        SetteingSubSlotUnlockCondition(deck.DeckAccessories);
    }

    private IObservable<Unit> RemoveAllAsync() => DeckQuestions
        .AskAsync(Term.Deck.AccessoryRemoveAllTitle, Term.Deck.AccessoryRemoveAllBody.GetTermFormat(Deck.Name.ToPlainText().ToEnclosedInColorTag(SolvaneColor.UIFontColor.WarningForLight)))
        .SelectMany(_ => Deck.RemoveAllAccessory())
        .Do(_ => model.UpdateModel());
}
