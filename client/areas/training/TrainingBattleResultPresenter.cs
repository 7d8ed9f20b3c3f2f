using Solvane.Quorin.Areas.TrainingBattle.Scenes;

namespace Solvane.Quorin.Areas.TrainingBattle.Presenters;

/// <summary>The way on from a result.</summary>
public sealed class TrainingBattleResultPresenter : SolvanePresenterBase<Func<TrainingBattleResult>>
{
    [Stored]
    public Button NextButton { get; set; } = null!;

    public override void Initialize(Func<TrainingBattleResult> presenterArgument, SceneSharedParameters sceneShared) =>
        NextButton.SubscribeClick(sceneShared.CanUserInput, () => presenterArgument().NavigateGroupList()).AddTo(LifetimeDisposables);
}
