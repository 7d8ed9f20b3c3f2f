namespace Solvane.Quorin.Features.UI;

/// <summary>Lets a canvas inside another one keep its distance to it in the drawing order.</summary>
public class InheritedCanvasAdjuster : TalmetBehaviour
{
    /// <summary>How far above the outer canvas it lies; with 0 the order stays as it is.</summary>
    [Stored]
    public int OrderInLayerAdjust { get; set; }

    [Stored]
    public bool InheritSortingLayer { get; set; } = true;

    protected override void OnActivate()
    {
        base.OnActivate();
        Observable.NextFrame().Subscribe(_ => Adjust());
    }

    protected override void OnParentChanged() => Adjust();

    private void Adjust()
    {
        if (!IsAlive || SceneObject.Parent?.GetComponentInParent<Canvas>() is not { } outer)
        {
            return;
        }

        if (outer.OverrideSorting)
        {
            Log.Warning("Canvas in Canvas is not supported.");
            return;
        }

        if (GetComponent<Canvas>() is not { } own)
        {
            return;
        }

        if (OrderInLayerAdjust != 0)
        {
            own.OverrideSorting = true;
            own.SortingOrder = outer.SortingOrder + OrderInLayerAdjust;
        }

        if (InheritSortingLayer)
        {
            own.SortingLayerId = outer.SortingLayerId;
        }
    }
}
