/*
 * Shows those footer notices that need just one line of text, and takes a tap to a matching
 * screen. Initialize fills the label and binds the button; Follow picks the target from the
 * notice's category or subcategory.
 */
using Solvane.Quorin.Areas.Camp.Scenes;
using Solvane.Quorin.Areas.Camp.Scripts.Common;
using Solvane.Quorin.Areas.Chat.Scenes;
using Solvane.Quorin.Areas.Guild.Scripts;
using Solvane.Quorin.Areas.Menu.Scenes;

namespace Solvane.Quorin.Areas.Camp.Presenters.Common;

/// <summary>One line. A tap leads to what it is about.</summary>
public sealed class FooterNotificationGenericContentPresenter : FooterNotificationContentPresenterBase
{
    [Stored]
    public TextElement Label { get; set; } = null!;

    [Stored]
    public Button NavigationButton { get; set; } = null!;

    /// <summary>
    /// TalkMessageReceived is not among these, as it has a presenter of its own.
    /// </summary>
    protected override NotificationSubCategory[] NotificationSubCategories =>
    [
        NotificationSubCategory.Generic, NotificationSubCategory.TalkHasUnread, NotificationSubCategory.TalkGroupInvitationReceived,
        NotificationSubCategory.FriendRequestReceived, NotificationSubCategory.FriendBattleInvitationReceived,
        NotificationSubCategory.PresentReceived, NotificationSubCategory.GuildInvitationReceived, NotificationSubCategory.StartedBattle,
    ];

    public override void Initialize(CampNotification notification, SceneSharedParameters sceneShared)
    {
        // Line breaks are dropped without a space: "A\nB" becomes "AB".
        Label.Text = notification.Content.Replace("\n", "");
        NavigationButton.SubscribeClick(sceneShared.CanUserInput, () => Follow(notification)).AddTo(LifetimeDisposables);
    }

    /// <summary>
    /// The first match wins, so presents are picked out before the wider categories are tried.
    /// Guild notices lead on unless the current scene is a CampSceneBase that owes an answer; then,
    /// as with kinds not named here, the tap does nothing.
    /// </summary>
    private static IObservable<Unit> Follow(CampNotification notification) => notification switch
    {
        { SubCategory: NotificationSubCategory.PresentReceived } => NavigationService.Current.NavigateAsync(new GiftBoxSceneArgs()),
        { Category: NotificationCategory.Talk or NotificationCategory.Friend } => NavigationService.Current.NavigateAsync(new FriendTopSceneArgs()),
        { Category: NotificationCategory.Guild } when NavigationService.Current.CurrentScene.Value is not CampSceneBase { OwesAnswer: true } => GuildModelBase.NavigateOwnGuild(),
        _ => Observable.ReturnUnit(),
    };
}
