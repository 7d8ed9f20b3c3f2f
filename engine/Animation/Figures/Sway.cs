namespace Engine;

/// <summary>A bone that hangs loosely, such as a scarf or hair: its end follows late and swings out.</summary>
/// <param name="End">The loose end in the space of the bone.</param>
/// <param name="Lag">Seconds by which it follows.</param>
/// <param name="Most">The widest angle from rest, in degrees.</param>
internal sealed record Sway(int Bone, Vector2 End, float Lag, float Most);

/// <summary>One loose bone of one figure.</summary>
internal sealed class SwayingBone(Sway sway)
{
    private const float LongestStep = 1 / 60f;
    private const float LongestFrame = 0.25f;

    /// <summary>Below 1 it swings past its rest.</summary>
    private const float Damping = 0.55f;

    private Vector2 end;
    private Vector2 speed;
    private bool isHanging;

    public int Bone => sway.Bone;

    /// <summary>Lets the end follow for a time in which the figure itself moved by a way, and turns the bone towards it.</summary>
    public void Follow(Bone bone, float delta, Vector2 way)
    {
        var (joint, rest) = (bone.ToFigure(default), bone.ToFigure(sway.End));
        if (!isHanging || delta > LongestFrame)
        {
            (end, speed, isHanging) = (rest, default, true);
            return;
        }

        end -= way;
        var pull = 2 * Damping / sway.Lag;
        for (var left = delta; left > 0; left -= LongestStep)
        {
            var step = MathF.Min(left, LongestStep);
            speed += ((pull * pull * (rest - end)) - (2 * Damping * pull * speed)) * step;
            end += speed * step;
        }

        var (from, to) = (rest - joint, end - joint);
        var angle = float.RadiansToDegrees(MathF.Atan2((from.X * to.Y) - (from.Y * to.X), Vector2.Dot(from, to)));
        bone.Rotation += Math.Clamp(angle, -sway.Most, sway.Most);
        bone.Update();
    }
}
