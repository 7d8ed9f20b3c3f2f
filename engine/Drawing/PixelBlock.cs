using SkiaSharp;

namespace Engine.Drawing;

/// <summary>Pixels on their way to the graphics card; the edge lies outside of the picture's own place.</summary>
internal readonly record struct PixelBlock(int Width, int Height, int Edge) : IDisposable
{
    public PixelBuffer Pixels { get; } = new(Width * Height);

    /// <summary>Each half as wide and high as the one before, down to one pixel. They keep a picture smooth where it is drawn small.</summary>
    public PixelBlock[] SmallerCopies { get; private init; } = [];

    public SKImageInfo Format => new(Width, Height, SKColorType.Rgba8888, SKAlphaType.Premul);

    public void Dispose()
    {
        Pixels.Dispose();
        Array.ForEach(SmallerCopies, static copy => copy.Dispose());
    }

    public PixelBlock WithSmallerCopies()
    {
        var copies = new List<PixelBlock>();
        for (var block = this; block.Pixels.Length > 1; block = copies[^1])
        {
            copies.Add(block.Halve());
        }

        return this with { SmallerCopies = [.. copies] };
    }

    private PixelBlock Halve()
    {
        var (width, height) = (Math.Max(1, Width / 2), Math.Max(1, Height / 2));
        var half = new PixelBlock(width, height, 0);
        using var source = new SKPixmap(Format, Pixels.Start);
        using var target = new SKPixmap(half.Format, half.Pixels.Start);
        source.ScalePixels(target, new SKSamplingOptions(SKFilterMode.Linear));
        return half;
    }
}
