namespace Solvane.Quorin.Areas.Title.Presenters;

/// <summary>A gauge as a road: someone walks along with it, and the lamps behind them are lit.</summary>
public sealed class LoadingRoad : TalmetBehaviour
{
    [Stored]
    public ProgressiveGauge Gauge { get; set; } = null!;

    [Stored]
    public UIElement Walker { get; set; } = null!;

    /// <summary>They stand at equal distances, with none at either end.</summary>
    [Stored]
    public List<ToggleSprite> Lamps { get; private set; } = [];

    protected override void OnUpdate()
    {
        var progress = Gauge.CurrentRatio?.Value ?? 0;
        var road = ((RectTransform)Transform).Rect.Width;
        Walker.Margin.Value = Walker.Margin.Value with { Left = Length.FromAbsolute((progress * road) - (Walker.Width.Value.Value / 2)) };
        for (var i = 0; i < Lamps.Count; i++)
        {
            Lamps[i].Enabled.Value = progress * (Lamps.Count + 1) >= i + 1;
        }
    }
}
