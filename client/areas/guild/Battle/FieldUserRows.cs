using Solvane.Quorin.Areas.GuildBattle.Scripts;
using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Share.Responses.Guild;
using Solvane.Share.Responses.GuildBattle;
using Solvane.Share.Responses.User;

namespace Solvane.Quorin.Areas.GuildBattle.Presenters;

/// <param name="Model">The member of the row.</param>
/// <param name="TargetReserved">The place that they could have.</param>
public sealed record GuildBattleFieldListItemPresenterArgs(GuildUserResponse Model, GuildResponse Guild, ReservedFieldPlayerPresenterArgs TargetReserved);

/// <inheritdoc cref="GuildBattleFieldListItemPresenterArgs"/>
/// <param name="BattleUser">The member of the row.</param>
public sealed record GuildBattleMoveFieldListItemPresenterArgs(MatchGuildBattleUserResponse BattleUser, GuildResponse Guild, GuildBattleFieldPlayerPresenterArgs TargetReserved);

/// <summary>A member of the guild with the field that they are on, and a button that gives them a place.</summary>
public abstract class FieldUserRow<T> : SolvanePresenterBase<T>
{
    /// <summary>Tells of the player.</summary>
    [Stored]
    public UserListItemPresenter User { get; set; } = null!;

    [Stored]
    public TextElement FieldName { get; set; } = null!;

    public Button Action => User.Action;

    public UserResponse? UserInfo
    {
        get => User.UserInfo;
        set => User.UserInfo = value;
    }

    public GuildUserResponse? GuildUserInfo
    {
        get => User.GuildUserInfo;
        set => User.GuildUserInfo = value;
    }

    /// <param name="member">None for players who have left the guild meanwhile: then the row only tells of the field.</param>
    /// <param name="isTaken">Whether somebody has the place already.</param>
    protected void Show(GuildUserResponse? member, GuildBattleFieldType field, bool isTaken, SceneSharedParameters sceneShared)
    {
        User.Initialize(new() { UserInfo = member?.UserModel, GuildUserInfo = member }, sceneShared);
        User.NegativeActionVisibility.Value = Visibility.Collapsed;
        User.ActionName = isTaken ? "交換" : "設定";
        FieldName.Text = field.FieldName();
    }
}

public sealed class GuildBattleFieldListItemPresenter : FieldUserRow<GuildBattleFieldListItemPresenterArgs>
{
    public override void Initialize(GuildBattleFieldListItemPresenterArgs presenterArgument, SceneSharedParameters sceneShared) =>
        Show(presenterArgument.Model, presenterArgument.Model.GetReservedFieldType(false), presenterArgument.TargetReserved.Model is not null, sceneShared);
}

public sealed class GuildBattleMoveFieldListItemPresenter : FieldUserRow<GuildBattleMoveFieldListItemPresenterArgs>
{
    public override void Initialize(GuildBattleMoveFieldListItemPresenterArgs presenterArgument, SceneSharedParameters sceneShared) => Show(
        presenterArgument.Guild.Users.FirstOrDefault(member => member.Uid == presenterArgument.BattleUser.Uid),
        presenterArgument.BattleUser.CurrentFieldType,
        presenterArgument.TargetReserved.Model is not null,
        sceneShared);
}
