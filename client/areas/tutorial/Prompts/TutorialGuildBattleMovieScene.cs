using System.Collections;
using Solvane.Quorin.Areas.Scenario.Scenes;
using Solvane.Quorin.Features.Audio;
using Solvane.Quorin.Features.Movies;
using Talmet.Quorin;

namespace Solvane.Quorin.Areas.Tutorial.Scenes;

public sealed class TutorialTicketQuestMovieSceneArgs : TutorialGuildBattleMovieSceneArgs
{
    public TutorialTicketQuestMovieSceneArgs() => MoviePath = "tmv_advent.usm";
}

/// <summary>Plays a movie that explains something, and closes at its end.</summary>
public sealed class TutorialGuildBattleMovieScene : SolvaneSceneBase
{
    [Stored]
    private TutorialGuildBattleMoviePresenter moviePresenter = null!;

    public override IObservable<Unit> Enter(NavigationOptions options)
    {
        if (!options.IsReturn)
        {
            SolvaneAudioPlayer.Music.Stop();
            moviePresenter.Play(((TutorialGuildBattleMovieSceneArgs)RawArg!).MoviePath);
            Observable.FromRoutine(moviePresenter.WaitForMovieEndYield)
                .SelectMany(static _ => OnNavigation.Where(static isOnItsWay => !isOnItsWay).Take(1))
                .Subscribe(static _ => NavigationService.Current.NavigateBackWithUnloadSelfAsync(Unit.Default).Subscribe())
                .AddTo(ActiveTimeDisposables);
        }

        return base.Enter(options);
    }

    public override IObservable<Unit> Leave(NavigationOptions options)
    {
        moviePresenter.Stop();
        return base.Leave(options);
    }

    protected override void InitializeCore() => moviePresenter.Initialize(Unit.Default);
}

public sealed class TutorialGuildBattleMoviePresenter : SimplePresenterBase<Unit>
{
    private SolvaneMoviePlayer moviePlayer = null!;

    [Stored]
    public Graphic MovieGraphic { get; set; } = null!;

    public override void Initialize(Unit argument)
    {
        ScenarioMovieScene.SetMovieView(MovieGraphic);
        moviePlayer = SolvaneMoviePlayerForUI.Create(MovieGraphic, useOriginalMaterial: false).AddTo(this);
    }

    public void Play(string moviePath)
    {
        moviePlayer.SetParameters(moviePath, isLoop: false);
        moviePlayer.Play();
    }

    public void Stop() => moviePlayer.Stop();

    public IEnumerator WaitForMovieEndYield()
    {
        yield return Wait.Until(() => !moviePlayer.IsPlaying());
    }
}
