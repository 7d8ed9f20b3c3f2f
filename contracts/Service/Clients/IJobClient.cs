/*
 * Turns calls on IJob into gRPC unary requests and typed replies. A call packs its arguments, or
 * uses EmptyBody when it has none, and hands the bytes to the inherited Call with the matching
 * static descriptor. Descriptors are built once for the type and shared; the invoker and resolver
 * are given to the base class by the second constructor.
 */
using Grpc.Core;
using MessagePack;
using Solvane.Rpc;
using Solvane.Share.Enums;
using Solvane.Share.Responses.Job;

namespace Solvane.Service;

public class IJobClient : ServiceClient<IJob>, IJob
{
    /// <summary>
    /// The strings name the remote service and method, so renaming the C# method leaves them
    /// unchanged, while editing them changes which remote method is asked for.
    /// </summary>
    private static readonly Method<byte[], byte[]> ActivateNodesMethod = UnaryMethod("IJob", "ActivateNodes");
    private static readonly Method<byte[], byte[]> AutoActivateCalculationMethod = UnaryMethod("IJob", "AutoActivateCalculation");
    private static readonly Method<byte[], byte[]> CalculateActivationMethod = UnaryMethod("IJob", "CalculateActivation");
    private static readonly Method<byte[], byte[]> GetUserJobsRelatedToReleaseJobMethod = UnaryMethod("IJob", "GetUserJobsRelatedToReleaseJob");
    private static readonly Method<byte[], byte[]> UserJobMethod = UnaryMethod("IJob", "UserJob");
    private static readonly Method<byte[], byte[]> UserJobContextInfoMethod = UnaryMethod("IJob", "UserJobContextInfo");
    private static readonly Method<byte[], byte[]> UserJobTreeInfoMethod = UnaryMethod("IJob", "UserJobTreeInfo");

    public IJobClient()
    {
    }

    public IJobClient(CallInvoker callInvoker, IFormatterResolver resolver)
        : base(callInvoker, resolver)
    {
    }

    public UnaryResult<JobResponse> ActivateNodesAsync(int jobId, int nodeId, bool isAutoActivation) =>
        Call<JobResponse>(ActivateNodesMethod, Pack(jobId, nodeId, isAutoActivation));

    public UnaryResult<JobBoardAutoGetCheckResponse> AutoActivateCalculationAsync(int jobId, int targetNodeId = 0) =>
        Call<JobBoardAutoGetCheckResponse>(AutoActivateCalculationMethod, Pack(jobId, targetNodeId));

    /// <summary>
    /// Omitted arguments are still packed: CalculateActivationAsync(5) sends 5, 0 and false, one
    /// value more than AutoActivateCalculationAsync(5), which sends 5 and 0.
    /// </summary>
    public UnaryResult<JobBoardAutoGetCheckResponse> CalculateActivationAsync(int jobId, int targetNodeId = 0, bool isTutorial = false) =>
        Call<JobBoardAutoGetCheckResponse>(CalculateActivationMethod, Pack(jobId, targetNodeId, isTutorial));

    /// <summary>
    /// masterJobId goes first; both are ints, so the compiler will not notice a swap.
    /// </summary>
    public UnaryResult<JobResponse[]> GetUserJobsRelatedToReleaseJobAsync(int masterJobId, int releaseJobId) =>
        Call<JobResponse[]>(GetUserJobsRelatedToReleaseJobMethod, Pack(masterJobId, releaseJobId));

    public UnaryResult<JobResponse> UserJobAsync(int jobId, bool doesCalculateJobPoints = false) =>
        Call<JobResponse>(UserJobMethod, Pack(jobId, doesCalculateJobPoints));

    public UnaryResult<JobInfoResponse> UserJobContextInfoAsync() =>
        Call<JobInfoResponse>(UserJobContextInfoMethod, EmptyBody);

    public UnaryResult<JobTreeTopResponse> UserJobTreeInfoAsync(RoleType roleType) =>
        Call<JobTreeTopResponse>(UserJobTreeInfoMethod, Pack(roleType));

    protected override ServiceClient<IJob> Create() => new IJobClient();
}
