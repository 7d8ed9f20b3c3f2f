using System.Collections;
using System.Reactive.Concurrency;
using System.Text;
using Solvane.Quorin.Data;
using Solvane.Quorin.Features.Audio;
using Solvane.Quorin.Features.Config;
using Solvane.Quorin.Features.Input;
using Solvane.Quorin.Features.Loading;
using Solvane.Quorin.Features.Term;
using Solvane.Quorin.Features.UI;
using Solvane.Rpc;
using Solvane.Share;
using Talmet.Quorin.Asset;
using Talmet.Quorin.Configuration;
using Talmet.Quorin.Diagnostics;
using Talmet.Quorin.Scene;

namespace Solvane.Quorin.Core;

/// <summary>Sets up what lives as long as the game, while the first scene shows the logos.</summary>
public static class ApplicationEntryPoint
{
    private const int FrameRate = 30;
    private const int VersionCount = 100_000_000;

    private static readonly Logger logger = new("ApplicationEntryPoint");
    private static readonly StringBuilder times = new();

    /// <summary>Yields when the game is ready for its first screen. Called once.</summary>
    public static IObservable<Unit> MainAsync() => Observable.FromRoutine(MainCore);

    /// <summary>Each step has a frame of its own, so that the logos move.</summary>
    private static IEnumerator MainCore()
    {
        Mark("#000");
        var server = ServerAddresses.PrepareAsync().ToWait();
        SetUpEngine();
        yield return Mark("#050");
        MasterTableInitializer.Register();
        yield return Mark("#008");
        RpcLayerInitializer.Register();
        yield return Mark("#010");
        CommonCamera.Initialize();
        SystemSettings.Initialize();
        SolvaneAudioPlayer.Initialize();
        BackgroundMusicSilencer.Initialize();
        VibrationManager.Initialize();
        AnalyticsEvents.Initialize();
        yield return Mark("#100");
        ConnectLog();
        yield return Observable.Using(InFlight.Track, static _ => Observable.Start(TermCache.Instance.Load, TaskPoolScheduler.Default)).ToWait();
        LoadCredentials();
        yield return Mark("#125");
        yield return server;
        SetUpAddresses();
        HardwareBackButtonObserver.EnableSceneBackBehavior().AddTo(TalmetSceneBase.ApplicationDisposables);
        SceneManager.Foresee("TitleWithLoading", "TitleWithUsePolicy", "Background", "PopupPresenter", "HeaderFooterMenu", "HomeMain");
        Mark("#End");
        logger.Debug(times);
        times.Clear();
    }

    private static void SetUpEngine()
    {
        Solvane.Rpc.MainThread.Scheduler = MainThread.UnscaledScheduler;
        Time.FixedDeltaTime = 1f / FrameRate;
        Loop.TargetFrameRate = FrameRate;
        Device.SleepTimeout = Device.NeverSleep;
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
        ServerAddresses.UseSettings();
        ObservableAssetBundle.Source = new BundleDownloads();

        // Bundles that the store doesn't know are fetched once in each run.
        var unknownVersion = Random.Shared.Next(VersionCount);
        ObservableAssetBundle.AssetBundleVersionHandler = name =>
            ManifestVersionStore.Instance.Versions.TryGetValue(name, out var known) ? known.Version : unknownVersion;
    }

    private static object? Mark(string label)
    {
        times.AppendLine(FormattableString.Invariant($"ApplicationEntryPoint.MainCore{label}: realtimeSinceStartup: {Time.RealtimeSinceStartup}sec"));
        return null;
    }
}
