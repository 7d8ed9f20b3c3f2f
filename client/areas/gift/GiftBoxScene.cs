using Solvane.Quorin.Areas.Camp.Scenes;
using Solvane.Quorin.Areas.Camp.Scripts.Common;
using Solvane.Quorin.Areas.Menu.Presenters;
using Solvane.Quorin.Areas.Menu.Scripts;
using Talmet.Quorin.Components.Imprex;

namespace Solvane.Quorin.Areas.Menu.Scenes;

public sealed class GiftBoxSceneArgs() : SolvaneSceneArgsBase(SceneNames.GiftBox);

/// <summary>The gifts that wait for the player, and those they have opened.</summary>
public sealed class GiftBoxScene : CampSceneBase
{
    private readonly ReactiveCollection<GiftBoxItemArgument> pageItems = [];
    private GiftBox giftBox = null!;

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
    public UIElement EmptyPanel { get; set; } = null!;

    public override CampTopLevelScene TopLevelScene => CampTopLevelScene.Keep;

    public override IObservable<Unit> PrepareAsync()
    {
        giftBox = new();
        return giftBox.GetCurrentList(1).SelectMany(_ => base.PrepareAsync());
    }

    /// <summary>Who comes anew sees the waiting gifts, who comes back what they left.</summary>
    public override IObservable<Unit> AdaptAsync(bool stayVisible, NavigationOptions options) => stayVisible
        ? base.AdaptAsync(stayVisible, options)
        : Refresh(isReturn: options.HasFlag(NavigationOptions.NavigateBack)).SelectMany(_ => base.AdaptAsync(stayVisible, options));

    /// <summary>Shows the gifts of the page in view.</summary>
    public void UpdateBoxItemList()
    {
        pageItems.ReplaceAll([.. giftBox.CurrentPageGifts.Select(gift => new GiftBoxItemArgument(gift, giftBox))]);
        PageViewPresenter.UpdateView();
        EmptyPanel.Show(pageItems.Count == 0);

        var isWaiting = giftBox.ViewType.Value == GiftBoxViewType.Normal;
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
        giftBox.ViewType.Subscribe(_ => UpdateBoxItemList()).AddTo(LifetimeDisposables);
        BindClick(BulkOpenButton, () => giftBox.ShowOpened(giftBox.OpenGiftMulti()));
        BindClick(ViewChangeButton, () =>
        {
            giftBox.ChangeViewType();
            return Observable.ReturnUnit();
        });
    }

    private IObservable<Unit> Refresh(bool isReturn)
    {
        // Its pages are counted for what the player will see.
        if (!isReturn)
        {
            giftBox.ViewType.Value = GiftBoxViewType.Normal;
        }

        return giftBox.GetCurrentList(1).Do(giftBox.UpdateListEvent.OnNext);
    }
}
