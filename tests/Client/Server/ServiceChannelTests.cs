using Solvane.Quorin.Core;

namespace Client.Tests.Server;

public sealed class ServiceChannelTests : IClassFixture<StandInServer>, IDisposable
{
    public ServiceChannelTests() => RecordedNavigation.Install();

    public void Dispose() => ReturnToLocalNetwork();

    [Fact]
    public void Calls_say_which_client_makes_them_and_sign_for_the_player()
    {
        // The server replies with these four headers in this order and writes "-" for a missing
        // one.
        const string names = "x-app-version x-devicetype connection_id x-auth";
        StandInServer.Answer = context => string.Join(' ', names.Split(' ').Select(name => context.RequestHeaders.GetValue(name) ?? "-"));
        ApplicationContext.Current.ClearAuthInfo();
        // Without a signed-in player no x-auth is sent, hence the "-" at the end.
        Assert.Equal($"{AppConfig.ApplicationVersion} 5 {Service2Channel.ConnectionId} -", Ask());

        ApplicationContext.Current.SetAuthInfo(UserAuthenticationInfo.SaveNew("token", "secret", 42));
        // The signature has three parts: the token, digits and 44 characters without a blank. The
        // doubled braces stand for single ones in an interpolated string.
        Assert.Matches($@"{Service2Channel.ConnectionId} token;\d+;\S{{44}}$", Ask());
        ApplicationContext.Current.ClearAuthInfo();
    }

    [Fact]
    public void Whoever_waits_for_a_stopped_channel_hears_when_it_runs_again()
    {
        Service2Channel.StopChannnel();
        var informed = 0;
        // Two waiters, because a restart must inform both and not just one of them.
        Service2Channel.WaitConnectComplete().Subscribe(_ => informed++);
        Service2Channel.WaitConnectComplete().Subscribe(_ => informed++);
        Player.Play(1);
        Assert.Equal(0, informed);

        Service2Channel.RestartChannel();
        Assert.True(Player.Play(() => informed == 2));
    }

    [Fact]
    public void Whoever_waits_for_a_server_that_is_away_hears_of_a_later_channel_too()
    {
        // The class fixture sets this once for all tests, so it has to be restored.
        var config = ApplicationContext.Current.EntryPointConfig!;
        // No server is expected at port 1, so this channel never connects.
        ApplicationContext.Current.EntryPointConfig = new() { Service2EndPoint = "localhost:1", SslOverrideTarget = "localhost" };
        Service2Channel.RestartChannel();
        var isConnected = false;
        Service2Channel.WaitConnectComplete().Subscribe(_ => isConnected = true);
        Player.Play(1);
        Assert.False(isConnected);

        ApplicationContext.Current.EntryPointConfig = config;
        // The waiter subscribed while the failing channel was in use, and must be carried over to
        // the one made here.
        Service2Channel.RestartChannel();
        Assert.True(Player.Play(() => isConnected));
    }

    [Fact]
    public void A_call_on_a_stopped_channel_starts_it_for_everybody()
    {
        Service2Channel.StopChannnel();
        var isConnected = false;
        Service2Channel.WaitConnectComplete().Subscribe(_ => isConnected = true);
        StandInServer.Answer = static _ => "here";

        // No RestartChannel here: the call itself must start the channel and so release the
        // waiter.
        Assert.Equal("here", Ask());
        Assert.True(Player.Play(() => isConnected));
        isConnected = false;
        // Somebody who begins to wait when the channel already runs must hear as well.
        Service2Channel.WaitConnectComplete().Subscribe(_ => isConnected = true);
        Assert.True(Player.Play(() => isConnected));
    }

    /// <summary>
    /// Each row lists the networks that follow the local one. Losing the network and returning to
    /// the same kind changes nothing, while Carrier restarts the channel with or without a gap
    /// before it.
    /// </summary>
    [Theory]
    [InlineData(false, NetworkReachability.None, NetworkReachability.LocalArea)]
    [InlineData(true, NetworkReachability.Carrier)]
    [InlineData(true, NetworkReachability.None, NetworkReachability.Carrier)]
    public void Only_another_kind_of_network_restarts_the_channel(bool restarts, params NetworkReachability[] networks)
    {
        ReturnToLocalNetwork();
        var before = Service2Channel.ConnectionId;
        foreach (var network in networks)
        {
            Device.Reachability = network;
            Player.Play(2);
        }

        // Each network has lasted only 2 seconds so far, too short for a restart. The 9 seconds
        // that follow must be enough for one.
        Assert.Equal(before, Service2Channel.ConnectionId);
        Player.Play(9);
        Assert.Equal(restarts, before != Service2Channel.ConnectionId);
    }

    /// <summary>Waits until the channel has followed, or it would restart under the next test.</summary>
    private static void ReturnToLocalNetwork()
    {
        Device.Reachability = NetworkReachability.LocalArea;
        Player.Play(9);
    }

    private static string Ask()
    {
        var reply = new SolvaneClient().General.GetMasterInitialDataHashAsync().Record();
        Assert.True(Player.Play(() => reply.ToString().EndsWith("end", StringComparison.Ordinal)), "The call never ended.");
        // Cuts the closing " end", so "here end" gives "here". The call must have replied, as a
        // bare "end" is too short for the cut.
        return reply.ToString()[..^" end".Length];
    }
}
