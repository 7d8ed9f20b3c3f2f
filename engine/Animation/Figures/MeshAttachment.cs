namespace Engine;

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
