namespace Engine;

/// <summary>Colours that the interface has unless told otherwise.</summary>
internal static class UIColors
{
    /// <summary>Of lines, shadows and words.</summary>
    public static readonly Color Ink = Color.Parse("#43203F");
}
