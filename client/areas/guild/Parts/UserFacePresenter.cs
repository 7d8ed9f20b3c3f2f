using Solvane.Quorin.Areas.Menu.Scenes;
using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Quorin.Areas.User.Scripts;
using Solvane.Quorin.Features.AvatarIcon;
using Solvane.Share.Responses.User;

namespace Solvane.Quorin.Areas.Guild.Presenters;

/// <summary>A player's portrait with whatever its template tells beside it. Where its template has the trigger for it, holding it leads to their profile.</summary>
public sealed class UserFacePresenter : SolvanePresenterBase<Unit>
{
    private readonly ReactiveProperty<AvatarIconParameter?> iconParameter = new();
    private readonly ReactiveProperty<NameAndRole> nameAndRole = new();
    private readonly ReactiveProperty<UserResponse?> user = new();

    [Stored]
    public AvatarIconPresenter Icon { get; set; } = null!;

    [Stored]
    public UserNamePresenter? UserName { get; set; }

    [Stored]
    public OnlineInformationPresenter? OnlineInfomation { get; set; }

    [Stored]
    public ObservableLongPointerDownTrigger? ProfileButton { get; set; }

    public override void Initialize(Unit argument, SceneSharedParameters sceneShared)
    {
        Icon.Initialize(iconParameter, sceneShared);
        UserName?.Initialize(nameAndRole, sceneShared);
        OnlineInfomation?.Initialize(user, sceneShared);
        ProfileButton?.SubscribeLongPointerDown(sceneShared.CanUserInput, () => user.Value is { } shown
            ? NavigationService.Current.NavigateAsync(new UserProfileSceneArgs(shown.Uid), SceneStackOperation.Push)
            : Observable.ReturnUnit()).AddTo(LifetimeDisposables);
    }

    public void ShowUser(UserResponse? shown) => ShowUser(shown, shown?.DisplayJobId ?? 0, shown?.CurrentRoleType ?? RoleType.None);

    /// <summary>Shows a player in another job and role than those of their profile.</summary>
    public void ShowUser(UserResponse? shown, int jobId, RoleType role)
    {
        user.Value = shown;
        iconParameter.Value = shown is null ? null : new(jobId, shown.AvatarInfo);
        if (shown is not null)
        {
            nameAndRole.Value = new(shown.Name, role);
        }
    }
}
