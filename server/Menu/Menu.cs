using Solvane.Share.Responses.Menu;

namespace Solvane.Server;

internal sealed class Menu(Session session, Hooks hooks) : IAnswers<IMenu>
{
    public MenuResponse GetCurrentStatusAsync() => hooks.Fill(session.Player, new MenuResponse { Mission = new(), VRTheaterDeeplink = new() });
}
