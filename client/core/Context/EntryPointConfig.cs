/*
 * Holds one complete set of addresses, filled either from the build's settings or from JSON. The
 * two sources are never merged: a property that the JSON leaves out keeps its initial empty text
 * or false, not the build's value. Since the setters are init-only, a change of addresses means a
 * new object.
 */
using System.Text.Json;

namespace Solvane.Quorin.Core;

/// <summary>The addresses in force: those of the build, until a configuration on the web replaces them all.</summary>
public sealed class EntryPointConfig
{
    public string SslOverrideTarget { get; init; } = "";

    public string Service2EndPoint { get; init; } = "";

    /// <summary>
    /// FromAppConfig gets the Service2EndPoint here when the build names no lobby. JSON without
    /// this property leaves it empty, even if it has a Service2EndPoint.
    /// </summary>
    public string LobbyEndPoint { get; init; } = "";

    public string ApiEndPoint { get; init; } = "";

    public string CACertification { get; init; } = "";

    public string RealtimeEndPoint { get; init; } = "";

    public bool IsForceConnectPhotonDevMaster { get; init; }

    /// <summary>
    /// FromAppConfig leaves this empty; FromJson can fill it.
    /// </summary>
    public string DevelopmentApiEndpoint { get; init; } = "";

    public string AssetBundleBaseURL { get; init; } = "";

    public string AudioManifestURL { get; init; } = "";

    public string MovieManifestURL { get; init; } = "";

    /// <summary>
    /// A new address must be copied here too, or it stays empty for the build's configuration.
    /// </summary>
    public static EntryPointConfig FromAppConfig() => new()
    {
        ApiEndPoint = AppConfig.ApiEndPoint,
        AssetBundleBaseURL = AppConfig.AssetBundleBaseURL,
        AudioManifestURL = AppConfig.AudioManifestURL,
        CACertification = AppConfig.CACertification,
        IsForceConnectPhotonDevMaster = AppConfig.IsForceConnectPhotonDevMaster,
        MovieManifestURL = AppConfig.MovieManifestURL,
        RealtimeEndPoint = AppConfig.RealtimeEndPoint,
        Service2EndPoint = AppConfig.Service2EndPoint,
        LobbyEndPoint = AppConfig.LobbyEndPoint,
        SslOverrideTarget = AppConfig.SslOverrideTarget,
    };

    /// <summary>None when the text says so. Fails on a text that isn't JSON.</summary>
    public static EntryPointConfig? FromJson(string json) => JsonSerializer.Deserialize<EntryPointConfig>(json);
}
