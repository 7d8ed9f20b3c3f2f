/*
 * Keeps the enabled canvases and draws the outermost ones for each view. The first Add or Remove
 * runs the static constructor, which registers the one painter with Rendering. Nested canvases
 * stay listed but are skipped, since their root's contents include them.
 */
namespace Engine;

/// <summary>Hands what the outermost canvases show to each view that sees them.</summary>
internal sealed class CanvasPainter : IDrawable
{
    private static readonly List<Canvas> Canvases = [];

    static CanvasPainter() => Rendering.Add(new CanvasPainter());

    private CanvasPainter()
    {
    }

    public static void Add(Canvas canvas) => Canvases.Add(canvas);

    public static void Remove(Canvas canvas) => Canvases.Remove(canvas);

    public void Draw(View view, DrawList list)
    {
        // All are placed before the first one is drawn.
        for (var i = 0; i < Canvases.Count; i++)
        {
            if (Canvases[i].IsRootCanvas)
            {
                Canvases[i].Place();
            }
        }

        for (var i = 0; i < Canvases.Count; i++)
        {
            if (Canvases[i].IsRootCanvas && Canvases[i].IsSeenBy(view))
            {
                Canvases[i].Contents.Draw(view, list);
            }
        }
    }
}
