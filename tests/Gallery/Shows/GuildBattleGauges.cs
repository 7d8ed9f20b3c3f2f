using Gallery.Shows.Shared;
using Solvane.Quorin.Areas.GuildBattle.Presenters;
using Solvane.Quorin.Areas.GuildBattle.Scripts;
using Solvane.Share.Enums;
using Solvane.Share.Responses.Guild;
using Solvane.Share.Responses.GuildBattle;
using Talmet.Quorin.Components.UI;

namespace Gallery.Shows;

/// <summary>How guilds stand against each other, and in their week.</summary>
internal static class GuildBattleGauges
{
    [Show("Guild/Gauges", 1)]
    private static void Gauges()
    {
        GameData.Load();
        var page = Widgets.AddPage();
        foreach (var (enemy, own) in new[] { (0L, 0L), (1L, 0L), (300L, 100L), (1L, 2L), (0L, 5L) })
        {
            Copy<GpGauge>(page, "GpGauge").ShowGauge(enemy, own);
        }

        foreach (var (rank, wins) in new[] { (GuildRank.D, 0), (GuildRank.B, 9), (GuildRank.S, 21) })
        {
            var server = GameData.StartPlayer();
            server.Answer("GetTopStatusAsync", new GuildBattleTopResponse
            {
                Matching = new() { Guild = new() { RankMaster = RankOf(rank) }, OwnUsers = [] },
                StampInfo = new(),
                WeeklyResults = new() { WinNum = wins, LoseNum = 3, RemainNum = 21 - wins },
                CurrentWeek = new() { FromBattleDate = new(2026, 3, 9), ToBattleDate = new(2026, 3, 15) },
            });
            var week = new GuildBattleModel(null);
            Copy<WeeklyHistoryPresenter>(page, "WeekGauge").Initialize(week, Widgets.SceneShared);
            week.Refresh().Subscribe();
        }
    }

    private static GuildRankMasterResponse RankOf(GuildRank rank) => new()
    {
        GuildRankId = rank,
        RequireStayWinNum = rank == GuildRank.D ? 0 : 6,
        RequireRankUpWinNum = rank == GuildRank.S ? 21 : 12,
        BeforeRankId = rank == GuildRank.D ? null : GuildRank.D,
        NextRankId = rank == GuildRank.S ? null : GuildRank.S,
    };

    private static T Copy<T>(UIElement page, string template)
        where T : Component => Resources.Load<SceneObject>($"Prefabs/Guild/Battle/{template}")!.Copy(page.Transform).GetComponent<T>()!;
}
