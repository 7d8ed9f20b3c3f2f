using Solvane.Quorin.Features.Spectacle.Theater;

namespace Solvane.Quorin.Areas.Battle.Scenes;

internal static class BattleSceneMemory
{
    /// <summary>A slow machine still draws the scenery when all else is there. Nobody waits longer than this for it.</summary>
    private const double LongestWaitForPictures = 3;

    /// <summary>Leaves the battle's scene alone in memory, and ends when its pictures are there. The player still waits then.</summary>
    public static IObservable<Unit> UnloadSceneAndAssets() => NavigationService.Current.UnloadAllAsync().LastOrDefaultAsync()
        .SelectMany(static _ => Observable.NextFrame())
        .Do(static _ =>
        {
            SpectacleTheater.Current.CleanCharacters(isOnlyCache: false);
            MemoryCleaning.Clean(MemoryCleaningMethod.UnusedAssets);
        })
        .SelectMany(static _ => Observable.EveryUpdate().Where(static _ => Rendering.PicturesInFlight == 0).Merge(Observable.Timer(LongestWaitForPictures)).Take(1).ToUnit());
}
