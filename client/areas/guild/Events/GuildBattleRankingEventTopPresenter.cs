using Solvane.Quorin.Areas.Shared.Components;
using Solvane.Quorin.Areas.Guild.Scripts;
using Solvane.Quorin.Areas.GuildBattle.Scripts;
using Solvane.Quorin.Areas.GuildBattleRankingEvent.Scenes;
using Solvane.Quorin.Data.General;
using Solvane.Quorin.Features.Loading;
using Solvane.Quorin.Features.UI;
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

    private static string Range(DateTime? from, DateTime? to) => $"{from:yyyy/M/d} ~ {to:yyyy/M/d}";

    private void Show(GuildBattleEventModel current)
    {
        var (status, isIn) = (current.EventStatus, RankingEvent.IsIn(current));
        var isRunning = status == GuildBattleEventStatus.Open && isIn;
        EntryPresenter.Show(!isIn && status is GuildBattleEventStatus.Entry or GuildBattleEventStatus.Open && !isIn);
        EntryChangePresenter.Show(isIn && status == GuildBattleEventStatus.Entry);
        OpenAndClosedPresenter.Show(isIn && status is GuildBattleEventStatus.Open or GuildBattleEventStatus.Close && isIn);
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
        var (model, from) = (current.RankingEventModel, (DateTime?)current.EntryFromDate);
        var (picture, text) = current.EventStatus switch
        {
            GuildBattleEventStatus.Entry when isIn => (model?.HeaderOpenSprite, $"參加中！ {from:M/d}~{current.Name}開始!!"),
            GuildBattleEventStatus.Entry => (model?.HeaderEntrySprite, "目前參加期間中"),
            GuildBattleEventStatus.Open => (model?.HeaderOpenSprite, $"{current.Name}活動舉辦中！ {current.FromDate:yyyy/M/d}~{current.ToDate:M/d}"),
            _ => (model?.HeaderCloseSprite, isIn ? "イベントは終了しています" : "非活動期間"),
        };
        HeaderText.Text = text;
        if (picture is not null)
        {
            HeaderImage.Bind(picture);
        }
    }
}

/// <summary>Invites a guild that doesn't take part. Only managers can enter it; others may look at the rewards.</summary>
public sealed class GuildBattleRankingEventTopEntryPresenter : SolvanePresenterBase<Unit>
{
    [Stored]
    public TextElement EntryScheduleText { get; set; } = null!;

    [Stored]
    public Button EntryButton { get; set; } = null!;

    [Stored]
    public Button RewardButton { get; set; } = null!;

    public override void Initialize(Unit argument, SceneSharedParameters sceneShared) => new CompositeDisposable(
        EntryButton.SubscribeClick(sceneShared.CanUserInput, RankingEvent.ShowClasses),
        RewardButton.SubscribeClick(sceneShared.CanUserInput, RankingEvent.ShowClasses),
        RankingEvent.Changes.Subscribe(current =>
        {
            EntryScheduleText.Text = current.EventStatus == GuildBattleEventStatus.Entry
                ? $"尚未參加{current.Name}，\n只能參加至{(DateTime?)current.EntryToDate:M/d HH:mm}為止"
                : $"尚未參加{current.Name}\n{(GuildModel.IsManager ? "期間中" : "視會長權限者而定")}可中途參加";
            EntryButton.Show(GuildModel.IsManager);
            RewardButton.Show(!GuildModel.IsManager);
        })).AddTo(LifetimeDisposables);
}

/// <summary>What the guild has entered for, while that can still be changed.</summary>
public sealed class GuildBattleRankingEventTopEntryChangePresenter : SolvanePresenterBase<Unit>
{
    [Stored]
    public DynamicImage ClassBannerImage { get; set; } = null!;

    [Stored]
    public TextElement CurrentEntryTimeText { get; set; } = null!;

    [Stored]
    public Button EntryChangeButton { get; set; } = null!;

    public override void Initialize(Unit argument, SceneSharedParameters sceneShared) => new CompositeDisposable(
        EntryChangeButton.SubscribeClick(sceneShared.CanUserInput, RankingEvent.ShowClasses),
        RankingEvent.Changes.Subscribe(current =>
        {
            RankingEvent.ShowBanner(ClassBannerImage, current);
            CurrentEntryTimeText.Text = RankingEvent.TimeOf(current);
            EntryChangeButton.SetInteractableWithSwitchPattern(GuildModel.IsManager);
        })).AddTo(LifetimeDisposables);
}

/// <summary>How the guild is doing, or has done.</summary>
public sealed class GuildBattleRankingEventTopOpenAndClosedPresenter : SolvanePresenterBase<Unit>
{
    [Stored]
    public DynamicImage ClassBannerImage { get; set; } = null!;

    [Stored]
    public TextElement EntryTimeAndGroupNameText { get; set; } = null!;

    [Stored]
    public TextElement RankingAndWinPointText { get; set; } = null!;

    [Stored]
    public Button RewardButton { get; set; } = null!;

    [Stored]
    public Button HelpButton { get; set; } = null!;

    public override void Initialize(Unit argument, SceneSharedParameters sceneShared) => new CompositeDisposable(
        RewardButton.SubscribeClick(sceneShared.CanUserInput, RankingEvent.ShowRewards),
        HelpButton.SubscribeClick(sceneShared.CanUserInput, GuildBattleRankingEventModel.NavigateHelp),
        RankingEvent.Changes.Where(static current => current.RankingEventModel is not null).Subscribe(current =>
        {
            var model = current.RankingEventModel!;
            RankingEvent.ShowBanner(ClassBannerImage, current);
            EntryTimeAndGroupNameText.Text = $"{RankingEvent.TimeOf(current)}[群組:{model.Group?.Name ?? "配對中".ToEnclosedInColorTag(SolvaneColor.UIFontColor.Yellow)}]";
            RankingAndWinPointText.Text = $"目前第{RankingEvent.RankText(model.Rank)}名 勝負點數{(model.Group is null ? "-" : $"{model.WinPoint}")}";
        })).AddTo(LifetimeDisposables);
}

/// <summary>What the parts of the ranking event's screens share.</summary>
internal static class RankingEvent
{
    /// <summary>The event of the player's guild, now and after each change.</summary>
    public static IObservable<GuildBattleEventModel> Changes => GuildModel.Instance().GuildBattleEventModel.OfType<GuildBattleEventModel>();

    public static GuildBattleEventModel? Current => GuildModel.Instance().GuildBattleEventModel.Value;

    public static bool IsIn(GuildBattleEventModel current) => current.RankingEventModel is { EntryClass: not GuildBattleEventClassType.None };

    public static string RankText(int rank) => rank == 0 ? "-" : $"{rank}";

    /// <summary>When the guild fights for the event.</summary>
    public static string TimeOf(GuildBattleEventModel current) => StartOf(current.RankingEventModel?.EntryId ?? 0);

    public static string StartOf(int entryId) => GuildBattleEntryMasterCache.FromTimeStringbyEntryIdWithNoEntry[$"{entryId}"];

    public static void ShowBanner(DynamicImage image, GuildBattleEventModel current)
    {
        if (current.RankingEventModel is { } model && Array.Find(model.EventClasses, row => row.Class == model.EntryClass) is { } entered)
        {
            image.Bind(entered.BannerSprite);
        }
    }

    public static IObservable<Unit> ShowClasses() =>
        NavigationService.Current.NavigateAsync(new GuildBattleRankingEventClassListPopupSceneArgs(), SceneStackOperation.Push, keepCurrentScene: true);

    public static IObservable<Unit> ShowRewards() => ShowRewards(Current?.RankingEventModel?.EntryClass ?? GuildBattleEventClassType.None);

    public static IObservable<Unit> ShowRewards(GuildBattleEventClassType eventClass) =>
        NavigationService.Current.NavigateAsync(new GuildBattleRankingEventRewardListSceneArgs(eventClass), SceneStackOperation.Push);
}
