/*
 * Steps colour fades from one shared list, once per update. Start enters a fade, and StepAll drops
 * it when Step returns false, because its time is up or its renderer is gone.
 */
namespace Engine;

/// <summary>Moves the colour of one canvas renderer to another colour.</summary>
internal sealed class ColorFade
{
    private static readonly List<ColorFade> Running = [];

    private CanvasRenderer? renderer;
    private Color from;
    private Color to;
    private float duration;
    private float elapsed;
    private bool ignoresTimeScale;

    static ColorFade() => Loop.Add(FramePhase.Update, StepAll);

    /// <summary>Starts from the present colour; an earlier fade ends where it is.</summary>
    public void Start(CanvasRenderer target, Color color, float seconds, bool ignoreTimeScale)
    {
        if (seconds <= 0 || target.Color == color)
        {
            // A fade still in the list would overwrite the colour set next; without a renderer its
            // next Step ends it instead.
            renderer = null;
            target.Color = color;
            return;
        }

        (from, to, duration, elapsed, ignoresTimeScale) = (target.Color, color, seconds, 0, ignoreTimeScale);
        // A fade restarted midway is still listed; a second entry would count each frame's time
        // twice.
        if (!Running.Contains(this))
        {
            Running.Add(this);
        }

        renderer = target;
    }

    private static void StepAll()
    {
        // Backwards, so that a removal shifts only fades already stepped.
        for (var i = Running.Count - 1; i >= 0; i--)
        {
            if (!Running[i].Step())
            {
                Running.RemoveAt(i);
            }
        }
    }

    private bool Step()
    {
        if (renderer.Alive() is not { } target)
        {
            return false;
        }

        elapsed += ignoresTimeScale ? Time.UnscaledDeltaTime : Time.DeltaTime;
        target.Color = Color.Lerp(from, to, elapsed / duration);
        return elapsed < duration;
    }
}
