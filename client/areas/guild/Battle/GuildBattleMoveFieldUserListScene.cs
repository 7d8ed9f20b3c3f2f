using Solvane.Quorin.Areas.GuildBattle.Presenters;
using Solvane.Quorin.Areas.GuildBattle.Scripts;
using Solvane.Share.Responses.GuildBattle;

namespace Solvane.Quorin.Areas.GuildBattle.Scenes;

/// <param name="targetReserved">The place that is given away.</param>
/// <param name="model">The battle that is about to begin.</param>
public sealed class GuildBattleMoveFieldUserListSceneArgs(GuildBattleFieldPlayerPresenterArgs targetReserved, GuildBattleModel model)
    : SolvaneSceneArgsBase(SceneNames.GuildBattleMoveFieldUserList)
{
    public GuildBattleFieldPlayerPresenterArgs TargetReserved { get; } = targetReserved;

    public GuildBattleModel Model { get; } = model;
}

/// <summary>Moves a member of the guild to another place before the battle. The answer is what the server says to it.</summary>
public sealed class GuildBattleMoveFieldUserListScene : FieldUserListSceneBase<GuildBattleMoveFieldListItemPresenterArgs, GuildBattleMoveFieldListItemPresenter>
{
    protected override int UserNum => Users.Length;

    private GuildBattleMoveFieldUserListSceneArgs Args => (GuildBattleMoveFieldUserListSceneArgs)RawArg!;

    private GuildBattleFieldPlayerPresenterArgs Target => Args.TargetReserved;

    private GuildBattleUserResponse[] Users => Args.Model.Matching.Value!.OwnUsers;

    protected override GuildBattleMoveFieldListItemPresenterArgs[] GetCandidates() => [.. Users
        .Where(user => user.User.Uid != Target.Model?.User.Uid)
        .Select(user => new GuildBattleMoveFieldListItemPresenterArgs(user.BattleUser, Guild, Target))];

    protected override (GuildBattleFieldType Field, PlayerPosition Position) GetPlace(GuildBattleMoveFieldListItemPresenterArgs user) =>
        (user.BattleUser.CurrentFieldType, user.BattleUser.CurrentFieldPosition);

    protected override int GetPower(GuildBattleMoveFieldListItemPresenterArgs user) => user.BattleUser.MatchingPower;

    protected override IObservable<Unit> Choose(GuildBattleMoveFieldListItemPresenterArgs user) => new SolvaneClient().GuildBattle
        .MoveGuildBattleFieldByManagerAsync(user.BattleUser.Uid, Target.FieldType.Value, Target.Position)
        .SelectMany(static reply => NavigationService.Current.NavigateBackWithUnloadSelfAsync(reply));
}
