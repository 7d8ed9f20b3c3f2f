namespace Talmet.Quorin.Components.UI.Controls;

/// <summary>A gauge that moves to its value step by step, a share of its maximum each time.</summary>
public sealed class ProgressiveGauge : Gauge
{
    private readonly ReactiveProperty<float> displayValue = new(0);

    /// <summary>The share of the maximum by which the gauge moves in a thirtieth of a second. At 0 it never moves.</summary>
    [Stored]
    public FloatReactiveProperty RatePerFrame { get; set; } = new(0);

    /// <summary>The value that is shown.</summary>
    public IReadOnlyReactiveProperty<float> DisplayValue => displayValue;

    /// <summary>Shows a value at once.</summary>
    public void SetValueImmediate(float value) => (Value.Value, displayValue.Value) = (value, value);

    protected override IReadOnlyReactiveProperty<float> GetCurrentRatioReactiveProperty() =>
        MaxValue.CombineLatest(displayValue, static (max, value) => GetRatio(value, max)).ToReadOnlyReactiveProperty().AddTo(LifetimeDisposables);

    protected override void InitializePropertyCore()
    {
        displayValue.Value = Value.Value;
        base.InitializePropertyCore();
    }

    protected override void OnUpdate()
    {
        var (missing, step) = (Value.Value - displayValue.Value, MaxValue.Value * RatePerFrame.Value * Time.DeltaSteps);
        if (missing != 0)
        {
            displayValue.Value = step >= Math.Abs(missing) ? Value.Value : displayValue.Value + (missing > 0 ? step : -step);
        }
    }
}
