namespace Engine.Drawing;

/// <summary>An upright part of the picture, in screen coordinates from -1 to 1.</summary>
internal readonly record struct ScreenBox(Vector2 Min, Vector2 Max)
{
    public static readonly ScreenBox Whole = new(new(-1), new(1));

    public bool IsEmpty => Min.X > Max.X || Min.Y > Max.Y;

    public bool Contains(in ScreenBox other) =>
        other.Min.X >= Min.X && other.Min.Y >= Min.Y && other.Max.X <= Max.X && other.Max.Y <= Max.Y;

    public ScreenBox Intersect(in ScreenBox other) => new(Vector2.Max(Min, other.Min), Vector2.Min(Max, other.Max));
}
