using Solvane.Quorin.Features.Audio;
using Solvane.Quorin.Features.Config;

namespace Solvane.Quorin.Features.Scripting.Implementation;

/// <summary>Music, voices and sounds of a story. The music is softer while it plays.</summary>
public sealed class SolvaneScriptingSoundService : IDisposable
{
    private const float Fade = 0.5f;

    private static readonly Logger Logger = new(nameof(SolvaneScriptingSoundService));

    private readonly CompositeDisposable audioResources = [];

    public void PlayMusic(string name) => SolvaneAudioPlayer.Music.Play(name);

    public void StopMusic() => SolvaneAudioPlayer.Music.Stop(Fade);

    /// <summary>A voice that the player has switched off takes its time all the same.</summary>
    public IObservable<Unit> PlayVoiceAsync(string name)
    {
        PauseAllVoice();
        SolvaneAudioPlayer.Voice.Play(name, SystemSettings.ScenarioVoiceEnable ? 1 : 0);
        return SolvaneAudioPlayer.Voice.WaitForPlayEndAsync();
    }

    public IObservable<Unit> PlayEffectAsync(string name)
    {
        SolvaneAudioPlayer.SE.Play(name);
        return SolvaneAudioPlayer.SE.WaitForPlayEndAsync();
    }

    public void PauseAllEffect() => SolvaneAudioPlayer.SE.Stop();

    public void PauseAllVoice() => SolvaneAudioPlayer.Voice.Stop();

    public void Setup()
    {
        SolvaneAudioPlayer.SetCategoryVolume(Category.Bgm, SolvaneAudioPlayer.GetCategoryDefaultVolume(Category.Bgm) / 2, Fade);
        SolvaneAudioPlayer.ResetCategoryVolume(Category.ScenarioVoice, 0);
    }

    public IObservable<Unit> FadeOutAllAsync(float duration)
    {
        SolvaneAudioPlayer.Music.Stop(duration);
        SolvaneAudioPlayer.SetCategoryVolume(Category.ScenarioVoice, 0, duration);
        return Observable.Timer(duration).ToUnit().Do(static _ =>
        {
            SolvaneAudioPlayer.Voice.Stop(isForse: true);
            SolvaneAudioPlayer.ResetCategoryVolume(Category.Bgm, 0);
            SolvaneAudioPlayer.ResetCategoryVolume(Category.ScenarioVoice, 0);
        });
    }

    /// <summary>The sheets stay loaded as long as the service lives.</summary>
    public IObservable<Unit> LoadVoiceResources(IEnumerable<string> voiceResourceNames) =>
        Observable.WhenAll([.. voiceResourceNames.Distinct(StringComparer.OrdinalIgnoreCase).Select(name =>
        {
            var sheet = SolvaneAudioResource.Request(name)!.AddTo(audioResources);
            Logger.Log($"LoadVoiceResources: {name}; request={sheet}");
            return sheet.WaitForDone();
        })]);

    public void Dispose() => audioResources.Dispose();
}
