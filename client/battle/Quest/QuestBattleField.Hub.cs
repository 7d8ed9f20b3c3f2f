/*
 * Connects the battle to its server hubs and brings it back after a lost connection.
 * SubscribeHubs, called from the constructor, routes messages to handlers; a sync request goes
 * through OnWaitingForClientSync to a presentation that answers with BeginSendSync. This sets the
 * state to WaitingForSync and repeats the answer until another state replaces it, for example
 * through OnFieldStateChanged. When the connection is back, Reconnect rejoins and lets OnReconnect
 * refresh the members in place, or ReloadScene marks this field finished and starts a new one.
 */
using Solvane.Quorin.Features.SolvaneObject;
using Solvane.Share.HubRequests.Battle.Quest;
using Solvane.Share.HubResponses.Battle.Quest;

namespace Solvane.Quorin.Areas.Battle.Scripts.Quest;

// What the server sends and asks for, and the way back after a lost connection.
public partial class QuestBattleField
{
    private QuestBattleSyncType lastSyncType;

    protected override void ApplyParamters(QuestBattleFrameResponse response, bool isForceApply) =>
        ApplyParameters(response, response.Enemies, isForceApply, currentWave.Value.OnLeftEnemy);

    /// <summary>
    /// Runs in the constructor, before players and waves exist. The filters on currentWave.HasValue
    /// and IsJoinCompleted keep early messages from handlers that need them.
    /// </summary>
    private void SubscribeHubs()
    {
        SubscribeHubInvoker(ServiceInvoker.BattleField);
        On(Vital(Service.OnBattleFrameProcessedAsObservable()), OnBattleFrameProcessed);
        On(Service.OnDebugBattleFrameProcessedAsObservable(), OnBattleDebugFrameProcessed);
        On(Vital(Service.OnWaitingForClientSyncAsObservable()), OnWaitingForClientSync);
        On(Vital(Service.OnFieldStateChangedAsObservable()).Where(_ => IsListening), OnFieldStateChanged);
        On(Service.OnWaveResultAsObservable().Where(_ => IsListening), result => ApplyPlayerParameters(result.Players, result.Tick, isForceApply: true));
        On(Service.OnGradeUpMasterPlayerAsObservable().Where(id => IsListening && id == CurrentPlayer.CurrentMemberId), _ => User.GradeUpMasterPlayer());
        // Newcomers announced too early aren't dropped: each is held until IsJoinCompleted turns
        // true and only then built.
        On(Service.OnOthersJoinAsObservable().SelectMany(joiner => IsJoinCompleted.WhenTrue().Select(_ => joiner)), joiner => BeginJoinOther(joiner));
        On(Service.OnBattleSpeedChangedAsObservable().Where(_ => !IsClearOrGameOver.Value && currentWave.HasValue), OnBattleSpeedChanged);
        On(ServiceInvoker.SuspendTimer.OnUpdateSuspendTimerStatusAsObservable(), OnUpdateSuspendTimerStatus);

        var waiting = ServiceInvoker.WaitingForStart;
        On(waiting.OnWaitingForStartAsObservable().Where(_ => !IsClearOrGameOver.Value), OnWaitingForStart);
        On(waiting.OnWaitForStartExtendedAsObservable().Where(_ => !IsClearOrGameOver.Value), left => Rendezvous.SetLeftMilliseconds(left, isExtended: true));
        On(waiting.OnEmoteAsObservable().Where(_ => IsJoinCompleted.Value), emote => Players.FindById(emote.MemberId)?.Emote(emote.EmotionId));

        var enemies = ServiceInvoker.EnemyBattleField;
        On(enemies.OnEnemySkillPrepared(), prepared => OnCommandSkillPrepared(prepared.ExecutableSkillStatusResponse));
        On(enemies.OnLeftEnemy().Where(_ => IsListening), leaving => currentWave.Value.OnLeftEnemy(leaving.Id));
        On(enemies.OnSummonedEnemy().Where(_ => IsListening), OnSummonedEnemy);

        WatchConnection(ServiceInvoker.IsConnected, Reconnect);
    }

    private void OnWaitingForClientSync(QuestBattleSyncRequest request)
    {
        // When a join sync is required, the user's own join arrives as FriendlyJoin and sets
        // IsJoinCompleted in CompleteJoinCore. Without this exception the guard would hold back
        // the very request that opens it.
        var isAboutPlayers = request.SyncType is QuestBattleSyncType.FriendlyJoin or QuestBattleSyncType.FriendlyLeave;
        if (IsFinished || !(IsJoinCompleted.Value || isAboutPlayers))
        {
            return;
        }

        logger.Verbose($"OnWaitingForClientSync SyncType={request.SyncType}, SyncId={request.SyncId}");
        lastSyncType = request.SyncType;
        // What the id means depends on the type: a wave, a member or a leave reason. EnemyReady
        // and PlayEpisode get the whole request, because they use SyncId at its full width.
        var id = (int)request.SyncId;
        Action? present = request.SyncType switch
        {
            QuestBattleSyncType.WaveStart => () => ChangeWave(id),
            QuestBattleSyncType.WaveAfter => () => WaveAfter(id),
            QuestBattleSyncType.EnemyReadyEnd => () => EnemyReady(request),
            QuestBattleSyncType.WaveBeforeEpisodeEnd => () => PlayEpisode(request, currentWave.Value.BeforeEpisode),
            QuestBattleSyncType.WaveAfterEpisodeEnd => () => PlayEpisode(request, currentWave.Value.AfterEpisode),
            QuestBattleSyncType.SpecialSkill => () => SpecialSkillSync?.OnRecieveClientSync(id),
            QuestBattleSyncType.FriendlyJoin => () => CompleteJoin(id),
            QuestBattleSyncType.FriendlyLeave => () => LeaveOther(id),
            QuestBattleSyncType.Winning => GameClear,
            QuestBattleSyncType.Won => () => DispatchTransitionAction(() => Leave(QuestBattleSyncType.Won, null)),
            QuestBattleSyncType.Losing => () => GameOver((BattleLeaveReason)id),
            QuestBattleSyncType.Lost => () => DispatchTransitionAction(() => Leave(QuestBattleSyncType.Lost, leaveReason)),
            _ => null,
        };
        // The switch only picks an action. A type it doesn't know gives null, and the request
        // stays unanswered.
        present?.Invoke();
    }

    private void BeginSendSync(QuestBattleSyncType syncType, long syncId)
    {
        if (!IsFinished)
        {
            // Must come before the sending starts: the constructor calls StopSendSync on each
            // state other than WaitingForSync, which is also how the repetition ends when the
            // server moves on.
            state.Value = QuestBattleFieldState.WaitingForSync;
            RepeatSendSync(ServiceInvoker.IsConnected, () => Service.SyncAsync(new QuestBattleSyncRequest { SyncType = syncType, SyncId = syncId }));
        }
    }

    private void OnFieldStateChanged(QuestBattleFieldState newState)
    {
        logger.Verbose($"OnFieldStateChanged State={newState}");
        if (IsFinished)
        {
            return;
        }

        // Can only clear the flag, which ChangeWave sets; other states leave it as it is.
        isWaveChanging.Value &= newState is not (QuestBattleFieldState.EnemyReady or QuestBattleFieldState.Battle);
        if (newState == QuestBattleFieldState.Battle && TimeLimit is null)
        {
            // Starts the clock with the full limit at the first Battle. After a rejoin TakeOver
            // may have set the remaining time already, and that is kept.
            UpdateTimeLimit(TimeSpan.FromSeconds(JoinResponse.Quest.TimeLimitSeconds));
        }

        FollowState(newState == QuestBattleFieldState.Battle, newState == QuestBattleFieldState.WaitingForSync, newState.IsEnd(), stopOperate: newState.IsEnd());
        state.Value = newState;
    }

    private void OnWaitingForStart(int waitMilliseconds)
    {
        state.Value = QuestBattleFieldState.WaitingForStart;
        SwitchSkillReserve(true);
        Pause(stopOperate: false, stopSkillReserve: false, stopSkillPrepare: true);
        Rendezvous.SetLeftMilliseconds(waitMilliseconds, isExtended: false);
    }

    /// <summary>Goes on in this scene if the battle stands where it stood; builds it anew if not. A battle that is only being entered is waited for.</summary>
    private IObservable<Unit> Reconnect()
    {
        if (IsFinished)
        {
            return Observable.Empty<Unit>();
        }

        // A field cut off in the middle of an answer is rebuilt, not rejoined. WaitingForSync
        // after WaveStart gives ReloadScene; after SpecialSkill, or once the outcome is known, the
        // field rejoins and keeps its scene if it can.
        var wasAnswering = state.Value == QuestBattleFieldState.WaitingForSync && lastSyncType != QuestBattleSyncType.SpecialSkill && !IsClearOrGameOver.Value;
        return wasAnswering ? ReloadScene() : IsModelInitialized.WhenTrue().SelectMany(_ => Service.ReJoinAsync(BattleFieldId)).SelectMany(OnRejoined);
    }

    private IObservable<Unit> OnRejoined(QuestBattleJoinResultResponse reply)
    {
        // Checked before the general refusal: once the battle is won or lost, a failed rejoin
        // still leads to that outcome and not to the error message.
        if (!reply.IsJoinSuccess && IsClearOrGameOver.Value)
        {
            // The server has started anew since the outcome, and has the result.
            DispatchTransitionAction(() => Leave(isWon ? QuestBattleSyncType.Won : QuestBattleSyncType.Lost, isWon ? null : leaveReason));
            return Observable.Empty<Unit>();
        }

        if (!reply.IsJoinSuccess)
        {
            ForceLeave(reply.ErrorMessage.Title, reply.ErrorMessage.Message);
            return Observable.Empty<Unit>();
        }

        // The order of the conditions matters: OnReconnect applies values once its checks pass, so
        // it is skipped when the reply alone calls for a rebuild.
        return !reply.ThroughImportantSync && OnReconnect(reply.JoinResponse) ? CreateFieldAsync().SelectMany(_ => ReportPreparedAsync()) : ReloadScene();
    }

    /// <summary>Brings the members up to date; false if more has changed than their values.</summary>
    private bool OnReconnect(QuestJoinResponse join)
    {
        ReservedParameters.Clear();
        var wave = currentWave.Value;
        if (join.Field.State != state.Value || join.Field.CurrentWaveNumber != wave.WaveId)
        {
            return false;
        }

        var enemies = join.Quest.Waves.First(record => record.WaveId == wave.WaveId).Enemies;
        // Compared as sets, so order doesn't count. If the server names members 1, 2, 11 and 12
        // and the field has 1, 2 and 11, the scene is built anew. No member has been changed up to
        // here.
        if (!join.Players.Select(static record => record.Id).Concat(enemies.Select(static record => record.Id)).ToHashSet().SetEquals(AllMembers().Select(static member => member.Id)))
        {
            return false;
        }

        TakeOver(join);
        User.TakeOver(join.UserData);
        CurrentPlayer.TakeOverRecasts(join.Players.First(record => record.Id == CurrentPlayer.CurrentMemberId));
        ApplyPlayerParameters([.. join.Players.Select(static record => record.Parameter)], 0, isForceApply: true);
        ApplyEnemyParameters([.. enemies.Select(static record => record.Parameter)], 0, isForceApply: true);
        return true;
    }

    /// <summary>Takes the clock and the chests over as the server has them.</summary>
    private void TakeOver(QuestJoinResponse join)
    {
        var field = join.Field;
        if (field.SuspendTimerStatus != suspendTimerStatus.Value)
        {
            OnUpdateSuspendTimerStatus(field.SuspendTimerStatus);
        }

        isReserveSuspendTimer.Value = field.IsReserveSuspendTimer;
        var left = TimeSpan.FromSeconds(field.RamainTimeLimitSeconds);
        ShowRemainTime(left);
        // Equal values mean that no time has run off, so the clock isn't set: 300 of 300 seconds
        // waits for the first Battle state, 120 of 300 gives 120.
        if (field.RamainTimeLimitSeconds != join.Quest.TimeLimitSeconds)
        {
            UpdateTimeLimit(left);
        }

        // One total per kind of box: three drops of which two turn into the same box give 2 and 1.
        // Totals are set, not added, so a reconnect can run this again.
        foreach (var (box, count) in (field.AcquiredDrops ?? []).CountBy(static drop => TreasureBoxConverter.ConvertRewardBox(drop.ObjectCategory, drop.ObjectId)))
        {
            Treasures.SetDropCount(box, count);
        }
    }

    /// <summary>Joins again with a new field and a new scene. That disposes this field, so the start can't belong to it.</summary>
    private IObservable<Unit> ReloadScene() => FlagStreams.All(ServiceInvoker.IsConnected, CanTransition).WhenTrue().SelectMany(_ =>
    {
        IsLeaving = true;
        MarkFinished();
        var starter = new QuestRejoinStarter(JoinResponse.Field.BattleFieldId, ServiceInvoker.Channel!.EndPoint);
        // Subscribed bare, outside On and Run, and begun a frame later. The starter already holds
        // the battle id and the end point, so nothing here reaches back into this field. A start
        // that throws is logged and counts as false, and false shows the connection error.
        Observable.NextFrame()
            .SelectMany(_ => starter.StartQuest(null))
            .Catch(static (Exception error) => Observable.Return(false).Do(_ => logger.Warning(error)))
            .Where(static isBack => !isBack)
            .SelectMany(static _ => NavigationService.Current.ShowCriticalErrorAsync(
                Term.Battle.FailToConnectPopupTitle.GetTerm(), Term.Battle.FailToConnectPopupBody.GetTerm()))
            .Subscribe();
        return Observable.Empty<Unit>();
    });
}
