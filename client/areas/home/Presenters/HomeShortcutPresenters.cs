using Solvane.Quorin.Areas.Home.Scripts;
using Solvane.Quorin.Features.Effect;
using Solvane.Quorin.Features.Home;

namespace Solvane.Quorin.Areas.Home.Presenters;

public sealed class HomeNewsPresenter : SolvanePresenterBase<HomeNews>
{
    [Stored]
    public Button Button { get; set; } = null!;

    [Stored]
    public TextElement Count { get; set; } = null!;

    [Stored]
    public UIElement Badge { get; set; } = null!;

    public override void Initialize(HomeNews news, SceneSharedParameters sceneShared)
    {
        var unread = ApplicationContext.Current.NewsUnreadCount;
        unread.SubscribeToText(Count).AddTo(LifetimeDisposables);
        unread.Select(static count => count != 0).SubscribeToShowInPlace(Badge).AddTo(LifetimeDisposables);
        Button.SubscribeClick(sceneShared.CanUserInput, news.NavigateAsync).AddTo(LifetimeDisposables);
    }
}

public sealed class HomeMoviePresenter : SolvanePresenterBase<(HomeNews News, HomeMovie Movie)>
{
    [Stored]
    public Button Button { get; set; } = null!;

    [Stored]
    public UIElement Badge { get; set; } = null!;

    public override void Initialize((HomeNews News, HomeMovie Movie) parts, SceneSharedParameters sceneShared)
    {
        parts.News.HasUnreceivedMovie.SubscribeToShowInPlace(Badge).AddTo(LifetimeDisposables);
        Button.SubscribeClick(sceneShared.CanUserInput, parts.Movie.NavigateAsync).AddTo(LifetimeDisposables);
    }
}

/// <summary>Only there while a gift waits.</summary>
public sealed class HomeGiftPresenter : SolvanePresenterBase<HomeGift>
{
    [Stored]
    public Button Button { get; set; } = null!;

    [Stored]
    public TextElement Count { get; set; } = null!;

    public override void Initialize(HomeGift gift, SceneSharedParameters sceneShared)
    {
        gift.UnopenedCount.SubscribeToText(Count).AddTo(LifetimeDisposables);
        gift.UnopenedCount.Select(static count => count != 0)
            .SubscribeToShow(this)
            .AddTo(LifetimeDisposables);
        Button.SubscribeClick(sceneShared.CanUserInput, gift.NavigateAsync).AddTo(LifetimeDisposables);
    }
}

/// <summary>Only there while the player has sold something, and knows what the market is.</summary>
public sealed class HomeBazaarPresenter : SolvanePresenterBase<HomeBazaar>
{
    [Stored]
    public PanelBase ParentPanel { get; set; } = null!;

    [Stored]
    public Button Button { get; set; } = null!;

    [Stored]
    public TextElement Count { get; set; } = null!;

    public override void Initialize(HomeBazaar bazaar, SceneSharedParameters sceneShared)
    {
        bazaar.ViewCount.SubscribeToText(Count).AddTo(LifetimeDisposables);
        bazaar.ViewCount.Select(static count => count > 0 && ApplicationContext.Current.Tutorial is { IsAccessoryTutorialEnd: true })
            .SubscribeToShow(ParentPanel)
            .AddTo(LifetimeDisposables);
        Button.SubscribeClick(sceneShared.CanUserInput, bazaar.NavigateAsync).AddTo(LifetimeDisposables);
    }
}

public sealed class HomeMissionPresenter : SolvanePresenterBase<HomeMission>
{
    [Stored]
    public Button Button { get; set; } = null!;

    [Stored]
    public TextElement Count { get; set; } = null!;

    [Stored]
    public UIElement Badge { get; set; } = null!;

    [Stored]
    public SimpleEmphasis Emphasis { get; set; } = null!;

    public override void Initialize(HomeMission mission, SceneSharedParameters sceneShared)
    {
        mission.BadgeText.SubscribeToText(Count).AddTo(LifetimeDisposables);
        mission.BadgeText.Select(static text => text.Length > 0).SubscribeToShowInPlace(Badge).AddTo(LifetimeDisposables);
        mission.IsEmphasis.Subscribe(isEmphasis =>
        {
            if (isEmphasis)
            {
                Emphasis.Play();
            }
            else
            {
                Emphasis.Stop();
            }
        }).AddTo(LifetimeDisposables);
        Button.SubscribeClick(sceneShared.CanUserInput, mission.NavigateAsync).AddTo(LifetimeDisposables);
    }
}

/// <summary>Only there while there are mission panels.</summary>
public sealed class HomePanelMissionPresenter : SolvanePresenterBase<HomePanelMisison>
{
    [Stored]
    public PanelBase PanelMissionButotnPanel { get; set; } = null!;

    [Stored]
    public ImageElement PanelMissionButton { get; set; } = null!;

    [Stored]
    public UIElement PanelMissionBadge { get; set; } = null!;

    [Stored]
    public TextElement PanelMissionBadgeText { get; set; } = null!;

    public override void Initialize(HomePanelMisison mission, SceneSharedParameters sceneShared)
    {
        mission.IsShow.SubscribeToShow(PanelMissionButotnPanel).AddTo(LifetimeDisposables);
        mission.IsShow.Where(static isShown => isShown).Subscribe(_ => PanelMissionButton.Sprite = mission.BannerImageSprite).AddTo(LifetimeDisposables);
        mission.BadgeNum.SubscribeToText(PanelMissionBadgeText, static count => count > 0 ? $"{count}" : "").AddTo(LifetimeDisposables);
        mission.BadgeNum.Select(static count => count > 0)
            .SubscribeToShow(PanelMissionBadge)
            .AddTo(LifetimeDisposables);
        PanelMissionButton.GetComponent<Button>()!.SubscribeClick(sceneShared.CanUserInput, mission.NavigateAsync).AddTo(LifetimeDisposables);
    }
}

public sealed class HomeJoiningPresenter : SolvanePresenterBase<HomeJoining>
{
    [Stored]
    public Button Button { get; set; } = null!;

    [Stored]
    public TextElement Count { get; set; } = null!;

    [Stored]
    public UIElement Badge { get; set; } = null!;

    [Stored]
    public HomeQuestSideButton HomeQuestSideButton { get; set; } = null!;

    public override void Initialize(HomeJoining joining, SceneSharedParameters sceneShared)
    {
        joining.JoinableCount.SubscribeToText(Count).AddTo(LifetimeDisposables);
        joining.JoinableCount.Select(static count => count != 0)
            .SubscribeToShowInPlace(Badge)
            .AddTo(LifetimeDisposables);
        Button.SubscribeClick(sceneShared.CanUserInput, () =>
        {
            HomeQuestSideButton.Twinkle();
            return joining.NavigateAsync();
        }).AddTo(LifetimeDisposables);
    }
}
