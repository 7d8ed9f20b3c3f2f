using Solvane.Quorin.Areas.Avatar.Scenes;
using Solvane.Quorin.Areas.Chat.Scripts;
using Solvane.Quorin.Areas.Deck.Presenters;
using Solvane.Quorin.Areas.Lobby.Scenes;
using Solvane.Quorin.Areas.Lobby.Scripts.Room;
using Solvane.Quorin.Areas.Menu.Scenes;
using Solvane.Quorin.Areas.Menu.Scripts;
using Solvane.Quorin.Areas.User.Presenters;
using Solvane.Quorin.Features.Config;

namespace Solvane.Quorin.Areas.Menu.Presenters;

/// <param name="Profile">Who is shown.</param>
/// <param name="Opening">How the screen was last opened.</param>
/// <param name="FriendButtonEvent">Begins or ends a friendship.</param>
public sealed record UserProfilePoworTabArgs(IReadOnlyReactiveProperty<UserProfile> Profile, Func<UserProfileSceneArgs> Opening, Func<IObservable<Unit>> FriendButtonEvent);

/// <summary>How strong a player's deck is, and what can be done about the player.</summary>
public sealed class UserProfilePoworTabPresenter : SolvanePresenterBase<UserProfilePoworTabArgs>
{
    private UserProfilePoworTabArgs args = null!;

    [Stored]
    public DeckTotalsPresenter Totals { get; set; } = null!;

    [Stored]
    public UserResistPresenter ResistPresenter { get; set; } = null!;

    [Stored]
    public UIElement DefaultButtonAreaElement { get; set; } = null!;

    [Stored]
    public UIElement LobbyButtonAreaElement { get; set; } = null!;

    [Stored]
    public Button TalkButton { get; set; } = null!;

    [Stored]
    public Button BlackListButton { get; set; } = null!;

    [Stored]
    public Button LobbyKickButton { get; set; } = null!;

    [Stored]
    public Button LobbyHostChangeButton { get; set; } = null!;

    /// <summary>Dims the button where the quest keeps its host. It still says why.</summary>
    [Stored]
    public ValueColorTint LobbyHostChangeColorTint { get; set; } = null!;

    [Stored]
    public TextElement TalkButtonText { get; set; } = null!;

    [Stored]
    public TextElement BlackListButtonText { get; set; } = null!;

    private static INavigationService Navigation => NavigationService.Current;

    private UserProfile Shown => args.Profile.Value;

    private bool IsFriend => Shown.FriendApproveType == FriendApproveType.AlreadyFriends;

    public override void Initialize(UserProfilePoworTabArgs argument, SceneSharedParameters sceneShared)
    {
        args = argument;
        ResistPresenter.Initialize(Shown.Deck, sceneShared);
        args.Profile.Subscribe(shown =>
        {
            Totals.UpdateDeck(shown.Deck);
            ResistPresenter.Model.SetValueAndForceNotify(shown.Deck);
        }).AddTo(LifetimeDisposables);

        TalkButton.SubscribeClick(sceneShared.CanUserInput, () => Shown.IsOwn
            ? Navigation.NavigateAsync(new AvatarTopSceneArgs())
            : ChatContext.Instance.NavigateToPeer(Shown.Uid)).AddTo(LifetimeDisposables);
        BlackListButton.SubscribeClick(sceneShared.CanUserInput, BlockAsync).AddTo(LifetimeDisposables);
        LobbyKickButton.SubscribeClick(sceneShared.CanUserInput, KickLobbyMemberAsync).AddTo(LifetimeDisposables);
        LobbyHostChangeButton.SubscribeClick(sceneShared.CanUserInput, ChangeLobbyHostAsync).AddTo(LifetimeDisposables);
    }

    public void UpdateButtons()
    {
        SwitchButtonArea(args.Opening().ProfileType);
        var isBlocked = BlackList.IsBlackList(Shown.Uid);
        TalkButton.Show(args.Opening() is { IsImproperMoreNavigate: false, IsNavigateFromTalk: false } && (Shown.IsOwn || IsFriend || !SystemSettings.TalkFriendOnlyEnable));
        TalkButton.Interactable = !isBlocked;
        TalkButtonText.Text = (Shown.IsOwn ? Term.Other.AvatarSetting : Term.Other.NavigateToTalk).GetTerm();
        BlackListButtonText.Text = Shown.IsOwn ? Term.Other.BlackList.GetTerm()
            : IsFriend ? Term.Chat.BreakUpWithFriend.GetTerm()
            : (isBlocked ? Term.Other.ReleaseFromBlackList : Term.Other.AddToBlackList).GetTerm();
    }

    private static IObservable<Unit> IfAgreed(SceneArgsBase question, Func<IObservable<Unit>> then) =>
        Navigation.NavigateWithWaitResultAsync<object?>(question, keepCurrentScene: true).SelectMany(answer => answer is true ? then() : Observable.ReturnUnit());

    private void SwitchButtonArea(UserProfileSceneType type)
    {
        DefaultButtonAreaElement.Show(type == UserProfileSceneType.Default);
        LobbyButtonAreaElement.Show(type is UserProfileSceneType.LobbyAsHost or UserProfileSceneType.LobbyAsHostWithoutHostChangingControl);
        LobbyHostChangeColorTint.Enable.Value = type != UserProfileSceneType.LobbyAsHostWithoutHostChangingControl;
    }

    private IObservable<Unit> BlockAsync() => Shown switch
    {
        { IsOwn: true } => Navigation.NavigateAsync(new BlackListSceneArgs()),
        _ when IsFriend => args.FriendButtonEvent(),
        _ => Navigation.NavigateAsync(
            new BlackListPopupSceneArgs(Shown.Card!, Shown.FriendApproveType == FriendApproveType.Requesting ? BlackListPopupCategory.FriendRequestPending
                : BlackList.IsBlackList(Shown.Uid) ? BlackListPopupCategory.RemoveConfirm
                : BlackListPopupCategory.AddConfirm),
            keepCurrentScene: true),
    };

    private IObservable<Unit> KickLobbyMemberAsync() =>
        IfAgreed(new LobbyRoomKickPopupSceneArgs(Shown.Card!), static () => Navigation.NavigateBackAsync(LobbyHostActionResult.Kick).ToUnit());

    private IObservable<Unit> ChangeLobbyHostAsync() => args.Opening().ProfileType == UserProfileSceneType.LobbyAsHostWithoutHostChangingControl
        ? Navigation.TellAsync(Term.Quest.LobbyNotAllowHostChangingTitle, Term.Quest.LobbyNotAllowHostChangingText)
        : IfAgreed(new LobbyRoomLeaderChangePopupSceneArgs(Shown.Card!), static () => Navigation.NavigateBackAsync(LobbyHostActionResult.YieldHostAuthority).ToUnit());
}
