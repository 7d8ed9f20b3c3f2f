using System.Collections;
using Solvane.Quorin.Areas.Battle.Components;
using Solvane.Quorin.Areas.Battle.Components.Quest;
using Solvane.Quorin.Areas.Battle.Scripts;
using Solvane.Quorin.Areas.Battle.Scripts.BrokerEvents;
using Solvane.Quorin.Areas.Battle.Scripts.Quest;
using Solvane.Quorin.Areas.Battle.Scripts.Quest.BrokerEvents;
using Solvane.Quorin.Features.Audio;
using Talmet.Quorin.Components.UI.Animation;

namespace Solvane.Quorin.Areas.Battle.Presenters.Quest;

/// <summary>The field of a quest battle: waves of enemies, and the shows at its start and its end.</summary>
public sealed class QuestBattleFieldPresenter : BattleFieldPresenterBase
{
    private const float ClearTitleSeconds = 1.4f;
    private const float ClearMoveSeconds = 0.6f;
    private const float ClearRemoveSeconds = 0.45f;
    private const float ClearMoveDistance = 1.14f;
    private const float GameOverSeconds = 4;

    [Stored]
    private TipsPresenter _tipsPresenter = null!;

    [Stored]
    public EnemyPartyPresenter EnemyParty { get; private set; } = null!;

    [Stored]
    public QuestBattleFrontEffect FrontEffect { get; private set; } = null!;

    /// <summary>Where the enemy stands who speaks in an episode.</summary>
    [Stored]
    public SceneObject MainEnemyCharacterPosition { get; private set; } = null!;

    [Stored]
    public TreasureGetLightEffectController TreasureLight { get; private set; } = null!;

    [Stored]
    public BossEscapePlayer BossEscapePlayer { get; private set; } = null!;

    public QuestBattleField BattleField { get; private set; } = null!;

    public override BattleField Model => BattleField;

    /// <summary>The view builds itself when the model asks for it.</summary>
    public void RegisterInitialize(QuestBattleField argument, SceneSharedParameters sceneShared)
    {
        BattleField = argument;
        Answer<CreateFieldEventArgs>(_ => Observable.FromRoutine(() => InitializeCore(sceneShared), this));
        argument.IsMessageBrokerSubscribed.Value = true;
    }

    /// <summary>Gives a wave's enemies their views, unless they have them.</summary>
    public IObservable<Unit> VisualizeEnemiesAsync(QuestBattleWave wave)
    {
        if (wave.IsEnemyVisualized)
        {
            return Observable.ReturnUnit();
        }

        wave.IsEnemyVisualized = true;
        return EnemyParty.InitializeAsync(wave.Enemies, FieldCamera, this);
    }

    private IEnumerator InitializeCore(SceneSharedParameters sceneShared)
    {
        InitializeStage(sceneShared);
        AddParty(EnemyParty);
        BossEscapePlayer.Initialize();
        _tipsPresenter.Initialize(BattleField.User.Tips, sceneShared);
        yield return LoadStageAsync(BattleField.QuestVisual.Background.LoadAsync(), BattleField.Players).ToWait();
        if (IsWaveUnderWay(BattleField.State.Value))
        {
            yield return VisualizeEnemiesAsync(BattleField.CurrentWave.Value).SelectMany(_ => BattleField.StartWaveAsync()).ToWait();
            Background.HideInvisibles();

            // The party runs a stretch to every wave, to the first one too.
            for (var stretch = 0; stretch < BattleField.CurrentWave.Value.WaveId; stretch++)
            {
                Background.ScrollImmediate();
            }
        }

        ObserveModel();
        ObserveShout(BattleField.Shout!);
        ObserveWaves();
        Answer<FriendlyJoinEventArgs>(joined => ViewOf(joined.OldPlayer)?.ShowFriendlyJoinAsync());
        Answer<SummonEnemyEventArgs>(summoned => ViewOf(summoned.Enemy)?.ShowSummonedAsync());
        Answer<GameClearEventArgs>(_ => OnGameClear());
        Answer<GameOverEventArgs>(_ => OnGameOver());
    }

    private static bool IsWaveUnderWay(QuestBattleFieldState state) =>
        state is QuestBattleFieldState.Battle or QuestBattleFieldState.WaveBeforeEpisode or QuestBattleFieldState.EnemyReady or QuestBattleFieldState.WaveAfterEpisode;

    private void ObserveWaves()
    {
        var transition = new WaveTransition(this).AddTo(LifetimeDisposables);
        var entrance = new WaveEnemyReady(this).AddTo(LifetimeDisposables);
        Answer<WaveTransitionEventArgs>(change => transition.Transition(change.WavePair.Previous, change.WavePair.Current));
        Answer<EnemyReadyEventArgs>(ready => entrance.Ready(ready.CurrentWave));
        Answer<WaveStartEventArgs>(start => OnWaveStart(start.Wave));

        // The leaves that pass by stand behind the command panel, which goes for a talk.
        BattleField.IsEpisodeTime.WhenTrue().Subscribe(_ => Background.HideInvisibles()).AddTo(LifetimeDisposables);

        // Who joins between a wave's start and its fight has seen no transition.
        BattleField.State.Where(IsWaveUnderWay).SelectMany(_ => VisualizeEnemiesAsync(BattleField.CurrentWave.Value)).Subscribe().AddTo(LifetimeDisposables);
        BattleField.IsWaveChanging.Subscribe(_ =>
        {
            Stage.TargetLineEmitter.ResetAll();
            Stage.TargetLineEmitter.ForceSetProhibitionPeriod();
        }).AddTo(LifetimeDisposables);
    }

    private BattleMemberPresenter? ViewOf(BattleMember member) => Find(member.Id) as BattleMemberPresenter;

    private IObservable<Unit> OnWaveStart(QuestBattleWave wave)
    {
        if (wave.WaveId == 1)
        {
            FrontEffect.PlayQuestStart();
            PlayerParty.PlayVoice(PlayerPartyPresenter.BattleVoiceMode.Host, BattleVoice.QuestStart);
        }

        BattleField.ExecutionOffsetHistory.Reset();
        return Observable.NextFrame().Do(_ => Background.FadeOutInvisibles(BattleBackground.WaveNearBackgroundFadeOutSeconds));
    }

    private IObservable<Unit> OnGameClear()
    {
        foreach (var player in BattleField.Players.Members)
        {
            player.StatusEffect.UpdateStatusEffects([]);
        }

        CelebrateVictory();
        var title = Observable.Timer(GameClearWaitSpeachTime).Do(_ => FrontEffect.PlayQuestClear()).Delay(ClearTitleSeconds).ToUnit();
        return BattleField.IsTutorial ? title : title
            .SelectMany(_ => Observable.WhenAll(ClearedMoveCamera(ClearMoveSeconds), Observable.Timer(ClearRemoveSeconds).SelectMany(_ => FrontEffect.RemoveQuestClear())))
            .Do(_ => BattleField.User.Tips?.VisiblePanel());
    }

    /// <summary>Brings the winners towards the middle with their bubbles. The scenery ends at the screen's edge, so it comes along.</summary>
    private IObservable<Unit> ClearedMoveCamera(float duration)
    {
        var bubbles = Stage.AvatarBattleMessageUICanvas.Transform;
        var (start, scenery) = (bubbles.LocalPosition.X, Background.Transform.LocalPosition.X);
        return ObservableEasing.EaseOutQuad(duration).Do(progress =>
        {
            FieldCameraOffset.PositionLocal(x: progress * ClearMoveDistance);
            Background.Transform.PositionLocal(x: scenery + (progress * ClearMoveDistance));
            bubbles.PositionLocal(x: start - (progress * ClearMoveDistance));
        }).LastOrDefaultAsync().ToUnit();
    }

    private IObservable<Unit> OnGameOver()
    {
        FrontEffect.PlayGameOver();
        LamentDefeat();
        return Observable.Timer(GameOverSeconds).ToUnit();
    }
}
