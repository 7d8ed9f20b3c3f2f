/*
 * Moves a float, vector or colour of a scene object from its present value to a target. Add finds
 * or makes the tween component, takes the current value as From, stores To and restarts the time.
 * Apply turns progress into a value, using Blend between the two ends, and writes it back. Colours
 * are blended as a Vector4, so their subclasses supply Color instead of value.
 */
namespace Engine;

/// <summary>A tween of one kind of value. Subclasses say how it is read and written.</summary>
public abstract class Tween<TSelf, T> : Tween
    where TSelf : Tween<TSelf, T>
{
    public T From { get; set; } = default!;

    public T To { get; set; } = default!;

    /// <summary>The value that is moved.</summary>
    public abstract T value { get; set; }

    /// <summary>Moves the value from where it is to another over so many seconds.</summary>
    public static TSelf Add(SceneObject g, float duration, T to)
    {
        // A tween of this type already on the object is used again. As From is read from the
        // present value, a new target given halfway continues without a jump.
        var tween = g.GetOrAddComponent<TSelf>();
        tween.From = tween.value;
        tween.To = to;
        tween.Restart(duration);
        return tween;
    }

    /// <summary>
    /// Exact matches give the ends themselves, free of rounding. Other values are blended without
    /// clamping: from 2 to 10, 0.25 gives 2 + 8 * 0.25 = 4, and 1.5 gives 14.
    /// </summary>
    protected sealed override void Apply(float progress) => value = progress switch
    {
        0 => From,
        1 => To,
        _ => Blend(progress),
    };

    protected abstract T Blend(float progress);
}

public abstract class FloatTween<TSelf> : Tween<TSelf, float>
    where TSelf : FloatTween<TSelf>
{
    protected sealed override float Blend(float progress) => From + ((To - From) * progress);
}

public abstract class Vector2Tween<TSelf> : Tween<TSelf, Vector2>
    where TSelf : Vector2Tween<TSelf>
{
    protected sealed override Vector2 Blend(float progress) => From + ((To - From) * progress);
}

public abstract class Vector3Tween<TSelf> : Tween<TSelf, Vector3>
    where TSelf : Vector3Tween<TSelf>
{
    public static TSelf Add(SceneObject g, float duration, float toX, float toY, float toZ) => Add(g, duration, new Vector3(toX, toY, toZ));

    protected sealed override Vector3 Blend(float progress) => From + ((To - From) * progress);
}

public abstract class Vector4Tween<TSelf> : Tween<TSelf, Vector4>
    where TSelf : Vector4Tween<TSelf>
{
    protected sealed override Vector4 Blend(float progress) => From + ((To - From) * progress);
}

/// <summary>The numbers are red, green, blue and alpha.</summary>
public abstract class ColorTween<TSelf> : Vector4Tween<TSelf>
    where TSelf : ColorTween<TSelf>
{
    public sealed override Vector4 value
    {
        get => ToVector(Color);
        set => Color = new(value.X, value.Y, value.Z, value.W);
    }

    protected abstract Color Color { get; set; }

    public static TSelf Add(SceneObject g, float duration, Color to) => Add(g, duration, ToVector(to));

    public static TSelf Add(SceneObject g, float duration, float toR, float toG, float toB, float toA) =>
        Add(g, duration, new Vector4(toR, toG, toB, toA));

    private static Vector4 ToVector(Color color) => new(color.R, color.G, color.B, color.A);
}
