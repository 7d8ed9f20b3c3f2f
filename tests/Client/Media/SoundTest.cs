using Solvane.Quorin.Features.Audio;
using Solvane.Quorin.Features.Config;

namespace Client.Tests.Media;

/// <summary>Starts each test with the sound up and silent.</summary>
public abstract class SoundTest : IDisposable
{
    private const string VoiceSheet = "Voice_Test";

    protected SoundTest()
    {
        SystemSettings.Initialize();
        SolvaneAudioPlayer.Initialize();
        Silence();
    }

    /// <summary>The names of all that sounds or waits, in the order of its start.</summary>
    protected static IEnumerable<string> Playing => SolvaneAudioManager.Playing.Select(playback => playback.GetName());

    public virtual void Dispose()
    {
        Silence();
        SolvaneAudioManager.CleanupAssets();
        GC.SuppressFinalize(this);
    }

    /// <summary>Makes cues known that all sound for about a second.</summary>
    protected static void AddVoices(params IEnumerable<string> names) =>
        SolvaneAudioManager.AddSheet(VoiceSheet, "cue\tclip\tcategory\n" + string.Join('\n', names.Select(name => $"{name}\tEffects/Heal\tVoice")));

    /// <summary>Plays on a little, and tells how loud it was at last.</summary>
    protected static float Loudness()
    {
        Player.Play(0.2f);
        var samples = new float[9600];
        SoundEngine.Current.Render(samples);
        return samples[4800..].Max(Math.Abs);
    }

    private static void Silence()
    {
        SolvaneAudioPlayer.Music.Stop(0);
        SolvaneAudioPlayer.SE.Stop();
        SolvaneAudioPlayer.Voice.Stop();
        SolvaneAudioPlayer.Jingle.Stop();
        Player.Play(1.5f);
    }
}
