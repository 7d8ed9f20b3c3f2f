namespace Engine;

/// <summary>A finger or the mouse moved over the object or something below it. Without a press only the mouse does.</summary>
public interface IPointerEnterHandler
{
    void OnPointerEnter(PointerEventData data);
}

public interface IPointerExitHandler
{
    void OnPointerExit(PointerEventData data);
}

public interface IPointerDownHandler
{
    void OnPointerDown(PointerEventData data);
}

/// <summary>Told to the object that took the press, wherever the pointer is by then.</summary>
public interface IPointerUpHandler
{
    void OnPointerUp(PointerEventData data);
}

/// <summary>Pressed and released on the same object.</summary>
public interface IPointerClickHandler
{
    void OnPointerClick(PointerEventData data);
}

/// <summary>The right mouse button is pressed on the object, which asks for what a finger gets that stays.</summary>
public interface IHoldHandler
{
    void OnHold(PointerEventData data);

    void OnHoldEnd(PointerEventData data);
}

/// <summary>Told right after the press to the object that would be dragged.</summary>
public interface IInitializePotentialDragHandler
{
    void OnInitializePotentialDrag(PointerEventData data);
}

public interface IBeginDragHandler
{
    void OnBeginDrag(PointerEventData data);
}

/// <summary>Told in every frame in which the pointer moves. Only objects that handle it are dragged at all.</summary>
public interface IDragHandler
{
    void OnDrag(PointerEventData data);
}

public interface IEndDragHandler
{
    void OnEndDrag(PointerEventData data);
}

public interface IScrollHandler
{
    void OnScroll(PointerEventData data);
}

public interface ISelectHandler
{
    void OnSelect(BaseEventData data);
}

public interface IDeselectHandler
{
    void OnDeselect(BaseEventData data);
}

/// <summary>Told to the selected object in every frame.</summary>
public interface IUpdateSelectedHandler
{
    void OnUpdateSelected(BaseEventData data);
}

/// <summary>An arrow key, told to the selected object.</summary>
public interface IMoveHandler
{
    void OnMove(AxisEventData data);
}

public interface ISubmitHandler
{
    void OnSubmit(BaseEventData data);
}

public interface ICancelHandler
{
    void OnCancel(BaseEventData data);
}
