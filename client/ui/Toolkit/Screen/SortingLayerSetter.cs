/*
 * Writes a stored sorting layer and order to the renderer of its object, on waking and again
 * whenever either value is set through its property. Both values are written together each time.
 */
namespace Solvane.Quorin.Features.Utility;

/// <summary>Puts the renderer of its object into a sorting layer.</summary>
public sealed class SortingLayerSetter : ScriptComponent
{
    [Stored]
    private int sortingLayer;

    [Stored]
    private int sortingOrder;

    /// <summary>Whether the renderers right below the object follow.</summary>
    [Stored]
    public bool ApplyChildObjects { get; set; }

    /// <summary>The layer's id.</summary>
    public int SortingLayer
    {
        get => sortingLayer;
        set
        {
            sortingLayer = value;
            Apply();
        }
    }

    public int SortingOrder
    {
        get => sortingOrder;
        set
        {
            sortingOrder = value;
            Apply();
        }
    }

    protected override void OnAwake() => Apply();

    private void Apply()
    {
        Apply(SceneObject);
        // Goes one level down only, and reaches the children present at this moment; later ones
        // wait for the next call, as does a change of ApplyChildObjects.
        if (ApplyChildObjects)
        {
            foreach (var child in SceneObject.Children())
            {
                Apply(child);
            }
        }
    }

    private void Apply(SceneObject target)
    {
        // Objects without a renderer are passed over.
        if (target.GetComponent<Renderer>() is { } renderer)
        {
            (renderer.SortingLayerId, renderer.SortingOrder) = (sortingLayer, sortingOrder);
        }
    }
}
