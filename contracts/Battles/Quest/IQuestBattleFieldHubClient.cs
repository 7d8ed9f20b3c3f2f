using System.Reactive;
using Grpc.Core;
using MessagePack;
using Solvane.Rpc;
using Solvane.Share.Enums;
using Solvane.Share.HubRequests.Battle;
using Solvane.Share.HubRequests.Battle.Quest;
using Solvane.Share.HubResponses.Battle;
using Solvane.Share.HubResponses.Battle.Quest;

namespace Solvane.ServiceDefinitions.Hubs.Battle.Quest;

public class IQuestBattleFieldHubClient(CallInvoker callInvoker, IFormatterResolver resolver) : ServiceClient<IQuestBattleFieldHub>(callInvoker, resolver), IQuestBattleFieldHub
{
    public static readonly Method<byte[], byte[]> CreateBattleFieldMethod = UnaryMethod("CreateBattleField");
    public static readonly Method<byte[], byte[]> JoinMethod = UnaryMethod("Join");
    public static readonly Method<byte[], byte[]> ReJoinMethod = UnaryMethod("ReJoin");
    public static readonly Method<byte[], byte[]> RequestPlayerResponseMethod = UnaryMethod("RequestPlayerResponse");
    public static readonly Method<byte[], byte[]> GetOnJoinStatusMethod = UnaryMethod("GetOnJoinStatus");
    public static readonly Method<byte[], byte[]> UseTalkMethod = UnaryMethod("UseTalk");
    public static readonly Method<byte[], byte[]> UseStampMethod = UnaryMethod("UseStamp");
    public static readonly Method<byte[], byte[]> SyncMethod = UnaryMethod("Sync");
    public static readonly Method<byte[], byte[]> SwitchBattleSpeedMethod = UnaryMethod("SwitchBattleSpeed");
    public static readonly Method<byte[], byte[]> CreateDebugFieldMethod = UnaryMethod("CreateDebugField");
    public static readonly Method<byte[], byte[]> OnOthersJoinMethod = StreamingMethod("OnOthersJoin");
    public static readonly Method<byte[], byte[]> OnFieldStateChangedMethod = StreamingMethod("OnFieldStateChanged");
    public static readonly Method<byte[], byte[]> OnBattleFrameProcessedMethod = StreamingMethod("OnBattleFrameProcessed");
    public static readonly Method<byte[], byte[]> OnWaveResultMethod = StreamingMethod("OnWaveResult");
    public static readonly Method<byte[], byte[]> OnWaitingForClientSyncMethod = StreamingMethod("OnWaitingForClientSync");
    public static readonly Method<byte[], byte[]> OnGradeUpMasterPlayerMethod = StreamingMethod("OnGradeUpMasterPlayer");
    public static readonly Method<byte[], byte[]> OnBattleSpeedChangedMethod = StreamingMethod("OnBattleSpeedChanged");
    public static readonly Method<byte[], byte[]> OnDebugBattleFrameProcessedMethod = StreamingMethod("OnDebugBattleFrameProcessed");
    public static readonly Method<byte[], byte[]> PreparedForGameStartMethod = UnaryMethod("PreparedForGameStart");
    public static readonly Method<byte[], byte[]> GetReserveMemberSkillIdsMethod = UnaryMethod("GetReserveMemberSkillIds");
    public static readonly Method<byte[], byte[]> LogMethod = UnaryMethod("Log");
    public static readonly Method<byte[], byte[]> OnCommandSkillPreparedMethod = StreamingMethod("OnCommandSkillPrepared");
    public static readonly Method<byte[], byte[]> OnSelfParameterUpdatedMethod = StreamingMethod("OnSelfParameterUpdated");
    public static readonly Method<byte[], byte[]> OnDisconnectedMethod = StreamingMethod("OnDisconnected");
    public static readonly Method<byte[], byte[]> OnErrorMethod = StreamingMethod("OnError");
    public static readonly Method<byte[], byte[]> OnTargetChangedMethod = StreamingMethod("OnTargetChanged");
    public static readonly Method<byte[], byte[]> OnBattleFeed2Method = StreamingMethod("OnBattleFeed2");
    public static readonly Method<byte[], byte[]> SetAutoAndReserveSkillMethod = UnaryMethod("SetAutoAndReserveSkill");
    public static readonly Method<byte[], byte[]> SetTargetMethod = UnaryMethod("SetTarget");
    public static readonly Method<byte[], byte[]> RemoveTargetMethod = UnaryMethod("RemoveTarget");
    public static readonly Method<byte[], byte[]> TryBreakStoneLockMethod = UnaryMethod("TryBreakStoneLock");
    public static readonly Method<byte[], byte[]> OnEnemySkillPreparedMethod = StreamingMethod("OnEnemySkillPrepared");
    public static readonly Method<byte[], byte[]> OnSummonedEnemyMethod = StreamingMethod("OnSummonedEnemy");
    public static readonly Method<byte[], byte[]> OnLeftEnemyMethod = StreamingMethod("OnLeftEnemy");
    public static readonly Method<byte[], byte[]> ContinueMethod = UnaryMethod("Continue");
    public static readonly Method<byte[], byte[]> RetireMethod = UnaryMethod("Retire");
    public static readonly Method<byte[], byte[]> OnContinueMethod = StreamingMethod("OnContinue");
    public static readonly Method<byte[], byte[]> ExtendWaitForStartMethod = UnaryMethod("ExtendWaitForStart");
    public static readonly Method<byte[], byte[]> StartImmediateMethod = UnaryMethod("StartImmediate");
    public static readonly Method<byte[], byte[]> EmoteMethod = UnaryMethod("Emote");
    public static readonly Method<byte[], byte[]> OnWaitingForStartMethod = StreamingMethod("OnWaitingForStart");
    public static readonly Method<byte[], byte[]> OnWaitForStartExtendedMethod = StreamingMethod("OnWaitForStartExtended");
    public static readonly Method<byte[], byte[]> OnEmoteMethod = StreamingMethod("OnEmote");
    public static readonly Method<byte[], byte[]> ReserveSuspendTimerMethod = UnaryMethod("ReserveSuspendTimer");
    public static readonly Method<byte[], byte[]> ResumeTimerMethod = UnaryMethod("ResumeTimer");
    public static readonly Method<byte[], byte[]> OnUpdateSuspendTimerStatusMethod = StreamingMethod("OnUpdateSuspendTimerStatus");

    public UnaryResult<QuestBattleFieldCreateResponse> CreateBattleFieldAsync(QuestBattleCreateRequest request) =>
        Call<QuestBattleFieldCreateResponse>(CreateBattleFieldMethod, Pack(request));

    public UnaryResult<QuestBattleJoinResultResponse> JoinAsync(string battleFieldId, QuestBattleJoinRequest request) =>
        Call<QuestBattleJoinResultResponse>(JoinMethod, Pack(battleFieldId, request));

    public UnaryResult<QuestBattleJoinResultResponse> ReJoinAsync(string battleFieldId) =>
        Call<QuestBattleJoinResultResponse>(ReJoinMethod, Pack(battleFieldId));

    public UnaryResult<PlayerResponse> RequestPlayerResponseAsync(int targetId) =>
        Call<PlayerResponse>(RequestPlayerResponseMethod, Pack(targetId));

    public UnaryResult<QuestBattleOnJoinStatusResponse> GetOnJoinStatusAsync() =>
        Call<QuestBattleOnJoinStatusResponse>(GetOnJoinStatusMethod, EmptyBody);

    public UnaryResult<Unit> UseTalkAsync() =>
        Call<Unit>(UseTalkMethod, EmptyBody);

    public UnaryResult<Unit> UseStampAsync() =>
        Call<Unit>(UseStampMethod, EmptyBody);

    public UnaryResult<Unit> SyncAsync(QuestBattleSyncRequest request) =>
        Call<Unit>(SyncMethod, Pack(request));

    public UnaryResult<Unit> SwitchBattleSpeedAsync() =>
        Call<Unit>(SwitchBattleSpeedMethod, EmptyBody);

    public UnaryResult<QuestBattleFieldCreateResponse> CreateDebugFieldAsync(QuestBattleCreateRequest request, BattleFieldDebugOptions options) =>
        Call<QuestBattleFieldCreateResponse>(CreateDebugFieldMethod, Pack(request, options));

    public StreamingResult<PlayerResponse> OnOthersJoin() =>
        Stream<PlayerResponse>(OnOthersJoinMethod, EmptyBody);

    public StreamingResult<QuestBattleFieldState> OnFieldStateChanged() =>
        Stream<QuestBattleFieldState>(OnFieldStateChangedMethod, EmptyBody);

    public StreamingResult<QuestBattleFrameResponse> OnBattleFrameProcessed() =>
        Stream<QuestBattleFrameResponse>(OnBattleFrameProcessedMethod, EmptyBody);

    public StreamingResult<WaveResultResponse> OnWaveResult() =>
        Stream<WaveResultResponse>(OnWaveResultMethod, EmptyBody);

    public StreamingResult<QuestBattleSyncRequest> OnWaitingForClientSync() =>
        Stream<QuestBattleSyncRequest>(OnWaitingForClientSyncMethod, EmptyBody);

    public StreamingResult<uint> OnGradeUpMasterPlayer() =>
        Stream<uint>(OnGradeUpMasterPlayerMethod, EmptyBody);

    public StreamingResult<BattleSpeedType> OnBattleSpeedChanged() =>
        Stream<BattleSpeedType>(OnBattleSpeedChangedMethod, EmptyBody);

    public StreamingResult<QuestBattleFrameResponse> OnDebugBattleFrameProcessed() =>
        Stream<QuestBattleFrameResponse>(OnDebugBattleFrameProcessedMethod, EmptyBody);

    public UnaryResult<BattleClientPreparedResponse> PreparedForGameStartAsync() =>
        Call<BattleClientPreparedResponse>(PreparedForGameStartMethod, EmptyBody);

    public UnaryResult<int[]> GetReserveMemberSkillIdsAsync() =>
        Call<int[]>(GetReserveMemberSkillIdsMethod, EmptyBody);

    public UnaryResult<Unit> LogAsync(ClientLogRequest request) =>
        Call<Unit>(LogMethod, Pack(request));

    public StreamingResult<ExecutableSkillStatusResponse> OnCommandSkillPrepared() =>
        Stream<ExecutableSkillStatusResponse>(OnCommandSkillPreparedMethod, EmptyBody);

    public StreamingResult<BattleSelfParameterResponse> OnSelfParameterUpdated() =>
        Stream<BattleSelfParameterResponse>(OnSelfParameterUpdatedMethod, EmptyBody);

    public StreamingResult<string> OnDisconnected() =>
        Stream<string>(OnDisconnectedMethod, EmptyBody);

    public StreamingResult<string> OnError() =>
        Stream<string>(OnErrorMethod, EmptyBody);

    public StreamingResult<TargetChangedResponse> OnTargetChanged() =>
        Stream<TargetChangedResponse>(OnTargetChangedMethod, EmptyBody);

    public StreamingResult<IBattleFeedResponse> OnBattleFeed2() =>
        Stream<IBattleFeedResponse>(OnBattleFeed2Method, EmptyBody);

    public UnaryResult<Unit> SetAutoAndReserveSkillAsync(bool isAuto, int[] reserveMemberSkillIds) =>
        Call<Unit>(SetAutoAndReserveSkillMethod, Pack(isAuto, reserveMemberSkillIds));

    public UnaryResult<Unit> SetTargetAsync(SkillTargetSideType sideType, int id) =>
        Call<Unit>(SetTargetMethod, Pack(sideType, id));

    public UnaryResult<Unit> RemoveTargetAsync(SkillTargetSideType sideType) =>
        Call<Unit>(RemoveTargetMethod, Pack(sideType));

    public UnaryResult<StoneLockReleaseLevelType?> TryBreakStoneLockAsync(int memberSkillId) =>
        Call<StoneLockReleaseLevelType?>(TryBreakStoneLockMethod, Pack(memberSkillId));

    public StreamingResult<EnemySkillPreparedResponse> OnEnemySkillPrepared() =>
        Stream<EnemySkillPreparedResponse>(OnEnemySkillPreparedMethod, EmptyBody);

    public StreamingResult<EnemyResponse> OnSummonedEnemy() =>
        Stream<EnemyResponse>(OnSummonedEnemyMethod, EmptyBody);

    public StreamingResult<LeaveEnemyResponse> OnLeftEnemy() =>
        Stream<LeaveEnemyResponse>(OnLeftEnemyMethod, EmptyBody);

    public UnaryResult<Unit> ContinueAsync(ContinueRequest request) =>
        Call<Unit>(ContinueMethod, Pack(request));

    public UnaryResult<Unit> RetireAsync(RetireRequest request) =>
        Call<Unit>(RetireMethod, Pack(request));

    public StreamingResult<ContinueResponse> OnContinue() =>
        Stream<ContinueResponse>(OnContinueMethod, EmptyBody);

    public UnaryResult<Unit> ExtendWaitForStartAsync() =>
        Call<Unit>(ExtendWaitForStartMethod, EmptyBody);

    public UnaryResult<Unit> StartImmediateAsync() =>
        Call<Unit>(StartImmediateMethod, EmptyBody);

    public UnaryResult<Unit> EmoteAsync(int emotionId) =>
        Call<Unit>(EmoteMethod, Pack(emotionId));

    public StreamingResult<int> OnWaitingForStart() =>
        Stream<int>(OnWaitingForStartMethod, EmptyBody);

    public StreamingResult<int> OnWaitForStartExtended() =>
        Stream<int>(OnWaitForStartExtendedMethod, EmptyBody);

    public StreamingResult<EmoteResponse> OnEmote() =>
        Stream<EmoteResponse>(OnEmoteMethod, EmptyBody);

    public UnaryResult<bool> ReserveSuspendTimerAsync(bool isReserve) =>
        Call<bool>(ReserveSuspendTimerMethod, Pack(isReserve));

    public UnaryResult<Unit> ResumeTimerAsync() =>
        Call<Unit>(ResumeTimerMethod, EmptyBody);

    public StreamingResult<BattleSuspendTimerStatus> OnUpdateSuspendTimerStatus() =>
        Stream<BattleSuspendTimerStatus>(OnUpdateSuspendTimerStatusMethod, EmptyBody);
}
