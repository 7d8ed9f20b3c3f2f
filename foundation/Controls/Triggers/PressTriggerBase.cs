namespace Talmet.Quorin.Components.UI;

/// <summary>Tells a special kind of press from clicks: a press that becomes one is no click any more, if somebody listens for it. That of the right mouse button always is one.</summary>
public abstract class PressTriggerBase : StreamTrigger, IPointerDownHandler, IPointerUpHandler, IPointerClickHandler, IHoldHandler
{
    private Subject<PointerEventData>? onSpecialPress;
    private Subject<PointerEventData>? onPointerClick;
    private Subject<PointerEventData>? onPointerUp;
    private Subject<PointerEventData>? onPointerDown;
    private PointerEventData? press;
    private bool isReleased;

    /// <summary>Whether the present press has become a special one. Asked every frame.</summary>
    protected abstract bool IsSpecial { get; }

    /// <summary>Clicks that didn't become special presses.</summary>
    public IObservable<PointerEventData> OnPointerClickAsObservable() => Open(ref onPointerClick);

    public IObservable<PointerEventData> OnPointerUpAsObservable() => Open(ref onPointerUp);

    public IObservable<PointerEventData> OnPointerDownAsObservable() => Open(ref onPointerDown);

    /// <summary>Forgets the present press; neither a special press nor a click follows from it.</summary>
    public void ResetState() => (press, isReleased) = (null, false);

    public virtual void OnPointerDown(PointerEventData data)
    {
        press = data;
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

    public void OnHold(PointerEventData data) => onSpecialPress?.OnNext(data);

    public void OnHoldEnd(PointerEventData data) => OnPointerUp(data);

    /// <summary>Gives the press once it has become a special one.</summary>
    protected IObservable<PointerEventData> OnSpecialPressAsObservable() => Open(ref onSpecialPress);

    protected override void OnUpdate()
    {
        if (press is { } special && onSpecialPress is { HasObservers: true } && IsSpecial)
        {
            press = null;
            onSpecialPress.OnNext(special);
        }
    }

    /// <summary>Nobody tells a hidden object that the finger has gone.</summary>
    protected override void OnDisabled() => ResetState();

    /// <summary>The click comes after the release, but in the same frame.</summary>
    protected override void OnLateUpdate()
    {
        if (isReleased)
        {
            ResetState();
        }
    }
}
