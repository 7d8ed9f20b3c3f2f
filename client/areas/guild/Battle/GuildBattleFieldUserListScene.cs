using Solvane.Quorin.Areas.Guild.Scripts;
using Solvane.Quorin.Areas.GuildBattle.Presenters;
using Solvane.Quorin.Areas.GuildBattle.Scripts;
using Solvane.Share.Logics;
using Solvane.Share.Responses.Guild;
using Solvane.Share.Responses.GuildBattle;

namespace Solvane.Quorin.Areas.GuildBattle.Scenes;

/// <param name="targetReserved">The place that is given away.</param>
/// <param name="changeSubject">Hears when the place has been cleared.</param>
public sealed class GuildBattleFieldUserListSceneArgs(ReservedFieldPlayerPresenterArgs targetReserved, Subject<GuildBattleReservedFieldResponse> changeSubject)
    : SolvaneSceneArgsBase(SceneNames.GuildBattleFieldUserList)
{
    public ReservedFieldPlayerPresenterArgs TargetReserved { get; } = targetReserved;

    public Subject<GuildBattleReservedFieldResponse> ChangeSubject { get; } = changeSubject;
}

/// <summary>Reserves a place for a member of the guild, or clears it.</summary>
public sealed class GuildBattleFieldUserListScene : FieldUserListSceneBase<GuildBattleFieldListItemPresenterArgs, GuildBattleFieldListItemPresenter>
{
    [Stored]
    public Button RemoveField { get; set; } = null!;

    protected override int UserNum => Members.Length;

    private static GuildUserResponse[] Members => GuildModel.Instance().LastStatus.Users.Value;

    private GuildBattleFieldUserListSceneArgs Args => (GuildBattleFieldUserListSceneArgs)RawArg!;

    private ReservedFieldPlayerPresenterArgs Target => Args.TargetReserved;

    protected override void InitializeCore()
    {
        base.InitializeCore();
        BindClick(RemoveField, () => Reserve(Target.Model!.Uid, GuildBattleFieldType.None, PlayerPosition.Any, Args.ChangeSubject.OnNext));
    }

    protected override void Fill(Arrival arrival)
    {
        RemoveField.Show(Target.Model is not null);
        base.Fill(arrival);
    }

    protected override GuildBattleFieldListItemPresenterArgs[] GetCandidates() =>
        [.. Members.Where(member => member.Uid != Target.Model?.Uid).Select(member => new GuildBattleFieldListItemPresenterArgs(member, Guild, Target))];

    protected override (GuildBattleFieldType Field, PlayerPosition Position) GetPlace(GuildBattleFieldListItemPresenterArgs user) =>
        (user.Model.GetReservedFieldType(false), user.Model.GetReservedFieldPos(false));

    protected override int GetPower(GuildBattleFieldListItemPresenterArgs user) => user.Model.UserModel.Power.TotalPower();

    protected override IObservable<Unit> Choose(GuildBattleFieldListItemPresenterArgs user) =>
        Reserve(user.Model.Uid, Target.FieldType.Value, Target.Position, static _ => { });

    private static IObservable<Unit> Reserve(uint uid, GuildBattleFieldType field, PlayerPosition position, Action<GuildBattleReservedFieldResponse> tell) =>
        new SolvaneClient().GuildBattle.ReserveGuildBattleFieldByManagerAsync(uid, false, field, position)
            .Do(reply =>
            {
                if (reply is not null)
                {
                    tell(reply);
                }
            })
            .SelectMany(static reply => NavigationService.Current.NavigateBackWithUnloadSelfAsync(reply));
}
