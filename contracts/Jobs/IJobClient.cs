using Grpc.Core;
using MessagePack;
using Solvane.Rpc;
using Solvane.Share.Enums;
using Solvane.Share.Responses.Job;

namespace Solvane.Service;

public class IJobClient(CallInvoker callInvoker, IFormatterResolver resolver) : ServiceClient<IJob>(callInvoker, resolver), IJob
{
    public static readonly Method<byte[], byte[]> ActivateNodesMethod = UnaryMethod("ActivateNodes");
    public static readonly Method<byte[], byte[]> AutoActivateCalculationMethod = UnaryMethod("AutoActivateCalculation");
    public static readonly Method<byte[], byte[]> CalculateActivationMethod = UnaryMethod("CalculateActivation");
    public static readonly Method<byte[], byte[]> GetUserJobsRelatedToReleaseJobMethod = UnaryMethod("GetUserJobsRelatedToReleaseJob");
    public static readonly Method<byte[], byte[]> UserJobMethod = UnaryMethod("UserJob");
    public static readonly Method<byte[], byte[]> UserJobContextInfoMethod = UnaryMethod("UserJobContextInfo");
    public static readonly Method<byte[], byte[]> UserJobTreeInfoMethod = UnaryMethod("UserJobTreeInfo");

    public UnaryResult<JobResponse> ActivateNodesAsync(int jobId, int nodeId, bool isAutoActivation) =>
        Call<JobResponse>(ActivateNodesMethod, Pack(jobId, nodeId, isAutoActivation));

    public UnaryResult<JobBoardAutoGetCheckResponse> AutoActivateCalculationAsync(int jobId, int targetNodeId = 0) =>
        Call<JobBoardAutoGetCheckResponse>(AutoActivateCalculationMethod, Pack(jobId, targetNodeId));

    public UnaryResult<JobBoardAutoGetCheckResponse> CalculateActivationAsync(int jobId, int targetNodeId = 0, bool isTutorial = false) =>
        Call<JobBoardAutoGetCheckResponse>(CalculateActivationMethod, Pack(jobId, targetNodeId, isTutorial));

    public UnaryResult<JobResponse[]> GetUserJobsRelatedToReleaseJobAsync(int masterJobId, int releaseJobId) =>
        Call<JobResponse[]>(GetUserJobsRelatedToReleaseJobMethod, Pack(masterJobId, releaseJobId));

    public UnaryResult<JobResponse> UserJobAsync(int jobId, bool doesCalculateJobPoints = false) =>
        Call<JobResponse>(UserJobMethod, Pack(jobId, doesCalculateJobPoints));

    public UnaryResult<JobInfoResponse> UserJobContextInfoAsync() =>
        Call<JobInfoResponse>(UserJobContextInfoMethod, EmptyBody);

    public UnaryResult<JobTreeTopResponse> UserJobTreeInfoAsync(RoleType roleType) =>
        Call<JobTreeTopResponse>(UserJobTreeInfoMethod, Pack(roleType));
}
