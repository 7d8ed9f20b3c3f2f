namespace Engine;

/// <summary>How far a bone is from where it is at rest.</summary>
internal readonly record struct BonePose(float Turn, Vector2 Move, Vector2 Scale)
{
    public static readonly BonePose Rest = new(0, default, Vector2.One);

    public static BonePose Lerp(in BonePose from, in BonePose to, float amount) => new(
        from.Turn + ((to.Turn - from.Turn) * amount), Vector2.Lerp(from.Move, to.Move, amount), Vector2.Lerp(from.Scale, to.Scale, amount));
}
