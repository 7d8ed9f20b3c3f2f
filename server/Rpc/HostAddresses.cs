using Microsoft.AspNetCore.Hosting.Server;
using Microsoft.AspNetCore.Hosting.Server.Features;

namespace Solvane.Server.Rpc;

/// <summary>Where a running host listens.</summary>
internal sealed class HostAddresses(IServer server)
{
    /// <summary>Of calls, over TLS.</summary>
    public Uri Calls => Find(Uri.UriSchemeHttps)!;

    /// <summary>Of plain requests, if any are answered.</summary>
    public Uri? Files => Find(Uri.UriSchemeHttp);

    private Uri? Find(string scheme) =>
        server.Features.Get<IServerAddressesFeature>()!.Addresses.Select(address => new Uri(address)).SingleOrDefault(address => address.Scheme == scheme);
}
