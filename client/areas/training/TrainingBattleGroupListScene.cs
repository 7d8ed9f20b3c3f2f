using Solvane.Quorin.Areas.Camp.Scenes;
using Solvane.Quorin.Areas.Camp.Scripts.Common;
using Solvane.Quorin.Areas.Home.Scenes;
using Solvane.Quorin.Areas.TrainingBattle.Presenters;
using Solvane.Quorin.Areas.TrainingBattle.Scripts;
using Solvane.Quorin.Features.UI.Loadings;

namespace Solvane.Quorin.Areas.TrainingBattle.Scenes;

/// <param name="result">Of the battle that the player comes from, if they have read its result.</param>
public sealed class TrainingBattleGroupListSceneArgs(TrainingBattleResult? result) : SolvaneSceneArgsBase(SceneNames.TrainingBattleGroupList)
{
    public TrainingBattleResult? Result => result;

    /// <summary>The group whose battles are shown at once.</summary>
    public int? NavigateTrainingBattleGroupId { get; set; }
}

/// <summary>The groups of training battles.</summary>
public sealed class TrainingBattleGroupListScene : CampSceneBase
{
    private readonly TrainingBattleGroupList model = new();
    private uint? owner;

    [Stored]
    public TrainingBattleGroupListPresenter TrainingBattleGroupListPresenter { get; set; } = null!;

    [Stored]
    public ScrollRect ScrollRect { get; set; } = null!;

    public override CampTopLevelScene TopLevelScene => CampTopLevelScene.Home;

    public override bool IsMiniHeader => true;

    protected override SceneArgsBase WayOut => new HomeSceneArgs();

    private TrainingBattleGroupListSceneArgs Args => RawArg as TrainingBattleGroupListSceneArgs ?? throw new ArgumentNullException(nameof(TrainingBattleGroupListSceneArgs));

    public override IObservable<Unit> Enter(NavigationOptions options)
    {
        var entered = base.Enter(options);
        if (options.HasFlag(NavigationOptions.NavigateBack))
        {
            return entered;
        }

        return Args switch
        {
            { NavigateTrainingBattleGroupId: { } id } => entered.Do(_ => Follow(() => NavigateGroup(id))),
            { Result: { IsFirstComplete: true } result } => entered.Do(_ => Follow(() => NavigationService.Current.ShowPopupAsync(
                new TrainingBattleRewardPopupSceneArgs(result.GroupMaster, result.GroupMaster.Name)))),
            _ => entered,
        };
    }

    protected override void InitializeCore() => TrainingBattleGroupListPresenter.Initialize(model, SceneShared);

    /// <summary>The groups change only with a battle, after which the scene is a new one, and with the player.</summary>
    protected override IObservable<Unit> ArriveAsync(Arrival arrival)
    {
        var player = ApplicationContext.Current.Uid;
        return owner == player ? Observable.ReturnUnit() : model.Initialize().Do(_ => owner = player);
    }

    protected override void Fill(Arrival arrival)
    {
        if (arrival == Arrival.Anew)
        {
            ScrollRect.VerticalNormalizedPosition = 1;
        }
    }

    /// <summary>Another navigation has to wait for the one that has brought the player here.</summary>
    private void Follow(Func<IObservable<Unit>> navigate) =>
        SolvaneNavigationService.Current!.WaitCurrentNavigationEnd().SelectMany(_ => navigate()).Subscribe().AddTo(LifetimeDisposables);

    private IObservable<Unit> NavigateGroup(int groupId)
    {
        var group = model.TrainingBattleGroups.FirstOrDefault(group => group.TrainingBattleGroupId == groupId) ?? throw new InvalidOperationException($"TrainingBattleGroup Not Found:{groupId}");
        Args.LoadingDisplay?.HideNavigationLoadingTiming = HideNavigationLoadingTiming.AfterOperate;
        return NavigationService.Current.NavigateAsync(new TrainingBattleListSceneArgs(group) { LoadingDisplay = Args.LoadingDisplay });
    }
}
