/*
 * Lays the movie's picture over the renderer's main texture by a property block, so that the
 * shared material, which other renderers may use, stays unchanged.
 */
namespace Solvane.Quorin.Features.Movies;

/// <summary>Shows a movie on a renderer of the world, in place of the texture that it has.</summary>
public sealed class MovieControllerForRenderer : MovieController
{
    private const string MainTexture = "_MainTex";

    private readonly MaterialPropertyBlock overrides = new();
    private Material? material;

    private Renderer Target => field ??= GetComponent<Renderer>()!;

    protected override void Show(RenderTexture picture)
    {
        material = Target.SharedMaterial;
        if (!UseOriginalMaterial)
        {
            Target.SharedMaterial = null;
            Target.enabled = true;
        }

        SetTexture(picture);
    }

    protected override void Hide()
    {
        if (Target.IsAlive)
        {
            SetTexture(null);
            Target.SharedMaterial = material;
            // Without its own material the target is switched off here, even if it was enabled
            // before Show.
            Target.enabled &= UseOriginalMaterial;
        }
    }

    private void SetTexture(Texture? texture)
    {
        // Setting a block replaces the whole former one, so other overrides are read first and
        // kept.
        Target.GetPropertyBlock(overrides);
        overrides.SetTexture(MainTexture, texture);
        Target.SetPropertyBlock(overrides);
    }
}
