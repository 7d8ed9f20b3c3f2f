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
        && Stencil == other.Stencil
        && HasValuesOf(other);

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

    /// <summary>Each figure has a material of its own; they can still be drawn at once while the shader reads the same from them.</summary>
    private readonly bool HasValuesOf(in DrawState other)
    {
        if (ReferenceEquals(Material, other.Material) && ReferenceEquals(Overrides, other.Overrides))
        {
            return true;
        }

        foreach (var slot in Program.Values)
        {
            if (Find(slot.Id).Vector != other.Find(slot.Id).Vector)
            {
                return false;
            }
        }

        foreach (var id in Program.Textures)
        {
            if (!ReferenceEquals(Find(id).Texture, other.Find(id).Texture))
            {
                return false;
            }
        }

        return true;
    }
}
