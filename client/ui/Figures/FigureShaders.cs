/*
 * Supplies figures with shaders and shared textures by short name. The shaders are looked up
 * together, no later than the first access to one of them, while a texture is loaded from
 * Resources when first asked for and then kept.
 */
namespace Solvane.Quorin.Features.SpineFigure;

/// <summary>What figures are drawn with.</summary>
internal static class FigureShaders
{
    public static readonly Shader Default = Find("Default");
    public static readonly Shader DefaultPremultiplied = Find("DefaultPremultiplied");
    public static readonly Shader ColorOverlay = Find("ColorOverlay");
    public static readonly Shader StencilMask = Find("Stencil");
    public static readonly Shader StencilMaskColorOverlay = Find("ColorOverlay-Stencil");
    public static readonly Shader TvDistortion = Find("TvDistortion");
    public static readonly Shader TvDistortionPremultiplied = Find("TvDistortionPremultiplied");
    public static readonly Shader Aura = Find("Aura");
    public static readonly Shader AuraOverlay = Find("Aura-ColorOverlay");

    /// <summary>Shows nothing. Parts that a figure doesn't wear have it.</summary>
    public static Texture BlackTransparentTexture => field ??= Load("BlackTransparent");

    public static Texture InterlaceNoiseTexture => field ??= Load("InterlaceNoise");

    public static Texture AuraWaveTexture => field ??= Load("AuraWave2");

    /// <summary>
    /// The short name goes into the middle of the full one: "Aura" gives a name that ends in
    /// "Bones-Aura-AlphaMask".
    /// </summary>
    private static Shader Find(string name) => Shader.Find($"Talmet/Solvane/Bones-{name}-AlphaMask")!;

    private static Texture Load(string name) => Resources.Load<Texture>("Textures/ShaderEmbedded/" + name)!;
}
