namespace Engine;

/// <summary>One thing to draw, in the order that its layer, order and distance give it among all others that a camera sees.</summary>
public struct DrawItem(Mesh mesh, Matrix4x4 world)
{
    public Mesh Mesh = mesh;

    /// <summary>From the mesh's space to the world.</summary>
    public Matrix4x4 World = world;

    /// <summary>Null draws as <see cref="Engine.Material.Default"/> does.</summary>
    public Material? Material;

    /// <summary>Shown instead of the material's own main texture.</summary>
    public Texture? Texture;

    /// <summary>Values put over those of the material.</summary>
    public MaterialPropertyBlock? Overrides;

    /// <summary>Multiplies the colours of the corners.</summary>
    public Color Tint = Color.White;

    /// <summary>The colour around glyphs that were laid out with an outline.</summary>
    public Color Outline = Color.Black;

    /// <summary>Nothing outside of this part of the picture is drawn, which runs from (-1, -1) at the lower left to (1, 1).</summary>
    public Rect? Clip;

    public Stencil Stencil;

    /// <summary>The id of a sorting layer.</summary>
    public int SortingLayer;

    /// <summary>Higher ones cover lower ones of the same layer.</summary>
    public int SortingOrder;

    /// <summary>From the camera; nearer items cover farther ones of the same order. What is equally far keeps the order of adding.</summary>
    public float Distance;

    /// <summary>Moves the item to whole pixels of the screen while it isn't turned, which keeps small text sharp.</summary>
    public bool IsOnPixels;
}
