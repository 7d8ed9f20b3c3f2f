using System.Collections;
using Solvane.Quorin.Areas.Shared.Scenes;
using Solvane.Quorin.Areas.Title.Scenes;
using Solvane.Quorin.Features.UI.Loadings;
using Talmet.Quorin.Asset;

namespace Solvane.Quorin.Logics.Initial;

/// <summary>
/// Takes the player from a title screen into the game: connects with the servers, makes a new player known to them, and has
/// the data loaded. What goes wrong on the way ends on a title screen with a word about it.
/// </summary>
public sealed partial class Launcher
{
    private const double LongestWait = 15;

    /// <summary>Chat asks the server several things, each of which may take a while.</summary>
    private const double LongestWaitForChat = 60;

    private static readonly Logger logger = new("Solvane.Quorin.Logics.Initial.Launcher");

    /// <summary>What has to succeed before the first question about the player, and the number that the player sees if it doesn't.</summary>
    private static readonly (int ErrorCode, Func<IObservable<Unit>> Start)[] connecting =
    [
        (1, WaitForNetwork),
        (2, static () => MaintenanceHandler.Handle()),
        (5, FetchDynamicConfig),
        (3, static () => Service2Channel.WaitConnectComplete().Timeout(LongestWait, ignoreTimeScale: true)),
        (4, FetchServiceStatus),
    ];

    private static INavigationService Navigation => NavigationService.Current;

    /// <summary>Yields when the launch is over, wherever it has led.</summary>
    /// <param name="calledScene">The title screen that starts it.</param>
    public IObservable<Unit> LaunchAsync(string calledScene) => Observable
        .Using(SolvaneNavigationService.StaySmooth, _ => Observable.Using(ShowThatItIsBusy, _ => Observable.FromRoutine(() => GetAndUpdateServiceStatusCoreYield(calledScene))))
        .Do(static _ => LogTime("LaunchAsync#End"))
        .Catch((Exception error) =>
        {
            // Most failures have been shown by now; after this one the player would wait for ever.
            logger.Exception(error);
            switch (error)
            {
                case TimeoutException:
                    return OnFailToConnect(calledScene, 3, error);
                case var _ when DownloadErrors.IsOfDisk(error):
                    ServerAddresses.Obstacle = ServerObstacle.CannotSave;
                    return OnFailToConnect(calledScene, null, error);
                default:
                    return Navigation.ShowCriticalErrorAsync(UnknownErrorCode.GrpcUnknown);
            }
        });

    /// <summary>Servers may take their time. A small sign tells so until there is something else to see.</summary>
    private static IDisposable ShowThatItIsBusy() => LoadingDisplay.GetDefault(immediately: false)
        .During(static () => Observable.EveryChange(static () => SolvaneNavigationService.Current!.IsNavigating).WhenTrue())
        .Subscribe();

    private static IEnumerator GetAndUpdateServiceStatusCoreYield(string calledScene)
    {
        LogTime("GetAndUpdateServiceStatusCoreYield#Begin");

        // The server may be waiting for another program, and the player hears of it.
        var obstacle = Observable.EveryChange(static () => ServerAddresses.Obstacle).Where(static obstacle => obstacle != ServerObstacle.None);
        yield return ServerAddresses.PrepareAsync().SelectMany(static _ => Observable.WhenThereIsTime()).TakeUntil(obstacle).ToWait();
        foreach (var (errorCode, start) in connecting)
        {
            var step = start().Select(static _ => default(Exception)).Catch((Exception error) => Observable.Return<Exception?>(error)).ToWait();
            yield return step;
            if (step.Result is { } failure)
            {
                logger.Exception(failure);
                yield return OnFailToConnect(calledScene, errorCode, failure).ToWait();
                yield break;
            }

            if (!step.HasResult)
            {
                // A maintenance has led the player away.
                yield break;
            }
        }

        yield return CheckDevice().ToWait();

        // Whoever has to start over isn't led into the game by an answer that comes late.
        yield return Observable.FromRoutine(() => IdentifyPlayer(calledScene)).TakeUntil(Navigation.CurrentScene.Where(static scene => scene is RebootScene)).ToWait();
    }

    private static IEnumerator IdentifyPlayer(string calledScene)
    {
        // At the start of the game another program may have held the player's files.
        var isNew = (ApplicationContext.Current.AuthInfo ??= UserAuthenticationInfo.Load()) is null;
        yield return isNew
            ? ApplicationContext.Current.GetAuthInfoOrRegisterNewAsync().ToUnit().ToWait()
            : new UserClearCache().GetClearCacheAndMarkAsDoneAsync().ToWait();
        var policy = new UsePolicy();
        yield return policy.LoadUsePolicyAsync().ToWait();
        if (!policy.IsApproved || (isNew && calledScene != TitleWithUsePolicySceneArgs.Name))
        {
            yield return OnUnapprovedUsePolicy(calledScene).ToWait();
            yield break;
        }

        var config = new SolvaneClient().General.GetServerSendConfigAsync().ToWait();
        yield return config;
        ApplicationContext.Current.ServerSendConfig = config.Result ?? ApplicationContext.Current.ServerSendConfig;
        yield return OnCompletedToLaunch(calledScene);
    }

    private static IObservable<Unit> WaitForNetwork() => Observable.EveryChange(static () => Device.Reachability)
        .Where(static network => network != NetworkReachability.None)
        .Take(1)
        .ToUnit()
        .Timeout(LongestWait, ignoreTimeScale: true);

    /// <summary>Addresses on the web replace those of the build.</summary>
    private static IObservable<Unit> FetchDynamicConfig()
    {
        var address = AppConfig.DynamicConfigJsonURL;
        return address.Length == 0
            ? Observable.ReturnUnit()
            : Web.GetText($"{address}?{TimeProvider.System.GetUtcNow().ToUnixTimeSeconds()}").Select(EntryPointConfig.FromJson).Do(static config =>
            {
                if (config is { ApiEndPoint.Length: > 0 })
                {
                    ApplicationContext.Current.EntryPointConfig = config;
                    ObservableAssetBundle.AssetBundleBaseURL = config.AssetBundleBaseURL;
                }
            }).ToUnit();
    }

    private static IObservable<Unit> FetchServiceStatus() => new SolvaneClient().Auth.GetServiceStatusAsync().SingleAsync().Do(static status =>
    {
        if (Version.TryParse(status.ApplicationVersion, out var version) && version < Version.Parse(AppConfig.ApplicationVersion))
        {
            ServerAddresses.Obstacle = ServerObstacle.IsOld;
            throw new NotSupportedException($"The server has version {version}, and the game {AppConfig.ApplicationVersion}.");
        }

        ApplicationContext.Current.ServiceStatus = status;
        ApplicationContext.Current.ApiEndPoint = status.ApiEndPoint;
    }).ToUnit();

    /// <summary>A weak device is only warned about, and counts as strong enough if nobody can tell.</summary>
    private static IObservable<Unit> CheckDevice() => new DeviceSpecificationChecker().IsInvalidSpecificationAsync()
        .OrNothing()
        .DefaultIfEmpty(false)
        .SelectMany(static isTooWeak => isTooWeak ? OnLowSpec() : Observable.ReturnUnit());

    private static void LogTime(string label) => logger.Debug(FormattableString.Invariant($"{label}: {Time.RealtimeSinceStartup}sec"));
}
