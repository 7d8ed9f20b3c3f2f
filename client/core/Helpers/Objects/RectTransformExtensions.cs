/// <summary>Sizes and centres of rectangles.</summary>
public static class RectTransformExtensions
{
    public static float GetWidth(this RectTransform transform) => transform.Rect.Width;

    public static float GetHeight(this RectTransform transform) => transform.Rect.Height;

    public static Vector2 GetSize(this RectTransform transform) => transform.Rect.Size;

    /// <summary>Grows or shrinks the rectangle around its pivot, whatever its anchors are.</summary>
    public static void SetSize(this RectTransform transform, Vector2 newSize) => transform.SizeDelta += newSize - transform.Rect.Size;

    public static void SetWidth(this RectTransform transform, float newWidth) => transform.SetSize(new(newWidth, transform.GetHeight()));

    public static void SetHeight(this RectTransform transform, float newHeight) => transform.SetSize(new(transform.GetWidth(), newHeight));

    public static Vector2 GetCenterWorldPosition(this RectTransform transform)
    {
        var center = transform.TransformPoint(new(transform.Rect.Center, 0));
        return new(center.X, center.Y);
    }

    /// <summary>The rectangle as another transform sees it, if neither is turned against the other.</summary>
    public static Rect RelativeTo(this RectTransform transform, Transform to)
    {
        var (min, max) = (At(transform.Rect.Min), At(transform.Rect.Max));
        return new(min.X, min.Y, max.X - min.X, max.Y - min.Y);

        Vector3 At(Vector2 corner) => to.InverseTransformPoint(transform.TransformPoint(new(corner, 0)));
    }
}
