using System.Runtime.CompilerServices;
using Silk.NET.OpenGL;

namespace Engine.Drawing;

/// <summary>
/// Draws a list with as few state changes as its order allows: an item joins an earlier batch of the same state
/// when nothing between them touches the same part of the screen.
/// </summary>
internal sealed unsafe class Batcher
{
    private const int BatchesToSearch = 64;

    private static readonly int ColorId = ShaderValues.IdOf("_Color");
    private static readonly int MainTextureId = ShaderValues.IdOf(Material.MainTextureName);
    private static readonly int AlphaTextureId = ShaderValues.IdOf("_AlphaTex");
    private static readonly int StencilId = ShaderValues.IdOf("_Stencil");
    private static readonly int StencilReadMaskId = ShaderValues.IdOf("_StencilReadMask");
    private static readonly int StencilComparisonId = ShaderValues.IdOf("_StencilComp");

    private readonly GraphicsCard card;
    private readonly GL gl;
    private readonly StateSetter states;
    private readonly Clipper clipper = new();
    private readonly uint cornerBuffer;
    private readonly uint indexBuffer;
    private readonly uint layout;

    private Corner[] corners = new Corner[4096];
    private int cornerCount;
    private uint[] looseIndices = new uint[8192];
    private int looseCount;
    private uint[] indices = new uint[8192];
    private Piece[] pieces = new Piece[512];
    private int pieceCount;
    private Batch[] batches = new Batch[64];
    private int batchCount;

    private Matrix4x4 toScreen;
    private Vector2 pixels;

    public Batcher(GraphicsCard card)
    {
        this.card = card;
        gl = card.Gl;
        states = new(card);
        layout = gl.GenVertexArray();
        cornerBuffer = gl.GenBuffer();
        indexBuffer = gl.GenBuffer();
        gl.BindVertexArray(layout);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, cornerBuffer);
        gl.BindBuffer(BufferTargetARB.ElementArrayBuffer, indexBuffer);
        Describe(0, 4, VertexAttribPointerType.Float, 0);
        Describe(1, 4, VertexAttribPointerType.UnsignedByte, 16);
        Describe(2, 4, VertexAttribPointerType.UnsignedByte, 20);
        Describe(3, 2, VertexAttribPointerType.Float, 24);
        Describe(4, 2, VertexAttribPointerType.Float, 32);
    }

    /// <summary>How many draw calls the last list took.</summary>
    public int BatchCount => batchCount;

    /// <summary>Draws a sorted list onto the bound framebuffer.</summary>
    public void Draw(DrawList list, in Matrix4x4 worldToScreen, Vector2 sizeInPixels)
    {
        Begin(worldToScreen, sizeInPixels);
        for (var i = 0; i < list.Count; i++)
        {
            Add(list[i]);
        }

        Flush();
    }

    public void Begin(in Matrix4x4 worldToScreen, Vector2 sizeInPixels)
    {
        toScreen = worldToScreen;
        pixels = sizeInPixels;
        cornerCount = looseCount = pieceCount = batchCount = 0;
    }

    public void Add(in DrawItem item)
    {
        if (item.Texture is { IsAlive: false })
        {
            return;
        }

        var firstCorner = cornerCount;
        var firstIndex = looseCount;
        var state = StateOf(item, out var tint, out var placement);
        var matrix = state.Source.IsOnScreen ? Matrix4x4.Identity : item.World * toScreen;
        if (item.IsOnPixels)
        {
            MoveToPixels(ref matrix);
        }

        var (min, max) = AddCorners(item, matrix, tint, placement, state.Source.IsAdditive);
        if (item.Clip is { } clip && !state.Source.IgnoresClip)
        {
            var (clipMin, clipMax) = OnScreen(clip, item.World.M43);
            AddTriangles(item.Mesh, firstCorner, clipMin, clipMax, isInside: min.X >= clipMin.X && min.Y >= clipMin.Y && max.X <= clipMax.X && max.Y <= clipMax.Y);
            min = Vector2.Max(min, clipMin);
            max = Vector2.Min(max, clipMax);
        }
        else
        {
            AddTriangles(item.Mesh, firstCorner, default, default, isInside: true);
        }

        if (looseCount == firstIndex || max.X < -1 || max.Y < -1 || min.X > 1 || min.Y > 1 || min.X > max.X || min.Y > max.Y)
        {
            cornerCount = firstCorner;
            looseCount = firstIndex;
            return;
        }

        var footprint = state.Source.WritesDepth || state.Source.ClearsDepth ? Coverage.Footprint.All : Coverage.Of(min, max);
        Put(new() { FirstIndex = firstIndex, IndexCount = looseCount - firstIndex, Next = -1 }, state, footprint);
    }

    public void Flush()
    {
        if (batchCount == 0)
        {
            return;
        }

        Upload();
        states.Begin(UsesDepth());
        var start = 0;
        for (var i = 0; i < batchCount; i++)
        {
            ref var batch = ref batches[i];
            states.Apply(batch.State);
            gl.DrawElements(PrimitiveType.Triangles, (uint)batch.IndexCount, DrawElementsType.UnsignedInt, (void*)(start * sizeof(uint)));
            start += batch.IndexCount;
            batch.State = default;
        }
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
        var scaled = (Vector4.Clamp(new Vector4(color.X, color.Y, color.Z, 1) * color.W, Vector4.Zero, Vector4.One) * 255) + new Vector4(0.5f);
        return new((byte)scaled.X, (byte)scaled.Y, (byte)scaled.Z, isAdditive ? (byte)0 : (byte)scaled.W);
    }

    private void Describe(uint index, int size, VertexAttribPointerType type, int offset)
    {
        gl.EnableVertexAttribArray(index);
        gl.VertexAttribPointer(index, size, type, type == VertexAttribPointerType.UnsignedByte, (uint)sizeof(Corner), (void*)offset);
    }

    private DrawState StateOf(in DrawItem item, out Vector4 tint, out Vector4 placement)
    {
        var material = item.Material.Alive() ?? Material.Default;
        var overrides = item.Overrides is { IsEmpty: false } ? item.Overrides : null;
        var source = material.Shader.Source;
        var state = new DrawState { Source = source, Material = material, Overrides = overrides };

        tint = new(item.Tint.R, item.Tint.G, item.Tint.B, item.Tint.A);
        placement = ShaderValues.Value.Unmoved;
        var texture = item.Texture;
        var keywords = (material.Keywords | Shader.SharedKeywords) & ~ShaderKeywords.InBattle;
        if (material.Values.Count > 0 || overrides is not null)
        {
            tint *= state.Find(ColorId).Vector;
            var main = state.Find(MainTextureId);
            placement = main.Placement;
            texture = overrides is not null && overrides.Values.TryGet(MainTextureId, out var own) ? own.Texture : texture ?? main.Texture;
            keywords |= state.Find(AlphaTextureId).Texture is null ? 0 : ShaderKeywords.AlphaTexture;
        }

        state.Texture = texture.Alive() ?? Texture.White;
        keywords |= state.Texture.HoldsGlyphs ? ShaderKeywords.Glyphs : 0;
        state.Stencil = item.Stencil.IsActive ? item.Stencil : StencilOf(state);
        keywords |= state.Stencil.Operation != StencilOperation.Keep && state.Texture != Texture.White ? ShaderKeywords.Cutout : 0;
        state.Program = card.ProgramOf(source, keywords);
        if (state.Program.IsPlain)
        {
            state.Material = null;
            state.Overrides = null;
        }

        return state;
    }

    private static Stencil StencilOf(in DrawState state)
    {
        if (!state.Source.UsesStencil)
        {
            return default;
        }

        var comparison = (StencilComparison)(int)state.Find(StencilComparisonId).Vector.X;
        var operation = state.Source.IsStencilMask ? StencilOperation.Replace : StencilOperation.Keep;
        return comparison == StencilComparison.Always && operation == StencilOperation.Keep
            ? default
            : new((int)state.Find(StencilId).Vector.X, comparison, operation, (byte)state.Find(StencilReadMaskId).Vector.X) { IsHidden = state.Source.IsStencilMask };
    }

    /// <summary>Shifts an upright item so that its origin lies between pixels.</summary>
    private void MoveToPixels(ref Matrix4x4 matrix)
    {
        if (MathF.Abs(matrix.M12) > 1e-6f || MathF.Abs(matrix.M21) > 1e-6f || matrix.M44 <= 0)
        {
            return;
        }

        var half = pixels / 2;
        var place = ((new Vector2(matrix.M41, matrix.M42) / matrix.M44) + Vector2.One) * half;
        var whole = (Vector2.Round(place) / half) - Vector2.One;
        matrix.M41 = whole.X * matrix.M44;
        matrix.M42 = whole.Y * matrix.M44;
    }

    private (Vector2 Min, Vector2 Max) AddCorners(in DrawItem item, in Matrix4x4 matrix, Vector4 tint, Vector4 placement, bool isAdditive)
    {
        var vertices = item.Mesh.Vertices;
        Grow(ref corners, cornerCount + vertices.Length);
        var outline = Premultiply(new(item.Outline.R, item.Outline.G, item.Outline.B, item.Outline.A * tint.W), isAdditive: true);
        var isMoved = placement != ShaderValues.Value.Unmoved;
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
            corner.Outline = outline;
            corner.Uv0 = isMoved ? (vertex.Uv0 * new Vector2(placement.X, placement.Y)) + new Vector2(placement.Z, placement.W) : vertex.Uv0;
            corner.Uv1 = vertex.Uv1;

            // A corner behind the camera has no place on the screen: such an item may be anywhere.
            var place = new Vector2(corner.Position.X, corner.Position.Y) / corner.Position.W;
            min = corner.Position.W > 0 ? Vector2.Min(min, place) : new(-1);
            max = corner.Position.W > 0 ? Vector2.Max(max, place) : new(1);
        }

        cornerCount += vertices.Length;
        return (min, max);

        Color32 Tinted(Color32 color) => Premultiply(new Vector4(color.R, color.G, color.B, color.A) / 255 * tint, isAdditive);
    }

    private (Vector2 Min, Vector2 Max) OnScreen(Rect clip, float depth)
    {
        var first = Vector4.Transform(new Vector3(clip.Min, depth), toScreen);
        var second = Vector4.Transform(new Vector3(clip.Max, depth), toScreen);
        var (a, b) = (new Vector2(first.X, first.Y) / first.W, new Vector2(second.X, second.Y) / second.W);
        return (Vector2.Min(a, b), Vector2.Max(a, b));
    }

    private void AddTriangles(Mesh mesh, int firstCorner, Vector2 clipMin, Vector2 clipMax, bool isInside)
    {
        var triangles = mesh.Triangles;
        if (isInside)
        {
            Grow(ref looseIndices, looseCount + triangles.Length);
            foreach (var index in triangles)
            {
                looseIndices[looseCount++] = (uint)(firstCorner + index);
            }

            return;
        }

        for (var i = 0; i < triangles.Length; i += 3)
        {
            var polygon = clipper.Cut(corners[firstCorner + triangles[i]], corners[firstCorner + triangles[i + 1]], corners[firstCorner + triangles[i + 2]], clipMin, clipMax);
            AddPolygon(polygon);
        }
    }

    private void AddPolygon(ReadOnlySpan<Corner> polygon)
    {
        if (polygon.Length < 3)
        {
            return;
        }

        Grow(ref corners, cornerCount + polygon.Length);
        Grow(ref looseIndices, looseCount + ((polygon.Length - 2) * 3));
        polygon.CopyTo(corners.AsSpan(cornerCount));
        for (var i = 2; i < polygon.Length; i++)
        {
            looseIndices[looseCount++] = (uint)cornerCount;
            looseIndices[looseCount++] = (uint)(cornerCount + i - 1);
            looseIndices[looseCount++] = (uint)(cornerCount + i);
        }

        cornerCount += polygon.Length;
    }

    private void Put(Piece piece, in DrawState state, Coverage.Footprint footprint)
    {
        Grow(ref pieces, pieceCount + 1);
        pieces[pieceCount] = piece;
        var found = FindBatch(state, footprint);
        if (found < 0)
        {
            Grow(ref batches, batchCount + 1);
            found = batchCount++;
            batches[found] = new() { State = state, FirstPiece = pieceCount, LastPiece = pieceCount };
        }
        else
        {
            pieces[batches[found].LastPiece].Next = pieceCount;
            batches[found].LastPiece = pieceCount;
        }

        ref var batch = ref batches[found];
        batch.IndexCount += piece.IndexCount;
        batch.Coverage.Add(footprint);
        pieceCount++;
    }

    private int FindBatch(in DrawState state, Coverage.Footprint footprint)
    {
        for (var i = batchCount - 1; i >= Math.Max(0, batchCount - BatchesToSearch); i--)
        {
            ref var batch = ref batches[i];
            if (batch.State.Matches(state))
            {
                return i;
            }

            if (batch.Coverage.Touches(footprint))
            {
                return -1;
            }
        }

        return -1;
    }

    private void Upload()
    {
        Grow(ref indices, looseCount);
        var count = 0;
        for (var i = 0; i < batchCount; i++)
        {
            for (var piece = batches[i].FirstPiece; piece >= 0; piece = pieces[piece].Next)
            {
                looseIndices.AsSpan(pieces[piece].FirstIndex, pieces[piece].IndexCount).CopyTo(indices.AsSpan(count));
                count += pieces[piece].IndexCount;
            }
        }

        gl.BindVertexArray(layout);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, cornerBuffer);
        fixed (Corner* data = corners)
        {
            gl.BufferData(BufferTargetARB.ArrayBuffer, (nuint)(cornerCount * sizeof(Corner)), data, BufferUsageARB.StreamDraw);
        }

        fixed (uint* data = indices)
        {
            gl.BufferData(BufferTargetARB.ElementArrayBuffer, (nuint)(count * sizeof(uint)), data, BufferUsageARB.StreamDraw);
        }
    }

    private bool UsesDepth()
    {
        for (var i = 0; i < batchCount; i++)
        {
            if (batches[i].State.Source.WritesDepth)
            {
                return true;
            }
        }

        return false;
    }

    private struct Piece
    {
        public int FirstIndex;
        public int IndexCount;
        public int Next;
    }

    private struct Batch
    {
        public DrawState State;
        public Coverage Coverage;
        public int FirstPiece;
        public int LastPiece;
        public int IndexCount;
    }
}
