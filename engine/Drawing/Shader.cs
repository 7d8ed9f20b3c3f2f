using Engine.Drawing;

namespace Engine;

/// <summary>A way to colour pixels, found by name.</summary>
public sealed class Shader : EngineObject
{
    private static readonly Dictionary<string, Shader> ByName = ShaderLibrary.All.ToDictionary(source => source.Name, source => new Shader(source));
    private static readonly SharedValues SharedByAll = new();

    private Shader(ShaderSource source)
    {
        Source = source;
        base.Name = source.Name;
        Defaults.Set(ShaderValues.IdOf("_Color"), Vector4.One);
        foreach (var (name, value) in source.Values)
        {
            Defaults.Set(ShaderValues.IdOf(name), value);
        }

        foreach (var name in source.Textures)
        {
            Defaults.Set(ShaderValues.IdOf(name), (Texture?)null);
        }
    }

    /// <summary>Draws a texture in the colours of its corners.</summary>
    public static Shader Default { get; } = Find("UI/Default")!;

    /// <summary>Values that every shader falls back to before its own defaults.</summary>
    public static IShaderValues Shared => SharedByAll;

    internal static IEnumerable<string> Names => ByName.Keys;

    internal static ShaderKeywords SharedKeywords { get; private set; }

    internal ShaderSource Source { get; }

    internal ShaderValues Defaults { get; } = new();

    public static Shader? Find(string name) => ByName.GetValueOrDefault(name);

    /// <summary>Has the graphics card prepare the shaders, one a frame, so that it needn't when they are first seen.</summary>
    public static Wait WarmUpAll() => Routine.Start(ShaderWarmUp.Run());

    /// <summary>Switches a keyword on for every material.</summary>
    public static void EnableKeyword(string keyword) => SharedKeywords |= ShaderKeywordNames.Parse(keyword);

    public static void DisableKeyword(string keyword) => SharedKeywords &= ~ShaderKeywordNames.Parse(keyword);

    public bool HasProperty(string name) => Defaults.TryGet(ShaderValues.IdOf(name), out _);

    private sealed class SharedValues : IShaderValues
    {
        ShaderValues IShaderValues.Values { get; } = new();
    }
}
