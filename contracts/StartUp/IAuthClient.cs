using System.Reactive;
using Grpc.Core;
using MessagePack;
using Solvane.Rpc;
using Solvane.Share.Responses.Auth;

namespace Solvane.Service.Api;

public class IAuthClient(CallInvoker callInvoker, IFormatterResolver resolver) : ServiceClient<IAuth>(callInvoker, resolver), IAuth
{
    public static readonly Method<byte[], byte[]> GetServiceStatusMethod = UnaryMethod("GetServiceStatus");
    public static readonly Method<byte[], byte[]> RegisterNewMethod = UnaryMethod("RegisterNew");
    public static readonly Method<byte[], byte[]> RegisterBkupTokensMethod = UnaryMethod("RegisterBkupTokens");

    public UnaryResult<ServiceStatusResponse> GetServiceStatusAsync() =>
        Call<ServiceStatusResponse>(GetServiceStatusMethod, EmptyBody);

    public UnaryResult<RegisiterNewResponse> RegisterNewAsync(
        string token,
        string tokenSignature,
        string deviceUniqueIdentifier,
        string operatingSystem,
        string deviceModel,
        int deviceType) =>
        Call<RegisiterNewResponse>(RegisterNewMethod, Pack(token, tokenSignature, deviceUniqueIdentifier, operatingSystem, deviceModel, deviceType));

    public UnaryResult<Unit> RegisterBkupTokensAsync(string contactKey, string tokens) =>
        Call<Unit>(RegisterBkupTokensMethod, Pack(contactKey, tokens));
}
