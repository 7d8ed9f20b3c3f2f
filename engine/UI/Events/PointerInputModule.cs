namespace Engine;

/// <summary>
/// Tells objects what fingers and mouse do with them: down, then the chance of a drag; begin-drag once the pointer has moved far enough,
/// then drags; on release up, click and end-drag, all in one frame. The right mouse button does at once what holding a finger does.
/// </summary>
public abstract class PointerInputModule : BaseInputModule
{
    private const int RightButton = (int)PointerButton.Right;

    /// <summary>So often the mouse sees what has come or gone below it while it rests.</summary>
    private const double LookInterval = 0.2;

    /// <summary>The window's outermost pixels lie on its edge, or beside it by rounding.</summary>
    private static readonly Rect Picture = new(-1, -1, Screen.Width + 2, Screen.Height + 2);

    private readonly Dictionary<int, PointerEventData> pressed = [];
    private readonly List<RaycastResult> hits = [];

    /// <summary>The last press, for as long as the next may be the other half of its double-click.</summary>
    private (SceneObject? Taker, Vector2 Place, ClickRun Run)? lastPress;

    private PointerEventData? holding;
    private bool isHolding;
    private bool isProcessing;
    private double lookedAt;

    private bool IsWanted => IsActiveAndEnabled && EventSystem.IsActiveAndEnabled;

    /// <summary>The mouse while no button is down.</summary>
    private PointerEventData Mouse => field ??= new(EventSystem);

    /// <summary>Handles each finger's part in this frame, then the free mouse and its wheel, until somebody answers by taking input away.</summary>
    protected void ProcessPointers()
    {
        isProcessing = true;
        if (lastPress is { Run.IsOver: true })
        {
            lastPress = null;
        }

        var touches = Input.Touches;
        for (var i = 0; i < touches.Length && IsWanted; i++)
        {
            ProcessTouch(touches[i]);
        }

        if (IsWanted)
        {
            ProcessMouse();
        }

        isProcessing = false;
        if (!IsWanted)
        {
            LetGo();
        }
    }

    /// <summary>How far keys scroll what lies under the pointer, in notches of the wheel, as is the height of what it shows at a time.</summary>
    private protected virtual Vector2 ReadScrollKeys(float page) => default;

    /// <summary>Whatever is held is let go without a click, once all have heard what is being told.</summary>
    internal override void LetGo()
    {
        if (isProcessing)
        {
            return;
        }

        PointerEventData[] fingers = [.. pressed.Values];
        pressed.Clear();
        foreach (var pointer in fingers)
        {
            Release(pointer, canClick: false);
            Hover(pointer, null);
        }

        EndHold();
        Hover(Mouse, null);
        Promise(null);
    }

    internal override void LetGo(SceneObject item)
    {
        foreach (var pointer in pressed.Values.Where(pointer => IsIn(pointer.ClickTarget) || IsIn(pointer.PointerPress)).ToArray())
        {
            LetGoOfPressed(pointer);
        }

        if (IsIn(holding?.PointerPress))
        {
            EndHold();
        }

        if (lastPress is { } last && IsIn(last.Taker))
        {
            lastPress = last with { Taker = null };
        }

        bool IsIn(SceneObject? target) => target.Alive()?.Transform.IsChildOf(item.Transform) == true;
    }

    private void ProcessTouch(Touch touch)
    {
        if (touch.Phase == TouchPhase.Began)
        {
            var pointer = new PointerEventData(EventSystem) { PointerId = touch.FingerId, PressPosition = touch.Position };
            pressed[touch.FingerId] = pointer;
            TakeOver(Mouse, touch.FingerId == Touch.Mouse ? pointer : null);
            Follow(pointer, touch);
            if (IsWanted)
            {
                Press(pointer);
            }
        }
        else if (pressed.TryGetValue(touch.FingerId, out var pointer))
        {
            if (touch.Phase != TouchPhase.Stationary)
            {
                Follow(pointer, touch);
            }

            switch (touch.Phase)
            {
                case TouchPhase.Moved:
                    Drag(pointer);
                    break;
                case TouchPhase.Ended or TouchPhase.Canceled:
                    pressed.Remove(touch.FingerId);
                    Release(pointer, canClick: touch.Phase == TouchPhase.Ended);
                    TakeOver(pointer, touch.FingerId == Touch.Mouse ? Mouse : null);
                    break;
            }
        }
    }

    /// <summary>The mouse hovers, turns its wheel and holds what its right button is pressed on.</summary>
    private void ProcessMouse()
    {
        var isHeldSince = isHolding;
        isHolding = Input.IsMouseButtonHeld(RightButton);
        if (!isHolding)
        {
            EndHold();
        }

        if (Input.Touches.Length > 0)
        {
            return;
        }

        if (Input.IsPointerAway)
        {
            Hover(Mouse, null);
            Promise(null);
            return;
        }

        var isScrolled = Input.Wheel != default || Input.Strokes.Length > 0;
        var isPressed = isHolding && !isHeldSince;
        var isMoved = Input.PointerPosition != Mouse.Position || Mouse.Hovered is [{ ActiveInHierarchy: false }, ..] || Time.RealtimeSinceStartup - lookedAt > LookInterval;
        if (!isMoved && !isScrolled && !isPressed)
        {
            return;
        }

        lookedAt = Time.RealtimeSinceStartup;
        Mouse.Delta = Input.PointerPosition - Mouse.Position;
        Mouse.Position = Input.PointerPosition;
        Mouse.CurrentRaycast = Find(Mouse);
        Hover(Mouse, Mouse.CurrentRaycast.SceneObject);
        Promise(Mouse.CurrentRaycast.SceneObject);
        if (isScrolled && UIEvents.Scroll.FindHandler(Mouse.CurrentRaycast.SceneObject) is { } list)
        {
            Mouse.ScrollDelta = Input.Wheel + ReadScrollKeys(page: ((RectTransform)list.Transform).Rect.Size.Y / ScrollRect.Notch);
            UIEvents.Scroll.Send(list, Mouse);
        }

        if (isPressed)
        {
            BeginHold();
        }
    }

    private void BeginHold()
    {
        holding = new(EventSystem) { PointerId = Touch.Mouse, Button = PointerButton.Right, Position = Mouse.Position, PressPosition = Mouse.Position };
        holding.CurrentRaycast = holding.PressRaycast = Mouse.CurrentRaycast;
        holding.PointerPress = UIEvents.Hold.SendUp(Mouse.CurrentRaycast.SceneObject, holding);
    }

    private void EndHold()
    {
        if (holding is { } ended)
        {
            holding = null;
            UIEvents.HoldEnd.Send(ended.PointerPress, ended);
        }
    }

    /// <summary>Shows what a press would reach.</summary>
    private static void Promise(SceneObject? target) => (Selectable.Pointed, Input.PointerShape) = FindReachable(target);

    /// <summary>The nearest control, unless something else that can be clicked lies before it.</summary>
    private static (Selectable? Control, PointerShape Shape) FindReachable(SceneObject? target)
    {
        var clicked = UIEvents.PointerClick.FindHandler(target);
        for (var level = target; level is not null; level = level.Parent)
        {
            if (level.GetComponent<Selectable>() is { IsActiveAndEnabled: true } control)
            {
                return control.IsInteractable() ? (control, control.PointerShape) : default;
            }

            if (level == clicked)
            {
                return (null, PointerShape.Hand);
            }
        }

        return default;
    }

    private void Follow(PointerEventData pointer, Touch touch)
    {
        pointer.Position = touch.Position;
        pointer.Delta = touch.Delta;
        pointer.CurrentRaycast = Find(pointer);
        Hover(pointer, pointer.CurrentRaycast.SceneObject);
    }

    /// <summary>Nothing in the black beside the picture, where there can be things that nobody sees.</summary>
    private RaycastResult Find(PointerEventData pointer)
    {
        if (!Picture.Contains(pointer.Position))
        {
            return default;
        }

        EventSystem.RaycastAll(pointer, hits);
        var first = hits.Count > 0 ? hits[0] : default;

        // What was hit would keep its whole scene in memory.
        hits.Clear();
        return first;
    }

    private void Press(PointerEventData pointer)
    {
        pointer.PressRaycast = pointer.CurrentRaycast;
        var target = pointer.CurrentRaycast.SceneObject;
        var taker = UIEvents.PointerClick.FindHandler(target) ?? UIEvents.PointerDown.FindHandler(target);
        var last = lastPress is { } press && Vector2.Distance(press.Place, pointer.Position) < EventSystem.PixelDragThreshold ? press : (taker, pointer.Position, new());
        var isOtherHalf = last.Run.TakeOtherHalf();
        if (isOtherHalf && last.Taker != taker)
        {
            // Nobody has seen yet what has come under the pointer since then.
            return;
        }

        lastPress = (taker, pointer.Position, last.Run);

        // The first half of a double-click may have chosen a field that the player now writes in.
        if (!isOtherHalf && EventSystem.Selected is { } selected && UIEvents.Select.FindHandler(target) != selected)
        {
            EventSystem.Select(null);
        }

        pointer.ClickTarget = UIEvents.PointerClick.FindHandler(target);
        pointer.PointerPress = UIEvents.PointerDown.SendUp(target, pointer) ?? pointer.ClickTarget;
        pointer.PointerDrag = UIEvents.Drag.FindHandler(target);
        UIEvents.InitializePotentialDrag.Send(pointer.PointerDrag, pointer);
    }

    private void Drag(PointerEventData pointer)
    {
        if (pointer.PointerDrag.Alive() is not { } dragged)
        {
            return;
        }

        var isFar = Vector2.Distance(pointer.Position, pointer.PressPosition) >= EventSystem.PixelDragThreshold;
        if (!pointer.IsDragging && (isFar || !pointer.UseDragThreshold))
        {
            pointer.IsDragging = true;
            UIEvents.BeginDrag.Send(dragged, pointer);
        }

        if (isFar)
        {
            lastPress = null;
            LetGoOfPressed(pointer);
        }

        if (pointer.IsDragging)
        {
            UIEvents.Drag.Send(dragged, pointer);
        }
    }

    /// <summary>A button in a list is no longer pressed once the list is dragged. A hand that trembles still taps.</summary>
    private static void LetGoOfPressed(PointerEventData pointer)
    {
        if (pointer.ClickTarget != pointer.PointerDrag)
        {
            pointer.ClickTarget = null;
        }

        if (pointer.PointerPress != pointer.PointerDrag)
        {
            UIEvents.PointerUp.Send(pointer.PointerPress, pointer);
            pointer.PointerPress = null;
        }
    }

    private static void Release(PointerEventData pointer, bool canClick)
    {
        pointer.IsCanceled = !canClick;
        UIEvents.PointerUp.Send(pointer.PointerPress, pointer);
        if (canClick && pointer.ClickTarget.Alive() is { } clicked && UIEvents.PointerClick.FindHandler(pointer.CurrentRaycast.SceneObject) == clicked)
        {
            UIEvents.PointerClick.Send(clicked, pointer);
        }

        if (pointer.IsDragging)
        {
            pointer.IsDragging = false;
            UIEvents.EndDrag.Send(pointer.PointerDrag, pointer);
        }
    }

    /// <summary>The free mouse and the pressed one are one pointer; a finger that leaves is over nothing.</summary>
    private static void TakeOver(PointerEventData from, PointerEventData? to)
    {
        if (to is null)
        {
            Hover(from, null);
            return;
        }

        to.Hovered.AddRange(from.Hovered);
        from.Hovered.Clear();
    }

    /// <summary>Tells objects that the pointer left or reached them, each with all above it.</summary>
    private static void Hover(PointerEventData pointer, SceneObject? target)
    {
        var hovered = pointer.Hovered;
        if (hovered.Count == 0 ? target is null : ReferenceEquals(hovered[0], target))
        {
            return;
        }

        using var left = Scratch<SceneObject>.Rent();
        using var entered = Scratch<SceneObject>.Rent();
        while (hovered.Count > 0 && (target is null || !target.Transform.IsChildOf(hovered[0].Transform)))
        {
            left.Items.Add(hovered[0]);
            hovered.RemoveAt(0);
        }

        var nearest = hovered.Count > 0 ? hovered[0] : null;
        for (var level = target; level is not null && !ReferenceEquals(level, nearest); level = level.Parent)
        {
            entered.Items.Add(level);
        }

        // Whoever is told may change what lies under the pointer.
        hovered.InsertRange(0, entered.Items);
        foreach (var item in left.Items)
        {
            UIEvents.PointerExit.Send(item, pointer);
        }

        for (var i = entered.Items.Count - 1; i >= 0; i--)
        {
            UIEvents.PointerEnter.Send(entered.Items[i], pointer);
        }
    }
}
