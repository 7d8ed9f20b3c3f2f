/*
 * Implements IHubAuthentication over unary gRPC: AuthenticateAsync passes the static
 * AuthenticateMethod descriptor and an empty body to the inherited Call, which yields the bool.
 */
using Grpc.Core;
using MessagePack;
using Solvane.Rpc;

namespace Solvane.ServiceDefinitions.Hubs;

public class IHubAuthenticationClient(CallInvoker callInvoker, IFormatterResolver resolver) : ServiceClient<IHubAuthentication>(callInvoker, resolver), IHubAuthentication
{
    public static readonly Method<byte[], byte[]> AuthenticateMethod = UnaryMethod("Authenticate");

    public UnaryResult<bool> AuthenticateAsync() =>
        Call<bool>(AuthenticateMethod, EmptyBody);
}
