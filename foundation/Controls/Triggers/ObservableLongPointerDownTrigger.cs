namespace Talmet.Quorin.Components.UI;

/// <summary>Tells long presses from clicks. A press counts as long after half a second of real time, wherever the pointer moves.</summary>
public sealed class ObservableLongPointerDownTrigger : StreamTrigger, IPointerDownHandler, IPointerUpHandler, IPointerClickHandler
{
    private const float IntervalSecond = 0.5f;

    private Subject<PointerEventData>? onLongPointerDown;
    private Subject<PointerEventData>? onPointerClick;
    private Subject<PointerEventData>? onPointerUp;
    private Subject<PointerEventData>? onPointerDown;
    private PointerEventData? press;
    private double dueTime;
    private bool isReleased;

    /// <summary>Gives the press once it has lasted long enough.</summary>
    public IObservable<PointerEventData> OnLongPointerDownAsObservable() => Open(ref onLongPointerDown);

    /// <summary>Clicks that didn't become long presses.</summary>
    public IObservable<PointerEventData> OnPointerClickAsObservable() => Open(ref onPointerClick);

    public IObservable<PointerEventData> OnPointerUpAsObservable() => Open(ref onPointerUp);

    public IObservable<PointerEventData> OnPointerDownAsObservable() => Open(ref onPointerDown);

    /// <summary>Forgets the present press; neither a long press nor a click follows from it.</summary>
    public void ResetState() => (press, isReleased) = (null, false);

    public void OnPointerDown(PointerEventData data)
    {
        (press, dueTime) = (data, Time.RealtimeSinceStartup + IntervalSecond);
        onPointerDown?.OnNext(data);
    }

    public void OnPointerUp(PointerEventData data)
    {
        isReleased = true;
        onPointerUp?.OnNext(data);
    }

    public void OnPointerClick(PointerEventData data)
    {
        if (press is not null)
        {
            press = null;
            onPointerClick?.OnNext(data);
        }
    }

    protected override void OnUpdate()
    {
        if (press is { } due && dueTime <= Time.RealtimeSinceStartup)
        {
            press = null;
            onLongPointerDown?.OnNext(due);
        }
    }

    /// <summary>The click comes after the release, but in the same frame.</summary>
    protected override void OnLateUpdate()
    {
        if (isReleased)
        {
            ResetState();
        }
    }
}
