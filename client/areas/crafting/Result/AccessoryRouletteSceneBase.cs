/*
 * Runs the staging shared by screens that reveal an accessory, and leaves the content and the
 * closing steps to subclasses. Fill calls LoadResult, which is expected to call Load; OnArrival
 * then calls RouletteStart, which starts workbench, reels and sounds and watches the phase of the
 * last reel. When that phase reaches End, OnEndRoulette plays the closing steps one after another.
 * Two serial disposables hold the timed sounds and the closing chain apart, so a skip can drop the
 * first and keep the second, while leaving the scene drops both.
 */
using Solvane.Quorin.Areas.Accessory.Presenters;
using Solvane.Quorin.Areas.Accessory.Presenters.Roulette;
using Solvane.Quorin.Areas.Accessory.Scripts.Roulette;
using Solvane.Quorin.Features.Audio;
using Solvane.Quorin.Features.SolvaneObject;
using Solvane.Quorin.Features.UI.Animations;
using Solvane.Share.Responses.Accessory;
using Solvane.Share.Responses.SolvaneObject;

namespace Solvane.Quorin.Areas.Accessory.Scenes;

using Solvane.Quorin.Areas.Accessory.Scripts;

/// <summary>A screen that stages what the server has made of an accessory: the workbench and the reels run, then its card comes in, then the buttons.</summary>
public abstract class AccessoryRouletteSceneBase : CrafterSceneBase
{
    private const float QuietMusic = 0.2f;
    private const float MusicFadeSeconds = 1;

    /// <summary>
    /// The timed sounds of the current run; assigning a new run disposes the one before.
    /// </summary>
    private readonly SerialDisposable cues = new();
    /// <summary>
    /// The watch on the reels together with the closing steps it leads to, so disposing it stops
    /// the chain wherever it stands.
    /// </summary>
    private readonly SerialDisposable ending = new();
    private Accessory made = null!;
    private ISolvaneObject[] materials = [];

    [Stored]
    public AccessoryCraftAnimationPresenter AccessoryCraftAnimationPresenter { get; set; } = null!;

    [Stored]
    public AccessoryCraftRoulettePresenter AccessoryCraftRoulettePresenter { get; set; } = null!;

    [Stored]
    public AccessoryCard Card { get; set; } = null!;

    [Stored]
    public UIElement CardPanel { get; set; } = null!;

    [Stored]
    public UIElement Buttons { get; set; } = null!;

    [Stored]
    public Button OK { get; set; } = null!;

    [Stored]
    public Button Skip { get; set; } = null!;

    public override bool HasFooter => false;

    public override bool HasTitlebar => false;

    public override bool UseDefaultTransitionAnimation => true;

    private UIElement Roulette => AccessoryCraftRoulettePresenter.GetComponent<UIElement>()!;

    public override IObservable<Unit> OnLeave(NavigationOptions options)
    {
        // Cut first, so that no closing step or sound starts once the scene is being left.
        cues.Disposable = ending.Disposable = null;
        AccessoryCraftRoulettePresenter.Silence();
        RestoreMusic();

        return base.OnLeave(options);
    }

    protected static void RestoreMusic() => SolvaneAudioPlayer.ResetCategoryVolume(Category.Bgm, MusicFadeSeconds);

    /// <summary>
    /// Waits, then plays the cue at the end of the wait rather than at its start; with a null cue
    /// it is a plain pause.
    /// </summary>
    protected static IObservable<Unit> After(double seconds, string? cue = null) => Observable.Timer(seconds).Select(_ =>
    {
        if (cue is not null)
        {
            SolvaneAudioPlayer.SE.Play(cue);
        }

        return Unit.Default;
    });

    protected override void InitializeCore()
    {
        cues.AddTo(LifetimeDisposables);
        ending.AddTo(LifetimeDisposables);
        AccessoryCraftRoulettePresenter.Initialize(Unit.Default, SceneShared);
        Card.Initialize(Unit.Default, SceneShared);
        BindClick(OK, GoOn);
        Skip.OnClickAsObservable().Subscribe(_ => OnSkip()).AddTo(LifetimeDisposables);
    }

    protected override void Fill(Arrival arrival)
    {
        LoadResult();
    }

    /// <summary>Sets the stage for what the server has made.</summary>
    protected abstract void LoadResult();

    /// <summary>
    /// Prepares a run without starting it, and puts the panels back to their opening state, so it
    /// also serves a second run on the same screen. It must come before RouletteStart, which uses
    /// the accessory, the materials and the reel models set here.
    /// </summary>
    protected void Load(AccessoryResponse accessory, SolvaneObjectResponse[] used, Func<AccessoryQuality, AccessoryCraftRoulette> reels)
    {
        (made, materials) = (new(accessory), Array.ConvertAll(used, SolvaneObjectBase.Create));
        // Needs the accessory assigned above, since the reels are built for its quality.
        AccessoryCraftRoulettePresenter.Load(reels(made.Quality));
        Card.ShowAccessory(made);
        AccessoryCraftAnimationPresenter.Animator.Play("Idle");
        Roulette.ShowInPlace(true);
        CardPanel.ShowInPlace(false);
        Buttons.ShowInPlace(false);
        Skip.ShowInPlace(false);
    }

    protected override IObservable<Unit> OnArrival()
    {
        RouletteStart();
        return base.OnArrival();
    }

    protected void RouletteStart()
    {
        // Taken after Load, because each load gives the reels new models and an earlier phase
        // property would belong to the old run.
        var phase = AccessoryCraftRoulettePresenter.Phase;
        SolvaneAudioPlayer.SetCategoryVolume(Category.Bgm, QuietMusic, MusicFadeSeconds);
        AccessoryCraftAnimationPresenter.Begin(made.Master, materials, CurrentCrafter.CraftCategory);
        AccessoryCraftRoulettePresenter.StartSpin();
        SolvaneAudioPlayer.SE.Play("SE_1200");
        // The waits add up, so the sounds fall at 0.2, 1 and 3 seconds. Below HQ the first wait is
        // silent but still counts. The last cue follows the tab index of the quality: index 1
        // gives SE_1222.
        cues.Disposable = Observable.Concat(
            After(0.2, made.Quality >= AccessoryQuality.HQ ? "SE_1209" : null),
            After(0.8, "SE_1202"),
            After(2, $"SE_{1221 + AccessorySkillListScene.GetTabIndex(made.Quality)}")).Subscribe();
        // Do stands before the filter so that it sees every phase: Skip shows from Fast to Stop
        // and is hidden at Start and End. Take(1) lets the closing steps begin once per run.
        ending.Disposable = phase
            .Do(now => Skip.ShowInPlace(now is not (RoulettePhase.Start or RoulettePhase.End)))
            .Where(static now => now == RoulettePhase.End)
            .Take(1)
            .SelectMany(_ => OnEndRoulette())
            .Subscribe();
    }

    /// <summary>What the OK button does.</summary>
    protected abstract IObservable<Unit> GoOn();

    /// <summary>Plays while the reels stand and before the card comes.</summary>
    protected virtual IObservable<Unit> Celebrate() => Observable.ReturnUnit();

    /// <summary>Plays when the card has come, before the buttons do.</summary>
    protected virtual IObservable<Unit> Announce() => Observable.ReturnUnit();

    /// <summary>Plays when all has come.</summary>
    protected virtual IObservable<Unit> Conclude() => Observable.ReturnUnit();

    private static IObservable<Unit> BringIn(UIElement element)
    {
        // Shown before the animation starts, as Load has hidden the element.
        element.ShowInPlace(true);
        return element.PlayCampAnimation("CampContentPartSlideInFromBottom");
    }

    /// <summary>
    /// Subscribes by itself instead of returning a step, so the reels slide out while the card
    /// slides in.
    /// </summary>
    private void TakeAwayReels()
    {
        // Remembered before the slide moves it, and restored with full opacity once hidden, so
        // that a repeat craft finds the reels in their place.
        var home = Roulette.Transform.LocalPosition;
        Roulette.PlayCampAnimation("CampContentPartSlideOutToTop").Subscribe(_ =>
        {
            Roulette.ShowInPlace(false);
            (Roulette.Transform.LocalPosition, Roulette.GetComponent<CanvasGroup>()!.Alpha) = (home, 1);
        }).AddTo(LifetimeDisposables);
    }

    private void OnSkip()
    {
        // Drops the sounds still to come but leaves the ending alone: the skipped reels still
        // reach End, and that starts the closing steps.
        cues.Disposable = null;
        Skip.ShowInPlace(false);
        AccessoryCraftRoulettePresenter.Skip();
    }

    private IObservable<Unit> OnEndRoulette()
    {
        AccessoryCraftAnimationPresenter.Reveal(AccessorySkillListScene.GetTabIndex(made.Quality));
        // Concat starts a step when the one before completes, so a step that never completes keeps
        // the buttons away. Defer matters because several steps act while they are being built;
        // without it the card would come in before the celebration.
        return Observable.Concat(
            After(0.5, "SE_1208"),
            After(1),
            Observable.Defer(Celebrate),
            Observable.Defer(() =>
            {
                SolvaneAudioPlayer.SE.Play("SE_1214");
                TakeAwayReels();
                return BringIn(CardPanel);
            }),
            Observable.Defer(Announce),
            Observable.Defer(() => BringIn(Buttons)),
            Observable.Defer(Conclude));
    }
}
