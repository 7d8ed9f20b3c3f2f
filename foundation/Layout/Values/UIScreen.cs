namespace Talmet.Quorin.Components.UI;

/// <summary>The screen as the layout sees it, read once: relative lengths are shares of it.</summary>
public static class UIScreen
{
    private static Size? size;
    private static float? pixelRatio;

    public static Size Size => size ??= (Size)DeviceSize();

    public static float Width => Size.Width;

    public static float Height => Size.Height;

    /// <summary>The size the game is designed for.</summary>
    public static Size DefaultSize { get; } = new(640, 1136);

    public static float DefaultWidth => DefaultSize.Width;

    public static float DefaultHeight => DefaultSize.Height;

    /// <summary>How much higher the screen was than the design when this was first asked.</summary>
    public static float PixelRatio => pixelRatio ??= Height / DefaultHeight;

    internal static Func<Vector2> DeviceSize { get; set; } = static () => Screen.Size;

    /// <summary>Lets the next reader find the present screen size.</summary>
    public static void ClearCache() => size = null;
}
