/*
 * Opens a gRPC stream of real-time cooking updates for one guild, packing the guild id as the
 * request body.
 */
using Grpc.Core;
using MessagePack;
using Solvane.Rpc;
using Solvane.Share.Responses.Cooking;

namespace Solvane.ServiceDefinitions.Hubs;

public class ICookingClientClient : ServiceClient<ICookingClient>, ICookingClient
{
    private static readonly Method<byte[], byte[]> NotifyReceivedMethod = StreamingMethod("ICookingClient", "NotifyReceived");

    public ICookingClientClient()
    {
    }

    public ICookingClientClient(CallInvoker callInvoker, IFormatterResolver resolver)
        : base(callInvoker, resolver)
    {
    }

    /// <summary>
    /// The guild id is sent once, in the opening request, so following another guild takes another
    /// call.
    /// </summary>
    public StreamingResult<CookingRealTimeResponse> NotifyReceived(long guildId) =>
        Stream<CookingRealTimeResponse>(NotifyReceivedMethod, Pack(guildId));

    protected override ServiceClient<ICookingClient> Create() => new ICookingClientClient();
}
