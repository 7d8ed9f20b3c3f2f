/*
 * Collects sounds through Add and checks them in Tick, which lowers the Bgm category on one layer
 * with the first valid sound and resets it after the last.
 */
namespace Solvane.Quorin.Features.Audio;

/// <summary>Turns the music down as long as any of certain sounds plays.</summary>
internal sealed class MusicDucking(VolumeType layer, float volume, float fadeTime)
{
    private const float ReturnTime = 1;

    private readonly List<SolvaneAudioPlayback> sounds = [];
    private bool isDown;

    public void Add(SolvaneAudioPlayback sound) => sounds.Add(sound);

    public void Clear() => sounds.Clear();

    public void Tick()
    {
        if (sounds.Count == 0 && !isDown)
        {
            return;
        }

        sounds.RemoveAll(sound => !sound.IsValid());
        // Reads as (Count > 0) == isDown: without a change of state no new fade is begun.
        if (sounds.Count > 0 == isDown)
        {
            return;
        }

        isDown = !isDown;
        if (isDown)
        {
            SolvaneAudioManager.ChangeCategoryVolume(layer, Category.Bgm, volume, fadeTime);
        }
        else
        {
            SolvaneAudioManager.ResetCategoryVolume(layer, Category.Bgm, ReturnTime);
        }
    }
}
