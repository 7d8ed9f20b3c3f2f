/*
 * Fetches training battle groups through the ITrainingBattle service. One call sends EmptyBody and
 * reads an array of groups; the other packs a group id and reads a single group of the same type.
 * Both go through the inherited Call with a static descriptor naming the remote method.
 */
using Grpc.Core;
using MessagePack;
using Solvane.Rpc;
using Solvane.Share.Responses.TrainingBattle;

namespace Solvane.ServiceDefinitions.Api;

public class ITrainingBattleClient : ServiceClient<ITrainingBattle>, ITrainingBattle
{
    private static readonly Method<byte[], byte[]> GetTrainingBattleGroupListMethod = UnaryMethod("ITrainingBattle", "GetTrainingBattleGroupList");
    private static readonly Method<byte[], byte[]> GetTrainingBattleGroupMethod = UnaryMethod("ITrainingBattle", "GetTrainingBattleGroup");

    public ITrainingBattleClient()
    {
    }

    public ITrainingBattleClient(CallInvoker callInvoker, IFormatterResolver resolver)
        : base(callInvoker, resolver)
    {
    }

    public UnaryResult<TrainingBattleGroupResponse[]> GetTrainingBattleGroupListAsync() =>
        Call<TrainingBattleGroupResponse[]>(GetTrainingBattleGroupListMethod, EmptyBody);

    /// <summary>
    /// The id is packed as given, with no range check here.
    /// </summary>
    public UnaryResult<TrainingBattleGroupResponse> GetTrainingBattleGroupAsync(int trainingBattleGroupId) =>
        Call<TrainingBattleGroupResponse>(GetTrainingBattleGroupMethod, Pack(trainingBattleGroupId));

    protected override ServiceClient<ITrainingBattle> Create() => new ITrainingBattleClient();
}
