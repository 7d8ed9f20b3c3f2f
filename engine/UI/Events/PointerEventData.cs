namespace Engine;

public enum PointerButton
{
    Left = 0,
    Right = 1,
    Middle = 2,
}

/// <summary>What a finger or the mouse does, from its press to its release. Positions are pixels of the game from the lower left.</summary>
public sealed class PointerEventData(EventSystem? eventSystem) : BaseEventData(eventSystem)
{
    /// <summary>The finger, as in <see cref="Touch.FingerId"/>.</summary>
    public int PointerId { get; set; }

    public PointerButton Button { get; set; }

    public Vector2 Position { get; set; }

    public Vector2 PressPosition { get; set; }

    /// <summary>The way since the last frame.</summary>
    public Vector2 Delta { get; set; }

    /// <summary>How far the wheel turned; up and right are positive.</summary>
    public Vector2 ScrollDelta { get; set; }

    /// <summary>Whether a drag begins only after some way. A handler may switch it off when a drag becomes possible.</summary>
    public bool UseDragThreshold { get; set; } = true;

    public bool IsDragging { get; set; }

    /// <summary>The press was taken away from the finger, as when a screen changes: it ends, but means nothing.</summary>
    public bool IsCanceled { get; internal set; }

    /// <summary>What lies under the pointer now.</summary>
    public RaycastResult CurrentRaycast { get; set; }

    /// <summary>What lay under the pointer when it was pressed.</summary>
    public RaycastResult PressRaycast { get; set; }

    /// <summary>The camera that saw what was pressed; none for canvases over all cameras.</summary>
    public Camera? PressCamera => PressRaycast.Camera;

    /// <summary>The object that took the press.</summary>
    public SceneObject? PointerPress { get; set; }

    /// <summary>The object that takes the drag.</summary>
    public SceneObject? PointerDrag { get; set; }

    /// <summary>The object that is clicked if the pointer is released over it. A press that has had its effect clears it.</summary>
    public SceneObject? ClickTarget { get; set; }

    /// <summary>The objects under the pointer that were told so, innermost first.</summary>
    internal List<SceneObject> Hovered { get; } = [];
}
