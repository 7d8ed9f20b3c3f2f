namespace Solvane.Quorin.Areas.Shared.Presenters;

/// <summary>What a mission asks, until when, and how far the player is.</summary>
public abstract class MissionProgressPresenterBase<T> : SolvanePresenterBase<T>
{
    [Stored]
    public TextElement MissionName { get; set; } = null!;

    [Stored]
    public TextElement MissionDesc { get; set; } = null!;

    [Stored]
    public TextElement MissionProgressText { get; set; } = null!;

    [Stored]
    public TextElement LimitedTimeText { get; set; } = null!;

    [Stored]
    public Gauge MissionProgressGauge { get; set; } = null!;

    [Stored]
    public UIElement MissionGaugeAreaPanel { get; set; } = null!;

    [Stored]
    public UIElement MissionClearImage { get; set; } = null!;

    /// <summary>A mission that is over shows a mark instead of its gauge.</summary>
    protected void ShowMission(string name, string desc, string limitedTime, bool isOver)
    {
        (MissionName.Text, MissionDesc.Text, LimitedTimeText.Text) = (name, desc, limitedTime);
        MissionClearImage.Show(isOver);
        MissionGaugeAreaPanel.Show(!isOver);
    }

    protected void ShowProgress(string text, float current, float target) =>
        (MissionProgressText.Text, MissionProgressGauge.MaxValue.Value, MissionProgressGauge.Value.Value) = (text, target, current);
}
