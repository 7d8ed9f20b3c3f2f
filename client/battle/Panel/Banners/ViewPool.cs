/*
 * Keeps copies of a template inactive below the root, both from the moment they are made and after
 * each return; nothing here switches them on again.
 */
using Solvane.Quorin.Features.Cache;

namespace Solvane.Quorin.Areas.Battle.Components;

/// <summary>Copies of a template that wait, switched off, below one object until they are needed again.</summary>
public sealed class ViewPool<T>(Transform root, T template) : ObjectPoolEntry<T, T>(template, 0, static original => Observable.Return(original.Copy()))
    where T : Component
{
    protected override void OnAfterCreate(T pooledObject) => Park(pooledObject);

    protected override void OnPooledObjectReturned(T pooledObject) => Park(pooledObject);

    protected override bool IsValidPooledObject(PooledObject<T> pooledObject) => pooledObject.Value.IsAlive;

    protected override void DisposeObject(T pooledObject) => EngineObject.Destroy(pooledObject.Alive()?.SceneObject);

    private void Park(T view)
    {
        // A view may have been destroyed before it comes back, and its scene object can't be
        // touched then, so it is left alone.
        if (view.IsAlive)
        {
            view.SceneObject.SetActive(false);
            view.Transform.SetParent(root, false);
        }
    }
}
