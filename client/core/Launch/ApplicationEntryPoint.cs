/*
 * MainAsync wraps the routine MainCore, which sets up the log, the culture, the engine, the data
 * and RPC layers, the addresses, the services and the saved credentials in a fixed order. It
 * yields only once, near the end, to wait for the terms that load on another thread, so the steps
 * before that run in one go. HeadStart is started last, and the stream doesn't wait for it. Mark
 * collects the times on the way for a single log entry.
 */
using System.Collections;
using System.Globalization;
using System.Text;
using Solvane.Quorin.Data;
using Solvane.Quorin.Features.Audio;
using Solvane.Quorin.Features.Config;
using Solvane.Quorin.Features.Input;
using Solvane.Quorin.Features.Loading;
using Solvane.Quorin.Features.UI;
using Solvane.Rpc;
using Solvane.Share;
using Talmet.Quorin.Asset;
using Talmet.Quorin.Configuration;
using Talmet.Quorin.Diagnostics;

namespace Solvane.Quorin.Core;

/// <summary>Sets up what lives as long as the game, while the first scene shows the logos.</summary>
public static class ApplicationEntryPoint
{
    private const int VersionCount = 100_000_000;

    private static readonly Logger logger = new("ApplicationEntryPoint");
    private static readonly StringBuilder times = new();

    /// <summary>Yields when the game is ready for its first screen. Called once.</summary>
    public static IObservable<Unit> MainAsync() => Observable.FromRoutine(MainCore);

    private static IEnumerator MainCore()
    {
        ConnectLog();
        Mark("#000");

        // Numbers look the same on every machine, whatever its language.
        CultureInfo.DefaultThreadCurrentCulture = CultureInfo.CurrentCulture = DateTimeFormatExtension.FormatCulture;
        // Comes after the culture, which other threads take over as their default. The wait is
        // yielded only at the end, so the steps between don't stand still for it.
        var terms = Observable.OnAnotherThread(TermCache.Instance.Load).ToWait();
        SetUpEngine();
        // The labels don't rise: #050 comes before #008. The rows stand in the order of the calls,
        // and what a step took is the difference between two rows.
        Mark("#050");
        MasterTableInitializer.Register();
        Mark("#008");
        RpcLayerInitializer.Register();
        Mark("#010");
        SetUpAddresses();
        CommonCamera.Initialize();
        SystemSettings.Initialize();
        SolvaneAudioPlayer.Initialize();
        BackgroundMusicSilencer.Initialize();
        Mark("#100");
        VibrationManager.Initialize();
        AnalyticsEvents.Initialize();
        Mark("#125");
        LoadCredentials();
        HardwareBackButtonObserver.EnableSceneBackBehavior().AddTo(TalmetSceneBase.ApplicationDisposables);
        yield return terms;
        Mark("#End");
        logger.Debug(times);
        times.Clear();
        Routine.Start(HeadStart.Run()).AddTo(TalmetSceneBase.ApplicationDisposables);
    }

    private static void SetUpEngine()
    {
        Solvane.Rpc.MainThread.Scheduler = MainThread.EarlyScheduler;
        Loop.TargetFrameRate = SolvaneNavigationService.CalmFrameRate;
        // One fixed step for each target frame: a rate of 30 would give about 0.033 seconds.
        // Nothing here works it out again if the rate changes later.
        Time.FixedDeltaTime = 1f / Loop.TargetFrameRate;
    }

    private static void ConnectLog()
    {
        IObserver<LogEntry> sink = AppConfig.IsDebug ? new VerboseLogQuorinDebugSink() : new QuorinDebugSink();
        ObservableLogger.Listener.Subscribe(sink).AddTo(TalmetSceneBase.ApplicationDisposables);
    }

    private static void LoadCredentials()
    {
        AuthenticationInfoKey.Key = Convert.FromBase64String(ConfigurationManager.GetOrDefault("AuthenticationInfoKey", ""));
        AuthenticationInfoKey.Iv = Convert.FromBase64String(ConfigurationManager.GetOrDefault("AuthenticationInfoIv", ""));
        var info = UserAuthenticationInfo.Load();
        logger.Debug(info is null ? "UserAuthenticationInfo is null" : $"Load UserAuthenticationInfo, Uid = {info.Uid}");
        ApplicationContext.Current.AuthInfo = info;
    }

    private static void SetUpAddresses()
    {
        // Puts in force what the settings hold now. ServerAddresses does it again when a started
        // or joined server brings others.
        ServerAddresses.UseSettings();
        ObservableAssetBundle.Source = new BundleDownloads();

        // Bundles that the store doesn't know are fetched once in each run.
        var unknownVersion = Random.Shared.Next(VersionCount);
        // The store is asked anew on each call, but the number for unknown names is drawn once,
        // from 0 to 99,999,999, and shared by them all. The next run almost certainly draws
        // another.
        ObservableAssetBundle.AssetBundleVersionHandler = name =>
            ManifestVersionStore.Instance.Versions.TryGetValue(name, out var known) ? known.Version : unknownVersion;
    }

    /// <summary>
    /// Formatted as invariant because the first mark is made before the culture is set.
    /// </summary>
    private static void Mark(string label) =>
        times.AppendLine(FormattableString.Invariant($"ApplicationEntryPoint.MainCore{label}: realtimeSinceStartup: {Time.RealtimeSinceStartup}sec"));
}
