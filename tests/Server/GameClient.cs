using System.Reactive.Threading.Tasks;
using System.Security.Cryptography.X509Certificates;
using Grpc.Core;
using Grpc.Core.Interceptors;
using Grpc.Net.Client;
using Solvane.Rpc;
using Solvane.Server;
using Solvane.Service.Api;
using Solvane.ServiceDefinitions.Hubs;
using Solvane.Share.Responses.Auth;
using Talmet.Security;

namespace Server.Tests;

/// <summary>Talks to a server as the game does.</summary>
internal sealed class GameClient(GameServer server) : IDisposable
{
    private readonly GrpcChannel channel = GrpcChannel.ForAddress(server.Address, new()
    {
        MaxReceiveMessageSize = int.MaxValue,
        HttpHandler = new SocketsHttpHandler { SslOptions = { CertificateChainPolicy = Trust(server.EndPoints["CACertification"]) } },
    });

    /// <summary>Signs the calls, once there is one.</summary>
    public RegisiterNewResponse? Player { get; set; }

    public string ConnectionId { get; set; } = Guid.NewGuid().ToString();

    public uint Uid => Player!.Uid;

    /// <summary>How far its signatures lie from the present.</summary>
    public TimeSpan SigningDelay { get; set; }

    private CallInvoker Invoker => ReplyHandlingInvoker.Witness is { } witness ? channel.Intercept(witness) : channel.CreateCallInvoker();

    public T Service<T>()
        where T : class => RemoteClients.Create<T>(Invoker.Intercept(Sign));

    /// <summary>A client as a battle's channel has them: its calls name only the connection, which <see cref="ConnectAsync"/> has admitted.</summary>
    public T Hub<T>()
        where T : class => RemoteClients.Create<T>(Invoker.Intercept(NameConnection));

    public Task<bool> ConnectAsync() =>
        RemoteClients.Create<IHubAuthentication>(channel.Intercept(headers => Sign(NameConnection(headers)))).AuthenticateAsync().Reply.ToTask();

    /// <summary>Waits until the client knows that its server has gone. A call before that would be lost with the connection.</summary>
    public async Task NoticeEndAsync()
    {
        while (channel.State == ConnectivityState.Ready)
        {
            await channel.WaitForStateChangedAsync(ConnectivityState.Ready);
        }
    }

    /// <summary>What comes with the reply of a call without arguments.</summary>
    public async Task<Metadata> TrailersOf(string name)
    {
        var call = RpcLayerInitializer.Services.SelectMany(service => service.Methods).Single(call => call.ToString() == name);
        using var reply = channel.CreateCallInvoker().AsyncUnaryCall(call.Descriptor, host: null, default, [0xC0]);
        await reply;
        return reply.GetTrailers();
    }

    /// <summary>Sends what may be no arguments at all, and gives the reply as it came.</summary>
    public async Task<byte[]> SendAsync(RemoteMethod call, byte[] body)
    {
        using var reply = Invoker.Intercept(headers => Sign(NameConnection(headers))).AsyncUnaryCall(call.Descriptor, host: null, default, body);
        return await reply;
    }

    public Task<RegisiterNewResponse> Propose(string token) =>
        Service<IAuth>().RegisterNewAsync(token, ClientAuthentication.GenerateTokenSignature(null, null, token), null!, "Linux", "Desk", 5).Reply.ToTask();

    public async Task<GameClient> RegisterAsync()
    {
        Player = await Propose(Guid.NewGuid().ToString());
        return this;
    }

    public void Dispose() => channel.Dispose();

    public static X509ChainPolicy Trust(string pem) => new()
    {
        TrustMode = X509ChainTrustMode.CustomRootTrust,
        CustomTrustStore = { X509Certificate2.CreateFromPem(pem) },
        RevocationMode = X509RevocationMode.NoCheck,
    };

    private Metadata NameConnection(Metadata headers)
    {
        headers.Add("connection_id", ConnectionId);
        return headers;
    }

    private Metadata Sign(Metadata headers)
    {
        if (Player is { } player)
        {
            var now = DateTime.UtcNow + SigningDelay;
            var signature = ClientAuthentication.SignAuth(player.Token, player.Secret, "gRPC", "Op", now);
            headers.Add("x-auth", $"{player.Token};{ClientAuthentication.ToUnixTime(now)};{signature}");
        }

        return headers;
    }
}
