using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using Talmet.Quorin.Asset;
using Talmet.Quorin.Configuration;

namespace Solvane.Quorin.Core;

/// <summary>Why the game can't play on its server, if it isn't the way there.</summary>
public enum ServerObstacle
{
    None,

    /// <summary>Another copy of the game runs the program's own server.</summary>
    GameIsOpen,

    /// <summary>Another program reads what the player has saved, and lets nobody write it meanwhile.</summary>
    SaveIsInUse,

    /// <summary>The disk is full, or doesn't let the player write.</summary>
    CannotSave,

    /// <summary>The server has an earlier version than the game.</summary>
    IsOld,
}

/// <summary>Finds out where the servers are.</summary>
public static class ServerAddresses
{
    private static readonly Logger logger = new("ServerAddresses");

    private static AsyncSubject<Unit>? preparation;

    /// <summary>Starts a server for a game whose settings name none, and tells the settings that do. The program sets it; it runs on another thread.</summary>
    public static Func<Task<IReadOnlyDictionary<string, string>>>? StartServer { get; set; }

    /// <summary>Set by the program for its own server, which may still be waiting for its end, and by the launch for whatever else it meets.</summary>
    public static ServerObstacle Obstacle { get; set; }

    /// <summary>Whether the player plays on a server whose owner has handed out its settings.</summary>
    public static bool HasJoined { get; internal set; }

    /// <summary>
    /// Makes the settings name a server, whether somebody waits for it or not. If that fails the game goes on without one,
    /// says so when it wants to connect, and tries again at the next launch.
    /// </summary>
    public static IObservable<Unit> PrepareAsync()
    {
        if (preparation is { IsCompleted: false })
        {
            return preparation;
        }

        Obstacle = ServerObstacle.None;
        if (AppConfig.Service2EndPoint.Length > 0 || StartServer is not { } start)
        {
            return Observable.ReturnUnit();
        }

        StartAsync(start).Subscribe(preparation = new());
        return preparation;
    }

    /// <summary>
    /// Makes the game play on the server whose owner has handed out a file of settings. The player there is another than at home, so
    /// all that the game keeps has a folder for each server. It stays the same when the server moves to another address.
    /// </summary>
    public static void Join(string settingsFile)
    {
        var settings = JsonSerializer.Deserialize<Dictionary<string, string>>(File.ReadAllText(settingsFile)) ?? [];
        ConfigurationManager.Add(settings);
        if (AppConfig.Service2EndPoint is not { Length: > 0 } address)
        {
            throw new JsonException($"{settingsFile} names no server.");
        }

        try
        {
            // Nobody could tell the player later, when the window is open.
            UseSettings();
        }
        catch (Exception fault) when (fault is IOException or CryptographicException)
        {
            throw new JsonException($"{settingsFile} has a damaged certificate.", fault);
        }

        var server = SHA256.HashData(Encoding.UTF8.GetBytes(AppConfig.CACertification is { Length: > 0 } certificate ? certificate : address));
        Application.PersistentFolder = Path.Combine(Application.PersistentFolder, "Servers", Convert.ToHexStringLower(server.AsSpan(0, 8)));
        HasJoined = true;
    }

    /// <summary>Puts the addresses and certificates of the settings in force.</summary>
    public static void UseSettings()
    {
        Certification.UseSettings();
        Web.Trust(Certification.Policy, AppConfig.SslOverrideTarget is { Length: > 0 } name ? name : null);
        ApplicationContext.Current.EntryPointConfig = EntryPointConfig.FromAppConfig();
        ObservableAssetBundle.AssetBundleBaseURL = AppConfig.AssetBundleBaseURL;
    }

    private static IObservable<Unit> StartAsync(Func<Task<IReadOnlyDictionary<string, string>>> start) =>
        Observable.FromAsync(() => Task.Run(start)).TrackInFlight().ObserveOnMainThread()
            .Do(static settings =>
            {
                ConfigurationManager.Add(settings);
                UseSettings();
            })
            .ToUnit()
            .Catch((Exception error) =>
            {
                logger.Exception(error);
                return Observable.ReturnUnit();
            });
}
