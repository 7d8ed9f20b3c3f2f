/*
 * Wraps the quest battle hub as observables: requests to create, join, rejoin and sync a field,
 * and streams of its states, frames and wave results. The invoker builds on
 * ModeServiceInvokerBase, so a unary call waits for a client and a stream moves over to each new
 * one. Sync steps come in through OnWaitingForClientSyncAsObservable and are answered with
 * SyncAsync.
 */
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

    /// <summary>
    /// An overload of the inherited SyncAsync(int): this one takes a whole request, the other
    /// builds one for a special skill.
    /// </summary>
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

public sealed partial class QuestBattleFieldServiceInvoker(IReadOnlyReactiveProperty<IQuestBattleFieldHub?> client, BattleEngineChannel channel)
    : ModeServiceInvokerBase<IQuestBattleFieldHub>(client, channel), IQuestBattleFieldService
{
    /// <summary>
    /// Calls the overload above and not itself, because the argument is a QuestBattleSyncRequest.
    /// SyncAsync(12) sends SpecialSkill with SyncId 12.
    /// </summary>
    public override IObservable<Unit> SyncAsync(int executionId) =>
        SyncAsync(new QuestBattleSyncRequest { SyncType = QuestBattleSyncType.SpecialSkill, SyncId = executionId });
}
