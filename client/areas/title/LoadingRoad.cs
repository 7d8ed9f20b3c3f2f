using Talmet.Quorin.Components;
using Talmet.Quorin.Components.UI;
using Talmet.Quorin.Components.UI.Controls;

namespace Solvane.Quorin.Areas.Title.Presenters;

/// <summary>A gauge as a road: someone walks along with it, and the lamps behind them are lit.</summary>
public sealed class LoadingRoad : TalmetBehaviour
{
    [Stored]
    public ProgressiveGauge Gauge { get; set; } = null!;

    [Stored]
    public Image Walker { get; set; } = null!;

    /// <summary>They stand at equal distances, with none at either end.</summary>
    [Stored]
    public List<ToggleSprite> Lamps { get; private set; } = [];

    protected override void OnUpdate()
    {
        var progress = Gauge.CurrentRatio?.Value ?? 0;
        var road = ((RectTransform)Transform).Rect.Width;
        var place = (RectTransform)Walker.Transform;
        place.AnchoredPosition = place.AnchoredPosition with { X = (progress - 0.5f) * road };
        for (var i = 0; i < Lamps.Count; i++)
        {
            Lamps[i].Enabled.Value = progress * (Lamps.Count + 1) >= i + 1;
        }
    }
}
