/*
 * Combines a draw item with its material and overrides into the DrawState that StateSetter
 * applies. Read settles the texture first, then the stencil through StencilOf, because both decide
 * the keywords by which the card picks the program. The tint is handed back apart from the state.
 */
namespace Engine.Drawing;

/// <summary>Finds out what an item needs of the graphics card: its shader, textures and values, from material, overrides and defaults.</summary>
internal sealed class StateReader(GraphicsCard card)
{
    private static readonly int ColorId = ShaderValues.IdOf("_Color");
    private static readonly int MainTextureId = ShaderValues.IdOf(Material.MainTextureName);
    private static readonly int AlphaTextureId = ShaderValues.IdOf("_AlphaTex");
    private static readonly int StencilId = ShaderValues.IdOf("_Stencil");
    private static readonly int StencilReadMaskId = ShaderValues.IdOf("_StencilReadMask");
    private static readonly int StencilComparisonId = ShaderValues.IdOf("_StencilComp");

    /// <summary>The colour is applied to the corners, so that it doesn't keep items apart.</summary>
    public DrawState Read(in DrawItem item, out Vector4 tint)
    {
        var material = item.Material.Alive() ?? Material.Default;
        // Empty overrides count as none, so they don't force the lookups below.
        var overrides = item.Overrides is { IsEmpty: false } ? item.Overrides : null;
        var source = material.Shader.Source;
        var state = new DrawState { Source = source, Material = material, Overrides = overrides };

        tint = new(item.Tint.R, item.Tint.G, item.Tint.B, item.Tint.A);
        var texture = item.Texture;
        var keywords = (material.Keywords | Shader.SharedKeywords) & ~ShaderKeywords.InBattle;
        if (material.Values.Count > 0 || overrides is not null)
        {
            tint *= state.Find(ColorId).Vector;
            // An override wins over the item's own texture, and that over the material's.
            texture = overrides is not null && overrides.Values.TryGet(MainTextureId, out var own) ? own.Texture : texture ?? state.Find(MainTextureId).Texture;
            keywords |= state.Find(AlphaTextureId).Texture is null ? 0 : ShaderKeywords.AlphaTexture;
        }

        state.Texture = texture.Alive() ?? Texture.White;
        keywords |= state.Texture.HoldsGlyphs ? ShaderKeywords.Glyphs : 0;
        state.Stencil = StencilOf(state).Inside(item.Stencil);
        keywords |= state.Stencil.Operation != StencilOperation.Keep && state.Texture != Texture.White ? ShaderKeywords.Cutout : 0;
        state.Program = card.ProgramOf(source, keywords);
        if (state.Program.IsPlain)
        {
            // StateSetter looks up no values for a plain program, so without these two, items of
            // different materials can end in equal states. StencilOf has to run before, since its
            // lookups go through the state.
            state.Material = null;
            state.Overrides = null;
        }

        return state;
    }

    private static Stencil StencilOf(in DrawState state)
    {
        if (!state.Source.UsesStencil)
        {
            return default;
        }

        var comparison = (StencilComparison)(int)state.Find(StencilComparisonId).Vector.X;
        var operation = state.Source.IsStencilMask ? StencilOperation.Replace : StencilOperation.Keep;
        // Always with Keep neither rejects nor changes a pixel, so it becomes the inactive
        // default: a stored 8 on a shader that isn't a mask ends here, a stored 3 yields Equal.
        return comparison == StencilComparison.Always && operation == StencilOperation.Keep
            ? default
            : new((int)state.Find(StencilId).Vector.X, comparison, operation, (byte)state.Find(StencilReadMaskId).Vector.X) { IsHidden = state.Source.IsStencilMask };
    }
}
