/*
 * Runs a training battle on the client, from the create response to the scene that follows it. The
 * constructor subscribes to the hub's streams, then InitializeAsync builds the visual, the members
 * and the clock from CreateResult, which must be set by then. Frames update the members and the
 * suspension, while sync requests drive the steps: each is played out and then answered through
 * BeginSendSync. Leave ends the field, shows the result and navigates on.
 */
using System.Collections;
using Assets.Scripts.Areas.Battle.Scripts.Service;
using Solvane.Quorin.Areas.Battle.Scripts;
using Solvane.Quorin.Areas.Battle.Scripts.Colosseum.BrokerEvents;
using Solvane.Quorin.Areas.Battle.Scripts.Quest;
using Solvane.Quorin.Areas.Battle.Scripts.Quest.BrokerEvents;
using Solvane.Quorin.Areas.TrainingBattle.Scenes;
using Solvane.Quorin.Data.Battle;
using Solvane.Quorin.Features.Audio;
using Solvane.Quorin.Features.UI.Loadings;
using Solvane.Share.HubRequests.Battle.Training;
using Solvane.Share.HubResponses.Battle.Training;
using Solvane.Share.Responses.TrainingBattle;

namespace Assets.Scripts.Areas.Battle.Scripts.Training;

/// <summary>What a training battle's menu needs.</summary>
public interface ITrainingBattleField
{
    IReadOnlyReactiveProperty<bool> CanOperateMenu { get; }

    IReadOnlyReactiveProperty<TimeSpan> RemainTime { get; }

    TrainingBattleVisual BattleVisual { get; }

    /// <summary>Asks whether the user gives up, and tells the server.</summary>
    IObservable<Unit> Exit();
}

/// <summary>A lesson: the user with three companions against a set of enemies. The server holds it until the user starts it.</summary>
public sealed class TrainingBattleField : BattleField<TrainingBattleField, TrainingBattleFrameResponse>, ITrainingBattleField
{
    private const int PlayerPatternId = 1;
    private const double LastBlowSeconds = 2;
    private const double TimelineSeconds = 8;
    private const double OutcomeSeconds = 10;

    private static readonly Logger logger = new(nameof(TrainingBattleField));

    /// <summary>
    /// Follows the server through OnFieldStateChanged, but is also set here ahead of it:
    /// WaitingForSync when an answer is sent, then Winning, Losing and Finished at their own steps.
    /// </summary>
    private readonly ReactiveProperty<TrainingBattleFieldState> state = new(TrainingBattleFieldState.Created);
    private readonly ReactiveProperty<bool> isSuspend = new(false);
    private readonly ReactiveProperty<string> myName = new("");
    private readonly ReactiveProperty<string> opponentName = new("");

    /// <summary>
    /// Set by the first BattleAfter request, so that a repeated one does not wind the battle down
    /// twice.
    /// </summary>
    private bool isEndBattle;

    private TrainingBattleField(TrainingBattleServiceInvoker serviceInvoker)
        : base(serviceInvoker.BattleField)
    {
        ServiceInvoker = serviceInvoker;
        SubscribeHubInvoker(serviceInvoker.BattleField);
        // Mirrors the state as a number for code that does not know this mode's enum.
        On(state, value => CommonState.Value = (int)value);

        // Passed as a function because Enemies is still null here; InitializeCore assigns it
        // later.
        FollowEnemies(serviceInvoker.EnemyBattleField, () => Enemies);
        On(Service.OnDebugBattleFrameProcessed(), OnBattleDebugFrameProcessed);
        On(Vital(Service.OnBattleFrameProcessed()), OnBattleFrameProcessed);
        On(Vital(Service.OnFieldStateChanged()).Where(_ => IsListening), OnFieldStateChanged);
        // Once the field is finished, late sync requests are dropped before they reach the switch.
        On(Vital(Service.OnWaitingForClientSync()).Where(_ => !IsFinished), OnWaitingForClientSync);

        // The server still knows the seat, and tells where things stand.
        WatchConnection(serviceInvoker.IsConnected, () => serviceInvoker.IsConnected.WhenTrue().SelectMany(_ => serviceInvoker.BattleField.PreparedForGameStartAsync()).ToUnit());
        Own(serviceInvoker);
    }

    public TrainingBattleServiceInvoker ServiceInvoker { get; }

    /// <summary>What the battle was created with. The starter sets it before the scene opens.</summary>
    public TrainingBattleFieldCreateResponse CreateResult { get; set; } = null!;

    public IReadOnlyReactiveProperty<TrainingBattleFieldState> State => state;

    /// <summary>The battle stands still until the user starts it.</summary>
    public IReadOnlyReactiveProperty<bool> IsSuspend => isSuspend;

    public IReadOnlyReactiveProperty<string> MyName => myName;

    public IReadOnlyReactiveProperty<string> OpponentName => opponentName;

    public TrainingBattleInformation Information { get; private set; } = null!;

    public EnemyBattleParameters EnemyBattleParameters { get; private set; } = null!;

    public override BattleParameters Parameters => EnemyBattleParameters;

    public TrainingBattleVisual BattleVisual { get; private set; } = null!;

    public override BattleVisual Visual => BattleVisual;

    /// <summary>The user comes last.</summary>
    public Party<Player> Players { get; private set; } = null!;

    public Party<Enemy> Enemies { get; private set; } = null!;

    protected override UnknownErrorCode InitializeErrorCode => UnknownErrorCode.TrainingBattleFieldEnableTransition;

    protected override bool IsFinished => state.Value == TrainingBattleFieldState.Finished;

    private ITrainingBattleFieldService Service => ServiceInvoker.TrainingBattleField;

    /// <summary>Makes a field on a channel the running battle.</summary>
    public static TrainingBattleField Create(TrainingBattleServiceInvoker serviceInvoker) => Current = new(serviceInvoker);

    /// <summary>
    /// Needs CreateResult. The visual is made first because InitializeCore calls Setup on it.
    /// </summary>
    public IObservable<Unit> InitializeAsync(TrainingBattleObjectReferences objectReferences)
    {
        BattleVisual = Own(new TrainingBattleVisual(this, objectReferences));
        return BuildAsync(InitializeCore);
    }

    /// <summary>
    /// Stored with the quest battle's setting; InitializeCore does not read it back and starts with
    /// auto off.
    /// </summary>
    public override void RememberAuto(bool isAuto) => QuestBattleUser.IsAuto = isAuto;

    public override IBattleSide GetFriendSide() => Players;

    public override IBattleSide GetEnemySide() => Enemies;

    /// <summary>
    /// Empty until InitializeCore has run. Players is assigned before Enemies, so the one null
    /// check covers both.
    /// </summary>
    public override IEnumerable<BattleMember> AllMembers() => Enemies is null ? [] : Players.Members.Concat<BattleMember>(Enemies.Members);

    public override bool IsBattleWinning() => state.Value == TrainingBattleFieldState.Winning;

    /// <summary>
    /// Changes nothing locally: the suspension ends when a frame arrives with IsSuspend false.
    /// </summary>
    public IObservable<Unit> StartTrainingBattle() => Service.TrainingBattleStartAsync();

    /// <summary>
    /// After a yes, finishes at whichever comes first: the state turning to Losing, or
    /// FarewellSeconds after the retire call has answered. Take(1) keeps the second from counting
    /// as another result. After a no it finishes at once.
    /// </summary>
    public IObservable<Unit> Exit() =>
        AskToGiveUpAsync(Term.TrainingBattle.RetirePopupTitle.GetTerm(), Term.TrainingBattle.RetirePopupBody.GetTerm(), Term.Shared.OK.GetTerm())
        .SelectMany(givesUp => givesUp
            ? state.Select(static value => value == TrainingBattleFieldState.Losing).WhenTrue().Merge(Quietly(Service.RetireAsync()).Delay(FarewellSeconds)).Take(1)
            : Observable.ReturnUnit());

    /// <summary>
    /// Makes IsFinished true, which silences OnWaitingForClientSync and BeginSendSync and makes a
    /// second Leave return early.
    /// </summary>
    protected override void MarkFinished() => state.Value = TrainingBattleFieldState.Finished;

    protected override void OnFieldCreated()
    {
        base.OnFieldCreated();
        // Plays the state that InitializeCore took from the join response through the handler,
        // since setting the property alone does not call FollowState. Only then is the server told
        // that the client is ready.
        OnFieldStateChanged(state.Value);
        Run(Observable.FromRoutine(() => SendPreparedForGameStart(ServiceInvoker.BattleField)));
    }

    protected override void ImmediateApplyParameters(TrainingBattleFrameResponse response)
    {
        base.ImmediateApplyParameters(response);
        // Only a change of the flag acts. Two frames in a row with IsSuspend true pause the clock
        // once, not twice.
        if (response.IsSuspend == isSuspend.Value)
        {
            return;
        }

        isSuspend.Value = IsServerPaused.Value = response.IsSuspend;
        if (response.IsSuspend)
        {
            GlobalTimeCounter.Pause();
        }
        else
        {
            GlobalTimeCounter.Resume();
            // Names all three holds, and so also lifts the one that OnFight put on preparing
            // skills.
            Resume(resumeOperate: true, resumeSkillReserve: true, resumeSkillPrepare: true);
        }
    }

    /// <summary>
    /// The callback receives the id of an enemy to take away and runs its removal without holding
    /// up the frame.
    /// </summary>
    protected override void ApplyParamters(TrainingBattleFrameResponse response, bool isForceApply) =>
        ApplyParameters(response, response.Enemies, isForceApply, id => Run(Enemies.RemoveMemberAsync(id)));

    /// <summary>
    /// Fills the field from the create response. The state is only stored here; OnFieldCreated acts
    /// on it later.
    /// </summary>
    private IEnumerator InitializeCore()
    {
        var join = CreateResult.JoinResponse;
        var (field, info) = (join.Field, join.TrainingBattleInfo);
        (BattleFieldId, IsInitializeChargeTime) = (CreateResult.BattleFieldId, false);
        BattleMessageMasterCache.RegisterCache(field.BattleMessageMasterResponses);
        EnemyMessageConditionMasterCache.RegisterCache(field.EnemyMessageConditionMasterResponses);
        BattleVisual.Setup(join);
        (state.Value, EnemyBattleParameters, Information) = (field.State, new(join.Parameters), new(info));
        (myName.Value, opponentName.Value) = (ApplicationContext.Current.User.UserInfo.Name.Value, "升格戰");

        // The clock stands still until the server's first frame.
        IsServerPaused.Value = true;
        UpdateTimeLimit(TimeSpan.FromSeconds(field.RamainTimeLimitSeconds));

        Player[] companions = [.. join.CpuPlayers.Select(record => new Player(this, record, isFriendlyMember: true, isHost: false))];
        // The user's own member is both host and current player, while the companions are neither.
        var own = new Player(this, join.Player, isFriendlyMember: true, isHost: true) { IsCurrentPlayer = true };
        CurrentPlayer = Own(new CurrentPlayer(own, this, isAuto: false, ServiceInvoker.PlayerOperation));
        // Append puts the user behind the companions: with three of them, the user is at index 3
        // of the sequence.
        Players = Own(new Party<Player>(this, companions.Append(own), PlayerPatternId));
        Array.ForEach([.. Players.Members], static player => player.StartWorkAutoSerifEngine());
        Enemies = Own(new Party<Enemy>(this, info.Enemies.Select(record => new Enemy(this, record, true, inOnSummon: false)), info.EnemyPositionPatternId));

        SolvaneAudioPlayer.Music.Play(Information.BgmName);
        UseSpecialSkillSync(ServiceInvoker.SpecialSkillSync);
        // Makes the method an iterator. It has nothing to wait for, so the whole body runs in the
        // first step.
        yield break;
    }

    /// <summary>
    /// FollowState runs before the property changes, so during it state.Value still holds the
    /// former state, except when OnFieldCreated passes in the present one.
    /// </summary>
    private void OnFieldStateChanged(TrainingBattleFieldState next)
    {
        logger.Verbose($"OnFieldStateChanged State={next}");
        FollowState(next == TrainingBattleFieldState.Battle, next == TrainingBattleFieldState.WaitingForSync, next.IsEnd());
        state.Value = next;
    }

    /// <summary>Skills can be reserved from now on, but none winds up before the user has started the battle.</summary>
    protected override void OnFight()
    {
        // Holds back only the preparing of skills; operating and reserving stay open. The Resume
        // below names none of the three, so this hold stays until ImmediateApplyParameters lifts
        // it when the suspension ends.
        if (!IsBattleStarted.Value)
        {
            Pause(stopOperate: false, stopSkillReserve: false, stopSkillPrepare: true);
            Resume(resumeOperate: false, resumeSkillReserve: false, resumeSkillPrepare: false);
        }

        base.OnFight();
    }

    /// <summary>
    /// Plays the step the server waits for, then answers it. Since a request may come again,
    /// BattleAfter is guarded by isEndBattle, Winning and Losing by IsClearOrGameOver, and Won and
    /// Lost by the check in Leave. A request whose guard fails matches no case and does nothing.
    /// </summary>
    private void OnWaitingForClientSync(TrainingBattleSyncRequest request)
    {
        switch (request.SyncType)
        {
            case TrainingBattleSyncType.BattleStart:
                // The answer waits for the published event's result, so the start can be shown
                // before the server goes on.
                On(MessageBroker.Publish(new BattleStartEventArgs()), _ => BeginSendSync(request.SyncType, 0));
                break;
            case TrainingBattleSyncType.BattleAfter when !isEndBattle:
                isEndBattle = true;
                On(WindDownAsync(), _ =>
                {
                    // Comes after the wind-down, because skills may still be playing until then.
                    Visual.ReleasePooledResources(Enemies);
                    BeginSendSync(request.SyncType, 0);
                });
                break;
            case TrainingBattleSyncType.Winning when !IsClearOrGameOver.Value:
                GameClear();
                break;
            case TrainingBattleSyncType.Losing when !IsClearOrGameOver.Value:
                // For a loss, SyncId carries the reason as a number; GameOver sends the same
                // number back.
                GameOver((BattleLeaveReason)request.SyncId);
                break;
            case TrainingBattleSyncType.Won:
                Leave(request);
                break;
            case TrainingBattleSyncType.Lost:
                // Unlike a win, a loss leaves by way of DispatchTransitionAction.
                DispatchTransitionAction(() => Leave(request));
                break;
            case TrainingBattleSyncType.SpecialSkill:
                // Does nothing while there is no SpecialSkillSync. SyncId is a long and is
                // narrowed to the int execution id.
                SpecialSkillSync?.OnRecieveClientSync((int)request.SyncId);
                break;
        }
    }

    /// <summary>
    /// Answers a step, unless the field is finished. The state goes to WaitingForSync directly,
    /// without FollowState, so after GameClear has answered, IsBattleWinning is false again. The
    /// call is passed as a function, so that each send makes its own request; Leave stops the
    /// sending.
    /// </summary>
    private void BeginSendSync(TrainingBattleSyncType syncType, long syncId)
    {
        if (!IsFinished)
        {
            state.Value = TrainingBattleFieldState.WaitingForSync;
            PulseSendSync(ServiceInvoker.IsConnected, () => Service.SyncAsync(new() { SyncType = syncType, SyncId = syncId }));
        }
    }

    /// <summary>Lets the last blow be seen, and the skills that are playing come to their end.</summary>
    private IObservable<Unit> WindDownAsync()
    {
        // The clock stops at once, but skills are stopped only 2 seconds later, and the wait for
        // timelines, given 8 seconds, begins after that. Operating stays open throughout.
        IsServerPaused.Value = true;
        return Observable.Timer(LastBlowSeconds)
            .Do(_ => Pause(stopOperate: false, stopSkillReserve: true, stopSkillPrepare: true))
            .SelectMany(_ => WaitForTimelinesAsync(TimelineSeconds))
            .Do(_ => Visual.ResetPlayingTimeline());
    }

    private void GameClear()
    {
        // Set before anything else, so that a repeated Winning request, or a Losing one, is passed
        // over while the outcome is shown.
        IsClearOrGameOver.Value = true;
        // Stops operating too, which WindDownAsync leaves open.
        Pause(stopOperate: true, stopSkillReserve: true, stopSkillPrepare: true);
        state.Value = TrainingBattleFieldState.Winning;
        Array.ForEach([.. Players.Members], static player => player.OnFinishedBattle(sayWinAutoSerif: false));
        // The server hears of the win only after the presentation, which is given 10 seconds.
        On(PresentAsync(new GameClearEventArgs(), OutcomeSeconds), _ => BeginSendSync(TrainingBattleSyncType.Winning, 0));
    }

    /// <summary>
    /// IsClearOrGameOver is set at once, but the state turns to Losing only after the wind-down;
    /// that change is also what lets a waiting Exit finish.
    /// </summary>
    private void GameOver(BattleLeaveReason reason)
    {
        (IsClearOrGameOver.Value, isSuspend.Value) = (true, false);
        // The order is wind-down, Losing, presentation, then the wait for CanTransition; only
        // after all of these is the loss answered with its reason.
        On(
            WindDownAsync()
                .Do(_ => state.Value = TrainingBattleFieldState.Losing)
                .SelectMany(_ => PresentAsync(new GameOverEventArgs(reason), OutcomeSeconds))
                .SelectMany(_ => CanTransition.WhenTrue()),
            _ => BeginSendSync(TrainingBattleSyncType.Losing, (int)reason));
    }

    /// <summary>The result is stored by now, so it is shown whether or not the server hears the farewell.</summary>
    private void Leave(TrainingBattleSyncRequest request)
    {
        // A repeated Won or Lost request must not show the result or navigate a second time.
        if (IsFinished)
        {
            return;
        }

        var result = request.ResultResponse;
        IsLeaving = IsClearOrGameOver.Value = true;
        // From here BeginSendSync refuses to send, which is why the farewell below calls the
        // service directly. StopSendSync ends an answer that is still being sent.
        MarkFinished();
        StopSendSync();
        // The result view opens after the farewell, and the user's choice there decides where
        // Navigate goes.
        On(Quietly(Service.SyncAsync(new() { SyncType = request.SyncType })).SelectMany(_ => Information.ViewResultAndNavigateWait(result)), choice => Navigate(choice, result));
    }

    /// <summary>The scene disposes the field on the way, so the navigation can't belong to it.</summary>
    private static void Navigate(TrainingBattleNavigateType choice, TrainingBattleResultResponse result)
    {
        var display = LoadingDisplay.GetSceneChange();
        // The loading display is shown before any navigation starts, and the same display is
        // handed on to the scene that follows.
        display.Show().SelectMany(_ => choice switch
        {
            TrainingBattleNavigateType.ClearResult => NavigationService.Current.NavigateWithUnloadSelfAsync(new TrainingBattleResultSceneArgs(result) { LoadingDisplay = display }),
            TrainingBattleNavigateType.Retry => LeaveBy(new TrainingBattleRetryNavigator(result.TrainingBattle.TrainingBattleId)),
            _ => LeaveBy(new TrainingBattleListFromBattleSceneNavigator(result.TrainingBattleGroup.TrainingBattleGroupId)),
        }).Subscribe();

        // Retry and the list go through the temporary scene, whose navigator unloads the battle; a
        // cleared result instead navigates straight on and unloads this scene itself.
        IObservable<Unit> LeaveBy(ITermporaryBattleSceneNavigator navigator) =>
            NavigationService.Current.NavigateAsync(new TemporaryBattleSceneArgs(navigator) { LoadingDisplay = display });
    }
}
