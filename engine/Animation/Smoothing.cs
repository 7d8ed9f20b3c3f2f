namespace Engine;

/// <summary>Movement that slows down by itself.</summary>
public static class Smoothing
{
    /// <summary>
    /// Brings a value nearer to its target, as a spring does that never swings over.
    /// The time is about what the whole way takes; the speed is carried from step to step.
    /// </summary>
    public static float Damp(float current, float target, ref float velocity, float time, float deltaTime)
    {
        var stiffness = 2 / Math.Max(time, 0.0001f);
        var fading = MathF.Exp(-stiffness * deltaTime);
        var way = current - target;
        var pull = (velocity + (stiffness * way)) * deltaTime;
        velocity = (velocity - (stiffness * pull)) * fading;
        return target + ((way + pull) * fading);
    }
}
