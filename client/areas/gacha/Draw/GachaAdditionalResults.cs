using Solvane.Quorin.Areas.Gacha.Scenes;
using Solvane.Quorin.Areas.Gacha.Scripts.GachaButton;
using Solvane.Quorin.Areas.Tutorial.Scenes;
using Solvane.Quorin.Features.UI.Loadings;
using Solvane.Share.Responses.Gacha;

namespace Solvane.Quorin.Areas.Gacha.Scripts;

/// <summary>Goes with a draw from screen to screen, and knows the way back at its end.</summary>
/// <param name="gacha">None for the draw with which the game begins.</param>
public sealed class GachaAdditionalResults(GachaResponse? gacha, GachaSceneType sceneType, GachaPlace gachaPlace)
{
    private const int FramesBeforePower = 20;

    public GachaResponse? Gacha => gacha;

    public GachaSceneType GachaSceneType => sceneType;

    public GachaPlace GachaPlace => gachaPlace;

    /// <summary>Keeps the header quiet about the new power until the results have been seen.</summary>
    public IDisposable? HeldPower { get; init; }

    /// <summary>Leads from the last screen of the draw to what follows it.</summary>
    public IObservable<Unit> EndAsync() => NavigateAdditionalResults().SelectMany(_ => NavigateDrawGachaSceneAsync());

    /// <summary>Lets go of the screens that the draw has passed.</summary>
    public IObservable<Unit> NavigateAdditionalResults() => NavigationService.Current
        .UnloadAsync([SceneNames.GachaEffect, SceneNames.GachaOpen, SceneNames.GachaOpenMulti])
        .LastOrDefaultAsync()
        .Do(_ =>
        {
            MemoryCleaning.Clean(MemoryCleaningMethod.All);
            Observable.TimerFrames(FramesBeforePower).Subscribe(_ => HeldPower?.Dispose());
        });

    /// <summary>The gacha top offers the same draw again. Who has drawn from the details of a gacha left it there, and mustn't come back to it twice.</summary>
    public IObservable<Unit> NavigateDrawGachaSceneAsync() => ApplicationContext.Current.Tutorial is { MainTutorialStatus: MainTutorialStatus.AssetDownload2 }
        ? NavigationService.Current.NavigateAsync(new TutorialBattleMovieSceneArgs(isTutorial: true) { LoadingDisplay = LoadingDisplay.GetSceneChange() })
        : NavigationService.Current.NavigateAsync(
            new GachaTopSceneArgs { SelectedTab = GachaPlace, GachaId = Gacha?.GachaId },
            NavigationService.Current.SceneStack.FirstOrDefault()?.Args is GachaTopSceneArgs ? SceneStackOperation.Pop : SceneStackOperation.None);
}
