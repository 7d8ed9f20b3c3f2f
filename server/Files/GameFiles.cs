using System.Buffers;
using System.Net;
using System.Security.Cryptography.X509Certificates;
using System.Text.Json;
using MessagePack;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Routing;
using Microsoft.Extensions.DependencyInjection;
using Solvane.Rpc;
using Solvane.Share.Assets;

namespace Solvane.Server;

/// <summary>Answers plain requests: the maintenance notice, the dynamic configuration, the list of battle servers, manifests, bundles and pages.</summary>
internal sealed class GameFiles(string contentFolder)
{
    private const string MaintenancePath = "/maintenance";
    private const string ConfigurationPath = "/configuration";
    private const string BattleServersPath = "/battleservers";
    private const string AudioPath = "/audio.manifest";
    private const string MoviePath = "/movie.manifest";
    private const string BundlePath = "/AssetBundle/{platform}";

    private static readonly MessagePackSerializerOptions options = MessagePackSerializerOptions.Standard.WithResolver(Payload.Resolver);

    private readonly BundleFolders bundles = new(contentFolder);
    private readonly PackedFiles packed = new();

    /// <summary>What a client has to know, under the names of its own settings.</summary>
    public static IReadOnlyDictionary<string, string> EndPoints(IServiceProvider services)
    {
        var (addresses, certificate) = (services.GetRequiredService<HostAddresses>(), services.GetRequiredService<X509Certificate2>());
        var files = addresses.Files!.GetLeftPart(UriPartial.Authority);
        return new Dictionary<string, string>(PublisherSite.SettingsOf(certificate))
        {
            ["CACertification"] = certificate.ExportCertificatePem(),
            ["SslOverrideTarget"] = certificate.GetNameInfo(X509NameType.DnsName, forIssuer: false),
            ["Service2EndPoint"] = addresses.Calls.Authority,
            ["LobbyEndPoint"] = addresses.Calls.Authority,

            // A client appends "&…" or "?…", so the address has a query already.
            ["RealtimeEndPoint"] = $"{files}{BattleServersPath}?for=client",
            ["ApiEndPoint"] = files,
            ["AssetBundleBaseURL"] = files,
            ["PublisherAuthURL"] = files,
            ["PublisherPageURL"] = files + "/Official",
            ["StandInStore"] = "true",
            ["AudioManifestURL"] = files + AudioPath,
            ["MovieManifestURL"] = files + MoviePath,
            ["MaintenanceInfoURL"] = files + MaintenancePath,
        };
    }

    /// <summary>Lists the bundles for the first client who asks, since that means reading every file.</summary>
    public Task PrepareAsync() => packed.PrepareAsync("", ListBundlesAsync);

    public void Map(IEndpointRouteBuilder all)
    {
        // A web site could give this machine a name of its own, and read the pages through it.
        var own = all.ServiceProvider.GetRequiredService<RpcHostOptions>().PublicAddress;

        // Routing can't read an address with colons.
        var name = own is { HostNameType: UriHostNameType.IPv6 } ? "*" : own?.Host ?? IPAddress.Loopback.ToString();
        var routes = all.MapGroup("").RequireHost(name, "localhost");
        routes.MapGet(MaintenancePath, context => Send(context, context.RequestServices.GetRequiredService<Maintenance>().Notice()));
        routes.MapGet(ConfigurationPath, context =>
            Send(context, JsonSerializer.SerializeToUtf8Bytes(EndPoints(context.RequestServices))));
        routes.MapGet(BattleServersPath, context => Send(context, BattleServers(context.RequestServices.GetRequiredService<HostAddresses>().Calls)));
        routes.MapGet(AudioPath, context => Send(context, EmptyManifest(context, "audio")));
        routes.MapGet(MoviePath, context => Send(context, EmptyManifest(context, "movie")));
        routes.MapGet(BundlePath + "/{**name}", SendBundle);
        routes.MapGet("/{**page}", context => context.RequestServices.GetRequiredService<WebPages>().SendAsync(context));
    }

    /// <summary>Piece by piece, since the web host copies what it is given, and keeps it until the caller has read it.</summary>
    private static async Task Send(HttpContext context, byte[] body)
    {
        context.Response.ContentLength = body.Length;
        for (var sent = 0; sent < body.Length; sent += RpcHost.LongestUnread)
        {
            await context.Response.Body.WriteAsync(body.AsMemory(sent, Math.Min(RpcHost.LongestUnread, body.Length - sent)), context.RequestAborted);
        }
    }

    /// <summary>Battles run where all other calls go.</summary>
    private static byte[] BattleServers(Uri calls) => JsonSerializer.SerializeToUtf8Bytes(new { EndPoint = new[] { new { Endpoint = calls.Host, Port = $"{calls.Port}" } } });

    /// <summary>Sounds and movies ship with the game: the manifest of a category lists none to fetch.</summary>
    private static byte[] EmptyManifest(HttpContext context, string category)
    {
        var buffer = new ArrayBufferWriter<byte>();
        var writer = new MessagePackWriter(buffer);
        writer.WriteArrayHeader(4);
        writer.Write(DateTime.UnixEpoch.ToBinary());
        writer.WriteArrayHeader(0);
        writer.Write(context.RequestServices.GetRequiredService<HostAddresses>().Files!.AbsoluteUri);
        writer.Write(category);
        writer.Flush();
        return buffer.WrittenSpan.ToArray();
    }

    private Task<byte[]> ListBundlesAsync() => Task.FromResult(MessagePackSerializer.Serialize(bundles.List(), options));

    private static async Task<byte[]> PackAsync(string folder, string name)
    {
        var bundle = new MemoryStream();
        await BundlePacker.PackAsync(folder, name, bundle);
        return bundle.ToArray();
    }

    private async Task SendBundle(HttpContext context)
    {
        var name = (string?)context.GetRouteValue("name") ?? "";
        if (name == (string)context.GetRouteValue("platform")!)
        {
            await Send(context, await packed.GetAsync("", ListBundlesAsync));
            return;
        }

        if (name.Length == 0 || bundles.Find(name) is not { } folder)
        {
            context.Response.StatusCode = StatusCodes.Status404NotFound;
            return;
        }

        await Send(context, await packed.GetAsync(folder, () => PackAsync(folder, name)));
    }
}
