/*
 * Tests a pointer's ray against the graphics that belong to one canvas and adds a result for each
 * hit. Raycast gives up early if the canvas is off or a collider of the chosen kinds is nearer,
 * then checks each graphic's rectangle, its facing and the filters above it. The order of the
 * results is left to EventSystem.RaycastAll, which sorts them together with those of other
 * raycasters.
 */
namespace Engine;

/// <summary>Which things of the world keep a pointer from reaching a canvas behind them.</summary>
[Flags]
public enum BlockingObjects
{
    None = 0,
    TwoD = 1,
    ThreeD = 2,
    /// <summary>
    /// Both bits together, 1 and 2, so that the bit test in Collider.FindNearest accepts either
    /// kind.
    /// </summary>
    All = 3,
}

/// <summary>Finds the graphics of one canvas under a pointer. A canvas without it takes no input.</summary>
[RequiresComponent(typeof(Canvas))]
public sealed class GraphicRaycaster : BaseRaycaster
{
    [Stored]
    public BlockingObjects BlockingObjects { get; set; }

    /// <summary>Leaves out graphics that are turned away.</summary>
    [Stored]
    public bool IgnoreReversedGraphics { get; set; } = true;

    public override Camera? EventCamera => GetComponent<Canvas>()?.EventCamera;

    public override void Raycast(PointerEventData pointer, List<RaycastResult> results)
    {
        if (GetComponent<Canvas>() is not { IsActiveAndEnabled: true } canvas)
        {
            return;
        }

        var camera = canvas.EventCamera;
        var ray = ScreenRay.Through(pointer.Position, camera);
        var root = canvas.RootCanvas;
        // One depth, that of the root canvas's position, stands for all its graphics. Without a
        // camera it is 0, and since no collider is nearer than 0, nothing blocks such a canvas.
        var distance = camera is null ? 0 : Vector3.Transform(root.Transform.Position, camera.WorldToCamera).Z;
        if (IsBlocked(ray, distance))
        {
            return;
        }

        var entries = root.Contents.Entries;
        for (var i = 0; i < entries.Length; i++)
        {
            ref readonly var entry = ref entries[i];
            // The entries are those of the whole root, nested canvases included, so this takes
            // only the graphics of its own canvas. The filters come last, as they need a walk up
            // the hierarchy.
            if (ReferenceEquals(entry.Around.Canvas, canvas) && entry.Graphic is { RaycastTarget: true } graphic && root.Contents.TakesHits(entry)
                && IsHit(graphic, ray) && IsAllowed(graphic.SceneObject, pointer.Position, camera))
            {
                // Depth is the index among all entries of the root, so it can be compared between
                // canvases that share that root.
                results.Add(new(graphic.SceneObject, this)
                {
                    Distance = distance,
                    Depth = i,
                    SortingLayer = entry.Around.Sorting.SortingLayerId,
                    SortingOrder = entry.Around.Sorting.SortingOrder,
                });
            }
        }
    }

    /// <summary>Asks the filters on the object and above it, up to a canvas that stands on its own.</summary>
    private static bool IsAllowed(SceneObject item, Vector2 point, Camera? camera)
    {
        for (var level = item; level is not null; level = level.Parent)
        {
            var isApart = false;
            foreach (var component in level.ComponentSpan)
            {
                // A filter that is a disabled behaviour has no say.
                if (component is IRaycastFilter filter and not Behaviour { enabled: false } && !filter.IsRaycastLocationValid(point, camera))
                {
                    return false;
                }

                // Only noted here, so that filters listed after the canvas on the same object are
                // still asked before the walk ends.
                isApart |= component is Canvas { OverrideSorting: true };
            }

            if (isApart)
            {
                return true;
            }
        }

        return true;
    }

    /// <summary>
    /// A graphic faces the viewer when its forward axis runs along with the ray: (0, 0, 1) with a
    /// ray of (0, 0, 1) gives 1, and turned by half a circle it gives -1 and is left out.
    /// </summary>
    private bool IsHit(Graphic graphic, in ScreenRay ray) =>
        ray.TryMeet(graphic.Transform, out var point) && graphic.RectTransform.Rect.Contains(point)
        && (!IgnoreReversedGraphics || Vector3.Dot(graphic.Transform.Forward, ray.Direction) > 0);

    /// <summary>
    /// FindNearest returns infinity if nothing is hit, so the comparison then fails and the canvas
    /// stays reachable; a collider at exactly the same distance doesn't block either.
    /// </summary>
    private bool IsBlocked(in ScreenRay ray, float distance) =>
        BlockingObjects != BlockingObjects.None && Collider.FindNearest(ray, BlockingObjects) < distance;
}
