using System.Runtime.InteropServices;
using SkiaSharp;

namespace Engine.Drawing;

internal static class Png
{
    /// <summary>Writes pixels with straight alpha, the lowest row first.</summary>
    public static byte[] Encode(ReadOnlySpan<Color32> pixels, int width, int height)
    {
        using var bitmap = new SKBitmap(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Unpremul));
        var target = MemoryMarshal.Cast<byte, Color32>(bitmap.GetPixelSpan());
        for (var row = 0; row < height; row++)
        {
            pixels.Slice(row * width, width).CopyTo(target[((height - 1 - row) * width)..]);
        }

        using var data = bitmap.Encode(SKEncodedImageFormat.Png, 100);
        return data.ToArray();
    }
}
