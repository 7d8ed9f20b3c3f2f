/*
 * Pages through the banners in a ring, by arrow, swipe or timer. Each of these ways ends in Turn,
 * which picks the index, fills both images and starts Slide. They share canScroll as a lock: Turn
 * takes it and the timer in Slide gives it back, so a turn asked for during a slide does nothing.
 * Initialize has to come first, because it sets the model that the rest reads.
 */
using Solvane.Quorin.Areas.Shared.Scenes;
using Solvane.Quorin.Areas.Title.Scripts;
using Solvane.Quorin.Features.Input;
using Talmet.Quorin.Components.UI.Animation;

namespace Solvane.Quorin.Areas.Title.Presenters;

/// <summary>Shows one banner at a time. They follow each other by themselves, or as the player pages through them.</summary>
public sealed class MaintenanceBannersPresenter : SolvanePresenterBase<MaintenanceBanners>
{
    private const float SlideSeconds = 0.2f;

    private MaintenanceBanners model = null!;
    private int viewIndex;
    private bool canScroll = true;
    /// <summary>
    /// Set by each turn, also one by hand, which so restarts the interval: after a turn at second
    /// 12, an interval of 5 lets the next automatic one come after second 17.
    /// </summary>
    private double lastUpdateTime;

    [Stored]
    public float AutoScrollIntervalSec { get; set; } = 5;

    [Stored]
    public Button LeftArrowButton { get; set; } = null!;

    [Stored]
    public Button RightArrowButton { get; set; } = null!;

    /// <summary>The area over the banner.</summary>
    [Stored]
    public SwipeInput SwipeInput { get; set; } = null!;

    [Stored]
    public ImagePanel BannerImage { get; set; } = null!;

    /// <summary>Shows the banner that leaves, while one does.</summary>
    [Stored]
    public ImagePanel NextBannerImage { get; set; } = null!;

    [Stored]
    public TextElement BannerMessageText { get; set; } = null!;

    [Stored]
    public ToggleSpriteIconsPresenter PageIcons { get; set; } = null!;

    /// <summary>
    /// Needs at least one banner, as Initialize already reads index 0 through Show. Turn keeps the
    /// index within the list.
    /// </summary>
    private MaintenanceBannerInfo CurrentInfo => model.BannerInfos[viewIndex];

    public override void Initialize(MaintenanceBanners argument, SceneSharedParameters sceneShared)
    {
        model = argument;
        lastUpdateTime = Time.Now;
        PageIcons.Initialize(Unit.Default, sceneShared);
        PageIcons.Length.Value = model.BannerInfos.Count;
        Show();
        NextBannerImage.Visibility.Value = Visibility.Hidden;
        LeftArrowButton.SubscribeEachClick(sceneShared.CanUserInput, BackViewBanner).AddTo(LifetimeDisposables);
        RightArrowButton.SubscribeEachClick(sceneShared.CanUserInput, NextViewBanner).AddTo(LifetimeDisposables);
        SwipeInput.OnLeftSwipeAsObservable().SelectMany(_ => BackViewBanner()).Subscribe().AddTo(LifetimeDisposables);
        SwipeInput.OnRightSwipAsObservable().SelectMany(_ => NextViewBanner()).Subscribe().AddTo(LifetimeDisposables);
        SwipeInput.OnTapAsObservable().SelectMany(_ => OpenBannerUrl()).Subscribe().AddTo(LifetimeDisposables);
        Observable.EveryUpdate()
            .Where(_ => canScroll && Time.Now - lastUpdateTime > AutoScrollIntervalSec)
            .SelectMany(_ => NextViewBanner())
            .Subscribe()
            .AddTo(LifetimeDisposables);
    }

    /// <summary>Yields when the next banner is there.</summary>
    public IObservable<Unit> NextViewBanner() => Turn(1);

    /// <inheritdoc cref="NextViewBanner"/>
    public IObservable<Unit> BackViewBanner() => Turn(-1);

    public IObservable<Unit> OpenBannerUrl() => OutsidePage.OpenAsync(CurrentInfo.LinkUrl);

    private IObservable<Unit> Turn(int step)
    {
        if (!canScroll)
        {
            return Observable.ReturnUnit();
        }

        canScroll = false;
        lastUpdateTime = Time.Now;
        // Has to happen before Show, which overwrites the sprite of the banner that leaves.
        NextBannerImage.Sprite = BannerImage.Sprite;
        // The count is added because % keeps a negative sign in C#. With 3 banners, back from 0
        // gives (0 - 1 + 3) % 3 = 2, and forward from 2 gives 6 % 3 = 0.
        viewIndex = (viewIndex + step + model.BannerInfos.Count) % model.BannerInfos.Count;
        Show();
        // Forward is positive. With a width of 600 and the place at 0, the old banner runs from 0
        // to -600 and the new one from 600 to 0; backward is the mirror image.
        return Slide(step * SceneObject.GetComponent<RectTransform>()!.Rect.Width);
    }

    private void Show()
    {
        BannerImage.Sprite = CurrentInfo.BannerSprite;
        BannerMessageText.Text = CurrentInfo.BannerDescriptionText;
        PageIcons.SelectedIndex.Value = viewIndex;
    }

    /// <param name="start">Where the new banner comes from, beside its place.</param>
    private IObservable<Unit> Slide(float start)
    {
        // This is the resting place only because canScroll keeps turns out while the image is
        // moving.
        var place = BannerImage.Transform.LocalPosition;
        NextBannerImage.Transform.LocalPosition = place;
        NextBannerImage.Visibility.Value = Visibility.Visible;
        TweenLocalPosition.Add(NextBannerImage.SceneObject, SlideSeconds, place.X - start, place.Y, place.Z);
        BannerImage.Transform.LocalPosition = place with { X = place.X + start };
        TweenLocalPosition.Add(BannerImage.SceneObject, SlideSeconds, place.X, place.Y, place.Z);
        return Observable.Timer(SlideSeconds).Do(_ =>
        {
            // Runs only if the returned observable is subscribed to; a caller that drops it leaves
            // canScroll false and the banners standing still.
            NextBannerImage.Visibility.Value = Visibility.Hidden;
            canScroll = true;
        }).ToUnit();
    }
}
