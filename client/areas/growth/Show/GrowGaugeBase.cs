using Solvane.Quorin.Areas.Shared.Components;

namespace Solvane.Quorin.Areas.BattleResult.Scripts;

/// <summary>A gauge that fills frame by frame. It only counts; views follow its three values.</summary>
public abstract class GrowGaugeBase
{
    public ReactiveProperty<int> ViewLevel { get; } = new(0);

    /// <summary>What is missing to fill the gauge.</summary>
    public ReactiveProperty<long> ViewNeedExp { get; } = new(0);

    public ReactiveProperty<float> ViewExpRate { get; } = new(0);

    /// <summary>How long the gauge takes from empty to full.</summary>
    public virtual int OneGaugeFrameCount => 30;

    /// <summary>Fills the gauge within one level. That takes a frame at least.</summary>
    public virtual IObservable<Unit> GaugeAnimationCore(long total, long from, long to, EasingType easingType)
    {
        var frames = Math.Max((int)MathF.Ceiling((float)(to - from) / total * OneGaugeFrameCount), 1);
        return Observable.EveryStep()
            .Take(frames)
            .Select((_, done) => done + 1 == frames
                ? to
                : from + (long)MathF.Ceiling(EasingCalcExtention.Easing((done + 1f) / frames, easingType) * (to - from)))
            .Do(current => (ViewNeedExp.Value, ViewExpRate.Value) = (total - current, (float)current / total))
            .TakeLast(1)
            .ToUnit();
    }
}
