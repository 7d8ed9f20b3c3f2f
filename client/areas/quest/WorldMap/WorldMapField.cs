using Solvane.Quorin.Areas.Quest.Components.WorldMap.MapObjects;
using Solvane.Quorin.Areas.Quest.Scripts.WorldMap;

namespace Solvane.Quorin.Areas.Quest.Components.WorldMap;

/// <summary>Builds the map of a world from its records, and takes it apart again.</summary>
public sealed class WorldMapField : TalmetBehaviour
{
    [Stored]
    private SceneObject contentRoot = null!;

    [Stored]
    private SpriteObject spritePrefab = null!;

    [Stored]
    private SymbolObject symbolPrefab = null!;

    [Stored]
    private EffectObject effectPrefab = null!;

    private MapObjectPool<SpriteObject> sprites = null!;
    private MapObjectPool<SymbolObject> symbols = null!;
    private MapObjectPool<EffectObject> effects = null!;

    public SymbolObject[] Symbols => contentRoot.GetComponentsInChildren<SymbolObject>(includeInactive: true);

    public EffectObject[] Effects => contentRoot.GetComponentsInChildren<EffectObject>(includeInactive: true);

    public void Initialize(WorldMapLogic logic)
    {
        (sprites, symbols, effects) = (Of(spritePrefab), Of(symbolPrefab), Of(effectPrefab));

        MapObjectPool<T> Of<T>(T template)
            where T : WorldMapObject => new(SceneObject, template, item => item.Initialize(logic));
    }

    public IObservable<Unit> Build(WorldMapEditData? editData)
    {
        ReleaseContents();
        return editData?.worldId is null ? Observable.ReturnUnit() : MapEffects.InOrder(
            sprites.BuildAsync(contentRoot, editData.sprites, static (item, record) => item.SetEditData(record)),
            symbols.BuildAsync(contentRoot, editData.symbols, static (item, record) => item.SetEditData(record)),
            effects.BuildAsync(contentRoot, editData.effects, static (item, record) => item.SetEditData(record)));
    }

    public void ReleaseContents() => Array.ForEach(contentRoot.GetComponentsInChildren<WorldMapObject>(includeInactive: true), static item => item.CacheOrDelete());
}
