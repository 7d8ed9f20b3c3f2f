using System.Net.Sockets;
using System.Reactive.Threading.Tasks;
using Grpc.Net.Client;

namespace Solvane.Quorin.Core;

/// <summary>
/// Opens channels to the game's servers. Whoever needs one no more lets go of it: calls on their way still come home,
/// then its connections close by themselves.
/// </summary>
internal static class SecureChannel
{
    /// <summary>Between two tries to reach a server to which there is no way just now.</summary>
    private const double PauseSeconds = 0.5;

    /// <summary>Whoever calls decides when to try again; in the library's own pause, up to two minutes, all calls would fail.</summary>
    private static readonly TimeSpan retryDelay = TimeSpan.FromMilliseconds(10);

    /// <summary>A server that hasn't let the game in by then is tried anew; one that is stuck would hold up every call from then on.</summary>
    internal static TimeSpan LongestConnecting { get; set; } = TimeSpan.FromSeconds(15);

    /// <summary>How long a connection may be silent before it is asked for a sign, and how long that may take.</summary>
    internal static (TimeSpan Delay, TimeSpan Timeout) Ping { get; set; } = (TimeSpan.FromSeconds(15), TimeSpan.FromSeconds(20));

    /// <param name="endPoint">Host and port.</param>
    /// <param name="nameOverride">The name in the server's certificate, if it isn't the host's.</param>
    /// <param name="longestReply">In bytes; none keeps the library's own limit.</param>
    public static GrpcChannel Open(string endPoint, string nameOverride, int? longestReply = null)
    {
        var address = new Uri($"https://{endPoint}");
        var options = new GrpcChannelOptions
        {
            HttpHandler = CreateHandler(address, nameOverride),
            InitialReconnectBackoff = retryDelay,
            MaxReconnectBackoff = retryDelay,
        };
        if (longestReply is { } length)
        {
            options.MaxReceiveMessageSize = length;
        }

        return GrpcChannel.ForAddress(nameOverride.Length == 0 ? address : new UriBuilder(address) { Host = nameOverride }.Uri, options);
    }

    private static SocketsHttpHandler CreateHandler(Uri address, string nameOverride)
    {
        var handler = new SocketsHttpHandler
        {
            EnableMultipleHttp2Connections = true,
            UseProxy = false,
            ConnectTimeout = LongestConnecting,
            KeepAlivePingDelay = Ping.Delay,
            KeepAlivePingTimeout = Ping.Timeout,
            SslOptions = new() { CertificateChainPolicy = Certification.Policy },
        };
        if (nameOverride.Length > 0)
        {
            // The request then bears the certificate's name, so only the connection knows the host.
            handler.ConnectCallback = (_, cancellation) => ConnectAsync(address, cancellation);
        }

        return handler;
    }

    /// <summary>After a sleep it takes some seconds until the machine has a way to the server again.</summary>
    private static async ValueTask<Stream> ConnectAsync(Uri address, CancellationToken cancellation)
    {
        while (true)
        {
            var socket = new Socket(SocketType.Stream, ProtocolType.Tcp) { NoDelay = true };
            try
            {
                await socket.ConnectAsync(address.IdnHost, address.Port, cancellation).ConfigureAwait(false);
                return new NetworkStream(socket, ownsSocket: true);
            }
            catch (SocketException error) when (error.SocketErrorCode != SocketError.ConnectionRefused)
            {
                socket.Dispose();
                await Observable.Timer(PauseSeconds, ignoreTimeScale: true).ToTask(cancellation).ConfigureAwait(false);
            }
            catch
            {
                socket.Dispose();
                throw;
            }
        }
    }
}
