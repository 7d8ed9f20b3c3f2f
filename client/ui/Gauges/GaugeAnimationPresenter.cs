namespace Solvane.Quorin.Areas.Shared.Presenters;

/// <summary>How far a gauge fills, in percent, and how often it passes its top on the way.</summary>
public class GaugeAnimationArgs
{
    /// <summary>1 stays within one bar; each further pass goes over the top once more.</summary>
    public int LoopCount { get; set; }

    public int BeginPercentage { get; set; }

    public int EndPercentage { get; set; }

    /// <summary>How far the gauge moves in a frame, on average.</summary>
    public int AdditionalValue { get; set; } = 2;

    /// <summary>Called each time the gauge is full. The gauge goes on without waiting for it.</summary>
    public Func<IObservable<Unit>>? OnMaxGauge { get; set; }
}

/// <summary>Fills a gauge over several levels, gently at the start and at the end.</summary>
public class GaugeAnimationPresenter : SolvanePresenterBase<Unit>
{
    private static readonly Logger Logger = new(nameof(GaugeAnimationPresenter));

    [Stored]
    public Gauge Gauge { get; set; } = null!;

    /// <summary>Each value that is set plays an animation.</summary>
    public ReactiveProperty<GaugeAnimationArgs?> AnimationArgs { get; } = new();

    public override void Initialize(Unit presenterArgument, SceneSharedParameters sceneShared) =>
        AnimationArgs.SelectMany(args => args is null ? Observable.Empty<Unit>() : Play(args)).Subscribe().AddTo(LifetimeDisposables);

    private IObservable<Unit> Play(GaugeAnimationArgs args)
    {
        if (args is { LoopCount: 1 } && args.BeginPercentage == args.EndPercentage)
        {
            Gauge.Value.Value = args.BeginPercentage;
            return Observable.Empty<Unit>();
        }

        var values = GetSteps(args);
        var next = 0;
        return Observable.EveryStep().Take(values.Length).SelectMany(_ => Gauge.IsAlive ? Step() : Observable.Empty<Unit>());

        IObservable<Unit> Step()
        {
            if (next >= values.Length)
            {
                return Observable.Empty<Unit>();
            }

            var value = Gauge.Value.Value = values[next++];
            var falls = next < values.Length && value > values[next];
            if (falls)
            {
                Logger.InfoFormat("z == {0},length == {1} ,{2}> {3}", next - 1, values.Length, value, values[next]);
            }

            if (!falls && value != 100)
            {
                return Observable.Empty<Unit>();
            }

            if (args.OnMaxGauge is { } tell)
            {
                return tell();
            }

            if (next < values.Length)
            {
                Gauge.Value.Value = values[next++];
            }

            return Observable.Empty<Unit>();
        }
    }

    private static float[] GetSteps(GaugeAnimationArgs args)
    {
        var way = args.LoopCount == 1
            ? args.EndPercentage - args.BeginPercentage
            : args.LoopCount < 1 ? 0 : (100 * (args.LoopCount - 1)) - args.BeginPercentage + args.EndPercentage;
        var count = Math.Max(way / Math.Max(args.AdditionalValue, 1), 1);
        var steps = new float[count];
        for (var i = 0; i < count - 1; i++)
        {
            var gone = -(way / 2f) * (MathF.Cos(MathF.PI * (i + 1) / count) - 1);
            steps[i] = (args.BeginPercentage + gone) % 100;
        }

        steps[^1] = args.EndPercentage;
        return steps;
    }
}
