/*
 * Turns the cues of the evolution clip into sounds, and passes two of them on as signals for
 * CharacterEvolutionEffectScene, which fades in its panel on one and plays the figure's appeal on
 * the other. A Subject keeps no past events, so the scene subscribes while it initializes, before
 * the clip starts.
 */
using Solvane.Quorin.Features.Audio;

namespace Solvane.Quorin.Areas.Character.Presenters.Grow;

/// <summary>What the clip of an evolution calls for.</summary>
public sealed class CharacterEvolutionEffectEventPlayer : ScriptComponent
{
    /// <summary>The evolved one, who speaks at the end.</summary>
    public int CharacterId { get; set; }

    public Subject<Unit> OnShowInfomationWindow { get; } = new();

    public Subject<Unit> OnAppeal { get; } = new();

    public void PlaySE_MaterialAppear() => SolvaneAudioPlayer.SE.Play("SE_0409");

    public void PlaySE_MaterialHit() => SolvaneAudioPlayer.SE.Play("SE_0410");

    public void PlaySE_Beam() => SolvaneAudioPlayer.SE.Play("SE_0411");

    public void PlaySE_Evolution() => SolvaneAudioPlayer.SE.Play("SE_0412");

    public void PlaySE_Zoom() => SolvaneAudioPlayer.SE.Play("SE_0417");

    public void PlaySE_LightBall() => SolvaneAudioPlayer.SE.Play("SE_0418");

    public void PlayJingle_Evolution()
    {
        SolvaneAudioPlayer.Jingle.Play("jingle007");
        // CharacterId must be set by now; the scene's Enter does so before it triggers the
        // animation.
        CharacterVoicePlayer.Play(CharacterId, CharacterVoice.Selected);
    }

    public void ShowInfomationWindow() => OnShowInfomationWindow.OnNext(Unit.Default);

    public void PlayMotion_Appeal() => OnAppeal.OnNext(Unit.Default);
}
