using Solvane.Quorin.Areas.Chat.Scripts;
using Solvane.Quorin.Areas.Menu.Scenes;
using Solvane.Quorin.Areas.Menu.Scripts;
using Solvane.Quorin.Areas.Shared.Components;
using Solvane.Quorin.Areas.User.Scripts;
using Solvane.Quorin.Features.AvatarIcon;
using Solvane.Quorin.Features.UI.EngineUI;
using Solvane.Share.Logics;
using Solvane.Share.Responses.Guild;
using Solvane.Share.Responses.User;

namespace Solvane.Quorin.Areas.Shared.Presenters;

public class UserListItemPresenterArgs
{
    public UserResponse? UserInfo { get; set; }

    public GuildUserResponse? GuildUserInfo { get; set; }

    /// <summary>Of both forms of the action button.</summary>
    public Visibility ActionVisibility { get; set; } = Visibility.Visible;

    public Visibility TalkVisibility { get; set; } = Visibility.Collapsed;
}

/// <summary>
/// A row that tells of a player. Its owner decides what the action button does, and shows its negative form instead when the
/// action takes something back.
/// </summary>
public class UserListItemPresenter : SolvanePresenterBase<UserListItemPresenterArgs>
{
    private readonly ReactiveProperty<AvatarIconParameter?> avatarIconParameter = new();
    private readonly ReactiveProperty<NameAndRole> nameAndRole = new();
    private readonly ReactiveProperty<UserResponse?> userInfo = new();

    [Stored]
    public AvatarIconPresenter Icon { get; set; } = null!;

    [Stored]
    public UserNamePresenter UserName { get; set; } = null!;

    [Stored]
    public TextElement Rank { get; set; } = null!;

    [Stored]
    public TextElement Message { get; set; } = null!;

    [Stored]
    public TextElement Power { get; set; } = null!;

    [Stored]
    public OnlineInformationPresenter LastLogin { get; set; } = null!;

    [Stored]
    public Button Action { get; set; } = null!;

    [Stored]
    public TextElement ActionButtonText { get; set; } = null!;

    [Stored]
    public Button NegativeAction { get; set; } = null!;

    [Stored]
    public TextElement NegativeActionButtonText { get; set; } = null!;

    /// <summary>Held, it leads to the player's profile.</summary>
    [Stored]
    public ObservableLongPointerDownTrigger UserProfileButton { get; set; } = null!;

    [Stored]
    public Button Talk { get; set; } = null!;

    public string ActionName
    {
        get => ActionButtonText.Text;
        set => ActionButtonText.Text = NegativeActionButtonText.Text = value;
    }

    public VisibilityReactiveProperty ActionVisibility => Action.GetComponent<UIElement>()!.Visibility;

    public VisibilityReactiveProperty NegativeActionVisibility => NegativeAction.GetComponent<UIElement>()!.Visibility;

    public VisibilityReactiveProperty TalkVisibility => Talk.GetComponent<UIElement>()!.Visibility;

    /// <summary>The form of the action button that is shown.</summary>
    public Button EnabledAction => ActionVisibility.Value == Visibility.Visible ? Action : NegativeAction;

    public bool Interactable
    {
        get => Action.Interactable;
        set => Action.SetInteractableWithSwitchPattern(value);
    }

    public UserResponse? UserInfo
    {
        get => userInfo.Value;
        set => userInfo.Value = value;
    }

    public GuildUserResponse? GuildUserInfo { get; set; }

    private bool IsOwn => UserInfo?.Uid == ApplicationContext.Current.Uid;

    public override void Initialize(UserListItemPresenterArgs presenterArgument, SceneSharedParameters sceneShared)
    {
        Icon.Initialize(avatarIconParameter, sceneShared);
        UserName.Initialize(nameAndRole, sceneShared);
        LastLogin.Initialize(userInfo, sceneShared);
        ActionVisibility.Value = NegativeActionVisibility.Value = presenterArgument.ActionVisibility;
        TalkVisibility.Value = presenterArgument.TalkVisibility;
        (UserInfo, GuildUserInfo) = (presenterArgument.UserInfo, presenterArgument.GuildUserInfo);
        userInfo.Subscribe(Show).AddTo(LifetimeDisposables);
        Talk.SubscribeClick(sceneShared.CanUserInput, () => IsOwn ? Observable.ReturnUnit() : ChatContext.Instance.NavigateToPeer(UserInfo!.Uid)).AddTo(LifetimeDisposables);
        UserProfileButton.SubscribeLongPointerDown(sceneShared.CanUserInput, () => NavigationService.Current.NavigateAsync(new UserProfileSceneArgs(UserInfo!.Uid))).AddTo(LifetimeDisposables);
    }

    private void Show(UserResponse? user)
    {
        if (user is null)
        {
            return;
        }

        Rank.Text = $"Lv{user.Level}";
        Message.Text = user.UserMessage ?? "";
        Power.Text = $"{user.Power.TotalPower()}";
        avatarIconParameter.Value = new(user.DisplayJobId, user.AvatarInfo);
        nameAndRole.Value = new(user);
        if (TalkVisibility.Value == Visibility.Visible)
        {
            Talk.Interactable = !IsOwn && !BlackList.IsBlackList(user.Uid);
            Talk.GetComponent<GraphicGroup>()?.SetColor(Color.White, !Talk.Interactable);
        }
    }
}
