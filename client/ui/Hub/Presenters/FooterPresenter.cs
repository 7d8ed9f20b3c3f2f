using Solvane.Quorin.Areas.Camp.Scripts.Common;
using Solvane.Quorin.Features.Input;
using Talmet.Quorin;

namespace Solvane.Quorin.Areas.Camp.Presenters.Common;

/// <summary>Draws the footer. A swipe to the right along it leads back.</summary>
public sealed class FooterPresenter : CommonPartPresenter<Footer>
{
    /// <summary>The height in which the swipe stays, as a share of the screen's.</summary>
    private const float SwipeHeight = 0.09f;

    /// <summary>How far it must lead, as a share of the screen's width.</summary>
    private const float SwipeWidth = 0.3f;

    private Vector2 pressed;

    /// <summary>What goes when a screen wants no buttons.</summary>
    [Stored]
    public UIElement[] ButtonElements { get; set; } = [];

    [Stored]
    public FooterButtonPresenter HomeButton { get; set; } = null!;

    [Stored]
    public FooterButtonPresenter CardJobButton { get; set; } = null!;

    [Stored]
    public FooterButtonPresenter MenuButton { get; set; } = null!;

    [Stored]
    public FooterButtonPresenter TownButton { get; set; } = null!;

    [Stored]
    public FooterButtonPresenter ChatButton { get; set; } = null!;

    [Stored]
    public FooterGuildButtonPresenter GuildButton { get; set; } = null!;

    [Stored]
    public FooterHintPresenter? Hint { get; set; }

    [Stored]
    public FooterNotificationPresenter Notification { get; set; } = null!;

    protected override string DefaultShowAnimationKey => "CampCommonFooterSlideIn";

    protected override string DefaultHideAnimationKey => "CampCommonFooterSlideOut";

    public override void Initialize(Footer footer, SceneSharedParameters sceneShared) => Array.ForEach(StepsToInitialize(footer, sceneShared), static step => step());

    /// <summary>What <see cref="Initialize"/> does, in steps that several frames can share.</summary>
    internal Action[] StepsToInitialize(Footer footer, SceneSharedParameters sceneShared) =>
    [
        () => HomeButton.Initialize(footer.HomeButton, sceneShared),
        () => CardJobButton.Initialize(footer.CardJobButton, sceneShared),
        () => MenuButton.Initialize(footer.MenuButton, sceneShared),
        () => TownButton.Initialize(footer.TownButton, sceneShared),
        () => ChatButton.Initialize(footer.ChatButton, sceneShared),
        () => GuildButton.Initialize(footer.GuildButton, sceneShared),
        () => Notification.Initialize(footer, sceneShared),
        () => InitializeOwnParts(footer, sceneShared),
    ];

    internal static bool IsSwipeBack(Vector2 start, Vector2 end, Vector2 screen) =>
        start.Y < SwipeHeight * screen.Y
        && end.X - start.X > SwipeWidth * screen.X
        && Math.Abs(end.Y - start.Y) <= SwipeHeight * screen.Y;

    private void InitializeOwnParts(Footer footer, SceneSharedParameters sceneShared)
    {
        AnimateOn(CommonPartEventSource.ShowFooter, CommonPartEventSource.HideFooter);
        CommonPartEventBroker.Instance.Register(CommonPartEventSource.UpdateFooterBadge, _ =>
        {
            footer.UpdateBadges(null);
            return Observable.ReturnUnit();
        }).AddTo(LifetimeDisposables);

        foreach (var element in ButtonElements)
        {
            footer.HasButtons.SubscribeToShow(element).AddTo(LifetimeDisposables);
        }

        footer.IsActive.SubscribeToShow(Element).AddTo(LifetimeDisposables);
        if (Hint is not null)
        {
            Hint.Initialize(footer, sceneShared);
            footer.HasHints.CombineLatest(footer.IsActive, static (hasHints, isActive) => hasHints && isActive)
                .SubscribeToShow(Hint)
                .AddTo(LifetimeDisposables);
        }

        Observable.EveryUpdate().Where(_ => footer.IsActive.Value).Subscribe(_ => WatchSwipe()).AddTo(LifetimeDisposables);
    }

    private void WatchSwipe()
    {
        foreach (var touch in Input.Touches)
        {
            if (touch.Phase == TouchPhase.Began)
            {
                pressed = touch.Position;
            }
            else if (touch.Phase == TouchPhase.Ended && IsSwipeBack(pressed, touch.Position, GameScreen.Size))
            {
                HardwareBackButtonObserver.GoBack(GlobalBackType.HardwareBackButton);
            }
        }
    }
}
