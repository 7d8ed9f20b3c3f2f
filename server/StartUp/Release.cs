using System.Text.Json;
using Microsoft.AspNetCore.Http;
using Solvane.Share.Exceptions;

namespace Solvane.Server;

/// <summary>The game's version, which server and clients take from the same settings.</summary>
internal sealed class Release(GameServerOptions options)
{
    private const string VersionHeader = "x-app-version";

    public Version Version { get; } = ReadVersion(Path.Combine(options.ContentFolder, "resources", "appconfig.release.json"));

    /// <summary>Has a game that is older than the server ask its player for the new one. Not every call says of which version it is.</summary>
    public void Admit(HttpContext caller)
    {
        if (Version.TryParse(caller.Request.Headers[VersionHeader], out var version) && version < Version)
        {
            throw new SolvaneStatusException(SolvaneStatusCode.NewClientReleased, $"The server has version {Version}, and the game {version}.", null, null);
        }
    }

    private static Version ReadVersion(string settings)
    {
        using var file = File.OpenRead(settings);
        using var values = JsonDocument.Parse(file);
        return Version.Parse(values.RootElement.GetProperty("ApplicationVersion").GetString()!);
    }
}
