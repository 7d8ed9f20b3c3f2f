/*
 * Checks that a connection attempt which hangs is given up and made again. A bare TcpListener
 * takes the connection but never says a word, so the TLS handshake can't finish.
 */
using System.Net;
using System.Net.Sockets;
using Solvane.Quorin.Core;
using Solvane.Rpc;

namespace Client.Tests.Server;

public sealed class SecureChannelTests : IDisposable
{
    /// <summary>
    /// Read before the test shortens the shared limit, and put back in Dispose.
    /// </summary>
    private readonly TimeSpan formerLimit = SecureChannel.LongestConnecting;
    private readonly TcpListener door = new(IPAddress.Loopback, 0);

    public void Dispose()
    {
        door.Dispose();
        SecureChannel.LongestConnecting = formerLimit;
    }

    [Fact]
    public void A_server_that_is_stuck_at_the_door_is_tried_anew()
    {
        door.Start();
        SecureChannel.LongestConnecting = TimeSpan.FromMilliseconds(100);
        var first = door.AcceptTcpClientAsync();
        using var context = new ChannelContext(SecureChannel.Open($"{door.LocalEndpoint}", "localhost"), "", InFlight.Track);
        Assert.True(Player.Play(() => first.IsCompleted));

        // The first connection was never closed by this side, so a second one can only be the
        // client trying again.
        var second = door.AcceptTcpClientAsync();
        Assert.True(Player.Play(() => second.IsCompleted));
    }
}
