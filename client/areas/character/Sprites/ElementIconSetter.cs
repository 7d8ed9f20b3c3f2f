/*
 * Draws the sign of an element whenever it is set, and hides the whole component if the selector
 * has no sprite for it.
 */
using Solvane.Quorin.Areas.Shared.Components;

namespace Solvane.Quorin.Areas.Character.Scripts;

/// <summary>Shows an element's sign, and hides where there is none.</summary>
public sealed class ElementIconSetter : TalmetBehaviour
{
    [Stored]
    private Elements element = Elements.Fire;

    [Stored]
    public ImageElement Image { get; set; } = null!;

    [Stored]
    public ElementIconSpriteSelector SpriteSelector { get; set; } = null!;

    public Elements Element
    {
        get => element;
        set
        {
            element = value;
            var sprite = SpriteSelector.GetSprite(value);
            Image.Sprite = sprite;
            this.ShowInPlace(sprite is not null);
        }
    }

    /// <summary>
    /// Runs the setter on the stored value, so that picture and visibility fit it from the start.
    /// </summary>
    protected override void OnInitialize() => Element = element;
}
