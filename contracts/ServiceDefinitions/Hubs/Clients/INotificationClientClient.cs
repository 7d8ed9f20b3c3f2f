/*
 * Opens two parameterless gRPC notification streams, one general and one overall, whose items are
 * byte arrays.
 */
using Grpc.Core;
using MessagePack;
using Solvane.Rpc;

namespace Solvane.ServiceDefinitions.Hubs;

public class INotificationClientClient : ServiceClient<INotificationClient>, INotificationClient
{
    private static readonly Method<byte[], byte[]> NotifyReceivedMethod = StreamingMethod("INotificationClient", "NotifyReceived");
    private static readonly Method<byte[], byte[]> NotifyOverallReceivedMethod = StreamingMethod("INotificationClient", "NotifyOverallReceived");

    public INotificationClientClient()
    {
    }

    public INotificationClientClient(CallInvoker callInvoker, IFormatterResolver resolver)
        : base(callInvoker, resolver)
    {
    }

    /// <summary>
    /// Items arrive as byte[], so this client does not decode the notification inside them; the
    /// consumer must know its format. NotifyOverallReceived has the same signature, and only the
    /// descriptor separates them.
    /// </summary>
    public StreamingResult<byte[]> NotifyReceived() =>
        Stream<byte[]>(NotifyReceivedMethod, EmptyBody);

    public StreamingResult<byte[]> NotifyOverallReceived() =>
        Stream<byte[]>(NotifyOverallReceivedMethod, EmptyBody);

    protected override ServiceClient<INotificationClient> Create() => new INotificationClientClient();
}
