using Grpc.Core;
using MessagePack;
using Solvane.Rpc;
using Solvane.Share.Responses.Cooking;

namespace Solvane.ServiceDefinitions.Hubs;

public class ICookingClientClient(CallInvoker callInvoker, IFormatterResolver resolver) : ServiceClient<ICookingClient>(callInvoker, resolver), ICookingClient
{
    public static readonly Method<byte[], byte[]> NotifyReceivedMethod = StreamingMethod("NotifyReceived");

    public StreamingResult<CookingRealTimeResponse> NotifyReceived(long guildId) =>
        Stream<CookingRealTimeResponse>(NotifyReceivedMethod, Pack(guildId));
}
