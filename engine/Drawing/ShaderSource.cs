namespace Engine.Drawing;

/// <summary>
/// What the graphics card needs to know about a shader. <paramref name="shade"/> is the body of the function that colours a pixel:
/// <c>picture()</c> is the main texture in the colours of the corners, with alpha multiplied in, as the result must have it too.
/// </summary>
internal sealed class ShaderSource(string name, string shade = "return picture();")
{
    public string Name => name;

    public string Shade => shade;

    /// <summary>Numbers and vectors that it reads, with their defaults.</summary>
    public (string Name, Vector4 Default)[] Values { get; init; } = [];

    /// <summary>Textures that it reads besides the main one; a missing one is white.</summary>
    public string[] Textures { get; init; } = [];

    /// <summary>It compares pixels with marks in the stencil buffer, or sets them.</summary>
    public bool UsesStencil => Array.Exists(Values, value => value.Name == "_Stencil");

    /// <summary>Its light is added to what lies behind.</summary>
    public bool IsAdditive { get; init; }

    /// <summary>Its corners are given in screen coordinates from -1 to 1, whatever the camera sees.</summary>
    public bool IsOnScreen { get; init; }

    /// <summary>Rectangular masks don't cut it.</summary>
    public bool IgnoresClip { get; init; }

    /// <summary>It only marks pixels in the stencil buffer, for others to be compared with.</summary>
    public bool IsStencilMask { get; init; }

    /// <summary>It only resets the depth of what was drawn.</summary>
    public bool ClearsDepth { get; init; }

    /// <summary>It hides what lies behind by depth, not only by order.</summary>
    public bool WritesDepth { get; init; }
}
