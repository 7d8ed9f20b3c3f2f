/*
 * Tests the registered colliders against the ray under the pointer, so that pointer events reach
 * objects in the world. Raycast drops colliders of the wrong kind or layer before it tries the
 * hit, and ResultFor gives each hit the values by which RaycastResult.CompareFrontFirst ranks it.
 * Hits are added in collider order, not sorted.
 */
namespace Engine;

/// <summary>Finds the colliders that the camera on the same object sees under a pointer.</summary>
[RequiresComponent(typeof(Camera))]
public class PhysicsRaycaster : BaseRaycaster
{
    /// <summary>The layers whose objects are found.</summary>
    [Stored]
    public LayerMask EventMask { get; set; } = LayerMask.Everything;

    public override Camera? EventCamera => GetComponent<Camera>();

    private protected virtual BlockingObjects Kinds => BlockingObjects.All;

    public override void Raycast(PointerEventData pointer, List<RaycastResult> results)
    {
        if (EventCamera is not { } camera)
        {
            return;
        }

        var ray = ScreenRay.Through(pointer.Position, camera);
        var colliders = Collider.All;
        for (var i = 0; i < colliders.Count; i++)
        {
            var collider = colliders[i];
            // The layer must be in both masks, so what the camera leaves out cannot be hit.
            if ((collider.Dimensions & Kinds) != 0 && EventMask.Contains(collider.SceneObject.Layer) && camera.CullingMask.Contains(collider.SceneObject.Layer)
                && collider.TryHit(ray, out var distance))
            {
                results.Add(ResultFor(collider, distance, i));
            }
        }
    }

    /// <summary>A figure stands where its picture is drawn.</summary>
    private RaycastResult ResultFor(Collider collider, float distance, int index)
    {
        // Under one camera and in one sorting layer, order outranks distance: order 2 at distance
        // 9 comes before order 1 at distance 3.
        var picture = collider.GetComponentInChildren<Renderer>();
        // Depth only breaks ties: with all else equal, the later collider wins.
        return new(collider.SceneObject, this)
        {
            Distance = distance,
            Depth = index,
            SortingLayer = picture?.SortingLayerId ?? SortingLayers.Default,
            SortingOrder = picture?.SortingOrder ?? 0,
        };
    }
}

/// <summary>Finds only flat colliders.</summary>
public sealed class Physics2DRaycaster : PhysicsRaycaster
{
    private protected override BlockingObjects Kinds => BlockingObjects.TwoD;
}
