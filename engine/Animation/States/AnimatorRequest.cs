namespace Engine;

/// <summary>Something that was asked of an animator; it is done in the order of asking.</summary>
internal readonly record struct AnimatorRequest(int Hash, string? Name, float Value, int Layer = AnimatorRequest.NoLayer)
{
    public const int NoLayer = int.MinValue;

    public bool IsPlay => Layer != NoLayer;
}
