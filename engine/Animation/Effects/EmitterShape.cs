namespace Engine;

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
