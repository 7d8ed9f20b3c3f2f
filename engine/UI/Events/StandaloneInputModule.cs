namespace Engine;

/// <summary>Turns fingers, mouse and keys into events. Keys are named as in <see cref="Key"/>; an axis names its lower and its upper key.</summary>
public class StandaloneInputModule : PointerInputModule
{
    private const float WholeList = 10_000;

    /// <summary>What was last stays in sight when a page is turned.</summary>
    private const float PageTurned = 0.85f;

    private double nextMove;

    [Stored]
    public string HorizontalAxis { get; set; } = "Left, Right";

    [Stored]
    public string VerticalAxis { get; set; } = "Down, Up";

    [Stored]
    public string SubmitButton { get; set; } = "Enter";

    [Stored]
    public string CancelButton { get; set; } = "Escape";

    /// <summary>How often a held arrow key moves the selection.</summary>
    [Stored]
    public float InputActionsPerSecond { get; set; } = 10;

    /// <summary>How long an arrow key is held before it repeats.</summary>
    [Stored]
    public float RepeatDelay { get; set; } = 0.5f;

    /// <summary>Works even if the event system sends no navigation events.</summary>
    [Stored]
    public bool ForceModuleActive { get; set; }

    public override void Process()
    {
        if (EventSystem.Selected is { } selected)
        {
            UIEvents.UpdateSelected.Send(selected, new(EventSystem));
            if (EventSystem.SendNavigationEvents || ForceModuleActive)
            {
                ProcessKeys();
            }
        }

        ProcessPointers();
    }

    /// <summary>They belong to the selected control if there is one.</summary>
    private protected override Vector2 ReadScrollKeys(float page)
    {
        var way = Vector2.Zero;
        foreach (var stroke in EventSystem.Selected is null ? Input.Strokes : [])
        {
            way += stroke.Key switch
            {
                Key.Up => Vector2.UnitY,
                Key.Down => -Vector2.UnitY,
                Key.Left => -Vector2.UnitX,
                Key.Right => Vector2.UnitX,
                Key.PageUp => new(0, page * PageTurned),
                Key.PageDown => new(0, -page * PageTurned),
                Key.Home => new(0, WholeList),
                Key.End => new(0, -WholeList),
                _ => default,
            };
        }

        return way;
    }

    private static (Key Low, Key High) KeysOf(string axis)
    {
        var comma = axis.IndexOf(',');
        return comma < 0 ? default : (KeyOf(axis.AsSpan(0, comma)), KeyOf(axis.AsSpan(comma + 1)));
    }

    private static Key KeyOf(ReadOnlySpan<char> name) => Enum.TryParse<Key>(name, out var key) ? key : Key.None;

    private void ProcessKeys()
    {
        if (Input.WasPressed(KeyOf(SubmitButton)))
        {
            UIEvents.Submit.Send(EventSystem.Selected, new(EventSystem));
        }

        // What the selected control has answered must not close the screen as well.
        if (Input.WasPressed(KeyOf(CancelButton)) && UIEvents.Cancel.Send(EventSystem.Selected, new(EventSystem)))
        {
            Input.Consume(KeyOf(CancelButton));
        }

        var (left, right) = KeysOf(HorizontalAxis);
        var (down, up) = KeysOf(VerticalAxis);
        Move(left, MoveDirection.Left);
        Move(right, MoveDirection.Right);
        Move(down, MoveDirection.Down);
        Move(up, MoveDirection.Up);
    }

    private void Move(Key key, MoveDirection direction)
    {
        var isPressed = Input.WasPressed(key);
        if (isPressed || (Input.IsHeld(key) && Time.RealtimeSinceStartup >= nextMove))
        {
            nextMove = Time.RealtimeSinceStartup + (isPressed ? RepeatDelay : 1 / InputActionsPerSecond);
            UIEvents.Move.Send(EventSystem.Selected, new(EventSystem, direction));
        }
    }
}
