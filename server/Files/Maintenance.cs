using System.Globalization;
using System.Text.Json;

namespace Solvane.Server;

/// <summary>Whether the server is closed for a while. Members are named as clients read them.</summary>
public sealed class Maintenance
{
    private (DateTime Begin, DateTime End)? period;

    public bool IsOn => period is not null;

    public void Begin(DateTime begin, DateTime end) => period = (begin, end);

    public void End() => period = null;

    internal byte[] Notice() => JsonSerializer.SerializeToUtf8Bytes(period is var (begin, end)
        ? new Dictionary<string, object> { ["IsInMaintenance"] = true, ["BeginTime"] = Format(begin), ["EndTime"] = Format(end) }
        : new Dictionary<string, object> { ["IsInMaintenance"] = false });

    private static string Format(DateTime time) => time.ToString("yyyy-MM-dd HH:mm:ss", CultureInfo.InvariantCulture);
}
