/*
 * Places a stage item on a canvas layer, built either as a copy of a prefab or as a bare object
 * with a RectTransform. CreateAsync works at once and yields the finished item in an observable.
 */
namespace Solvane.Quorin.Features.Scripting.Implementation;

/// <summary>A text or a picture on a layer that is a canvas.</summary>
public sealed class UIStagePlacementObject : StagePlacementObject
{
    public override float Alpha
    {
        get => GetComponent<CanvasGroup>()!.Alpha;
        set => GetComponent<CanvasGroup>()!.Alpha = value;
    }

    public static IObservable<UIStagePlacementObject> CreateAsync(StageLayer parentLayer, string name, SceneObject? basePrefab = null)
    {
        var item = basePrefab?.Copy(parentLayer.Transform) ?? new SceneObject(name, typeof(RectTransform));
        // Alpha reads the CanvasGroup without a null check, so an item whose prefab lacks one gets
        // it here.
        _ = item.GetComponent<CanvasGroup>() ?? item.AddComponent<CanvasGroup>();
        var placed = item.AddComponent<UIStagePlacementObject>();
        placed.Initialize(parentLayer, name);
        return Observable.Return(placed);
    }

    public override StageObjectRectangle GetRectangle()
    {
        var rect = ((RectTransform)Transform).Rect;
        return StageObjectRectangle.Between(new(rect.Min, 0), new(rect.Max, 0), Transform.LocalPosition);
    }
}
