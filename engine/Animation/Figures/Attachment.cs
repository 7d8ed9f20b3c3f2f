namespace Engine;

/// <summary>Something a slot can show or hold.</summary>
public abstract class Attachment(string name)
{
    public string Name { get; } = name;
}

/// <summary>An area that is not drawn.</summary>
public sealed class AreaAttachment(string name, Vector2[] corners) : Attachment(name)
{
    /// <summary>In the space of the slot's bone.</summary>
    public Vector2[] Corners { get; } = corners;
}

/// <summary>A texture with the parts of a figure. Whoever changes its material changes all parts on the page.</summary>
public sealed class AtlasPage(string name, Material? material)
{
    public string Name { get; } = name;

    public Material? Material { get; set; } = material;
}

/// <summary>The place of one part on a page, as fractions of its size.</summary>
public sealed class AtlasRegion(string name, AtlasPage page, Rect uv)
{
    public string Name { get; } = name;

    public AtlasPage Page { get; } = page;

    public Rect Uv { get; } = uv;

    /// <summary>The same place on a page of its own, so that a change of material touches nothing else.</summary>
    public AtlasRegion CopyWithPage() => new(Name, new(Page.Name, Page.Material), Uv);
}

/// <summary>An attachment with a picture.</summary>
public abstract class PictureAttachment(string name, AtlasRegion region) : Attachment(name)
{
    public AtlasRegion Region { get; } = region;

    public Color Color { get; init; } = Color.White;

    /// <summary>The corners' places in the texture.</summary>
    internal abstract Vector2[] Uvs { get; }

    internal abstract int[] Triangles { get; }

    /// <summary>An equal attachment that shares nothing with this one, down to its page.</summary>
    public abstract PictureAttachment Copy();

    /// <summary>Writes where the corners are in the space of the figure.</summary>
    internal abstract void Place(Slot slot, Span<Vector2> corners);
}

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

/// <summary>A picture cut into triangles, which moves with its bone as a whole.</summary>
public sealed class MeshAttachment(string name, AtlasRegion region, Vector2[] corners, Vector2[] uvs, int[] triangles) : PictureAttachment(name, region)
{
    /// <summary>In the space of the bone.</summary>
    public Vector2[] Corners { get; } = corners;

    internal override Vector2[] Uvs { get; } = uvs;

    internal override int[] Triangles { get; } = triangles;

    public override PictureAttachment Copy() => new MeshAttachment(Name, Region.CopyWithPage(), [.. Corners], [.. Uvs], [.. Triangles]) { Color = Color };

    internal override void Place(Slot slot, Span<Vector2> places)
    {
        for (var i = 0; i < Corners.Length; i++)
        {
            places[i] = slot.Bone.ToFigure(Corners[i]);
        }
    }
}

/// <summary>How much of a corner follows a bone, and where it lies in the space of that bone.</summary>
public readonly record struct BoneWeight(int Bone, float Weight, Vector2 Corner);

/// <summary>A picture that bends, since several bones pull at its corners.</summary>
public sealed class WeightedMeshAttachment(string name, AtlasRegion region, BoneWeight[][] corners, Vector2[] uvs, int[] triangles)
    : PictureAttachment(name, region)
{
    public BoneWeight[][] Corners { get; } = corners;

    internal override Vector2[] Uvs { get; } = uvs;

    internal override int[] Triangles { get; } = triangles;

    public override PictureAttachment Copy() =>
        new WeightedMeshAttachment(Name, Region.CopyWithPage(), Array.ConvertAll(Corners, weights => weights.ToArray()), [.. Uvs], [.. Triangles]) { Color = Color };

    internal override void Place(Slot slot, Span<Vector2> places)
    {
        var bones = slot.Skeleton.AllBones;
        for (var i = 0; i < Corners.Length; i++)
        {
            var place = default(Vector2);
            foreach (var (bone, weight, corner) in Corners[i])
            {
                place += bones[bone].ToFigure(corner) * weight;
            }

            places[i] = place;
        }
    }
}
