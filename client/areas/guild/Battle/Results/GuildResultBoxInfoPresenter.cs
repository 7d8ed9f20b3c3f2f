using Solvane.Share.Responses.GuildBattle;

namespace Solvane.Quorin.Areas.GuildBattle.Presenters;

/// <summary>The score of a battle with the best members of both guilds, who stand the closer to the middle the better they were.</summary>
public sealed class GuildResultBoxInfoPresenter : SolvanePresenterBase<IReadOnlyReactiveProperty<GuildBattleResultResponse?>>
{
    private const int RankedUsers = 3;

    [Stored]
    public TextElement GuildBattleTime { get; set; } = null!;

    [Stored]
    public GuildBattleScorePresenter Score { get; set; } = null!;

    [Stored]
    public TextElement OwnGuildWinLose { get; set; } = null!;

    [Stored]
    public TextElement EnemyGuildWinLose { get; set; } = null!;

    [Stored]
    public UniformGrid OwnRankedPanelBase { get; set; } = null!;

    [Stored]
    public UniformGrid EnemyRankedPanelBase { get; set; } = null!;

    [Stored]
    public GuildRankAvatarPresenter RankAvatarPrefab { get; set; } = null!;

    public override void Initialize(IReadOnlyReactiveProperty<GuildBattleResultResponse?> result, SceneSharedParameters sceneShared) =>
        result.OfType<GuildBattleResultResponse>().Subscribe(battle => Show(battle, sceneShared)).AddTo(LifetimeDisposables);

    private void Show(GuildBattleResultResponse battle, SceneSharedParameters sceneShared)
    {
        var (own, enemy) = (battle.BattleGuild, battle.TargetBattleGuild);
        GuildBattleTime.Text = Term.GuildBattle.GuildBattleTimeInfo.GetTermFormat($"{battle.StartTime:HH:mm}", $"{battle.CloseTime:HH:mm}");
        Score.Initialize(new(own.GuildName, own.Gp, enemy.GuildName, enemy.Gp), sceneShared);
        OwnGuildWinLose.Text = Term.GuildBattle.WinLose.GetTermFormat(battle.OwnLast10.WinNum, battle.OwnLast10.LoseNum);
        EnemyGuildWinLose.Text = Term.GuildBattle.WinLose.GetTermFormat(battle.TargetLast10.WinNum, battle.TargetLast10.LoseNum);
        ViewRankedAvatars(battle.OwnUsers, isEnemy: false, OwnRankedPanelBase, sceneShared);
        ViewRankedAvatars(battle.TargetUsers, isEnemy: true, EnemyRankedPanelBase, sceneShared);
    }

    private void ViewRankedAvatars(GuildBattleUserResponse[] users, bool isEnemy, UniformGrid grid, SceneSharedParameters sceneShared)
    {
        var ranked = users.OrderByDescending(static user => user.BattleUser.RawGp).Take(RankedUsers).Select((user, index) => new GuildRankAvatarModel(user.User, user.CurrentDeck.JobId, index + 1, isEnemy));
        grid.Columns.Value = Math.Min(RankedUsers, users.Length);
        grid.Refill(RankAvatarPrefab, isEnemy ? ranked.Reverse() : ranked, (place, user) => place.Initialize(user, sceneShared));
    }
}
