using System.Numerics;

namespace Engine.Tests.Drawing;

/// <summary>A picture in memory, with short ways to draw shapes and look at pixels.</summary>
internal sealed class Canvas : IDrawable, IDisposable
{
    public static readonly Color32 Red = new(255, 0, 0);
    public static readonly Color32 Green = new(0, 255, 0);
    public static readonly Color32 Blue = new(0, 0, 255);
    public static readonly Color32 Black = new(0, 0, 0);

    private readonly Surface surface;
    private readonly List<DrawItem> items = [];
    private readonly View view = new() { Projection = View.Overlay.Projection, Clear = ClearFlags.SolidColor };
    private Color32[] pixels = [];
    private int width;

    public Canvas(float scale = 1)
    {
        surface = Surface.OpenOffscreen(scale);
        Rendering.Add(this);
    }

    /// <summary>A rectangle of one colour, from its lower left corner.</summary>
    public static DrawItem Box(Rect rect, Color32 color)
    {
        var mesh = new Mesh();
        mesh.AddQuad(
            new(default, color, new(0, 0)),
            new(new(0, rect.Height, 0), color, new(0, 1)),
            new(new(rect.Width, rect.Height, 0), color, new(1, 1)),
            new(new(rect.Width, 0, 0), color, new(1, 0)));
        return new(mesh, Matrix4x4.CreateTranslation(rect.X, rect.Y, 0));
    }

    public static Texture Pixels(int width, params Color32[] colors)
    {
        var texture = new Texture(width, colors.Length / width) { Filter = FilterMode.Point };
        texture.SetPixels(colors);
        return texture;
    }

    public Canvas Add(in DrawItem item)
    {
        items.Add(item);
        return this;
    }

    public Canvas Render()
    {
        // The first look tells which pictures are needed.
        Rendering.Draw(view);
        Rendering.WaitForPictures();
        return RenderAtOnce();
    }

    /// <summary>Shows what has come so far.</summary>
    public Canvas RenderAtOnce()
    {
        Rendering.Draw(view);
        pixels = surface.ReadPixels(out width, out _);
        surface.Present();
        return this;
    }

    /// <summary>The colour of a real pixel, counted from the lower left.</summary>
    public Color32 At(int x, int y) => pixels[(y * width) + x];

    public void Draw(View target, DrawList list)
    {
        for (var i = 0; target == view && i < items.Count; i++)
        {
            list.Add(items[i]);
        }
    }

    public void Dispose()
    {
        Rendering.Remove(this);
        surface.Dispose();
    }
}
