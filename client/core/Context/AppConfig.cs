using Talmet.Net;
using Talmet.Quorin.Configuration;

namespace Solvane.Quorin.Core;

/// <summary>The build's settings by name and type. Missing texts are empty.</summary>
public static class AppConfig
{
    /// <summary>The kind of device that the client reports.</summary>
    public static DeviceType DeviceType { get; } = ConfigurationManager.DeviceType;

    /// <summary>The name that the servers' certificates carry, if it isn't the one in their addresses.</summary>
    public static string SslOverrideTarget => Text("SslOverrideTarget");

    public static string Service2EndPoint => Text("Service2EndPoint");

    public static string LobbyEndPoint => ConfigurationManager.GetOrDefault("LobbyEndPoint", Service2EndPoint);

    public static string ApiEndPoint => ConfigurationManager.ApiEndPoint ?? "";

    public static string RealtimeEndPoint => Text("RealtimeEndPoint");

    public static string ApplicationVersion => ConfigurationManager.ApplicationVersion;

    public static bool IsForceConnectPhotonDevMaster => ConfigurationManager.GetOrDefault<bool>("IsForceConnectPhotonDevMaster");

    public static string AssetBundleBaseURL => ConfigurationManager.AssetBundleBaseURL ?? "";

    public static string AudioManifestURL => Text("AudioManifestURL");

    public static string MovieManifestURL => Text("MovieManifestURL");

    public static string DynamicConfigJsonURL => Text("DynamicConfigJsonURL");

    public static string MaintenanceInfoURL => Text("MaintenanceInfoURL");

    /// <summary>The certificates to trust, as PEM text, or the name of the built-in text with them.</summary>
    public static string CACertification => Text("CACertification");

    /// <summary>The publisher's page about the game.</summary>
    public static string PublisherPageURL => Text("PublisherPageURL");

    /// <summary>Where players buy and rate the game; empty if no store has it.</summary>
    public static string StorePageURL => Text("StorePageURL");

    /// <summary>The game's page on a social network; empty if it has none.</summary>
    public static string SocialPageURL => Text("SocialPageURL");

    public static bool IsDebug => ConfigurationManager.IsDebug;

    /// <summary>Whether the server honours the receipts of the store that takes no money.</summary>
    public static bool HasStandInStore => Text("StandInStore") == "true";

    /// <summary>The address, code or a key of the publisher's pages.</summary>
    public static string PublisherSetting(string name) => Text(name);

    private static string Text(string key) => ConfigurationManager.GetOrDefault(key, "");
}
