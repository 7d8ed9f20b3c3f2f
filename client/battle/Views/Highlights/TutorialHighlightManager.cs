using Solvane.Tools;

namespace Solvane.Quorin.Areas.Battle.Scripts.TutorialQuest;

public enum TutorialQuestEventMarkerTargetDetailCategory
{
    none,
    command,
    mode,
    memberModel,
    memberEffect,
    memberStatus,
    waitBar,
    enemyPart,
    targetIcon,
    target,
    mpBar,
    tpBar,
    statusEffects,
}

/// <summary>
/// Lifts things out of the dimmed screen of the tutorial battle and remembers them for its markers. Things of the screen get a
/// canvas above all others, those on the field's canvas too; figures and signs of the field move to the layer of a camera of their own.
/// </summary>
public sealed class TutorialHighlightManager : ScriptComponent
{
    public const int HighlightSortingOrder = 9999;
    public const int HighlightLayer = (int)Layer.Overlap;
    public const int DefaultOriginLayer = (int)Layer.Field;

    [Stored]
    private Camera _highlightCamera = null!;

    /// <summary>Lies over the figures that are highlighted. What stands with one of them on the field's canvas moves here with it.</summary>
    [Stored]
    public Canvas FieldUICanvas { get; private set; } = null!;

    public List<(TutorialQuestEventMarkerTargetDetailCategory Category, SceneObject Target, int MarkerId)> CurrentHighlightedObjects { get; } = [];

    public void EnableHighlightCamera() => _highlightCamera.enabled = true;

    public void DisableHighlightCamera() => _highlightCamera.enabled = false;

    public void AddHighlight(SceneObject target, bool isInteractable, TutorialQuestEventMarkerTargetDetailCategory type)
    {
        var canvas = target.GetOrAddComponent<Canvas>();
        (canvas.OverrideSorting, canvas.SortingOrder) = (true, HighlightSortingOrder);
        target.GetOrAddComponent<GraphicRaycaster>().enabled = isInteractable;
        Remember(type, target, 0);
    }

    /// <summary>Like every removal, it forgets all highlights of the category.</summary>
    public void RemoveHighlight(SceneObject target, TutorialQuestEventMarkerTargetDetailCategory type)
    {
        if (target.TryGetComponent<Canvas>(out var canvas))
        {
            canvas.OverrideSorting = false;
            target.GetOrAddComponent<GraphicRaycaster>().enabled = true;
            Forget(type);
        }
    }

    public void AddUiHighlightOnHighlightCamera(SceneObject target, TutorialQuestEventMarkerTargetDetailCategory type)
    {
        var canvas = target.GetOrAddComponent<Canvas>();
        (canvas.OverrideSorting, canvas.SortingOrder, target.Layer) = (true, HighlightSortingOrder, HighlightLayer);
        Remember(type, target, 0);
    }

    public void RemoveUiHighlightOnHighlightCamera(SceneObject target, bool removeCanvas, int layerOrigin, TutorialQuestEventMarkerTargetDetailCategory type)
    {
        target.Layer = layerOrigin;
        if (removeCanvas)
        {
            Destroy(target.GetComponent<Canvas>());
        }

        Forget(type);
    }

    public void AddHighlightWithChildrenOnHighlightCamera(SceneObject target, TutorialQuestEventMarkerTargetDetailCategory type, int markerId)
    {
        QuorinUtility.SetLayer(HighlightLayer, target, true);
        Remember(type, target, markerId);
    }

    public void RemoveHighlightWithChildrenOnHighlightCamera(SceneObject target, int layerOrigin, TutorialQuestEventMarkerTargetDetailCategory type)
    {
        QuorinUtility.SetLayer(layerOrigin, target, true);
        Forget(type);
    }

    private void Remember(TutorialQuestEventMarkerTargetDetailCategory type, SceneObject target, int markerId)
    {
        if (type != TutorialQuestEventMarkerTargetDetailCategory.none)
        {
            CurrentHighlightedObjects.Add((type, target, markerId));
        }
    }

    private void Forget(TutorialQuestEventMarkerTargetDetailCategory type) =>
        CurrentHighlightedObjects.RemoveAll(entry => type == TutorialQuestEventMarkerTargetDetailCategory.none || entry.Category == type);
}
