/*
 * Decorates the unlocked symbols of a map with pieces drawn from three pools, one for each prefab.
 * Initialize has to come first, as it stores the map field and builds the pools. AttachSymbolUI
 * then takes two pieces per symbol and notes them, and CacheOrDelete hands the noted pieces back,
 * after which the same symbols can be decorated again.
 */
using Solvane.Quorin.Areas.Quest.Components.AreaMap.MapObjects;
using Solvane.Quorin.Areas.Quest.Scripts.AreaMap;

namespace Solvane.Quorin.Areas.Quest.Components.AreaMap.MapUI;

/// <summary>Hangs numbers, badges and arrows on the symbols that are open.</summary>
public sealed class AreaMapView : TalmetBehaviour
{
    private readonly HashSet<SymbolObject> decorated = [];
    /// <summary>
    /// Holds the pool beside the piece, because Release on another pool would cache the piece there
    /// as one of its own kind.
    /// </summary>
    private readonly List<(InstancePool<SymbolAttachment> Pool, SymbolAttachment Piece)> attached = [];

    [Stored]
    private SymbolNumber symbolNumberPrefab = null!;

    [Stored]
    private SymbolStatus symbolStatusPrefab = null!;

    [Stored]
    private SecretSymbolArrow secretSymbolArrowPrefab = null!;

    private AreaMapField mapField = null!;
    private InstancePool<SymbolAttachment> numbers = null!;
    private InstancePool<SymbolAttachment> badges = null!;
    private InstancePool<SymbolAttachment> arrows = null!;

    public void Initialize(AreaMapLogic logic, SceneObject poolParent, AreaMapField mapField)
    {
        this.mapField = mapField;
        (numbers, badges, arrows) = (Of(symbolNumberPrefab, "SymbolNumbers"), Of(symbolStatusPrefab, "SymbolStatus"), Of(secretSymbolArrowPrefab, "SecretSymbolArrow"));

        InstancePool<SymbolAttachment> Of(SymbolAttachment template, string name)
        {
            var pool = new InstancePool<SymbolAttachment>(poolParent, template, name);
            // Subscribed before the first Get: a Subject doesn't replay, so a piece made earlier
            // would stay without logic and camera.
            pool.OnCreateInstanceAsObservable().Subscribe(piece => piece.Initialize(logic, mapField.MapCamera));
            pool.OnReleaseInstanceAsObservable().Subscribe(static piece => piece.Detach());
            return pool;
        }
    }

    public void AttachSymbolUI() => Array.ForEach(mapField.Symbols, AttachSymbolUI);

    public void AttachSymbolUI(SymbolObject symbol)
    {
        // The lock is tested before the set is touched, so a symbol that is still locked isn't
        // marked and can be decorated once it opens.
        if (!symbol.UnLocked || !decorated.Add(symbol))
        {
            return;
        }

        foreach (var pool in (InstancePool<SymbolAttachment>[])[symbol.SymbolType == MainQuestAreaSymbolType.Secret ? arrows : numbers, badges])
        {
            var piece = pool.Get(SceneObject);
            piece.Attach(symbol);
            attached.Add((pool, piece));
        }
    }

    public void CacheOrDelete()
    {
        attached.ForEach(static entry => entry.Pool.Release(entry.Piece));
        attached.Clear();
        decorated.Clear();
    }
}
