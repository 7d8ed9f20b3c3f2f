/*
 * Plays the show as one routine and sets off the effects of each moment as the gate movie changes
 * file. Initialize comes first, then AssetLoadInitialize, then PlayAsync; Clear ends the
 * subscriptions and destroys the root. GachaEffectYield leads through arrival, tap and opening,
 * after which ExecuteEffect runs at each change, advances the scheduler and hands the moment's
 * details to Execute. A failed load or a wait that runs out is logged and counts as a finished
 * show.
 */
using System.Collections;
using Solvane.Quorin.Areas.Gacha.Scripts.GachaEffect.EffectLogic;
using Solvane.Quorin.Areas.GachaEffect.Components;
using Solvane.Quorin.Features.Audio;
using Solvane.Share.Responses.Gacha;

namespace Solvane.Quorin.Areas.Gacha.Presenters.GachaEffect;

/// <summary>Runs the show: the camera comes down to the gate, the player strikes the drum, and the light inside tells what is coming.</summary>
public sealed class GachaEffectPresenter : SolvanePresenterBase<GachaEffectResponse>
{
    /// <summary>The results are paid for, so nothing on the stage may keep the player from them for longer.</summary>
    private const double LongestWait = 10;
    private const double LongestMovie = 60;
    private const string BeforeTouch = "BrforeTouch";

    private static readonly Logger logger = new("GachaEffect");

    private readonly CompositeDisposable schedulerDisposable = [];
    private GachaEffectScheduler scheduler = null!;
    private GachaStage stage = null!;
    private SceneSharedParameters sceneShared = null!;
    /// <summary>
    /// The rank whose colour the beam takes at the next OnDoorChange. It can rise at
    /// JustBeforeDoorChange, one moment ahead of the door, and does not fall when a later step
    /// ranks lower.
    /// </summary>
    private GachaEffectGateRank currentGateRank = GachaEffectGateRank.Bronze;
    /// <summary>
    /// Set only when the whole load has succeeded. While it is false PlayAsync gives its value at
    /// once, and the routine never touches the stage's unset animators.
    /// </summary>
    private bool isLoaded;

    [Stored]
    public Button NextStepButton { get; set; } = null!;

    [Stored]
    public GachaEffectMoviePresenter GachaEffectMoviePresenter { get; set; } = null!;

    [Stored]
    public SceneObject GachaEffectRoot { get; set; } = null!;

    [Stored]
    public GachaBeam GachaBeam { get; set; } = null!;

    [Stored]
    public SceneObject GateEffectRoot { get; set; } = null!;

    /// <summary>Lights up before the colour gets better.</summary>
    [Stored]
    public Animator? GateTopLightAnimator { get; set; }

    /// <summary>Goes out when the drum is struck.</summary>
    [Stored]
    public Animator? TouchPillarOffAnimator { get; set; }

    public override void Initialize(GachaEffectResponse effect, SceneSharedParameters shared)
    {
        (scheduler, stage, sceneShared) = (new(effect), new(effect), shared);
        schedulerDisposable.AddTo(LifetimeDisposables);
        GachaEffectMoviePresenter.Initialize(scheduler, shared);
        NextStepButton.Show(false);
    }

    /// <summary>Without its stage the show is left out.</summary>
    public IObservable<Unit> AssetLoadInitialize() => stage.LoadAsync(GachaEffectRoot.Transform, GateEffectRoot.Transform).Do(_ => isLoaded = true).Catch<Unit, Exception>(GiveUp);

    /// <summary>Gives one value when the show is over, or has got stuck.</summary>
    public IObservable<Unit> PlayAsync() => isLoaded ? Observable.FromRoutine(GachaEffectYield).Catch<Unit, TimeoutException>(GiveUp) : Observable.ReturnUnit();

    public void Clear()
    {
        GachaEffectMoviePresenter.Clear();
        schedulerDisposable.Clear();
        Destroy(GachaEffectRoot);
    }

    private static IObservable<Unit> GiveUp(Exception error)
    {
        logger.Warning(error);
        return Observable.ReturnUnit();
    }

    /// <summary>
    /// Tests the condition on each frame and completes at the first true. Past the limit, Timeout
    /// raises the TimeoutException that PlayAsync turns into an ordinary end.
    /// </summary>
    private static StreamWait<long> Until(Func<bool> isTime, double longest = LongestWait) =>
        Observable.EveryUpdate().Where(_ => isTime()).Take(1).Timeout(longest).ToWait();

    private IEnumerator GachaEffectYield()
    {
        var (movies, camera) = (GachaEffectMoviePresenter, stage.Camera);
        // Must come before the "Next" trigger: Direct sets the parameters of the camera's animator
        // and subscribes to its cues, some of which are lost if raised earlier.
        stage.Direct(GachaBeam).AddTo(schedulerDisposable);
        movies.PlayGateWait();
        stage.TopViewObject?.SetTrigger("Appear");
        camera.SetTrigger("Next");
        yield return Until(() => camera.IsInOrLacks(BeforeTouch));

        stage.TopViewObject?.SceneObject.SetActive(false);
        stage.PushButton.SetTrigger("Appear");
        if (stage.IsButtonSpecial)
        {
            SolvaneAudioPlayer.SE.Play("SE_0909");
        }

        yield return NextStepButton.AwaitTap(sceneShared.CanUserInput);

        stage.PushButton.SetTrigger("Disappear");
        stage.UnderViewObject?.SetTrigger("Disappear");
        TouchPillarOffAnimator?.SetTrigger("Hide");
        stage.Didezu.SetTrigger("Start");
        SolvaneAudioPlayer.SE.Play("SE_0935");
        yield return stage.Didezu.GetComponent<GachaDidezuController>()!.OnOpenEvent.Timeout(LongestWait).ToWait();
        yield return Until(movies.IsReady);

        movies.PlayGateOpen();
        GachaBeam.Play();
        // IsPlayChanged lasts a single frame, so it is polled on each one; a missed change would
        // leave the scheduler a moment behind the movie.
        Observable.EveryUpdate().Where(_ => movies.IsPlayChanged).Subscribe(_ => ExecuteEffect()).AddTo(schedulerDisposable);
        yield return Until(() => movies.IsPlayEnd, LongestMovie);
    }

    private void ExecuteEffect()
    {
        // Comes first because the scheduler starts at -1. The gate movie has one file more than
        // there are moments: with three, the first three changes land on indexes 0 to 2, and the
        // fourth on 3, where no moment is found and the next queued movie covers the screen.
        scheduler.MoveNextStep();
        if (scheduler.GetCurrentStepDetail() is not { } moment)
        {
            GachaEffectMoviePresenter.PlayOverride();
            SolvaneAudioPlayer.SE.Play("SE_0925");
            return;
        }

        logger.DebugFormat(" ---> [{0}][{1}]: MovieChange", moment.Step, moment.EffectTime);
        if (moment.IsCameraActionEffect(stage.IsDirectChange))
        {
            stage.Camera.SetTrigger("Next");
        }

        if (moment.EffectTime == GachaEffectLoopEffectTime.OnDoorChange)
        {
            // A rank numbered 200 gives 200 / 100 - 1 = 1, and adding 1 gives 2, Silver. Ranks
            // above Gold have no beam of their own, so the light goes out.
            GachaBeam.SetBeamType(currentGateRank > GachaEffectGateRank.Gold ? GachaBeamType.None : (GachaBeamType)(GachaStage.GateTypeToAnimatorValue(currentGateRank) + 1));
        }
        else if (moment.EffectTime == GachaEffectLoopEffectTime.JustBeforeDoorChange && scheduler.GetNextStepDetail() is { } next && next.GateRank > currentGateRank)
        {
            currentGateRank = next.GateRank;
            GateTopLightAnimator?.SetTrigger("Appear");
        }

        Array.ForEach(moment.EffectDetails, Execute);
    }

    private void Execute(GachaEffectDetailResponse detail)
    {
        switch (detail.EffectDetailType)
        {
            // A negative SoundId fails the guard and plays no sound; 7 becomes "SE_0007" here and
            // "gcv_007" for a voice.
            case GachaEffectDetailType.SE when detail.SoundId >= 0:
                SolvaneAudioPlayer.SE.Play($"SE_{detail.SoundId:0000}");
                break;
            case GachaEffectDetailType.Voice when detail.SoundId >= 0:
                SolvaneAudioPlayer.Voice.Play($"gcv_{detail.SoundId:000}");
                break;
            case var type when type.IsFullMovie():
                // The detail's own movie name is not used: PlayOverride takes the next queue
                // entry, so moments must be reached in the order in which the scheduler queued
                // their movies.
                GachaEffectMoviePresenter.PlayOverride();
                break;
            case GachaEffectDetailType.Vibration:
                VibrationManager.Vibrate();
                break;
            case GachaEffectDetailType.GateEffect1:
                stage.GateEffect?.SetTrigger("Appear");
                break;
        }
    }
}
