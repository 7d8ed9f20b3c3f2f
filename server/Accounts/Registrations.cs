using System.Net;
using Solvane.Share.Responses;

namespace Solvane.Server;

/// <summary>Counts the new players of each address, so that nobody floods the world with them. Where somebody lives isn't stored. It is used within turns.</summary>
internal sealed class Registrations(GameServerOptions options, TimeProvider time)
{
    private static readonly TimeSpan span = 1.Days();

    private readonly Dictionary<IPAddress, List<DateTimeOffset>> byHome = [];

    /// <summary>Refuses one too many.</summary>
    public void Count(IPAddress address)
    {
        var now = time.GetUtcNow();
        foreach (var (other, times) in byHome.ToArray())
        {
            times.RemoveAll(then => now - then >= span);
            if (times.Count == 0)
            {
                byHome.Remove(other);
            }
        }

        var home = Homes.Of(address);
        var registered = byHome.GetValueOrDefault(home) ?? (byHome[home] = []);
        if (registered.Count >= options.NewPlayersPerAddress)
        {
            throw Refusal.With(new ReturnToTitleErrorResponse { Message = "今天從這裡出發的新旅人太多了。\n請明天再來。" }, SolvaneStatusCode.ForceReturnToTitle);
        }

        registered.Add(now);
    }
}
