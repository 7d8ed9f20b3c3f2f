namespace Solvane.Quorin.Areas.GuildBattle.Presenters;

/// <summary>A bar that two guilds share by their GP, the rivals on the left. A marker stands where they meet.</summary>
public sealed class GpGauge : ScriptComponent
{
    [Stored]
    public ImageElement GaugeEnemy { get; set; } = null!;

    [Stored]
    public ImageElement GaugeOwn { get; set; } = null!;

    [Stored]
    public UIElement GaugeIndicator { get; set; } = null!;

    /// <summary>How wide the bar is, as a share of the screen.</summary>
    [Stored]
    public float BaseSize { get; set; } = 0.459375f;

    /// <summary>The percentage of the bar that the rivals get.</summary>
    public static int GetEnemyPercentage(long enemyGp, long ownGp) => enemyGp + ownGp == 0 ? 50 : (int)(enemyGp * 100 / (enemyGp + ownGp));

    public void ShowGauge(long enemyGp, long ownGp)
    {
        var enemySize = GetEnemyPercentage(enemyGp, ownGp) * BaseSize / 100;
        (GaugeEnemy.Width.Value, GaugeOwn.Width.Value) = (Share(enemySize), Share(BaseSize - enemySize));

        // The marker stands in the middle of its room. What the room gains on one side moves it half as far.
        var (margin, lead) = (GaugeIndicator.Margin.Value, (2 * enemySize) - BaseSize);
        GaugeIndicator.Margin.Value = new(Share(Math.Min(0, lead)), margin.Top, Share(Math.Min(0, -lead)), margin.Bottom);

        static Length Share(float size) => Length.FromInfrastructure(size, isRelative: true);
    }
}
