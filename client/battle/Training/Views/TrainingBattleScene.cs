/*
 * Brings the training battle's presenters together with its model. TrainingBattleSceneArgs carries
 * the field into the scene, InitializeFieldAsync has it built with the stored object references,
 * and InitializeViews binds the menu and the information panel to that same field.
 */
using Assets.Scripts.Areas.Battle.Scripts.Training;
using Solvane.Quorin.Areas.Battle.Presenters;
using Solvane.Quorin.Areas.Battle.Presenters.Training;
using Solvane.Quorin.Areas.Battle.Scenes;
using Solvane.Quorin.Features.UI.Loadings;

namespace Solvane.Quorin.Areas.TrainingBattle.Scenes;

public sealed class TrainingBattleSceneArgs(TrainingBattleField model, LoadingDisplay? loadingDisplay)
    : BattleSceneArgs<TrainingBattleField>(SceneNames.TrainingBattle, model, loadingDisplay);

public sealed class TrainingBattleScene : BattleSceneBase<TrainingBattleField>
{
    [Stored]
    private TrainingBattleFieldPresenter _fieldPresenter = null!;

    [Stored]
    private TrainingBattleObjectReferences _referencesForModel = null!;

    [Stored]
    private TrainingBattleMenuPresenter _battleMenuPresenter = null!;

    [Stored]
    public TrainingBattleInfoPresenter BattleInfoPresenter { get; private set; } = null!;

    protected override BattleFieldPresenterBase FieldPresenter => _fieldPresenter;

    /// <summary>
    /// Only a battle still in the Created state has an opening; one entered in another state goes
    /// without.
    /// </summary>
    protected override bool HasOpening => Field.State.Value == TrainingBattleFieldState.Created;

    protected override IObservable<Unit> InitializeFieldAsync()
    {
        // The presenter must be answering before the model is initialized, since the field's views
        // are built in reply to the model's event.
        _fieldPresenter.RegisterInitialize(Field, SceneShared, LoadingDisplay);
        return Field.InitializeAsync(_referencesForModel);
    }

    protected override void InitializeViews()
    {
        _battleMenuPresenter.Initialize(Field, SceneShared);
        BattleInfoPresenter.Initialize(Field, SceneShared);
        Field.Visual.ShowPauseMenuInSpectacle.SubscribeToShow(_battleMenuPresenter).AddTo(LifetimeDisposables);
    }
}
