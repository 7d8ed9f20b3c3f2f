/*
 * Provides the IVRTheater client, which adds no calls of its own and passes an invoker and
 * resolver to its base class.
 */
using Grpc.Core;
using MessagePack;
using Solvane.Rpc;

namespace Solvane.Service.Api;

public class IVRTheaterClient : ServiceClient<IVRTheater>, IVRTheater
{
    public IVRTheaterClient()
    {
    }

    public IVRTheaterClient(CallInvoker callInvoker, IFormatterResolver resolver)
        : base(callInvoker, resolver)
    {
    }

    protected override ServiceClient<IVRTheater> Create() => new IVRTheaterClient();
}
