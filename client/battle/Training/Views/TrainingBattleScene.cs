using Assets.Scripts.Areas.Battle.Scripts.Training;
using Solvane.Quorin.Areas.Battle.Presenters;
using Solvane.Quorin.Areas.Battle.Presenters.Training;
using Solvane.Quorin.Areas.Battle.Scripts;
using Solvane.Quorin.Features.Spectacle.Theater;
using Solvane.Quorin.Features.UI.Loadings;

namespace Solvane.Quorin.Areas.TrainingBattle.Scenes;

/// <summary>The way to a training battle. Its loading display stays until the scene or the opening hides it.</summary>
public sealed class TrainingBattleSceneArgs : SolvaneSceneArgsBase
{
    public TrainingBattleSceneArgs(TrainingBattleField model, LoadingDisplay? loadingDisplay)
        : base(SceneNames.TrainingBattle)
    {
        Model = model;
        LoadingDisplay = loadingDisplay ?? LoadingDisplay.GetSceneChange();
        LoadingDisplay.HideNavigationLoadingTiming = HideNavigationLoadingTiming.Manual;
    }

    public TrainingBattleField Model { get; }
}

/// <summary>The screen of a training battle. It owns the field, and is the only scene loaded while that is fought.</summary>
public sealed class TrainingBattleScene : SolvaneSceneBase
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

    public override IEnumerable<SceneArgsBase> RequiredScenes => [];

    private TrainingBattleSceneArgs Args => RawArg as TrainingBattleSceneArgs ?? throw new InvalidOperationException("引数がありません");

    private TrainingBattleField Field => Args.Model;

    public override IObservable<Unit> PrepareAsync()
    {
        Field.AddTo(LifetimeDisposables);
        _fieldPresenter.RegisterInitialize(Field, SceneShared, Args.LoadingDisplay!);
        return Field.InitializeAsync(_referencesForModel).SelectMany(_ => base.PrepareAsync());
    }

    public override IObservable<Unit> OnEnter(bool stayVisible, NavigationOptions options) => stayVisible
        ? base.OnEnter(stayVisible, options)
        : base.OnEnter(stayVisible, options)
            .SelectMany(_ => Field.CreateFieldAsync())
            .SelectMany(static _ => UnloadSceneAndAssets())
            .SelectMany(_ => Field.State.Value == TrainingBattleFieldState.Created && !Field.HasInitializeError ? Observable.ReturnUnit() : Args.LoadingDisplay!.Hide())
            .Do(_ => Field.EnableTransition());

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

    private static IObservable<Unit> UnloadSceneAndAssets() => NavigationService.Current.UnloadAllAsync().LastOrDefaultAsync()
        .SelectMany(static _ => Observable.NextFrame())
        .Do(static _ =>
        {
            SpectacleTheater.Current.CleanCharacters(isOnlyCache: false);
            MemoryCleaning.Clean(MemoryCleaningMethod.UnusedAssets);
        });
}
