using System.Net;
using System.Net.Sockets;
using Solvane.Share.Exceptions;
using Solvane.Share.Responses;

namespace Solvane.Server;

/// <summary>Counts the new players of each address, so that nobody floods the world with them. Where somebody lives isn't stored. It is used within turns.</summary>
internal sealed class Registrations(GameServerOptions options, TimeProvider time)
{
    private const int NetworkBytes = 8;

    private static readonly TimeSpan span = 1.Days();

    private readonly Dictionary<IPAddress, List<DateTimeOffset>> byNetwork = [];

    /// <summary>Refuses one too many.</summary>
    public void Count(IPAddress address)
    {
        var now = time.GetUtcNow();
        foreach (var (other, times) in byNetwork.ToArray())
        {
            times.RemoveAll(then => now - then >= span);
            if (times.Count == 0)
            {
                byNetwork.Remove(other);
            }
        }

        var network = NetworkOf(address);
        var registered = byNetwork.GetValueOrDefault(network) ?? (byNetwork[network] = []);
        if (registered.Count >= options.NewPlayersPerAddress)
        {
            throw Refusal.With(new ReturnToTitleErrorResponse { Message = "今天從這裡出發的新旅人太多了。\n請明天再來。" }, SolvaneStatusCode.ForceReturnToTitle);
        }

        registered.Add(now);
    }

    /// <summary>Of the newer addresses a home has more than anybody can count, which begin alike.</summary>
    private static IPAddress NetworkOf(IPAddress address) => address switch
    {
        { IsIPv4MappedToIPv6: true } => address.MapToIPv4(),
        { AddressFamily: AddressFamily.InterNetworkV6 } => new([.. address.GetAddressBytes().Take(NetworkBytes), .. new byte[NetworkBytes]]),
        _ => address,
    };
}
