/*
 * Plays the wait and open movies on the gate and a queue of movies over the whole screen.
 * Initialize builds the players and starts CheckStatus on each frame; PlayGateWait then begins the
 * loop and prepares the open movie, and PlayGateOpen may follow once IsReady is true. CheckStatus
 * sets IsPlayChanged and IsPlayEnd, which GachaEffectPresenter polls to keep the scheduler in step
 * with the files. Clear ends that check and the pending timers, so the flags no longer change
 * after it.
 */
using Solvane.Quorin.Areas.Gacha.Scripts.GachaEffect.EffectLogic;
using Solvane.Quorin.Features.Movies;

namespace Solvane.Quorin.Areas.Gacha.Presenters.GachaEffect;

/// <summary>The movies of the show. The one in the open gate is its clock.</summary>
public sealed class GachaEffectMoviePresenter : SolvanePresenterBase<GachaEffectScheduler>
{
    private const double GateOpenPrepareSeconds = 0.5;
    private const double OverridePrepareSeconds = 1;
    private const float PixelsPerUnit = 12.5f;

    private static readonly Rect GateSize = new(0, 0, 97, 139);

    private readonly CompositeDisposable schedulerDisposable = [];
    private GachaEffectScheduler scheduler = null!;
    private SolvaneMoviePlayer gateWaitMovie = null!;
    private SolvaneMoviePlayer gateOpenMovie = null!;
    private SolvaneMoviePlayer overrideMovie = null!;
    private bool isGateOpen;
    private Status overrideStatus;
    /// <summary>
    /// Starts above the real frame numbers so that the first file counts as a change too: frames 0,
    /// 1, 2, 0 give true, false, false, true.
    /// </summary>
    private int prevFrame = int.MaxValue;

    private enum Status
    {
        Stop,
        Prepare,
        Play,
    }

    [Stored]
    public SpriteRenderer GateWaitSprite { get; set; } = null!;

    [Stored]
    public SpriteRenderer GateOpenSprite { get; set; } = null!;

    /// <summary>Covers the screen.</summary>
    [Stored]
    public Graphic OverrideImage { get; set; } = null!;

    /// <summary>True for the frame in which the gate's movie has gone on to its next file.</summary>
    public bool IsPlayChanged { get; private set; }

    public bool IsPlayEnd { get; private set; }

    public override void Initialize(GachaEffectScheduler schedule, SceneSharedParameters sceneShared)
    {
        scheduler = schedule;
        var texture = new RenderTexture((int)GateSize.Width, (int)GateSize.Height) { Name = "MovieSpriteTexture" };
        // Both renderers get one sprite, 97 / 12.5 = 7.76 units wide and 139 / 12.5 = 11.12 high.
        GateWaitSprite.Sprite = GateOpenSprite.Sprite = new(texture, GateSize, new(0.5f), PixelsPerUnit);
        gateWaitMovie = SolvaneMoviePlayerForRenderer.Create(GateWaitSprite, useOriginalMaterial: false).AddTo(LifetimeDisposables);
        gateOpenMovie = SolvaneMoviePlayerForRenderer.Create(GateOpenSprite, useOriginalMaterial: false).AddTo(LifetimeDisposables);
        overrideMovie = SolvaneMoviePlayerForUI.Create(OverrideImage, useOriginalMaterial: false).AddTo(LifetimeDisposables);
        Disposable.Create(() => Destroy(texture)).AddTo(LifetimeDisposables);
        Observable.EveryUpdate().Subscribe(_ => CheckStatus()).AddTo(schedulerDisposable.AddTo(LifetimeDisposables));
    }

    public void PlayGateWait()
    {
        gateWaitMovie.SetParameters(scheduler.GetGateWaitMovieName(), isLoop: true, statusBarVisible: true);
        gateWaitMovie.Play();
        gateOpenMovie.SetParameters(scheduler.GetGateOpenMovieNames(), isLoop: false, statusBarVisible: true);
        Observable.Timer(GateOpenPrepareSeconds).Subscribe(_ => gateOpenMovie.Prepare()).AddTo(schedulerDisposable);
    }

    public bool IsReady() => gateOpenMovie.IsReady();

    public void PlayGateOpen()
    {
        gateOpenMovie.Play();
        isGateOpen = true;
        // The status is tested when the timer fires: if PlayOverride has run within that second,
        // preparing here would use up another queue entry and stop the running movie.
        Observable.Timer(OverridePrepareSeconds).Where(_ => overrideStatus == Status.Stop).Subscribe(_ => PrepareOverride()).AddTo(schedulerDisposable);
    }

    /// <summary>Plays the next movie that fills the screen, in place of one that may be running.</summary>
    public void PlayOverride()
    {
        // A movie already prepared is played as it is; otherwise the next is taken from the queue
        // first, which cuts off one still running. With the queue empty the status becomes Stop
        // and nothing new starts.
        if (overrideStatus != Status.Prepare)
        {
            PrepareOverride();
        }

        if (overrideStatus == Status.Prepare)
        {
            overrideMovie.Play();
            overrideStatus = Status.Play;
        }
    }

    public void Clear() => schedulerDisposable.Clear();

    private void PrepareOverride()
    {
        var files = scheduler.GetNextFullMovieName();
        overrideStatus = files.Length == 0 ? Status.Stop : Status.Prepare;
        if (files.Length > 0)
        {
            overrideMovie.Stop();
            overrideMovie.SetParameters(files, isLoop: false, statusBarVisible: true);
            overrideMovie.Prepare();
        }
    }

    private void CheckStatus()
    {
        IsPlayChanged = false;
        // Before PlayGateOpen the movie is not playing either, so isGateOpen keeps that from
        // passing as the end.
        IsPlayEnd = isGateOpen && !gateOpenMovie.IsPlaying();
        if (isGateOpen && !IsPlayEnd && gateOpenMovie.GetFrameNoPerFile() is >= 0 and var frame)
        {
            // The loop is stopped only once the open movie reports a frame, so the gate keeps a
            // picture until then.
            gateWaitMovie.Stop();
            (IsPlayChanged, prevFrame) = (frame < prevFrame, frame);
        }

        if (overrideStatus == Status.Play && !overrideMovie.IsPlaying())
        {
            PrepareOverride();
        }
    }
}
