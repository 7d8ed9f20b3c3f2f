/*
 * Sends the ITutorialQuest calls over gRPC and types their replies. Each call packs its arguments
 * into a byte array and passes it, with the static descriptor that names the remote method, to the
 * inherited Call, which is told the reply type. The descriptors are shared by all instances, while
 * the invoker and resolver go to the base class per instance.
 */
using Grpc.Core;
using MessagePack;
using Solvane.Rpc;
using Solvane.Share.Responses.Battle;
using Solvane.Share.Responses.Quest;

namespace Solvane.Service.Api;

public class ITutorialQuestClient : ServiceClient<ITutorialQuest>, ITutorialQuest
{
    private static readonly Method<byte[], byte[]> GetTutorialQuestBattleResultMethod = UnaryMethod("ITutorialQuest", "GetTutorialQuestBattleResult");
    private static readonly Method<byte[], byte[]> GetTutorialQuestMasterMethod = UnaryMethod("ITutorialQuest", "GetTutorialQuestMaster");
    private static readonly Method<byte[], byte[]> GetDebugTutorialQuestMasterMethod = UnaryMethod("ITutorialQuest", "GetDebugTutorialQuestMaster");

    public ITutorialQuestClient()
    {
    }

    public ITutorialQuestClient(CallInvoker callInvoker, IFormatterResolver resolver)
        : base(callInvoker, resolver)
    {
    }

    public UnaryResult<BattleResultResponse> GetTutorialQuestBattleResultAsync(int tutorialQuestId) =>
        Call<BattleResultResponse>(GetTutorialQuestBattleResultMethod, Pack(tutorialQuestId));

    public UnaryResult<TutorialQuestMasterResponse> GetTutorialQuestMasterAsync(int tutorialQuestId) =>
        Call<TutorialQuestMasterResponse>(GetTutorialQuestMasterMethod, Pack(tutorialQuestId));

    /// <summary>
    /// Both ids are ints packed in declared order, player first, so swapping them would still
    /// compile but send a different request.
    /// </summary>
    public UnaryResult<TutorialQuestMasterResponse> GetDebugTutorialQuestMasterAsync(int playerSkillId, int enemySkillId) =>
        Call<TutorialQuestMasterResponse>(GetDebugTutorialQuestMasterMethod, Pack(playerSkillId, enemySkillId));

    protected override ServiceClient<ITutorialQuest> Create() => new ITutorialQuestClient();
}
