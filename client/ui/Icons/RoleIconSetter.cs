/*
 * Draws a role's icon on an image, at initialization and whenever the role changes. The base class
 * holds the image and the role and decides when to draw, while the subclasses only pick the sprite
 * from their own selector. Image and selector must be set before a role is assigned, because the
 * setter draws at once.
 */
using Solvane.Quorin.Areas.Shared.Components;

namespace Solvane.Quorin.Features.UI.Icons;

/// <summary>Shows the icon of a role on an image.</summary>
public abstract class RoleIconSetterBase : TalmetBehaviour
{
    /// <summary>
    /// Makes the first assignment draw even if it equals the default that the property already
    /// holds.
    /// </summary>
    private bool isFirst = true;

    [Stored]
    private Image roleImage = null!;

    [Stored]
    public RoleType RoleType
    {
        get;
        set
        {
            if (isFirst || field != value)
            {
                field = value;
                Show();
            }
        }
    }

    protected abstract Sprite? GetSprite(RoleType roleType);

    protected override void OnInitialize() => Show();

    private void Show()
    {
        isFirst = false;
        roleImage.Sprite = GetSprite(RoleType);
    }
}

public class RoleIconSetter : RoleIconSetterBase
{
    [Stored]
    private RoleIconSpriteSelector roleIconAtlas = null!;

    protected override Sprite? GetSprite(RoleType roleType) => roleIconAtlas.GetSprite(roleType, isDisabled: false, isOff: false);
}

/// <summary>The same with the small icons.</summary>
public class RoleIconMiniSetter : RoleIconSetterBase
{
    [Stored]
    private RoleIconMiniSpriteSelector roleIconMiniAtlas = null!;

    protected override Sprite? GetSprite(RoleType roleType) => roleIconMiniAtlas.GetSprite(roleType);
}
