using Solvane.Quorin.Areas.Chat.Scripts;
using Solvane.Quorin.Features.AvatarIcon;
using Solvane.Share.Logics;
using Solvane.Share.Responses.Guild;
using Solvane.Share.Responses.User;

namespace Solvane.Quorin.Areas.Shared.Presenters;

public class UserListMultiFunctionPresenterArgs
{
    public UserResponse? UserInfo { get; set; }

    public GuildUserResponse? GuildUserInfo { get; set; }

    /// <summary>The captions of the row's buttons.</summary>
    public string[] ActionNames { get; set; } = [];
}

/// <summary>A row that tells of a player and offers several actions. Its owner decides what each of them does.</summary>
public class UserListMultiFunctionPresenter : SolvanePresenterBase<UserListMultiFunctionPresenterArgs>
{
    private readonly ReactiveProperty<UserResponse?> userInfo = new();
    private Sprite? portrait;

    [Stored]
    public ImageElement Icon { get; set; } = null!;

    [Stored]
    public TextElement UserName { get; set; } = null!;

    [Stored]
    public TextElement Rank { get; set; } = null!;

    [Stored]
    public TextElement Message { get; set; } = null!;

    [Stored]
    public TextElement Power { get; set; } = null!;

    [Stored]
    public TextElement LastLogin { get; set; } = null!;

    [Stored]
    public UniformGrid ActionPanel { get; set; } = null!;

    [Stored]
    public Button ActionPrefab { get; set; } = null!;

    [Stored]
    public Button Talk { get; set; } = null!;

    /// <summary>A button for each name, in their order.</summary>
    public IReadOnlyList<Button> Actions { get; private set; } = [];

    public UserResponse? UserInfo
    {
        get => userInfo.Value;
        set => userInfo.Value = value;
    }

    public GuildUserResponse? GuildUserInfo { get; set; }

    private bool IsOwn => UserInfo?.Uid == ApplicationContext.Current.Uid;

    public override void Initialize(UserListMultiFunctionPresenterArgs presenterArgument, SceneSharedParameters sceneShared)
    {
        (UserInfo, GuildUserInfo) = (presenterArgument.UserInfo, presenterArgument.GuildUserInfo);
        Actions = [.. presenterArgument.ActionNames.Select(AddAction)];
        Disposable.Create(() => ShowPortrait(null)).AddTo(LifetimeDisposables);
        userInfo.Where(static user => user is not null).Select(static user => user!).Do(Show)
            .SelectMany(AvatarIconFactory.Instance.CreateAsync).Subscribe(ShowPortrait).AddTo(LifetimeDisposables);
        Talk.SubscribeClick(sceneShared.CanUserInput, () => IsOwn ? Observable.ReturnUnit() : ChatContext.Instance.NavigateToPeer(UserInfo!.Uid)).AddTo(LifetimeDisposables);
    }

    /// <summary>What was shown before goes back.</summary>
    private void ShowPortrait(Sprite? sprite)
    {
        AvatarIconFactory.Instance.DisposeSprite(portrait);
        portrait = sprite;
        Icon.Alive()?.Sprite = sprite;
    }

    private Button AddAction(string name, int index)
    {
        var action = ActionPanel.AddCopy(ActionPrefab.SceneObject, index).GetComponent<Button>()!;
        action.GetComponentInChildren<TextElement>()!.Text = name;
        return action;
    }

    private void Show(UserResponse user)
    {
        UserName.Text = user.Name;
        Rank.Text = $"Lv{user.Level}";
        Message.Text = user.UserMessage ?? "";
        Power.Text = $"{user.Power.TotalPower()}";
        LastLogin.Text = user.LastLogin ?? "";
        Talk.Interactable = !IsOwn;
    }
}
