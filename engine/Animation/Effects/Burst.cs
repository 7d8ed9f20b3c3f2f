namespace Engine;

/// <summary>Particles that start together.</summary>
public sealed class Burst
{
    /// <summary>Seconds after the start, in every round.</summary>
    public float Time;

    public NumberRange Count = 10;

    /// <summary>How often it comes, and after how many seconds again.</summary>
    public int Times = 1;

    public float Interval = 0.1f;
}
