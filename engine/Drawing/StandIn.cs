/*
 * Draws a pale rounded box with an outline and a cross through it, fitted to the size the
 * constructor was given.
 */
using SkiaSharp;

namespace Engine.Drawing;

/// <summary>Shows that a picture is missing, without hurting the eye.</summary>
internal sealed class StandIn : PictureFile
{
    private static readonly SKColor Violet = new(0x7A, 0x56, 0x72);

    public StandIn(Vector2 size) => Size = size;

    public override void Draw(SKCanvas canvas)
    {
        using var paint = new SKPaint { Color = Violet.WithAlpha(60), IsAntialias = true };
        // The inset of 2 leaves room for the outline, which reaches 1 beyond the frame on each
        // side.
        var frame = new SKRect(2, 2, Size.X - 2, Size.Y - 2);
        canvas.DrawRoundRect(frame, 6, 6, paint);
        paint.Color = Violet;
        paint.Style = SKPaintStyle.Stroke;
        paint.StrokeWidth = 2;
        canvas.DrawRoundRect(frame, 6, 6, paint);
        canvas.DrawLine(frame.Left, frame.Top, frame.Right, frame.Bottom, paint);
        canvas.DrawLine(frame.Left, frame.Bottom, frame.Right, frame.Top, paint);
    }
}
