/*
 * Supplies the gRPC client for IFriendSearchHubClient, a contract without operations, so it holds
 * only the two constructors and the Create override used by ServiceClient.
 */
using Grpc.Core;
using MessagePack;
using Solvane.Rpc;

namespace Solvane.ServiceDefinitions.Hubs.Chat;

public class IFriendSearchHubClientClient : ServiceClient<IFriendSearchHubClient>, IFriendSearchHubClient
{
    public IFriendSearchHubClientClient()
    {
    }

    public IFriendSearchHubClientClient(CallInvoker callInvoker, IFormatterResolver resolver)
        : base(callInvoker, resolver)
    {
    }

    protected override ServiceClient<IFriendSearchHubClient> Create() => new IFriendSearchHubClientClient();
}
