namespace Engine;

/// <summary>A picture that moves with its bone as a whole.</summary>
public sealed class RegionAttachment : PictureAttachment
{
    private static readonly int[] TwoTriangles = [0, 1, 2, 2, 3, 0];
    private readonly Vector2[] corners;

    /// <param name="place">The rectangle that the picture fills in the space of the bone.</param>
    /// <param name="isMirrored">Shows the picture the other way round.</param>
    public RegionAttachment(string name, AtlasRegion region, Rect place, bool isMirrored = false)
        : base(name, region)
    {
        (Area, IsMirrored) = (place, isMirrored);
        corners = [place.Min, new(place.X, place.Max.Y), place.Max, new(place.Max.X, place.Y)];
        var (left, right) = isMirrored ? (region.Uv.Max.X, region.Uv.X) : (region.Uv.X, region.Uv.Max.X);
        Uvs = [new(left, region.Uv.Y), new(left, region.Uv.Max.Y), new(right, region.Uv.Max.Y), new(right, region.Uv.Y)];
    }

    public Rect Area { get; }

    public bool IsMirrored { get; }

    internal override Vector2[] Uvs { get; }

    internal override int[] Triangles => TwoTriangles;

    public override PictureAttachment Copy() => new RegionAttachment(Name, Region.CopyWithPage(), Area, IsMirrored) { Color = Color };

    internal override void Place(Slot slot, Span<Vector2> places)
    {
        for (var i = 0; i < corners.Length; i++)
        {
            places[i] = slot.Bone.ToFigure(corners[i]);
        }
    }
}
