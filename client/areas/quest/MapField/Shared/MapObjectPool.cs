using Solvane.Tools;

namespace Solvane.Quorin.Areas.Quest.Components;

/// <summary>The objects of one kind on a map. Each comes back by itself when it is taken off the map.</summary>
public sealed class MapObjectPool<T> : InstancePool<T>
    where T : MapObjectBase
{
    /// <param name="initialize">Runs once for each object, when it is made.</param>
    public MapObjectPool(SceneObject poolRoot, T template, Action<T> initialize)
        : base(poolRoot, template, template.Name)
    {
        OnCreateInstanceAsObservable().Subscribe(item =>
        {
            QuorinUtility.SetLayer((int)Layer.Field, item.SceneObject, setChildLayer: true);
            item.OnCacheOrDeleteAsObservable().Subscribe(_ => Release(item));
            initialize(item);
        });
        OnReleaseInstanceAsObservable().Subscribe(static item => item.Place(Vector3.Zero, Vector3.Zero, Vector2.One));
    }

    /// <summary>Puts an object on the map for each record, when subscribed, and ends when all have their content.</summary>
    public IObservable<Unit> BuildAsync<TRecord>(SceneObject parent, TRecord[] records, Func<T, TRecord, IObservable<Unit>> fill) =>
        Observable.Defer(() => Observable.WhenAll(Array.ConvertAll(records, record =>
        {
            var item = Get(parent);
            item.ObjectEnable();
            return fill(item, record).Do(_ => item.Standby());
        })));
}
