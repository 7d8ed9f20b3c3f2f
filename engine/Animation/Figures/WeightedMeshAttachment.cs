namespace Engine;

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
