using Solvane.Quorin.Areas.Guild.Scripts;
using Solvane.Quorin.Areas.GuildBattle.Scripts;
using Solvane.Share.Responses.Guild;
using Solvane.Share.Responses.GuildBattle;

namespace Solvane.Quorin.Areas.GuildBattle.Presenters;

/// <summary>The guild's wins of this week, on a bar with a place for each battle. Its zones tell where the guild falls, stays or rises in rank.</summary>
public sealed class WeeklyHistoryPresenter : SolvanePresenterBase<GuildBattleModel>
{
    private const int BattlesAWeek = 21;

    /// <summary>Shares of the screen's width: a battle, and the end of the bar.</summary>
    private const float BaseSize = 0.0328125f;
    private const float BaseMargin = 0.015625f;
    private const float StayPanelBaseWidth = 0.021875f;
    private const float ArrowDefaultMargine = -0.0296875f;

    [Stored]
    public UIElement DownGauge { get; set; } = null!;

    [Stored]
    public UIElement StayGauge { get; set; } = null!;

    [Stored]
    public UIElement UpGauge { get; set; } = null!;

    [Stored]
    public UIElement DownText { get; set; } = null!;

    [Stored]
    public UIElement StayText { get; set; } = null!;

    [Stored]
    public UIElement UpText { get; set; } = null!;

    /// <summary>Reaches over both ends of the zone in the middle, where the needed wins are written.</summary>
    [Stored]
    public UIElement StayPanel { get; set; } = null!;

    [Stored]
    public TextElement RequireStayWinNum { get; set; } = null!;

    [Stored]
    public TextElement RequireRankUpWinNum { get; set; } = null!;

    /// <summary>Points at the wins so far.</summary>
    [Stored]
    public UIElement CurrentAllow { get; set; } = null!;

    [Stored]
    public TextElement WinNum { get; set; } = null!;

    [Stored]
    public TextElement LoseNum { get; set; } = null!;

    [Stored]
    public TextElement RemainNum { get; set; } = null!;

    [Stored]
    public TextElement WeeklyTerm { get; set; } = null!;

    [Stored]
    public ImageElement Rank { get; set; } = null!;

    [Stored]
    public GuildRankIconSpriteSelector RankIcons { get; set; } = null!;

    [Stored]
    public TextElement RankupNotice { get; set; } = null!;

    public override void Initialize(GuildBattleModel argument, SceneSharedParameters sceneShared) => new CompositeDisposable(
        argument.Matching.OfType<GuildBattleMatchingResponse>().Select(static matching => matching.Guild?.RankMaster).OfType<GuildRankMasterResponse>().Subscribe(ShowWeeklyGauge),
        argument.WeeklyResults.OfType<GuildBattleWeeklyResponse>().Subscribe(ShowCounts),
        argument.CurrentWeek.OfType<GuildBattleWeeklyMasterResponse>().Subscribe(week => WeeklyTerm.Text =
            Term.GuildBattle.WeeklyTerm.GetTermFormat(week.FromBattleDate, week.ToBattleDate, week.FromBattleDate.ToDayOfWeekString(), week.ToBattleDate.ToDayOfWeekString())))
        .AddTo(LifetimeDisposables);

    private static Length Share(float size) => Length.FromInfrastructure(size, isRelative: true);

    private static void MoveTo(UIElement element, float left)
    {
        var margin = element.Margin.Value;
        element.Margin.Value = new(Share(left), margin.Top, margin.Right, margin.Bottom);
    }

    private void ShowWeeklyGauge(GuildRankMasterResponse rank)
    {
        var (stay, up) = (rank.RequireStayWinNum, rank.RequireRankUpWinNum);
        var (canFall, canRise) = (rank.BeforeRankId is not null, rank.NextRankId is not null);
        Array.ForEach([DownGauge, DownText, RequireStayWinNum], part => part.Show(canFall));
        Array.ForEach([UpGauge, UpText, RequireRankUpWinNum], part => part.Show(canRise));
        DownGauge.Width.Value = Share(BaseSize * stay);
        UpGauge.Width.Value = Share(BaseSize * Math.Max(0, BattlesAWeek - up));
        StayGauge.Width.Value = Share(BaseSize * (Math.Min(BattlesAWeek, up) - stay));
        MoveTo(StayGauge, canFall ? 0 : BaseMargin);
        MoveTo(StayText, BaseMargin + (BaseSize * Math.Max(0, ((up + stay) * 0.5f) - 1)));
        StayPanel.Width.Value = Share(StayPanelBaseWidth + ((up + 1 - stay) * BaseSize));
        MoveTo(StayPanel, StayPanelBaseWidth + (BaseSize * (stay - 1)));
        (RequireStayWinNum.Text, RequireRankUpWinNum.Text) = ($"{stay}", $"{up}");
        RankupNotice.ShowInPlace(rank.GuildRankId == GuildRank.B);
        Rank.Sprite = RankIcons.GetIconByRank(rank.GuildRankId);
    }

    private void ShowCounts(GuildBattleWeeklyResponse week)
    {
        MoveTo(CurrentAllow, ArrowDefaultMargine + (BaseSize * week.WinNum));
        (WinNum.Text, LoseNum.Text, RemainNum.Text) = (
            Term.GuildBattle.Win.GetTermFormat(week.WinNum), Term.GuildBattle.Lose.GetTermFormat(week.LoseNum), Term.GuildBattle.RemainBattleNum.GetTermFormat(week.RemainNum));
    }
}
