using Talmet.Quorin.Asset;
using Talmet.Quorin.Configuration;

namespace Solvane.Quorin.Core;

/// <summary>What a client needs to know of a server that was just started.</summary>
/// <param name="EndPoints">Its addresses, under the names of the settings.</param>
/// <param name="Certificate">The certificate to trust, as PEM text.</param>
public sealed record StartedServer(IReadOnlyDictionary<string, string> EndPoints, string Certificate);

/// <summary>Why the program's own server can't start.</summary>
public enum ServerObstacle
{
    None,

    /// <summary>Another copy of the game runs it.</summary>
    GameIsOpen,

    /// <summary>The disk is full, or doesn't let the player write.</summary>
    CannotSave,
}

/// <summary>Finds out where the servers are.</summary>
public static class ServerAddresses
{
    private static readonly Logger logger = new("ServerAddresses");

    private static AsyncSubject<Unit>? preparation;

    /// <summary>Starts a server for a game whose settings name none. The program sets it; it runs on another thread.</summary>
    public static Func<Task<StartedServer>>? StartServer { get; set; }

    /// <summary>Set by the program, which knows its server.</summary>
    public static ServerObstacle Obstacle { get; set; }

    /// <summary>
    /// Makes the settings name a server, whether somebody waits for it or not. If that fails the game goes on without one,
    /// says so when it wants to connect, and tries again at the next launch.
    /// </summary>
    public static IObservable<Unit> PrepareAsync()
    {
        if (AppConfig.Service2EndPoint.Length > 0 || StartServer is not { } start)
        {
            return Observable.ReturnUnit();
        }

        if (preparation is not { IsCompleted: false })
        {
            StartAsync(start).Subscribe(preparation = new());
        }

        return preparation;
    }

    /// <summary>Puts the addresses of the settings in force.</summary>
    public static void UseSettings()
    {
        ApplicationContext.Current.EntryPointConfig = EntryPointConfig.FromAppConfig();
        ObservableAssetBundle.AssetBundleBaseURL = AppConfig.AssetBundleBaseURL;
    }

    private static IObservable<Unit> StartAsync(Func<Task<StartedServer>> start) =>
        Observable.FromAsync(() => Task.Run(start)).TrackInFlight().ObserveOnMainThread()
            .Do(static server =>
            {
                ConfigurationManager.Add(server.EndPoints);
                Certification.Value = server.Certificate;
                UseSettings();
            })
            .ToUnit()
            .Catch((Exception error) =>
            {
                logger.Exception(error);
                return Observable.ReturnUnit();
            });
}
