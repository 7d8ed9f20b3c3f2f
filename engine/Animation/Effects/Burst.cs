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

/// <summary>Where particles start and which way they fly.</summary>
public enum EmitterShape
{
    /// <summary>At one point, upwards.</summary>
    Point,

    /// <summary>In a disc of the emitter's size, away from its centre.</summary>
    Circle,

    /// <summary>At one point, upwards within the emitter's angle.</summary>
    Cone,

    /// <summary>Anywhere in a box of the emitter's size, upwards.</summary>
    Box,
}

/// <summary>How a particle lies in the world.</summary>
public enum ParticleRenderMode
{
    /// <summary>Faces the camera.</summary>
    Billboard = 0,

    /// <summary>Faces the camera, drawn out along its way.</summary>
    Stretched = 1,

    /// <summary>Lies flat on the ground.</summary>
    HorizontalBillboard = 2,

    /// <summary>Stands upright and turns to the camera.</summary>
    VerticalBillboard = 3,

    /// <summary>Is a mesh.</summary>
    Mesh = 4,
}
