using Solvane.Share.Responses.Cooking;

namespace Solvane.ServiceDefinitions.Hubs;

public interface ICookingClient : IRemoteService<ICookingClient>
{
    StreamingResult<CookingRealTimeResponse> NotifyReceived(long guildId);
}
