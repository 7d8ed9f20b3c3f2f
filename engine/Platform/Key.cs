namespace Engine;

/// <summary>The keys that the game listens to; text comes as text.</summary>
public enum Key
{
    None = 0,

    /// <summary>Also the back button of a phone.</summary>
    Escape,
    Enter,
    Tab,
    Shift,
    Backspace,
    Delete,
    Left,
    Right,
    Up,
    Down,
    Home,
    End,
    PageUp,
    PageDown,
    A,
    C,
    V,
    X,
    Y,
    Z,
}

[Flags]
public enum KeyModifiers
{
    None = 0,
    Shift = 1,

    /// <summary>Control, or Command on a Mac.</summary>
    Control = 2,
    Alt = 4,
}

/// <summary>One stroke on the keyboard: either a key or text, in the order in which they came.</summary>
public readonly record struct KeyStroke(Key Key, KeyModifiers Modifiers = KeyModifiers.None, string Text = "");
