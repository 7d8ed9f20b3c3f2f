using Solvane.Quorin.Features.Audio;

namespace Solvane.Quorin.Areas.Battle;

/// <summary>The click of a battle's plain buttons. Their style is the silent one, as some taps do nothing.</summary>
internal static class TapSound
{
    public static void Play() => SolvaneAudioPlayer.SE.Play("SE_6009");
}
