/*
 * Loads and plays the show after a draw, then moves on to the screen that fits the results. Fill
 * has to run before OnAfterOperateStack loads the stage, because the presenter's Initialize
 * creates that stage. OnEnter starts the show and navigates when it gives its value; OnLeave
 * clears the presenter and restores the music.
 */
using Solvane.Quorin.Areas.Camp.Scenes;
using Solvane.Quorin.Areas.Gacha.Presenters.GachaEffect;
using Solvane.Quorin.Areas.Gacha.Scripts;
using Solvane.Quorin.Features.Audio;
using Solvane.Quorin.Features.Spectacle.Theater;
using Solvane.Quorin.Features.UI.Loadings;
using Solvane.Share.Responses.Gacha;

namespace Solvane.Quorin.Areas.Gacha.Scenes;

public sealed class GachaEffectSceneArgs : SolvaneSceneArgsBase
{
    public GachaEffectSceneArgs(GachaResultResponse result, GachaAdditionalResults gachaAdditionalResult)
        : base(SceneNames.GachaEffect) => (GachaResult, GachaAdditionalResult, LoadingDisplay) = (result, gachaAdditionalResult, LoadingDisplay.GetSceneChange());

    public GachaResultResponse GachaResult { get; }

    public GachaAdditionalResults GachaAdditionalResult { get; }
}

/// <summary>The show between a draw and its results.</summary>
public sealed class GachaEffectScene : GachaDrawSceneBase
{
    private const float QuietMusic = 0.1f;
    private const float MusicFadeSeconds = 0.5f;

    [Stored]
    public GachaEffectPresenter GachaEffectPresenter { get; set; } = null!;

    public override bool AutoUnload => true;

    public override bool UseCommonCamera => false;

    public override IEnumerable<SceneArgsBase> RequiredScenes => [new GachaBackgroundSceneArgs(whiteBackground: true)];

    /// <summary>
    /// Throws when the scene was opened without arguments or with those of another type.
    /// </summary>
    private GachaEffectSceneArgs Args => RawArg as GachaEffectSceneArgs ?? throw new ArgumentNullException("args");

    /// <summary>The screens of the draw before go too, so that each result is built anew.</summary>
    public override IObservable<Unit> OnAfterOperateStack(SceneNavigationType navigationType, NavigationOptions navigationOptions) =>
        navigationType.HasFlag(SceneNavigationType.Added)
            ? NavigationService.Current.UnloadAllAsync().LastOrDefaultAsync().SelectMany(_ =>
            {
                // Old characters and memory are released before the new stage is loaded, so that
                // both need not be held at once. LastOrDefaultAsync makes this run once, however
                // many values the unloading gives.
                SpectacleTheater.Current.CleanCharacters(isOnlyCache: false);
                MemoryCleaning.Clean(MemoryCleaningMethod.All);
                return GachaEffectPresenter.AssetLoadInitialize();
            })
            : base.OnAfterOperateStack(navigationType, navigationOptions);

    public override IObservable<Unit> OnEnter(NavigationOptions options)
    {
        SolvaneAudioPlayer.SetCategoryVolume(Category.Bgm, QuietMusic, MusicFadeSeconds);
        SceneManager.Foresee(CreateNextArgs().SceneName);
        // PlayAsync also gives its value when the show is skipped or stuck, so the way to the
        // results opens in those cases too.
        GachaEffectPresenter.PlayAsync().Subscribe(_ => this.WhenFree(CanUserInput, NavigateNextScene).AddTo(ActiveTimeDisposables)).AddTo(ActiveTimeDisposables);

        return base.OnEnter(options);
    }

    public override IObservable<Unit> OnLeave(NavigationOptions options)
    {
        GachaEffectPresenter.Clear();
        SolvaneAudioPlayer.ResetCategoryVolume(Category.Bgm, MusicFadeSeconds);

        return base.OnLeave(options);
    }

    protected override void InitializeCore()
    {
    }

    protected override void Fill(Arrival arrival)
    {
        // Only a new arrival builds a scheduler and a stage; one show uses up the scheduler's
        // position and movie queue.
        if (arrival == Arrival.Anew)
        {
            GachaEffectPresenter.Initialize(Args.GachaResult.GachaEffect, SceneShared);
        }
    }

    private IObservable<Unit> NavigateNextScene() => NavigationService.Current.NavigateAsync(CreateNextArgs(), SceneStackOperation.None);

    /// <summary>
    /// One character leads to the character screen and one result of another kind to the item
    /// screen; any other count, zero included, leads to the multi screen. OnEnter uses the name and
    /// NavigateNextScene the arguments, so both calls must choose alike.
    /// </summary>
    private GachaResultSceneArgsBase CreateNextArgs()
    {
        var (result, way) = (Args.GachaResult, Args.GachaAdditionalResult);
        return result.Results switch
        {
            [{ SolvaneObject.ObjectCategory: ObjectCategory.Character }] => new GachaOpenSceneArgsFromGachaScene(result, way),
            [_] => new GachaItemOpenSceneArgs(result, way),
            _ => new GachaOpenMultiSceneArgs(result, way),
        };
    }
}
