/*
 * Gathers draw items into batches and sends each batch to OpenGL as one draw call. The order is
 * Begin, Add for each item, then Flush; Draw does all three for a list. Add has the writer append
 * an item's triangles, and Put files them as a Piece in a Batch, whose pieces form a chain by
 * index. Flush uploads the corners, and the indices sorted by batch, then draws. The arrays are
 * kept from list to list and only the counts start anew.
 */
using Silk.NET.OpenGL;

namespace Engine.Drawing;

/// <summary>
/// Draws a list with as few state changes as its order allows: an item joins an earlier batch of the same state
/// when nothing between them touches the same part of the screen.
/// </summary>
internal sealed unsafe class Batcher
{
    /// <summary>
    /// Bounds the cost of each Add: with 100 batches only those numbered 99 down to 36 are looked
    /// at.
    /// </summary>
    private const int BatchesToSearch = 64;

    private readonly GraphicsCard card;
    private readonly GL gl;
    private readonly StateReader reader;
    private readonly StateSetter setter;
    private readonly SizedPictures sizes = new();
    private readonly CornerWriter writer = new();
    private readonly uint cornerBuffer;
    private readonly uint indexBuffer;
    private readonly uint layout;

    private uint[] indices = new uint[8192];
    private Piece[] pieces = new Piece[512];
    private int pieceCount;
    private Batch[] batches = new Batch[64];

    public Batcher(GraphicsCard card)
    {
        this.card = card;
        gl = card.Gl;
        reader = new(card);
        setter = new(card);
        layout = gl.GenVertexArray();
        cornerBuffer = gl.GenBuffer();
        indexBuffer = gl.GenBuffer();
        // The layout is bound first because it records the index buffer and the attributes set
        // below. Each attribute also remembers the corner buffer that is bound when it's
        // described.
        gl.BindVertexArray(layout);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, cornerBuffer);
        gl.BindBuffer(BufferTargetARB.ElementArrayBuffer, indexBuffer);
        // The offsets must agree with the fields of Corner: four floats, twice four bytes, then
        // two pairs of floats, ending at byte 40.
        Describe(0, 4, VertexAttribPointerType.Float, 0);
        Describe(1, 4, VertexAttribPointerType.UnsignedByte, 16);
        Describe(2, 4, VertexAttribPointerType.UnsignedByte, 20);
        Describe(3, 2, VertexAttribPointerType.Float, 24);
        Describe(4, 2, VertexAttribPointerType.Float, 32);
    }

    /// <summary>How many draw calls the last list took.</summary>
    public int BatchCount { get; private set; }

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
        sizes.Begin(worldToScreen, sizeInPixels);
        writer.Begin(worldToScreen, sizeInPixels);
        pieceCount = BatchCount = 0;
    }

    public void Add(in DrawItem item)
    {
        if (item.Texture is { IsAlive: false })
        {
            return;
        }

        var state = reader.Read(item, out var tint);
        // Choose may alter the state, so it runs before the steps that read the state or batch by
        // it.
        var placement = sizes.Choose(item, ref state);
        (state.Texture as PictureSheet)?.Want(card, item.Mesh, placement);
        if (IsInvisible(state, tint))
        {
            return;
        }

        var firstIndex = writer.Indices.Length;
        var box = writer.Write(item, state.Source, tint, placement);
        if (!box.IsEmpty)
        {
            // Depth written or cleared here can affect whatever is drawn later, so the item counts
            // as covering the whole screen and later items of another state aren't moved ahead of
            // it.
            var touched = state.Source.WritesDepth || state.Source.ClearsDepth ? ScreenBox.Whole : box;
            Put(new() { FirstIndex = firstIndex, IndexCount = writer.Indices.Length - firstIndex, Next = -1 }, state, Coverage.Of(touched));
        }
    }

    public void Flush()
    {
        if (BatchCount == 0)
        {
            return;
        }

        Upload();
        setter.Begin(UsesDepth());
        var start = 0;
        for (var i = 0; i < BatchCount; i++)
        {
            ref var batch = ref batches[i];
            setter.Apply(batch.State);
            // With an index buffer bound, the pointer is an offset in bytes: after a batch of 6
            // indices the next one starts at 24.
            gl.DrawElements(PrimitiveType.Triangles, (uint)batch.IndexCount, DrawElementsType.UnsignedInt, (void*)(start * sizeof(uint)));
            start += batch.IndexCount;
            // Lets go of the texture, which the reused array would otherwise keep alive. The state
            // is gone after this, so another Flush needs a new Begin and new items.
            batch.State = default;
        }
    }

    /// <summary>What has faded out would still cost its pixels. A mask marks them all the same, and some shaders bring colours of their own.</summary>
    private static bool IsInvisible(in DrawState state, Vector4 tint) => tint.W <= 0 && state.Program.IsPlain && state.Stencil.Operation == StencilOperation.Keep;

    /// <summary>
    /// Bytes are normalised, so 255 reaches the shader as 1, while floats arrive unchanged.
    /// </summary>
    private void Describe(uint index, int size, VertexAttribPointerType type, int offset)
    {
        gl.EnableVertexAttribArray(index);
        gl.VertexAttribPointer(index, size, type, type == VertexAttribPointerType.UnsignedByte, (uint)sizeof(Corner), (void*)offset);
    }

    private void Put(Piece piece, in DrawState state, Coverage.Footprint footprint)
    {
        if (pieceCount == pieces.Length)
        {
            Array.Resize(ref pieces, pieceCount * 2);
        }

        pieces[pieceCount] = piece;
        var found = FindBatch(state, footprint);
        if (found < 0)
        {
            found = StartBatch(state);
        }
        else
        {
            pieces[batches[found].LastPiece].Next = pieceCount;
        }

        // The reference is taken only now, since StartBatch may replace the array.
        ref var batch = ref batches[found];
        // The count is raised last, because until here it's the new piece's own index, which the
        // chain and StartBatch use.
        batch.LastPiece = pieceCount++;
        batch.IndexCount += piece.IndexCount;
        batch.Coverage.Add(footprint);
    }

    private int FindBatch(in DrawState state, Coverage.Footprint footprint)
    {
        for (var i = BatchCount - 1; i >= Math.Max(0, BatchCount - BatchesToSearch); i--)
        {
            ref var batch = ref batches[i];
            // The state is tested before the overlap because an item is drawn after all that its
            // batch already holds, so touching that batch doesn't matter. With batches A and then
            // B, an item of A's state joins A only if it doesn't touch B.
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

    private int StartBatch(in DrawState state)
    {
        if (BatchCount == batches.Length)
        {
            Array.Resize(ref batches, BatchCount * 2);
        }

        batches[BatchCount] = new() { State = state, FirstPiece = pieceCount };
        return BatchCount++;
    }

    /// <summary>Sorts the triangles by batch and hands everything to the graphics card.</summary>
    private void Upload()
    {
        var loose = writer.Indices;
        if (indices.Length < loose.Length)
        {
            indices = new uint[loose.Length * 2];
        }

        var count = 0;
        for (var i = 0; i < BatchCount; i++)
        {
            // If pieces 0 and 2 belong to the first batch and 1 to the second, they're written as
            // 0, 2, 1. The corners needn't move, since an index names the same corner wherever it
            // stands.
            for (var piece = batches[i].FirstPiece; piece >= 0; piece = pieces[piece].Next)
            {
                loose.Slice(pieces[piece].FirstIndex, pieces[piece].IndexCount).CopyTo(indices.AsSpan(count));
                count += pieces[piece].IndexCount;
            }
        }

        gl.BindVertexArray(layout);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, cornerBuffer);
        gl.BufferData(BufferTargetARB.ArrayBuffer, writer.Corners, BufferUsageARB.StreamDraw);
        gl.BufferData<uint>(BufferTargetARB.ElementArrayBuffer, indices.AsSpan(0, count), BufferUsageARB.StreamDraw);
    }

    private bool UsesDepth()
    {
        for (var i = 0; i < BatchCount; i++)
        {
            if (batches[i].State.Source.WritesDepth)
            {
                return true;
            }
        }

        return false;
    }

    /// <summary>The triangles of one item, and the piece that follows in the same batch.</summary>
    private struct Piece
    {
        public int FirstIndex;
        public int IndexCount;
        /// <summary>
        /// The number of the next piece in the batch; -1 ends the chain, since 0 is a valid piece.
        /// </summary>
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
