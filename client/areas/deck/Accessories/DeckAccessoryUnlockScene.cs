using Solvane.Quorin.Areas.Camp.Scenes;
using Solvane.Quorin.Areas.Deck.Presenters;
using Solvane.Quorin.Areas.Deck.Scripts;
using Solvane.Quorin.Features.UI;

namespace Solvane.Quorin.Areas.Deck.Scenes;

public sealed class DeckAccessoryUnlockSceneArgs(DeckAccessory deckAccessory, ReactiveProperty<PlayerDeck> selectedDeck) : PopupSceneArgsBase(SceneNames.DeckAccessoryUnlockScene)
{
    public DeckAccessory DeckAccessory => deckAccessory;

    /// <summary>It holds the deck with the open slot afterwards.</summary>
    public ReactiveProperty<PlayerDeck> SelectedDeck => selectedDeck;
}

/// <summary>What a locked slot asks for, and how far the player is. It answers whether the slot was opened.</summary>
public sealed class DeckAccessoryUnlockScene : ArgumentPopupSceneBase<DeckAccessoryUnlockSceneArgs>
{
    private bool isUnlocked;

    [Stored]
    public UIElement ConditionPanel { get; set; } = null!;

    [Stored]
    public UIElement ResultPanel { get; set; } = null!;

    [Stored]
    public TextElement ConditionTitleText { get; set; } = null!;

    [Stored]
    public TextElement ConditionJudgeText { get; set; } = null!;

    [Stored]
    public PanelBase NormalConditionAndProgressPanel { get; set; } = null!;

    [Stored]
    public DeckAccessoryUnlockConditionAndProgressPresenter UnlockConditionAndProgressPrefab { get; set; } = null!;

    [Stored]
    public UIElement MaterialConditionDescText { get; set; } = null!;

    [Stored]
    public UIElement MaterialPanel { get; set; } = null!;

    [Stored]
    public PanelBase MaterialRootPanel { get; set; } = null!;

    [Stored]
    public DeckAccessoryUnlockMaterialElementPresenter UnlockMaterialElementPrefab { get; set; } = null!;

    [Stored]
    public TextElement ResultText { get; set; } = null!;

    [Stored]
    public DeckAccessoryThumnailPresenter ResultSlot { get; set; } = null!;

    [Stored]
    public Button CancelButton { get; set; } = null!;

    [Stored]
    public Button SubmitButton { get; set; } = null!;

    [Stored]
    public TextElement SubmitButtonText { get; set; } = null!;

    [Stored]
    public Button ResultOKButton { get; set; } = null!;

    private static DeckManager DeckManager => ApplicationContext.Current.User.DeckManager;

    protected override void InitializeCore()
    {
        RegisterAsDefaultCancelButton(CancelButton, () => CloseAsync(isUnlocked));
        BindClick(ResultOKButton, CancelDefault);
        BindClick(SubmitButton, UnlockAsync);
    }

    /// <summary>Who comes back from another screen may have found what was missing.</summary>
    protected override IObservable<Unit> ArriveAsync(Arrival arrival) => arrival == Arrival.Back ? DeckManager.UpdateDeckManager().ToUnit() : base.ArriveAsync(arrival);

    protected override void OnReturn()
    {
        if (!isUnlocked)
        {
            Fill(Args);
        }
    }

    protected override void Fill(DeckAccessoryUnlockSceneArgs args)
    {
        var slot = args.DeckAccessory;
        var info = DeckManager.AccessorySlotUnlockInfos[(slot.AccessoryCategory, slot.Position)];
        var shown = info.Conditions.Where(static condition => condition.IsDisp).ToLookup(static condition => condition.ConditionType == AccessorySlotUnlockConditionType.MaterialDelivery);
        var (asksMaterials, asksMore) = (shown[true].Any(), shown[false].Any());

        ShowResult(false);
        (ConditionTitleText.Text, ResultText.Text) = ($"{slot.SlotName}解鎖", Term.Deck.UnlockResult.GetTermFormat(slot.SlotName));
        NormalConditionAndProgressPanel.Show(asksMore);
        NormalConditionAndProgressPanel.Refill(UnlockConditionAndProgressPrefab, shown[false], (row, condition) => row.Initialize(condition, SceneShared));
        MaterialPanel.Show(asksMaterials);
        MaterialConditionDescText.Show(asksMaterials && !asksMore);
        MaterialRootPanel.Refill(UnlockMaterialElementPrefab, shown[true], (tile, condition) => tile.Initialize((condition.Param1, condition.Param2), SceneShared));
        ConditionJudgeText.Text = info.IsReleasable ? "已達成條件" : "未達成條件".ToEnclosedInColorTag(SolvaneColor.UIFontColor.WarningForLight);
        (SubmitButton.Interactable, SubmitButtonText.Text) = (info.IsReleasable, asksMaterials ? "交付後開放" : "解鎖");
        if (info.IsAvailable)
        {
            // The player has opened the slot on the way, on another screen.
            this.WhenFree(CanUserInput, () => CloseAsync(true)).AddTo(VisitDisposables);
        }
    }

    private IObservable<Unit> UnlockAsync() => Args.DeckAccessory.UnlockAccessorySlot().Select(_ =>
    {
        var opened = Args.DeckAccessory;
        Args.SelectedDeck.Reload();
        ResultSlot.UpdateDisp(Args.SelectedDeck.Value.DeckAccessories.First(slot => (slot.AccessoryCategory, slot.Position) == (opened.AccessoryCategory, opened.Position)));
        ResultSlot.SettingSubSlotLockedState();
        ShowResult(true);
        return Unit.Default;
    });

    private void ShowResult(bool isDone)
    {
        ConditionPanel.Show(!isDone);
        ResultPanel.Show(isUnlocked = isDone);
    }
}
