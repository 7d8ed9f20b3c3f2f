/*
 * Directs the three reels as one show, from the lowest quality up to the real one. Load gives each
 * reel a fresh model and must come before StartSpin, which schedules the staggered starts, the
 * rises in quality and the changes of rolling sound. These schedules live in one set of timers
 * that Silence clears, and both Load and Skip begin with that, so nothing from an earlier plan
 * interferes.
 */
using Solvane.Quorin.Areas.Accessory.Scripts;
using Solvane.Quorin.Areas.Accessory.Scripts.Roulette;
using Solvane.Quorin.Features.Audio;

namespace Solvane.Quorin.Areas.Accessory.Presenters.Roulette;

/// <summary>Three reels that stop on the extra skills of an accessory. They pretend to the lowest quality at first, and work their way up to the real one.</summary>
public sealed class AccessoryCraftRoulettePresenter : SolvanePresenterBase<Unit>
{
    private const int StartFrameLag = 12;
    private const int FrameMiddleMultipleMin = 10;
    private const int FrameMiddleMultipleMax = 20;
    private const double HighQualitySeconds = 2;
    private const double TopQualitySeconds = 3;

    /// <summary>
    /// Emptied with Clear, not Dispose, so that it can take the timers of the next run.
    /// </summary>
    private readonly CompositeDisposable timers = [];
    private AccessoryQuality finalQuality;
    private SolvaneAudioPlayback? rollSound;

    [Stored]
    public AccessoryCraftRouletteReelPresenter[] Reels { get; set; } = [];

    /// <summary>The one that is staged just now.</summary>
    [Stored]
    public ImageElement Quality { get; set; } = null!;

    [Stored]
    public Animator Flash { get; set; } = null!;

    [Stored]
    public AccessoryQualitySpriteSelector SpriteSelector { get; set; } = null!;

    /// <summary>That of the reel which stops last.</summary>
    public IReadOnlyReactiveProperty<RoulettePhase> Phase => Reels[^1].Model.Phase;

    public override void Initialize(Unit presenterArgument, SceneSharedParameters sceneShared) => timers.AddTo(LifetimeDisposables);

    public void Load(AccessoryCraftRoulette roulette)
    {
        // Comes first, so that leftover timers cannot spin or restage the reels being loaded.
        Silence();
        finalQuality = roulette.FinalQuality;
        Quality.Sprite = SpriteSelector.GetSprite(AccessoryQuality.CQ, isFashionable: false);
        // Drawn once and shared, so the reels of one run have the same base length at middle
        // speed.
        var frameMiddleMultiple = Chance.Range(FrameMiddleMultipleMin, FrameMiddleMultipleMax);
        foreach (var (index, reel) in Reels.Index())
        {
            reel.Load(new(index + 1, roulette, frameMiddleMultiple), finalQuality);
        }
    }

    public void StartSpin()
    {
        foreach (var (index, reel) in Reels.Index())
        {
            // The reels start at steps 0, 12 and 24.
            Observable.TimerSteps(index * StartFrameLag).Subscribe(_ => reel.Spin()).AddTo(timers);
        }

        // An SHQ accessory passes both rises, HQ at two seconds and SHQ at three; an HQ one stops
        // at the first.
        Rise(AccessoryQuality.HQ, HighQualitySeconds, "SE_1210");
        Rise(AccessoryQuality.SHQ, TopQualitySeconds, "SE_1220");
        // Below HQ nothing rises, so at that moment there is a flash without a change of quality.
        Observable.Timer(HighQualitySeconds).Where(_ => finalQuality < AccessoryQuality.HQ).Subscribe(_ => Flash.SetTrigger("Next")).AddTo(timers);
        Roll("SE_1226");
        // Fires when the first of the reels slows to middle speed, whichever that is.
        var slowing = Reels.Select(static reel => reel.Model.Phase).Merge().Where(static phase => phase == RoulettePhase.Middle).Take(1);
        // The opening sound gives way to the next after its own length, unless a reel has slowed
        // by then; otherwise this would replace the slowing sound.
        Observable.Timer(rollSound!.GetLength()).TakeUntil(slowing).Subscribe(_ => Roll("SE_1201")).AddTo(timers);
        slowing.Subscribe(_ => Roll("SE_1227")).AddTo(timers);
        Phase.Where(static phase => phase == RoulettePhase.Stop).Subscribe(_ => rollSound?.Stop()).AddTo(timers);
    }

    public void Skip()
    {
        // Must precede the timers below, which it would clear too. It also cancels pending starts
        // and rises, so the real quality is staged at once.
        Silence();
        Stage(finalQuality);
        foreach (var (index, reel) in Reels.Index())
        {
            // Stops the reels one frame apart, the last one last, since its phase is the one that
            // ends the show.
            Observable.TimerFrames(index + 1).Subscribe(_ => reel.Skip()).AddTo(timers);
        }
    }

    /// <summary>Drops what was still to come of the show, and its sound.</summary>
    public void Silence()
    {
        timers.Clear();
        rollSound?.Stop();
    }

    private void Roll(string cue)
    {
        // Stops the previous roll, so that two never sound together.
        rollSound?.Stop();
        rollSound = SolvaneAudioPlayer.SE.Play(cue);
    }

    private void Rise(AccessoryQuality quality, double seconds, string cue) => Observable.Timer(seconds).Where(_ => finalQuality >= quality).Subscribe(_ =>
    {
        SolvaneAudioPlayer.SE.Play(cue);
        Stage(quality);
    }).AddTo(timers);

    private void Stage(AccessoryQuality quality)
    {
        Array.ForEach(Reels, reel => reel.ChangeQuality(quality));
        Quality.Sprite = SpriteSelector.GetSprite(quality, isFashionable: false);
        Flash.SetTrigger("Next");
    }
}
