namespace Engine;

/// <summary>A bone as a figure has it at rest, within its parent.</summary>
public sealed class BoneData(int index, string name, BoneData? parent, Vector2 position)
{
    public int Index { get; } = index;

    public string Name { get; } = name;

    public BoneData? Parent { get; } = parent;

    public Vector2 Position { get; } = position;

    /// <summary>Its place in the figure at rest.</summary>
    public Vector2 Place { get; } = (parent?.Place ?? default) + position;
}
