using Solvane.Share.Responses.General;

namespace Solvane.Service.Api;

public interface IGeneral : IRemoteService<IGeneral>
{
    [OnlyAsks]
    UnaryResult<InitialUserDataResponse> GetInitialUserDataAsync();

    [OnlyAsks]
    UnaryResult<InitialDataWithHash> GetInitialMasterDataAsync();

    [OnlyAsks]
    UnaryResult<string> GetMasterInitialDataHashAsync();

    [OnlyAsks]
    UnaryResult<ServerSendConfigResponse> GetServerSendConfigAsync();
}
