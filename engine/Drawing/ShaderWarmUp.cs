/*
 * Spreads the first use of shaders over many frames, so that the cost doesn't fall on a frame
 * where they are needed. Shader.WarmUpAll starts Run as a routine, and Run moves through Steps
 * whenever the frame has time left and no pictures are loading. Steps first asks the card for each
 * program without keywords, then draws small quads through DrawSpeck for the combinations in
 * CommonUses. The work belongs to one graphics card and ends if another takes its place.
 */
using System.Collections;
using SkiaSharp;

namespace Engine.Drawing;

/// <summary>
/// Compiles every shader, and draws a speck that nobody sees with the common ones: some drivers finish a shader only when it
/// first draws, and anew for each kind of texture and mask, which can take a whole frame every time.
/// </summary>
internal static class ShaderWarmUp
{
    /// <summary>
    /// Must name an entry of ShaderLibrary.All, as DrawSpeck relies on Shader.Find to succeed.
    /// </summary>
    private const string Figure = "Talmet/Solvane/Bones-Default-AlphaMask";
    private const string DyedFigure = "Talmet/Solvane/Bones-ColorOverlay-AlphaMask";
    /// <summary>
    /// Any size that is no power of two would do. The render texture, the plain texture of other
    /// size and the blank figure share it.
    /// </summary>
    private const int OddSize = 6;

    /// <summary>
    /// A read mask of 0 makes both sides of the comparison 0, so it passes everywhere, and Replace
    /// then sets only bit 128.
    /// </summary>
    private static readonly Stencil Masking = new(128, StencilComparison.Equal, StencilOperation.Replace, ReadMask: 0, WriteMask: 128) { IsHidden = true };
    /// <summary>
    /// Passes only where bit 128 is set, the one that Masking writes. Hidden copies this field and
    /// CommonUses reads it, so it must stay above both.
    /// </summary>
    private static readonly Stencil Masked = new(128, StencilComparison.Equal, ReadMask: 128);
    private static readonly Stencil Hidden = Masked with { IsHidden = true };

    /// <summary>The ways in which nearly every screen draws.</summary>
    private static readonly Use[] CommonUses =
    [
        .. Uses("UI/Default", default, Kind.Glyphs, Kind.PowerOfTwo, Kind.OtherSize),
        .. Uses("UI/Default", Masked, Kind.Glyphs, Kind.PowerOfTwo, Kind.OtherSize),
        .. Uses("UI/Glow", default, Kind.PowerOfTwo, Kind.OtherSize),
        .. Uses("UI/Glow", Masked, Kind.PowerOfTwo, Kind.OtherSize),
        .. Uses("Mask/StencilMask", Masking, Kind.PowerOfTwo, Kind.OtherSize),
        .. Uses("Talmet/Solvane/FillBgTexture", default, Kind.OtherSize),
        .. Uses(Figure, default, Kind.Figure, Kind.PowerOfTwo),
        .. Uses(DyedFigure, default, Kind.Figure),
        .. Uses(Figure, default, Kind.Figure, Kind.PowerOfTwo, Kind.OtherSize).Select(static use => use with { IsOnTexture = true }),
        .. Uses(DyedFigure, default, Kind.Figure, Kind.PowerOfTwo).Select(static use => use with { IsOnTexture = true }),
    ];

    /// <summary>The textures that drivers tell apart.</summary>
    private enum Kind
    {
        /// <summary>
        /// Steps holds one texture for each kind; a new kind needs an entry there too, or the
        /// lookup throws.
        /// </summary>
        PowerOfTwo,
        OtherSize,
        Glyphs,
        Figure,
    }

    /// <summary>One step a frame, in frames that have nothing else to do.</summary>
    public static IEnumerator Run()
    {
        // Without a graphics card there is nothing to prepare, and the routine ends at once.
        if (GraphicsCard.Current is not { } card)
        {
            yield break;
        }

        using var steps = Steps(card).GetEnumerator();
        do
        {
            // Waiting comes first, so no work is done in the frame that starts the routine. The
            // order of the condition matters: with the budget spent or pictures in flight,
            // MoveNext isn't called, and the same step is tried again a frame later.
            yield return null;
        }
        while (GraphicsCard.Current == card && (FrameBudget.IsSpent || Pictures.InFlight > 0 || steps.MoveNext()));
    }

    /// <summary>
    /// The values yielded mean nothing; each yield only marks a place where Run may pause.
    /// </summary>
    private static IEnumerable<Unit> Steps(GraphicsCard card)
    {
        GlyphSheet.Current.HandleOn(card);
        foreach (var source in ShaderLibrary.All)
        {
            // Asking for the program is enough to have it built, so the result is dropped.
            // Programs with keywords are not asked for here.
            card.ProgramOf(source, ShaderKeywords.None);
            // Pauses only once the budget is spent, so several quick programs can share a frame,
            // whereas each speck below gets a step of its own.
            if (FrameBudget.IsSpent)
            {
                yield return default;
            }
        }

        var target = new RenderTexture(OddSize, OddSize);
        var textures = new Dictionary<Kind, Texture>
        {
            [Kind.PowerOfTwo] = new(4, 4),
            [Kind.OtherSize] = new(OddSize, OddSize),
            [Kind.Glyphs] = GlyphSheet.Current,
            [Kind.Figure] = Pictures.Load(new("Figure", new BlankFigure()), isAlone: true).Texture,
        };

        // A shader's first speck takes longest. A hidden one before it does a part of the work.
        foreach (var use in CommonUses.DistinctBy(static use => (use.Shader, use.Texture == Kind.Glyphs)).Select(static use => use with { Stencil = Hidden }).Concat(CommonUses))
        {
            // Pausing before each speck lets Run check the budget and the loading pictures first,
            // also right after the blank figure was requested. The list gives 7 hidden specks, one
            // for each shader with glyphs or without, and then the 21 common uses.
            yield return default;
            DrawSpeck(use, textures[use.Texture], use.IsOnTexture ? target : null);
        }

        EngineObject.Destroy(target);
    }

    private static IEnumerable<Use> Uses(string shader, Stencil stencil, params Kind[] textures) => textures.Select(texture => new Use(shader, texture, stencil));

    private static void DrawSpeck(Use use, Texture texture, RenderTexture? target)
    {
        const float size = 0.01f;
        var speck = new Mesh();
        speck.AddQuad(default, new(new(0, size, 0), default, default), new(new(size, size, 0), default, default), new(new(size, 0, 0), default, default));
        var material = new Material(Shader.Find(use.Shader)!);
        // Further textures get the same kind as the main one, so FillBgTexture, for example, is
        // tried with _PrevTex of that kind too.
        Array.ForEach(material.Shader.Source.Textures, name => material.SetTexture(name, texture));
        // Clearing nothing keeps what has already been drawn in the frame.
        var view = new View { Projection = View.Overlay.Projection, Clear = ClearFlags.Nothing, Target = target };
        Rendering.DrawNow(view, new(speck, Matrix4x4.Identity) { Material = material, Texture = texture, Stencil = use.Stencil });
    }

    private sealed class BlankFigure : PictureFile
    {
        public BlankFigure() => Size = new(OddSize * PictureSheet.Step);

        public override bool IsDrawnSmall => true;

        /// <summary>
        /// Stays empty on purpose: only the kind of texture that loading yields matters, not what
        /// is on it.
        /// </summary>
        public override void Draw(SKCanvas canvas)
        {
        }
    }

    private sealed record Use(string Shader, Kind Texture, Stencil Stencil, bool IsOnTexture = false);
}
