namespace Engine;

/// <summary>A corner of a mesh, as graphics fill it and mesh modifiers change it.</summary>
public record struct Vertex(Vector3 Position, Color32 Color, Vector2 Uv0)
{
    /// <summary>Stands in place of <see cref="Uv1"/> for a glyph that is a picture: the colour around letters isn't for it.</summary>
    public static readonly Vector2 Picture = new(-1);

    /// <summary>Coordinates in a second picture, such as a mask.</summary>
    public Vector2 Uv1;
}
