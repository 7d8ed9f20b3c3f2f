/*
 * Implements ITrainingBattle over gRPC: each method hands a static descriptor and a request body
 * to the ServiceClient base, which makes the call and types the reply.
 */
using Grpc.Core;
using MessagePack;
using Solvane.Rpc;
using Solvane.Share.Responses.TrainingBattle;

namespace Solvane.ServiceDefinitions.Api;

public class ITrainingBattleClient(CallInvoker callInvoker, IFormatterResolver resolver) : ServiceClient<ITrainingBattle>(callInvoker, resolver), ITrainingBattle
{
    /// <summary>
    /// The wire name drops the Async suffix, and byte[] on both sides leaves serialisation to this
    /// client rather than to gRPC.
    /// </summary>
    public static readonly Method<byte[], byte[]> GetTrainingBattleGroupListMethod = UnaryMethod("GetTrainingBattleGroupList");
    public static readonly Method<byte[], byte[]> GetTrainingBattleGroupMethod = UnaryMethod("GetTrainingBattleGroup");

    public UnaryResult<TrainingBattleGroupResponse[]> GetTrainingBattleGroupListAsync() =>
        Call<TrainingBattleGroupResponse[]>(GetTrainingBattleGroupListMethod, EmptyBody);

    public UnaryResult<TrainingBattleGroupResponse> GetTrainingBattleGroupAsync(int trainingBattleGroupId) =>
        Call<TrainingBattleGroupResponse>(GetTrainingBattleGroupMethod, Pack(trainingBattleGroupId));
}
