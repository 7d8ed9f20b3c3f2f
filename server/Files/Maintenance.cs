using System.Globalization;
using System.Text.Json;

namespace Solvane.Server;

/// <summary>Whether the server is closed for a while.</summary>
public sealed class Maintenance
{
    private Period? period;

    public bool IsOn => period is not null;

    public void Begin(DateTime begin, DateTime end) => period = new(begin, end);

    public void End() => period = null;

    /// <summary>The members are named as clients read them.</summary>
    internal byte[] Notice() => JsonSerializer.SerializeToUtf8Bytes(period is { } now
        ? new Dictionary<string, object> { ["IsInMaintenance"] = true, ["BeginTime"] = Format(now.Begin), ["EndTime"] = Format(now.End) }
        : new Dictionary<string, object> { ["IsInMaintenance"] = false });

    private static string Format(DateTime time) => time.ToString("yyyy-MM-dd HH:mm:ss", CultureInfo.InvariantCulture);

    private sealed record Period(DateTime Begin, DateTime End);
}
