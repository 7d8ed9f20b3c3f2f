namespace Gallery.Visits;

/// <summary>
/// Marks a static method that answers the way to a scene. The sample player goes there in the running game, and the picture
/// bears the name; with several moments (in seconds after the arrival), it is a strip of them.
/// </summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class VisitAttribute(string name, params float[] moments) : Attribute
{
    public string Name { get; } = name;

    public float[] Moments { get; } = moments.Length == 0 ? [0.3f] : moments;
}
