using System.Runtime.InteropServices;
using SkiaSharp;

namespace Engine.Drawing;

internal static class Png
{
    /// <summary>Filters would take twice the time and make drawn pictures no smaller.</summary>
    private static readonly SKPngEncoderOptions Options = new(SKPngEncoderFilterFlags.None, 3);

    /// <summary>Writes pixels with straight alpha, the lowest row first.</summary>
    public static byte[] Encode(ReadOnlySpan<Color32> pixels, int width, int height)
    {
        using var bitmap = new SKBitmap(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Unpremul));
        var target = MemoryMarshal.Cast<byte, Color32>(bitmap.GetPixelSpan());
        for (var row = 0; row < height; row++)
        {
            pixels.Slice(row * width, width).CopyTo(target[((height - 1 - row) * width)..]);
        }

        using var content = new SKPixmap(bitmap.Info, bitmap.GetPixels());
        using var data = content.Encode(Options);
        return data!.ToArray();
    }
}
