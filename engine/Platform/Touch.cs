namespace Engine;

public enum TouchPhase
{
    Began = 0,
    Moved = 1,
    Stationary = 2,
    Ended = 3,

    /// <summary>The system took the finger away; nothing was tapped.</summary>
    Canceled = 4,
}

/// <summary>A finger on the screen, or the mouse with its left button down. Positions are pixels of the game from the lower left.</summary>
public readonly record struct Touch(int FingerId, TouchPhase Phase, Vector2 Position, Vector2 Delta = default)
{
    /// <summary>The finger id of the mouse.</summary>
    public const int Mouse = 0;

    /// <summary>The finger id of keys that tap something.</summary>
    public const int Keyboard = -1;

    public bool IsOver => Phase is TouchPhase.Ended or TouchPhase.Canceled;
}
