using Talmet.Quorin;

namespace Solvane.Quorin.Features.UI;

/// <summary>Finds places on the screen through the main camera of the screens.</summary>
public static class Vector2Extentions
{
    private static Camera Camera => CommonCamera.Instance.MainUICamera;

    public static Vector2 ScreenToWorldPoint(this Vector2 screenPosition) => new Vector3(screenPosition, 0).ScreenToWorldPoint();

    public static Vector2 ScreenToWorldPoint(this Vector3 screenPosition) => Flatten(Camera.ScreenToWorldPoint(screenPosition));

    public static Vector2 WorldToScreenPoint(this Vector2 worldPosition) => new Vector3(worldPosition, 0).WorldToScreenPoint();

    public static Vector2 WorldToScreenPoint(this Vector3 worldPosition) => Flatten(Camera.WorldToScreenPoint(worldPosition));

    private static Vector2 Flatten(Vector3 place) => new(place.X, place.Y);
}

public static class CanvasExtentions
{
    private const float DefaultAspect = 1.778f;

    /// <summary>How much larger the screen is than the one that the game was designed for.</summary>
    public static float ScreenScale { get; } = ScaleOf(GameScreen.Size);

    /// <summary>Lays a canvas over a panel.</summary>
    public static void SetRectFromPanel(this Canvas canvas, PanelBase panel)
    {
        var place = (RectTransform)canvas.Transform;
        place.Position = panel.RectTransform.Position;
        place.SizeDelta = panel.RectTransform.SizeDelta;
        place.LocalScale = Vector3.One;
        panel.InvalidateMeasure();
    }

    internal static float ScaleOf(Vector2 screen) =>
        screen.Y / screen.X > DefaultAspect ? screen.X / GameScreen.DefaultWidth : screen.Y / GameScreen.DefaultHeight;
}
