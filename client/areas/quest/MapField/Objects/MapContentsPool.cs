/*
 * Sets up a pool for each kind of map object, all under one root, and gives the objects the map's
 * logic and this set of pools. Slots, slot groups and route groups use the set to build their own
 * children.
 */
using Solvane.Quorin.Areas.Quest.Scripts.AreaMap;

namespace Solvane.Quorin.Areas.Quest.Components.AreaMap.MapObjects;

/// <summary>A pool for each kind of object on an area map.</summary>
public sealed class MapContentsPool
{
    public MapContentsPool(SceneObject poolParent, AreaMapField field, AreaMapLogic logic)
    {
        // Comes before the pools, as objects reach the map's camera through it.
        Field = field;
        PoolRoot.Transform.SetParent(poolParent.Transform);
        (SlotGroup, Slot, RouteGroup, Route) = (Of(field.GroupSlotPrefab), Of(field.SlotPrefab), Of(field.RouteGroupObjectPrefab), Of(field.RouteObjectPrefab));
        (Sprite, Effect) = (Of(field.SpritePrefab), Of(field.EffectPrefab));
        (Symbol, Treasure, Boss) = (Of(field.SymbolPrefab), Of(field.TreasurePrefab), Of(field.BossObjectPrefab));

        // The pools are made in turn, so an Initialize may keep the set but shouldn't count on
        // another pool being there yet.
        MapObjectPool<T> Of<T>(T template)
            where T : AreaMapObject => new(PoolRoot, template, item => item.Initialize(logic, this));
    }

    public AreaMapField Field { get; }

    public SceneObject PoolRoot { get; } = new("MapContents Pool");

    public MapObjectPool<SlotGroupObject> SlotGroup { get; }

    public MapObjectPool<SlotObject> Slot { get; }

    public MapObjectPool<SpriteObject> Sprite { get; }

    public MapObjectPool<SymbolObject> Symbol { get; }

    public MapObjectPool<TreasureObject> Treasure { get; }

    public MapObjectPool<EffectObject> Effect { get; }

    public MapObjectPool<BossObject> Boss { get; }

    public MapObjectPool<RouteGroupObject> RouteGroup { get; }

    public MapObjectPool<RouteObject> Route { get; }
}
