using Solvane.Quorin.Areas.Menu.Presenters;
using Solvane.Quorin.Areas.Menu.Scripts;
using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Quorin.Features.SolvaneObject;

namespace Solvane.Quorin.Areas.Menu.Scenes;

/// <summary>The way to what came out of the gifts opened last.</summary>
public sealed class GiftBoxRecieveItemListSceneArgs : PopupSceneArgsBase
{
    public GiftBoxRecieveItemListSceneArgs(GiftBox giftBox)
        : base(SceneNames.GiftBoxRecieveItemList) => (GiftBox, EnterSoundEffect) = (giftBox, "SE_0403");

    public GiftBox GiftBox { get; }
}

/// <summary>Shows what came out of gifts: a single thing by itself, more of them by their kinds. Some may not have found room.</summary>
public sealed class GiftBoxRecieveItemListScene : SolvanePopupSceneBase
{
    private readonly ReactiveProperty<ISolvaneObject?> singleItemObject = new();
    private readonly ReactiveCollection<GiftBoxRecieveItem> multipleItemObject = [];
    private GiftBox giftBox = null!;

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

    public override IObservable<Unit> PrepareAsync()
    {
        TakeArgs();
        return base.PrepareAsync();
    }

    public override IObservable<Unit> AdaptAsync(bool stayVisible, NavigationOptions options)
    {
        TakeArgs();
        UpdateView();
        return base.AdaptAsync(stayVisible, options);
    }

    public void UpdateView()
    {
        var single = giftBox.RecieveItemSingle;
        Show(single, single?.NameWithNumText);
        RecieveMulti.Show(single is null);
        multipleItemObject.ReplaceAll([.. GiftBoxRecieveItem.CreateGiftBoxReceiveItem(single is null ? giftBox.RecieveItems : [])]);

        var hasAny = single is not null || giftBox.RecieveItems.Count > 0;
        HeaderTitle.Text = (hasAny ? Term.Other.RecieveSuccess : Term.Other.RecieveFailed).GetTerm();
        WarnOfLimit(giftBox.LastMaxHasNumOverCount);
    }

    protected override void InitializeCore()
    {
        SingleItemImage.Initialize(singleItemObject, SceneShared);
        RecieveList.Initialize(multipleItemObject, SceneShared);
        UpdateView();
        RegisterAsDefaultCancelButton(OKButton);
        BannersPlace.Open(SceneName, SceneShared);
    }

    private void TakeArgs() =>
        giftBox = (RawArg as GiftBoxRecieveItemListSceneArgs ?? throw new ArgumentException("There are no opened gifts to show.", nameof(RawArg))).GiftBox;

    private void Show(ISolvaneObject? item, string? name)
    {
        singleItemObject.Value = item;
        SingleItemName.Text = name ?? "";
        RecieveSingle.Show(item is not null);
    }

    /// <summary>Tells how many gifts stayed closed. If the player wanted only one, it shows which.</summary>
    private void WarnOfLimit(int count)
    {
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
