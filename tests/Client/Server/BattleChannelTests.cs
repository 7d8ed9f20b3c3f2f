/*
 * Runs the battle channel against an RpcHost on this machine, and checks how the address of a
 * battle server is found. xUnit makes a new instance for each test, so InitializeAsync opens a
 * fresh host and DisposeAsync closes whichever host is current by then. Door answers the
 * authentication on the host and shares the static IsKnown and Visitors with the tests, so both
 * are reset before the host opens.
 */
using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;
using Client.Tests.Assets;
using Game.Tests;
using Grpc.Core;
using Microsoft.Extensions.DependencyInjection;
using Solvane.Quorin.Core;
using Solvane.Rpc;
using Solvane.Server.Rpc;
using Solvane.ServiceDefinitions.Hubs;

namespace Client.Tests.Server;

public sealed class BattleChannelTests : IAsyncLifetime
{
    private readonly RecordedNavigation navigation = RecordedNavigation.Install();
    /// <summary>
    /// Kept for the whole test, so that a host opened a second time shows the same certificate that
    /// the client was told to trust.
    /// </summary>
    private readonly byte[] pass = CreatePass();
    private RpcHost host = null!;

    /// <summary>
    /// Static because the host is given Door only as a type, which leaves the test no instance to
    /// set this on.
    /// </summary>
    private static bool IsKnown { get; set; }

    private static string Visitors { get; set; } = "";

    public async Task InitializeAsync()
    {
        RpcLayerInitializer.Register();
        (IsKnown, Visitors) = (true, "");
        // Door accepts only an x-auth that begins with "token;", so the player must be signed in
        // before a channel opens.
        ApplicationContext.Current.SetAuthInfo(UserAuthenticationInfo.SaveNew("token", "secret", 42));
        ApplicationContext.Current.EntryPointConfig = new() { SslOverrideTarget = "localhost" };
        Certification.Value = X509CertificateLoader.LoadPkcs12(pass, null).ExportCertificatePem();
        // Port 0 lets the system pick a free port, which host.Address tells afterwards.
        await Open(port: 0);
    }

    public async Task DisposeAsync()
    {
        // Answers a popup that is still open, so that it doesn't outlast the test.
        navigation.Answer.OnNext(true);
        ApplicationContext.Current.ClearAuthInfo();
        await host.DisposeAsync();
    }

    [Fact]
    public async Task A_battle_that_loses_its_server_comes_back_as_the_same_player()
    {
        var channel = new BattleEngineChannel(host.Address.Host, host.Address.Port);
        Waiting.WaitUntil(() => channel.IsConnected.Value);

        var port = host.Address.Port;
        await host.DisposeAsync();
        Waiting.WaitUntil(() => !channel.IsConnected.Value);

        // Marks the border between the two connections. Door writes the id and a space at each
        // visit, so "id again id " shows one visit on either side, both with the same id.
        Visitors += "again ";
        // The channel knows only the address it was made with, so the new host must take the old
        // port.
        await Open(port);
        Waiting.WaitUntil(() => channel.IsConnected.Value);
        Assert.Equal($"{channel.ConnectionId} again {channel.ConnectionId} ", Visitors);
        channel.ShutdownAsync().Subscribe();
    }

    [Fact]
    public async Task A_connection_that_falls_silent_is_as_lost_as_one_that_is_closed()
    {
        var formerPing = SecureChannel.Ping;
        // The ping is shared by the whole process. It is shortened just for this one channel and
        // put back right after Open.
        SecureChannel.Ping = (TimeSpan.FromSeconds(1), TimeSpan.FromSeconds(1));
        using var road = new SlowRoad(host.Address.Port);
        using var channel = SecureChannel.Open(road.Address, "localhost");
        SecureChannel.Ping = formerPing;
        using var stream = RemoteClients.Create<INotificationClient>(channel.CreateCallInvoker()).NotifyReceived();
        // The stream has to be open before the road closes, or its failure would say nothing about
        // a connection lost later.
        await stream.Opened;

        road.Close();
        // This call starts after the road has closed. It and the stream that was already open must
        // both end with Unavailable, not wait for ever.
        var call = RemoteClients.Create<IHubAuthentication>(channel.CreateCallInvoker()).AuthenticateAsync();
        Assert.Equal(StatusCode.Unavailable, (await Assert.ThrowsAsync<RpcException>(async () => await stream.AsObservable(false))).StatusCode);
        Assert.Equal(StatusCode.Unavailable, (await Assert.ThrowsAsync<RpcException>(async () => await call.Reply)).StatusCode);
    }

    [Fact]
    public void A_player_whom_the_battle_refuses_hears_of_it()
    {
        // Door reads this at each request, so it must be false before the channel connects.
        IsKnown = false;
        var channel = new BattleEngineChannel(host.Address.Authority);
        Assert.True(Player.Play(() => navigation.Names == "OkCancelPopUp"), navigation.Names);
        Assert.False(channel.IsConnected.Value);
    }

    [Fact]
    public void Battle_servers_are_found_on_a_list()
    {
        var found = "";
        RealtimeEndPoint.FindAsync("http://localhost/battles").Subscribe(address => found = address);
        // Nothing steps the loop between Subscribe and this check, so the address has to arrive
        // within Subscribe.
        Assert.Equal("localhost:23457", found);
        Assert.Equal("10.0.0.1:443", RealtimeEndPoint.Choose("""{"EndPoint":[{"Endpoint":"10.0.0.1","Port":"443"}]}"""));
        // An empty list throws and doesn't yield an empty address.
        Assert.ThrowsAny<Exception>(() => RealtimeEndPoint.Choose("""{"EndPoint":[]}"""));
    }

    [Fact]
    public void A_list_that_never_comes_keeps_nobody_waiting()
    {
        using var server = new FileServer { Crowd = 2 };
        Exception? outcome = null;
        RealtimeEndPoint.FindAsync(server.Address + "/battles").Subscribe(static _ => { }, error => outcome = error);
        // 250 steps of 0.1 move the loop on by 25, and the TimeoutException must have come by
        // then.
        for (var i = 0; i < 250; i++)
        {
            Loop.Step(0.1f);
        }

        Assert.IsType<TimeoutException>(outcome);
    }

    /// <summary>The certificate by which a server is known again.</summary>
    private static byte[] CreatePass()
    {
        using var key = ECDsa.Create(ECCurve.NamedCurves.nistP256);
        var request = new CertificateRequest("CN=localhost", key, HashAlgorithmName.SHA256);
        var names = new SubjectAlternativeNameBuilder();
        // The same name as SslOverrideTarget, because that is the name the client expects,
        // whatever address it connects to.
        names.AddDnsName("localhost");
        request.CertificateExtensions.Add(names.Build());
        // Valid from a day ago until tomorrow, so a clock that is slightly off doesn't spoil the
        // test.
        return request.CreateSelfSigned(DateTimeOffset.UtcNow.AddDays(-1), DateTimeOffset.UtcNow.AddDays(1)).Export(X509ContentType.Pfx);
    }

    private async Task Open(int port)
    {
        var certificate = X509CertificateLoader.LoadPkcs12(pass, null, X509KeyStorageFlags.Exportable);
        host = await RpcHost.StartAsync([typeof(Door)], services => services.AddSingleton(certificate), new() { Port = port });
    }

    private sealed class Door : IAnswers<IHubAuthentication>
    {
        public bool AuthenticateAsync(ServerCallContext context)
        {
            // Written before the decision, so refused visits are on record too.
            Visitors += $"{context.RequestHeaders.GetValue("connection_id")} ";
            // Without an x-auth header the comparison is null == true, which is false, so the
            // visitor is refused.
            return IsKnown && context.RequestHeaders.GetValue("x-auth")?.StartsWith("token;", StringComparison.Ordinal) == true;
        }
    }
}
