using System.Globalization;
using System.Text.Json;
using Talmet.Core;

namespace Solvane.Tools;

/// <summary>
/// Keeps flags, colours, enumeration members, dates and whole records in the <see cref="Preferences"/>.
/// What can't be read gives the default.
/// </summary>
public static class PreferenceStoreEx
{
    private static readonly JsonSerializerOptions recordOptions = new() { IncludeFields = true, IgnoreReadOnlyProperties = true };

    public static void SetBool(string name, bool val) => Preferences.SetInt(name, val ? 1 : 0);

    public static bool GetBool(string name, bool defaultValue) => Preferences.GetInt(name, defaultValue ? 1 : 0) != 0;

    public static void SetColor(string name, Color c) =>
        Preferences.SetText(name, FormattableString.Invariant($"{c.R:G7} {c.G:G7} {c.B:G7} {c.A:G7}"));

    /// <summary>A part that is no number reads as 0.</summary>
    public static Color GetColor(string name, Color c)
    {
        var parts = Array.ConvertAll(Preferences.GetText(name).Split(' '), ParsePart);
        return parts is [var r, var g, var b, var a] ? new(r, g, b, a) : c;
    }

    public static void SetEnum(string name, Enum val) => Preferences.SetText(name, val.ToString());

    public static T GetEnum<T>(string name, T defaultValue)
        where T : struct, Enum
    {
        var text = Preferences.GetText(name);
        return Enum.GetNames<T>().Contains(text) ? Enum.Parse<T>(text) : defaultValue;
    }

    public static void SetDateTime(string key, DateTime datetime) =>
        Preferences.SetText(key, datetime.Ticks.ToString(CultureInfo.InvariantCulture));

    /// <summary>The date without its kind, which isn't kept.</summary>
    public static DateTime GetDateTime(string key, DateTime defaultValue) =>
        long.TryParse(Preferences.GetText(key), NumberStyles.Integer, CultureInfo.InvariantCulture, out var ticks)
        && ticks >= 0 && ticks <= DateTime.MaxValue.Ticks
            ? new(ticks)
            : defaultValue;

    /// <summary>
    /// The moment until which something waits. One that lies further ahead than the longest wait was noted while the clock was wrong, and
    /// counts as long past.
    /// </summary>
    public static DateTime GetNextTime(string key, TimeSpan longestWait) =>
        GetDateTime(key, DateTime.MinValue) is var next && next <= SystemClock.Now + longestWait ? next : DateTime.MinValue;

    public static void SetSerializableObject<T>(string key, T value) => Preferences.SetText(key, JsonSerializer.Serialize(value, recordOptions));

    public static T? GetSerializableObject<T>(string key) => GetSerializableObject<T?>(key, default);

    public static T GetSerializableObject<T>(string key, T defaultValue)
    {
        try
        {
            return JsonSerializer.Deserialize<T>(Preferences.GetText(key), recordOptions) ?? defaultValue;
        }
        catch (JsonException)
        {
            return defaultValue;
        }
    }

    private static float ParsePart(string part) =>
        float.TryParse(part, NumberStyles.Float, CultureInfo.InvariantCulture, out var number) ? number : 0;
}
