/*
 * Moves a number evenly: To sets the speed once, from wherever the value stands, and Step applies
 * it.
 */
namespace Engine;

/// <summary>A number on its way to another one, such as a volume.</summary>
public struct Fade(float value)
{
    private float speed;

    public float Value { get; private set; } = value;

    public float Target { get; private set; } = value;

    public void To(float target, float seconds)
    {
        Target = target;
        speed = seconds > 0 ? MathF.Abs(target - Value) / seconds : 0;
        // Without time or distance there is no speed, so the value jumps.
        if (speed == 0)
        {
            Value = target;
        }
    }

    public void Step(float deltaTime)
    {
        var step = speed * deltaTime;
        // With 0.1 left and a step of 0.25, it lands on the target, not beyond.
        Value = MathF.Abs(Target - Value) <= step ? Target : Value + (MathF.Sign(Target - Value) * step);
    }
}
