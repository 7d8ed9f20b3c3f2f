namespace Solvane.Quorin.Features.Render;

/// <summary>
/// Cuts the image or sprite beside it to the shape of another sprite. It gives the image a material of its own, and looks at it
/// again whenever a sprite or the material changes.
/// </summary>
public abstract class AlphaMaskBase : ScriptComponent
{
    private Image? image;
    private SpriteRenderer? sprite;
    private Material? own;
    private (Sprite? Color, Sprite? Mask, Material? Material) applied;

    [Stored]
    public Sprite? maskSprite { get; set; }

    private Sprite? ColorSprite => image is not null ? image.OverrideSprite : sprite!.Sprite;

    private Material? Material
    {
        get => image is not null ? image.Material : sprite!.SharedMaterial;
        set
        {
            if (image is not null)
            {
                image.Material = value;
            }
            else
            {
                sprite!.SharedMaterial = value;
            }
        }
    }

    /// <summary>Does everything anew in this frame.</summary>
    public void Refresh() => applied = default;

    protected override void OnAwake()
    {
        (image, sprite) = (GetComponent<Image>(), GetComponent<SpriteRenderer>());
        if (image is null && sprite is null)
        {
            Destroy(this);
        }
    }

    protected override void OnEnabled() => Refresh();

    protected override void OnLateUpdate()
    {
        if ((image ?? (Component?)sprite).Alive() is not null && applied != (ColorSprite, maskSprite, Material))
        {
            Apply();
            applied = (ColorSprite, maskSprite, Material);
        }
    }

    protected override void OnDestroyed() => Destroy(own);

    /// <summary>Where the mask lies on its texture, as seen from the place of the sprite on its own.</summary>
    private static (Vector4 Offset0, Vector4 Offset1) Place(Rect color, Rect mask) =>
        (new(-color.X, -color.Y, mask.Width / color.Width, mask.Height / color.Height), new(mask.X, mask.Y, 0, 0));

    private static void Switch(Material material, string keyword, bool isOn)
    {
        if (isOn)
        {
            material.EnableKeyword(keyword);
        }
        else
        {
            material.DisableKeyword(keyword);
        }
    }

    private void Apply()
    {
        if (own is null || Material != own)
        {
            // Whoever replaced the former one may put it back.
            Material = own = new(Material ?? Resources.Load<Material>(image is not null ? "Materials/Solvane-UI-Default" : "Materials/Solvane-Sprites-Default")!);
        }

        var mask = maskSprite.Alive();
        var isOnSameTexture = mask is not null && mask.Texture == ColorSprite?.Texture;
        Switch(own, "ENABLE_ALPHA_MASK_UV", isOnSameTexture);
        Switch(own, "ENABLE_ALPHA_MASK_TEX", mask is not null && !isOnSameTexture);
        if (mask is not null)
        {
            var (offset0, offset1) = Place(ColorSprite?.UvRect ?? new(0, 0, 1, 1), mask.UvRect);
            own.SetTexture("_MaskTex", mask.Texture);
            own.SetVector("_MaskOffset0", offset0);
            own.SetVector("_MaskOffset1", offset1);
        }

        image?.SetMaterialDirty();
    }
}

/// <inheritdoc/>
public sealed class AlphaMaskSprite : AlphaMaskBase;

/// <summary>The same for images whose masks pages change.</summary>
public sealed class AlphaMaskSpriteLight : AlphaMaskBase;
