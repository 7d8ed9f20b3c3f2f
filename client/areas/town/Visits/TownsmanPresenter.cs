using Solvane.Quorin.Areas.Menu.Scenes;
using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Quorin.Areas.User.Scripts;
using Solvane.Quorin.Features.AvatarIcon;
using Solvane.Share.Responses.User;

namespace Solvane.Quorin.Areas.MyTown.Presenters;

/// <summary>Somebody with a town: their face, their name and the levels of their places together.</summary>
public sealed class TownsmanPresenter : SolvanePresenterBase<Unit>
{
    private readonly ReactiveProperty<AvatarIconParameter?> face = new();
    private readonly ReactiveProperty<NameAndRole> nameAndRole = new(new NameAndRole("", RoleType.None));

    [Stored]
    private AvatarIconPresenter icon = null!;

    [Stored]
    private UserNamePresenter userName = null!;

    [Stored]
    private TextElement level = null!;

    public override void Initialize(Unit argument, SceneSharedParameters sceneShared)
    {
        icon.Initialize(face, sceneShared);
        userName.Initialize(nameAndRole, sceneShared);
    }

    /// <param name="note">Stands in the place of the level.</param>
    public void ShowUser(UserResponse user, string? note = null)
    {
        (face.Value, nameAndRole.Value) = (new(user.DisplayJobId, user.AvatarInfo), new(user.Name, user.CurrentRoleType));
        level.Text = note ?? $"{Term.Gather.GatherTotalLevel.GetTerm()} {user.GatherTotalLevel}";
    }

    /// <summary>Makes it a row: a tap does something, a long press leads to the profile.</summary>
    public void BindRow(UserResponse user, SceneSharedParameters sceneShared, Func<IObservable<Unit>> onTap)
    {
        var trigger = Transform.Parent!.GetComponent<ObservableLongPointerDownTrigger>()!;
        trigger.SubscribeClick(sceneShared.CanUserInput, onTap).AddTo(LifetimeDisposables);
        trigger.SubscribeLongPointerDown(sceneShared.CanUserInput, () => NavigationService.Current.NavigateAsync(new UserProfileSceneArgs(user.Uid))).AddTo(LifetimeDisposables);
    }
}
