using System.Runtime.InteropServices;

namespace Engine.Drawing;

/// <summary>Transparent pixels to draw into, outside of the garbage collector's heap: that would keep the room of large pictures long after they have gone.</summary>
internal sealed unsafe class PixelBuffer(int length) : IDisposable
{
    private Color32* start = (Color32*)NativeMemory.AllocZeroed((nuint)length, (nuint)sizeof(Color32));

    ~PixelBuffer() => Dispose();

    public int Length => length;

    public nint Start => (nint)start;

    /// <summary>To be used only before <see cref="Dispose"/>.</summary>
    public Span<Color32> Span => new(start, start is null ? 0 : length);

    public void Dispose()
    {
        NativeMemory.Free(start);
        start = null;
        GC.SuppressFinalize(this);
    }
}
