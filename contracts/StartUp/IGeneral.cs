using Solvane.Share.Responses.General;

namespace Solvane.Service.Api;

public interface IGeneral : IRemoteService<IGeneral>
{
    UnaryResult<InitialUserDataResponse> GetInitialUserDataAsync();

    UnaryResult<InitialDataWithHash> GetInitialMasterDataAsync();

    UnaryResult<string> GetMasterInitialDataHashAsync();

    UnaryResult<ServerSendConfigResponse> GetServerSendConfigAsync();
}
