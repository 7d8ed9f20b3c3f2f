using System.Collections;
using Solvane.Quorin.Areas.Tutorial.Scenes;
using Solvane.Quorin.Data;
using Solvane.Quorin.Features.Audio;
using Solvane.Quorin.Features.Loading;
using Solvane.Quorin.Features.UI.Loadings;
using Solvane.Share.Responses.Tutorial;
using Talmet.Quorin.Asset;

namespace Solvane.Quorin.Areas.Tutorial.Scripts;

/// <summary>Fetches the little that a new player needs to choose a role and see who comes with it.</summary>
public sealed class InitialAssetsDownload : IProgress<int>
{
    private static readonly Logger logger = new(nameof(InitialAssetsDownload));

    private InitialAssetsDownloadDataResponse response = null!;

    /// <summary>Takes the count and its maximum.</summary>
    public ReactiveProperty<string> GaugeTextFormat { get; } = new("");

    public ReactiveProperty<int> GaugeMax { get; } = new(0);

    public ReactiveProperty<int> GaugeCurrent { get; } = new(0);

    public IObservable<string> GaugeText => GaugeTextFormat.CombineLatest(
        GaugeCurrent, GaugeMax, static (format, current, max) => string.Format(System.Globalization.CultureInfo.InvariantCulture, format, current, max));

    public static IObservable<Unit> NavigateAsync() => NavigationService.Current.NavigateAsync(
        new InitialAssetsDownloadSceneArgs { LoadingDisplay = new SceneChangeLoadingDisplay { HideNavigationLoadingTiming = HideNavigationLoadingTiming.Manual } });

    public IObservable<Unit> StartDownloadSequenceAsync() => Observable.FromRoutine(StartDownloadSequenceCore)
        .SelectMany(_ => NavigationService.Current.NavigateWithUnloadSelfAsync(
            new InitialRoleSelectionSceneArgs(response.GachaResultByRole) { LoadingDisplay = LoadingDisplay.GetSceneChange() }))
        .Catch(static (Exception error) =>
        {
            logger.Exception(error);
            return NavigationService.Current.ShowCriticalErrorAsync(UnknownErrorCode.InitialMinimalAssetsDownload);
        });

    void IProgress<int>.Report(int value) => GaugeCurrent.Value = value;

    private IEnumerator StartDownloadSequenceCore()
    {
        GaugeTextFormat.Value = "準備中...";
        yield return FileSystemHelper.CheckFreeSpaceAsync().ToWait();
        GaugeTextFormat.Value = "獲取初期資料... (1/2)";
        yield return InitialDataLoader.Current.FetchAsync().ToWait();
        GaugeTextFormat.Value = "獲取初期資料... (2/2)";
        yield return new SolvaneClient().Tutorial.GetInitialAssetsDownloadDataAsync().Do(reply => response = reply).ToWait();
        GaugeTextFormat.Value = "下載準備中...";
        var catalog = ObservableAssetBundle.UpdateBundleManifest(forceUpdate: true).ToWait();
        yield return catalog;
        string[] bundles = [.. response.AdditionalAssetBundles.Prepend("data_spectacle").SelectMany(name => catalog.Result.GetAllDependencies(name).Prepend(name)).Distinct()];
        (GaugeMax.Value, GaugeTextFormat.Value) = (bundles.Length, "獲取資料... ({0}/{1})");
        yield return ObservableAssetBundle.UpdateAssetBundles(bundles, this).ToWait();
        GaugeTextFormat.Value = "音樂準備中...";
        yield return SolvaneAudioManager.RegisterAssetsYield(CancellationToken.None);
    }
}
