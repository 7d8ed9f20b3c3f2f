using Solvane.Quorin.Areas.Battle.Presenters;
using Talmet.Core;

namespace Solvane.Quorin.Areas.Battle.Components;

/// <summary>Notices when the picture has stood still for a second or more.</summary>
public sealed class LagDetector
{
    /// <summary>In milliseconds.</summary>
    public const float LagThreshould = 1000;

    private readonly Subject<float> lags = new();
    private DateTime lastFrameTime = SystemClock.Now;

    public LagDetector(IBattleFieldPresenter fieldPresenter) =>
        Observable.EveryLateUpdate().Skip(1).Subscribe(_ => Measure()).AddTo(fieldPresenter.LifeTimeDisposables);

    /// <summary>The milliseconds between two frames that lay so far apart.</summary>
    public IObservable<float> OnHeavyLagDetected => lags;

    private void Measure()
    {
        var now = SystemClock.Now;
        var gap = (float)Math.Abs((now - lastFrameTime).TotalMilliseconds);
        lastFrameTime = now;
        if (gap >= LagThreshould)
        {
            lags.OnNext(gap);
        }
    }
}
