/*
 * Holds the shaders and textures that kinds of figures choose from, as EnemyFigure does in
 * GetShader. The shaders are looked up once, when the static members of SpineFigure are
 * initialised, and a texture is loaded on first access; all figures then share them.
 */
namespace Solvane.Quorin.Features.SpineFigure;

/// <content>What figures are drawn with.</content>
public abstract partial class SpineFigure
{
    protected static Shader DefaultShader { get; } = FindShader("Default");

    protected static Shader DefaultShaderPremultiplied { get; } = FindShader("DefaultPremultiplied");

    protected static Shader ColorOverlayShader { get; } = FindShader("ColorOverlay");

    protected static Shader StencilMaskShader { get; } = FindShader("Stencil");

    protected static Shader StencilMaskColorOverlayShader { get; } = FindShader("ColorOverlay-Stencil");

    protected static Shader TvDistortionShader { get; } = FindShader("TvDistortion");

    protected static Shader TvDistortionShaderPremultiplied { get; } = FindShader("TvDistortionPremultiplied");

    protected static Shader AuraShader { get; } = FindShader("Aura");

    protected static Shader AuraOverlayShader { get; } = FindShader("Aura-ColorOverlay");

    /// <summary>Shows nothing. Parts that a figure doesn't wear have it.</summary>
    protected static Texture BlackTransparentTexture => field ??= LoadTexture("BlackTransparent");

    protected static Texture InterlaceNoiseTexture => field ??= LoadTexture("InterlaceNoise");

    protected static Texture AuraWaveTexture => field ??= LoadTexture("AuraWave2");

    /// <summary>
    /// Takes only the part of the name that varies: "ColorOverlay-Stencil" gives a name that ends
    /// in "Bones-ColorOverlay-Stencil-AlphaMask".
    /// </summary>
    private static Shader FindShader(string name) => Shader.Find($"Talmet/Solvane/Bones-{name}-AlphaMask")!;

    /// <summary>
    /// The path is relative to a Resources folder and has no file extension, as in
    /// "Textures/ShaderEmbedded/AuraWave2".
    /// </summary>
    private static Texture LoadTexture(string name) => Resources.Load<Texture>("Textures/ShaderEmbedded/" + name)!;
}
