/*
 * Collects the corners and indices of many items in two growing arrays. Begin sets the projection
 * and the picture's size and empties both; each Write then appends one item. Write places and
 * colours the corners while measuring their box, then either copies the mesh's triangles or sends
 * them through the clipper. Corners and Indices show the arrays as they are at that moment, so
 * read them again after a Write, which may replace the arrays.
 */
namespace Engine.Drawing;

/// <summary>Turns items into corners and triangles on the screen: placed, coloured and clipped.</summary>
internal sealed class CornerWriter
{
    private readonly Clipper clipper = new();
    private Corner[] corners = new Corner[4096];
    private uint[] indices = new uint[8192];
    private int cornerCount;
    private int indexCount;
    private Matrix4x4 toScreen;
    private Vector2 pixels;

    public ReadOnlySpan<Corner> Corners => corners.AsSpan(0, cornerCount);

    public ReadOnlySpan<uint> Indices => indices.AsSpan(0, indexCount);

    public void Begin(in Matrix4x4 worldToScreen, Vector2 sizeInPixels)
    {
        toScreen = worldToScreen;
        pixels = sizeInPixels;
        cornerCount = indexCount = 0;
    }

    /// <summary>Adds the item's triangles to the end of <see cref="Indices"/> and tells which part of the screen they touch: an empty one if none is left.</summary>
    public ScreenBox Write(in DrawItem item, ShaderSource source, Vector4 tint, Vector4 placement)
    {
        var (firstCorner, firstIndex) = (cornerCount, indexCount);
        var matrix = source.IsOnScreen ? Matrix4x4.Identity : item.World * toScreen;
        if (item.IsOnPixels)
        {
            MoveToPixels(ref matrix);
        }

        var box = AddCorners(item, matrix, tint, placement, source.IsAdditive);
        // Without a clip the limits are the item's own box, so AddTriangles copies the triangles
        // uncut.
        var limits = item.Clip is { } clip && !source.IgnoresClip ? new(clip.Min, clip.Max) : box;
        var visible = box.Intersect(limits).Intersect(ScreenBox.Whole);
        if (!visible.IsEmpty)
        {
            AddTriangles(item.Mesh.Triangles, firstCorner, box, limits);
        }

        // Nothing was added, so the corners are taken back too, and the returned box has its
        // minimum above its maximum.
        if (indexCount == firstIndex)
        {
            cornerCount = firstCorner;
            return new(Vector2.One, Vector2.Zero);
        }

        return visible;
    }

    private static void Grow<T>(ref T[] array, int length)
    {
        if (array.Length < length)
        {
            Array.Resize(ref array, Math.Max(length, array.Length * 2));
        }
    }

    private static Color32 Premultiply(Vector4 color, bool isAdditive)
    {
        // Colours are multiplied by alpha before rounding: (1, 0.5, 0, 0.5) becomes 128, 64, 0,
        // 128. Additive items store an alpha of 0 but keep the scaled colours.
        var scaled = (Vector4.Clamp(new Vector4(color.X, color.Y, color.Z, 1) * color.W, Vector4.Zero, Vector4.One) * 255) + new Vector4(0.5f);
        return new((byte)scaled.X, (byte)scaled.Y, (byte)scaled.Z, isAdditive ? (byte)0 : (byte)scaled.W);
    }

    /// <summary>Shifts an upright item so that its origin lies between pixels.</summary>
    private void MoveToPixels(ref Matrix4x4 matrix)
    {
        // A turned item, or one whose origin has no positive w to divide by, stays where it is.
        if (MathF.Abs(matrix.M12) > 1e-6f || MathF.Abs(matrix.M21) > 1e-6f || matrix.M44 <= 0)
        {
            return;
        }

        var half = pixels / 2;
        // The origin goes to pixels, is rounded and goes back: at a width of 800, x = 0.001 is
        // pixel 400.4, which becomes 400 and so x = 0. Multiplying by M44 afterwards undoes the
        // later division by w.
        var place = ((new Vector2(matrix.M41, matrix.M42) / matrix.M44) + Vector2.One) * half;
        var whole = (Vector2.Round(place) / half) - Vector2.One;
        matrix.M41 = whole.X * matrix.M44;
        matrix.M42 = whole.Y * matrix.M44;
    }

    private ScreenBox AddCorners(in DrawItem item, in Matrix4x4 matrix, Vector4 tint, Vector4 placement, bool isAdditive)
    {
        var vertices = item.Mesh.Vertices;
        // Growing comes before any reference into the array is taken. The mesh needs at least one
        // vertex, since the first colour is read below; DrawList.Add drops empty meshes.
        Grow(ref corners, cornerCount + vertices.Length);
        // Of the tint only the alpha counts here, so an outline fades with its item but keeps its
        // own colour.
        var outline = Premultiply(new(item.Outline.R, item.Outline.G, item.Outline.B, item.Outline.A * tint.W), isAdditive: true);
        var isMoved = placement != SizedPictures.Unmoved;
        // Neighbouring vertices often share a colour, so the last result is reused until the
        // colour changes.
        var lastColor = vertices[0].Color;
        var lastResult = Tinted(lastColor);
        var min = new Vector2(float.MaxValue);
        var max = new Vector2(float.MinValue);
        for (var i = 0; i < vertices.Length; i++)
        {
            ref var vertex = ref vertices[i];
            ref var corner = ref corners[cornerCount + i];
            corner.Position = Vector4.Transform(vertex.Position, matrix);
            if (vertex.Color != lastColor)
            {
                lastColor = vertex.Color;
                lastResult = Tinted(lastColor);
            }

            corner.Color = lastResult;
            corner.Outline = vertex.Uv1 == Vertex.Picture ? default : outline;
            corner.Uv0 = isMoved ? (vertex.Uv0 * new Vector2(placement.X, placement.Y)) + new Vector2(placement.Z, placement.W) : vertex.Uv0;
            corner.Uv1 = vertex.Uv1;

            // A corner behind the camera has no place on the screen: such an item may be anywhere.
            var place = new Vector2(corner.Position.X, corner.Position.Y) / corner.Position.W;
            // Later corners can only widen the box, so after one with w at or below 0 it still
            // covers the whole screen.
            min = corner.Position.W > 0 ? Vector2.Min(min, place) : new(-1);
            max = corner.Position.W > 0 ? Vector2.Max(max, place) : new(1);
        }

        cornerCount += vertices.Length;
        return new(min, max);

        Color32 Tinted(Color32 color) => Premultiply(new Vector4(color.R, color.G, color.B, color.A) / 255 * tint, isAdditive);
    }

    private void AddTriangles(ReadOnlySpan<int> triangles, int firstCorner, in ScreenBox box, in ScreenBox limits)
    {
        // An item wholly inside the limits keeps its shared corners; its indices only shift by the
        // place of its first corner.
        if (limits.Contains(box))
        {
            Grow(ref indices, indexCount + triangles.Length);
            foreach (var index in triangles)
            {
                indices[indexCount++] = (uint)(firstCorner + index);
            }

            return;
        }

        // Cut triangles get new corners behind the item's own. Those stay in the array as the
        // source for the remaining triangles, though no index points to them.
        for (var i = 0; i < triangles.Length; i += 3)
        {
            AddPolygon(clipper.Cut(
                corners[firstCorner + triangles[i]],
                corners[firstCorner + triangles[i + 1]],
                corners[firstCorner + triangles[i + 2]],
                limits));
        }
    }

    private void AddPolygon(ReadOnlySpan<Corner> polygon)
    {
        // Fewer than three corners mean that the triangle was cut away entirely.
        if (polygon.Length < 3)
        {
            return;
        }

        Grow(ref corners, cornerCount + polygon.Length);
        Grow(ref indices, indexCount + ((polygon.Length - 2) * 3));
        polygon.CopyTo(corners.AsSpan(cornerCount));
        // The polygon is split into a fan around its first corner: five corners give the triangles
        // 0 1 2, 0 2 3 and 0 3 4. The corner count must stay put until the loop is done, as each
        // index builds on it.
        for (var i = 2; i < polygon.Length; i++)
        {
            indices[indexCount++] = (uint)cornerCount;
            indices[indexCount++] = (uint)(cornerCount + i - 1);
            indices[indexCount++] = (uint)(cornerCount + i);
        }

        cornerCount += polygon.Length;
    }
}
