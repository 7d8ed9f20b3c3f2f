using Solvane.Share.Responses.Job;

namespace Solvane.Service;

public interface IJob : IRemoteService<IJob>
{
    UnaryResult<JobResponse> ActivateNodesAsync(int jobId, int nodeId, bool isAutoActivation);

    UnaryResult<JobBoardAutoGetCheckResponse> AutoActivateCalculationAsync(int jobId, int targetNodeId = 0);

    [OnlyAsks]
    UnaryResult<JobBoardAutoGetCheckResponse> CalculateActivationAsync(int jobId, int targetNodeId = 0, bool isTutorial = false);

    [OnlyAsks]
    UnaryResult<JobResponse[]> GetUserJobsRelatedToReleaseJobAsync(int masterJobId, int releaseJobId);

    UnaryResult<JobResponse> UserJobAsync(int jobId, bool doesCalculateJobPoints = false);

    UnaryResult<JobInfoResponse> UserJobContextInfoAsync();

    UnaryResult<JobTreeTopResponse> UserJobTreeInfoAsync(RoleType roleType);
}
