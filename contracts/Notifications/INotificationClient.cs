/*
 * Declares two parameterless notification streams whose items arrive as undecoded bytes.
 */
namespace Solvane.ServiceDefinitions.Hubs;

public interface INotificationClient : IRemoteService<INotificationClient>
{
    StreamingResult<byte[]> NotifyReceived();

    StreamingResult<byte[]> NotifyOverallReceived();
}
