/*
 * Drives the battle as a state machine that moves in steps of 100 ms. Run turns rendered frames
 * into steps, and Step advances both clocks and acts on State. Where the views must show something
 * first, WaitStateChange parks the machine in WaitingForSync until Sync is called, after which
 * Step enters nextState. During battle, Fight runs the script, sets the interactive clock and
 * processes one frame, in which queued input comes before the members' turns. Results go out
 * through ServiceInvoker.
 */
using Solvane.Quorin.Areas.Battle.Scripts.Quest;
using Solvane.Quorin.Data.Quest;
using Solvane.Quorin.Features.Audio;
using Solvane.Share.HubRequests.Battle.Quest;
using Solvane.Share.Responses.Quest;
using Solvane.Share.Responses.Skill;
using Talmet.Core;
using static Solvane.Share.Enums.QuestBattleFieldState;

namespace Solvane.Quorin.Areas.Battle.Scripts.TutorialQuest;

/// <summary>Does for the tutorial's battle, inside the client, what a server does for others. An ordinary quest field shows it.</summary>
public class TutorialQuestBattleFieldMainLoop : DisposableLogicBase
{
    private const int StepMilliseconds = 100;
    /// <summary>
    /// Counted in steps of 100 ms: 30 steps are 3 seconds, and the 60 below are 6.
    /// </summary>
    private const int StepsBeforeStart = 30;
    private const int StepsBeforeEnd = 60;
    private const int SecondsToQuietMusic = 3;
    /// <summary>
    /// Only told to the views; the loop neither counts it down nor ends the battle by it.
    /// </summary>
    private const int TimeLimitSeconds = 999;

    private readonly TutorialQuestMasterResponse master;
    /// <summary>
    /// Player input waits here for the next battle frame, so it changes members only between their
    /// turns.
    /// </summary>
    private readonly Queue<Action> actionQueue = [];
    private QuestBattleFieldState nextState;
    private bool isStartedLoop;
    /// <summary>
    /// True once the current wave's enemies have appeared; EndWave clears it for the next wave.
    /// </summary>
    private bool isCurrentWaveStart;
    private bool isWaitStateChange;
    private bool isFinished;
    private int currentWaveIndex;
    /// <summary>
    /// Steps still to be skipped. The clocks go on meanwhile.
    /// </summary>
    private int waitFrame;
    private int generatedHistoryId;
    private float unspentMilliseconds;

    public TutorialQuestBattleFieldMainLoop(
        TutorialQuestMasterResponse master, Func<TutorialQuestPlayerMasterResponse, TutorialQuestBattleFieldMainLoop, TutorialPlayer>? createPlayer = null)
    {
        this.master = master;
        // Has to come before the players are made, because their constructor looks up default
        // status effects here.
        StatusEffectMasters = master.StatusEffectMasters.ToDictionary(static effect => effect.StatusEffectId);
        ServiceInvoker = new(this);
        Waves = Array.ConvertAll(master.WaveMasters, wave => new TutorialQuestBattleWave(wave, master, this));
        Players = Array.ConvertAll(master.PlayerMasters, player => createPlayer?.Invoke(player, this) ?? new(player, this));
        // Throws if the quest has no player marked as the user.
        Player = Players.First(static player => player.IsUser);
        EventExecuter = new(master.EventMasters, this);
        BattleField = TutorialQuestBattleField.Create(this, master);
        BattleField.OnMessageClick.Subscribe(_ => EventExecuter.InvokeTrigger(TutorialQuestBattleEventTriggerType.MessageClick)).AddTo(LifetimeDisposables);
        BattleField.OnForceFinishCommand.Subscribe(_ =>
        {
            ForceFinishBattle();
            Observable.Timer(SecondsToQuietMusic).Subscribe(static _ => SolvaneAudioPlayer.Music.Play("bgm024"));
        }).AddTo(LifetimeDisposables);
        // Skip drops the value the property sends on subscribing. Run takes no steps while frozen,
        // so without this extra frame the views wouldn't learn that the clocks have stopped.
        BattleField.IsTimerForceFrozen.Skip(1).Where(_ => State == QuestBattleFieldState.Battle)
            .Subscribe(_ => ServiceInvoker.Publish(BeginFrame().ToResponse())).AddTo(LifetimeDisposables);
    }

    public TutorialQuestBattleField BattleField { get; }

    public TutorialQuestBattleServiceInvoker ServiceInvoker { get; }

    public TutorialQuestBattleEventExecuter EventExecuter { get; }

    public Dictionary<int, StatusEffectMasterParameterResponse> StatusEffectMasters { get; }

    public TutorialQuestBattleWave[] Waves { get; }

    public TutorialPlayer[] Players { get; }

    public TutorialPlayer Player { get; }

    /// <summary>Runs only while the party can act.</summary>
    public TimeCounter InteractiveTimeCounter { get; } = new();

    public TimeCounter GlobalTimeCounter { get; } = new() { IsRunning = true };

    public Random Random { get; } = new();

    /// <summary>Who was changed outside a frame, and is to be told of in the next.</summary>
    public HashSet<TutorialBattleMember> UpdateMembersCache { get; } = [];

    public QuestBattleFieldState State { get; private set; }

    public TutorialQuestBattleStatus BattleStatus { get; private set; }

    public long Tick { get; private set; }

    /// <summary>
    /// Has the next battle frame published even if no member changed, then is reset.
    /// </summary>
    public bool IsForceUpdateFrame { get; set; }

    public TutorialQuestBattleWave CurrentWave => Waves[currentWaveIndex];

    /// <summary>
    /// Follows the current wave, so Find doesn't reach enemies of other waves.
    /// </summary>
    public IEnumerable<TutorialBattleMember> AllMembers => Players.Concat<TutorialBattleMember>(CurrentWave.Enemyes);

    public bool LetsMembersChoose => BattleStatus is TutorialQuestBattleStatus.Free or TutorialQuestBattleStatus.IgnoreInput;

    private bool IsLastWave => currentWaveIndex == Waves.Length - 1;

    /// <summary>
    /// Under IgnoreAllAction time passes although companions choose nothing. In the remaining
    /// statuses, such as the waits for input, the interactive clock stops.
    /// </summary>
    private bool LetsTimePass => LetsMembersChoose || BattleStatus == TutorialQuestBattleStatus.IgnoreAllAction;

    public void Run() => Observable.EveryUpdate().Where(_ => !BattleField.IsTimerForceFrozen.Value).Subscribe(_ =>
    {
        unspentMilliseconds += Time.DeltaTime * 1000;
        if (unspentMilliseconds >= StepMilliseconds)
        {
            // Carries over at most one step, so a stall can't set off a burst. After a frame of
            // 250 ms one step runs and 100 of the remaining 150 ms are kept, which gives one more
            // step in the next frame.
            unspentMilliseconds = Math.Min(unspentMilliseconds - StepMilliseconds, StepMilliseconds);
            Step();
        }
    }).AddTo(LifetimeDisposables);

    public TutorialBattleMember? Find(int? id) => AllMembers.FirstOrDefault(member => member.Id == id);

    /// <summary>
    /// Numbers both status effects and skill executions, starting from 1.
    /// </summary>
    public int GenerateHistoryId() => ++generatedHistoryId;

    /// <summary>
    /// Until this is called, Step stays in Created and only the clocks advance.
    /// </summary>
    public void PreparedForGameStart() => isStartedLoop = true;

    /// <summary>The field has shown what it was asked to.</summary>
    public void Sync() => isWaitStateChange = false;

    public void ChangeBattleStatus(TutorialQuestBattleStatus status) => (BattleStatus, IsForceUpdateFrame) = (status, true);

    public void RemoveAllActionQueue() => actionQueue.Clear();

    /// <summary>While the script asks for somebody, nobody else counts. A tap on whom the player aims at already would stop that; then it counts as a choice.</summary>
    public void SetTarget(SkillTargetSideType sideType, int? targetId)
    {
        if (BattleStatus == TutorialQuestBattleStatus.WaitInputMode && BattleField.AllMembers().FirstOrDefault(static member => member.IsModelHighlighted.Value.IsHighlighted) is { } wanted)
        {
            // A null target means letting go of the current one, so that one is compared instead.
            if ((targetId ?? (sideType.HasFlag(SkillTargetSideType.Friends) ? Player.FriendTargetId : Player.EnemyTargetId)) != wanted.Id)
            {
                return;
            }

            targetId = wanted.Id;
        }

        // Runs at once, not through the queue, and the status check below reads whatever status
        // holds afterwards.
        EventExecuter.InvokeTrigger(TutorialQuestBattleEventTriggerType.SelectTarget);
        if (BattleStatus is TutorialQuestBattleStatus.Free or TutorialQuestBattleStatus.WaitInputMode)
        {
            actionQueue.Enqueue(() => Player.SetTarget(sideType, targetId));
        }
    }

    public void SetReserveMemberSkillIds(int[] ids) => actionQueue.Enqueue(() =>
    {
        // Checked when the action is taken from the queue, so a status changed in the meantime
        // decides, unlike in SetTarget, which checks before queueing.
        if (BattleStatus is TutorialQuestBattleStatus.Free or TutorialQuestBattleStatus.WaitInputCommand or TutorialQuestBattleStatus.WaitInputMode)
        {
            Player.SetReserveMemberSkillIds(ids);
        }
    });

    /// <summary>Asks the field to show something, and stands still until it has.</summary>
    public void WaitStateChange(QuestBattleFieldState next, QuestBattleSyncType syncType, long syncId, bool isNotifyClientState = true)
    {
        (isWaitStateChange, nextState, State, InteractiveTimeCounter.IsRunning) = (true, next, WaitingForSync, false);
        // Publishes WaitingForSync. The steps around an episode leave it out and send the sync
        // request alone.
        if (isNotifyClientState)
        {
            ServiceInvoker.Publish(State);
        }

        // The waiting flag is already set by now, so a Sync that comes back during this call isn't
        // lost.
        ServiceInvoker.Publish(new QuestBattleSyncRequest { SyncType = syncType, SyncId = syncId });
    }

    public void ForceFinishBattle()
    {
        // Input still queued must not act on a battle that is over. The state then jumps straight
        // to Finished, past Winning and without publishing it, and FinishBattle follows once 60
        // steps have been skipped.
        RemoveAllActionQueue();
        (BattleStatus, waitFrame, State) = (TutorialQuestBattleStatus.IgnoreAllAction, StepsBeforeEnd, Finished);
    }

    public QuestBattleJoinResult CreateJoinResult()
    {
        // The tutorial borrows the id and difficulty of the first ordinary quest, and its
        // background if the master names none. An empty cache throws.
        var (quest, firstBossWave) = (QuestMasterCache.BattleQuestAll.First(), Array.Find(Waves, static wave => wave.Boss is not null));
        return new()
        {
            IsSuccess = true,
            JoinResponse = new()
            {
                Field = new()
                {
                    HostPlayerId = ApplicationContext.Current.Uid,
                    CreateTime = SystemClock.Now,
                    CurrentWaveNumber = CurrentWave.WaveId,
                    RamainTimeLimitSeconds = TimeLimitSeconds,
                    AcquiredDrops = [],
                    BattleMessageMasterResponses = [],
                    EnemyMessageConditionMasterResponses = [],
                },
                Players = Array.ConvertAll(Players, static player => player.ToResponse()),
                Quest = new()
                {
                    QuestId = quest.QuestId,
                    Difficulty = quest.Difficulty,
                    Waves = Array.ConvertAll(Waves, wave => wave.ToResponse(wave == firstBossWave)),
                    BackgroundAssetId = (int?)master.BackgroundAssetId ?? quest.BackgroundAssetId,
                    PlayerPositionPatternId = master.PlayerPositionPatternId,
                    TimeLimitSeconds = TimeLimitSeconds,
                },
                Parameters = new() { AvailableNumberAssetIds = Share.Logics.Battle.BattleNumbers.All() },
                QuestParameters = new(),
                UserData = new(),
            },
        };
    }

    private void Step()
    {
        GlobalTimeCounter.Update(TimeSpan.FromMilliseconds(StepMilliseconds));
        InteractiveTimeCounter.Update(TimeSpan.FromMilliseconds(StepMilliseconds));
        // With waitFrame at 30, the next 30 steps end here and the one after them acts on the
        // state.
        if (waitFrame > 0)
        {
            waitFrame--;
            return;
        }

        switch (State)
        {
            case Created when isStartedLoop:
                // The field isn't told, or it would show the wait for other players.
                ServiceInvoker.Publish(Player.ToSelfParameterResponse());
                (State, waitFrame) = (WaitingForStart, StepsBeforeStart);
                break;
            // A wave with an opening episode goes through WaveBeforeEpisode and EnemyReady before
            // Battle; one without goes to Battle directly.
            case WaitingForStart or WaveChanging:
                WaitStateChange(CurrentWave.Master.BeforEpisode is null ? QuestBattleFieldState.Battle : WaveBeforeEpisode, QuestBattleSyncType.WaveStart, CurrentWave.WaveId);
                break;
            case WaveBeforeEpisode:
                WaitStateChange(EnemyReady, QuestBattleSyncType.WaveBeforeEpisodeEnd, ApplicationContext.Current.Uid, isNotifyClientState: false);
                break;
            case EnemyReady:
                WaitStateChange(QuestBattleFieldState.Battle, QuestBattleSyncType.EnemyReadyEnd, CurrentWave.WaveId, isNotifyClientState: false);
                break;
            case QuestBattleFieldState.Battle:
                Fight();
                break;
            case WaveEnding:
                EndWave();
                break;
            case Winning:
                // The pause comes on top of the sync: even if the views answer at once, Finished
                // is entered only after 6 seconds.
                waitFrame = StepsBeforeEnd;
                WaitStateChange(Finished, QuestBattleSyncType.Winning, 0);
                break;
            // The state stays Finished while steps keep coming, so the flag limits this to a
            // single call.
            case Finished when !isFinished:
                isFinished = true;
                BattleField.FinishBattle();
                break;
            case WaitingForSync when !isWaitStateChange:
                Enter(nextState);
                break;
        }
    }

    private void Enter(QuestBattleFieldState state)
    {
        (State, IsForceUpdateFrame) = (state, true);
        ServiceInvoker.Publish(state);
    }

    private void EndWave()
    {
        // Both are read before the index moves, as both depend on it. From the next line on,
        // CurrentWave is already the coming wave, even while the old one's closing episode plays;
        // the last wave keeps its index.
        var (wave, isLast) = (CurrentWave, IsLastWave);
        (isCurrentWaveStart, currentWaveIndex) = (false, isLast ? currentWaveIndex : currentWaveIndex + 1);
        WaitStateChange(isLast ? Winning : WaveChanging, wave.Master.AfterEpisode is null ? QuestBattleSyncType.WaveAfter : QuestBattleSyncType.WaveAfterEpisodeEnd, wave.WaveId);
    }

    private void Fight()
    {
        // Runs in the first battle frame of a wave, ahead of the script, so that events find the
        // enemies already there. An enemy the field doesn't know makes First throw.
        if (!isCurrentWaveStart)
        {
            isCurrentWaveStart = true;
            foreach (var enemy in CurrentWave.Enemyes)
            {
                enemy.Appear();
                BattleField.AllMembers().First(member => member.Id == enemy.Id).IsHideHp.Value = enemy.IsImotal;
            }
        }

        EventExecuter.ExecuteEvent();
        // Set after the script has run, because it may have changed the status, and before the
        // frame, which reports whether the clock runs.
        InteractiveTimeCounter.IsRunning = LetsTimePass;
        ProcessBattleFrame();
        // The state is checked as well, since something in this frame may have moved it on, as
        // ForceFinishBattle does, and WaveEnding would overwrite that.
        if (CurrentWave.IsFinished && State == QuestBattleFieldState.Battle)
        {
            // Skills prepared for this wave must not go off in the next one.
            Array.ForEach(Players, static player => player.ResetWaitingSkill());
            (InteractiveTimeCounter.IsRunning, BattleField.ShowUseCommandMessage.Value) = (false, false);
            // Only a battle that ends without a closing episode lingers for 6 seconds here.
            waitFrame = IsLastWave && CurrentWave.Master.AfterEpisode is null ? StepsBeforeEnd : 0;
            Enter(WaveEnding);
        }
    }

    /// <summary>
    /// Each call takes a new tick, even for a frame that is never published, so the ticks the views
    /// see can have gaps.
    /// </summary>
    private TutorialBattleFrameResult BeginFrame() => new(++Tick, new()
    {
        IsGlobalTimerRunning = !BattleField.IsTimerForceFrozen.Value,
        IsInteractiveTimerRunning = InteractiveTimeCounter.IsRunning && !BattleField.IsTimerForceFrozen.Value,
        RamainTimeLimitMilliseconds = TimeLimitSeconds * 1000,
        InteractiveTimeCounterRate = InteractiveTimeCounter.Rate,
        GlobalTimeCounterRate = GlobalTimeCounter.Rate,
    });

    private void ProcessBattleFrame()
    {
        var result = BeginFrame();
        // Emptied before the members' turns, so an order given since the last frame already counts
        // in this one.
        while (actionQueue.TryDequeue(out var action))
        {
            action();
        }

        // True sorts first when descending, and the sort is stable, so the others keep their order
        // of players before enemies.
        foreach (var member in AllMembers.OrderByDescending(static member => member.IsSpecialSkillReady))
        {
            Process(member, result);
        }

        // Merged after the turns, so changes made outside the frame go out with it.
        result.UpdateMembers.UnionWith(UpdateMembersCache);
        UpdateMembersCache.Clear();
        if (result.IsUpdated() || IsForceUpdateFrame)
        {
            IsForceUpdateFrame = false;
            ServiceInvoker.Publish(result.ToResponse());
        }

        // Skill displays aren't part of the frame, so the user's go out separately after it.
        if (result.UpdateMembers.Contains(Player))
        {
            ServiceInvoker.Publish(Player.ToSelfParameterResponse());
        }
    }

    private void Process(TutorialBattleMember member, TutorialBattleFrameResult result)
    {
        // Once the wave is finished nobody strikes or prepares any more, but effects and lifetimes
        // below are still brought up to date.
        if (member.CanExecute && !CurrentWave.IsFinished)
        {
            member.ExecuteSkill(GenerateHistoryId(), result);
        }

        // Checked after each member's turn, so the rest fall with the boss before anyone else
        // acts. Asking for IsFinished to be false keeps this from repeating.
        if (CurrentWave is { Master.QuestWaveVictoryConditionType: QuestWaveVictoryConditionType.BossSmashed, Boss.IsDead: true, IsFinished: false })
        {
            Array.ForEach(CurrentWave.Enemyes, static enemy => enemy.UpdateHp(0));
            result.UpdateMembers.UnionWith(CurrentWave.Enemyes);
        }

        member.UpdateStatusEffect(result);
        if (member.AutoHeal(InteractiveTimeCounter.Elapsed))
        {
            result.AutoHealed.Add(member);
        }

        member.CheckLifetime(result);
        // Preparing comes after executing, so a skill chosen here goes off in the next frame at
        // the earliest, even with a wait of 0.
        if (member.CanPrepare && !CurrentWave.IsFinished)
        {
            member.PrepareAuto();
        }
    }
}
