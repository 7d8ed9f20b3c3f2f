using Talmet.Quorin.Components.Imprex;

namespace Solvane.Quorin.Features.Audio;

/// <summary>
/// Gives a button its sound, at the moment in which it is clicked. A press that scrolls the list around the button is silent,
/// and a button that is off refuses audibly.
/// </summary>
[Stylable]
[UnstyledMembers(nameof(IsActive))]
public sealed class ButtonSound : TalmetBehaviour, IPointerDownHandler, IPointerUpHandler
{
    /// <summary>Seconds between two refusals.</summary>
    private const double QuietTime = 0.5;

    private UISoundEffect? ownSound;
    private Selectable? control;
    private double lastRefusal = double.NegativeInfinity;

    [Stored]
    public UISoundEffect Sound { get; set; } = UISoundEffect.Tap;

    private Selectable Control =>
        control ??= GetComponent<Selectable>() ?? throw new InvalidOperationException("SelectableがComponentに含まれていません");

    public void OnPointerDown(PointerEventData data)
    {
        if (!Control.IsInteractable() && enabled && Time.RealtimeSinceStartup - lastRefusal >= QuietTime)
        {
            lastRefusal = Time.RealtimeSinceStartup;
            SolvaneAudioPlayer.SE.Play(UISoundEffect.Error2.ToCueName()!);
        }
    }

    public void OnPointerUp(PointerEventData data)
    {
        if (data.IsClick && Control.IsInteractable())
        {
            PlaySound();
        }
    }

    /// <summary>Tells what the button does, which matters more than its style.</summary>
    public void SoundAs(UISoundEffect sound) => ownSound = sound;

    public void PlaySound()
    {
        if (enabled && (ownSound ?? Sound).ToCueName() is { } cue)
        {
            SolvaneAudioPlayer.SE.Play(cue);
        }
    }
}
