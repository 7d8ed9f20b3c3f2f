namespace Engine;

/// <summary>One particle as it is now. Places are in the world, or in the emitter's space if it simulates there.</summary>
public struct Particle
{
    public Vector3 Position;
    public Vector3 Velocity;

    /// <summary>Seconds since it started, and how many it lives.</summary>
    public float Age;
    public float Lifetime;

    public float StartSize;
    public Color StartColor;

    /// <summary>In radians, clockwise.</summary>
    public float Rotation;

    /// <summary>Radians a second.</summary>
    public float Spin;

    /// <summary>Which picture of the sheet it starts with.</summary>
    public int Frame;

    /// <summary>How much of its life is over, from 0 to 1.</summary>
    public readonly float Share => Lifetime > 0 ? Math.Min(Age / Lifetime, 1) : 1;
}
