/*
 * Computes an elastic easing from a sine whose strength changes exponentially, and joins two
 * half-length swings where both halves of the movement differ.
 */
namespace Engine;

/// <summary>Swings around its start or end like a spring.</summary>
internal sealed class ElasticEasing(EasingSide side, float amplitude, float period) : Easing
{
    public override float Calculate(float time, float beginningValue, float valueDelta, float duration) =>
        beginningValue + (valueDelta * Progress(duration > 0 ? time / duration : 1, duration));

    private float Progress(float progress, float duration)
    {
        // The swing does not land exactly on 0 or 1, so the ends are given directly. This also
        // catches a duration of 0, which would make the wave's length 0.
        if (progress is 0 or 1)
        {
            return progress;
        }

        return side switch
        {
            EasingSide.In => -Swing(progress - 1, 10, duration, 0.3f),
            EasingSide.Out => Swing(progress, -10, duration, 0.3f) + 1,
            EasingSide.InOut when progress < 0.5f => -Swing((2 * progress) - 1, 10, duration, 0.45f) / 2,
            EasingSide.InOut => (Swing((2 * progress) - 1, -10, duration, 0.45f) / 2) + 1,
            _ when progress < 0.5f => (Swing(2 * progress, -10, duration, 0.3f) + 1) / 2,
            _ => (1 - Swing((2 * progress) - 2, 10, duration, 0.3f)) / 2,
        };
    }

    /// <summary>A wave that grows or fades with time.</summary>
    private float Swing(float progress, float growth, float duration, float defaultPeriod)
    {
        var length = period == 0 ? duration * defaultPeriod : period;
        // Shifts the sine so that Swing is -1 at progress 0, which lets Out start at -1 + 1 = 0.
        // With amplitude 2, the offset is a twelfth of the length, and 2 * sin(-30°) = -1. Below
        // 1, Asin would have no result.
        var offset = amplitude < 1 ? length / 4 : length / MathF.Tau * MathF.Asin(1 / amplitude);
        return Math.Max(amplitude, 1) * MathF.Pow(2, growth * progress) * MathF.Sin(((progress * duration) - offset) * MathF.Tau / length);
    }
}
