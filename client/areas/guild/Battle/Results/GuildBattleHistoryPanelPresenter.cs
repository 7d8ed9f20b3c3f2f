/*
 * Lists past battles and opens the result of the one that is clicked. The collection presenter
 * supplies the panel and the template, and its base class handles the items. Each row draws its
 * summary once in Initialize and passes the battle's ids on to the result scene.
 */
using Solvane.Quorin.Areas.GuildBattle.Scenes;
using Solvane.Share.Responses.GuildBattle;

namespace Solvane.Quorin.Areas.GuildBattle.Presenters;

public sealed class GuildBattleHistoryPanelCollectionPresenter : SolvaneCollectionPresenterBase<GuildBattleResultSummaryResponse>
{
    [Stored]
    public PanelBase BasePanel { get; set; } = null!;

    [Stored]
    public GuildBattleHistoryPanelPresenter Prefab { get; set; } = null!;

    protected override PanelBase Panel => BasePanel;

    /// <summary>
    /// One template serves every item, whatever the battle's outcome.
    /// </summary>
    protected override SceneObject SelectTemplate(GuildBattleResultSummaryResponse item) => Prefab.SceneObject;
}

/// <summary>A past battle, and the way to its result.</summary>
public sealed class GuildBattleHistoryPanelPresenter : SolvanePresenterBase<GuildBattleResultSummaryResponse>
{
    [Stored]
    public TextElement GuildBattleTime { get; set; } = null!;

    [Stored]
    public GuildBattleScorePresenter Score { get; set; } = null!;

    [Stored]
    public Button HistoryDetail { get; set; } = null!;

    public override void Initialize(GuildBattleResultSummaryResponse battle, SceneSharedParameters sceneShared)
    {
        var (own, enemy) = (battle.BattleGuild, battle.TargetBattleGuild);
        Score.Initialize(new(own.GuildName, own.Gp, enemy.GuildName, enemy.Gp), sceneShared);
        GuildBattleTime.Text = battle.MatchTime.To年月日時分(withWeekday: true);
        // The match id alone isn't all that the result scene is given: the battle number comes
        // from the own guild's record. The scene is pushed, so the history stays beneath it on the
        // stack.
        HistoryDetail.SubscribeClick(sceneShared.CanUserInput, () => NavigationService.Current.NavigateAsync(
            new GuildBattleResultSceneArgs { MatchId = battle.MatchMaster.MatchId, BattleNo = own.TournamentBattleNo }, SceneStackOperation.Push)).AddTo(LifetimeDisposables);
    }
}
