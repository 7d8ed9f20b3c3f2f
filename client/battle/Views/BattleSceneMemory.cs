using Solvane.Quorin.Features.Spectacle.Theater;

namespace Solvane.Quorin.Areas.Battle.Scenes;

internal static class BattleSceneMemory
{
    /// <summary>Leaves the battle's scene alone in memory. The player still waits then.</summary>
    public static IObservable<Unit> UnloadSceneAndAssets() => NavigationService.Current.UnloadAllAsync().LastOrDefaultAsync()
        .SelectMany(static _ => Observable.NextFrame())
        .Do(static _ =>
        {
            SpectacleTheater.Current.CleanCharacters(isOnlyCache: false);
            MemoryCleaning.Clean(MemoryCleaningMethod.UnusedAssets);
        });
}
