/*
 * Holds a rectangle's layout values as plain numbers, so that they can be read, compared or
 * altered without touching the rectangle itself. FromRectTransform takes a snapshot, and
 * ApplicateToRectTransform writes one back; the vector properties only pair up the fields. As a
 * struct it is copied on assignment, so a changed copy has no effect until it is applied.
 */
namespace Talmet.Quorin.Components.UI;

/// <summary>What the layout writes into a rectangle: pivot, anchors, the corners' offsets from them, size and scale.</summary>
public struct RectTransformSettings
{
    public float PivotX;
    public float PivotY;
    public float AnchorMinX;
    public float AnchorMaxX;
    public float AnchorMinY;
    public float AnchorMaxY;
    public float OffsetMinX;
    public float OffsetMaxX;
    public float OffsetMinY;
    public float OffsetMaxY;
    public float SizeDeltaX;
    public float SizeDeltaY;
    /// <summary>
    /// The scale is zero in a default value, so it has to be filled in before applying, or the
    /// target gets a scale of zero.
    /// </summary>
    public float ScaleX;
    public float ScaleY;
    public float ScaleZ;

    public readonly Vector2 Pivot => new(PivotX, PivotY);

    public readonly Vector2 AnchorMin => new(AnchorMinX, AnchorMinY);

    public readonly Vector2 AnchorMax => new(AnchorMaxX, AnchorMaxY);

    public readonly Vector2 OffsetMin => new(OffsetMinX, OffsetMinY);

    public readonly Vector2 OffsetMax => new(OffsetMaxX, OffsetMaxY);

    public readonly Vector2 SizeDelta => new(SizeDeltaX, SizeDeltaY);

    public readonly Vector3 LocalScale => new(ScaleX, ScaleY, ScaleZ);

    public static RectTransformSettings FromRectTransform(RectTransform rectTransform)
    {
        // Each of these vectors is read from the rectangle once and then split into its
        // components.
        var (min, max, size, scale) = (rectTransform.OffsetMin, rectTransform.OffsetMax, rectTransform.SizeDelta, rectTransform.LocalScale);
        return new()
        {
            PivotX = rectTransform.Pivot.X,
            PivotY = rectTransform.Pivot.Y,
            AnchorMinX = rectTransform.AnchorMin.X,
            AnchorMaxX = rectTransform.AnchorMax.X,
            AnchorMinY = rectTransform.AnchorMin.Y,
            AnchorMaxY = rectTransform.AnchorMax.Y,
            OffsetMinX = min.X,
            OffsetMaxX = max.X,
            OffsetMinY = min.Y,
            OffsetMaxY = max.Y,
            SizeDeltaX = size.X,
            SizeDeltaY = size.Y,
            ScaleX = scale.X,
            ScaleY = scale.Y,
            ScaleZ = scale.Z,
        };
    }

    /// <summary>The offsets decide the place and the size delta the size, should the two disagree.</summary>
    public readonly void ApplicateToRectTransform(RectTransform target)
    {
        var pivot = Pivot;
        // Place gets the pivot's position, found by weighting the two corners with the pivot. With
        // offsets 10 and 30 and a pivot of 0.25 this is 10 * 0.75 + 30 * 0.25 = 15, a quarter of
        // the way from the lower to the upper corner. A pivot of 0 gives the lower offset and 1
        // the upper.
        target.Place(AnchorMin, AnchorMax, pivot, (OffsetMin * (Vector2.One - pivot)) + (OffsetMax * pivot), SizeDelta);
        // Place isn't given the scale, so it is set separately.
        target.LocalScale = LocalScale;
    }
}

/// <summary>A rectangle before and after the layout wrote it.</summary>
public sealed record RectTransformSettingsChangeSet(
    RectTransformSettings OldValue,
    RectTransformSettings NewValue,
    Vector3 OldWorldPosition,
    Vector3 NewWorldPosition,
    Vector3 OldLocalPosition,
    Vector3 NewLocalPosition);
