using Solvane.ServiceDefinitions.Hubs.Battle.Quest;
using Solvane.Share.HubRequests.Battle.Quest;
using Solvane.Share.HubResponses.Battle;
using Solvane.Share.HubResponses.Battle.Quest;

namespace Solvane.Quorin.Areas.Battle.Scripts.Service;

public interface IQuestBattleFieldService : ISpecialSkillSyncService
{
    IObservable<QuestBattleFieldCreateResponse> CreateBattleFieldAsync(QuestBattleCreateRequest request);

    IObservable<QuestBattleJoinResultResponse> JoinAsync(string battleFieldId, QuestBattleJoinRequest request);

    IObservable<QuestBattleJoinResultResponse> ReJoinAsync(string battleFieldId);

    IObservable<PlayerResponse> RequestPlayerResponseAsync(int targetId);

    IObservable<QuestBattleOnJoinStatusResponse> GetOnJoinStatusAsync();

    IObservable<Unit> UseTalkAsync();

    IObservable<Unit> UseStampAsync();

    IObservable<Unit> SyncAsync(QuestBattleSyncRequest request);

    IObservable<Unit> SwitchBattleSpeedAsync();

    IObservable<QuestBattleFieldCreateResponse> CreateDebugFieldAsync(QuestBattleCreateRequest request, BattleFieldDebugOptions options);

    IObservable<PlayerResponse> OnOthersJoinAsObservable();

    IObservable<QuestBattleFieldState> OnFieldStateChangedAsObservable();

    IObservable<QuestBattleFrameResponse> OnBattleFrameProcessedAsObservable();

    IObservable<WaveResultResponse> OnWaveResultAsObservable();

    IObservable<QuestBattleSyncRequest> OnWaitingForClientSyncAsObservable();

    IObservable<uint> OnGradeUpMasterPlayerAsObservable();

    IObservable<BattleSpeedType> OnBattleSpeedChangedAsObservable();

    IObservable<QuestBattleFrameResponse> OnDebugBattleFrameProcessedAsObservable();
}

public sealed class QuestBattleFieldServiceInvoker(IReadOnlyReactiveProperty<IQuestBattleFieldHub?> client, BattleEngineChannel channel)
    : ModeServiceInvokerBase<IQuestBattleFieldHub>(client, channel), IQuestBattleFieldService
{
    public IObservable<QuestBattleFieldCreateResponse> CreateBattleFieldAsync(QuestBattleCreateRequest request) =>
        InvokeUnary(hub => hub.CreateBattleFieldAsync(request));

    public IObservable<QuestBattleJoinResultResponse> JoinAsync(string battleFieldId, QuestBattleJoinRequest request) =>
        InvokeUnary(hub => hub.JoinAsync(battleFieldId, request));

    public IObservable<QuestBattleJoinResultResponse> ReJoinAsync(string battleFieldId) =>
        InvokeUnary(hub => hub.ReJoinAsync(battleFieldId));

    public IObservable<PlayerResponse> RequestPlayerResponseAsync(int targetId) =>
        InvokeUnary(hub => hub.RequestPlayerResponseAsync(targetId));

    public IObservable<QuestBattleOnJoinStatusResponse> GetOnJoinStatusAsync() => InvokeUnary(static hub => hub.GetOnJoinStatusAsync());

    public IObservable<Unit> UseTalkAsync() => InvokeUnary(static hub => hub.UseTalkAsync());

    public IObservable<Unit> UseStampAsync() => InvokeUnary(static hub => hub.UseStampAsync());

    public IObservable<Unit> SyncAsync(QuestBattleSyncRequest request) => InvokeUnary(hub => hub.SyncAsync(request));

    public IObservable<Unit> SwitchBattleSpeedAsync() => InvokeUnary(static hub => hub.SwitchBattleSpeedAsync());

    public IObservable<QuestBattleFieldCreateResponse> CreateDebugFieldAsync(QuestBattleCreateRequest request, BattleFieldDebugOptions options) =>
        InvokeUnary(hub => hub.CreateDebugFieldAsync(request, options));

    public IObservable<PlayerResponse> OnOthersJoinAsObservable() => InvokeServerStreaming(static hub => hub.OnOthersJoin());

    public IObservable<QuestBattleFieldState> OnFieldStateChangedAsObservable() =>
        InvokeServerStreaming(static hub => hub.OnFieldStateChanged());

    public IObservable<QuestBattleFrameResponse> OnBattleFrameProcessedAsObservable() =>
        InvokeServerStreaming(static hub => hub.OnBattleFrameProcessed());

    public IObservable<WaveResultResponse> OnWaveResultAsObservable() => InvokeServerStreaming(static hub => hub.OnWaveResult());

    public IObservable<QuestBattleSyncRequest> OnWaitingForClientSyncAsObservable() =>
        InvokeServerStreaming(static hub => hub.OnWaitingForClientSync());

    public IObservable<uint> OnGradeUpMasterPlayerAsObservable() => InvokeServerStreaming(static hub => hub.OnGradeUpMasterPlayer());

    public IObservable<BattleSpeedType> OnBattleSpeedChangedAsObservable() =>
        InvokeServerStreaming(static hub => hub.OnBattleSpeedChanged());

    public IObservable<QuestBattleFrameResponse> OnDebugBattleFrameProcessedAsObservable() =>
        InvokeServerStreaming(static hub => hub.OnDebugBattleFrameProcessed());

    public override IObservable<Unit> SyncAsync(int executionId) =>
        SyncAsync(new QuestBattleSyncRequest { SyncType = QuestBattleSyncType.SpecialSkill, SyncId = executionId });
}
