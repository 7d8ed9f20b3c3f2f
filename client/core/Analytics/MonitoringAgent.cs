namespace Solvane.Quorin.Core;

/// <summary>Hears what the makers of the game want to know of devices in trouble. Which service listens, the program decides; without one it is in the log.</summary>
public static class MonitoringAgent
{
    private static readonly Logger logger = new(nameof(MonitoringAgent));

    public static Action<string, IReadOnlyDictionary<string, string>> RecordCustomEvent { get; set; } =
        static (name, attributes) => logger.Debug($"{name}: {string.Join(", ", attributes.Select(static entry => $"{entry.Key}={entry.Value}"))}");
}
