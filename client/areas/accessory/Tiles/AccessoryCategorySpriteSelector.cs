/*
 * Maps each place where an accessory is worn to the sprite set for it on this component.
 */
namespace Solvane.Quorin.Areas.Accessory.Scripts;

/// <summary>The signs of the places where accessories are worn.</summary>
public sealed class AccessoryCategorySpriteSelector : ScriptComponent
{
    [Stored]
    public Sprite IconHead { get; set; } = null!;

    [Stored]
    public Sprite IconFace { get; set; } = null!;

    [Stored]
    public Sprite IconNeck { get; set; } = null!;

    [Stored]
    public Sprite IconBack { get; set; } = null!;

    [Stored]
    public Sprite IconBody { get; set; } = null!;

    [Stored]
    public Sprite IconHand { get; set; } = null!;

    [Stored]
    public Sprite IconOther { get; set; } = null!;

    /// <summary>
    /// A category without a sign, such as None, gives null, so callers must be ready for no sprite.
    /// A new category needs both a property and a case here, or it gets null as well.
    /// </summary>
    public Sprite? GetSprite(AccessoryCategory category) => category switch
    {
        AccessoryCategory.Head => IconHead,
        AccessoryCategory.FaceEar => IconFace,
        AccessoryCategory.Neck => IconNeck,
        AccessoryCategory.Back => IconBack,
        AccessoryCategory.Body => IconBody,
        AccessoryCategory.Hand => IconHand,
        AccessoryCategory.Other => IconOther,
        _ => null,
    };
}
