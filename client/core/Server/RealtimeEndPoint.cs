using System.Text.Json;

namespace Solvane.Quorin.Core;

/// <summary>The battle servers on offer, as the address for them lists them.</summary>
public sealed class ChannelJsonRoot
{
    public ChannelJson[] EndPoint { get; init; } = [];
}

public sealed class ChannelJson
{
    public string Endpoint { get; init; } = "";

    public string Port { get; init; } = "";
}

/// <summary>Finds a battle server.</summary>
internal static class RealtimeEndPoint
{
    private const string ThisMachine = "localhost";
    private const int LocalPort = 23457;

    private static readonly Logger logger = new("SolvaneChannel");

    public static IObservable<string> FindAsync(string address)
    {
        if (address.Contains(ThisMachine, StringComparison.Ordinal))
        {
            return Observable.Return($"{ThisMachine}:{LocalPort}");
        }

        var request = address + (AppConfig.IsDebug ? "&target=BattleEngine" : $"?r={TimeProvider.System.GetUtcNow().Ticks}");
        logger.Debug($"Get gRPC Endpoint:{request}");
        return Web.GetText(request).Select(Choose);
    }

    internal static string Choose(string list)
    {
        var servers = JsonSerializer.Deserialize<ChannelJsonRoot>(list)?.EndPoint;
        return servers?.SampleOne() is { } server
            ? $"{server.Endpoint}:{server.Port}"
            : throw new JsonException("No battle server is on offer.");
    }
}
