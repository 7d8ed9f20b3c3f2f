namespace Engine.Drawing;

/// <summary>All that must be equal for two things to be drawn at once.</summary>
internal struct DrawState
{
    public ShaderSource Source;
    public ShaderProgram Program;
    public Texture Texture;
    public Stencil Stencil;

    /// <summary>Only for shaders that read more than the main texture.</summary>
    public Material? Material;

    public MaterialPropertyBlock? Overrides;

    public readonly bool Matches(in DrawState other) =>
        ReferenceEquals(Program, other.Program)
        && ReferenceEquals(Texture, other.Texture)
        && ReferenceEquals(Source, other.Source)
        && ReferenceEquals(Material, other.Material)
        && ReferenceEquals(Overrides, other.Overrides)
        && Stencil == other.Stencil;

    /// <summary>A value of the material, with what lies over it and below it.</summary>
    public readonly ShaderValues.Value Find(int id)
    {
        if (Overrides is not null && Overrides.Values.TryGet(id, out var value))
        {
            return value;
        }

        if (Material!.Values.TryGet(id, out value) || Shader.Shared.Values.TryGet(id, out value))
        {
            return value;
        }

        return Material.Values.Find(id);
    }
}
