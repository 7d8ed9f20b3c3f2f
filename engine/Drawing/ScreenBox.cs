namespace Engine.Drawing;

/// <summary>An upright part of the picture, in screen coordinates from -1 to 1.</summary>
internal readonly record struct ScreenBox(Vector2 Min, Vector2 Max)
{
    public static readonly ScreenBox Whole = new(new(-1), new(1));

    /// <summary>The box around everything that may be seen of the bounds; the whole picture if they reach behind the camera.</summary>
    public static ScreenBox Around(in Bounds bounds, in Matrix4x4 toScreen)
    {
        var box = new ScreenBox(new(float.MaxValue), new(float.MinValue));
        for (var corner = 0; corner < 8; corner++)
        {
            var point = new Vector3(
                (corner & 1) == 0 ? bounds.Min.X : bounds.Max.X,
                (corner & 2) == 0 ? bounds.Min.Y : bounds.Max.Y,
                (corner & 4) == 0 ? bounds.Min.Z : bounds.Max.Z);
            var seen = Vector4.Transform(point, toScreen);
            if (seen.W <= 0)
            {
                return Whole;
            }

            var place = new Vector2(seen.X, seen.Y) / seen.W;
            box = new(Vector2.Min(box.Min, place), Vector2.Max(box.Max, place));
        }

        return box;
    }

    public bool IsEmpty => Min.X > Max.X || Min.Y > Max.Y;

    public bool Contains(in ScreenBox other) =>
        other.Min.X >= Min.X && other.Min.Y >= Min.Y && other.Max.X <= Max.X && other.Max.Y <= Max.Y;

    public ScreenBox Intersect(in ScreenBox other) => new(Vector2.Max(Min, other.Min), Vector2.Min(Max, other.Max));
}
