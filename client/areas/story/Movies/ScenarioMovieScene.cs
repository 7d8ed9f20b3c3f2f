/*
 * Runs the movie scene: a fading notice with the cast, then the film, then the way on.
 * InitializeCore binds the views once to the cast and colour of Model, and an arrival anew loads
 * args and cast into that same Model. Enter lets the notice run its full time, starts the film and
 * then the watch for its end. The skip button and the back key both go through SkipAsync, which
 * asks the reader before the player is stopped.
 */
using System.Collections;
using Solvane.Quorin.Areas.Scenario.Presenters;
using Solvane.Quorin.Areas.Scenario.Scripts;
using Solvane.Quorin.Features.Audio;

namespace Solvane.Quorin.Areas.Scenario.Scenes;

/// <summary>Names the cast, then plays a movie of the story.</summary>
public sealed class ScenarioMovieScene : SolvaneSceneBase
{
    private const float NoticeSeconds = 3.5f;

    [Stored]
    public Graphic MovieView { get; set; } = null!;

    [Stored]
    public Button SkipButton { get; set; } = null!;

    [Stored]
    public TextElement AlarmText { get; set; } = null!;

    [Stored]
    public TextElement WithSoundText { get; set; } = null!;

    [Stored]
    public ScenarioMovieActorsPresenter ScenarioMovieActors { get; set; } = null!;

    [Stored]
    public UIElement NotifyElement { get; set; } = null!;

    /// <summary>
    /// Built on first use, so MovieView has to be set by then, and disposed with the scene.
    /// </summary>
    private ScenarioMovie Model => field ??= new ScenarioMovie(MovieView).AddTo(LifetimeDisposables);

    private ScenarioMovieSceneArgs? Arg => RawArg as ScenarioMovieSceneArgs;

    /// <summary>Nobody turns a desktop's screen, so the picture stays upright, as wide as there is room.</summary>
    public static void SetMovieView(Graphic image) => image.RectTransform.SizeDelta = new Vector2(16, 9) * Math.Min(Screen.Width / 16, Screen.Height / 9);

    /// <summary>From black to white and back.</summary>
    public static IEnumerator ShowAlarmYield(IReactiveProperty<Color> fontColor)
    {
        var start = Time.RealtimeSinceStartup;
        for (var time = 0f; time < NoticeSeconds; time = (float)(Time.RealtimeSinceStartup - start))
        {
            // Math.Min caps the time left at 1, so the fall to black takes the last second: at 3.0
            // s the grey is 3.5 - 3.0 = 0.5.
            var grey = time < 0.5f ? time : Math.Min(NoticeSeconds - time, 1);
            fontColor.Value = new(grey, grey, grey, 1);
            yield return null;
        }
    }

    public override IObservable<Unit> Enter(NavigationOptions options)
    {
        // A return to the scene starts neither the notice nor the film again.
        if (options.IsReturn)
        {
            return base.Enter(options);
        }

        SolvaneAudioPlayer.Music.Stop();
        ShowNotice(true);
        return Observable.FromRoutine(() => ShowAlarmYield(Model.FontColor)).SelectMany(_ =>
        {
            ShowNotice(false);
            Model.PlayMovie();
            // Must follow PlayMovie: the watch waits for a player that is not playing, so before
            // the start it would end at once.
            Observable.FromRoutine(Model.RedirectOnMovieEndYield).OrRestart().Subscribe().AddTo(ActiveTimeDisposables);
            return base.Enter(options);
        });
    }

    /// <summary>One film may follow another.</summary>
    public override IObservable<Unit> OnStay(NavigationOptions options) => Enter(options);

    public override IObservable<Unit> Leave(NavigationOptions options)
    {
        Model.StopMovie();
        return base.Leave(options);
    }

    /// <summary>
    /// Does nothing while no film is playing, since SkipYield then ends at once.
    /// </summary>
    public override IObservable<Unit> GlobalBack(GlobalBackType backType) => SkipAsync();

    /// <summary>
    /// Other arrivals keep the args and cast already in Model.
    /// </summary>
    protected override IObservable<Unit> ArriveAsync(Arrival arrival) => arrival == Arrival.Anew ? Model.ResetAsync(Arg) : Observable.ReturnUnit();

    protected override void InitializeCore()
    {
        SetMovieView(MovieView);
        ScenarioMovieActors.Initialize(Model.ScenarioActors, SceneShared);
        Model.FontColor.Subscribe(color => AlarmText.Source!.Color = WithSoundText.Source!.Color = color).AddTo(LifetimeDisposables);
        BindClick(SkipButton, SkipAsync);
        // Films given by file name have no quest to resume, so IsQuest shuts them out.
        Observable.ApplicationQuit().Where(_ => IsActive && Arg is { IsQuest: true })
            .Subscribe(_ => StoryEnding.ResumeAtNextLaunch(Arg!.QuestId, Arg.Difficulty))
            .AddTo(LifetimeDisposables);
    }

    /// <summary>There is nothing to skip yet while the notice stands.</summary>
    private void ShowNotice(bool isShown)
    {
        NotifyElement.ShowInPlace(isShown);
        SkipButton.Show(!isShown);
    }

    private IObservable<Unit> SkipAsync() => Observable.FromRoutine(Model.SkipYield);
}
