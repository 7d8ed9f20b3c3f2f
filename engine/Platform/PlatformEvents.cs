namespace Engine.Platform;

/// <summary>What the desktop tells the program. The frame loop listens.</summary>
internal static class PlatformEvents
{
    /// <summary>True when the window comes to the front, false when another takes its place.</summary>
    public static event Action<bool>? FocusChanged;

    /// <summary>True when the window is hidden or minimised, false when it shows again.</summary>
    public static event Action<bool>? PauseChanged;

    /// <summary>The player wants to leave, for example by closing the window.</summary>
    public static event Action? QuitRequested;

    public static void RaiseFocus(bool hasFocus) => FocusChanged?.Invoke(hasFocus);

    public static void RaisePause(bool isPaused) => PauseChanged?.Invoke(isPaused);

    public static void RaiseQuit() => QuitRequested?.Invoke();
}
