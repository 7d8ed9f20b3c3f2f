using Solvane.Quorin.Areas.GuildBattle.Scripts;
using Solvane.Quorin.Features.Loading;
using static Solvane.Quorin.Areas.GuildBattle.Scripts.GuildBattleEventModel;

namespace Solvane.Quorin.Areas.GuildBattleRankingEvent.Presenters;

/// <summary>What the screen shows of the event, by its phase and by whether the guild takes part. It follows each new record of the event.</summary>
public sealed class GuildBattleRankingEventTopPresenter : SolvanePresenterBase<Unit>
{
    [Stored]
    public ScrollViewer ScrollViewer { get; set; } = null!;

    [Stored]
    public Button BackButton { get; set; } = null!;

    [Stored]
    public DynamicImage HeaderImage { get; set; } = null!;

    [Stored]
    public TextElement HeaderText { get; set; } = null!;

    [Stored]
    public GuildBattleRankingEventTopEntryPresenter EntryPresenter { get; set; } = null!;

    [Stored]
    public GuildBattleRankingEventTopEntryChangePresenter EntryChangePresenter { get; set; } = null!;

    [Stored]
    public GuildBattleRankingEventTopOpenAndClosedPresenter OpenAndClosedPresenter { get; set; } = null!;

    [Stored]
    public UIElement SchedulePanel { get; set; } = null!;

    [Stored]
    public TextElement EntryScheduleText { get; set; } = null!;

    [Stored]
    public TextElement OpenScheduleText { get; set; } = null!;

    [Stored]
    public GuildBattleRankingEventRankingListPresenter RankingPresenter { get; set; } = null!;

    [Stored]
    public UIElement EntryAttentionText { get; set; } = null!;

    [Stored]
    public Button RewardButton { get; set; } = null!;

    [Stored]
    public Button HelpButton { get; set; } = null!;

    public override void Initialize(Unit argument, SceneSharedParameters sceneShared)
    {
        EntryPresenter.Initialize(argument, sceneShared);
        EntryChangePresenter.Initialize(argument, sceneShared);
        OpenAndClosedPresenter.Initialize(argument, sceneShared);
        RankingPresenter.Initialize(argument, sceneShared);
        new CompositeDisposable(
            BackButton.SubscribeClick(sceneShared.CanUserInput, static () => NavigationService.Current.NavigateBackAsync(Unit.Default).ToUnit()),
            RewardButton.SubscribeClick(sceneShared.CanUserInput, RankingEvent.ShowRewards),
            HelpButton.SubscribeClick(sceneShared.CanUserInput, GuildBattleRankingEventModel.NavigateHelp),
            RankingEvent.Changes.Subscribe(Show)).AddTo(LifetimeDisposables);
    }

    private static string Range(DateTime? from, DateTime? to) => $"{from,10:yyyy/M/d} ~ {to,-10:yyyy/M/d}";

    private void Show(GuildBattleEventModel current)
    {
        var (status, isIn) = (current.EventStatus, RankingEvent.IsIn(current));
        var isRunning = status == GuildBattleEventStatus.Open && isIn;
        EntryPresenter.Show(!isIn && status is GuildBattleEventStatus.Entry or GuildBattleEventStatus.Open);
        EntryChangePresenter.Show(isIn && status == GuildBattleEventStatus.Entry);
        OpenAndClosedPresenter.Show(isIn && status is GuildBattleEventStatus.Open or GuildBattleEventStatus.Close);
        SchedulePanel.Show(!isRunning);
        RankingPresenter.Show(isRunning);
        EntryAttentionText.Show(status == GuildBattleEventStatus.Entry || (status == GuildBattleEventStatus.Open && !isIn));
        RewardButton.Show(isIn && status == GuildBattleEventStatus.Entry);
        HelpButton.Show(!isIn || status == GuildBattleEventStatus.Entry);
        ScrollViewer.ResetScrollPosition();
        ShowHeader(current, isIn);
        EntryScheduleText.Text = Range(current.EntryFromDate, current.EntryToDate);
        OpenScheduleText.Text = Range(((DateTime?)current.EntryToDate)?.AddDays(1) ?? current.FromDate, current.ToDate);
    }

    private void ShowHeader(GuildBattleEventModel current, bool isIn)
    {
        var model = current.RankingEventModel;
        var (picture, text) = current.EventStatus switch
        {
            GuildBattleEventStatus.Entry when isIn => (model?.HeaderOpenSprite, $"參加中！ {((DateTime?)current.EntryToDate)?.AddDays(1):M/d}~{current.Name}開始!!"),
            GuildBattleEventStatus.Entry => (model?.HeaderEntrySprite, "目前參加期間中"),
            GuildBattleEventStatus.Open => (model?.HeaderOpenSprite, $"{current.Name}活動舉辦中！ {current.FromDate:yyyy/M/d}~{current.ToDate:M/d}"),
            _ => (model?.HeaderCloseSprite, isIn ? "活動已經結束" : "非活動期間"),
        };
        HeaderText.Text = text;
        if (picture is not null)
        {
            HeaderImage.Bind(picture);
        }
    }
}
