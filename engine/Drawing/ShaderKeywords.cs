namespace Engine;

/// <summary>Switches that shaders know. Each combination is a program of its own on the graphics card.</summary>
[Flags]
internal enum ShaderKeywords
{
    None = 0,

    /// <summary>The main texture holds the mask, at the place that the mask offsets give.</summary>
    AlphaMaskUv = 1,

    /// <summary>A texture of its own holds the mask.</summary>
    AlphaMaskTexture = 2,

    InBattle = 4,

    /// <summary>The main texture holds glyphs: how much of a pixel is letter, and how much is letter or outline.</summary>
    Glyphs = 8,

    /// <summary>A second texture carries the alpha of the main one.</summary>
    AlphaTexture = 16,

    /// <summary>Only pixels that the picture covers count. Leaving out pixels is slow, so only masks do it.</summary>
    Cutout = 32,
}

internal static class ShaderKeywordNames
{
    private static readonly Dictionary<string, ShaderKeywords> Flags = new()
    {
        ["ENABLE_ALPHA_MASK_UV"] = ShaderKeywords.AlphaMaskUv,
        ["ENABLE_ALPHA_MASK_TEX"] = ShaderKeywords.AlphaMaskTexture,
        ["_IN_BATTLE"] = ShaderKeywords.InBattle,
    };

    /// <summary>The switch of this name, or none: a keyword that no shader knows changes nothing.</summary>
    public static ShaderKeywords Parse(string keyword) => Flags.GetValueOrDefault(keyword);
}
