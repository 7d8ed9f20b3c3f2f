/*
 * Calls the IAuth service over gRPC. Each call pairs a static method descriptor with a body, made
 * by Pack or taken from EmptyBody, and hands both to the inherited Call, whose type argument names
 * the answer.
 */
using System.Reactive;
using Grpc.Core;
using MessagePack;
using Solvane.Rpc;
using Solvane.Share.Responses.Auth;

namespace Solvane.Service.Api;

public class IAuthClient : ServiceClient<IAuth>, IAuth
{
    /// <summary>
    /// The literals are the service name and the method name without its Async suffix.
    /// </summary>
    private static readonly Method<byte[], byte[]> GetServiceStatusMethod = UnaryMethod("IAuth", "GetServiceStatus");
    private static readonly Method<byte[], byte[]> RegisterNewMethod = UnaryMethod("IAuth", "RegisterNew");
    private static readonly Method<byte[], byte[]> RegisterBkupTokensMethod = UnaryMethod("IAuth", "RegisterBkupTokens");

    public IAuthClient()
    {
    }

    public IAuthClient(CallInvoker callInvoker, IFormatterResolver resolver)
        : base(callInvoker, resolver)
    {
    }

    public UnaryResult<ServiceStatusResponse> GetServiceStatusAsync() =>
        Call<ServiceStatusResponse>(GetServiceStatusMethod, EmptyBody);

    /// <summary>
    /// Pack takes the values by position, so two of the five strings could change places without a
    /// compile error.
    /// </summary>
    public UnaryResult<RegisiterNewResponse> RegisterNewAsync(
        string token,
        string tokenSignature,
        string deviceUniqueIdentifier,
        string operatingSystem,
        string deviceModel,
        int deviceType) =>
        Call<RegisiterNewResponse>(RegisterNewMethod, Pack(token, tokenSignature, deviceUniqueIdentifier, operatingSystem, deviceModel, deviceType));

    /// <summary>
    /// Unit carries no data; awaiting the result only shows that the call has ended.
    /// </summary>
    public UnaryResult<Unit> RegisterBkupTokensAsync(string contactKey, string tokens) =>
        Call<Unit>(RegisterBkupTokensMethod, Pack(contactKey, tokens));

    protected override ServiceClient<IAuth> Create() => new IAuthClient();
}
