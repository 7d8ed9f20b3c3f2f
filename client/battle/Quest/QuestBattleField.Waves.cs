/*
 * Runs the steps between fights: the change to the next wave, the end of a wave, the enemies'
 * entrance, episodes and summoned enemies. Except for summoned enemies, OnWaitingForClientSync
 * starts them at the server's request, and they answer through BeginSendSync. Since requests
 * repeat, counters, IsEnd and playedEpisodes tell a first request from a later one. currentWave
 * has no value until InitializeCore sets it; ChangeWave moves it on and disposes the old wave
 * after the transition.
 */
using System.Collections;
using Assets.Scripts.Areas.Battle.Scripts;
using Solvane.Quorin.Areas.Battle.Scripts.Quest.BrokerEvents;
using Solvane.Quorin.Areas.Battle.Scripts.Skill;
using Solvane.Quorin.Features.Audio;
using Solvane.Share.HubRequests.Battle.Quest;
using Solvane.Share.HubResponses.Battle.Quest;
using Solvane.Share.Responses.Quest;

namespace Solvane.Quorin.Areas.Battle.Scripts.Quest;

// The presentations between the fights. The server repeats its request until it is answered; each is played once.
public partial class QuestBattleField
{
    private const int RepeatsUntilAnswer = 10;
    /// <summary>
    /// WaveAfter doesn't count the request that sets IsEnd, so the sixteenth is the first to be
    /// answered without waiting for EndWaveCore.
    /// </summary>
    private const int RepeatsUntilWaveEnds = 15;
    private const double WaveChangeSeconds = 15;
    private const double AfterLastBlowSeconds = 2;
    private const double TimelineWaitSeconds = 8;
    private const double DeathWaitSeconds = 10;
    private const double EscapeSeconds = 3;
    private const double SummonSeconds = 5;

    private readonly ReactiveProperty<QuestBattleWave> currentWave = new();
    private readonly ReactiveProperty<bool> isWaveChanging = new(false);
    private readonly WaitForSyncCounter changeWaveCounter = new();
    private readonly WaitForSyncCounter waveEndCounter = new();
    private readonly WaitForSyncCounter enemyReadyCounter = new();
    private readonly HashSet<BattleEpisodeResponse> playedEpisodes = [];
    private readonly SerialDisposable episodeAnswer = new();

    public QuestBattleWave[] Waves { get; private set; } = [];

    public IReadOnlyReactiveProperty<QuestBattleWave> CurrentWave => currentWave;

    public IReadOnlyReactiveProperty<bool> IsWaveChanging => isWaveChanging;

    public IObservable<Unit> StartWaveAsync() => Observable
        .WhenAll(MessageBroker.Publish(new WaveStartEventArgs(currentWave.Value)), Players.OnWaveStart(), currentWave.Value.Enemies.OnWaveStart())
        .HandleBattleError(this);

    /// <summary>The server isn't answered before this has given its value.</summary>
    protected virtual IObservable<Unit> ChangeWaveAfterAsync() => Observable.ReturnUnit();

    private void ChangeWave(int waveId)
    {
        // count is used only for repeats: the second to tenth are ignored while the transition
        // plays, and from the eleventh on each is answered at once.
        if (changeWaveCounter.Increment(waveId) is > 1 and var count)
        {
            if (count > RepeatsUntilAnswer)
            {
                BeginSendSync(QuestBattleSyncType.WaveStart, waveId);
            }

            return;
        }

        Pause(stopOperate: false, stopSkillReserve: false, stopSkillPrepare: true);
        isWaveChanging.Value = true;
        CallOffWaitingSkills();
        SolvaneAudioPlayer.SE.Play("SE_0206");

        var (previous, next) = (currentWave.Value, Waves.First(wave => wave.WaveId == waveId));
        // The answer later turns WaveEnding into WaitingForSync. The constructor looks for exactly
        // this pair and keeps CanSetTargetFieldState false across it.
        state.Value = QuestBattleFieldState.WaveEnding;
        // Set before the transition is published, because StartWaveAsync reads currentWave when
        // its turn comes and has to find the new wave.
        currentWave.Value = next;
        var transition = MessageBroker.Publish(new WaveTransitionEventArgs((previous, next))).SelectMany(_ => StartWaveAsync()).SelectMany(_ => ChangeWaveAfterAsync());
        On(Within(transition, WaveChangeSeconds), _ =>
        {
            // Going from wave 1 to 2 disposes 1. If the requested wave is already the current one,
            // previous and next are the same object and must live on.
            if (previous.WaveId < next.WaveId)
            {
                previous.Dispose();
            }

            QuestVisual.DisposeUnnecessarySpectaclePools([.. Players.Members.SelectMany(static player => player.SpectacleCharacterIds)]);
            BeginSendSync(QuestBattleSyncType.WaveStart, waveId);
        });
    }

    /// <summary>What the user chose by hand stays in the queue for the next wave.</summary>
    private void CallOffWaitingSkills()
    {
        foreach (var player in Players.Members.Where(static player => !player.IsCurrentPlayer))
        {
            player.CancelWaitingSkill(cancelReserved: true, withRecast: false);
        }

        var hasReserve = CurrentPlayer.Player.Value.ReservableSkills.Any(static skill => skill.WaitingMode.Value.IsReserve());
        // isReserveWaitingSkill is false only in auto mode with nothing reserved.
        CurrentPlayer.RotateReservedSkill(isWaitCancel: true, isReserveWaitingSkill: hasReserve || !CurrentPlayer.IsAuto.Value);
    }

    private void WaveAfter(int waveId)
    {
        var wave = currentWave.Value;
        // Three cases: a request for a wave that isn't current is answered at once, the first one
        // for the current wave plays its end, and repeats are only counted until the limit.
        if (wave.WaveId != waveId)
        {
            FinishWave(waveId);
        }
        else if (!wave.IsEnd)
        {
            // Set before the routine starts, so a repeat is counted and doesn't start a second
            // routine.
            wave.IsEnd = true;
            Run(Observable.FromRoutine(() => EndWaveCore(wave)).HandleBattleError(this));
        }
        else if (waveEndCounter.Increment(waveId) >= RepeatsUntilWaveEnds)
        {
            WipeEnemies(wave);
            BeginSendSync(QuestBattleSyncType.WaveAfter, waveId);
        }
    }

    private IEnumerator EndWaveCore(QuestBattleWave wave)
    {
        if (!IsTutorial)
        {
            IsServerPaused.Value = true;
            yield return Observable.Timer(AfterLastBlowSeconds).ToWait();
        }

        Pause(stopOperate: false, stopSkillReserve: false, stopSkillPrepare: true);
        // Read before the wait, since afterwards the timelines are over or reset and it could no
        // longer be told that some were playing.
        var hasLateFalls = Visual.HasPlayingTimeline.Value;
        yield return WaitForTimelinesAsync(TimelineWaitSeconds).ToWait();
        Visual.ResetPlayingTimeline();
        foreach (var player in Players.Members)
        {
            player.ClearEnemyTarget();
            if (wave.IsLastWave)
            {
                player.CancelWaitingSkill(cancelReserved: true, withRecast: false);
            }
        }

        if (hasLateFalls)
        {
            // When smashing the bosses wins the wave, other enemies may still stand, so only the
            // bosses are waited for.
            var falling = wave.QuestWaveVictoryConditionType == QuestWaveVictoryConditionType.BossSmashed ? wave.Bosses : wave.Enemies.Members;
            // An enemy that isn't Dying passes at once. The timer ends the wait after ten seconds
            // if one doesn't leave that state.
            var deaths = falling.Select(static enemy => enemy.Situation.Select(static situation => situation != BattleMemberSituation.Dying).WhenTrue());
            yield return Observable.WhenAll(deaths).Amb(Observable.Timer(DeathWaitSeconds).ToUnit()).ToWait();
        }

        Visual.ReleasePooledResources(wave.Enemies);
        if (wave.IsEscapeWave)
        {
            yield return Within(wave.DetachSurvivorsAsync(), EscapeSeconds).ToWait();
        }

        WipeEnemies(wave);
        FinishWave(wave.WaveId);
    }

    private static void WipeEnemies(QuestBattleWave wave)
    {
        if (!wave.IsLastWave && wave.AfterEpisode is null)
        {
            wave.Enemies.RequestWipe();
        }
    }

    private void FinishWave(int waveId)
    {
        if (ApplicationContext.Current.FeatureFlag[FeatureFlags.AggressiveMemoryCleanup])
        {
            MemoryCleaning.Clean(MemoryCleaningMethod.All);
        }

        BeginSendSync(QuestBattleSyncType.WaveAfter, waveId);
        TelemetryRecorder.Current.AddEvent(TelemetryEventType.BattleWaveChanged, null);
    }

    private void EnemyReady(QuestBattleSyncRequest request)
    {
        var count = enemyReadyCounter.Increment(request.SyncId);
        if (count > RepeatsUntilAnswer)
        {
            BeginSendSync(request.SyncType, request.SyncId);
        }
        else if (count > 1)
        {
            return;
        }

        // Ends the episode before the enemies make their entrance, so its pending answer can't go
        // out in the middle of it.
        EndEpisode();
        ResponsesWhenPaused.Clear();
        On(PresentAsync(new EnemyReadyEventArgs(currentWave.Value), WaveChangeSeconds), _ => BeginSendSync(request.SyncType, request.SyncId));
    }

    /// <summary>Everybody reads it, but the server waits only for the user whom it names.</summary>
    private void PlayEpisode(QuestBattleSyncRequest request, BattleEpisodeResponse? episode)
    {
        // A repeat during the episode is dropped here, and the answer already waiting in
        // episodeAnswer stays in place.
        if (!BattleEpisde.IsEpisodeEnd.Value)
        {
            return;
        }

        if (episode is not null && playedEpisodes.Add(episode))
        {
            BattleEpisde.UpdateCurrentBattleEpisode(episode);
        }

        // Users who aren't named answer at once while they go on reading. A missing or already
        // played episode starts nothing, but the request is answered all the same.
        var end = request.SyncId == CurrentPlayer.Uid ? BattleEpisde.IsEpisodeEnd.WhenTrue() : Observable.ReturnUnit();
        episodeAnswer.Disposable = end.Subscribe(_ => BeginSendSync(request.SyncType, request.SyncId));
    }

    /// <summary>The battle has gone on, so there is nothing to answer any more.</summary>
    private void EndEpisode()
    {
        // Disposed before Refresh: if that turns IsEpisodeEnd true, the pending answer would
        // otherwise be sent.
        episodeAnswer.Disposable = null;
        BattleEpisde.Refresh();
    }

    private void OnSummonedEnemy(EnemyResponse response) =>
        Run(currentWave.Value.OnSummonedEnemy(response).SelectMany(enemy => PresentAsync(new SummonEnemyEventArgs(enemy), SummonSeconds)));
}
