/*
 * Runs the user's side of a battle against a rank's enemies, led by the states, frames and sync
 * requests that the service sends. A starter creates the field and stores the join result;
 * InitializeCore then builds both parties from it, and OnFieldCreated takes up the state the
 * battle is already in. From there OnWaitingForClientSync plays the stage that each request names,
 * and BeginSendSync reports it as done. The state property ties these steps together, and once it
 * is Finished no more syncs are begun.
 */
using System.Collections;
using Solvane.Quorin.Areas.Battle.Scripts.Colosseum.EnemyBattle.SceneArgs;
using Solvane.Quorin.Areas.Battle.Scripts.Quest;
using Solvane.Quorin.Areas.Battle.Scripts.Quest.BrokerEvents;
using Solvane.Quorin.Areas.Battle.Scripts.Service;
using Solvane.Quorin.Areas.Colosseum.Scenes;
using Solvane.Quorin.Data.Battle;
using Solvane.Share.HubRequests.Battle.Colosseum.EnemyBattle;
using Solvane.Share.HubResponses.Battle.Colosseum.EnemyBattle;

namespace Solvane.Quorin.Areas.Battle.Scripts.Colosseum.EnemyBattle;

/// <summary>The user's four against the enemies who guard a rank.</summary>
public sealed class ColosseumEnemyBattleField : ColosseumBattleField<ColosseumEnemyBattleField, ColosseumEnemyBattleFrameResponse>, IManualResurrectionField
{
    private const int PlayerPatternId = 1;
    private const double OpeningPauseSeconds = 2;

    /// <summary>
    /// Each value is also copied as an int to CommonState by a subscription in the constructor.
    /// </summary>
    private readonly ReactiveProperty<ColosseumEnemyBattleFieldState> state = new(ColosseumEnemyBattleFieldState.Created);

    private EnemyBattleParameters parameters = null!;
    /// <summary>
    /// Keyed by member id: filled from the join response, then overwritten one entry at a time as
    /// reservations are reported. An id that is missing counts as zero.
    /// </summary>
    private Dictionary<int, int> resurrectionsLeft = [];
    /// <summary>
    /// Set by the first BattleAfter request, so that a repeated one can't start the wind-down
    /// again.
    /// </summary>
    private bool isEndBattle;
    private bool isWon;

    /// <summary>
    /// Subscribes before the join, when JoinResult and Enemies are still null. Whatever needs them
    /// is therefore passed as a lambda, which reads them only when it runs.
    /// </summary>
    private ColosseumEnemyBattleField(ColosseumEnemyBattleServiceInvoker serviceInvoker)
        : base(serviceInvoker.BattleField, serviceInvoker.ColosseumBattleField)
    {
        ServiceInvoker = serviceInvoker;
        On(state, value => CommonState.Value = (int)value);
        On(Vital(Service.OnBattleFrameProcessed()), OnBattleFrameProcessed);
        On(Vital(Service.OnFieldStateChanged()).Where(_ => IsListening), OnFieldStateChanged);
        // Requests that come before the join is complete or after the end are dropped, as there is
        // no built field to play them on.
        On(Vital(Service.OnWaitingForClientSync()).Where(_ => IsJoinCompleted.Value && !IsFinished), OnWaitingForClientSync);
        On(Service.OnResurrectionReserved(), reserved => resurrectionsLeft[reserved.Id] = reserved.RemainResurrectionCount);

        FollowEnemies(serviceInvoker.EnemyBattleField, () => Enemies);
        // Waits for the connection to be back, then joins the same battle again by its field id,
        // at the endpoint this channel already used.
        WatchConnection(serviceInvoker.IsConnected, () => serviceInvoker.IsConnected.WhenTrue().SelectMany(_ =>
            Reload(new ColosseumEnemyBattleRejoinStarter(JoinResult.FieldId, serviceInvoker.Channel.EndPoint).StartBattle, new ColosseumTopSceneArgs())));
        Own(serviceInvoker);
    }

    public ColosseumEnemyBattleServiceInvoker ServiceInvoker { get; }

    public ColosseumEnemyBattleJoinResult JoinResult { get; private set; } = null!;

    public IReadOnlyReactiveProperty<ColosseumEnemyBattleFieldState> State => state;

    public override bool IsFresh => state.Value == ColosseumEnemyBattleFieldState.Created;

    public override BattleParameters Parameters => parameters;

    public Party<Enemy> Enemies { get; private set; } = null!;

    public IReadOnlyReactiveProperty<bool> CanResurrection { get; } = new ReactiveProperty<bool>(true);

    public IReadOnlyReactiveProperty<int> RemainResurrectCount { get; } = new ReactiveProperty<int>(0);

    protected override bool IsFinished => state.Value == ColosseumEnemyBattleFieldState.Finished;

    protected override UnknownErrorCode InitializeErrorCode => UnknownErrorCode.ColosseumEnemyBattleFieldEnableTransition;

    private IColosseumEnemyBattleFieldService Service => ServiceInvoker.ColosseumEnemyBattleField;

    /// <summary>Makes a field on a channel the running battle.</summary>
    public static ColosseumEnemyBattleField Create(ColosseumEnemyBattleServiceInvoker serviceInvoker) => Current = new(serviceInvoker);

    public void OnAfterStart(ColosseumEnemyBattleJoinResult result) => JoinResult = result;

    public override IBattleSide GetEnemySide() => Enemies;

    /// <summary>
    /// Enemies is built after the user's party, so testing it alone covers both; until then the
    /// battle has no members.
    /// </summary>
    public override IEnumerable<BattleMember> AllMembers() => Enemies is null ? [] : MyParty.Members.Concat<BattleMember>(Enemies.Members);

    public override bool IsBattleWinning() => isWon;

    /// <summary>Only the user's own figure stands up again.</summary>
    public override void OnDeadBattleMember(BattleMember member)
    {
        // A member with no entry gives 0 and is left as it is, which also covers enemies that have
        // no count.
        if (resurrectionsLeft.GetValueOrDefault(member.Id) > 0)
        {
            member.ResetResurrectionUntilTime();
        }
    }

    /// <summary>
    /// Needs a successful join, as JoinResponse is read without a null check. All the work is done
    /// in one step, with no frame in between.
    /// </summary>
    protected override IEnumerator InitializeCore()
    {
        var join = JoinResult.JoinResponse!;
        var (field, rank) = (join.Field, join.RankInfo);
        BattleMessageMasterCache.RegisterCache(field.BattleMessageMasterResponses);
        EnemyMessageConditionMasterCache.RegisterCache(field.EnemyMessageConditionMasterResponses);
        (parameters, state.Value, resurrectionsLeft) = (new(join.Parameters), field.State, field.RemainResurrectionCountById);
        SetUp(JoinResult.FieldId, "升格戰", rank.BackgroundAssetId, rank.TimeLimitSeconds, field.RamainTimeLimitSeconds);
        // The computer's players come first and the user's own player last.
        CreateMyParty([.. join.CpuPlayers, join.Player], PlayerPatternId, ServiceInvoker.PlayerOperation);
        Enemies = Own(new Party<Enemy>(this, rank.Enemies.Select(record => new Enemy(this, record, true, inOnSummon: false)), rank.PositionPatternId));
        UseSpecialSkillSync(Service);
        yield break;
    }

    /// <summary>
    /// InitializeCore wrote the state directly, without FollowState, so it is passed through
    /// OnFieldStateChanged here; a battle joined midway then goes on from where it is. A player who
    /// was already dead at the join gets the same handling as one who dies later.
    /// </summary>
    protected override void OnFieldCreated()
    {
        base.OnFieldCreated();
        OnFieldStateChanged(state.Value);
        if (CurrentPlayer.Player.Value.IsDead)
        {
            OnDeadBattleMember(CurrentPlayer.Player.Value);
        }
    }

    protected override void MarkFinished() => state.Value = ColosseumEnemyBattleFieldState.Finished;

    protected override void ApplyParamters(ColosseumEnemyBattleFrameResponse response, bool isForceApply) =>
        ApplyParameters(response, response.Enemies, isForceApply, id => Run(Enemies.RemoveMemberAsync(id)));

    /// <summary>This battle's frames carry no strategies, so the choice counts once the server has heard it.</summary>
    protected override void OnStrategySent(int memberId, AutoOperationStrategyType strategy) =>
        OperationTypeByMemberId[memberId].Update(strategy, memberId == CurrentPlayer.CurrentMemberId);

    /// <summary>
    /// FollowState runs before the new value is written, so code it calls still reads the previous
    /// state.
    /// </summary>
    private void OnFieldStateChanged(ColosseumEnemyBattleFieldState next)
    {
        FollowState(next == ColosseumEnemyBattleFieldState.Battle, next == ColosseumEnemyBattleFieldState.WaitingForSync, next.IsEnd());
        state.Value = next;
    }

    /// <summary>
    /// Plays the stage a request asks for. A request whose guard fails matches no case and gets no
    /// answer from here.
    /// </summary>
    private void OnWaitingForClientSync(ColosseumEnemyBattleSyncRequest request)
    {
        switch (request.SyncType)
        {
            // The opening is held back for two seconds, and the answer waits until Open calls
            // back.
            case ColosseumEnemyBattleSyncType.BattleStart:
                On(Observable.Timer(OpeningPauseSeconds), _ => Open(() => BeginSendSync(request)));
                break;
            // Three steps in sequence: wind down, wipe out the remaining enemies, then answer.
            case ColosseumEnemyBattleSyncType.BattleAfter when !isEndBattle:
                isEndBattle = true;
                On(WindDownAsync(OutcomeSeconds).SelectMany(_ => WipeEnemiesAsync()), _ => BeginSendSync(request));
                break;
            // BeginEnd sits in the guard, so it is called only for this type, and a false result
            // skips the whole case. It gets the user's members as the winners. isWon is written
            // before the state, so that subscribers to the state already see a won battle.
            case ColosseumEnemyBattleSyncType.Winning when BeginEnd(MyParty.Members):
                (isWon, state.Value) = (true, ColosseumEnemyBattleFieldState.Winning);
                On(PresentAsync(new GameClearEventArgs(), OutcomeSeconds), _ => BeginSendSync(request));
                break;
            // There are no winners to pass on, and the reason shown to the user is read from
            // SyncId.
            case ColosseumEnemyBattleSyncType.Losing when BeginEnd([]):
                state.Value = ColosseumEnemyBattleFieldState.Losing;
                On(PresentAsync(new GameOverEventArgs((BattleLeaveReason)request.SyncId), OutcomeSeconds), _ => BeginSendSync(request));
                break;
            // The last sync is sent as part of leaving, not through BeginSendSync.
            case ColosseumEnemyBattleSyncType.Won or ColosseumEnemyBattleSyncType.Lost:
                Leave(Service.SyncAsync(request), new ColosseumTopSceneArgs());
                break;
            case ColosseumEnemyBattleSyncType.SpecialSkill:
                SpecialSkillSync?.OnRecieveClientSync((int)request.SyncId);
                break;
        }
    }

    /// <summary>
    /// Kills the enemies that are left and waits until each is completely dead, with OutcomeSeconds
    /// as the limit handed to Within. The loops run over copies, so a party that changes during a
    /// call doesn't disturb them. Pooled resources are released before the wipe is requested.
    /// </summary>
    private IObservable<Unit> WipeEnemiesAsync()
    {
        Array.ForEach([.. MyParty.Members], static player => player.ClearEnemyTarget());
        Array.ForEach([.. Enemies.Members], static enemy => enemy.ForceKill());
        return Within(Observable.WhenAll(Enemies.Members.Select(static enemy => enemy.DeadStatus.Select(static status => status.Dead.IsCompleteDead()).WhenTrue()).ToArray()), OutcomeSeconds).Do(_ =>
        {
            Visual.ReleasePooledResources(Enemies);
            Enemies.RequestWipe();
        });
    }

    /// <summary>
    /// Runs after presentations that take seconds, in which the battle may have finished; the check
    /// keeps Finished from being overwritten by WaitingForSync.
    /// </summary>
    private void BeginSendSync(ColosseumEnemyBattleSyncRequest request)
    {
        if (!IsFinished)
        {
            state.Value = ColosseumEnemyBattleFieldState.WaitingForSync;
            PulseSendSync(ServiceInvoker.IsConnected, () => Service.SyncAsync(request));
        }
    }
}
