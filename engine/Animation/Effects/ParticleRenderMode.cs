namespace Engine;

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
