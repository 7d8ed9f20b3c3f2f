namespace Engine;

/// <summary>
/// The screen as the game sees it: always the same size, whatever the window's.
/// Everything is drawn at the window's real pixels through one scale.
/// </summary>
public static class Screen
{
    public const int Width = 640;
    public const int Height = 1136;

    public static Vector2 Size => new(Width, Height);

    /// <summary>Real pixels for each pixel of the game.</summary>
    public static float PixelScale { get; internal set; } = 1;
}
