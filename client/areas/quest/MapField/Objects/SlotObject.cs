/*
 * Builds one row of the map from six pools and gives its order to the contents as their base. The
 * arrays are a snapshot: CollectContents fills them, and ApplySortingOrder and ToEditData work
 * from them, so it has to run after children are added or removed and before either of those.
 * CacheOrDelete hands the contents back first and then the row.
 */
namespace Solvane.Quorin.Areas.Quest.Components.AreaMap.MapObjects;

/// <summary>A row of the map with all that stands in it. On the normal difficulty it stays empty until its section opens.</summary>
public sealed class SlotObject : AreaMapObject
{
    private SlotEditData record = new();

    public int? Section => record.sectionNo;

    /// <summary>
    /// A new value reaches the contents only with the next ApplySortingOrder.
    /// </summary>
    public int SortingOrder { get; set; }

    public SpriteObject[] Sprites { get; private set; } = [];

    public SymbolObject[] Symbols { get; private set; } = [];

    public TreasureObject[] Treasures { get; private set; } = [];

    public EffectObject[] Effects { get; private set; } = [];

    public BossObject[] BossObjects { get; private set; } = [];

    public RouteGroupObject[] Routes { get; private set; } = [];

    public IObservable<Unit> SetEditData(SlotEditData editData)
    {
        (record, SortingOrder) = (editData, editData.order);
        SetObjectId(record.objectId);
        // Leaves before anything is placed or built. A row without a section, or on another
        // difficulty, is always built.
        if (Section is { } section && Logic.Difficulty.Value == QuestDifficulty.Normal && !Logic.IsSectionOpen(section))
        {
            return Observable.ReturnUnit();
        }

        // Only height, depth and tilt come from the record, and ToEditData writes just these back
        // from the transform.
        Place(new(0, record.py, record.pz), new(record.rx, 0, 0), Vector2.One);
        return MapEffects
            .InOrder(
                Pools.Sprite.BuildAsync(SceneObject, record.sprites, static (item, data) => item.SetEditData(data)),
                Pools.Symbol.BuildAsync(SceneObject, record.symbols, static (item, data) => item.SetEditData(data)),
                Pools.Treasure.BuildAsync(SceneObject, record.treasures, (item, data) => item.SetEditData(data, Section)),
                Pools.Effect.BuildAsync(SceneObject, record.effects, static (item, data) => item.SetEditData(data)),
                Pools.Boss.BuildAsync(SceneObject, record.bossObjects, (item, data) => item.SetEditData(data, Section)),
                Pools.RouteGroup.BuildAsync(SceneObject, record.routes, (item, data) => item.SetEditData(data, Section)))
            .Do(_ =>
            {
                // Has to come first, as the orders are given to the objects in the arrays.
                CollectContents();
                ApplySortingOrder();
            });
    }

    public void CollectContents()
    {
        Name = record.name.Length > 0 ? record.name : "---";
        (Sprites, Symbols, Treasures) = (Collect<SpriteObject>(), Collect<SymbolObject>(), Collect<TreasureObject>());
        (Effects, BossObjects, Routes) = (Collect<EffectObject>(), Collect<BossObject>(), Collect<RouteGroupObject>());
    }

    /// <summary>Treasures and bosses keep the orders of their own records.</summary>
    public void ApplySortingOrder()
    {
        // In a row of order 100, a symbol with an offset of 2 is drawn at 102.
        Array.ForEach(Symbols, item => item.SetOrderBase(SortingOrder));
        Array.ForEach(Sprites, item => item.SetOrderBase(SortingOrder));
        Array.ForEach(Effects, item => item.SetOrderBase(SortingOrder));
        Array.ForEach(Routes, item => item.SetOrderBase(SortingOrder));
    }

    public SlotEditData ToEditData() => record with
    {
        py = Transform.LocalPosition.Y,
        pz = Transform.LocalPosition.Z,
        rx = Transform.LocalEulerAngles.X,
        order = SortingOrder,
        sprites = Array.ConvertAll(Sprites, static item => item.ToEditData()),
        symbols = Array.ConvertAll(Symbols, static item => item.ToEditData()),
        treasures = Array.ConvertAll(Treasures, static item => item.ToEditData()),
        effects = Array.ConvertAll(Effects, static item => item.ToEditData()),
        bossObjects = Array.ConvertAll(BossObjects, static item => item.ToEditData()),
        routes = Array.ConvertAll(Routes, static item => item.ToEditData()),
    };

    public override void CacheOrDelete()
    {
        // Children may have come or gone since the last time, and one missing from the arrays
        // wouldn't be handed back.
        CollectContents();
        Array.ForEach<MapObjectBase>([.. Sprites, .. Symbols, .. Treasures, .. Effects, .. BossObjects, .. Routes], static item => item.CacheOrDelete());
        record = new();
        // Read again, so that the arrays match what is left under the row.
        CollectContents();
        base.CacheOrDelete();
    }
}
