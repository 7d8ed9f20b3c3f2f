namespace Talmet.Quorin.Components.UI;

/// <summary>Tells of drags, which begin only when the pointer has gone far enough the way that counts.</summary>
public sealed class ObservableDragAndDropTrigger
    : StreamTrigger, IInitializePotentialDragHandler, IBeginDragHandler, IDragHandler, IEndDragHandler
{
    public bool IsDetectHorizontalDrag = true;

    public bool IsDetectVerticalDrag = true;

    /// <summary>In pixels.</summary>
    public float MinimumHorizontalDragDistance = 100;

    /// <summary>In pixels.</summary>
    public float MinimumVerticalDragDistance = 100;

    private Subject<Vector2>? onBeginDrag;
    private Subject<PointerEventData>? onDrag;
    private Subject<PointerEventData>? onEndDrag;
    private Vector2 start;
    private bool isDragging;

    /// <summary>Gives the place where the pointer set off, once it has gone far enough.</summary>
    public IObservable<Vector2> OnBeginDragAsObservable() => Open(ref onBeginDrag);

    /// <summary>Every move after that.</summary>
    public IObservable<PointerEventData> OnDragAsObservable() => Open(ref onDrag);

    /// <summary>The end of a drag that had begun.</summary>
    public IObservable<PointerEventData> OnEndDragAsObservable() => Open(ref onEndDrag);

    public void OnInitializePotentialDrag(PointerEventData data) => data.UseDragThreshold = false;

    /// <summary>The end of the last drag is lost if the object was hidden by then.</summary>
    public void OnBeginDrag(PointerEventData data) => (start, isDragging) = (data.Position, false);

    public void OnDrag(PointerEventData data)
    {
        if (isDragging)
        {
            onDrag?.OnNext(data);
            return;
        }

        var way = Vector2.Abs(data.Position - start);
        isDragging = (IsDetectHorizontalDrag && way.X >= MinimumHorizontalDragDistance)
            || (IsDetectVerticalDrag && way.Y >= MinimumVerticalDragDistance);
        if (isDragging)
        {
            onBeginDrag?.OnNext(start);
        }
    }

    public void OnEndDrag(PointerEventData data)
    {
        if (isDragging)
        {
            onEndDrag?.OnNext(data);
        }

        isDragging = false;
    }
}
