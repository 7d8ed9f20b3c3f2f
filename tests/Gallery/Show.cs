namespace Gallery;

/// <summary>
/// Marks a static method that puts something to look at on the stage. Its picture bears the name;
/// with several moments (in seconds), the picture is a strip of them.
/// </summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class ShowAttribute(string name, params float[] moments) : Attribute
{
    public string Name { get; } = name;

    public float[] Moments { get; } = moments.Length == 0 ? [0.5f] : moments;
}
