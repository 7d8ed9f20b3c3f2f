/*
 * Calls the tutorial quest service over gRPC. Each request packs its arguments into bytes and
 * hands them, with the static descriptor of its remote method, to Call, which gives back the typed
 * response. The static descriptors are shared by all instances, while the invoker and resolver
 * belong to one client.
 */
using Grpc.Core;
using MessagePack;
using Solvane.Rpc;
using Solvane.Share.Responses.Battle;
using Solvane.Share.Responses.Quest;

namespace Solvane.Service.Api;

public class ITutorialQuestClient(CallInvoker callInvoker, IFormatterResolver resolver) : ServiceClient<ITutorialQuest>(callInvoker, resolver), ITutorialQuest
{
    /// <summary>
    /// The remote name leaves out the Async ending of the C# method, so renaming one does not
    /// rename the other.
    /// </summary>
    public static readonly Method<byte[], byte[]> GetTutorialQuestBattleResultMethod = UnaryMethod("GetTutorialQuestBattleResult");
    public static readonly Method<byte[], byte[]> GetTutorialQuestMasterMethod = UnaryMethod("GetTutorialQuestMaster");
    public static readonly Method<byte[], byte[]> GetDebugTutorialQuestMasterMethod = UnaryMethod("GetDebugTutorialQuestMaster");

    public UnaryResult<BattleResultResponse> GetTutorialQuestBattleResultAsync(int tutorialQuestId) =>
        Call<BattleResultResponse>(GetTutorialQuestBattleResultMethod, Pack(tutorialQuestId));

    public UnaryResult<TutorialQuestMasterResponse> GetTutorialQuestMasterAsync(int tutorialQuestId) =>
        Call<TutorialQuestMasterResponse>(GetTutorialQuestMasterMethod, Pack(tutorialQuestId));

    /// <summary>
    /// Both ids are ints, so swapping them would still compile; the player's skill goes first.
    /// </summary>
    public UnaryResult<TutorialQuestMasterResponse> GetDebugTutorialQuestMasterAsync(int playerSkillId, int enemySkillId) =>
        Call<TutorialQuestMasterResponse>(GetDebugTutorialQuestMasterMethod, Pack(playerSkillId, enemySkillId));
}
