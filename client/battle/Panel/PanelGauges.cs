using Solvane.Quorin.Areas.Battle.Components;
using Solvane.Quorin.Features.UI;

namespace Solvane.Quorin.Areas.Battle.Presenters;

/// <summary>The HP or the MP of the player whom the user operates, as a bar with its numbers.</summary>
public sealed class PointGaugePresenter : SolvanePresenterBase<IObservable<(int Current, int Max)>>
{
    [Stored]
    private Gauge _gauge = null!;

    [Stored]
    private Text _text = null!;

    public override void Initialize(IObservable<(int Current, int Max)> points, SceneSharedParameters sceneShared) => points.Subscribe(now =>
    {
        (_gauge.MaxValue.Value, _gauge.Value.Value) = (now.Max, now.Current);
        _text.text = $"{now.Current}/{now.Max}";
    }).AddTo(LifetimeDisposables);
}

/// <param name="GaugeMaxTp">What the mode costs.</param>
public sealed record TpGaugePresenterArgs(IObservable<int> CurrentTp, IObservable<int> GaugeMaxTp, BattleImageNumber ImageNumber);

/// <summary>The TP that gather for the mode. The bar changes once they are enough.</summary>
public sealed class TpGaugePresenter : SolvanePresenterBase<TpGaugePresenterArgs>
{
    [Stored]
    private Gauge _tpGauge = null!;

    [Stored]
    private Sprite _lowerTpGauge = null!;

    [Stored]
    private Sprite _upperTpGauge = null!;

    [Stored]
    private UIImageNumber _imageNumber = null!;

    public override void Initialize(TpGaugePresenterArgs argument, SceneSharedParameters sceneShared)
    {
        _imageNumber.Sprites = argument.ImageNumber;
        argument.CurrentTp.CombineLatest(argument.GaugeMaxTp).Subscribe(points =>
        {
            var (current, cost) = points;
            (_tpGauge.MaxValue.Value, _tpGauge.Value.Value, _imageNumber.Number) = (Math.Max(cost, 1), Math.Min(current, cost), current);
            _tpGauge.Sprite = current >= cost ? _upperTpGauge : _lowerTpGauge;
        }).AddTo(LifetimeDisposables);
    }
}
