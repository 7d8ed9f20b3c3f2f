using Solvane.Quorin.Areas.Camp.Scenes;
using Solvane.Quorin.Areas.Camp.Scripts.Common;
using Solvane.Quorin.Areas.TrainingBattle.Presenters;
using Solvane.Quorin.Areas.TrainingBattle.Scripts;

namespace Solvane.Quorin.Areas.TrainingBattle.Scenes;

public sealed class TrainingBattleListSceneArgs(TrainingBattleGroupUnit trainingBattleGroup) : SolvaneSceneArgsBase(SceneNames.TrainingBattleList)
{
    public TrainingBattleGroupUnit TrainingBattleGroup => trainingBattleGroup;
}

/// <summary>The battles of one group.</summary>
public sealed class TrainingBattleListScene : CampSceneBase
{
    private readonly ReactiveProperty<TrainingBattleGroupUnit?> model = new();

    [Stored]
    public TrainingBattleListPresenter TrainingBattleListPresenter { get; set; } = null!;

    [Stored]
    public ScrollRect ScrollRect { get; set; } = null!;

    public override CampTopLevelScene TopLevelScene => CampTopLevelScene.Home;

    public override bool IsMiniHeader => true;

    private TrainingBattleListSceneArgs Args => RawArg as TrainingBattleListSceneArgs ?? throw new ArgumentNullException(nameof(TrainingBattleListSceneArgs));

    public override IObservable<Unit> Enter(NavigationOptions options) => options.HasFlag(NavigationOptions.NavigateBack) || Args.LoadingDisplay is not { } display
        ? base.Enter(options)
        : display.Hide().LastOrDefaultAsync().SelectMany(_ => base.Enter(options));

    protected override void InitializeCore() => TrainingBattleListPresenter.Initialize(model, SceneShared);

    protected override void Fill(Arrival arrival)
    {
        if (arrival == Arrival.Anew)
        {
            model.Value = Args.TrainingBattleGroup;
            ScrollRect.VerticalNormalizedPosition = 1;
        }
    }
}
