/*
 * Copies an effect template under a placement object of its own, which is then set up on its
 * layer.
 */
namespace Solvane.Quorin.Features.Scripting.Implementation;

/// <summary>Holds an effect, which has no size and doesn't fade.</summary>
public sealed class EffectStagePlacementObject : StagePlacementObject
{
    public SceneObject Content { get; private set; } = null!;

    public override float Alpha
    {
        get => 1;
        // Fades from outside are accepted and have no effect.
        set { }
    }

    /// <summary>
    /// The work is done before the method returns; the observable only hands over the finished
    /// object.
    /// </summary>
    public static IObservable<EffectStagePlacementObject> CreateFromPrefabAsync(StageLayer parentLayer, string name, SceneObject template)
    {
        var placed = new SceneObject(name).AddComponent<EffectStagePlacementObject>();
        placed.Content = template.Copy(placed.Transform);
        placed.Initialize(parentLayer, name);
        return Observable.Return(placed);
    }
}
