using Solvane.Quorin.Areas.News.Presenters;
using Solvane.Quorin.Features.Audio;
using Solvane.Share.Responses.Concierge;

namespace Solvane.Quorin.Areas.News.Scenes;

public sealed class SelfIntroductionSceneArgs(SelfIntroductionCharacter character) : SolvaneSceneArgsBase(SceneNames.SelfIntroduction)
{
    public SelfIntroductionCharacter Character => character;
}

/// <summary>The concierge says who she is, above quiet music.</summary>
public sealed class SelfIntroductionScene : SolvaneSceneBase
{
    private const float QuietMusic = 0.2f;
    private const float FadeSeconds = 1;

    private SelfIntroductionResponse master = null!;

    [Stored]
    public SelfIntroductionPresenter Presenter { get; set; } = null!;

    public override bool AutoUnload => true;

    public override IObservable<Unit> Enter(NavigationOptions options)
    {
        SolvaneAudioPlayer.SetCategoryVolume(Category.Bgm, QuietMusic, FadeSeconds);
        return base.Enter(options);
    }

    public override IObservable<Unit> Leave(NavigationOptions options)
    {
        Presenter.VoicePlayer.Stop();
        SolvaneAudioPlayer.ResetCategoryVolume(Category.Bgm, FadeSeconds);
        return base.Leave(options);
    }

    protected override void InitializeCore()
    {
    }

    protected override IObservable<Unit> ArriveAsync(Arrival arrival) =>
        new SolvaneClient().Concierge.GetSelfIntroductionMasterAsync(((SelfIntroductionSceneArgs)RawArg!).Character).Do(reply => master = reply).ToUnit();

    protected override void Fill(Arrival arrival) => Presenter.Initialize(master, SceneShared);
}
