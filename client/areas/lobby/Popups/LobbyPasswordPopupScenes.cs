using Solvane.Quorin.Areas.Lobby.Scripts.Modifying;

namespace Solvane.Quorin.Areas.Lobby.Scenes;

public sealed class LobbyPasswordCheckPopupSceneArgs() : PopupSceneArgsBase(SceneNames.LobbyPasswordCheck);

public sealed class LobbySearchPopupSceneArgs(string previousPassword) : PopupSceneArgsBase(SceneNames.LobbySearch)
{
    public string PreviousPassword => previousPassword;
}

/// <summary>Answers a password, or nothing when it is cancelled.</summary>
public abstract class LobbyPasswordPopupSceneBase<TArgs> : ArgumentPopupSceneBase<TArgs>
    where TArgs : PopupSceneArgsBase
{
    [Stored]
    public InputField PasswordInput { get; set; } = null!;

    [Stored]
    public Button PasswordEditButton { get; set; } = null!;

    [Stored]
    public UIElement AlertText { get; set; } = null!;

    [Stored]
    public Button OkButton { get; set; } = null!;

    [Stored]
    public Button CancelButton { get; set; } = null!;

    protected virtual bool IsAvailablePassword => LobbyRoomNameAndPassword.IsValidPassword(PasswordInput.Text);

    protected override void InitializeCore()
    {
        BindClick(CancelButton, static () => CloseAsync());
        PasswordEditButton.SubscribeTap(CanUserInput, PasswordInput.Select).AddTo(LifetimeDisposables);
        BindClick(OkButton, () => CloseAsync(PasswordInput.Text));
        Observable.EveryChange(() => IsAvailablePassword).Subscribe(isAvailable =>
        {
            OkButton.Interactable = isAvailable;
            AlertText.ShowInPlace(!isAvailable);
        }).AddTo(LifetimeDisposables);
    }
}

public sealed class LobbyPasswordCheckPopupScene : LobbyPasswordPopupSceneBase<LobbyPasswordCheckPopupSceneArgs>
{
    protected override void Fill(LobbyPasswordCheckPopupSceneArgs args) => PasswordInput.Text = "";
}

/// <summary>An empty password stands for all rooms.</summary>
public sealed class LobbySearchPopupScene : LobbyPasswordPopupSceneBase<LobbySearchPopupSceneArgs>
{
    [Stored]
    public Button ResetButton { get; set; } = null!;

    protected override bool IsAvailablePassword => PasswordInput.Text.Length == 0 || base.IsAvailablePassword;

    protected override void InitializeCore()
    {
        base.InitializeCore();
        ResetButton.SubscribeTap(CanUserInput, () => PasswordInput.Text = "").AddTo(LifetimeDisposables);
    }

    protected override void Fill(LobbySearchPopupSceneArgs args) => PasswordInput.Text = args.PreviousPassword;
}
