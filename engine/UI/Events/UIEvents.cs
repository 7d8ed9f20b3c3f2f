/*
 * Pairs each kind of event with the handler interface and the method that receives it. Senders
 * such as PointerInputModule call Send, SendUp or FindHandler on these fields; UIEvent then picks
 * the active components that implement the interface, or an IEventTaker that accepts the kind. The
 * fields hold no state of a press or drag: that travels in the event data.
 */
namespace Engine;

/// <summary>
/// An IEventTaker is asked by this value and gets it again in Take. A component that implements the
/// interface is called through it instead, even if it is a taker too.
/// </summary>
public enum EventKind
{
    PointerEnter = 0,
    PointerExit = 1,
    PointerDown = 2,
    PointerUp = 3,
    PointerClick = 4,
    InitializePotentialDrag = 5,
    BeginDrag = 6,
    Drag = 7,
    EndDrag = 8,
    Scroll = 9,
    Select = 10,
    Deselect = 11,
    UpdateSelected = 12,
    Move = 13,
    Submit = 14,
    Cancel = 15,
    Hold = 16,
    HoldEnd = 17,
}

/// <summary>All kinds of events. Code may send them too, for example to press a button for the player.</summary>
public static class UIEvents
{
    public static readonly UIEvent<IPointerEnterHandler, PointerEventData> PointerEnter = new(EventKind.PointerEnter, static (handler, data) => handler.OnPointerEnter(data));
    /// <summary>
    /// Sent to each object left, not just the nearest handler: from a button to the panel around
    /// it, only the button and what lies below it hear this.
    /// </summary>
    public static readonly UIEvent<IPointerExitHandler, PointerEventData> PointerExit = new(EventKind.PointerExit, static (handler, data) => handler.OnPointerExit(data));
    public static readonly UIEvent<IPointerDownHandler, PointerEventData> PointerDown = new(EventKind.PointerDown, static (handler, data) => handler.OnPointerDown(data));
    public static readonly UIEvent<IPointerUpHandler, PointerEventData> PointerUp = new(EventKind.PointerUp, static (handler, data) => handler.OnPointerUp(data));
    public static readonly UIEvent<IPointerClickHandler, PointerEventData> PointerClick = new(EventKind.PointerClick, static (handler, data) => handler.OnPointerClick(data));
    /// <summary>
    /// The module looks for the target with Drag, so an object that handles this but not Drag is
    /// passed over.
    /// </summary>
    public static readonly UIEvent<IInitializePotentialDragHandler, PointerEventData> InitializePotentialDrag = new(EventKind.InitializePotentialDrag, static (handler, data) => handler.OnInitializePotentialDrag(data));
    public static readonly UIEvent<IBeginDragHandler, PointerEventData> BeginDrag = new(EventKind.BeginDrag, static (handler, data) => handler.OnBeginDrag(data));
    public static readonly UIEvent<IDragHandler, PointerEventData> Drag = new(EventKind.Drag, static (handler, data) => handler.OnDrag(data));
    public static readonly UIEvent<IEndDragHandler, PointerEventData> EndDrag = new(EventKind.EndDrag, static (handler, data) => handler.OnEndDrag(data));
    public static readonly UIEvent<IScrollHandler, PointerEventData> Scroll = new(EventKind.Scroll, static (handler, data) => handler.OnScroll(data));
    public static readonly UIEvent<ISelectHandler, BaseEventData> Select = new(EventKind.Select, static (handler, data) => handler.OnSelect(data));
    public static readonly UIEvent<IDeselectHandler, BaseEventData> Deselect = new(EventKind.Deselect, static (handler, data) => handler.OnDeselect(data));
    public static readonly UIEvent<IUpdateSelectedHandler, BaseEventData> UpdateSelected = new(EventKind.UpdateSelected, static (handler, data) => handler.OnUpdateSelected(data));
    public static readonly UIEvent<IMoveHandler, AxisEventData> Move = new(EventKind.Move, static (handler, data) => handler.OnMove(data));
    public static readonly UIEvent<ISubmitHandler, BaseEventData> Submit = new(EventKind.Submit, static (handler, data) => handler.OnSubmit(data));
    /// <summary>
    /// The result of Send counts here: if a handler was found, StandaloneInputModule consumes the
    /// key.
    /// </summary>
    public static readonly UIEvent<ICancelHandler, BaseEventData> Cancel = new(EventKind.Cancel, static (handler, data) => handler.OnCancel(data));
    public static readonly UIEvent<IHoldHandler, PointerEventData> Hold = new(EventKind.Hold, static (handler, data) => handler.OnHold(data));
    /// <summary>
    /// Shares its interface with Hold but has its own kind, so an IEventTaker must accept both to
    /// hear the start and the end.
    /// </summary>
    public static readonly UIEvent<IHoldHandler, PointerEventData> HoldEnd = new(EventKind.HoldEnd, static (handler, data) => handler.OnHoldEnd(data));
}
