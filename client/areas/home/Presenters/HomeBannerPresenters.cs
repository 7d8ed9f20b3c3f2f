using Assets.Scripts.Areas.Shared.Scripts;
using Solvane.Quorin.Areas.Home.Scripts;
using Solvane.Quorin.Areas.Shared.Presenters;

namespace Solvane.Quorin.Areas.Home.Presenters;

/// <summary>A row of banners of one kind.</summary>
public abstract class HomeBannerListPresenter<T, TPresenter> : SolvaneCollectionPresenterBase<T>
    where TPresenter : SolvanePresenterBase<T>
{
    [Stored]
    public PanelBase ParentPanel { get; set; } = null!;

    [Stored]
    public TPresenter Prefab { get; set; } = null!;

    protected override PanelBase Panel => ParentPanel;

    protected override SceneObject SelectTemplate(T item) => Prefab.SceneObject;
}

public sealed class HomeEventBannersPresenter : HomeBannerListPresenter<HomeEventBannerElement, HomeEventBannerPresenter>;

public sealed class HomeEventClosedBannersPresenter : HomeBannerListPresenter<HomeEventClosedBannerElement, HomeEventClosedBannerPresenter>;

public sealed class HomeSimpleBannersPresenter : HomeBannerListPresenter<BannerPlaceData, HomeSimpleBannerPresenter>;

/// <summary>A banner with a picture of its own. Without the picture there is no banner.</summary>
public abstract class HomePictureBannerPresenter<T> : SolvanePresenterBase<T>
{
    [Stored]
    public ImageElement Image { get; set; } = null!;

    [Stored]
    public Button Button { get; set; } = null!;

    protected void Show(IObservable<Sprite?> picture, Func<IObservable<Unit>> clickAsync, SceneSharedParameters sceneShared)
    {
        picture.SubscribeToImage(Image, invalidateMeasureOnChange: true).AddTo(LifetimeDisposables);
        picture.Select(static sprite => sprite is not null)
            .SubscribeToShow(this)
            .AddTo(LifetimeDisposables);
        Button.SubscribeClick(sceneShared.CanUserInput, clickAsync).AddTo(LifetimeDisposables);
    }
}

public sealed class HomeEventBannerPresenter : HomePictureBannerPresenter<HomeEventBannerElement>
{
    public override void Initialize(HomeEventBannerElement banner, SceneSharedParameters sceneShared) => Show(banner.Image, banner.ClickAsync, sceneShared);
}

public sealed class HomeEventClosedBannerPresenter : HomePictureBannerPresenter<HomeEventClosedBannerElement>
{
    public override void Initialize(HomeEventClosedBannerElement banner, SceneSharedParameters sceneShared) => Show(banner.Image, banner.ClickAsync, sceneShared);
}

public sealed class HomeSimpleBannerPresenter : SolvanePresenterBase<BannerPlaceData>
{
    [Stored]
    public RawImageElement BannerImage { get; set; } = null!;

    [Stored]
    public Button Button { get; set; } = null!;

    public override void Initialize(BannerPlaceData banner, SceneSharedParameters sceneShared)
    {
        BannerImage.Source!.Texture = banner.Texture;
        Button.SubscribeClick(sceneShared.CanUserInput, () => BannersPlacePresenter.GotoNextScene(banner.Response.LinkCategory, banner.Response.LinkParam))
            .AddTo(LifetimeDisposables);
    }
}
