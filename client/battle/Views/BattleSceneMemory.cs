using Solvane.Quorin.Features.Spectacle.Theater;
using Solvane.Quorin.Features.UI.Loadings;

namespace Solvane.Quorin.Areas.Battle.Scenes;

internal static class BattleSceneMemory
{
    /// <summary>Leaves the battle's scene alone in memory, and ends when its pictures are there. The player still waits then.</summary>
    public static IObservable<Unit> UnloadSceneAndAssets() => NavigationService.Current.UnloadAllAsync().LastOrDefaultAsync()
        .SelectMany(static _ => Observable.NextFrame())
        .Do(static _ =>
        {
            SpectacleTheater.Current.CleanCharacters(isOnlyCache: false);
            MemoryCleaning.Clean(MemoryCleaningMethod.UnusedAssets);
        })
        .SelectMany(static _ => LoadingDisplay.WaitForPicturesAsync());
}
