/*
 * Works out slide positions on the screen, where the edges are known, and converts them back to
 * the parent's space. GetPosition takes the element's place through world to screen,
 * GetRangedScreenPosition shifts it toward an edge, and ScreenToWorld leads back. Convert holds
 * the rule for each canvas mode, so both directions treat a canvas alike.
 */
namespace Talmet.Quorin.Components.UI.Animation;

/// <summary>Where a sliding element starts and ends, in the space of its visual parent.</summary>
public class AnimationPosition
{
    public Vector2 To { get; set; }

    public Vector2 From { get; set; }
}

/// <summary>Finds the places of elements that slide in from a screen edge or out to it.</summary>
public static class UIAnimationHelper
{
    public static Vector2 ScreenToWorld(Vector2 screenPosition, Canvas canvas) =>
        Convert(screenPosition, canvas, static (camera, point) => camera.ScreenToWorldPoint(point));

    public static Vector2 WorldToScreen(Vector2 worldPosition, Canvas canvas) =>
        Convert(worldPosition, canvas, static (camera, point) => camera.WorldToScreenPoint(point));

    public static Vector2 WorldToScreen(Vector3 worldPosition, Canvas canvas) => WorldToScreen(new Vector2(worldPosition.X, worldPosition.Y), canvas);

    /// <summary>
    /// The start and end of a slide. A range of 0 is where the element stands, 1 is just outside the edge
    /// from which the direction leads in.
    /// </summary>
    public static AnimationPosition GetPosition(UIElement target, Direction direction, float fromRange, float toRange)
    {
        // Range 0 is read from the current LocalPosition, so a call in mid-slide measures from
        // where the element is then. The target needs a canvas, a visual parent and a UI system.
        var canvas = target.GetComponentInParent<Canvas>() ?? throw new InvalidOperationException("Canvas not found.");
        var parent = target.VisualParent!.Transform;
        var place = WorldToScreen(parent.TransformPoint(target.Transform.LocalPosition), canvas);
        return new() { From = Find(fromRange), To = Find(toRange) };

        Vector2 Find(float range)
        {
            var screen = target.GetUISystem()!.RenderSize.Value;
            var point = GetRangedScreenPosition(place, direction, target.RenderSize.Value, screen, target.Pivot.Value, range);
            var local = parent.InverseTransformPoint(new(ScreenToWorld(point, canvas), 0));
            return new(local.X, local.Y);
        }
    }

    private static Vector2 GetRangedScreenPosition(
        Vector2 place, Direction direction, Size targetSize, Size screenSize, Vector2 pivot, float range)
    {
        var size = new Vector2(targetSize.Width, targetSize.Height);
        // The shift that brings the element's right or top edge to 0. At x 960 with width 200 and
        // pivot 0.5 it is -960 - 100 = -1060, which puts the pivot at -100.
        var before = -place - ((Vector2.One - pivot) * size);
        // The shift that brings its left or bottom edge to the screen's far end: on a width of
        // 1920, 1920 - 960 + 100 = 1060, so the pivot lands on 2020.
        var after = new Vector2(screenSize.Width, screenSize.Height) - place + (pivot * size);
        // The range isn't clamped: 0.5 goes half the way and 2 twice as far.
        return place + (range * direction switch
        {
            Direction.LeftToRight => new(before.X, 0),
            Direction.RightToLeft => new(after.X, 0),
            Direction.BottomToTop => new(0, before.Y),
            Direction.TopToBottom => new(0, after.Y),
            _ => Vector2.Zero,
        });
    }

    private static Vector2 Convert(Vector2 position, Canvas canvas, Func<Camera, Vector3, Vector3> convert)
    {
        switch (canvas.Mode)
        {
            case CanvasMode.Camera when canvas.WorldCamera is { } camera:
                var converted = convert(camera, new(position, 0));
                return new(converted.X, converted.Y);
            // A camera canvas without a WorldCamera gets here too and, like an overlay, takes
            // world and screen positions as the same.
            case CanvasMode.Overlay or CanvasMode.Camera:
                return position;
            default:
                throw new NotImplementedException($"PositionAnimation does not support for Canvas.RenderMode:{canvas.Mode}");
        }
    }
}
