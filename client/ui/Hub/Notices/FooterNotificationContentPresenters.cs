/*
 * Shows a notice as one line of text that can be tapped. The footer takes the first template whose
 * CanHandle accepts the notice, copies it and calls Initialize on the copy, which fills the label
 * and binds the button. Follow then chooses the destination from the notice's sub-category and
 * category.
 */
using Solvane.Quorin.Areas.Camp.Scripts.Common;
using Solvane.Quorin.Areas.Menu.Scenes;
using Solvane.Quorin.Areas.Shared.Scenes;
using Solvane.Quorin.Core.Presenter;
using Solvane.Quorin.Core.Scene;
using Solvane.Share.Enums;
using Talmet.Quorin.Components.UI.Controls;
using Talmet.Quorin.Extensions;
using Talmet.Quorin.Scene;

namespace Solvane.Quorin.Areas.Camp.Presenters.Common;

/// <summary>What a notice of some kinds says.</summary>
public abstract class FooterNotificationContentPresenterBase : SolvanePresenterBase<CampNotification>
{
    protected abstract NotificationSubCategory[] NotificationSubCategories { get; }

    public virtual bool CanHandle(CampNotification notification) => NotificationSubCategories.Contains(notification.SubCategory);
}

/// <summary>One line. A tap leads to what it is about.</summary>
public sealed class FooterNotificationGenericContentPresenter : FooterNotificationContentPresenterBase
{
    [Stored]
    public TextElement Label { get; set; } = null!;

    [Stored]
    public Button NavigationButton { get; set; } = null!;

    /// <summary>
    /// TalkHasUnread is the kind that Bundle gives to many messages made into one. A notice whose
    /// kind no template lists is dismissed by the footer without being shown.
    /// </summary>
    protected override NotificationSubCategory[] NotificationSubCategories =>
    [
        NotificationSubCategory.Generic, NotificationSubCategory.TalkHasUnread, NotificationSubCategory.TalkGroupInvitationReceived,
        NotificationSubCategory.FriendRequestReceived, NotificationSubCategory.FriendBattleInvitationReceived,
        NotificationSubCategory.PresentReceived, NotificationSubCategory.GuildInvitationReceived, NotificationSubCategory.StartedBattle,
    ];

    public override void Initialize(CampNotification notification, SceneSharedParameters sceneShared)
    {
        // Line breaks are cut out with nothing in their place, so "a\nb" shows as "ab".
        Label.Text = notification.Content.Replace("\n", "");
        NavigationButton.SubscribeClick(sceneShared.CanUserInput, () => Follow(notification)).AddTo(LifetimeDisposables);
    }

    /// <summary>
    /// The first match wins, so a present is recognised by its sub-category before the category
    /// counts. Kinds without an arm complete at once and lead nowhere.
    /// </summary>
    private static IObservable<Unit> Follow(CampNotification notification) => notification switch
    {
        { SubCategory: NotificationSubCategory.PresentReceived } => NavigationService.Current.NavigateAsync(new GiftBoxSceneArgs()),
        { Category: NotificationCategory.Talk or NotificationCategory.Friend } => NavigationService.Current.NavigateAsync(new UnbuiltAreaSceneArgs("好友")),
        { Category: NotificationCategory.Guild } => NavigationService.Current.NavigateAsync(new UnbuiltAreaSceneArgs("公會")),
        _ => Observable.ReturnUnit(),
    };
}
