namespace Solvane.Quorin.Areas.GuildBattle.Presenters;

/// <summary>What two guilds have earned against each other. The names are those of the guilds, or none where they are known.</summary>
public sealed record GuildBattleScore(string OwnName, long OwnGp, string EnemyName, long EnemyGp);

/// <summary>Two guilds with their GP, the gauge between them, and who has won. In a draw both have lost.</summary>
public sealed class GuildBattleScorePresenter : SolvanePresenterBase<GuildBattleScore>
{
    [Stored]
    public TextElement? OwnGuildName { get; set; }

    [Stored]
    public TextElement? EnemyGuildName { get; set; }

    [Stored]
    public TextElement OwnGuildGp { get; set; } = null!;

    [Stored]
    public TextElement EnemyGuildGp { get; set; } = null!;

    [Stored]
    public ImageElement OwnResultImage { get; set; } = null!;

    [Stored]
    public ImageElement EnemyResultImage { get; set; } = null!;

    [Stored]
    public Sprite Win { get; set; } = null!;

    [Stored]
    public Sprite Lose { get; set; } = null!;

    [Stored]
    public GpGauge Gauge { get; set; } = null!;

    /// <summary>May be called again with another score.</summary>
    public override void Initialize(GuildBattleScore score, SceneSharedParameters sceneShared)
    {
        var (own, enemy) = (score.OwnGp, score.EnemyGp);
        OwnGuildName?.Text = score.OwnName;
        EnemyGuildName?.Text = score.EnemyName;
        (OwnGuildGp.Text, EnemyGuildGp.Text) = ($"{own}GP", $"{enemy}GP");
        (OwnResultImage.Sprite, EnemyResultImage.Sprite) = (own > enemy ? Win : Lose, enemy > own ? Win : Lose);
        Gauge.ShowGauge(enemy, own);
    }
}
