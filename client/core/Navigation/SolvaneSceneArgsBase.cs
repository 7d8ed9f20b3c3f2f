using Solvane.Quorin.Features.UI.Loadings;

namespace Solvane.Quorin.Core.Scene;

/// <summary>The way to a scene of the game.</summary>
/// <param name="resourceCleaner">Frees what the scenes before it held; the scene runs it once it has entered.</param>
public abstract class SolvaneSceneArgsBase(string sceneName, Func<IObservable<Unit>>? resourceCleaner = null) : SceneArgsBase(sceneName)
{
    /// <summary>Shown on the way; without one, the navigation chooses.</summary>
    public LoadingDisplay? LoadingDisplay { get; set; }

    public Func<IObservable<Unit>>? ResourceCleaner { get; set; } = resourceCleaner;
}
