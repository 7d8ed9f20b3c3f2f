/*
 * Connects the IAudio service to ServiceClient with two constructors and the Create override,
 * adding no calls of its own.
 */
using Grpc.Core;
using MessagePack;
using Solvane.Rpc;

namespace Solvane.Service.Api;

public class IAudioClient : ServiceClient<IAudio>, IAudio
{
    public IAudioClient()
    {
    }

    public IAudioClient(CallInvoker callInvoker, IFormatterResolver resolver)
        : base(callInvoker, resolver)
    {
    }

    protected override ServiceClient<IAudio> Create() => new IAudioClient();
}
