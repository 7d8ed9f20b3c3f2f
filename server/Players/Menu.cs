using Solvane.Server.Rpc;
using Solvane.Service.Api;
using Solvane.Share.Responses.Menu;

namespace Solvane.Server;

/// <summary>Areas that aren't there yet have nothing to tell.</summary>
internal sealed class Menu(Session session) : IAnswers<IMenu>
{
    public MenuResponse GetCurrentStatusAsync() => new()
    {
        GiftCount = session.Player.Gifts.Count(static gift => gift.Opened is null),
        Mission = new(),
        VRTheaterDeeplink = new(),
    };
}
