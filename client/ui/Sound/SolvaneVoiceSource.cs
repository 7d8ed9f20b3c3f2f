/*
 * Plays cues as Voice and, only if the caller asks, gives the playback to a MusicDucking of volume
 * 0.2. Stop ends the whole kind and clears the ducking, and Tick serves the playback list first
 * and then the ducking.
 */
namespace Solvane.Quorin.Features.Audio;

/// <summary>Spoken lines, for which the music may be turned down.</summary>
public sealed class SolvaneVoiceSource() : SolvaneAudioSource(SoundType.Voice)
{
    private readonly MusicDucking ducking = new(VolumeType.Voice, volume: 0.2f, fadeTime: 0.2f);

    public SolvaneAudioPlayback Play(
        string cueName,
        float volume = 1,
        float delayTime = 0,
        bool ducking = false,
        Category? category = null,
        bool busEffect = false)
    {
        var playback = PlayCore(cueName, volume, delayTime: delayTime, category: category, busEffect: busEffect);
        if (ducking)
        {
            // The parameter hides the field of the same name, hence "this".
            this.ducking.Add(playback);
        }

        return playback;
    }

    public void Stop(bool isForse = false)
    {
        StopCore(isForse);
        ducking.Clear();
    }

    internal override void Tick()
    {
        base.Tick();
        ducking.Tick();
    }
}
