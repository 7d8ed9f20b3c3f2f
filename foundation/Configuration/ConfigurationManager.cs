/*
 * Settings come from two stores. The build's own values are parsed from a JSON resource into a
 * dictionary in memory when the class is first used, and typed properties read them through
 * GetOrDefault. The developers' switches live in Preferences under keys made by Key, and go
 * through the small flag and text helpers at the end. ReloadConfig swaps the whole dictionary,
 * while Add lays further values over it, so Add has to come after any reload.
 */
using Talmet.IO;
using Talmet.Net;

namespace Talmet.Quorin.Configuration;

/// <summary>The build's settings, one flat JSON object among the built-in resources, and a few switches for developers.</summary>
public static class ConfigurationManager
{
    public static readonly string DefaultConfigPath = Application.IsDevelopmentBuild ? "appconfig.devmaster" : "appconfig.release";

    private static readonly Logger logger = new("ConfigurationManager");

    /// <summary>
    /// Replaced as a whole by ReloadConfig and changed in place by Add.
    /// </summary>
    private static Dictionary<string, object?> configJson = [];
    /// <summary>
    /// Null until the first read; from then on it spares a look into Preferences for each log
    /// message.
    /// </summary>
    private static bool? verboseLogging;

    /// <summary>
    /// Field initialisers run before this body, so the path, the logger and the empty dictionary
    /// exist when ReloadConfig needs them. An exception from parsing here would make the whole
    /// class unusable, as a type initialiser runs only once.
    /// </summary>
    static ConfigurationManager() => ReloadConfig(DefaultConfigPath);

    /// <summary>The kind of device that the client reports.</summary>
    public static DeviceType DeviceType { get; set; } = DeviceType.Android;

    public static string? ApiEndPoint => GetOrDefault<string>("ApiEndPoint");

    public static string? DevelopmentApiEndPoint => GetOrDefault<string>("DevelopmentApiEndPoint");

    public static string? AssetBundleBaseURL => GetOrDefault<string>("AssetBundleBaseURL");

    /// <summary>
    /// False when the setting is missing, as that is the default of bool.
    /// </summary>
    public static bool IsDebug => GetOrDefault<bool>("IsDebug");

    public static string ApplicationVersion => GetOrDefault("ApplicationVersion", "0.0.1");

    public static string ProductPrefix => "";

    public static string SelectedConfigNameKey => Key("SelectedConfigName");

    public static string DebugUIDKey => Key("DebugUID");

    public static string IsEnabledDebugUIDKey => Key("IsEnabledDebugUID");

    public static string DebugUIDSettingsKey => Key("DebugUIDSettings");

    public static string CustomClockKey => Key("CustomClock");

    public static string IsEnabledCustomClockKey => Key("IsEnableddCustomClock");

    public static string IsEnabledVerboseLoggingKey => Key("IsEnabledVerboseLogging");

    public static string CustomLocationKey => Key("CustomLocation");

    public static string IsEnabledCustomLocationKey => Key("IsEnabledCustomLocation");

    public static string AssetBundleOverrideEnabledKey => Key("AssetBundleOverride.Enabled");

    public static string AssetBundleOverrideBranchNameKey => Key("AssetBundleOverride.BranchName");

    /// <summary>Whether verbose log messages are written. Takes effect at once.</summary>
    public static bool IsEnabledVerboseLogging
    {
        // Only the first read asks Preferences. A change made there directly, past the setter,
        // isn't seen afterwards.
        get => verboseLogging ??= GetFlag(IsEnabledVerboseLoggingKey);
        set
        {
            SetFlag(IsEnabledVerboseLoggingKey, value);
            verboseLogging = value;
        }
    }

    /// <summary>None: players always use their own account, whatever is stored.</summary>
    public static uint? DebugUID => null;

    /// <summary>
    /// Preferences hold signed numbers, so the bits are reinterpreted: in an unchecked context
    /// 3000000000 is stored as -1294967296 and comes back as 3000000000.
    /// </summary>
    public static uint StoredDebugUID
    {
        get => (uint)Preferences.GetInt(DebugUIDKey);
        set => Preferences.SetInt(DebugUIDKey, (int)value);
    }

    public static bool IsEnabledDebugUID
    {
        get => GetFlag(IsEnabledDebugUIDKey);
        set => SetFlag(IsEnabledDebugUIDKey, value);
    }

    public static string DebugUIDSettings
    {
        get => "";
        set { }
    }

    /// <summary>None: the server's clock holds, whatever is stored.</summary>
    public static DateTime? CustomClock => null;

    /// <summary>
    /// Null means that nothing is stored, and setting null deletes the entry.
    /// </summary>
    public static string? StoredCustomClock
    {
        get => GetText(CustomClockKey);
        set => SetText(CustomClockKey, value);
    }

    public static bool IsEnabledCustomClock
    {
        get => GetFlag(IsEnabledCustomClockKey);
        set => SetFlag(IsEnabledCustomClockKey, value);
    }

    /// <summary>None: the device's own place holds, whatever is stored.</summary>
    public static double[]? CustomLocation => null;

    public static string? StoredCustomLocation
    {
        get => GetText(CustomLocationKey);
        set => SetText(CustomLocationKey, value);
    }

    public static bool IsEnabledCustomLocation
    {
        get => GetFlag(IsEnabledCustomLocationKey);
        set => SetFlag(IsEnabledCustomLocationKey, value);
    }

    /// <summary>Off, whatever is stored.</summary>
    public static bool AssetBundleOverrideEnabled
    {
        get => false;
        set => SetFlag(AssetBundleOverrideEnabledKey, value);
    }

    public static string? AssetBundleOverrideBranchName
    {
        get => GetText(AssetBundleOverrideBranchNameKey);
        set => SetText(AssetBundleOverrideBranchNameKey, value);
    }

    /// <summary>Replaces all settings by those of another resource. A missing one leaves no settings.</summary>
    public static void ReloadConfig(string configurationPath)
    {
        if (Resources.Load<string>(configurationPath) is { } text)
        {
            logger.Debug($"Reload Configuration:{configurationPath}");
            // Assigned only after parsing has succeeded, so malformed text throws and leaves the
            // former settings in place. Values that came from Add are lost with the old
            // dictionary.
            configJson = LoadFromJson(text);
        }
        else
        {
            logger.Debug($"AppConfig Load Failed:{configurationPath}");
            configJson = [];
        }
    }

    /// <summary>Adds settings that are known only at run time, such as the addresses of a server that was just started.</summary>
    public static void Add(IEnumerable<KeyValuePair<string, string>> settings)
    {
        foreach (var (key, value) in settings)
        {
            // Overwrites a setting of the same name. The value stays a string, so only settings
            // read as strings fit: "true" added for IsDebug would fail in the cast of
            // GetOrDefault.
            configJson[key] = value;
        }
    }

    /// <summary>
    /// Walks the tokens in pairs of name and value. For {"IsDebug": true} it passes the brace,
    /// takes the string as the name, lets ReadValue fetch true, and passes the closing brace. A
    /// name that occurs twice keeps its last value.
    /// </summary>
    public static Dictionary<string, object?> LoadFromJson(string jsonString)
    {
        var settings = new Dictionary<string, object?>();
        using var reader = new TinyJsonReader(new StringReader(jsonString), true);
        while (reader.Read())
        {
            switch (reader.TokenType)
            {
                case TinyJsonToken.StartObject or TinyJsonToken.EndObject:
                    break;
                case TinyJsonToken.String:
                    // The index is evaluated before the right side, so the name is taken before
                    // ReadValue moves the reader on to the value.
                    settings[(string)reader.Value!] = ReadValue(reader);
                    break;
                default:
                    // Reached by a token that can't be a name, such as a number or the start of an
                    // array.
                    throw new InvalidOperationException($"Can not deserialize. TokenType='{reader.TokenType}'.");
            }
        }

        return settings;
    }

    /// <summary>A setting, or the type's default if it is missing or null. One of another type is an error.</summary>
    public static T? GetOrDefault<T>(string key) => GetOrDefault<T?>(key, default);

    /// <summary>
    /// A stored null counts as missing. The cast unboxes without converting, so T must be the very
    /// type that the reader produced: a boxed double asked for as int throws InvalidCastException.
    /// </summary>
    public static T GetOrDefault<T>(string key, T defaultValue) =>
        configJson.GetValueOrDefault(key) is { } value ? (T)value : defaultValue;

    private static object? ReadValue(TinyJsonReader reader)
    {
        // Steps from the name to its value, which also keeps a string value from being taken for
        // the next name. A nested object or array is refused here, and this keeps the settings
        // flat.
        reader.Read();
        return reader.TokenType is TinyJsonToken.Number or TinyJsonToken.String or TinyJsonToken.True or TinyJsonToken.False or TinyJsonToken.Null
            ? reader.Value
            : throw new InvalidOperationException($"Can not deserialize value as non primitive type '{reader.TokenType}'.");
    }

    /// <summary>
    /// Values are found again only under the same key, so a changed prefix or name leaves those
    /// already stored out of reach.
    /// </summary>
    private static string Key(string name) => $"{ProductPrefix}ConfigurationManager.{name}";

    /// <summary>
    /// Only a stored 1 means on; any other number reads as off.
    /// </summary>
    private static bool GetFlag(string key) => Preferences.GetInt(key) == 1;

    private static void SetFlag(string key, bool value) => Preferences.SetInt(key, value ? 1 : 0);

    /// <summary>
    /// Asks first whether the key exists, so that callers can tell an absent text from an empty
    /// one.
    /// </summary>
    private static string? GetText(string key) => Preferences.Has(key) ? Preferences.GetText(key) : null;

    private static void SetText(string key, string? value)
    {
        if (value is null)
        {
            Preferences.Delete(key);
        }
        else
        {
            Preferences.SetText(key, value);
        }
    }
}
