using Solvane.Quorin.Areas.Home.Scripts;
using Solvane.Quorin.Features.Home;
using Talmet.Quorin.Reactive;

namespace Solvane.Quorin.Areas.Home.Presenters;

/// <summary>The events that are on, two at a time.</summary>
public sealed class HomeEventPresenter : SolvanePresenterBase<HomeEvent>
{
    private const float IconSeconds = 5;

    [Stored]
    public HomeQuestSideButton HomeQuestSideButton { get; set; } = null!;

    [Stored]
    public Button Button { get; set; } = null!;

    [Stored]
    public ImageElement AdventIcon { get; set; } = null!;

    [Stored]
    public ImageElement GuerrillaIcon { get; set; } = null!;

    [Stored]
    public UIElement BadgeElement { get; set; } = null!;

    [Stored]
    public TextElement BadgeText { get; set; } = null!;

    public override void Initialize(HomeEvent model, SceneSharedParameters sceneShared)
    {
        Rotate(model, model.AdventIcons, AdventIcon);
        Rotate(model, model.GuerrillaIcons, GuerrillaIcon);
        model.BagdeText.Select(static text => text.Length > 0).SubscribeToShowInPlace(BadgeElement).AddTo(LifetimeDisposables);
        model.BagdeText.SubscribeToText(BadgeText).AddTo(LifetimeDisposables);
        Button.SubscribeClick(sceneShared.CanUserInput, () =>
        {
            HomeQuestSideButton.Twinkle();
            return model.NavigateAsync();
        }).AddTo(LifetimeDisposables);
    }

    /// <summary>Shows one icon after the other. An icon that can't be loaded leaves the last one.</summary>
    private void Rotate(HomeEvent model, IObservable<LazyObservable<Sprite?>[]?> icons, ImageElement slot)
    {
        icons.Select(icons => model.IsEventOpened.Value && icons is { Length: > 0 }).SubscribeToShowInPlace(slot).AddTo(LifetimeDisposables);
        icons.Where(static icons => icons is { Length: > 0 })
            .Select(static icons => Observable.Interval(IconSeconds).StartWith(-1)
                .Select(turn => icons![(turn + 2) % icons.Length])
                .Switch())
            .Switch()
            .OfType<Sprite>()
            .SubscribeToImage(slot)
            .AddTo(LifetimeDisposables);
    }
}

/// <summary>The way to the calendar, for players who are far enough for events.</summary>
public sealed class HomeEventCalendarPresenter : SolvanePresenterBase<HomeEventCalendar>
{
    [Stored]
    public UIElement ParentElement { get; set; } = null!;

    [Stored]
    public Button Button { get; set; } = null!;

    public override void Initialize(HomeEventCalendar calendar, SceneSharedParameters sceneShared) =>
        Button.SubscribeClick(sceneShared.CanUserInput, calendar.NavigateAsync).AddTo(LifetimeDisposables);
}
