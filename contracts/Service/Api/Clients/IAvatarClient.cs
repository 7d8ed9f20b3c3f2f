/*
 * Connects the IAvatar service to ServiceClient with two constructors and the Create override,
 * adding no calls of its own.
 */
using Grpc.Core;
using MessagePack;
using Solvane.Rpc;

namespace Solvane.Service.Api;

public class IAvatarClient : ServiceClient<IAvatar>, IAvatar
{
    public IAvatarClient()
    {
    }

    public IAvatarClient(CallInvoker callInvoker, IFormatterResolver resolver)
        : base(callInvoker, resolver)
    {
    }

    protected override ServiceClient<IAvatar> Create() => new IAvatarClient();
}
