using System.Reactive;
using Solvane.Share.Responses.Auth;

namespace Solvane.Service.Api;

public interface IAuth : IRemoteService<IAuth>
{
    [OnlyAsks]
    UnaryResult<ServiceStatusResponse> GetServiceStatusAsync();

    UnaryResult<RegisiterNewResponse> RegisterNewAsync(
        string token,
        string tokenSignature,
        string deviceUniqueIdentifier,
        string operatingSystem,
        string deviceModel,
        int deviceType);

    UnaryResult<Unit> RegisterBkupTokensAsync(string contactKey, string tokens);
}
