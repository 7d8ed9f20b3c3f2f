/*
 * Runs a duel between two players' parties, led by the states, frames and sync requests that the
 * service sends. After a starter has stored the join result, InitializeCore builds both parties,
 * their operations and the counters of each side, and frames keep these up to date. Two flows run
 * beside the fight: a reserved change of the operated member, held in the switch fields and
 * counted down, and the offer to resurrect fallen friendly members. Sync requests lead through
 * opening, wind-down and outcome to the next scene, each stage being answered when it has been
 * played.
 */
using System.Collections;
using Solvane.Quorin.Areas.Battle.Scripts.Colosseum.PlayerBattle.SceneArgs;
using Solvane.Quorin.Areas.Battle.Scripts.Quest.BrokerEvents;
using Solvane.Quorin.Areas.Battle.Scripts.Service;
using Solvane.Quorin.Areas.Colosseum.Scenes;
using Solvane.Share.HubResponses.Battle.Colosseum;
using Solvane.Share.HubResponses.Battle.Colosseum.PlayerBattle;
using Solvane.Shared.Enums;
using Solvane.Shared.HubRequests.Battle.Colosseum.PlayerBattle;
using Solvane.Shared.HubResponses.Battle.Colosseum.PlayerBattle;

namespace Solvane.Quorin.Areas.Battle.Scripts.Colosseum.PlayerBattle;

/// <summary>The counters of one side of a duel.</summary>
public sealed class ColosseumPlayerBattleSide
{
    private readonly ReactiveProperty<int> remainResurrectCount = new(0);
    private readonly ReactiveProperty<int> totalKillCount = new(0);

    public IReadOnlyReactiveProperty<int> RemainResurrectCount => remainResurrectCount;

    public IReadOnlyReactiveProperty<int> TotalKillCount => totalKillCount;

    public void Update(ColosseumPlayerSideParameterResponse side) => (remainResurrectCount.Value, totalKillCount.Value) = (side.RemainResurrectionCount, side.TotalKillCount);
}

/// <summary>A duel of two players' parties. A starter creates and joins it; its scene builds it up and owns it.</summary>
public sealed class ColosseumPlayerBattleField
    : ColosseumBattleField<ColosseumPlayerBattleField, ColosseumPlayerBattleFrameResponse>, IManualResurrectionField, IMaskedBattleField
{
    private const int FirstMaskId = 19020010;
    /// <summary>
    /// The mask id is FirstMaskId plus this step times the strategy's enum value: a strategy with
    /// the value 2 gives 19020010 + 20 = 19020030.
    /// </summary>
    private const int MaskIdStep = 10;
    private const double LastSkillSeconds = 6;
    private const double SyncPatienceSeconds = 60;

    private readonly ReactiveProperty<ColosseumPlayerBattleFieldState> state = new(ColosseumPlayerBattleFieldState.Created);
    private readonly ReactiveProperty<bool> isActiveCommandPanel = new(true);
    /// <summary>
    /// Null means that no change is reserved. Any other value blocks a further reservation until
    /// ClearSwitchReserve runs.
    /// </summary>
    private readonly ReactiveProperty<int?> switchMemberId = new((int?)null);
    private readonly ReactiveProperty<int?> switchSeconds = new((int?)null);
    /// <summary>
    /// Holds the running countdown. Assigning a new one, or null, disposes the one before, so two
    /// never run side by side.
    /// </summary>
    private readonly SerialDisposable switchWait = new();

    private BattleParameters parameters = null!;
    /// <summary>
    /// Set by the first BattleAfter request, so that a repeated one can't start the wind-down
    /// again.
    /// </summary>
    private bool isEndBattle;

    /// <summary>
    /// Subscribes before the join, so the handlers must not read JoinResult or the parties until
    /// they run. The filters on the state and sync streams drop what comes too early.
    /// </summary>
    private ColosseumPlayerBattleField(ColosseumPlayerBattleServiceInvoker serviceInvoker)
        : base(serviceInvoker.BattleField, serviceInvoker.ColosseumBattleField)
    {
        ServiceInvoker = serviceInvoker;
        // Follows the user's counter: 0 left gives false, 1 or more gives true.
        CanResurrection = Latest(RemainResurrectCount.Select(static count => count > 0));
        Own(switchWait);
        On(state, value => CommonState.Value = (int)value);
        On(Vital(Service.OnBattleFrameProcessed()), OnBattleFrameProcessed);
        On(Vital(Service.OnFieldStateChanged()).Where(_ => IsListening), OnFieldStateChanged);
        On(Vital(Service.OnWaitingForClientSync()).Where(_ => IsJoinCompleted.Value && !IsFinished), OnWaitingForClientSync);
        WatchConnection(serviceInvoker.IsConnected, () => serviceInvoker.IsConnected.WhenTrue().SelectMany(_ => ReloadScene()));
        Own(serviceInvoker);
    }

    public ColosseumPlayerBattleServiceInvoker ServiceInvoker { get; }

    public ColosseumPlayerBattleJoinResult JoinResult { get; private set; } = null!;

    public ColosseumPlayerBattleFieldType BattleFieldType => Join.PlayerBattleType;

    public IReadOnlyReactiveProperty<ColosseumPlayerBattleFieldState> State => state;

    public override bool IsFresh => state.Value == ColosseumPlayerBattleFieldState.Created;

    public override BattleParameters Parameters => parameters;

    public Party<Player> EnemyParty { get; private set; } = null!;

    /// <summary>
    /// Kept apart from the operations of the user's party; GetMemberOpration searches both.
    /// </summary>
    public Dictionary<int, ColosseumBattleOperation> EnemyOperationTypeByMemberId { get; private set; } = [];

    public ColosseumPlayerBattleSide MyColosseumSide { get; } = new();

    public ColosseumPlayerBattleSide EnemyColosseumSide { get; } = new();

    public bool EnableGoisu => Join.EnableGoisu;

    /// <summary>How a duel was decided in which no side was beaten.</summary>
    public ColosseumPlayerBattleIrregularResultResponse? IrregularResult { get; private set; }

    /// <summary>False for the last second before the user changes over to another member.</summary>
    public IReadOnlyReactiveProperty<bool> IsActiveCommandPanel => isActiveCommandPanel;

    public override IReadOnlyReactiveProperty<int?> CurrentSwitchReserveMemberId => switchMemberId;

    public IReadOnlyReactiveProperty<bool> CanResurrection { get; }

    public IReadOnlyReactiveProperty<int> RemainResurrectCount => MyColosseumSide.RemainResurrectCount;

    /// <summary>
    /// Turns true once the first frame has gone through ImmediateApplyParameters, and isn't reset
    /// after that.
    /// </summary>
    public bool IsFirstAppliedImmediateParameters { get; private set; }

    protected override bool IsFinished => state.Value == ColosseumPlayerBattleFieldState.Finished;

    protected override UnknownErrorCode InitializeErrorCode => UnknownErrorCode.ColosseumPlayerBattleFieldEnableTransition;

    /// <summary>
    /// Usable only once OnAfterStart has stored a successful join; before that, everything that
    /// reads it fails on null.
    /// </summary>
    private ColosseumPlayerBattleJoinResponse Join => JoinResult.JoinResponse!;

    private IColosseumPlayerBattleFieldService Service => ServiceInvoker.ColosseumPlayerBattleField;

    /// <summary>
    /// Used both for leaving at the end and as an argument of a reload. Only friend and practice
    /// battles skip the result scene; every other type goes there and takes its type along.
    /// </summary>
    private SolvaneSceneArgsBase NextScene => BattleFieldType switch
    {
        ColosseumPlayerBattleFieldType.FriendBattle => new ColosseumTopSceneArgs(),
        ColosseumPlayerBattleFieldType.RankingPracticeBattle => new ColosseumBattleTopSceneArgs(),
        var type => new ColosseumBattleResultSceneArgs(type),
    };

    /// <summary>Makes a field on a channel the running battle.</summary>
    public static ColosseumPlayerBattleField Create(ColosseumPlayerBattleServiceInvoker serviceInvoker) => Current = new(serviceInvoker);

    public void OnAfterStart(ColosseumPlayerBattleJoinResult result) => JoinResult = result;

    public override IBattleSide GetEnemySide() => EnemyParty;

    /// <summary>
    /// EnemyParty is built after the user's party, so testing it alone covers both.
    /// </summary>
    public override IEnumerable<BattleMember> AllMembers() => EnemyParty is null ? [] : MyParty.Members.Concat(EnemyParty.Members);

    /// <summary>
    /// Looks through the user's party first, then the opponent's; an id found in neither gives
    /// null.
    /// </summary>
    public ColosseumBattleOperation? GetMemberOpration(int memberId) =>
        OperationTypeByMemberId.GetValueOrDefault(memberId) ?? EnemyOperationTypeByMemberId.GetValueOrDefault(memberId);

    /// <summary>Whom the computer plays wears the mask of their strategy.</summary>
    public IObservable<int> GetMemberFaceAccessoryId(int memberId) => GetMemberOpration(memberId) is not { } operation
        ? Observable.Return(0)
        : operation.OperationType.CombineLatest(
            operation.IsPlayer,
            static (strategy, isPlayer) => isPlayer || strategy == AutoOperationStrategyType.QuestDefault ? 0 : FirstMaskId + (MaskIdStep * (int)strategy)).DistinctUntilChanged();

    /// <summary>
    /// Completes at once, without asking the service, if the member is already operated or another
    /// change is pending. Otherwise the service answers with the seconds to wait, and a null answer
    /// reserves nothing.
    /// </summary>
    public override IObservable<Unit> ReserveSwitchOperationPlayer(int memberId) => memberId == CurrentPlayer.CurrentMemberId || switchMemberId.Value is not null
        ? Observable.ReturnUnit()
        : Quietly(Service.SwitchOperationPlayer(memberId).HandleBattleError(this).Where(static wait => wait is not null).Do(wait => BeginSwitch(memberId, wait!.Value)).ToUnit());

    /// <summary>
    /// Gives the seconds left in the countdown, or null while nothing is reserved.
    /// </summary>
    public override IObservable<int?> OnPlayerSwitchWaitRemainSecondsChanged() => switchSeconds;

    /// <summary>
    /// A fresh death gets the full timeout; ApplyJoinStatus offers only what is left of it.
    /// </summary>
    public override void OnDeadBattleMember(BattleMember member) => OfferResurrection(member, TimeSpan.FromSeconds(Join.ResurrectionTimeoutSeconds));

    /// <summary>
    /// Field id, endpoint, type and next scene are all read from this field up front, because the
    /// starter puts a new field in its place as Current.
    /// </summary>
    public IObservable<Unit> ReloadScene()
    {
        var (starter, type) = (new ColosseumPlayerBattleStarter(JoinResult.FieldId, ServiceInvoker.Channel.EndPoint), BattleFieldType);
        return Reload(() => starter.StartBattle(type, null), NextScene);
    }

    /// <summary>
    /// Needs a successful join. The counters are set before the parties are built, so
    /// CanResurrection already has its real value when members exist. The opponent's operations are
    /// made from EnemyParty and so must come after it.
    /// </summary>
    protected override IEnumerator InitializeCore()
    {
        (parameters, state.Value) = (new(Join.Parameters), Join.State);
        SetUp(JoinResult.FieldId, Join.OpponentName, Join.BackgroundAssetId, Join.TimeLimitSeconds, Join.RemainTimeLimitSeconds);
        MyColosseumSide.Update(Join.MySideParameter);
        EnemyColosseumSide.Update(Join.EnemySideParameter);
        CreateMyParty(Join.MyPartyMembers, Join.RightSidePositionPatternId, ServiceInvoker.PlayerOperation);
        EnemyParty = CreateParty(Join.EnemyPartyMembers, Join.LeftSidePositionPatternId, isFriendly: false);
        EnemyOperationTypeByMemberId = CreateOperations(EnemyParty);
        UseSpecialSkillSync(Service);
        yield break;
    }

    /// <summary>A duel that was joined while it runs goes on at once.</summary>
    protected override void OnFieldCreated()
    {
        base.OnFieldCreated();
        OnFieldStateChanged(state.Value);
    }

    protected override void MarkFinished() => state.Value = ColosseumPlayerBattleFieldState.Finished;

    /// <summary>
    /// Fires once, after 60 seconds.
    /// </summary>
    protected override IObservable<long> LosePatienceAsync() => Observable.Timer(SyncPatienceSeconds);

    /// <summary>
    /// For a duel joined while friendly members lie dead: each gets the offer for the time that
    /// remains, counted in ticks of 100 nanoseconds, so 50,000,000 ticks make 5 seconds. Records
    /// without a timeout or with an unknown member are passed over, and a missing list counts as
    /// empty.
    /// </summary>
    protected override void ApplyJoinStatus(ColosseumBattleOnJoinStatusResponse status)
    {
        base.ApplyJoinStatus(status);
        foreach (var record in status.MyPartyColosseumPlayerParameterResponses ?? [])
        {
            if (record.RemainResurrectionTimeout is { } ticks && FindMember(record.MemberId) is { } member)
            {
                OfferResurrection(member, TimeSpan.FromTicks(ticks));
            }
        }
    }

    protected override void ApplyParamters(ColosseumPlayerBattleFrameResponse response, bool isForceApply)
    {
        ApplyPlayerParameters(response.BattleFrameResponse.Players, response.BattleFrameResponse.Tick, isForceApply);
        ApplySkillStatusChanged(response);
    }

    /// <summary>
    /// Brings strategies and counters up to date from the frame. This is where a strategy the user
    /// has chosen reaches the operation and its buttons.
    /// </summary>
    protected override void ImmediateApplyParameters(ColosseumPlayerBattleFrameResponse response)
    {
        base.ImmediateApplyParameters(response);
        foreach (var record in response.ColosseumPlayerParameters ?? [])
        {
            GetMemberOpration(record.MemberId)?.Update(record.AutoOperationStrategyType, record.IsPlayer);
        }

        // Sides are told apart by Uid alone: whatever isn't the user's own is counted as the
        // opponent's.
        foreach (var side in response.ColosseumPlayerSideParameters ?? [])
        {
            (side.Uid == CurrentPlayer.Uid ? MyColosseumSide : EnemyColosseumSide).Update(side);
        }

        IsFirstAppliedImmediateParameters = true;
    }

    /// <summary>
    /// When a frame has changed the operated member, the reservation is fulfilled, so the countdown
    /// is stopped even if it still had seconds to run.
    /// </summary>
    protected override bool SwitchOperationPlayer(ColosseumPlayerBattleFrameResponse response)
    {
        var hasSwitched = base.SwitchOperationPlayer(response);
        if (hasSwitched)
        {
            ClearSwitchReserve();
        }

        return hasSwitched;
    }

    /// <summary>
    /// The one gate for both callers: opponents get no offer, nor does anyone once the user's count
    /// is down to 0.
    /// </summary>
    private void OfferResurrection(BattleMember member, TimeSpan wait)
    {
        if (member.IsFriendlyMember && CanResurrection.Value)
        {
            member.StartResurrectionReserve(wait, reservedAllPlayerResurrect: false);
        }
    }

    /// <summary>
    /// The member id is set before the countdown starts, which shuts out a second reservation. With
    /// 3 seconds, the panel stays active at 3 and 2 and is locked at 1; at 0 the reservation is
    /// cleared and the panel opens again, whether or not a frame has changed the member by then.
    /// </summary>
    private void BeginSwitch(int memberId, int seconds)
    {
        (switchMemberId.Value, switchSeconds.Value) = (memberId, seconds);
        var wait = InteractiveTimeCounter.CreateTimeout(TimeSpan.FromSeconds(seconds));
        switchWait.Disposable = new CompositeDisposable(wait.OnRemainSecondsChanged().Subscribe(left =>
        {
            (switchSeconds.Value, isActiveCommandPanel.Value) = (left, left > 1);
            if (left == 0)
            {
                ClearSwitchReserve();
            }
        }), wait);
    }

    /// <summary>
    /// Stops the countdown first, so that no late tick can write over the cleared values. With
    /// nothing reserved, it only writes the idle values again.
    /// </summary>
    private void ClearSwitchReserve() => (switchWait.Disposable, switchMemberId.Value, switchSeconds.Value, isActiveCommandPanel.Value) = (null, null, null, true);

    /// <summary>
    /// FollowState runs before the new value is written, so code it calls still reads the previous
    /// state.
    /// </summary>
    private void OnFieldStateChanged(ColosseumPlayerBattleFieldState next)
    {
        FollowState(next == ColosseumPlayerBattleFieldState.Battle, next == ColosseumPlayerBattleFieldState.WaitingForSync, next.IsEnd());
        state.Value = next;
    }

    /// <summary>
    /// Plays the stage a request asks for. The answer follows when that stage is over, except for
    /// SpecialSkill, which is handed on, and End, whose sync is sent while leaving.
    /// </summary>
    private void OnWaitingForClientSync(ColosseumPlayerBattleSyncRequest request)
    {
        switch (request.SyncType)
        {
            case ColosseumPlayerBattleSyncType.BattleStart:
                Open(() => BeginSendSync(request));
                break;
            // The fight is over, so a pending change of member is dropped and the command panel
            // freed before the last skills play out.
            case ColosseumPlayerBattleSyncType.BattleAfter when !isEndBattle:
                isEndBattle = true;
                ClearSwitchReserve();
                On(WindDownAsync(LastSkillSeconds), _ => BeginSendSync(request));
                break;
            case ColosseumPlayerBattleSyncType.SpecialSkill:
                SpecialSkillSync?.OnRecieveClientSync((int)request.SyncId);
                break;
            // SyncId carries the winner's Uid, so the user has won if it is their own. The first
            // irregular result that arrives is kept, and later requests don't replace it.
            case ColosseumPlayerBattleSyncType.Ending:
                IrregularResult ??= request.IrregularResult;
                ShowOutcome(request, isWon: request.SyncId == ApplicationContext.Current.Uid);
                break;
            case ColosseumPlayerBattleSyncType.End:
                Leave(Service.Sync(request), NextScene);
                break;
        }
    }

    /// <summary>
    /// BeginEnd gets the members of the winning side. If it returns false, nothing is presented and
    /// no answer is sent. A lost duel is shown with the reason ContinueTimedOut, however it was
    /// lost.
    /// </summary>
    private void ShowOutcome(ColosseumPlayerBattleSyncRequest request, bool isWon)
    {
        if (BeginEnd((isWon ? MyParty : EnemyParty).Members))
        {
            state.Value = ColosseumPlayerBattleFieldState.BattleEnding;
            On(
                isWon ? PresentAsync(new GameClearEventArgs(), OutcomeSeconds) : PresentAsync(new GameOverEventArgs(BattleLeaveReason.ContinueTimedOut), OutcomeSeconds),
                _ => BeginSendSync(request));
        }
    }

    /// <summary>
    /// Called when a presentation ends, by which time the duel may have finished; the check keeps
    /// Finished from being overwritten. The answer is a new request with only the type and id, so
    /// an irregular result isn't sent back.
    /// </summary>
    private void BeginSendSync(ColosseumPlayerBattleSyncRequest request)
    {
        if (!IsFinished)
        {
            state.Value = ColosseumPlayerBattleFieldState.WaitingForSync;
            RepeatSendSync(ServiceInvoker.IsConnected, () => Service.Sync(new() { SyncType = request.SyncType, SyncId = request.SyncId }));
        }
    }
}
