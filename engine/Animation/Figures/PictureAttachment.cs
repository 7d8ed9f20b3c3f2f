namespace Engine;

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
