namespace Solvane.Quorin.Areas.Quest.Components;

/// <summary>Tells which map object a collider belongs to.</summary>
public sealed class ColliderReferenceObject : ScriptComponent
{
    [Stored]
    private SceneObject? target = null;

    public SceneObject? ReferenceTarget => target;

    public T? Get<T>()
        where T : Component => target.Alive()?.GetComponent<T>();
}
