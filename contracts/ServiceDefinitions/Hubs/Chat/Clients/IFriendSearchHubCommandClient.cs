/*
 * Supplies the gRPC client for IFriendSearchHubCommand, whose contract adds no operations, leaving
 * just construction and the Create override for the base class.
 */
using Grpc.Core;
using MessagePack;
using Solvane.Rpc;

namespace Solvane.ServiceDefinitions.Hubs.Chat;

public class IFriendSearchHubCommandClient : ServiceClient<IFriendSearchHubCommand>, IFriendSearchHubCommand
{
    public IFriendSearchHubCommandClient()
    {
    }

    public IFriendSearchHubCommandClient(CallInvoker callInvoker, IFormatterResolver resolver)
        : base(callInvoker, resolver)
    {
    }

    protected override ServiceClient<IFriendSearchHubCommand> Create() => new IFriendSearchHubCommandClient();
}
