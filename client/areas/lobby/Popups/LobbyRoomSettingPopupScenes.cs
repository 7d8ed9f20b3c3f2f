using Solvane.Quorin.Areas.Chat.Presenters;
using Solvane.Quorin.Areas.Lobby.Scripts;
using Solvane.Quorin.Areas.Lobby.Scripts.Creating;
using Solvane.Quorin.Areas.Lobby.Scripts.Modifying;
using Solvane.Quorin.Areas.Quest.Scripts;
using Solvane.Quorin.Areas.Tutorial.Presenters;
using Solvane.Quorin.Data.Quest;
using Solvane.Share.HubRequests.Lobby;
using Solvane.Share.Logics;
using Talmet.Quorin.Components.Imprex;

namespace Solvane.Quorin.Areas.Lobby.Scenes;

/// <summary>Answers the new room, or nothing.</summary>
public sealed class LobbyCreatingPopupSceneArgs(IBattleQuestMasterResponse quest, bool forTutorial) : PopupSceneArgsBase(SceneNames.LobbyCreating)
{
    public IBattleQuestMasterResponse Quest => quest;

    public bool ForTutorial => forTutorial;
}

/// <summary>Answers a request without the room's id, or nothing.</summary>
public sealed class LobbyModifyingPopupSceneArgs(string roomName, string password) : PopupSceneArgsBase(SceneNames.LobbyModifying)
{
    public string RoomName => roomName;

    public string Password => password;
}

/// <summary>Edits a room's name and its password.</summary>
public abstract class LobbyRoomNameAndPasswordPopupBase<TArgs> : ArgumentPopupSceneBase<TArgs>
    where TArgs : PopupSceneArgsBase
{
    [Stored]
    public InputField LobbyNameInput { get; set; } = null!;

    [Stored]
    public Button LobbyNameEditButton { get; set; } = null!;

    [Stored]
    public InputField PasswordInput { get; set; } = null!;

    [Stored]
    public Button PasswordEditButton { get; set; } = null!;

    [Stored]
    public ImprexizedToggle PasswordToggle { get; set; } = null!;

    [Stored]
    public TextElement LobbyNameAlertText { get; set; } = null!;

    [Stored]
    public UIElement LobbyPasswordAlertText { get; set; } = null!;

    [Stored]
    public Button OkButton { get; set; } = null!;

    [Stored]
    public Button CancelButton { get; set; } = null!;

    protected string LobbyName => LobbyNameInput.Text;

    /// <summary>Empty while it is switched off, whatever has been typed.</summary>
    protected string Password => PasswordToggle.Selected.Value ? PasswordInput.Text : "";

    protected abstract IObservable<Unit> OkAsync();

    protected virtual void BindCancel() => BindClick(CancelButton, static () => CloseAsync());

    protected override void InitializeCore()
    {
        PasswordToggle.Initialize(false);
        BindCancel();
        new CompositeDisposable(
            OkButton.SubscribeClick(CanUserInput, OkAsync),
            LobbyNameEditButton.SubscribeTap(CanUserInput, LobbyNameInput.Select),
            PasswordEditButton.SubscribeTap(CanUserInput, PasswordInput.Select),
            LobbyNameInput.CutOnEndEdit(static () => TextLimits.RoomName),
            Observable.EveryChange(() => (LobbyNameInput.Text, PasswordInput.Text, PasswordToggle.Selected.Value)).Subscribe(_ => Check())).AddTo(LifetimeDisposables);
    }

    protected void Reset(string roomName, string password)
    {
        (LobbyNameInput.Text, PasswordInput.Text, PasswordToggle.Selected.Value) = (roomName, password, password.Length > 0);
        Check();
    }

    private void Check()
    {
        var isAvailablePassword = !PasswordToggle.Selected.Value || LobbyRoomNameAndPassword.IsValidPassword(Password);
        LobbyNameAlertText.Text = LobbyRoomNameAndPassword.GetLobbyNameAlertText(LobbyName);
        LobbyPasswordAlertText.ShowInPlace(!isAvailablePassword);
        PasswordInput.Interactable = PasswordEditButton.Interactable = PasswordToggle.Selected.Value;
        OkButton.Interactable = isAvailablePassword && LobbyNameAlertText.Text.Length == 0;
    }
}

public sealed class LobbyCreatingPopupScene : LobbyRoomNameAndPasswordPopupBase<LobbyCreatingPopupSceneArgs>
{
    [Stored]
    public TutorialNavigator TutorialNavigator { get; set; } = null!;

    public override void OnReady(NavigationOptions options)
    {
        base.OnReady(options);
        if (Args.ForTutorial)
        {
            LobbyLesson
                .GiveAsync(
                    TutorialNavigator,
                    () => MultiPlayLesson.LeaveAsync(Args.Quest),
                    ["進行創建房間設定", "可以在此決定房間名字", "只想召集好友時，\n創建房間時要設定密碼喔", "本次只是測試，\n不變更設定來創建房間吧"])
                .SelectMany(_ => OkAsync())
                .Subscribe()
                .AddTo(LifetimeDisposables);
        }
    }

    protected override void InitializeCore()
    {
        base.InitializeCore();
        TutorialNavigator.Initialize(Unit.Default);
    }

    protected override void BindCancel() => RegisterAsDefaultCancelButton(CancelButton, static () => CloseAsync());

    protected override void Fill(LobbyCreatingPopupSceneArgs args) => Reset(LobbyRoomNameAndPassword.OwnName, "");

    protected override IObservable<Unit> OkAsync() => LobbyCreating.CreateRoom(Args.Quest, LobbyName, Password, default, Args.ForTutorial).SelectMany(CloseAsync);
}

public sealed class LobbyModifyingPopupScene : LobbyRoomNameAndPasswordPopupBase<LobbyModifyingPopupSceneArgs>
{
    protected override void Fill(LobbyModifyingPopupSceneArgs args) => Reset(args.RoomName, args.Password);

    protected override IObservable<Unit> OkAsync() => CloseAsync(new ModifyRoomRequest { NewRoomName = LobbyName, NewRoomPassword = Password });
}
