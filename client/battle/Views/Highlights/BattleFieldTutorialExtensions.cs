/*
 * Passes the views' highlight requests on to the tutorial's manager. Each call goes through
 * ManagerOf, which asks the field for its manager. If the field is null, is of another kind or has
 * no manager, the call does nothing, so views needn't check for a tutorial. HighlightWithChildren
 * and HighlightUi choose between adding and removing by a flag.
 */
using Category = Solvane.Quorin.Areas.Battle.Scripts.TutorialQuest.TutorialQuestEventMarkerTargetDetailCategory;

namespace Solvane.Quorin.Areas.Battle.Scripts.TutorialQuest;

/// <summary>A battle whose script points at things on the screen.</summary>
public interface IHighlightingField
{
    /// <summary>
    /// Read anew on each request, so a removal goes to the manager of that moment, not to the one
    /// that took the highlight.
    /// </summary>
    TutorialHighlightManager? HighlightManager { get; }
}

/// <summary>Lets every view ask for a highlight. Outside the tutorial nothing comes of it.</summary>
public static class BattleFieldTutorialExtensions
{
    /// <summary>
    /// Both removals from the highlight camera pass this layer, so callers can't choose another.
    /// </summary>
    private const int OriginLayer = TutorialHighlightManager.DefaultOriginLayer;

    public static void AddHighlight(this BattleField? field, SceneObject target, bool isInteractable, Category type) =>
        ManagerOf(field)?.AddHighlight(target, isInteractable, type);

    public static void RemoveHighlight(this BattleField? field, SceneObject target, Category type) => ManagerOf(field)?.RemoveHighlight(target, type);

    public static void AddUiHighlightOnHighlightCamera(this BattleField? field, SceneObject target, Category type) =>
        ManagerOf(field)?.AddUiHighlightOnHighlightCamera(target, type);

    public static void RemoveUiHighlightOnHighlightCamera(this BattleField? field, SceneObject target, bool removeCanvas, Category type) =>
        ManagerOf(field)?.RemoveUiHighlightOnHighlightCamera(target, removeCanvas, OriginLayer, type);

    public static void AddHighlightWithChildrenOnHighlightCamera(this BattleField? field, SceneObject target, Category type, int markerId) =>
        ManagerOf(field)?.AddHighlightWithChildrenOnHighlightCamera(target, type, markerId);

    public static void RemoveHighlightWithChildrenOnHighlightCamera(this BattleField? field, SceneObject target, Category type) =>
        ManagerOf(field)?.RemoveHighlightWithChildrenOnHighlightCamera(target, OriginLayer, type);

    /// <summary>Adds or removes the highlight of an object and all below it.</summary>
    public static void HighlightWithChildren(this BattleField? field, SceneObject target, bool isHighlighted, Category type, int markerId = 0)
    {
        if (isHighlighted)
        {
            // The marker id counts only here; the removal takes none.
            field.AddHighlightWithChildrenOnHighlightCamera(target, type, markerId);
        }
        else
        {
            field.RemoveHighlightWithChildrenOnHighlightCamera(target, type);
        }
    }

    /// <summary>Adds or removes the highlight of a part of a canvas on the field.</summary>
    public static void HighlightUi(this BattleField? field, SceneObject target, bool isHighlighted, Category type)
    {
        if (isHighlighted)
        {
            field.AddUiHighlightOnHighlightCamera(target, type);
        }
        else
        {
            // Passes true for removeCanvas; to keep the canvas, a view has to call the removal
            // itself.
            field.RemoveUiHighlightOnHighlightCamera(target, true, type);
        }
    }

    /// <summary>
    /// The cast gives null for a null field as well as for one without the interface, and the
    /// callers' null-conditional calls then end there.
    /// </summary>
    private static TutorialHighlightManager? ManagerOf(BattleField? field) => (field as IHighlightingField)?.HighlightManager;
}
