/*
 * Fills a guild's battle record from the BattleHistory of the model that it is given. Initialize
 * first hands skillRankings to the SkillRanking child and then follows the model. Whenever a
 * history arrives, ViewBaseInfo writes the totals and the week's figures, and RankingView builds
 * the rankings for those still in the member list. User rankings become copies of RankingPrefab,
 * while skill rankings are pushed through skillRankings to the child that listens.
 */
using Solvane.Quorin.Areas.Guild.Scenes;
using Solvane.Quorin.Areas.Guild.Scripts;
using Solvane.Share.Responses.Guild;

namespace Solvane.Quorin.Areas.Guild.Presenters;

/// <summary>How the guild has fared in its battles, and who and what did best.</summary>
public sealed class GuildBattleHistoryPresenter : SolvanePresenterBase<IReadOnlyReactiveProperty<GuildModelBase>>
{
    /// <summary>
    /// Starts empty, which keeps the SkillRanking panel hidden until a history with skills arrives.
    /// </summary>
    private readonly ReactiveProperty<GuildSkillRankingPlayerPresenterArgs[]> skillRankings = new([]);

    [Stored]
    public Button MoreButton { get; set; } = null!;

    [Stored]
    public TextElement WinNum { get; set; } = null!;

    [Stored]
    public TextElement MaxRank { get; set; } = null!;

    [Stored]
    public TextElement WeeklyTerm { get; set; } = null!;

    [Stored]
    public TextElement GuildRank { get; set; } = null!;

    [Stored]
    public TextElement WeeklyResult { get; set; } = null!;

    [Stored]
    public PanelBase RankingPanel { get; set; } = null!;

    [Stored]
    public GuildBattleHistoryRankingPresenter RankingPrefab { get; set; } = null!;

    [Stored]
    public GuildSkillRankingPresenter SkillRanking { get; set; } = null!;

    public override void Initialize(IReadOnlyReactiveProperty<GuildModelBase> model, SceneSharedParameters sceneShared)
    {
        SkillRanking.Initialize(skillRankings, sceneShared);
        // OfType lets no null through, so nothing is drawn before a history is there. The members
        // are read at the moment when the history arrives; a change of members alone does not
        // redraw the rankings.
        model.Follow(static status => status.BattleHistory.OfType<GuildBattleHistoryResponse>().Select(history => (history.BattleResponse, status.Users.Value)))
            .Subscribe(record =>
            {
                ViewBaseInfo(record.BattleResponse);
                RankingView(record.BattleResponse, record.Value, sceneShared);
            })
            .AddTo(LifetimeDisposables);
        // IsOther is worked out at the click, so it fits the guild shown by then.
        MoreButton.SubscribeClick(sceneShared.CanUserInput, () => NavigationService.Current.NavigateAsync(
            new MoreBattleHistorySceneArgs { IsOther = model.Value is OtherGuildModel }, SceneStackOperation.Push)).AddTo(LifetimeDisposables);
    }

    private void ViewBaseInfo(GuildBattleResponse battles)
    {
        var week = battles.WeeklyInfo;
        (WinNum.Text, MaxRank.Text) = ($"{battles.WinNum:#,0}{Term.Guild.CountSuffix.GetTerm()}", $"{battles.MaxRank}");
        WeeklyTerm.Text = Term.Shared.FromToText.GetTermFormat(week.FromDate.To年月日(), week.ToDate.To年月日());
        (GuildRank.Text, WeeklyResult.Text) = ($"{week.Rank}", $"{week.WinNum}{Term.Guild.Win.GetTerm()}{week.LoseNum}{Term.Guild.Lose.GetTerm()}");
    }

    /// <summary>Whoever has left the guild has left its rankings.</summary>
    private void RankingView(GuildBattleResponse battles, GuildUserResponse[] members, SceneSharedParameters sceneShared)
    {
        // Serves both as the test of membership and as the source of the user data. ToDictionary
        // throws if two members share a Uid.
        var users = members.ToDictionary(static member => member.Uid, static member => member.UserModel);
        // The filter must come before users[user.Uid], which throws for an unknown Uid. Ranks are
        // kept as received: if the second of ranks 1, 2, 3 has left, the rows show 1 and 3. A
        // ranking left without players is dropped, title and all.
        GuildRanking[] rankings = [.. battles.UserRankings
            .Select(list => new GuildRanking(list.RankName, [.. list.Users.Where(user => users.ContainsKey(user.Uid)).OrderBy(static user => user.Rank)
                .Select(user => new GuildBattleHistoryRankingPlayer(user.Rank, users[user.Uid], $"{user.Value}{list.ValueSuffix}"))]))
            .Where(static ranking => ranking.Players.Length > 0)];
        RankingPanel.Refill(RankingPrefab, rankings, (panel, ranking) => panel.Initialize(ranking, sceneShared));
        // Here the rank is counted after the filter, so those who left take up no place. Gp of
        // 300, 200 and 200 gives ranks 1, 2 and 2.
        skillRankings.Value = [.. battles.SkillRankings.Where(use => users.ContainsKey(use.Uid)).OrderByDescending(static use => use.Gp)
            .RankWith(static use => use.Gp, (use, rank) => new GuildSkillRankingPlayerPresenterArgs(rank, users[use.Uid], use))];
    }
}
