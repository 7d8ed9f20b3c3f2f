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
    private CursorSetPresenter _cursorSetPresenter = null!;

    [Stored]
    public TrainingBattleInfoPresenter BattleInfoPresenter { get; private set; } = null!;

    public override IObservable<Unit> OnEnter(bool stayVisible, NavigationOptions options) => stayVisible
        ? base.OnEnter(stayVisible, options)
        : base.OnEnter(stayVisible, options)
            .SelectMany(_ => Field.CreateFieldAsync())
            .SelectMany(static _ => BattleSceneMemory.UnloadSceneAndAssets())
            .SelectMany(_ => Field.State.Value == TrainingBattleFieldState.Created && !Field.HasInitializeError ? Observable.ReturnUnit() : LoadingDisplay.Hide())
            .Do(_ => Field.EnableTransition());

    protected override IObservable<Unit> InitializeFieldAsync()
    {
        _fieldPresenter.RegisterInitialize(Field, SceneShared, LoadingDisplay);
        return Field.InitializeAsync(_referencesForModel);
    }

    protected override void InitializeCore()
    {
        if (Field.HasInitializeError)
        {
            return;
        }

        _fieldPresenter.CommandPanelPresenter.Initialize(new(Field.CurrentPlayer), SceneShared);
        _battleMenuPresenter.Initialize(Field, SceneShared);
        BattleInfoPresenter.Initialize(Field, SceneShared);
        _cursorSetPresenter.Initialize(new(_fieldPresenter, Field.EnableTargetCursor, Field.CurrentPlayer), SceneShared);
        FlagStreams.All(Field.Visual.ShowPauseMenuInSpectacle, Field.IsClearOrGameOver.Not()).SubscribeToShow(_battleMenuPresenter).AddTo(LifetimeDisposables);
    }
}
