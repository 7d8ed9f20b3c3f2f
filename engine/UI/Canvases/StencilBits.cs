namespace Engine;

/// <summary>
/// How shaped masks share the stencil buffer: each depth has a bit of its own among the upper four.
/// The lower four belong to materials with mask numbers of their own.
/// </summary>
internal static class StencilBits
{
    private const byte Highest = 0x80;
    private const byte All = 0xF0;

    /// <summary>Masks nested deeper than this don't cut.</summary>
    public static bool HaveRoom(byte around) => around != All;

    public static byte Deeper(byte around) => (byte)((around >> 1) | Highest);

    /// <summary>Shows only where all masks around allow it.</summary>
    public static Stencil Inside(byte bits) =>
        bits == 0 ? default : new(bits, StencilComparison.Equal, ReadMask: bits);

    /// <summary>Sets the bit of a new mask where those around it allow it.</summary>
    public static Stencil Open(byte around, byte bits) => new(bits, StencilComparison.Equal, StencilOperation.Replace, around, (byte)(bits ^ around)) { IsHidden = true };

    /// <summary>Takes the bit back.</summary>
    public static Stencil Close(byte around, byte bits) => new(around, StencilComparison.Equal, StencilOperation.Replace, around, (byte)(bits ^ around)) { IsHidden = true };
}
