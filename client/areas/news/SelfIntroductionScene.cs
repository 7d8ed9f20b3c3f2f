using Solvane.Quorin.Features.Audio;
using Solvane.Share.Responses.Concierge;

namespace Solvane.Quorin.Areas.News.Scenes;

public sealed class SelfIntroductionSceneArgs(SelfIntroductionCharacter character) : SolvaneSceneArgsBase(SceneNames.SelfIntroduction)
{
    public SelfIntroductionCharacter Character => character;
}

/// <summary>The concierge says who she is, line by line. Once she has finished, a tap closes the screen.</summary>
public sealed class SelfIntroductionScene : SolvaneSceneBase
{
    private const float QuietMusic = 0.2f;
    private const float FadeSeconds = 1;
    private const float LineSeconds = 1.2f;

    private readonly VoicePlayer voicePlayer = new();
    private readonly SerialDisposable speech = new();
    private SelfIntroductionResponse master = null!;

    [Stored]
    public UIElement[] Lines { get; set; } = [];

    [Stored]
    public Button OkButton { get; set; } = null!;

    public override IObservable<Unit> PrepareAsync() => base.PrepareAsync()
        .SelectMany(_ => new SolvaneClient().Concierge.GetSelfIntroductionMasterAsync(((SelfIntroductionSceneArgs)RawArg!).Character))
        .Do(reply => master = reply)
        .ToUnit();

    public override IObservable<Unit> Enter(bool stayVisible, NavigationOptions options)
    {
        SolvaneAudioPlayer.SetCategoryVolume(Category.Bgm, QuietMusic, FadeSeconds);
        Say(0);
        return base.Enter(stayVisible, options);
    }

    public override IObservable<Unit> Leave(bool stayVisible, NavigationOptions options)
    {
        speech.Disposable = null;
        voicePlayer.Stop();
        SolvaneAudioPlayer.ResetCategoryVolume(Category.Bgm, FadeSeconds);
        return base.Leave(stayVisible, options);
    }

    protected override void InitializeCore()
    {
        speech.AddTo(LifetimeDisposables);
        BindClick(OkButton, static () => NavigationService.Current.NavigateBackAsync(true).ToUnit());
    }

    private void Say(int line)
    {
        foreach (var (index, words) in Lines.Index())
        {
            words.ShowInPlace(index <= line);
        }

        OkButton.ShowInPlace(line == Lines.Length);
        if (master.VoiceCueNames?.ElementAtOrDefault(line) is { } cue)
        {
            voicePlayer.Play(cue);
        }

        speech.Disposable = line < Lines.Length ? Observable.Timer(LineSeconds).Subscribe(_ => Say(line + 1)) : null;
    }
}
