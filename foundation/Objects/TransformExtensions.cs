namespace Talmet.Quorin.Extensions;

/// <summary>Sets the given parts of a place and keeps the others.</summary>
public static class TransformExtensions
{
    public static void Position(this Transform transform, float? x = null, float? y = null, float? z = null) =>
        transform.Position = transform.Position.With(x, y, z);

    public static void PositionLocal(this Transform transform, float? x = null, float? y = null, float? z = null) =>
        transform.LocalPosition = transform.LocalPosition.With(x, y, z);

    public static void ScaleLocal(this Transform transform, float? x = null, float? y = null, float? z = null) =>
        transform.LocalScale = transform.LocalScale.With(x, y, z);

    private static Vector3 With(this Vector3 vector, float? x, float? y, float? z) => new(x ?? vector.X, y ?? vector.Y, z ?? vector.Z);
}

/// <summary>Sets the given parts of a rectangle and keeps the others.</summary>
public static class RectTransformExtensions
{
    public static void SizeDelta(this RectTransform rectTransform, float? x = null, float? y = null) =>
        rectTransform.SizeDelta = rectTransform.SizeDelta.With(x, y);

    public static void AnchoredPosition(this RectTransform rectTransform, float? x = null, float? y = null) =>
        rectTransform.AnchoredPosition = rectTransform.AnchoredPosition.With(x, y);

    public static void AnchorMax(this RectTransform rectTransform, float? x = null, float? y = null) =>
        rectTransform.AnchorMax = rectTransform.AnchorMax.With(x, y);

    public static void AnchorMin(this RectTransform rectTransform, float? x = null, float? y = null) =>
        rectTransform.AnchorMin = rectTransform.AnchorMin.With(x, y);

    private static Vector2 With(this Vector2 vector, float? x, float? y) => new(x ?? vector.X, y ?? vector.Y);
}
