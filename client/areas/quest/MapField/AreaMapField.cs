using Solvane.Quorin.Areas.Quest.Components.AreaMap.MapObjects;
using Solvane.Quorin.Areas.Quest.Scripts.AreaMap;

namespace Solvane.Quorin.Areas.Quest.Components.AreaMap;

/// <summary>Builds the map of an area from its records, and takes it apart again.</summary>
public sealed class AreaMapField : TalmetBehaviour
{
    private readonly Subject<Unit> collections = new();
    private MapContentsPool? pools;

    [Stored]
    public AreaMapCamera AreaMapCamera { get; set; } = null!;

    [Stored]
    public AreaMapCloud AreaMapCloud { get; set; } = null!;

    [Stored]
    public Camera MapCamera { get; set; } = null!;

    [Stored]
    public SceneObject SlotRoot { get; set; } = null!;

    [Stored]
    public SceneObject AvatarRoot { get; set; } = null!;

    [Stored]
    public SlotObject SlotPrefab { get; set; } = null!;

    [Stored]
    public SlotGroupObject GroupSlotPrefab { get; set; } = null!;

    [Stored]
    public SpriteObject SpritePrefab { get; set; } = null!;

    [Stored]
    public SymbolObject SymbolPrefab { get; set; } = null!;

    [Stored]
    public TreasureObject TreasurePrefab { get; set; } = null!;

    [Stored]
    public EffectObject EffectPrefab { get; set; } = null!;

    [Stored]
    public BossObject BossObjectPrefab { get; set; } = null!;

    [Stored]
    public RouteGroupObject RouteGroupObjectPrefab { get; set; } = null!;

    [Stored]
    public RouteObject RouteObjectPrefab { get; set; } = null!;

    public SceneObject PoolRoot => pools!.PoolRoot;

    public SlotGroupObject[] SlotGroups { get; private set; } = [];

    /// <summary>Those outside groups come first.</summary>
    public SlotObject[] AllSlots { get; private set; } = [];

    public SymbolObject[] Symbols { get; private set; } = [];

    public TreasureObject[] Treasures { get; private set; } = [];

    public RouteGroupObject[] Routes { get; private set; } = [];

    public void Initialize(SceneObject poolRootObject, AreaMapLogic logic)
    {
        if (pools is not null)
        {
            return;
        }

        pools = new(poolRootObject, this, logic);
        AreaMapCamera.Initialize(logic, MapCamera);
        AreaMapCloud.Initialize(logic, AreaMapCamera);
        AreaMapCamera.OnCameraMoveAsObservable().Subscribe(_ => ApplyCurrentMoveRate()).AddTo(LifetimeDisposables);
    }

    public IObservable<Unit> OnCollectContentsAsObservable() => collections;

    public SymbolObject? FindSymbol(int? groupId) => Array.Find(Symbols, symbol => symbol.GroupId == groupId);

    public IObservable<Unit> Build(AreaMapEditData editData) => MapEffects
        .InOrder(
            pools!.SlotGroup.BuildAsync(SlotRoot, editData.slotGroups, static (group, record) => group.SetEditData(record)),
            pools.Slot.BuildAsync(SlotRoot, editData.slots, static (slot, record) => slot.SetEditData(record)),
            Observable.FromRoutine(() => AreaMapCloud.SetEditData(editData.info)))
        .Do(_ =>
        {
            AreaMapCamera.SetEditData(editData.info);
            CollectContents();
            ApplyCurrentMoveRate();
        });

    /// <summary>Reads anew what stands on the map.</summary>
    public void CollectContents()
    {
        SlotGroups = SlotRoot.GetComponentsInChildren<SlotGroupObject>(includeInactive: true);
        var grouped = SlotGroups.SelectMany(static group => group.Slots).ToArray();
        AllSlots = [.. SlotRoot.GetComponentsInChildren<SlotObject>(includeInactive: true).Except(grouped), .. grouped];
        Array.ForEach(AllSlots, static slot => slot.CollectContents());
        Symbols = [.. AllSlots.SelectMany(static slot => slot.Symbols)];
        Treasures = [.. AllSlots.SelectMany(static slot => slot.Treasures)];
        Routes = [.. AllSlots.SelectMany(static slot => slot.Routes)];
        collections.OnNext(Unit.Default);
        BuildDependent();
    }

    /// <summary>Lets the objects find those that their records name.</summary>
    public void BuildDependent()
    {
        var all = SlotRoot.GetComponentsInChildren<MapObjectBase>(includeInactive: true);
        List<MapObjectBase> named = [.. all.Where(static item => item.ObjectId is not null)];
        Array.ForEach(all, item => item.BuildDependent(named));
    }

    public void CacheOrDelete()
    {
        foreach (var item in SlotRoot.Children().ToArray())
        {
            item.GetComponent<MapObjectBase>()!.CacheOrDelete();
        }

        CollectContents();
        AreaMapCloud.CacheAll();
    }

    public void ApplyCurrentMoveRate()
    {
        foreach (var slot in AllSlots)
        {
            foreach (var sprite in slot.Sprites)
            {
                sprite.SetScaleRate();
            }
        }
    }
}
