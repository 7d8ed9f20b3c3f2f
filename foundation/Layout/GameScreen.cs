namespace Talmet.Quorin;

/// <summary>The screen in pixels, and the size that screens are designed for.</summary>
public static class GameScreen
{
    public const int DefaultWidth = 640;
    public const int DefaultHeight = 1136;

    public static float Width => Screen.Width;

    public static float Height => Screen.Height;

    public static Vector2 Size => new(Width, Height);

    /// <summary>Pixels for each point of the device.</summary>
    public static int GetPointScale() => PointScaleOf(Application.Platform, Device.Model, Width);

    internal static int PointScaleOf(DevicePlatform platform, string model, float width) => platform switch
    {
        not DevicePlatform.Apple => 1,
        _ when model.Contains("iPad") => width >= 1536 ? 2 : 1,
        _ => width >= 1080 ? 3 : width >= 640 ? 2 : 1,
    };
}
