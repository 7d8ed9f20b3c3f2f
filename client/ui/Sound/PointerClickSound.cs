/*
 * Plays the cue of the chosen effect on a click, without looking at enabled or at a Selectable as
 * ButtonSound does.
 */
namespace Solvane.Quorin.Features.Audio;

/// <summary>Sounds at every click on its object.</summary>
public sealed class PointerClickSound : ScriptComponent, IPointerClickHandler
{
    [Stored]
    public UISoundEffect Sound { get; set; } = UISoundEffect.Tap;

    public void OnPointerClick(PointerEventData data)
    {
        if (Sound.ToCueName() is { } cue)
        {
            SolvaneAudioPlayer.SE.Play(cue);
        }
    }
}
