using Solvane.Share.Responses.Menu;

namespace Solvane.Service.Api;

public interface IMenu : IRemoteService<IMenu>
{
    [OnlyAsks]
    UnaryResult<MenuResponse> GetCurrentStatusAsync();
}
