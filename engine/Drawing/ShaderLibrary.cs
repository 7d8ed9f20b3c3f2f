/*
 * Holds the pixel code of the shaders as GLSL text, with the values and textures that each one
 * needs. Shader builds its table of names from All, and ShaderProgram pastes a shader's text into
 * the body of a function shade(), where picture(), pictureAt(), color and uv0 are at hand. Colours
 * there have alpha multiplied in, so each piece of code must hand back its result in the same
 * form. ShaderProgram searches the text for names to decide what to declare, so a name in the text
 * must match the one in Values to the letter. The constants are pieces that are joined into longer
 * bodies.
 */
namespace Engine.Drawing;

/// <summary>All shaders.</summary>
internal static class ShaderLibrary
{
    /// <summary>
    /// The weights add up to 1, so white stays white. Weighing colours that already hold alpha
    /// gives a grey that holds it too, so c.a goes out unchanged.
    /// </summary>
    private const string Gray = "vec4 c = picture(); return vec4(vec3(dot(c.rgb, vec3(0.30, 0.59, 0.11))), c.a);";
    /// <summary>
    /// The word uv1 in this text is what makes ShaderProgram declare the second pair of texture
    /// coordinates and pass it on from the corners. All four channels are multiplied, because
    /// colour must shrink along with alpha.
    /// </summary>
    private const string Mask = "return picture() * texture(_MainTex, uv1).a;";
    private const string Silhouette = "return color * picture().a;";

    /// <summary>Tints what is painted in greys around the middle: middle grey takes the colour itself, light and dark stay so.</summary>
    private const string Tint =
        "vec3 tinted = mix(2.0 * base * _OverlayColor.rgb, 1.0 - 2.0 * (1.0 - base) * (1.0 - _OverlayColor.rgb), step(0.5, base));";

    /// <summary>
    /// Tint works on plain colours, so alpha is divided out first and multiplied in again at the
    /// end. The lower bound of 0.001 keeps fully transparent pixels from dividing by zero. Here
    /// base already holds the colour of the corners, while DyedPicture tints the bare texel and
    /// applies that colour afterwards.
    /// </summary>
    private const string Overlay =
        "vec4 c = picture(); vec3 base = c.rgb / max(c.a, 0.001);" + Tint + "return vec4((tinted + _AdditiveColor.rgb) * c.a, c.a);";

    /// <summary>Tints only the greys, so that outlines and ribbons keep their colours.</summary>
    private const string DyedPicture = "vec4 c = picture(); vec4 texel = texture(_MainTex, uv0); vec3 base = texel.rgb / max(texel.a, 0.001);" + Tint + """
        float colourful = max(max(base.r, base.g), base.b) - min(min(base.r, base.g), base.b);
        c.rgb = mix(tinted, base, smoothstep(0.02, 0.1, colourful)) * color.rgb * (c.a / max(color.a, 0.001));

        """;

    /// <summary>
    /// DyedPicture declares c and ends without a return, so that an ending can follow it: this one,
    /// or Aura.
    /// </summary>
    private const string DyedFigure = DyedPicture + "return vec4(c.rgb + _AdditiveColor.rgb * c.a, c.a);";

    /// <summary>
    /// The added light is multiplied by c.a, so it fades out with the figure and leaves transparent
    /// pixels dark.
    /// </summary>
    private const string Figure = "vec4 c = picture(); return vec4(c.rgb + _AdditiveColor.rgb * c.a, c.a);";

    /// <summary>A bad television: each line is shifted by noise, and every second one is darker.</summary>
    private const string Distortion = """
        float line = floor(uv0.y * textureSize(_MainTex, 0).y / _Params.z);
        float noise = texture(_InterlaceNoiseTex, vec2(_Params.x, line / 64.0 + _Params.x)).r - 0.5;
        vec4 c = pictureAt(uv0 + vec2(noise * _Params.y / textureSize(_MainTex, 0).x, 0.0));
        c.rgb = c.rgb * (0.8 + 0.2 * mod(line, 2.0)) + _AdditiveColor.rgb * c.a;
        return c;
        """;

    /// <summary>Blurs along one line, by steps of this size.</summary>
    private const string Blur = """
        vec4 sum = vec4(0.0);
        for (int i = -4; i <= 4; i++) sum += pictureAt(uv0 + _Step.xy * float(i)) * exp(float(-i * i) / 8.0);
        return vec4(sum.rgb / 4.898, 1.0);
        """;

    /// <summary>Waves of light rise over the figure. The third parameter is the time.</summary>
    private const string Aura = """
        vec2 away = gl_FragCoord.xy / 568.0 - _Params1.xy * 2.0;
        vec2 place = fract(vec2(away.x * _Params1.w + sin(away.y * 9.0 + _Params1.z) * 0.03, away.y - _Params1.z * 0.45) * vec2(1.1, 2.6));
        float wave = texture(_WaveTex, place).r * texture(_AuraTex, uv0).a;
        c.rgb += (_AdditiveColor.rgb + _AuraColor.rgb * _AuraColor.a * (0.12 + wave * 0.55)) * c.a;
        return c;
        """;

    /// <summary>
    /// Black adds nothing, so a material that sets no light shows the figure as painted. The
    /// shaders here read only the rgb part.
    /// </summary>
    private static readonly (string, Vector4) Additive = ("_AdditiveColor", new(0, 0, 0, 1));
    /// <summary>
    /// Middle grey leaves colours as they are. In Tint, a base of 0.3 gives 2 * 0.3 * 0.5 = 0.3,
    /// and a base of 0.8 gives 1 - 2 * 0.2 * 0.5 = 0.8.
    /// </summary>
    private static readonly (string, Vector4) OverlayTint = ("_OverlayColor", new(0.5f, 0.5f, 0.5f, 1));

    /// <summary>
    /// These names occur in no shader text, so they become no uniforms; the entry "_Stencil" is
    /// what ShaderSource.UsesStencil looks for. The numbers sit in X, where GetFloat reads.
    /// InsideStencil takes the first two entries by index, so their order matters.
    /// </summary>
    private static readonly (string, Vector4)[] Stencil =
    [
        ("_Stencil", new(1, 0, 0, 0)),
        ("_StencilReadMask", new(255, 0, 0, 0)),
        ("_StencilComp", new((int)StencilComparison.Always, 0, 0, 0)),
    ];

    /// <summary>A figure that takes part in masks is seen only inside of one.</summary>
    private static readonly (string, Vector4)[] InsideStencil = [Stencil[0], Stencil[1], ("_StencilComp", new((int)StencilComparison.Equal, 0, 0, 0))];

    /// <summary>
    /// Static fields are set in the order in which they are written, so this one must stay below
    /// the values that it uses, or it would read them while they are still unset. Names must
    /// differ, since ToDictionary in Shader throws on a duplicate. The order within Textures
    /// decides the texture units, from 1 upwards.
    /// </summary>
    public static readonly ShaderSource[] All =
    [
        new("UI/Default"),
        new("UI/Gray", Gray),
        new("UI/Unclippable") { IgnoresClip = true },
        new("UI/AlphaMaskUV1", Mask),
        new("UI/Silhouette", Silhouette),
        new("UI/ColorOverlay", Overlay) { Values = [OverlayTint, Additive] },
        new("UI/Glow", "vec4 c = picture(); return vec4(c.rgb * _Multiple.x, c.a);") { Values = [("_Multiple", Vector4.One)] },
        new("UI/Subtraction", "vec4 c = picture(); return c * clamp(1.0 - _Subtraction.x, 0.0, 1.0);") { Values = [("_Subtraction", default)] },
        new("UI/Flip", "return pictureAt(vec2(_Flip.x < 0.0 ? 1.0 - uv0.x : uv0.x, uv0.y));") { Values = [("_Flip", Vector4.One)] },
        new("UI/TextBack", "return color * texture(_BackTex, uv0) * _Alpha.x;") { Values = [("_Alpha", Vector4.One)], Textures = ["_BackTex"] },
        new("Talmet/UI/FieldUiGauge"),
        new("Sprites/Default"),
        new("Sprites/Additive") { IsAdditive = true },
        new("Sprites/Opaque", "vec4 c = picture(); return vec4(c.rgb, 1.0);"),
        new("Sprites/Black", "return vec4(0.0, 0.0, 0.0, picture().a);"),
        new("Sprites/Gauge", "return picture() * texture(_Gauge, uv0);") { Textures = ["_Gauge"] },
        new("Unlit/Transparent"),
        new("Unlit/Solid", "vec4 c = picture(); return vec4(c.rgb, 1.0);") { WritesDepth = true },
        new("Mask/StencilMask") { Values = Stencil, IsStencilMask = true },
        new("Mask/StencilMaskTarget") { Values = Stencil },
        new("Talmet/Solvane/FillBgTexture", "return mix(picture(), texture(_PrevTex, uv0), _Blend.x);")
        {
            Values = [("_Blend", default)],
            Textures = ["_PrevTex"],
            IsOnScreen = true,
        },
        new("Talmet/Solvane/FillBgColor", "return vec4(_FillColor.rgb, 1.0);") { Values = [("_FillColor", default)], IsOnScreen = true },
        new("Talmet/Solvane/Blur", Blur) { Values = [("_Step", default)], IsOnScreen = true },
        new("Talmet/Solvane/ClearDepth") { IsOnScreen = true, ClearsDepth = true },
        new("Talmet/Solvane/Bones-Default-AlphaMask", Figure) { Values = [Additive] },
        new("Talmet/Solvane/Bones-DefaultPremultiplied-AlphaMask", Figure) { Values = [Additive] },
        new("Talmet/Solvane/Bones-ColorOverlay-AlphaMask", DyedFigure) { Values = [OverlayTint, Additive] },
        new("Talmet/Solvane/Bones-Stencil-AlphaMask", Figure) { Values = [Additive, .. InsideStencil] },
        new("Talmet/Solvane/Bones-ColorOverlay-Stencil-AlphaMask", DyedFigure) { Values = [OverlayTint, Additive, .. InsideStencil] },
        Television("Talmet/Solvane/Bones-TvDistortion-AlphaMask"),
        Television("Talmet/Solvane/Bones-TvDistortionPremultiplied-AlphaMask"),
        Glowing("Talmet/Solvane/Bones-Aura-AlphaMask", "vec4 c = picture();"),
        Glowing("Talmet/Solvane/Bones-Aura-ColorOverlay-AlphaMask", DyedPicture),
    ];

    private static ShaderSource Television(string name) => new(name, Distortion)
    {
        Values = [Additive, ("_Params", new(0, 16, 2, 0))],
        Textures = ["_InterlaceNoiseTex"],
    };

    /// <summary>
    /// The picture code must declare c and must not return, since Aura goes on with c and returns
    /// it. OverlayTint is listed for both callers, but becomes a uniform only where the text names
    /// _OverlayColor. In _Params1, z moves the waves and w stretches them sideways, so the defaults
    /// give still waves at normal width.
    /// </summary>
    private static ShaderSource Glowing(string name, string picture) => new(name, picture + Aura)
    {
        Values = [Additive, OverlayTint, ("_AuraColor", new(1, 1, 0, 1)), ("_Params1", new(0, 0, 0, 1))],
        Textures = ["_WaveTex", "_AuraTex"],
    };
}
