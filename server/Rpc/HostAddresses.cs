using Microsoft.AspNetCore.Hosting.Server;
using Microsoft.AspNetCore.Hosting.Server.Features;

namespace Solvane.Server.Rpc;

/// <summary>Where clients reach a running host.</summary>
internal sealed class HostAddresses(IServer server, RpcHostOptions options)
{
    /// <summary>For calls, over TLS.</summary>
    public Uri Calls => options.PublicAddress ?? Find(Uri.UriSchemeHttps)!;

    /// <summary>For files and pages, if there are any.</summary>
    public Uri? Files => options.PublicAddress ?? Find(Uri.UriSchemeHttp);

    private Uri? Find(string scheme) =>
        server.Features.Get<IServerAddressesFeature>()!.Addresses.Select(address => new Uri(address)).SingleOrDefault(address => address.Scheme == scheme);
}
