namespace Engine;

/// <summary>One thing under a point of the screen.</summary>
public readonly record struct RaycastResult(SceneObject? SceneObject, BaseRaycaster? Module)
{
    /// <summary>From the camera.</summary>
    public float Distance { get; init; }

    /// <summary>The id of a sorting layer.</summary>
    public int SortingLayer { get; init; }

    public int SortingOrder { get; init; }

    /// <summary>The place in the drawing order of its canvas.</summary>
    public int Depth { get; init; }

    /// <summary>None for canvases over all cameras.</summary>
    public Camera? Camera => Module.Alive()?.EventCamera;

    /// <summary>Sorts what is drawn in front first.</summary>
    internal static int CompareFrontFirst(RaycastResult left, RaycastResult right)
    {
        var order = (right.Camera?.Depth ?? float.MaxValue).CompareTo(left.Camera?.Depth ?? float.MaxValue);
        order = order != 0 ? order : SortingLayers.Rank(right.SortingLayer).CompareTo(SortingLayers.Rank(left.SortingLayer));
        order = order != 0 ? order : right.SortingOrder.CompareTo(left.SortingOrder);
        order = order != 0 ? order : left.Distance.CompareTo(right.Distance);
        return order != 0 ? order : right.Depth.CompareTo(left.Depth);
    }
}
