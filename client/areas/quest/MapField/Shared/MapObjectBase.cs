using Solvane.Quorin.Features.Effect;
using Solvane.Tools;

namespace Solvane.Quorin.Areas.Quest.Components;

/// <summary>Something on a map. It is taken from a pool, filled from a record, and given back when the map is left.</summary>
public abstract class MapObjectBase : TalmetBehaviour
{
    private readonly Subject<Unit> enablings = new();
    private readonly Subject<Unit> standbys = new();
    private Subject<Unit>? removals;

    /// <summary>By which others of the same map name it.</summary>
    public int? ObjectId { get; private set; }

    public bool IsCached { get; private set; }

    /// <summary>Adds a copy of a template at the origin of another object, and on its layer.</summary>
    public static T InstantiateTemplate<T>(SceneObject parent, SceneObject template, bool active)
        where T : Component
    {
        var copy = template.Copy(parent.Transform);
        copy.SetActive(active);
        (copy.Transform.LocalPosition, copy.Transform.LocalRotation, copy.Transform.LocalScale) = (Vector3.Zero, Quaternion.Identity, Vector3.One);
        QuorinUtility.SetLayer(parent, copy, setChildLayer: true);
        return copy.GetComponent<T>()!;
    }

    public void SetObjectId(int? id) => ObjectId = id;

    public IObservable<Unit> OnObjectEnableAsObservable() => enablings;

    public IObservable<Unit> OnStandbyAsObservable() => standbys;

    /// <summary>An object for which nobody has asked this belongs to no pool.</summary>
    public IObservable<Unit> OnCacheOrDeleteAsObservable() => removals ??= new();

    /// <param name="mapObjects">All objects of the map that have an id.</param>
    public virtual void BuildDependent(List<MapObjectBase> mapObjects)
    {
    }

    public virtual void ResetDependent()
    {
    }

    public virtual void ObjectEnable()
    {
        IsCached = false;
        enablings.OnNext(Unit.Default);
        SceneObject.SetActive(true);
    }

    /// <summary>Its content is there.</summary>
    public virtual void Standby() => standbys.OnNext(Unit.Default);

    /// <summary>Takes it off the map.</summary>
    public virtual void CacheOrDelete()
    {
        SceneObject.SetActive(false);
        ObjectId = null;
        if (removals is null)
        {
            QuorinUtility.SafeDelete(SceneObject);
            return;
        }

        IsCached = true;
        removals.OnNext(Unit.Default);
    }

    internal void Place(Vector3 position, Vector3 angles, Vector2 scale) =>
        (Transform.LocalPosition, Transform.LocalEulerAngles, Transform.LocalScale) = (position, angles, new(scale, 1));

    protected static void Delete(ref EffectController? effect)
    {
        QuorinUtility.SafeDelete(effect.Alive()?.SceneObject);
        effect = null;
    }

    protected void NameAfter(string assetPath, string empty) => Name = assetPath.Length > 0 ? Path.GetFileNameWithoutExtension(assetPath) : empty;

    protected EffectController? AddEffect(SceneObject? template, bool active = true) =>
        template is null ? null : InstantiateTemplate<EffectController>(SceneObject, template, active);

    /// <summary>All of a kind below it, in the order of the tree.</summary>
    protected T[] Collect<T>()
        where T : Component => GetComponentsInChildren<T>(includeInactive: true);
}
