namespace Engine.Drawing;

/// <summary>
/// Keeps pictures sharp that are shown larger or smaller than their files say: what stands still at another size for a moment
/// is drawn again for just that size. One with a texture for itself changes it; for one on a shared sheet a copy is shown instead.
/// </summary>
internal sealed class SizedPictures
{
    /// <summary>The place of a picture that is shown from its own texture.</summary>
    public static readonly Vector4 Unmoved = new(1, 1, 0, 0);

    /// <summary>For so many frames a picture has to be shown at yet another size before it is drawn for it; one that grows or shrinks isn't.</summary>
    public const int FramesToWait = 5;

    private const int StepsOfSize = 32;
    private const int MostCorners = 36;
    private const float Largest = 1024;

    /// <summary>What is stretched further is a plain colour.</summary>
    private const float MostStretched = 8;

    private Matrix4x4 toScreen;
    private Vector2 pixels;

    public void Begin(in Matrix4x4 worldToScreen, Vector2 sizeInPixels)
    {
        toScreen = worldToScreen;
        pixels = sizeInPixels;
    }

    /// <summary>Puts the sharper texture into the state, if there is one. Scale and offset of the picture's place in it are the result.</summary>
    public Vector4 Choose(in DrawItem item, ref DrawState state)
    {
        var isAlone = state.Program.ShowsPictureAlone;
        if (state.Texture is not PictureSheet sheet || (sheet.IsShared && !isAlone))
        {
            return Unmoved;
        }

        var size = MathF.Ceiling((SizeOf(item, state.Source, sheet) * StepsOfSize) - 0.1f) / StepsOfSize;
        if (size is <= 0 or > MostStretched || (size < 1 && !isAlone) || (!sheet.IsShared && Math.Max(sheet.Width, sheet.Height) * size > Largest))
        {
            // Other shaders may show more of the picture than the mesh tells.
            size = 1;
        }

        if (sheet.IsShared ? size == 1 : sheet.IsSharpAt(size) || !isAlone)
        {
            return Unmoved;
        }

        if (FindPicture(item.Mesh, sheet) is not { } picture || Math.Max(picture.Size.X, picture.Size.Y) * size > Largest || picture.SizedTo(size) is not { } sized)
        {
            return Unmoved;
        }

        var (from, to) = (picture.UvRect, sized.UvRect);
        var scale = to.Size / from.Size;
        state.Texture = sized.Texture;
        return new(scale, to.X - (from.X * scale.X), to.Y - (from.Y * scale.Y));
    }

    /// <summary>How many pixels of the game one pixel of the picture takes, judged by the first triangle that shows some of it; zero if that can't be told.</summary>
    private float SizeOf(in DrawItem item, ShaderSource source, PictureSheet sheet)
    {
        var matrix = source.IsOnScreen ? Matrix4x4.Identity : item.World * toScreen;
        if (matrix.M14 != 0 || matrix.M24 != 0)
        {
            return 0;
        }

        var vertices = item.Mesh.Vertices;
        var triangles = item.Mesh.Triangles;
        for (var i = 0; i + 2 < triangles.Length; i += 3)
        {
            ref var first = ref vertices[triangles[i]];
            ref var second = ref vertices[triangles[i + 1]];
            ref var third = ref vertices[triangles[i + 2]];
            var uvArea = Area(second.Uv0 - first.Uv0, third.Uv0 - first.Uv0) * sheet.Width * sheet.Height;
            if (uvArea > 0)
            {
                var area = Area(
                    Vector4.Transform(new Vector4(second.Position - first.Position, 0), matrix),
                    Vector4.Transform(new Vector4(third.Position - first.Position, 0), matrix)) * pixels.X * pixels.Y / 4;
                return MathF.Sqrt(area / uvArea) / Screen.PixelScale;
            }
        }

        return 0;
    }

    private static float Area(Vector2 first, Vector2 second) => MathF.Abs((first.X * second.Y) - (first.Y * second.X));

    private static float Area(Vector4 first, Vector4 second) => MathF.Abs((first.X * second.Y) - (first.Y * second.X));

    /// <summary>The one picture that the mesh shows; none if there are several.</summary>
    private static Picture? FindPicture(Mesh mesh, PictureSheet sheet)
    {
        if (!sheet.IsShared || mesh.VertexCount > MostCorners)
        {
            return sheet.IsShared ? null : sheet.Pictures[0];
        }

        var min = new Vector2(float.MaxValue);
        var max = new Vector2(float.MinValue);
        foreach (ref var vertex in mesh.Vertices)
        {
            min = Vector2.Min(min, vertex.Uv0);
            max = Vector2.Max(max, vertex.Uv0);
        }

        return sheet.Find(min, max);
    }
}
