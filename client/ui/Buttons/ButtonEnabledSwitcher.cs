using Solvane.Quorin.Features.Audio;
using Solvane.Quorin.Features.UI.Buttons;

namespace Solvane.Quorin.Areas.Shared.Components;

/// <summary>Switches a button on or off with its picture, its movement and its sound.</summary>
public class ButtonEnabledSwitcher : ScriptComponent
{
    [Stored]
    public ImageElement? ImageElement { get; set; }

    [Stored]
    public Sprite? EnableSprite { get; set; }

    [Stored]
    public Sprite? DesableSprite { get; set; }

    public void SetEnabled(bool enabled)
    {
        GetComponent<Button>()?.enabled = enabled;
        if (ImageElement.Alive() is { } picture && EnableSprite is not null && DesableSprite is not null)
        {
            picture.Sprite = enabled ? EnableSprite : DesableSprite;
        }

        GetComponent<ButtonReactivity>()?.enabled = enabled;
        GetComponent<ButtonSound>()?.enabled = enabled;
    }
}
