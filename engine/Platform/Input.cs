using System.Collections.Concurrent;
using System.Runtime.InteropServices;
using Engine.Platform;

namespace Engine;

/// <summary>
/// What the player does with fingers, mouse and keyboard, as it stands in this frame.
/// Tests and the walkthrough play through the same door: what they send arrives with the next frames.
/// </summary>
public static class Input
{
    /// <summary>Two presses at one place within so many seconds are a double-click.</summary>
    public const double DoubleClick = 0.35;

    private static readonly ConcurrentQueue<InputEvent> Waiting = new();
    private static readonly List<Touch> CurrentTouches = [];
    private static readonly List<KeyStroke> CurrentStrokes = [];
    private static readonly HashSet<Key> HeldKeys = [];
    private static readonly HashSet<Key> PressedKeys = [];
    private static readonly bool[] HeldButtons = new bool[4];
    private static readonly bool[] NewButtons = new bool[4];

    /// <summary>Fingers on the screen, in the order in which they came; one that has just left is still here, as ended.</summary>
    public static ReadOnlySpan<Touch> Touches => CollectionsMarshal.AsSpan(CurrentTouches);

    /// <summary>Where the mouse or the latest finger is or was, in pixels of the game from the lower left.</summary>
    public static Vector2 PointerPosition { get; private set; }

    /// <summary>Whether the mouse has left the window.</summary>
    public static bool IsPointerAway { get; private set; }

    /// <summary>How far the wheel turned in this frame; up and right are positive.</summary>
    public static Vector2 Wheel { get; private set; }

    /// <summary>What the mouse pointer promises where it is.</summary>
    public static PointerShape PointerShape { get; internal set; }

    /// <summary>Keys and text of this frame in their order, repeated keys included.</summary>
    public static ReadOnlySpan<KeyStroke> Strokes => CollectionsMarshal.AsSpan(CurrentStrokes);

    /// <summary>Text that an input method is still putting together; it belongs at the caret, underlined.</summary>
    public static string Composition { get; private set; } = "";

    /// <summary>The caret's place inside <see cref="Composition"/>.</summary>
    public static int CompositionCaret { get; private set; }

    /// <summary>Where on the screen the line with the caret is, and how far from its left end the caret stands. The input method shows its list there.</summary>
    public static (Rect Line, float Caret) TextPlace { get; internal set; }

    /// <summary>Whether keystrokes become text.</summary>
    public static bool IsTextWanted { get; private set; }

    /// <summary>Whether the key went down in this frame.</summary>
    public static bool WasPressed(Key key) => PressedKeys.Contains(key);

    /// <summary>Hides a key that went down from all who ask later in this frame, since it has done its work.</summary>
    public static void Consume(Key key) => PressedKeys.Remove(key);

    public static bool IsHeld(Key key) => HeldKeys.Contains(key);

    internal static bool IsAnyKeyHeld => HeldKeys.Count > 0;

    /// <summary>Whether a mouse button is down: 0 left, 1 right, 2 middle, 3 back.</summary>
    public static bool IsMouseButtonHeld(int button) => HeldButtons[button];

    /// <summary>Turns keystrokes into text until <see cref="EndText"/>.</summary>
    public static void BeginText()
    {
        IsTextWanted = true;
        Surface.Current?.BeginText();
    }

    public static void EndText()
    {
        IsTextWanted = false;
        Composition = "";
    }

    public static void Press(Vector2 position, int finger = Touch.Mouse) => Send(new(InputEventKind.FingerDown) { Id = finger, Position = position });

    public static void MoveTo(Vector2 position, int finger = Touch.Mouse) => Send(new(InputEventKind.FingerMove) { Id = finger, Position = position, NeedsOwnFrame = true });

    public static void Release(Vector2 position, int finger = Touch.Mouse) => Send(new(InputEventKind.FingerUp) { Id = finger, Position = position, NeedsOwnFrame = true });

    /// <summary>Presses or releases a mouse button where the pointer is, as in <see cref="IsMouseButtonHeld"/>.</summary>
    public static void HoldButton(int button, bool isDown) => Send(new(isDown ? InputEventKind.ButtonDown : InputEventKind.ButtonUp) { Id = button });

    /// <summary>Moves the mouse without a button down.</summary>
    public static void Point(Vector2 position) => Send(new(InputEventKind.Pointer) { Position = position });

    /// <summary>Takes two frames: down, then up.</summary>
    public static void Tap(Vector2 position, int finger = Touch.Mouse)
    {
        Press(position, finger);
        Release(position, finger);
    }

    /// <summary>Moves a finger across the screen, one step a frame, and lifts it.</summary>
    public static void Drag(Vector2 from, Vector2 to, int steps = 8)
    {
        Press(from);
        for (var step = 1; step <= steps; step++)
        {
            MoveTo(Vector2.Lerp(from, to, step / (float)steps));
        }

        Release(to);
    }

    public static void TurnWheel(Vector2 amount) => Send(new(InputEventKind.Wheel) { Position = amount });

    /// <summary>Strikes a key once.</summary>
    public static void Strike(Key key, KeyModifiers modifiers = KeyModifiers.None)
    {
        Send(new(InputEventKind.KeyDown) { Stroke = new(key, modifiers) });
        Send(new(InputEventKind.KeyUp) { Stroke = new(key, modifiers) });
    }

    public static void Type(string text) => Send(new(InputEventKind.Text) { Stroke = new(Key.None, Text: text) });

    /// <summary>Shows text that an input method has not finished yet.</summary>
    public static void Compose(string text, int caret) => Send(new(InputEventKind.Composition) { Id = caret, Stroke = new(Key.None, Text: text) });

    /// <summary>Writes down what an input method was putting together, since it won't go on with it.</summary>
    public static void KeepComposition() => Send(new(InputEventKind.CompositionKept));

    /// <summary>Lets go of what the mouse holds, without a click, since its release may not be told.</summary>
    public static void LetGo()
    {
        Send(new(InputEventKind.FingerCancel) { Position = PointerPosition });
        for (var button = 0; button < HeldButtons.Length; button++)
        {
            HoldButton(button, isDown: false);
        }
    }

    /// <summary>Forgets everything, as if no one had touched the game.</summary>
    public static void Reset()
    {
        Waiting.Clear();
        CurrentTouches.Clear();
        CurrentStrokes.Clear();
        HeldKeys.Clear();
        PressedKeys.Clear();
        Array.Clear(HeldButtons);
        IsPointerAway = false;
        Wheel = default;
        EndText();
    }

    internal static void Send(InputEvent happening) => Waiting.Enqueue(happening);

    /// <summary>Takes in what has happened since the last frame. A finger changes its phase once a frame, so that no tap is too short to be seen.</summary>
    internal static void BeginFrame()
    {
        CurrentStrokes.Clear();
        PressedKeys.Clear();
        Array.Clear(NewButtons);
        Wheel = default;
        CurrentTouches.RemoveAll(touch => touch.IsOver);
        for (var i = 0; i < CurrentTouches.Count; i++)
        {
            CurrentTouches[i] = CurrentTouches[i] with { Phase = TouchPhase.Stationary, Delta = default };
        }

        while (Waiting.TryPeek(out var next) && Take(next))
        {
            Waiting.TryDequeue(out _);
        }

        if (CurrentTouches.Count > 0 || Wheel != default)
        {
            FramePace.Notice();
        }
    }

    /// <summary>False when the event has to wait for the next frame.</summary>
    private static bool Take(InputEvent next)
    {
        switch (next.Kind)
        {
            case InputEventKind.FingerDown or InputEventKind.FingerMove or InputEventKind.FingerUp or InputEventKind.FingerCancel:
                return TakeFinger(next);
            case InputEventKind.Pointer:
                PointerPosition = next.Position;
                IsPointerAway = false;
                break;
            case InputEventKind.PointerLeave:
                IsPointerAway = true;
                break;
            case InputEventKind.ButtonDown:
                HeldButtons[next.Id] = NewButtons[next.Id] = true;
                break;
            case InputEventKind.ButtonUp when NewButtons[next.Id]:
                return false;
            case InputEventKind.ButtonUp:
                HeldButtons[next.Id] = false;
                break;
            case InputEventKind.Wheel:
                Wheel += next.Position;
                break;
            case InputEventKind.KeyDown:
                CurrentStrokes.Add(next.Stroke);
                if (HeldKeys.Add(next.Stroke.Key))
                {
                    PressedKeys.Add(next.Stroke.Key);
                }

                break;
            case InputEventKind.KeyUp:
                HeldKeys.Remove(next.Stroke.Key);
                break;
            case InputEventKind.Text:
                CurrentStrokes.Add(next.Stroke);
                break;
            case InputEventKind.Composition:
                Composition = next.Stroke.Text;
                CompositionCaret = next.Id;
                break;
            case InputEventKind.CompositionKept when Composition.Length > 0:
                CurrentStrokes.Add(new(Key.None, Text: Composition));
                Composition = "";
                break;
        }

        return true;
    }

    private static bool TakeFinger(InputEvent next)
    {
        var index = IndexOf(next.Id);
        if (next.Kind == InputEventKind.FingerDown)
        {
            if (index >= 0)
            {
                LetGo(ref CollectionsMarshal.AsSpan(CurrentTouches)[index]);
                return false;
            }

            CurrentTouches.Add(new(next.Id, TouchPhase.Began, next.Position));
            if (next.Id != Touch.Keyboard)
            {
                (PointerPosition, IsPointerAway) = (next.Position, next.Id != Touch.Mouse);
            }

            return true;
        }

        if (index < 0)
        {
            return true;
        }

        var current = CurrentTouches[index];
        var isMerged = current.Phase == TouchPhase.Moved && !next.NeedsOwnFrame;
        if (current.Phase != TouchPhase.Stationary && !isMerged)
        {
            return false;
        }

        CurrentTouches[index] = current with { Phase = PhaseOf(next.Kind), Position = next.Position, Delta = current.Delta + next.Position - current.Position };
        PointerPosition = next.Id == Touch.Keyboard ? PointerPosition : next.Position;
        return true;
    }

    /// <summary>A finger that comes again has left unnoticed, as when the desktop took the window's input away.</summary>
    private static void LetGo(ref Touch touch)
    {
        if (touch.Phase == TouchPhase.Stationary)
        {
            touch = touch with { Phase = TouchPhase.Canceled };
        }
    }

    private static int IndexOf(int finger)
    {
        for (var i = 0; i < CurrentTouches.Count; i++)
        {
            if (CurrentTouches[i].FingerId == finger)
            {
                return i;
            }
        }

        return -1;
    }

    private static TouchPhase PhaseOf(InputEventKind kind) => kind switch
    {
        InputEventKind.FingerMove => TouchPhase.Moved,
        InputEventKind.FingerUp => TouchPhase.Ended,
        _ => TouchPhase.Canceled,
    };
}
