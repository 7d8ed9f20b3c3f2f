/*
 * Fits the shared battle menu to a training battle: the base gets the visual's field and the exit,
 * and a filter element follows the menu's open state.
 */
using Assets.Scripts.Areas.Battle.Scripts.Training;

namespace Solvane.Quorin.Areas.Battle.Presenters.Training;

public sealed class TrainingBattleMenuPresenter : BattleMenuPresenterBase<ITrainingBattleField>
{
    [Stored]
    private UIElement _filterElement = null!;

    public override void Initialize(ITrainingBattleField argument, SceneSharedParameters sceneShared)
    {
        Initialize(argument.BattleVisual.Field, argument.Exit, sceneShared);
        IsOpen.SubscribeToShow(_filterElement).AddTo(LifetimeDisposables);
    }
}
