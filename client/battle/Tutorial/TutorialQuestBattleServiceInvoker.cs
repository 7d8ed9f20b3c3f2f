/*
 * Plays the server's part for a tutorial quest: one object implements the service interfaces and
 * hands itself out for each. Requests that matter here go straight to the main loop; what the loop
 * has to tell comes in through Publish and leaves through the event streams, which pick their
 * records by type out of one shared subject. Features without a counterpart in the loop get a
 * finished unit, a fixed value or a stream that stays silent, so callers need no special case for
 * the tutorial. Creating and joining a field are refused, as TutorialQuestStarter gives the field
 * its join result directly.
 */
using Solvane.Quorin.Areas.Battle.Scripts.Quest;
using Solvane.Quorin.Areas.Battle.Scripts.Service;
using Solvane.Share.HubRequests.Battle;
using Solvane.Share.HubRequests.Battle.Quest;
using Solvane.Share.HubResponses.Battle;
using Solvane.Share.HubResponses.Battle.Quest;

namespace Solvane.Quorin.Areas.Battle.Scripts.TutorialQuest;

/// <summary>Stands where a quest's field expects its server, and answers from the loop.</summary>
public sealed class TutorialQuestBattleServiceInvoker(TutorialQuestBattleFieldMainLoop mainLoop) : IQuestBattleServiceInvoker,
    IBattleFieldService, IContinueService, IEnemyBattleFieldService, IPlayerOperationService, IQuestBattleFieldService, IWaitingForStartService, ISuspendTimerService
{
    /// <summary>
    /// Carries records of different types side by side. A subject keeps nothing, so a record
    /// published before a stream is subscribed is lost to it, and one whose type no stream picks is
    /// dropped without a sign.
    /// </summary>
    private readonly Subject<object> records = new();

    public IQuestBattleFieldService QuestBattleField => this;

    public IEnemyBattleFieldService EnemyBattleField => this;

    public IBattleFieldService BattleField => this;

    public IPlayerOperationService PlayerOperation => this;

    public IContinueService Continue => this;

    public IWaitingForStartService WaitingForStart => this;

    public ISuspendTimerService SuspendTimer => this;

    /// <summary>
    /// Stays true, in keeping with OnDisconnected, which never fires.
    /// </summary>
    public IReadOnlyReactiveProperty<bool> IsConnected { get; } = new ReactiveProperty<bool>(true);

    /// <summary>
    /// No engine channel exists for a local battle, so users of this property have to cope with
    /// null.
    /// </summary>
    public BattleEngineChannel? Channel => null;

    /// <summary>Sends a record to the stream of its type.</summary>
    public void Publish(object record) => records.OnNext(record);

    /// <summary>
    /// The loop comes in from outside but ends with this object.
    /// </summary>
    public void Dispose() => mainLoop.Dispose();

    /// <summary>
    /// The loop hears of it during the call, even before the result is subscribed. The response is
    /// a bare acknowledgement.
    /// </summary>
    public IObservable<BattleClientPreparedResponse> PreparedForGameStartAsync() =>
        Answer(mainLoop.PreparedForGameStart).Select(static _ => new BattleClientPreparedResponse());

    public IObservable<int[]> GetReserveSkillAsync() => Observable.Return<int[]>([]);

    public IObservable<Unit> LogAsync(ClientLogRequest request) => Observable.ReturnUnit();

    /// <summary>
    /// Like the other filtered streams, this one emits inside the call to Publish, on the
    /// publisher's thread.
    /// </summary>
    public IObservable<ExecutableSkillStatusResponse> OnCommandSkillPrepared() => records.OfType<ExecutableSkillStatusResponse>();

    public IObservable<BattleSelfParameterResponse> OnSelfParameterUpdated() => records.OfType<BattleSelfParameterResponse>();

    /// <summary>
    /// Never neither emits nor completes. Empty would complete at once and could end a chain that
    /// waits on this stream.
    /// </summary>
    public IObservable<string> OnDisconnected() => Observable.Never<string>();

    public IObservable<string> OnError() => Observable.Never<string>();

    public IObservable<TargetChangedResponse> OnTargetChanged() => records.OfType<TargetChangedResponse>();

    public IObservable<IBattleFeedResponse> OnBattleFeed() => Observable.Never<IBattleFeedResponse>();

    public IObservable<Unit> ContinueAsync(ContinueRequest request) => Observable.ReturnUnit();

    public IObservable<Unit> RetireAsync(RetireRequest request) => Observable.ReturnUnit();

    public IObservable<ContinueResponse> OnContinue() => Observable.Never<ContinueResponse>();

    public IObservable<EnemySkillPreparedResponse> OnEnemySkillPrepared() => records.OfType<EnemySkillPreparedResponse>();

    public IObservable<EnemyResponse> OnSummonedEnemy() => Observable.Never<EnemyResponse>();

    public IObservable<LeaveEnemyResponse> OnLeftEnemy() => Observable.Never<LeaveEnemyResponse>();

    /// <summary>
    /// The ids alone reach the loop; isAuto is not passed on.
    /// </summary>
    public IObservable<Unit> SetAutoAndReserveSkillAsync(bool isAuto, int[] reserveMemberSkillIds) =>
        Answer(() => mainLoop.SetReserveMemberSkillIds(reserveMemberSkillIds));

    public IObservable<Unit> SetTargetAsync(SkillTargetSideType sideType, int id) => Answer(() => mainLoop.SetTarget(sideType, id));

    /// <summary>
    /// A null id means no target on that side, so choosing and removing share one path in the loop.
    /// </summary>
    public IObservable<Unit> RemoveTargetAsync(SkillTargetSideType sideType) => Answer(() => mainLoop.SetTarget(sideType, null));

    public IObservable<StoneLockReleaseLevelType?> TryBreakStoneLockAsync(int memberSkillId) => Observable.Return<StoneLockReleaseLevelType?>(null);

    /// <summary>
    /// Throws at the call itself, not through the observable, so an error handler on the stream
    /// would not see it. The same goes for the other unsupported calls.
    /// </summary>
    public IObservable<QuestBattleFieldCreateResponse> CreateBattleFieldAsync(QuestBattleCreateRequest request) => throw new NotSupportedException();

    public IObservable<QuestBattleJoinResultResponse> JoinAsync(string battleFieldId, QuestBattleJoinRequest request) => throw new NotSupportedException();

    public IObservable<QuestBattleJoinResultResponse> ReJoinAsync(string battleFieldId) => throw new NotSupportedException();

    /// <summary>
    /// The id has to belong to one of the loop's players: First throws on an unknown one, again
    /// during the call.
    /// </summary>
    public IObservable<PlayerResponse> RequestPlayerResponseAsync(int targetId) => Observable.Return(mainLoop.Players.First(player => player.Id == targetId).ToResponse());

    /// <summary>
    /// Gives empty arrays, not nulls, so that a reader can go through them without a check.
    /// </summary>
    public IObservable<QuestBattleOnJoinStatusResponse> GetOnJoinStatusAsync() =>
        Observable.Return(new QuestBattleOnJoinStatusResponse { ReserveMemberSkillIds = [], PlayerBattleMemberParameterResponses = [] });

    public IObservable<Unit> UseTalkAsync() => Observable.ReturnUnit();

    public IObservable<Unit> UseStampAsync() => Observable.ReturnUnit();

    /// <summary>
    /// The loop asks for this by publishing a QuestBattleSyncRequest. The answer's content is
    /// ignored: this overload and the one with an execution id both just call Sync.
    /// </summary>
    public IObservable<Unit> SyncAsync(QuestBattleSyncRequest request) => Answer(mainLoop.Sync);

    public IObservable<Unit> SwitchBattleSpeedAsync() => Observable.ReturnUnit();

    public IObservable<QuestBattleFieldCreateResponse> CreateDebugFieldAsync(QuestBattleCreateRequest request, BattleFieldDebugOptions options) =>
        throw new NotSupportedException();

    public IObservable<PlayerResponse> OnOthersJoinAsObservable() => Observable.Never<PlayerResponse>();

    public IObservable<QuestBattleFieldState> OnFieldStateChangedAsObservable() => records.OfType<QuestBattleFieldState>();

    public IObservable<QuestBattleFrameResponse> OnBattleFrameProcessedAsObservable() => records.OfType<QuestBattleFrameResponse>();

    public IObservable<WaveResultResponse> OnWaveResultAsObservable() => Observable.Never<WaveResultResponse>();

    public IObservable<QuestBattleSyncRequest> OnWaitingForClientSyncAsObservable() => records.OfType<QuestBattleSyncRequest>();

    public IObservable<uint> OnGradeUpMasterPlayerAsObservable() => Observable.Never<uint>();

    public IObservable<BattleSpeedType> OnBattleSpeedChangedAsObservable() => Observable.Never<BattleSpeedType>();

    public IObservable<QuestBattleFrameResponse> OnDebugBattleFrameProcessedAsObservable() => Observable.Never<QuestBattleFrameResponse>();

    public IObservable<Unit> SyncAsync(int executionId) => Answer(mainLoop.Sync);

    public IObservable<Unit> ExtendWaitForStartAsync() => Observable.ReturnUnit();

    public IObservable<Unit> StartImmediateAsync() => Observable.ReturnUnit();

    public IObservable<Unit> EmoteAsync(int emotionId) => Observable.ReturnUnit();

    public IObservable<int> OnWaitingForStartAsObservable() => Observable.Never<int>();

    public IObservable<int> OnWaitForStartExtendedAsObservable() => Observable.Never<int>();

    public IObservable<EmoteResponse> OnEmoteAsObservable() => Observable.Never<EmoteResponse>();

    /// <summary>
    /// Answers false at once for either value of isReserve, and leaves the loop alone.
    /// </summary>
    public IObservable<bool> ReserveSuspendTimer(bool isReserve) => Observable.Return(false);

    public IObservable<Unit> ResumeTimer() => Observable.ReturnUnit();

    public IObservable<BattleSuspendTimerStatus> OnUpdateSuspendTimerStatusAsObservable() => Observable.Never<BattleSuspendTimerStatus>();

    /// <summary>
    /// Runs the action before returning, so it happens once per call, however many subscribe to the
    /// result, even if none does. Records it publishes arrive before the caller holds its
    /// observable, and an exception goes to the caller, not to OnError.
    /// </summary>
    private static IObservable<Unit> Answer(Action action)
    {
        action();
        return Observable.ReturnUnit();
    }
}
