using Solvane.Quorin.Areas.Camp.Scripts.Common;
using Solvane.Quorin.Areas.Chat.Presenters;
using Solvane.Quorin.Areas.Chat.Scripts;
using Solvane.Quorin.Areas.Chat.Scripts.ChatPanel;

namespace Solvane.Quorin.Areas.Chat.Scenes;

/// <summary>One room on the whole screen.</summary>
public sealed class TalkRoomScene : ChatSceneBase
{
    /// <summary>A swipe to the right by more than this share of the screen's width goes back.</summary>
    private const float SwipeShare = 0.1f;

    /// <summary>How far a swipe may stray up or down, as a share of the screen's height.</summary>
    private const float DriftShare = 0.15f;

    private readonly ReactiveProperty<bool> navigateFromFooter = new();
    private readonly ReactiveProperty<bool> isInvitedRoom = new();
    private readonly ChatMessageLogState logState;

    public TalkRoomScene()
    {
        Client = new ChatRoomClient(StampEffectType.Tapped).AddTo(LifetimeDisposables);
        Client.TrackNewMessages().Subscribe().AddTo(LifetimeDisposables);
        logState = new ChatMessageLogState(Client, manualReadyState: true).AddTo(LifetimeDisposables);
        logState.EnableVariableFrameRateUntilScrolling.Value = true;
    }

    [Stored]
    public ChatPanelPresenter ChatPanelPresenter { get; set; } = null!;

    public ChatRoomClient Client { get; }

    public override CampTopLevelScene TopLevelScene => CampTopLevelScene.Chat;

    private TalkRoomSceneArgs Args => (TalkRoomSceneArgs)RawArg!;

    public static bool IsSwipeBack(Vector2 moved) => moved.X > Screen.Width * SwipeShare && MathF.Abs(moved.Y) <= Screen.Height * DriftShare;

    public override IObservable<Unit> Enter(NavigationOptions options) => Footer.Instance.Hide(NavigationOptions.LeaveImmediate).SelectMany(_ =>
    {
        ChatPanelPresenter.UpdateMenuShown(false);
        logState.Ready();
        return base.Enter(options);
    });

    /// <summary>A notice may lead to another room.</summary>
    public override IObservable<Unit> OnStay(NavigationOptions options) => base.OnStay(options).Do(_ => logState.Ready());

    /// <summary>What comes while the player is away stays unread. Below a popup the room is still in view.</summary>
    public override IObservable<Unit> Leave(NavigationOptions options)
    {
        logState.Prepare();
        if (Chat.FocusedChatRoomId.Value == Args.RoomId)
        {
            Chat.FocusedChatRoomId.Value = null;
        }

        return base.Leave(options);
    }

    protected override IObservable<Unit> ArriveAsync(Arrival arrival)
    {
        logState.Prepare();
        navigateFromFooter.Value = Args.NavigateFromFooter;
        ApplicationContext.Current.User.LastOpenChatRoomId = Chat.FocusedChatRoomId.Value = Args.RoomId;
        isInvitedRoom.SetValueAndForceNotify(Chat.ChatRooms.InvitedRooms.ContainsKey(Args.RoomId));
        return Client.SwitchRoomAsync(isInvitedRoom.Value ? default : Args.RoomId, withMember: true, forceLatest: false).ToUnit();
    }

    protected override void InitializeCore()
    {
        var panel = new ChatPanelPresenterArgs(ChatPanelType.TalkRoom, Client, false, navigateFromFooter, logState) { IsTalkRoomScene = true }.AddTo(LifetimeDisposables);
        panel.ChatMessageLog.CanNavigateToProfile.Value = true;
        ChatPanelPresenter.Initialize(panel, SceneShared);
        isInvitedRoom.Subscribe(ChatPanelPresenter.UpdateInvitedRoomMenu).AddTo(LifetimeDisposables);
        ObserveSwipes().SubscribeWithCondition(CanUserInput, _ => ChatPanelHeaderBasePresenter.GoBack(Args.NavigateFromFooter)).AddTo(LifetimeDisposables);
    }

    /// <summary>From the list to which a player comes who has used the footer, the way leads home.</summary>
    protected override IObservable<Unit> Back() => Args.NavigateFromFooter
        ? Navigation.NavigateAsync(new FriendTopSceneArgs(), SceneStackOperation.Clear, behaveAsBack: true)
        : Navigation.NavigateBackAsync(Unit.Default).ToUnit();

    /// <summary>A drag that ends with a field in use has selected text.</summary>
    private IObservable<Unit> ObserveSwipes() => Observable.EveryChange(static () => Input.IsMouseButtonHeld(0))
        .Select(isHeld => (IsHeld: isHeld, Place: Input.PointerPosition, IsHere: Navigation.CurrentScene.Value == this && SolvaneNavigationService.Current!.Messages.IsEmpty && !Input.IsTextWanted))
        .Pairwise()
        .Where(static way => way is { Previous: { IsHeld: true, IsHere: true }, Current.IsHere: true } && IsSwipeBack(way.Current.Place - way.Previous.Place))
        .ToUnit();
}
