namespace Engine;

/// <summary>The room between the edges of a layout group and its children.</summary>
public sealed class Padding
{
    [Stored]
    public int Left { get; set; }

    [Stored]
    public int Right { get; set; }

    [Stored]
    public int Top { get; set; }

    [Stored]
    public int Bottom { get; set; }

    /// <summary>The first edge along an axis: left or top.</summary>
    internal float Start(int axis) => axis == 0 ? Left : Top;

    internal float Sum(int axis) => axis == 0 ? Left + Right : Top + Bottom;
}
