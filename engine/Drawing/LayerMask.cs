/*
 * Stores a set of layers as the bits of an int, where bit n stands for layer n, and converts
 * freely to and from that int.
 */
using System.Diagnostics.CodeAnalysis;

namespace Engine;

/// <summary>A set of render layers. In files it is a list of their names, or "Everything" or "Nothing".</summary>
public readonly record struct LayerMask(int Bits) : IParsable<LayerMask>
{
    /// <summary>
    /// -1 has all 32 bits set.
    /// </summary>
    public static readonly LayerMask Everything = new(-1);
    public static readonly LayerMask Nothing = default;

    public static implicit operator LayerMask(int bits) => new(bits);

    public static implicit operator int(LayerMask mask) => mask.Bits;

    public static LayerMask Parse(string text, IFormatProvider? provider = null) =>
        TryParse(text, provider, out var mask) ? mask : throw new FormatException($"'{text}' names a layer that doesn't exist.");

    public static bool TryParse([NotNullWhen(true)] string? text, IFormatProvider? provider, out LayerMask result)
    {
        // Set before the names are read, so null or an unknown name leaves Nothing in the result.
        result = text == nameof(Everything) ? Everything : Nothing;
        if (text is null or nameof(Everything) or nameof(Nothing))
        {
            return text is not null;
        }

        var bits = 0;
        foreach (var name in text.Split(',', StringSplitOptions.TrimEntries))
        {
            var layer = Layers.FromName(name);
            if (layer < 0)
            {
                return false;
            }

            // Layers 0 and 5 give 1 | 32 = 33; a name given twice changes nothing.
            bits |= 1 << layer;
        }

        result = bits;
        return true;
    }

    /// <summary>
    /// With 33, layer 5 tests 33 &amp; 32 and is contained, layer 1 tests 33 &amp; 2 and is not.
    /// </summary>
    public bool Contains(int layer) => (Bits & (1 << layer)) != 0;
}
