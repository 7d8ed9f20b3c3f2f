/*
 * Writes the GLSL text for a shader and its keywords, compiles and links it, and keeps what
 * drawing needs to feed it. The constructor does all the work: PixelStage writes the pixel code,
 * CornerStage reads that text to see which inputs it wants, and Compile hands both to the graphics
 * card. ValuesOf and TexturesOf serve both the declarations in the text and the lists in Values
 * and Textures, so the two agree. Afterwards a caller calls Use before it sets any value, because
 * OpenGL writes uniforms to the program in use.
 */
using System.Text;
using Silk.NET.OpenGL;

namespace Engine.Drawing;

/// <summary>A shader with one set of keywords, ready on the graphics card.</summary>
internal sealed class ShaderProgram
{
    private readonly uint handle;

    /// <summary>
    /// Needs a current OpenGL context, and leaves the new program in use, which matters to callers
    /// that remember the last one. Throws with the driver's log if a stage doesn't compile or the
    /// program doesn't link.
    /// </summary>
    public ShaderProgram(GL gl, ShaderSource source, ShaderKeywords keywords)
    {
        handle = gl.CreateProgram();
        var text = PixelStage(source, keywords);
        var corners = Compile(gl, source, ShaderType.VertexShader, CornerStage(text));
        var pixels = Compile(gl, source, ShaderType.FragmentShader, text);
        gl.AttachShader(handle, corners);
        gl.AttachShader(handle, pixels);
        // Attribute places count only if they are bound before linking. Fixed numbers let one
        // layout of corners serve every program, whichever inputs it reads.
        gl.BindAttribLocation(handle, 0, "position");
        gl.BindAttribLocation(handle, 1, "cornerColor");
        gl.BindAttribLocation(handle, 2, "cornerOutline");
        gl.BindAttribLocation(handle, 3, "corner0");
        gl.BindAttribLocation(handle, 4, "corner1");
        gl.LinkProgram(handle);
        if (gl.GetProgram(handle, ProgramPropertyARB.LinkStatus) == 0)
        {
            throw new InvalidOperationException($"Shader '{source.Name}' doesn't link: {gl.GetProgramInfoLog(handle)}");
        }

        // A mask, a further texture or the second coordinates each rule this out. UI/Default
        // without keywords passes; UI/AlphaMaskUV1 fails because its text contains uv1.
        ShowsPictureAlone = !HasMask(keywords) && !TexturesOf(source, keywords).Any() && !source.Shade.Contains("uv1", StringComparison.Ordinal);
        // The linked program no longer needs the stages. While they are attached, OpenGL only
        // marks them, and frees them together with the program.
        gl.DeleteShader(corners);
        gl.DeleteShader(pixels);
        // The program must be in use before the samplers are set, here and in Bind. They keep
        // their units from then on, so this is done once.
        gl.UseProgram(handle);
        gl.Uniform1(gl.GetUniformLocation(handle, Material.MainTextureName), 0);
        // A uniform that the driver has optimised away gets location -1, and OpenGL ignores writes
        // to that.
        Values = [.. ValuesOf(source, keywords).Select(name => new Slot(ShaderValues.IdOf(name), gl.GetUniformLocation(handle, name)))];
        // Unit 0 belongs to the main texture, hence index + 1. An aura shader with AlphaTexture
        // gets _WaveTex on 1, _AuraTex on 2 and _AlphaTex on 3.
        Textures = [.. TexturesOf(source, keywords).Select((name, index) => Bind(gl, name, index + 1))];
    }

    /// <summary>Vectors to set before drawing.</summary>
    public Slot[] Values { get; }

    /// <summary>Textures besides the main one, by their numbers; the first belongs to unit 1.</summary>
    public int[] Textures { get; }

    /// <summary>Nothing but the main texture and the corners decides how it draws.</summary>
    public bool IsPlain => Values.Length == 0 && Textures.Length == 0;

    /// <summary>It reads the main texture only where the corners say, so that the picture may come from another texture too.</summary>
    public bool ShowsPictureAlone { get; }

    public void Use(GL gl) => gl.UseProgram(handle);

    /// <summary>
    /// Keeps only values that the shader's text names, which drops those for the stencil. The
    /// search finds parts of words too: _Params would also be found in _Params1.
    /// </summary>
    private static IEnumerable<string> ValuesOf(ShaderSource source, ShaderKeywords keywords)
    {
        IEnumerable<string> own = source.Values.Select(value => value.Name).Where(name => source.Shade.Contains(name, StringComparison.Ordinal));
        return HasMask(keywords) ? [.. own, "_MaskOffset0", "_MaskOffset1"] : own;
    }

    /// <summary>
    /// The order here gives the texture units, so the shader's own textures come first and those of
    /// the keywords after them. Unlike values, they are listed whether or not the text reads them.
    /// </summary>
    private static IEnumerable<string> TexturesOf(ShaderSource source, ShaderKeywords keywords)
    {
        IEnumerable<string> names = source.Textures;
        names = keywords.HasFlag(ShaderKeywords.AlphaTexture) ? [.. names, "_AlphaTex"] : names;
        return keywords.HasFlag(ShaderKeywords.AlphaMaskTexture) ? [.. names, "_MaskTex"] : names;
    }

    private static bool HasMask(ShaderKeywords keywords) => (keywords & (ShaderKeywords.AlphaMaskUv | ShaderKeywords.AlphaMaskTexture)) != 0;

    /// <summary>The corner stage hands on only what the pixel stage reads: every value costs time at each pixel.</summary>
    private static string CornerStage(string pixelStage)
    {
        var text = new StringBuilder("""
            #version 330 core
            in vec4 position; in vec4 cornerColor; in vec4 cornerOutline; in vec2 corner0; in vec2 corner1;
            out vec4 color; out vec2 uv0;

            """);
        // The position passes through untouched, so corners must arrive already transformed for
        // the screen.
        var body = "gl_Position = position; color = cornerColor; uv0 = corner0;";
        // The searched text must match the line that PixelStage writes, letter for letter.
        // Otherwise the pixel stage would read an input that the corner stage doesn't write, and
        // linking would fail.
        if (pixelStage.Contains("in vec4 outline;", StringComparison.Ordinal))
        {
            text.AppendLine("out vec4 outline;");
            body += " outline = cornerOutline;";
        }

        if (pixelStage.Contains("in vec2 uv1;", StringComparison.Ordinal))
        {
            text.AppendLine("out vec2 uv1;");
            body += " uv1 = corner1;";
        }

        return text.Append("void main() { ").Append(body).Append(" }").ToString();
    }

    /// <summary>
    /// GLSL wants names declared before they are used, so inputs and uniforms come first, then
    /// pictureAt, picture, shade and main.
    /// </summary>
    private static string PixelStage(ShaderSource source, ShaderKeywords keywords)
    {
        var text = new StringBuilder("""
            #version 330 core
            in vec4 color; in vec2 uv0;
            out vec4 result;
            uniform sampler2D _MainTex;

            """);
        foreach (var name in ValuesOf(source, keywords))
        {
            text.AppendLine($"uniform vec4 {name};");
        }

        foreach (var name in TexturesOf(source, keywords))
        {
            text.AppendLine($"uniform sampler2D {name};");
        }

        if (keywords.HasFlag(ShaderKeywords.Glyphs))
        {
            text.AppendLine("in vec4 outline;");
        }

        if (source.Shade.Contains("uv1", StringComparison.Ordinal))
        {
            text.AppendLine("in vec2 uv1;");
        }

        text.AppendLine("vec4 pictureAt(vec2 uv) {").AppendLine("vec4 texel = texture(_MainTex, uv);");
        if (keywords.HasFlag(ShaderKeywords.AlphaTexture))
        {
            text.AppendLine("texel *= texture(_AlphaTex, uv).a;");
        }

        if (HasMask(keywords))
        {
            // If both mask keywords are on, the main texture wins; _MaskTex then keeps its unit
            // but isn't read.
            var mask = keywords.HasFlag(ShaderKeywords.AlphaMaskUv) ? "_MainTex" : "_MaskTex";
            // The place is moved, scaled and moved again. With offsets (-0.25, -0.25, 2, 2) and
            // (0, 0), uv 0.5 reads the mask at (0.5 - 0.25) * 2 = 0.5.
            text.AppendLine($"texel *= texture({mask}, (uv + _MaskOffset0.xy) * _MaskOffset0.zw + _MaskOffset1.xy).a;");
        }

        // For glyphs, alpha less red is the share of the outline alone. An alpha of 1 with a red
        // of 0.25 adds the outline colour at 0.75; where both are equal, none is added.
        text.AppendLine(keywords.HasFlag(ShaderKeywords.Glyphs) ? "return texel * color + (texel.a - texel.r) * outline; }" : "return texel * color; }");
        text.AppendLine("vec4 picture() { return pictureAt(uv0); }");
        text.AppendLine("vec4 shade() {").AppendLine(source.Shade).AppendLine("}");
        // Tests the bare main texture, before tint or mask. A discarded pixel writes neither depth
        // nor stencil, so a mask marks only what its picture covers; an alpha of exactly 0.5 still
        // counts.
        var cutout = keywords.HasFlag(ShaderKeywords.Cutout) ? "if (texture(_MainTex, uv0).a < 0.5) discard; " : "";
        return text.Append("void main() { ").Append(cutout).Append("result = shade(); }").ToString();
    }

    private static uint Compile(GL gl, ShaderSource source, ShaderType stage, string text)
    {
        var shader = gl.CreateShader(stage);
        gl.ShaderSource(shader, text);
        gl.CompileShader(shader);
        return gl.GetShader(shader, ShaderParameterName.CompileStatus) != 0
            ? shader
            : throw new InvalidOperationException($"Shader '{source.Name}' doesn't compile: {gl.GetShaderInfoLog(shader)}");
    }

    /// <summary>
    /// Works on the program in use, so the constructor calls it only after UseProgram. The number
    /// it returns lets drawing look the texture up without comparing names.
    /// </summary>
    private int Bind(GL gl, string name, int unit)
    {
        gl.Uniform1(gl.GetUniformLocation(handle, name), unit);
        return ShaderValues.IdOf(name);
    }

    /// <summary>A value by its number, and where the program keeps it.</summary>
    public readonly record struct Slot(int Id, int Location);
}
