using Solvane.Quorin.Areas.Camp.Scenes;
using Solvane.Quorin.Areas.Camp.Scripts.Common;
using Solvane.Quorin.Areas.Menu.Presenters;
using Solvane.Quorin.Areas.Menu.Scripts;
using Solvane.Quorin.Areas.Shared.Presenters;
using Talmet.Quorin.Components.Imprex;

namespace Solvane.Quorin.Areas.Menu.Scenes;

public sealed class GiftBoxSceneArgs() : SolvaneSceneArgsBase(SceneNames.GiftBox);

/// <summary>The gifts that wait for the player, and those they have opened.</summary>
public sealed class GiftBoxScene : CampSceneBase
{
    private readonly ReactiveCollection<GiftBoxItemArgument> pageItems = [];
    private readonly GiftBox giftBox = new();

    [Stored]
    public GiftBoxItemListPresenter BoxItemListPresenter { get; set; } = null!;

    [Stored]
    public GiftBoxPageViewPresenter PageViewPresenter { get; set; } = null!;

    /// <summary>Opens all gifts of the page.</summary>
    [Stored]
    public Button BulkOpenButton { get; set; } = null!;

    /// <summary>Leads from the waiting gifts to the opened ones and back.</summary>
    [Stored]
    public Button ViewChangeButton { get; set; } = null!;

    [Stored]
    public TextElement ViewChangeButtonText { get; set; } = null!;

    /// <summary>Stands where there are no gifts.</summary>
    [Stored]
    public ListEmptyPanelPresenter EmptyPanel { get; set; } = null!;

    public override CampTopLevelScene TopLevelScene => CampTopLevelScene.Keep;

    /// <summary>Shows the gifts of the page in view.</summary>
    public void UpdateBoxItemList()
    {
        pageItems.ReplaceAll([.. giftBox.CurrentPageGifts.Select(gift => new GiftBoxItemArgument(gift, giftBox))]);
        PageViewPresenter.UpdateView();

        var isWaiting = giftBox.ViewType.Value == GiftBoxViewType.Normal;
        EmptyPanel.Show(pageItems.Count == 0);
        EmptyPanel.SetDescription(isWaiting ? "禮物都收好了。\n明天再來看看！" : "還沒有領取過禮物。");
        BulkOpenButton.Show(isWaiting);
        BulkOpenButton.Interactable = giftBox.PagedGiftsResponse!.TotalGiftCount > 0;
        BulkOpenButton.GetComponent<ImprexApplier>()!.SwitchPattern(BulkOpenButton.Interactable ? ImprexPattern.Primary : ImprexPattern.Secondary);
        ViewChangeButtonText.Text = (isWaiting ? Term.Other.LabelRecieved : Term.Other.LabelNotRecieved).GetTerm();
    }

    protected override string GetSceneTitleCore() => Term.SceneTitle.GiftBox.GetTerm();

    protected override void InitializeCore()
    {
        PageViewPresenter.Initialize(giftBox, SceneShared);
        BoxItemListPresenter.Initialize(pageItems, SceneShared);
        giftBox.UpdateListEvent.Subscribe(_ => UpdateBoxItemList()).AddTo(LifetimeDisposables);
        giftBox.ViewType.Skip(1).Subscribe(_ => UpdateBoxItemList()).AddTo(LifetimeDisposables);
        BindClick(BulkOpenButton, () => giftBox.ShowOpened(giftBox.OpenGiftMulti()));
        BindClick(ViewChangeButton, () =>
        {
            giftBox.ChangeViewType();
            return Observable.ReturnUnit();
        });
    }

    /// <summary>Who comes anew sees the waiting gifts, who comes back what they left.</summary>
    protected override IObservable<Unit> ArriveAsync(Arrival arrival)
    {
        // The pages are counted for what the player will see.
        if (arrival == Arrival.Anew)
        {
            giftBox.ViewType.Value = GiftBoxViewType.Normal;
        }

        return giftBox.GetCurrentList(1);
    }

    protected override void Fill(Arrival arrival)
    {
        UpdateBoxItemList();
    }
}
