using Solvane.Quorin.Areas.Camp.Scenes;
using Solvane.Quorin.Areas.Gacha.Presenters;
using Solvane.Quorin.Areas.Gacha.Presenters.GachaTop;
using Solvane.Quorin.Areas.Gacha.Scripts.GachaButton;
using Solvane.Quorin.Areas.Gacha.Scripts.GachaTop;
using Solvane.Quorin.Data.Character;
using Solvane.Share.Responses.Gacha;

namespace Solvane.Quorin.Areas.Gacha.Scenes;

public sealed class GachaDetailSceneArgs : SolvaneSceneArgsBase
{
    private GachaDetailSceneArgs(GachaOffer offer)
        : base(SceneNames.GachaDetail) => Offer = offer;

    public GachaOffer Offer { get; set; }

    /// <summary>A gacha that is offered as soon as the screen is there.</summary>
    public int? GachaId { get; set; }

    /// <summary>A lottery that is still to be opened.</summary>
    public GachaUnreadLotteryOmakeResponse? UnreadResult { get; set; }

    public static GachaDetailSceneArgs Create(
        GachaDrawSelectResponse gachaDrawSelect,
        GachaPlace gachaPlace,
        GachaDrawSelectKeyResponse noticesResponse,
        GachaGroupUserInfo gachaGroupUserInfo,
        int? gachaId = null,
        GachaUnreadLotteryOmakeResponse? unreadResult = null) =>
        new(new(GachaSceneType.GachaDetail, gachaDrawSelect, noticesResponse, gachaGroupUserInfo, gachaPlace)) { GachaId = gachaId, UnreadResult = unreadResult };
}

/// <summary>All about one selection: its featured characters, its rates and its small print.</summary>
public sealed class GachaDetailScene : GachaSceneBase
{
    private readonly ReactiveCollection<string> notices = [];
    private readonly SerialDisposable bannerLoad = new();
    private GachaButtons buttons = null!;

    [Stored]
    public TextElement GachaTitle { get; set; } = null!;

    [Stored]
    public ImageElement Banner { get; set; } = null!;

    [Stored]
    public GachaButtonsPresenter Buttons { get; set; } = null!;

    /// <summary>Shown if a gacha of the selection is paid with them.</summary>
    [Stored]
    public UIElement FriendPointPanel { get; set; } = null!;

    [Stored]
    public TextElement FriendPoint { get; set; } = null!;

    [Stored]
    public PanelBase PickupGroups { get; set; } = null!;

    [Stored]
    public GachaPickupCardRankGroupPresenter PickupGroupPrefab { get; set; } = null!;

    [Stored]
    public PanelBase RatesPanel { get; set; } = null!;

    [Stored]
    public GachaRankRatePresenter RatePrefab { get; set; } = null!;

    [Stored]
    public TextElement NoticeTitle { get; set; } = null!;

    [Stored]
    public NoticeCollectionPresenter Notices { get; set; } = null!;

    [Stored]
    public Button DrawDetailButton { get; set; } = null!;

    [Stored]
    public TextElement DrawDetailListButtonText { get; set; } = null!;

    [Stored]
    public ScrollViewer ScrollViewer { get; set; } = null!;

    [Stored]
    public Button BackButton { get; set; } = null!;

    protected override SceneArgsBase WayOut => new GachaTopSceneArgs();

    private GachaDetailSceneArgs Args => RawArg as GachaDetailSceneArgs ?? throw new ArgumentNullException("args");

    public override void OnReady(NavigationOptions options)
    {
        base.OnReady(options);
        var (lottery, offer) = (Args.UnreadResult, buttons.FirstOrDefault(button => button.DrawGachaOfPaymentType.GachaId == Args.GachaId));
        (Args.UnreadResult, Args.GachaId) = (null, null);
        this.WhenFree(CanUserInput, () => GachaTop.LotteryOmakePopup(lottery).SelectMany(_ => offer?.DrawGacha() ?? Observable.ReturnUnit())).AddTo(ActiveTimeDisposables);
    }

    protected override void InitializeCore()
    {
        bannerLoad.AddTo(LifetimeDisposables);
        Notices.Initialize(notices, SceneShared);
        ApplicationContext.Current.User.UserStatusInfo.FriendPoint.Select(static points => $"{points}").SubscribeToText(FriendPoint).AddTo(LifetimeDisposables);
        this.WhenDayBegins(CanUserInput, () => RenewOfferAsync().Do(_ => ShowSelection())).AddTo(LifetimeDisposables);
        BindClick(BackButton, () => GlobalBack(GlobalBackType.TitleBar));
        BindClick(DrawDetailButton, () => NavigationService.Current.ShowPopupAsync(new GachaDrawDetailListSceneArgs(Args.Offer.Selection.DrawDetailLists)));
    }

    /// <summary>Who comes back from the jewel shop may have more to pay with.</summary>
    protected override void Fill(Arrival arrival)
    {
        ShowSelection();

        if (arrival == Arrival.Anew)
        {
            ScrollViewer.ResetScrollPosition();
        }
    }

    /// <summary>Limits and prices begin anew each day. A selection that has ended stays as it was.</summary>
    private IObservable<Unit> RenewOfferAsync() => new SolvaneClient().Gacha.GetCurrentOpenGachaAsync().Do(reply =>
    {
        var shown = Args.Offer;
        if (Array.Find(reply.CurrentOpenGacha, open => (open.GachaGroupId, open.SelectId) == (shown.Selection.GachaGroupId, shown.Selection.SelectId)) is { } selection)
        {
            Args.Offer = shown with { Selection = selection, UserInfo = new(selection.DrawCountByGachaId) };
        }
    }).ToUnit();

    private void ShowSelection()
    {
        var selection = Args.Offer.Selection;
        GachaTitle.Text = selection.Name;
        bannerLoad.Disposable = selection.GachaDetailBanner.LoadSpriteAsync().SubscribeToImage(Banner, true);
        Buttons.Initialize(buttons = new(Args.Offer), SceneShared);
        FriendPointPanel.Show(Args.Offer.CostsFriendPoints);
        notices.ReplaceAll(Args.Offer.Notices.Notices);
        DrawDetailListButtonText.Text = new GachaDrawDetailListSceneArgs(selection.DrawDetailLists).Title;

        var pickups = selection.PickupCharacters.OrderBy(static pickup => pickup.OrderIndex)
            .GroupBy(static pickup => CharacterMasterCache.ByCharacterId[pickup.CharacterId].Rank)
            .OrderByDescending(static group => group.Key);
        PickupGroups.Refill(PickupGroupPrefab, pickups, (view, group) => view.Initialize(group, SceneShared));

        var rates = selection.DrawRanks.Where(static rate => rate.Value > 0).OrderByDescending(static rate => rate.Key).ToArray();
        RatesPanel.Refill(RatePrefab, rates, static (view, rate) => view.ShowRate(rate.Key, rate.Value));
        RatesPanel.Show(rates.Length > 0);
        NoticeTitle.Text = rates.Length > 0 ? "轉蛋提供比例" : "注意事項";
    }
}
