/*
 * Gives IVoice a concrete client with no calls of its own; the base class receives the invoker and
 * resolver.
 */
using Grpc.Core;
using MessagePack;
using Solvane.Rpc;

namespace Solvane.Service.Api;

public class IVoiceClient : ServiceClient<IVoice>, IVoice
{
    public IVoiceClient()
    {
    }

    public IVoiceClient(CallInvoker callInvoker, IFormatterResolver resolver)
        : base(callInvoker, resolver)
    {
    }

    protected override ServiceClient<IVoice> Create() => new IVoiceClient();
}
