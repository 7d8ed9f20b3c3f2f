/*
 * Implements the notification streams over gRPC: each call pairs a shared static method descriptor
 * with an empty request body and returns the stream of raw bytes.
 */
using Grpc.Core;
using MessagePack;
using Solvane.Rpc;

namespace Solvane.ServiceDefinitions.Hubs;

public class INotificationClientClient(CallInvoker callInvoker, IFormatterResolver resolver) : ServiceClient<INotificationClient>(callInvoker, resolver), INotificationClient
{
    /// <summary>
    /// The string identifies the remote method, so renaming only the C# member leaves the call
    /// unchanged.
    /// </summary>
    public static readonly Method<byte[], byte[]> NotifyReceivedMethod = StreamingMethod("NotifyReceived");
    public static readonly Method<byte[], byte[]> NotifyOverallReceivedMethod = StreamingMethod("NotifyOverallReceived");

    public StreamingResult<byte[]> NotifyReceived() =>
        Stream<byte[]>(NotifyReceivedMethod, EmptyBody);

    public StreamingResult<byte[]> NotifyOverallReceived() =>
        Stream<byte[]>(NotifyOverallReceivedMethod, EmptyBody);
}
