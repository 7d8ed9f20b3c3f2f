/*
 * Holds the state of the bar at the lower edge: which button is lit, which badges stand on the
 * buttons, and which hints run. Screens pass their wishes to Show, which fills the reactive
 * properties and then lets CommonPart publish the event that moves the bar in. Badges come from
 * the server through FetchBadgeStasusesAsync, but are drawn only when the answer is handed to
 * UpdateBadges, as RenewBadgesAsync does. The lit button follows the current scene by itself, and
 * what was lit is remembered for each visit.
 */
using System.Runtime.CompilerServices;
using Solvane.Quorin.Areas.Camp.Scenes;
using Solvane.Quorin.Areas.Tutorial.Scripts;
using Solvane.Quorin.Data;
using Solvane.Share.Responses.User;

namespace Solvane.Quorin.Areas.Camp.Scripts.Common;

public readonly record struct FooterParameters(bool HasButtons, bool HasHints, string[]? Hints);

/// <summary>The bar at the lower edge: the ways to the main parts of the game, and a line of hints.</summary>
public sealed class Footer : CommonPart
{
    private const int FramesBeforeRestart = 10;

    private static readonly OncePerRun<Footer> Shared = new(static () => new());

    /// <summary>Where the game starts anew when the server has other master data than this client.</summary>
    private static readonly string[] CheckedScenes = ["EquipMenuTop", "MyGuildTop", "FriendTop", "Menu", "EventQuestSelection"];

    private readonly FooterButton[] buttons;
    private readonly ReactiveProperty<FooterBadgeStatusResponse?> badgeStatus = new();
    /// <summary>
    /// Keys are compared by reference and held weakly, so a record goes when its visit's object is
    /// collected. A null value is a record too: it says that no button was lit.
    /// </summary>
    private readonly ConditionalWeakTable<object, FooterButton?> litAt = [];

    /// <summary>Whose progress the locks show. Another player may come in the same run.</summary>
    private UserTutorialModel? progress;

    private Footer()
    {
        buttons = [HomeButton, CardJobButton, TownButton, ChatButton, GuildButton, MenuButton];
        badgeStatus.Subscribe(status =>
        {
            // Null arrives on subscribing, and again if UpdateBadges(null) is called before the
            // first answer. There is nothing to draw then.
            if (status is not null)
            {
                Apply(status);
            }
        });

        NavigationService.Current.CurrentScene.Subscribe(_ => LightButtonOfScene());
        // Notifications are told that the footer is ready only while it is both active and showing
        // hints; losing either takes the readiness back.
        IsActive.CombineLatest(HasHints, static (isActive, hasHints) => isActive && hasHints)
            .Subscribe(static isReady => CampNotificationManager.Current.IsFooterReady.Value = isReady);
    }

    public static Footer Instance => Shared.Value;

    public ReactiveProperty<string[]?> Hints { get; } = new();

    public ReactiveProperty<bool> HasButtons { get; } = new(true);

    public ReactiveProperty<bool> HasHints { get; } = new(false);

    public HomeButton HomeButton { get; } = new();

    public CardJobButton CardJobButton { get; } = new();

    public TownButton TownButton { get; } = new();

    public ChatButton ChatButton { get; } = new();

    public GuildButton GuildButton { get; } = new();

    public MenuButton MenuButton { get; } = new();

    /// <summary>Unread messages. None before the chat knows them.</summary>
    public int? ChatUnreadCount { get; set; }

    protected override CommonPartEventSource ShowEventSource => CommonPartEventSource.ShowFooter;

    protected override CommonPartEventSource HideEventSource => CommonPartEventSource.HideFooter;

    /// <summary>
    /// The parameters are written before the inherited Show, which returns at once when the footer
    /// is already in. A change of screen thus still changes buttons and hints without a new
    /// animation.
    /// </summary>
    public IObservable<Unit> Show(FooterParameters parameters, NavigationOptions navigationOptions)
    {
        HasButtons.Value = parameters.HasButtons;
        Hints.Value = parameters.Hints;
        HasHints.Value = parameters.HasHints;
        // The locks are worked out anew only when the tutorial model is another object than last
        // time. Progress within the same model does not pass through here.
        if (progress != ApplicationContext.Current.Tutorial)
        {
            progress = ApplicationContext.Current.Tutorial;
            Array.ForEach(buttons, static button => button.UpdateLockedState());
        }

        return Show(navigationOptions);
    }

    /// <summary>Asks the server for the badges. Ends without them when the game has to start anew for new master data.</summary>
    public IObservable<FooterBadgeStatusResponse> FetchBadgeStasusesAsync() =>
        new SolvaneClient().User.GetCurrentFooterBadgeStatusesAsync().SelectMany(status =>
        {
            var scene = NavigationService.Current.CurrentScene.Value?.SceneName;
            // A differing hash matters only on the scenes in CheckedScenes. Elsewhere the status
            // is passed on as usual, and the difference is met at a later fetch on one of those
            // scenes.
            if (status.MasterDataHashCode != MiscInitialCache.Instance?.Hash && CheckedScenes.Contains(scene))
            {
                return RestartForNewData();
            }

            if (scene == SceneNames.Home)
            {
                LobbyChannel.StopChannnel();
            }

            return Observable.Return(status);
        });

    /// <summary>For who has just answered what a badge counts.</summary>
    public IObservable<Unit> RenewBadgesAsync() => FetchBadgeStasusesAsync().Do(UpdateBadges).ToUnit();

    /// <param name="response">Null shows the last one again.</param>
    public void UpdateBadges(FooterBadgeStatusResponse? response) => badgeStatus.SetValueAndForceNotify(response ?? badgeStatus.Value);

    public void IncrementTalkNotificationCount()
    {
        // The count is raised in the stored status itself. The property would see the same object
        // and stay silent, so UpdateBadges(null) forces the notification. Before the first answer
        // there is no count to raise, and the call does nothing.
        if (badgeStatus.Value is { } status)
        {
            status.TalkNotificationCount++;
            UpdateBadges(null);
        }
    }

    public void SetHighlight(CampTopLevelScene target)
    {
        if (target != CampTopLevelScene.Keep)
        {
            // Each button is set, not just the matching one, so lighting one puts out the others.
            // Keep never gets this far and leaves the lights as they are.
            Array.ForEach(buttons, button => button.IsHighlighted.Value = button.TopLevelScene == target);
        }
    }

    public void ClearHighlight() => SetHighlight(CampTopLevelScene.None);

    /// <summary>Who comes back to a screen finds lit what was lit before.</summary>
    public void LightButtonOfScene()
    {
        if (NavigationService.Current.CurrentScene.Value is not CampSceneBase scene)
        {
            return;
        }

        // The scene's argument stands for the visit, so a scene that is given the same argument
        // object again finds its record. Without an argument the scene object itself is the key.
        var visit = scene.RawArg ?? scene;
        var target = scene.TopLevelScene;
        // A scene with a target of its own lights that. For Keep the record decides: if the town
        // button was lit, its target is lit again; if the record is null, None is passed; without
        // a record Keep goes through, and the previous screen's light stays and is recorded below.
        SetHighlight(target == CampTopLevelScene.Keep && litAt.TryGetValue(visit, out var former) ? former?.TopLevelScene ?? CampTopLevelScene.None : target);
        litAt.AddOrUpdate(visit, Array.Find(buttons, static button => button.IsHighlighted.Value));
    }

    /// <summary>
    /// Waits for the running navigation and then ten frames more before showing the error. It ends
    /// without a value, so the Do in RenewBadgesAsync is not reached and the old badges stay.
    /// </summary>
    private static IObservable<FooterBadgeStatusResponse> RestartForNewData() => SolvaneNavigationService.Current!.WaitCurrentNavigationEnd()
        .DelayFrames(FramesBeforeRestart)
        .SelectMany(static _ => NavigationService.Current.ShowCriticalErrorAsync(
            Term.Shared.NewMasterDataTitle.GetTerm(), Term.Shared.NewMasterDataBody.GetTerm()))
        .SelectMany(static _ => Observable.Empty<FooterBadgeStatusResponse>());

    private static BadgeValue MarkIf(bool isMarked) => isMarked ? BadgeValue.ExclamationMark : BadgeValue.None;

    private void Apply(FooterBadgeStatusResponse status)
    {
        Show(TownButton, MarkIf(status.HasMyTownNotification));
        // With 3 unread messages and 2 talk notifications the badge says 5. While the unread count
        // is null the chat badge is left untouched. Setting ChatUnreadCount draws nothing by
        // itself; UpdateBadges(null) does.
        if (ChatUnreadCount is { } unread)
        {
            Show(ChatButton, unread + status.TalkNotificationCount);
        }

        // A guild notification wins over the number of invitations. A negative number counts as 0.
        Show(GuildButton, status.HasGuildNotification ? BadgeValue.ExclamationMark : Math.Max(0, status.GuildInvitedRequestNum));

        // The lock is read at the moment of drawing, so a locked button gets no badge, and after
        // unlocking one it takes another pass through Apply to give it the status's badge.
        static void Show(FooterButton button, BadgeValue badge) => button.Badge.Value = button.IsLocked.Value ? BadgeValue.None : badge;
    }
}
