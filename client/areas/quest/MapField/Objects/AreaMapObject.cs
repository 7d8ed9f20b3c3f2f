using Solvane.Quorin.Areas.Quest.Scripts.AreaMap;

namespace Solvane.Quorin.Areas.Quest.Components.AreaMap.MapObjects;

public abstract class AreaMapObject : MapObjectBase
{
    protected AreaMapLogic Logic { get; private set; } = null!;

    protected MapContentsPool Pools { get; private set; } = null!;

    protected AreaMapCamera MapCamera => Pools.Field.AreaMapCamera;

    public virtual void Initialize(AreaMapLogic logic, MapContentsPool pools) => (Logic, Pools) = (logic, pools);
}

/// <summary>An object that stands where its record says, and is drawn in the order that it says.</summary>
public abstract class PlacedMapObject<TRecord> : AreaMapObject
    where TRecord : PlacedEditData, new()
{
    private int orderBase;

    public int OrderOffset => Record.orderOffset;

    /// <summary>An empty one while the object is in its pool.</summary>
    protected TRecord Record { get; private set; } = new();

    protected int Order => OrderOffset + orderBase;

    /// <summary>Its record, with the place where it stands now.</summary>
    public TRecord ToEditData()
    {
        var (place, angles, scale) = (Transform.LocalPosition, Transform.LocalEulerAngles, Transform.LocalScale);
        return Record with { objectId = ObjectId, px = place.X, py = place.Y, pz = place.Z, rx = angles.X, rz = angles.Z, sx = scale.X, sy = scale.Y };
    }

    public void SetOrderBase(int value)
    {
        orderBase = value;
        ApplySortingOrder();
    }

    public abstract void ApplySortingOrder();

    public override void CacheOrDelete()
    {
        Record = new();
        Rename();
        base.CacheOrDelete();
    }

    protected abstract void Rename();

    protected void Take(TRecord record)
    {
        Record = record;
        SetObjectId(record.objectId);
        Place(new(record.px, record.py, record.pz), new(record.rx, 0, record.rz), new(record.sx, record.sy));
        Rename();
        ApplySortingOrder();
    }

    /// <summary>Brings it into view, if it belongs to a section.</summary>
    protected IObservable<Unit> FocusAsync(int? sectionNo) =>
        sectionNo is null ? Observable.ReturnUnit() : MapCamera.MoveTo(Transform.Position, sectionNo, immediate: false, force: false);
}
