/*
 * Offers the pointer events of an object as streams. PointerStreams gets the trigger for a kind of
 * event from the component's scene object, and the trigger passes one of its subject fields to
 * Open to answer the stream. When the event comes in, the trigger's handler hands the data to that
 * subject. A stream thus belongs to the whole object, not to the component through which it was
 * asked for.
 */
namespace Engine;

/// <summary>Tells when a pointer comes over its object and leaves it.</summary>
public sealed class PointerOverTrigger : StreamTrigger, IPointerEnterHandler, IPointerExitHandler
{
    /// <summary>
    /// Stays null until its stream is asked for; Open takes it by reference, so that it can fill
    /// it.
    /// </summary>
    private Subject<PointerEventData>? entering;
    private Subject<PointerEventData>? leaving;

    public IObservable<PointerEventData> OnPointerEnterAsObservable() => Open(ref entering);

    public IObservable<PointerEventData> OnPointerExitAsObservable() => Open(ref leaving);

    /// <summary>
    /// Implemented explicitly, so that it can be called only through the interface. An event that
    /// comes before anybody has asked for the stream is dropped, not kept for later.
    /// </summary>
    void IPointerEnterHandler.OnPointerEnter(PointerEventData data) => entering?.OnNext(data);

    void IPointerExitHandler.OnPointerExit(PointerEventData data) => leaving?.OnNext(data);
}

/// <summary>Tells when its object is pressed and released.</summary>
public sealed class PointerPressTrigger : StreamTrigger, IPointerDownHandler, IPointerUpHandler
{
    private Subject<PointerEventData>? pressing;
    private Subject<PointerEventData>? releasing;

    public IObservable<PointerEventData> OnPointerDownAsObservable() => Open(ref pressing);

    public IObservable<PointerEventData> OnPointerUpAsObservable() => Open(ref releasing);

    void IPointerDownHandler.OnPointerDown(PointerEventData data) => pressing?.OnNext(data);

    void IPointerUpHandler.OnPointerUp(PointerEventData data) => releasing?.OnNext(data);
}

/// <summary>Tells when its object is clicked.</summary>
public sealed class PointerClickTrigger : StreamTrigger, IPointerClickHandler
{
    private Subject<PointerEventData>? clicking;

    public IObservable<PointerEventData> OnPointerClickAsObservable() => Open(ref clicking);

    void IPointerClickHandler.OnPointerClick(PointerEventData data) => clicking?.OnNext(data);
}

/// <summary>Tells when its object is dragged.</summary>
public sealed class DragTrigger : StreamTrigger, IBeginDragHandler, IDragHandler, IEndDragHandler
{
    /// <summary>
    /// One subject for each phase: if only the drag itself is observed, the other two fields stay
    /// null and their events go nowhere.
    /// </summary>
    private Subject<PointerEventData>? beginning;
    private Subject<PointerEventData>? dragging;
    private Subject<PointerEventData>? ending;

    public IObservable<PointerEventData> OnBeginDragAsObservable() => Open(ref beginning);

    public IObservable<PointerEventData> OnDragAsObservable() => Open(ref dragging);

    public IObservable<PointerEventData> OnEndDragAsObservable() => Open(ref ending);

    void IBeginDragHandler.OnBeginDrag(PointerEventData data) => beginning?.OnNext(data);

    void IDragHandler.OnDrag(PointerEventData data) => dragging?.OnNext(data);

    void IEndDragHandler.OnEndDrag(PointerEventData data) => ending?.OnNext(data);
}

/// <summary>What pointers do to an object as streams; they add the triggers they need.</summary>
public static class PointerStreams
{
    extension(Component component)
    {
        // An instance method wins over an extension, so this calls the trigger's own method of the
        // same name. Without that method the call could bind to this extension again and never
        // end.
        public IObservable<PointerEventData> OnPointerEnterAsObservable() => Get<PointerOverTrigger>(component).OnPointerEnterAsObservable();

        public IObservable<PointerEventData> OnPointerExitAsObservable() => Get<PointerOverTrigger>(component).OnPointerExitAsObservable();

        public IObservable<PointerEventData> OnPointerDownAsObservable() => Get<PointerPressTrigger>(component).OnPointerDownAsObservable();

        public IObservable<PointerEventData> OnPointerUpAsObservable() => Get<PointerPressTrigger>(component).OnPointerUpAsObservable();

        public IObservable<PointerEventData> OnPointerClickAsObservable() => Get<PointerClickTrigger>(component).OnPointerClickAsObservable();

        public IObservable<PointerEventData> OnBeginDragAsObservable() => Get<DragTrigger>(component).OnBeginDragAsObservable();

        public IObservable<PointerEventData> OnDragAsObservable() => Get<DragTrigger>(component).OnDragAsObservable();

        public IObservable<PointerEventData> OnEndDragAsObservable() => Get<DragTrigger>(component).OnEndDragAsObservable();
    }

    /// <summary>
    /// Runs as soon as a stream is asked for, not at its subscription, so even a stream that nobody
    /// subscribes to brings its trigger along.
    /// </summary>
    private static T Get<T>(Component component)
        where T : StreamTrigger => component.SceneObject.GetOrAddComponent<T>();
}
