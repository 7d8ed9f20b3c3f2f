/*
 * Connects the menu's buttons to their routes and its badges to their counts. Initialize does all
 * the binding, once the model is given: clicks go to the model's routes or to outside pages, and
 * the counts come back through subscriptions. It requests nothing itself, so the badges change
 * when somebody calls UpdateBadgeInfo on the same model. The subscriptions end with
 * LifetimeDisposables.
 */
using System.Globalization;
using Solvane.Quorin.Areas.Shared.Scenes;
using Solvane.Quorin.Areas.Shared.Scripts;
using Vantrel.Quorin;

namespace Solvane.Quorin.Areas.Shared.Presenters;

/// <summary>The buttons of the menu, with a badge where something waits.</summary>
public class MenuButtonListPresenter : SolvanePresenterBase<MenuButtonList>
{
    [Stored]
    public Button NewsButton { get; set; } = null!;

    /// <summary>
    /// Has no number beside it, unlike the badges for gifts and books.
    /// </summary>
    [Stored]
    public UIElement NewsBadge { get; set; } = null!;

    [Stored]
    public Button GiftButton { get; set; } = null!;

    [Stored]
    public TextElement GiftCount { get; set; } = null!;

    [Stored]
    public UIElement GiftBadge { get; set; } = null!;

    [Stored]
    public Button MyStatusButton { get; set; } = null!;

    [Stored]
    public Button HelpButton { get; set; } = null!;

    [Stored]
    public Button FriendButton { get; set; } = null!;

    [Stored]
    public Button BookButton { get; set; } = null!;

    [Stored]
    public TextElement BookCount { get; set; } = null!;

    [Stored]
    public UIElement BookBadge { get; set; } = null!;

    [Stored]
    public Button ScenarioStoryListButton { get; set; } = null!;

    [Stored]
    public Button OtherButton { get; set; } = null!;

    /// <summary>Leads to the publisher's page for members, where the server offers it.</summary>
    [Stored]
    public Button DeViruveButton { get; set; } = null!;

    /// <summary>
    /// This panel, and not the button, is what gets shown or hidden by the server's answer.
    /// </summary>
    [Stored]
    public ImagePanel DeViruveButtonPanel { get; set; } = null!;

    /// <summary>Leads to the game's page on a social network, if it has one.</summary>
    [Stored]
    public Button BrenhallButton { get; set; } = null!;

    /// <summary>
    /// Pairs each button with its action, so that one loop can bind them alike. A new button needs
    /// a line in this table, or its clicks do nothing. The two outside addresses are looked up at
    /// the click.
    /// </summary>
    public override void Initialize(MenuButtonList presenterArgument, SceneSharedParameters sceneShared)
    {
        (Button Button, Func<IObservable<Unit>> Action)[] ways =
        [
            (NewsButton, presenterArgument.NavigateNews),
            (GiftButton, presenterArgument.NavigateGift),
            (MyStatusButton, presenterArgument.NavigateMyStatus),
            (HelpButton, presenterArgument.NavigateHelp),
            (FriendButton, presenterArgument.NavigateFriend),
            (BookButton, presenterArgument.NavigateBook),
            (ScenarioStoryListButton, presenterArgument.NavigateScenarioStoryList),
            (OtherButton, presenterArgument.NavigateOther),
            (DeViruveButton, static () => OutsidePage.OpenAsync(VantrelWeb.GetMemberUrl())),
            (BrenhallButton, static () => OutsidePage.OpenAsync(AppConfig.SocialPageURL)),
        ];
        // CanUserInput is passed with each click, so the buttons share one condition for taking
        // input.
        Array.ForEach(ways, way => way.Button.SubscribeClick(sceneShared.CanUserInput, way.Action).AddTo(LifetimeDisposables));

        // The unread news are counted in the application's context and not in the model, so
        // UpdateBadgeInfo doesn't set them.
        Show(ApplicationContext.Current.NewsUnreadCount, NewsBadge);
        Show(presenterArgument.gift, GiftBadge, GiftCount);
        Show(presenterArgument.book, BookBadge, BookCount);
        // The pattern fails for null as well as for a link marked invisible, so the panel stays
        // hidden until a reply says otherwise.
        presenterArgument.vrtheaterdeeplinkResponse
            .Select(static link => link is { IsVRTheaterButtonVisible: true })
            .SubscribeToShow(DeViruveButtonPanel)
            .AddTo(LifetimeDisposables);
        // Decided once at the start, as the address comes from the configuration and isn't
        // watched.
        BrenhallButton.Show(AppConfig.SocialPageURL.Length > 0);
    }

    /// <summary>
    /// Keeps a badge and, where there is one, its number in step with a count. A count of 3 shows
    /// the badge and writes 3; a count of 0 hides the badge and writes 0.
    /// </summary>
    private void Show(IObservable<int> count, UIElement badge, TextElement? text = null) => count.Subscribe(value =>
    {
        badge.ShowInPlace(value != 0);
        // Without a text element the assignment is skipped. The invariant culture keeps the digits
        // the same on any system.
        text?.Text = value.ToString(CultureInfo.InvariantCulture);
    }).AddTo(LifetimeDisposables);
}
