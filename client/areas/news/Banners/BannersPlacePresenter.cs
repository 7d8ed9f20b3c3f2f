using Assets.Scripts.Areas.Shared.Scripts;
using Solvane.Quorin.Areas.GuildBattleRankingEvent.Scenes;
using Solvane.Quorin.Areas.News.Scripts;
using Solvane.Quorin.Areas.Shared.Scenes;
using Solvane.Quorin.Areas.Title.Presenters;
using Solvane.Quorin.Features.Input;
using Talmet.Quorin.Components.UI.Animation;

namespace Solvane.Quorin.Areas.Shared.Presenters;

/// <summary>What a banner keeps of its picture's size, and what it takes from its place.</summary>
public enum BannerScaling
{
    NoControlScaling,
    FitScaling,
    WidthScaling,
    HeightScaling,
    WidthScalingWithAspectRatio,
    HeightScalingWithAspectRatio,
}

/// <summary>The banners of a screen, one at a time. The player turns them like pages, or they turn by themselves.</summary>
public class BannersPlacePresenter : SolvanePresenterBase<BannersPlaceModel>
{
    private static readonly Logger logger = new(nameof(BannersPlacePresenter));

    private BannerPlaceData[] banners = [];
    private Size area;
    private int index;
    private bool isScrolling;
    private double lastScroll;
    private ToggleSpriteIconsPresenter? pageIcons;

    [Stored]
    public SwipeInput SwipeInput { get; set; } = null!;

    [Stored]
    public RawImageElement BannerImage { get; set; } = null!;

    /// <summary>The banner that leaves, while one does.</summary>
    [Stored]
    public RawImageElement NextBannerImage { get; set; } = null!;

    [Stored]
    public float ScrollDurationTime { get; set; } = 0.25f;

    [Stored]
    public bool EnableAutoScroll { get; set; }

    [Stored]
    public float AutoScrollIntervalTime { get; set; } = 5;

    [Stored]
    public Button? NextScrollButton { get; set; }

    [Stored]
    public Button? BackScrollButton { get; set; }

    /// <summary>The row for the marks that say which banner is shown.</summary>
    [Stored]
    public PanelBase? PageIconParentTransform { get; set; }

    [Stored]
    public ToggleSprite? PageIconToggleSprite { get; set; }

    [Stored]
    public BannerScaling ScalingMode { get; set; }

    /// <summary>Hides the banners for as long as something else wants their place.</summary>
    public ReactiveProperty<bool> DisableShowing { get; } = new(false);

    private BannerPlaceData? Shown => DisableShowing.Value ? null : banners.ElementAtOrDefault(index);

    private UIElement Panel => field ??= GetComponent<UIElement>()!;

    /// <summary>Follows the link of a banner. Gives one value when the player is there.</summary>
    public static IObservable<Unit> GotoNextScene(BannerLinkCategory linkCategory, string linkParam)
    {
        switch (linkCategory)
        {
            case BannerLinkCategory.Gacha:
                return Destinations.Of(NewsNavigationType.GachaTop)();
            case BannerLinkCategory.EventQuest:
                return Destinations.Of(NewsNavigationType.EventTop)();
            case BannerLinkCategory.GuildBattleRankingBattleEvent:
                return GuildBattleRankingEventTopScene.NavigateToGuildBattleRankingEventScene(fromBanner: true);
            case BannerLinkCategory.MyTown:
                return Destinations.Of(NewsNavigationType.MyTown)();
            case BannerLinkCategory.Cooking:
                return Destinations.Of(NewsNavigationType.CookingTop)();
            case BannerLinkCategory.News when int.TryParse(linkParam, out var id):
                return NewsNavigation.OpenNewsAbove(id);
            case BannerLinkCategory.WebBrowser:
                return OutsidePage.OpenAsync(linkParam);
            default:
                return Observable.ReturnUnit();
        }
    }

    public override void Initialize(BannersPlaceModel presenterArgument, SceneSharedParameters sceneShared)
    {
        LayoutScheduler.Instance.Layout(nameof(BannersPlacePresenter));
        area = Panel.RenderSize.Value;
        AddPageIcons(sceneShared);
        Turn(NextScrollButton, 1, sceneShared);
        Turn(BackScrollButton, -1, sceneShared);
        SwipeInput.OnRightSwipAsObservable().Subscribe(_ => Turn(1)).AddTo(LifetimeDisposables);
        SwipeInput.OnLeftSwipeAsObservable().Subscribe(_ => Turn(-1)).AddTo(LifetimeDisposables);
        SwipeInput.OnTapAsObservable().SubscribeWithCondition(sceneShared.CanUserInput, _ => FollowLink()).AddTo(LifetimeDisposables);
        Observable.EveryUpdate().Subscribe(_ => ScrollByItself()).AddTo(LifetimeDisposables);
        DisableShowing.Subscribe(_ => Show()).AddTo(LifetimeDisposables);
        presenterArgument.BannerPlaceDatas.Subscribe(Replace).AddTo(LifetimeDisposables);
    }

    /// <summary>Fetches and shows the banners of a place, by the server's name for it.</summary>
    public void Open(string place, SceneSharedParameters sceneShared)
    {
        var model = new BannersPlaceModel(place).AddTo(LifetimeDisposables);
        Initialize(model, sceneShared);
        model.UpdateBannersPlaceDataAsync().Subscribe(static _ => { }, static error => logger.Exception(error)).AddTo(LifetimeDisposables);
    }

    private void AddPageIcons(SceneSharedParameters sceneShared)
    {
        if (PageIconParentTransform.Alive() is { } row && PageIconToggleSprite.Alive() is { } template)
        {
            pageIcons = row.SceneObject.AddComponent<ToggleSpriteIconsPresenter>();
            (pageIcons.ParentPanel, pageIcons.Template) = (row, template);
            pageIcons.Initialize(Unit.Default, sceneShared);
        }
    }

    private void Turn(Button? button, int step, SceneSharedParameters sceneShared) => button.Alive()?.SubscribeEachClick(sceneShared.CanUserInput, () =>
    {
        Turn(step);
        return Observable.ReturnUnit();
    }).AddTo(LifetimeDisposables);

    private void Replace(BannerPlaceData[]? next)
    {
        if (next is not null)
        {
            (banners, index, lastScroll) = (next, 0, Time.Now);
            pageIcons?.Length.Value = next.Length;
            foreach (var control in new Component?[] { PageIconParentTransform, NextScrollButton, BackScrollButton }.OfType<Component>())
            {
                control.Show(next.Length > 1);
            }

            Show();
        }
    }

    private IObservable<Unit> FollowLink() => Shown is { Response: var banner } ? GotoNextScene(banner.LinkCategory, banner.LinkParam).OrNothing() : Observable.ReturnUnit();

    private void ScrollByItself()
    {
        if (isScrolling)
        {
            lastScroll = Time.Now;
        }
        else if (EnableAutoScroll && Time.Now - lastScroll > AutoScrollIntervalTime)
        {
            lastScroll = Time.Now;
            Turn(1);
        }
    }

    private void Turn(int step)
    {
        if (banners.Length < 2 || isScrolling || DisableShowing.Value)
        {
            return;
        }

        (NextBannerImage.Source!.Texture, NextBannerImage.WidthRatio, NextBannerImage.HeightRatio) =
            (BannerImage.Source!.Texture, BannerImage.WidthRatio, BannerImage.HeightRatio);
        NextBannerImage.Width.Value = BannerImage.Width.Value;
        NextBannerImage.Height.Value = BannerImage.Height.Value;
        NextBannerImage.Visibility.Value = Visibility.Visible;
        index = (index + step + banners.Length) % banners.Length;
        Show();
        Slide(step * BannerImage.WidthRatio);
    }

    /// <param name="way">Where the new banner comes from, beside its place.</param>
    private void Slide(float way)
    {
        isScrolling = true;
        LayoutScheduler.Instance.Layout(nameof(BannersPlacePresenter));
        var (coming, leaving) = (BannerImage.Transform, NextBannerImage.Transform);
        var place = coming.LocalPosition;
        leaving.LocalPosition = place;
        coming.LocalPosition = place with { X = place.X + way };
        TweenLocalPosition.Add(leaving.SceneObject, ScrollDurationTime, place.X - way, place.Y, place.Z);
        TweenLocalPosition.Add(coming.SceneObject, ScrollDurationTime, place.X, place.Y, place.Z).OnCompleteAsObservable().Subscribe(_ =>
        {
            NextBannerImage.Visibility.Value = Visibility.Collapsed;
            isScrolling = false;
        }).AddTo(LifetimeDisposables);
    }

    private void Show()
    {
        var visibility = Shown is null ? Visibility.Collapsed : Visibility.Visible;
        Panel.Visibility.Value = visibility;
        BannerImage.Visibility.Value = visibility;
        if (Shown is not { Texture: var texture })
        {
            NextBannerImage.Visibility.Value = Visibility.Collapsed;
            return;
        }

        var size = SizeOf(texture);
        BannerImage.Source!.Texture = texture;
        (BannerImage.WidthRatio, BannerImage.HeightRatio) = (size.Width, size.Height);
        BannerImage.Width.Value = Panel.Width.Value = Length.FromAbsolute(size.Width);
        BannerImage.Height.Value = Panel.Height.Value = Length.FromAbsolute(size.Height);
        pageIcons?.SelectedIndex.Value = index;
    }

    private Size SizeOf(Texture texture) => ScalingMode switch
    {
        BannerScaling.FitScaling => area,
        BannerScaling.WidthScaling => new(area.Width, texture.Height),
        BannerScaling.HeightScaling => new(texture.Width, area.Height),
        BannerScaling.WidthScalingWithAspectRatio => new(area.Width, area.Width / texture.Width * texture.Height),
        BannerScaling.HeightScalingWithAspectRatio => new(area.Height / texture.Height * texture.Width, area.Height),
        _ => new(texture.Width, texture.Height),
    };
}
