using Engine.Drawing;

namespace Engine;

/// <summary>A shader with its values. Whoever changes a material that others draw with changes their look too; copy it first.</summary>
public sealed class Material : EngineObject, IShaderValues
{
    internal const string MainTextureName = "_MainTex";

    private readonly ShaderValues values = new();

    static Material() => ContentFolder.AddLoader(MaterialFile.Read, ".xml");

    public Material(Shader shader)
    {
        Shader = shader;
        base.Name = shader.Name;
    }

    /// <summary>A copy with the same shader, values, keywords and name.</summary>
    public Material(Material source)
        : this(source.Shader)
    {
        base.Name = source.Name;
        Keywords = source.Keywords;
        values.CopyFrom(source.values);
    }

    /// <summary>What images, texts and sprites are drawn with when they have no material of their own.</summary>
    public static Material Default { get; } = new(Shader.Default) { Name = "Default" };

    /// <summary>May change at any time; values that the new shader doesn't know wait for one that does.</summary>
    public Shader Shader
    {
        get;
        set
        {
            field = value;
            values.Defaults = value.Defaults;
        }
    }

    public Texture? MainTexture
    {
        get => this.GetTexture(MainTextureName);
        set => this.SetTexture(MainTextureName, value);
    }

    /// <summary>Multiplies everything drawn with the material.</summary>
    public Color Color
    {
        get => this.GetColor("_Color");
        set => this.SetColor("_Color", value);
    }

    ShaderValues IShaderValues.Values => values;

    internal ShaderValues Values => values;

    internal ShaderKeywords Keywords { get; private set; }

    /// <summary>Whether the shader reads this value or the material carries it.</summary>
    public bool HasProperty(string name) => Shader.HasProperty(name) || HasValue(name);

    public void EnableKeyword(string keyword) => Keywords |= ShaderKeywordNames.Parse(keyword);

    public void DisableKeyword(string keyword) => Keywords &= ~ShaderKeywordNames.Parse(keyword);

    public bool IsKeywordEnabled(string keyword) =>
        ShaderKeywordNames.Parse(keyword) is var flag and not ShaderKeywords.None && Keywords.HasFlag(flag);

    private bool HasValue(string name) => values.TryGet(ShaderValues.IdOf(name), out _);
}

/// <summary>Values that one renderer puts over those of its material.</summary>
public sealed class MaterialPropertyBlock : IShaderValues
{
    private readonly ShaderValues values = new();

    public bool IsEmpty => values.Count == 0;

    ShaderValues IShaderValues.Values => values;

    internal ShaderValues Values => values;

    public void Clear() => values.Clear();

    public void CopyFrom(MaterialPropertyBlock other) => values.CopyFrom(other.values);
}
