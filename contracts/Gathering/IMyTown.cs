using Solvane.Share.Responses.MyTown;

namespace Solvane.Service.Api;

public interface IMyTown : IRemoteService<IMyTown>
{
    UnaryResult<MyTownStatusResponse> GetMyTownStatusAsync(bool withGetRewards);
}
