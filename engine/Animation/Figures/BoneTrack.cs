namespace Engine;

/// <summary>Turns in degrees, moves in pixels of the art and scales a bone, from where it is at rest.</summary>
internal sealed class BoneTrack(ContentNode node, Keyframes? turn, Keyframes? move, Keyframes? scale) : PartTrack(node)
{
    /// <summary>Pixels of the art in one unit of the world.</summary>
    private const float PixelsPerUnit = 100;

    public BonePose At(float time)
    {
        var (moved, scaled) = (move?.At(time) ?? default, scale?.At(time) ?? Vector4.One);
        return new(turn?.At(time).X ?? 0, new Vector2(moved.X, moved.Y) / PixelsPerUnit, new(scaled.X, scaled.Y));
    }
}
