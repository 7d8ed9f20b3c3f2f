/*
 * Stages a training battle by answering the events of its model. RegisterInitialize ties one
 * answer to each of four events: building the field, the opening, victory and defeat. Each answer
 * is an observable that ends when its part of the show is over. The model's IsSuspend drives the
 * start button and takes away the icon that marks the player's own figure; MarkPlayer and
 * ObserveSuspension share that icon through one SerialDisposable. TrainingBattleFrontEffect places
 * the effects for the result.
 */
using Assets.Scripts.Areas.Battle.Scripts.Training;
using Solvane.Quorin.Areas.Battle.Components;
using Solvane.Quorin.Areas.Battle.Presenters.Quest;
using Solvane.Quorin.Areas.Battle.Scripts;
using Solvane.Quorin.Areas.Battle.Scripts.BrokerEvents;
using Solvane.Quorin.Areas.Battle.Scripts.Colosseum.BrokerEvents;
using Solvane.Quorin.Areas.Battle.Scripts.Effect;
using Solvane.Quorin.Areas.Battle.Scripts.Quest.BrokerEvents;
using Solvane.Quorin.Features.Audio;
using Solvane.Quorin.Features.UI.Loadings;
using Talmet.Quorin.Reactive;

namespace Solvane.Quorin.Areas.Battle.Presenters.Training;

/// <summary>The field of a training battle, with the shows at its start and its end.</summary>
public sealed class TrainingBattleFieldPresenter : BattleFieldPresenterBase
{
    /// <summary>
    /// How long the answer to a victory stays open, in seconds; a defeat gets 4 instead of 2.
    /// </summary>
    private const float WinSeconds = 2;
    private const float LoseSeconds = 4;

    /// <summary>
    /// Owns the one icon that marks the player. Null or another icon disposes the one before, and
    /// an icon that arrives after the presenter's end is disposed at once.
    /// </summary>
    private readonly SerialDisposable playerIconEffect = new();
    private LazyObservable<Unit>? opening;

    [Stored]
    private TrainingBattleFrontEffect _frontEffect = null!;

    [Stored]
    public EnemyPartyPresenter EnemyParty { get; private set; } = null!;

    /// <summary>Shown while the server holds the battle.</summary>
    [Stored]
    public Button StartTrainingBattleButton { get; private set; } = null!;

    public TrainingBattleFrontEffect FrontEffect => _frontEffect;

    public TrainingBattleField BattleField { get; private set; } = null!;

    public override BattleField Model => BattleField;

    /// <summary>The view builds itself when the model asks for it.</summary>
    public void RegisterInitialize(TrainingBattleField argument, SceneSharedParameters sceneShared, LoadingDisplay loadingDisplay)
    {
        // Comes first, since Model and the answers below read BattleField.
        BattleField = argument;
        playerIconEffect.AddTo(LifetimeDisposables);
        Answer<CreateFieldEventArgs>(() => InitializeAsync(sceneShared));
        // Kept in a field, so that a repeated start event gets the same opening instead of a
        // second one.
        Answer<BattleStartEventArgs>(() => opening ??= new(() => OnBattleStart(loadingDisplay)));
        Answer<GameClearEventArgs>(OnGameClear);
        Answer<GameOverEventArgs>(OnGameOver);
        // Must stay last: it tells the model that somebody answers now, and an event raised before
        // the four answers stand would find none of them.
        argument.IsMessageBrokerSubscribed.Value = true;
    }

    private IObservable<Unit> InitializeAsync(SceneSharedParameters sceneShared)
    {
        InitializeStage(sceneShared);
        AddParty(EnemyParty);
        // The order matters: the enemies are set up on a loaded stage, their wave starts once they
        // have been initialized, and only then do the views follow the model.
        return LoadStageAsync(BattleField.BattleVisual.Background.LoadAsync(), BattleField.Players)
            .SelectMany(_ => EnemyParty.InitializeAsync(BattleField.Enemies, FieldCamera, this))
            .SelectMany(_ => BattleField.Enemies.OnWaveStart())
            .Do(_ =>
            {
                Background.HideInvisibles();
                ObserveModel();
                ObserveSuspension(sceneShared);
            });
    }

    private void ObserveSuspension(SceneSharedParameters sceneShared)
    {
        // The icon goes when the battle becomes suspended, which is also when the start button
        // appears.
        BattleField.IsSuspend.WhenTrue().Subscribe(_ => playerIconEffect.Disposable = null).AddTo(LifetimeDisposables);
        BattleField.IsSuspend.SubscribeToShow(StartTrainingBattleButton).AddTo(LifetimeDisposables);
        StartTrainingBattleButton.SubscribeClick(sceneShared.CanUserInput, BattleField.StartTrainingBattle).AddTo(LifetimeDisposables);
    }

    /// <summary>The party waits on the field, and the enemies come.</summary>
    private IObservable<Unit> OnBattleStart(LoadingDisplay loadingDisplay)
    {
        SetPlayerPartyFieldUIVisible(PlayerParty, false);
        EnemyParty.Hide();
        BattleField.Resume(resumeOperate: false, resumeSkillReserve: true, resumeSkillPrepare: false);
        // LastOrDefaultAsync gives exactly one value even if Hide gives none or several, so the
        // steps below run once.
        return loadingDisplay.Hide().LastOrDefaultAsync()
            .SelectMany(_ =>
            {
                SetPlayerPartyFieldUIVisible(PlayerParty, true);
                PlayerParty.ActionAll(static action => action.Default(true));
                return Observable.WhenAll(MarkPlayer(), EnemyParty.AppearAsync());
            })
            .Do(_ =>
            {
                FrontEffect.PlayBattleStart();
                PlayerParty.PlayVoice(PlayerPartyPresenter.BattleVoiceMode.Host, BattleVoice.QuestStart);
            });
    }

    /// <summary>Shows the user which figure is theirs, until the battle is about to begin.</summary>
    private IObservable<Unit> MarkPlayer() => Find(BattleField.CurrentPlayer.CurrentMemberId) is not { } own
        ? Observable.ReturnUnit()
        : own.CreateVisualEffect(BattleEffectAssets.Training("VfxBattlePracticePlayerIcon"), flip: false).Do(mark =>
        {
            playerIconEffect.Disposable = mark;
            mark.Show();
        }).ToUnit();

    private IObservable<Unit> OnGameClear()
    {
        FrontEffect.PlayWin();
        CelebrateVictory();
        return Observable.Timer(WinSeconds).ToUnit();
    }

    private IObservable<Unit> OnGameOver()
    {
        FrontEffect.PlayLose();
        LamentDefeat();
        return Observable.Timer(LoseSeconds).ToUnit();
    }
}

/// <summary>The words in front of a training battle that has ended.</summary>
public sealed class TrainingBattleFrontEffect : TalmetBehaviour
{
    public void PlayBattleStart()
    {
    }

    public void PlayWin() => Play("VfxBattlePracticeCorrect");

    public void PlayLose() => Play("VfxBattlePracticeIncorrect");

    /// <summary>
    /// Returns without waiting for the effect: the timers in OnGameClear and OnGameOver, not the
    /// placing, decide how long the result stays.
    /// </summary>
    private void Play(string name) => BattleEffectAssets.Training(name).PlaceAsync(this).Subscribe(static effect => effect.Play());
}
