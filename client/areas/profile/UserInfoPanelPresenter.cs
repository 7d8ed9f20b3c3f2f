using Solvane.Quorin.Areas.Menu.Scenes;
using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Quorin.Areas.User.Scripts;
using Solvane.Quorin.Features.AvatarIcon;
using Solvane.Share.Logics;
using Solvane.Share.Responses.User;

namespace Solvane.Quorin.Areas.Menu.Presenters;

/// <summary>A card that tells of another player. Holding it opens the profile.</summary>
public class UserInfoPanelPresenter : RecycledRowPresenter<UserInfoListItemResponse>
{
    private readonly ReactiveProperty<NameAndRole> nameAndRole = new();
    private readonly ReactiveProperty<AvatarIconParameter?> avatarIcon = new();
    private readonly ReactiveProperty<UserResponse?> user = new();

    [Stored]
    public UserNamePresenter UserNamePresenter { get; set; } = null!;

    /// <summary>None on a card that leads nowhere.</summary>
    [Stored]
    public ObservableLongPointerDownTrigger? BaseButton { get; set; }

    [Stored]
    public TextElement GuildNameText { get; set; } = null!;

    [Stored]
    public TextElement RankText { get; set; } = null!;

    [Stored]
    public TextElement TotalPowerText { get; set; } = null!;

    [Stored]
    public TextElement CommentText { get; set; } = null!;

    [Stored]
    public AvatarIconPresenter AvatarIconPresenter { get; set; } = null!;

    [Stored]
    public OnlineInformationPresenter LastLogin { get; set; } = null!;

    /// <summary>The profile then offers no way into the chat.</summary>
    [Stored]
    public bool IsNavigateFromTalk { get; set; }

    public static NameAndRole GetNameAndRole(UserInfoListItemResponse info) => new(info.User);

    public override void ReplaceModel(UserInfoListItemResponse model)
    {
        base.ReplaceModel(model);
        GuildNameText.Text = model.GuildId is null ? Term.Chat.IndependentUser.GetTerm() : model.GuildName;
        (RankText.Text, TotalPowerText.Text) = ($"Lv{model.User.Level}", $"{model.User.Power.TotalPower()}");
        CommentText.Text = model.User.UserMessage ?? Term.Chat.NoComment.GetTerm();
        (user.Value, nameAndRole.Value, avatarIcon.Value) = (model.User, GetNameAndRole(model), new(model.User.DisplayJobId, model.User.AvatarInfo));
        SetBaseButtonEvent(model);
    }

    protected override void InitializeParts(UserInfoListItemResponse first)
    {
        UserNamePresenter.Initialize(nameAndRole, SceneShared);
        LastLogin.Initialize(user, SceneShared);
        AvatarIconPresenter.Initialize(avatarIcon, SceneShared);
    }

    /// <summary>Says what the card does when it is pressed.</summary>
    protected virtual void SetBaseButtonEvent(UserInfoListItemResponse model)
    {
        if (BaseButton is not null)
        {
            BindHold(BaseButton, () => NavigateToProfile(model));
        }
    }

    protected IObservable<Unit> NavigateToProfile(UserInfoListItemResponse model) =>
        NavigationService.Current.NavigateAsync(new UserProfileSceneArgs(model.User.Uid) { IsNavigateFromTalk = IsNavigateFromTalk });
}

/// <summary>A long list of players' cards.</summary>
public class UserInfoPanelVirtualizedListPresenter : RecycledRowListPresenter<UserInfoListItemResponse, UserInfoPanelPresenter>
{
    [Stored]
    public bool IsNavigateFromTalk { get; set; }

    protected override void Fill(UserInfoPanelPresenter row, UserInfoListItemResponse model)
    {
        row.IsNavigateFromTalk = IsNavigateFromTalk;
        base.Fill(row, model);
    }
}
