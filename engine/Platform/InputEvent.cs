namespace Engine.Platform;

internal enum InputEventKind
{
    FingerDown,
    FingerMove,
    FingerUp,
    FingerCancel,
    Pointer,
    PointerLeave,
    ButtonDown,
    ButtonUp,
    Wheel,
    KeyDown,
    KeyUp,
    Text,
    Composition,
    CompositionKept,
}

/// <summary>One thing that the player did, as it waits for its frame.</summary>
internal readonly record struct InputEvent(InputEventKind Kind)
{
    /// <summary>The finger, mouse button or caret position.</summary>
    public int Id { get; init; }

    /// <summary>Where, or how far the wheel turned.</summary>
    public Vector2 Position { get; init; }

    /// <summary>Not to be melted into an earlier movement of the same frame. A finger that leaves while it moves does both at once.</summary>
    public bool NeedsOwnFrame { get; init; }

    public KeyStroke Stroke { get; init; }
}
