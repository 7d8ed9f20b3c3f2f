using Solvane.Quorin.Areas.Menu.Presenters;
using Solvane.Quorin.Areas.Menu.Scripts;
using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Quorin.Features.SolvaneObject;

namespace Solvane.Quorin.Areas.Menu.Scenes;

/// <summary>The way to what came out of the gifts opened last.</summary>
public sealed class GiftBoxRecieveItemListSceneArgs(GiftBox giftBox) : PopupSceneArgsBase(SceneNames.GiftBoxRecieveItemList)
{
    public GiftBox GiftBox => giftBox;
}

/// <summary>Shows what came out of gifts: a single thing by itself, more of them by their kinds. Some may not have found room.</summary>
public sealed class GiftBoxRecieveItemListScene : ArgumentPopupSceneBase<GiftBoxRecieveItemListSceneArgs>
{
    private readonly ReactiveProperty<ISolvaneObject?> singleItemObject = new();
    private readonly ReactiveCollection<GiftBoxRecieveItem> multipleItemObject = [];

    [Stored]
    public TextElement HeaderTitle { get; set; } = null!;

    [Stored]
    public UIElement RecieveSingle { get; set; } = null!;

    [Stored]
    public SolvaneObjectIconPresenter SingleItemImage { get; set; } = null!;

    [Stored]
    public TextElement SingleItemName { get; set; } = null!;

    [Stored]
    public UIElement RecieveMulti { get; set; } = null!;

    [Stored]
    public GiftBoxRecieveListPresenter RecieveList { get; set; } = null!;

    [Stored]
    public TextElement WarningLimitOverText { get; set; } = null!;

    [Stored]
    public Button OKButton { get; set; } = null!;

    [Stored]
    public BannersPlacePresenter BannersPlace { get; set; } = null!;

    protected override void InitializeCore()
    {
        SingleItemImage.Initialize(singleItemObject, SceneShared);
        RecieveList.Initialize(multipleItemObject, SceneShared);
        RegisterAsDefaultCancelButton(OKButton);
        BannersPlace.Open(SceneName, SceneShared);
    }

    protected override void Fill(GiftBoxRecieveItemListSceneArgs args)
    {
        var giftBox = args.GiftBox;
        var single = giftBox.RecieveItemSingle;
        Show(single, single?.NameWithNumText);
        RecieveMulti.Show(single is null);
        multipleItemObject.ReplaceAll([.. GiftBoxRecieveItem.CreateGiftBoxReceiveItem(single is null ? giftBox.RecieveItems : [])]);

        var hasAny = single is not null || giftBox.RecieveItems.Count > 0;
        HeaderTitle.Text = (hasAny ? Term.Other.RecieveSuccess : Term.Other.RecieveFailed).GetTerm();
        WarnOfLimit(giftBox);
    }

    private void Show(ISolvaneObject? item, string? name)
    {
        singleItemObject.Value = item;
        SingleItemName.Text = name ?? "";
        RecieveSingle.Show(item is not null);
    }

    /// <summary>Tells how many gifts stayed closed. If the player wanted only one, it shows which.</summary>
    private void WarnOfLimit(GiftBox giftBox)
    {
        var count = giftBox.LastMaxHasNumOverCount;
        WarningLimitOverText.Show(count > 0);
        if (count <= 0)
        {
            return;
        }

        var format = Term.Other.WarningLimitOver;
        if (giftBox.RecieveItems.Count == 0 && giftBox.LastSelectItem is { } wanted)
        {
            Show(wanted, wanted.Name);
            format = Term.Other.WarningLimitOverSingle;
        }

        WarningLimitOverText.Text = format.GetTermFormat(count);
    }
}
