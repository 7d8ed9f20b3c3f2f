namespace Solvane.Quorin.Features.Audio;

/// <summary>Lets the music of other programs be heard instead of the game's, where the machine tells of it.</summary>
public static class BackgroundMusicSilencer
{
    /// <summary>Once, at the start.</summary>
    public static void Initialize() => ObserveMusicPlayingInBackground()
        .Subscribe(static isPlaying => SolvaneAudioManager.SetMasterVolume(MasterType.System, SoundType.Bgm, isPlaying ? 0 : 1))
        .AddTo(TalmetSceneBase.ApplicationDisposables);

    /// <summary>Desktops don't tell: the stream is empty.</summary>
    public static IObservable<bool> ObserveMusicPlayingInBackground() => Observable.Empty<bool>();
}
