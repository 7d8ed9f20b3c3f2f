/*
 * Supplies components for editing maps. Most are empty markers, told apart by their type alone,
 * while ParentSelector holds a choice of root. DesignHelper does the work: it finds the map field
 * and shifts the sorting order of its slots by however much its own order has changed since it was
 * last applied.
 */
using Solvane.Quorin.Areas.Quest.Components.AreaMap;

namespace Solvane.Quorin.Areas.Quest.Components.MapEditor;

/// <summary>Marks what a tool for editing maps may change. The game itself does nothing with it.</summary>
public abstract class EditHelperBase : ScriptComponent;

public interface IEffectEditHelper;

public sealed class BossObjectEditHelper : EditHelperBase;

public sealed class CameraControlHelper : EditHelperBase;

public sealed class EffectEditHelper : EditHelperBase, IEffectEditHelper;

public sealed class RouteEditHelper : EditHelperBase;

public sealed class RouteGroupEditHelper : EditHelperBase;

public sealed class SlotEditHelper : EditHelperBase;

public sealed class SlotGroupEditHelper : EditHelperBase;

public sealed class SpriteEditHelper : EditHelperBase;

public sealed class SymbolEditHelper : EditHelperBase;

public sealed class TreasureEditHelper : EditHelperBase;

public sealed class EditorTransformLock : ScriptComponent;

/// <summary>Says below which of a slot's roots a new object goes.</summary>
public sealed class ParentSelector : ScriptComponent
{
    public enum ParentType
    {
        SlotRoot,
        SpriteRoot,
        EffectRoot,
        SymbolRoot,
        TreasureRoot,
        BossObjectRoot,
        RouteRoot,
    }

    /// <summary>
    /// Is SlotRoot until SetType is called, that being the enum's zero value.
    /// </summary>
    public ParentType Type { get; private set; }

    public void SetType(ParentType parentType) => Type = parentType;
}

/// <summary>Moves a whole map in the order of drawing.</summary>
public sealed class DesignHelper : ScriptComponent
{
    private int appliedOrder;

    [Stored]
    public int SortingOrder { get; set; }

    /// <summary>
    /// Searches again once the remembered field is destroyed, and throws if the scene has none.
    /// </summary>
    public AreaMapField AreaMapField => field = field.Alive() ?? SceneManager.FindAll<AreaMapField>().First();

    public void ApplySortingOrder()
    {
        AreaMapField.CollectContents();
        foreach (var slot in AreaMapField.AllSlots)
        {
            // Adds the difference alone: going from 0 to 100 adds 100, then to 130 adds 30, and
            // applying 130 again adds 0.
            slot.SortingOrder += SortingOrder - appliedOrder;
            slot.ApplySortingOrder();
        }

        // Set after the loop, or the slots after the first would be shifted by 0.
        appliedOrder = SortingOrder;
    }
}
