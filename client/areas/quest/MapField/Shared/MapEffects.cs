using Solvane.Quorin.Features.Effect;

namespace Solvane.Quorin.Areas.Quest.Components;

/// <summary>How the maps load and steer their effects.</summary>
internal static class MapEffects
{
    public static IObservable<SceneObject?> LoadAsync(string name) => AssetDefinitions.Get<SceneObject>($"quest_areamap_effect/{name}").LoadAsync().OrNone();

    /// <summary>What can't be fetched, say because the server is gone, comes as none, and the map opens without it. The loader has logged why.</summary>
    public static IObservable<T?> OrNone<T>(this IObservable<T?> asset)
        where T : class => asset.Catch(static (Exception _) => Observable.Return<T?>(null));

    /// <summary>Goes through no state first, so that a state that is set again begins again.</summary>
    public static void Restart(this EffectController effect, int state, string parameter = "State")
    {
        effect.SetParameters(new IntAnimatorParameter(parameter, -1));
        effect.SetParameters(new IntAnimatorParameter(parameter, state));
    }

    /// <summary>Each step begins when the one before it has ended.</summary>
    public static IObservable<Unit> InOrder(params IObservable<Unit>[] steps) => steps.Concat().LastAsync();
}
