/*
 * Sends a DrawState to OpenGL and remembers what was sent, so that equal parts aren't sent again.
 * Begin must come before the first Apply of a list: it puts the card into a known state and
 * forgets the remembered one. Apply then compares program, texture, stencil and source in turn.
 * The stencil goes before the source because SetKind builds the colour mask from the stencil
 * remembered last.
 */
using Silk.NET.OpenGL;

namespace Engine.Drawing;

/// <summary>Brings the graphics card from one draw state to the next, touching only what differs.</summary>
internal sealed class StateSetter(GraphicsCard card)
{
    /// <summary>
    /// Indexed by the number of a StencilComparison: Equal is 3 and finds Equal. Entry 0 only fills
    /// the gap, as an inactive stencil isn't looked up.
    /// </summary>
    private static readonly StencilFunction[] Comparisons =
    [
        StencilFunction.Always, StencilFunction.Never, StencilFunction.Less, StencilFunction.Equal, StencilFunction.Lequal,
        StencilFunction.Greater, StencilFunction.Notequal, StencilFunction.Gequal, StencilFunction.Always,
    ];

    private static readonly StencilOp[] Operations = [StencilOp.Keep, StencilOp.Zero, StencilOp.Replace, StencilOp.Incr, StencilOp.Decr];

    private readonly GL gl = card.Gl;
    private ShaderProgram? program;
    private Texture? texture;
    private Stencil stencil;
    private ShaderSource? source;
    private bool usesDepth;

    /// <summary>Starts a list; what was drawn in between may have changed anything.</summary>
    public void Begin(bool withDepth)
    {
        // The nulls make the first Apply send program, texture and source; a default stencil needs
        // no sending, since the test is switched off below.
        program = null;
        texture = null;
        source = null;
        stencil = default;
        usesDepth = withDepth;
        gl.Enable(EnableCap.Blend);
        gl.BlendFunc(BlendingFactor.One, BlendingFactor.OneMinusSrcAlpha);
        gl.Disable(EnableCap.StencilTest);
        gl.ColorMask(true, true, true, true);
        SetDepth(isTested: withDepth, isWritten: false, DepthFunction.Lequal);
    }

    public void Apply(in DrawState next)
    {
        if (program != next.Program)
        {
            next.Program.Use(gl);
            program = next.Program;
        }

        if (texture != next.Texture)
        {
            // Uploading a changed texture binds it, so the unit has to be set afterwards.
            var handle = next.Texture.HandleOn(card);
            gl.ActiveTexture(TextureUnit.Texture0);
            gl.BindTexture(TextureTarget.Texture2D, handle);
            texture = next.Texture;
        }

        // Values aren't compared but sent on each call, because equal programs can belong to
        // different materials.
        if (!next.Program.IsPlain)
        {
            SetValues(next);
        }

        if (stencil != next.Stencil)
        {
            SetStencil(next.Stencil);
        }

        if (source != next.Source)
        {
            SetKind(next.Source);
        }
    }

    private void SetValues(in DrawState state)
    {
        foreach (var slot in state.Program.Values)
        {
            gl.Uniform4(slot.Location, state.Find(slot.Id).Vector);
        }

        for (var i = 0; i < state.Program.Textures.Length; i++)
        {
            var other = state.Find(state.Program.Textures[i]).Texture.Alive() ?? Texture.White;
            (other as PictureSheet)?.WantAll();
            gl.ActiveTexture(TextureUnit.Texture1 + i);
            gl.BindTexture(TextureTarget.Texture2D, other.HandleOn(card));
        }

        // Apply skips an unchanged picture, so unit 0 must hold it again and be the active one
        // after the others were bound.
        gl.ActiveTexture(TextureUnit.Texture0);
        gl.BindTexture(TextureTarget.Texture2D, state.Texture.HandleOn(card));
    }

    private void SetStencil(Stencil next)
    {
        if (next.IsActive)
        {
            gl.Enable(EnableCap.StencilTest);
            gl.StencilFunc(Comparisons[(int)next.Comparison], next.Reference, next.ReadMask);
            // Pixels that fail the stencil or depth test keep their number; the operation applies
            // to the rest.
            gl.StencilOp(StencilOp.Keep, StencilOp.Keep, Operations[(int)next.Operation]);
            gl.StencilMask(next.WriteMask);
        }
        else
        {
            gl.Disable(EnableCap.StencilTest);
        }

        gl.ColorMask(!next.IsHidden, !next.IsHidden, !next.IsHidden, !next.IsHidden);
        stencil = next;
    }

    private void SetKind(ShaderSource next)
    {
        if (next.ClearsDepth)
        {
            // OpenGL writes no depth while the test is off, so it is switched on with a comparison
            // that lets every pixel through.
            SetDepth(isTested: true, isWritten: true, DepthFunction.Always);
            gl.ColorMask(false, false, false, false);
        }
        else if (source is { ClearsDepth: true } or { WritesDepth: true } || next.WritesDepth)
        {
            // Reached on entering a source that writes depth or leaving one that writes or clears
            // it; between others the depth settings still hold.
            SetDepth(usesDepth, next.WritesDepth, DepthFunction.Lequal);
            gl.ColorMask(!stencil.IsHidden, !stencil.IsHidden, !stencil.IsHidden, !stencil.IsHidden);
        }

        source = next;
    }

    private void SetDepth(bool isTested, bool isWritten, DepthFunction comparison)
    {
        if (isTested)
        {
            gl.Enable(EnableCap.DepthTest);
        }
        else
        {
            gl.Disable(EnableCap.DepthTest);
        }

        gl.DepthMask(isWritten);
        gl.DepthFunc(comparison);
    }
}
