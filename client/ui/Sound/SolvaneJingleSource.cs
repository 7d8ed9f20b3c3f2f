/*
 * Plays cues through the Se player and, unless told otherwise, gives each playback to a
 * MusicDucking, which Tick advances after the base has dropped the ended ones.
 */
namespace Solvane.Quorin.Features.Audio;

/// <summary>Short pieces, for which the music falls silent.</summary>
public sealed class SolvaneJingleSource() : SolvaneAudioSource(SoundType.Se)
{
    private readonly MusicDucking ducking = new(VolumeType.Jingle, volume: 0, fadeTime: 0.5f);

    public SolvaneAudioPlayback Play(string cueName, float volume = 1, float delayTime = 0, bool ducking = true)
    {
        var playback = PlayCore(cueName, volume, delayTime: delayTime);
        if (ducking)
        {
            this.ducking.Add(playback);
        }

        return playback;
    }

    public void Stop()
    {
        // Ends the effects of other sources too, since they share the Se kind.
        StopCore(isForce: false);
        ducking.Clear();
    }

    internal override void Tick()
    {
        base.Tick();
        ducking.Tick();
    }
}
