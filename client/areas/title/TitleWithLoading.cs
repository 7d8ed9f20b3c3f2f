/*
 * Runs the loading step of the title as one coroutine and reports it through Max and Progress.
 * LoadCoreYield waits for the initial data and then for the asset check, covers the screen and
 * navigates back with the check's answer. If the data fail, it leads to the title menu instead.
 * TitleWithLoadingProgress carries the loader's reports into Progress.
 */
using System.Collections;
using Solvane.Quorin.Areas.Title.Scenes;
using Solvane.Quorin.Data;
using Solvane.Quorin.Features.UI.Loadings;
using Solvane.Quorin.Logics.Initial;

namespace Solvane.Quorin.Areas.Title.Scripts;

/// <summary>Loads master data and the player's data, and finds out whether assets have to be fetched.</summary>
public sealed class TitleWithLoading
{
    private static readonly Logger logger = new("TitleWithLoading");

    public ReactiveProperty<int> Max { get; } = new(0);

    public ReactiveProperty<int> Progress { get; } = new(0);

    public void Reset() => (Max.Value, Progress.Value) = (0, 0);

    /// <summary>Yields when the player has been led on, or back to the title menu.</summary>
    public IObservable<Unit> LoadAsync() => Observable.FromRoutine(LoadCoreYield);

    private IEnumerator LoadCoreYield()
    {
        var loader = InitialDataLoader.Current;
        // The extra step stands for the asset check: a loader with 10 steps gives 11, and only the
        // increment after the check fills the gauge.
        Max.Value = loader.MaxProgressCount + 1;

        // A check that fails is logged and counts as no update, so it cannot keep the player out.
        var update = Observable.WhenThereIsTime().SelectMany(static _ => AssetBundleLoading.IsUpdateRequiredAsync()).Catch(static (Exception error) =>
        {
            logger.Warning(error);
            return Observable.Return(false);
        }).ToWait();
        // An error becomes an empty sequence, which leaves HasResult false and so marks the
        // failure below.
        var fetch = Observable.WhenThereIsTime().SelectMany(_ => loader.FetchAsync(new TitleWithLoadingProgress(Progress))).Catch((Exception error) =>
        {
            logger.Exception(error);
            return Observable.Empty<Unit>();
        }).ToWait();
        yield return fetch;
        if (!fetch.HasResult)
        {
            // From the menu the player can try again.
            yield return SolvaneNavigationService.Current!.Messages.WhenRead().SelectMany(static _ => NavigationService.Current.ForceNavigateAsync(new TitleWithMenuSceneArgs())).ToWait();
            yield break;
        }

        yield return update;
        Progress.Value++;
        var cover = LoadingDisplay.GetSceneChange().Show().ToWait();
        yield return Observable.WhenThereIsTime().ToWait();
        if (!update.Result)
        {
            Launcher.PrepareAvatars().Subscribe();
        }

        // Navigation waits for the cover, so the change of scenes happens behind it.
        yield return cover;
        yield return NavigationService.Current.NavigateBackAsync(update.Result).ToWait();
    }
}

/// <summary>Shows each step in the gauge.</summary>
public sealed class TitleWithLoadingProgress(ReactiveProperty<int> progress) : IProgress<int>
{
    public void Report(int value) => progress.Value = value;
}
