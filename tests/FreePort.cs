using System.Net;
using System.Net.NetworkInformation;
using System.Net.Sockets;

namespace Tests;

/// <summary>Ports for servers that go and come back.</summary>
internal static class FreePort
{
    /// <summary>The ports' namesakes, which no server uses. Held until this process ends, they keep other test processes off.</summary>
    private static readonly List<UdpClient> claims = [];

    /// <summary>Finds a port that no outgoing connection gets from the system.</summary>
    public static int Find()
    {
        var used = IPGlobalProperties.GetIPGlobalProperties().GetActiveTcpListeners().Select(static listener => listener.Port).ToHashSet();
        return Enumerable.Range(10_000, 22_000).Where(port => !used.Contains(port)).Shuffle().First(Claim);
    }

    private static bool Claim(int port)
    {
        try
        {
            claims.Add(new(new IPEndPoint(IPAddress.Loopback, port)));
            return true;
        }
        catch (SocketException)
        {
            return false;
        }
    }
}
