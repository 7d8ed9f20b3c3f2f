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
