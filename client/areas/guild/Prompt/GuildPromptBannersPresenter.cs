using Assets.Scripts.Areas.Shared.Scripts;
using Solvane.Quorin.Areas.Menu.Scenes;
using Solvane.Quorin.Areas.News.Scripts;
using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Quorin.Features.Input;
using Solvane.Share.Responses.Guild;
using Talmet.Quorin.Components.UI.Animation;

namespace Solvane.Quorin.Areas.Guild.Presenters;

/// <summary>Banners that take turns by themselves and on a swipe. A tap opens the help or the news behind one.</summary>
public sealed class GuildPromptBannersPresenter : SolvanePresenterBase<IReadOnlyReactiveProperty<GuildPromptBannerResponse[]>>
{
    private const float AutoChangeSecond = 5;
    private const float SlideDuration = 0.2f;

    private readonly ReactiveProperty<int> count = new(0);
    private (GuildPromptBannerResponse Banner, Texture Picture)[] banners = [];
    private float autoChangeTimeCount;
    private bool canChange = true;

    [Stored]
    public RawImage Banner { get; set; } = null!;

    /// <summary>Shows the banner that slides out.</summary>
    [Stored]
    public RawImage Dummy { get; set; } = null!;

    [Stored]
    public SwipeInput Swipes { get; set; } = null!;

    [Stored]
    public PagingCounterPresenter Dots { get; set; } = null!;

    public int CurrentIndex => Dots.CurrentPagingCounter.Value;

    public override void Initialize(IReadOnlyReactiveProperty<GuildPromptBannerResponse[]> argument, SceneSharedParameters sceneShared)
    {
        Dots.Initialize(count, sceneShared);
        new CompositeDisposable(
            argument.Subscribe(Reset),
            Disposable.Create(DropPictures),
            Swipes.OnLeftSwipeAsObservable().Subscribe(_ => Change(-1)),
            Swipes.OnRightSwipAsObservable().Subscribe(_ => Change(1)),
            Swipes.OnTapAsObservable().Where(_ => canChange && banners.Length > 0).SubscribeWithCondition(sceneShared.CanUserInput, _ => Follow(banners[CurrentIndex].Banner)))
            .AddTo(LifetimeDisposables);
    }

    protected override void OnUpdate()
    {
        if (canChange && (autoChangeTimeCount += Time.DeltaTime) >= AutoChangeSecond)
        {
            Change(1);
        }
    }

    private static IObservable<Unit> Follow(GuildPromptBannerResponse banner) => (banner.LinkCategory, int.TryParse(banner.LinkParam, out var id)) switch
    {
        (BannerLinkCategory.Help, true) => NewsNavigation.OpenAbove(new HelpPopupSceneArgs(id, isContactUs: false)),
        (BannerLinkCategory.News, true) => NewsNavigation.OpenNewsAbove(id),
        _ => Observable.ReturnUnit(),
    };

    private void Reset(GuildPromptBannerResponse[] responses)
    {
        DropPictures();
        banners = Array.ConvertAll(responses, static banner => (banner, BannersPlaceModel.Decode(banner.ImageBytes, "GuildPromptBanner")));
        (count.Value, Dots.CurrentPagingCounter.Value, autoChangeTimeCount) = (banners.Length, 0, 0);
        (Banner.Texture, Dummy.enabled) = (banners.FirstOrDefault().Picture, false);
        this.Show(banners.Length > 0);
    }

    private void DropPictures() => Array.ForEach(banners, static banner => Destroy(banner.Picture));

    private void Change(int step)
    {
        if (!canChange || banners.Length < 2)
        {
            return;
        }

        var (place, way) = (Banner.Transform.LocalPosition, step * Banner.RectTransform.GetWidth());
        Dots.CurrentPagingCounter.Value = (CurrentIndex + step + banners.Length) % banners.Length;
        (canChange, Dummy.enabled, Dummy.Texture, Banner.Texture) = (false, true, Banner.Texture, banners[CurrentIndex].Picture);
        (Dummy.Transform.LocalPosition, Banner.Transform.LocalPosition) = (place, place + new Vector3(way, 0, 0));
        TweenLocalPosition.Add(Dummy.SceneObject, SlideDuration, place.X - way, place.Y, place.Z);
        TweenLocalPosition.Add(Banner.SceneObject, SlideDuration, place.X, place.Y, place.Z).OnCompleteAsObservable()
            .Subscribe(_ => (canChange, Dummy.enabled, autoChangeTimeCount) = (true, false, 0))
            .AddTo(LifetimeDisposables);
    }
}
