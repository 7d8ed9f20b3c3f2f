namespace Engine;

/// <summary>
/// The screen as the game sees it: always the same size, whatever the window's.
/// Everything is drawn at the window's real pixels through one scale.
/// </summary>
public static class Screen
{
    public const int Width = 640;
    public const int Height = 1136;

    /// <summary>Text laid out before must be laid out again, for glyphs of the new size. Pictures follow by themselves.</summary>
    public static event Action? PixelScaleChanged;

    public static Vector2 Size => new(Width, Height);

    /// <summary>Real pixels for each pixel of the game.</summary>
    public static float PixelScale
    {
        get;
        internal set
        {
            if (field != value)
            {
                field = value;
                PixelScaleChanged?.Invoke();
            }
        }
    } = 1;
}
