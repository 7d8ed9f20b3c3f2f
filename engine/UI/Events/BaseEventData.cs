namespace Engine;

/// <summary>What every event of the user interface carries.</summary>
public class BaseEventData(EventSystem? eventSystem)
{
    public EventSystem? EventSystem { get; } = eventSystem;
}

/// <summary>A step from one control to a neighbour.</summary>
public sealed class AxisEventData(EventSystem? eventSystem, MoveDirection direction) : BaseEventData(eventSystem)
{
    public MoveDirection Direction { get; } = direction;
}

public enum MoveDirection
{
    Left,
    Up,
    Right,
    Down,
}
