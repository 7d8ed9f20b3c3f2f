/*
 * Makes one unary gRPC call that asks the hub service to authenticate the caller and returns a
 * bool.
 */
using Grpc.Core;
using MessagePack;
using Solvane.Rpc;

namespace Solvane.ServiceDefinitions.Hubs;

public class IHubAuthenticationClient : ServiceClient<IHubAuthentication>, IHubAuthentication
{
    private static readonly Method<byte[], byte[]> AuthenticateMethod = UnaryMethod("IHubAuthentication", "Authenticate");

    public IHubAuthenticationClient()
    {
    }

    public IHubAuthenticationClient(CallInvoker callInvoker, IFormatterResolver resolver)
        : base(callInvoker, resolver)
    {
    }

    /// <summary>
    /// Takes no arguments and sends an empty body, so any credentials must travel outside it, for
    /// instance in call metadata.
    /// </summary>
    public UnaryResult<bool> AuthenticateAsync() =>
        Call<bool>(AuthenticateMethod, EmptyBody);

    protected override ServiceClient<IHubAuthentication> Create() => new IHubAuthenticationClient();
}
