/*
 * Contract for reading the town's state, which IMyTownClient implements over gRPC.
 */
using Solvane.Share.Responses.MyTown;

namespace Solvane.Service.Api;

public interface IMyTown : IRemoteService<IMyTown>
{
    [OnlyAsks]
    UnaryResult<MyTownStatusResponse> GetMyTownStatusAsync(bool withGetRewards);
}
