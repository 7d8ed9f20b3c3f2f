using Solvane.Quorin.Areas.Camp.Scripts.Common;
using Solvane.Quorin.Areas.Menu.Scenes;
using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Quorin.Areas.Shop.Scripts;
using Solvane.Quorin.Features.AvatarIcon;

namespace Solvane.Quorin.Areas.Camp.Presenters.Common;

/// <summary>Shows who the player is and what they have.</summary>
public sealed class HeaderPresenter : HeaderPresenterBase<Header>
{
    /// <summary>A new portrait takes the place of the old one when it is there.</summary>
    private readonly AvatarIconLocalCache portraits = new();

    [Stored]
    public UserNamePresenter UserNamePresenter { get; set; } = null!;

    [Stored]
    public AvatarIconPresenter AvatarFaceIcon { get; set; } = null!;

    [Stored]
    public ObservableLongPointerDownTrigger Avatar { get; set; } = null!;

    [Stored]
    public TextElement JewelText { get; set; } = null!;

    [Stored]
    public Canvas? JewelCanvas { get; set; }

    [Stored]
    public Button JewelButton { get; set; } = null!;

    [Stored]
    public TextElement PoworText { get; set; } = null!;

    [Stored]
    public HeaderOnlineStatusPresenter OnlineStatusPresenter { get; set; } = null!;

    /// <summary>What the player's portrait shows.</summary>
    public ReactiveProperty<AvatarIconParameter?> AvatarIconParameter { get; } = new();

    protected override Canvas? Neighbour => JewelCanvas;

    public override void Initialize(Header header, SceneSharedParameters sceneShared)
    {
        base.Initialize(header, sceneShared);
        AnimateOn(CommonPartEventSource.ShowHeader, CommonPartEventSource.HideHeader);

        var user = header.User;
        UserNamePresenter.Initialize(user.UserStatusInfo.NameAndRole, sceneShared);
        OnlineStatusPresenter.Initialize(user, sceneShared);
        user.UserStatusInfo.DisplayJobId.CombineLatest(user.UserInfo.AvatarInfo, static (jobId, looks) => new AvatarIconParameter(jobId, looks))
            .Select(parameter => portraits.GetOrCreateAsync(parameter, null).OrNothing().DefaultIfEmpty().Select(_ => parameter))
            .Switch()
            .Subscribe(parameter => AvatarIconParameter.Value = parameter)
            .AddTo(LifetimeDisposables);
        AvatarFaceIcon.AvatarIconCache = portraits.AddTo(LifetimeDisposables);
        AvatarFaceIcon.Initialize(AvatarIconParameter, sceneShared);
        ShowAmount(user.UserJewel.TotalJewel, JewelText, JewelCanvas, GilCanvas);
        user.TotalPowor.SubscribeToText(PoworText, static power => $"戰鬥力 {power}").AddTo(LifetimeDisposables);

        Avatar.SubscribeClickOrLongPointerDown(sceneShared.CanUserInput, static () => ApplicationContext.Current.Tutorial is { IsMainTutorialEnd: true }
            ? NavigationService.Current.NavigateAsync(new UserProfileSceneArgs(ApplicationContext.Current.Uid))
            : Observable.ReturnUnit()).AddTo(LifetimeDisposables);
        JewelButton.SubscribeClick(
            sceneShared.CanUserInput, static () => PaymentShop.ShowSelectAgePopupForJewelShopAsync()).AddTo(LifetimeDisposables);
    }
}

/// <summary>The same in less room.</summary>
public sealed class MiniHeaderPresenter : HeaderPresenterBase<MiniHeader>
{
    public override void Initialize(MiniHeader header, SceneSharedParameters sceneShared)
    {
        base.Initialize(header, sceneShared);
        AnimateOn(CommonPartEventSource.ShowMiniHeader, CommonPartEventSource.HideMiniHeader);
    }
}
