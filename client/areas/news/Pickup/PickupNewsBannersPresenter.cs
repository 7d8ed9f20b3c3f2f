using Solvane.Quorin.Areas.Camp.Presenters.Common;
using Solvane.Quorin.Areas.News.Scripts;
using Solvane.Quorin.Features.Input;

namespace Solvane.Quorin.Areas.News.Presenters;

/// <summary>Shows one banner at a time. Fingers and time bring the next one in from the side.</summary>
public sealed class PickupNewsBannersPresenter : SolvanePresenterBase<PickupNewsBanners>
{
    private const float SlideTime = 0.2f;

    private bool canChange = true;

    /// <summary>A mark for each banner.</summary>
    [Stored]
    public PagerItemListPresenter Icons { get; set; } = null!;

    [Stored]
    public PickupNewsBannerPresenter Banner { get; set; } = null!;

    /// <summary>Shows the banner that leaves.</summary>
    [Stored]
    public PickupNewsBannerPresenter DummyBanner { get; set; } = null!;

    public PickupNewsBanners Model { get; private set; } = null!;

    public override void Initialize(PickupNewsBanners presenterArgument, SceneSharedParameters sceneShared)
    {
        Model = presenterArgument;
        Icons.Initialize(Model.Banners, sceneShared);
        Banner.Initialize(Model.ActiveModel, sceneShared);
        DummyBanner.Initialize(Model.DummyModel, sceneShared);
        DummyBanner.SceneObject.SetActive(false);
        var swipe = this.GetOrAddComponent<SwipeInput>();
        swipe.OnLeftSwipeAsObservable().Where(_ => canChange).SelectMany(_ => Change(false)).Subscribe().AddTo(LifetimeDisposables);
        swipe.OnRightSwipAsObservable().Where(_ => canChange).SelectMany(_ => Change(true)).Subscribe().AddTo(LifetimeDisposables);
        swipe.OnTapAsObservable().SubscribeWithCondition(sceneShared.CanUserInput, _ => Model.OnClickAsync()).AddTo(LifetimeDisposables);
        Model.HasAnyBanners.SubscribeToShowInPlace(this).AddTo(LifetimeDisposables);
    }

    /// <summary>Lets the banners change by themselves while they can be seen.</summary>
    public void SetAutoBannerChange() => OnEnableChanged()
        .Select(static isSeen => isSeen ? Observable.EveryUpdate() : Observable.Never<long>())
        .Switch()
        .Where(_ => canChange && Model.CheckAutoChengeTime() && Model.ActiveModel.Value is not null)
        .SelectMany(_ => Change(true))
        .Subscribe()
        .AddTo(LifetimeDisposables);

    /// <summary>Slides the banner out and its neighbour in.</summary>
    public IObservable<Unit> Change(bool isNext)
    {
        canChange = false;
        var way = ((RectTransform)Transform).Rect.Width * (isNext ? 1 : -1);
        var (banner, dummy) = (Banner.Transform, DummyBanner.Transform);
        var place = banner.LocalPosition;
        return Observable.Defer(() =>
        {
            DummyBanner.SceneObject.SetActive(true);
            dummy.LocalPosition = place;
            LocalXTween.Add(dummy.SceneObject, SlideTime, place.X - way);
            banner.LocalPosition = place with { X = place.X + way };
            LocalXTween.Add(banner.SceneObject, SlideTime, place.X);
            return isNext ? Model.Next() : Model.Prev();
        }).SelectMany(static _ => Observable.Timer(SlideTime)).Do(_ =>
        {
            DummyBanner.SceneObject.SetActive(false);
            Model.ResetAutoChengeTimeCount();
            canChange = true;
        }).ToUnit();
    }
}

/// <summary>The picture of a banner, or a stand-in for news without one.</summary>
public sealed class PickupNewsBannerPresenter : SolvanePresenterBase<IReadOnlyReactiveProperty<PickupNews?>>
{
    [Stored]
    public ImageElement Image { get; set; } = null!;

    [Stored]
    public Sprite LoadingImage { get; set; } = null!;

    public override void Initialize(IReadOnlyReactiveProperty<PickupNews?> presenterArgument, SceneSharedParameters sceneShared) =>
        presenterArgument.Subscribe(Show).AddTo(LifetimeDisposables);

    private void Show(PickupNews? banner)
    {
        this.ShowInPlace(banner is not null);
        Image.Sprite = banner?.Picture ?? LoadingImage;
    }
}
