using Solvane.Share.Logics;
using Solvane.Share.Responses.Quest;
using Talmet.Quorin.Components.Imprex;

namespace Solvane.Quorin.Areas.Lobby.Scenes;

/// <summary>Answers a <see cref="LobbyInvitation"/>, or nothing.</summary>
public sealed class LobbyInvitationTextSelectionPopupSceneArgs() : PopupSceneArgsBase(SceneNames.LobbyInvitationTextSelectionPopup);

public sealed record LobbyInvitation(string Text, bool IsNotification);

/// <summary>The player's words for invitations, to edit and to pick from.</summary>
public sealed class LobbyInvitationTextSelectionPopupScene : ArgumentPopupSceneBase<LobbyInvitationTextSelectionPopupSceneArgs>
{
    private const string PlayerPrefsKey = "LobbyInvitationTextSelectionPopupNotification";

    private readonly ReactiveCollection<UserLobbyInvitationTextResponse> invitationTexts = [];

    [Stored]
    public LobbyInvitationTextListPresenter LobbyInvitationTextList { get; set; } = null!;

    [Stored]
    public ImprexizedToggle NotificationSwitchButton { get; set; } = null!;

    [Stored]
    public Button CancelButton { get; set; } = null!;

    public static bool IsNotification => Preferences.GetInt(PlayerPrefsKey, 1) != 0;

    protected override void InitializeCore()
    {
        LobbyInvitationTextList.Initialize(invitationTexts, SceneShared);
        NotificationSwitchButton.Initialize(IsNotification);
        NotificationSwitchButton.Selected.Skip(1).Subscribe(static isOn => Preferences.SetInt(PlayerPrefsKey, isOn ? 1 : 0)).AddTo(LifetimeDisposables);
        RegisterAsDefaultCancelButton(CancelButton, static () => CloseAsync());
    }

    protected override void Fill(LobbyInvitationTextSelectionPopupSceneArgs args) => invitationTexts.Refill(ApplicationContext.Current.User.UserLobbyInvitationText.All);
}

public sealed class LobbyInvitationTextListPresenter : RowListPresenter<UserLobbyInvitationTextResponse, LobbyInvitationTextPresenter>;

/// <summary>Each edit is saved at once.</summary>
public sealed class LobbyInvitationTextPresenter : SolvanePresenterBase<UserLobbyInvitationTextResponse>
{
    private static readonly Logger logger = new(nameof(LobbyInvitationTextPresenter));

    [Stored]
    public InputField InputField { get; set; } = null!;

    [Stored]
    public Button SelectButton { get; set; } = null!;

    private string Text => InputField.Text.Trim();

    public override void Initialize(UserLobbyInvitationTextResponse record, SceneSharedParameters sceneShared)
    {
        (InputField.CharacterLimit, InputField.EscapeRestores, InputField.Text) = (TextLimits.RoomInvitation, true, record.Text);
        InputField.OnEndEditAsObservable()
            .Select(_ => InputField.Text = Text)
            .DistinctUntilChanged()
            .Subscribe(text => ApplicationContext.Current.User.UserLobbyInvitationText.Update(record.TextNo, text).Subscribe(static _ => { }, static error => logger.Exception(error)))
            .AddTo(LifetimeDisposables);
        SelectButton
            .SubscribeClick(sceneShared.CanUserInput, () => NavigationService.Current.NavigateBackAsync(new LobbyInvitation(Text, LobbyInvitationTextSelectionPopupScene.IsNotification)).ToUnit())
            .AddTo(LifetimeDisposables);
    }
}
