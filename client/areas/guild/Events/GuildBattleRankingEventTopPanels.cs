using Solvane.Quorin.Areas.Guild.Scripts;
using Solvane.Quorin.Areas.GuildBattle.Scripts;
using Solvane.Quorin.Areas.Shared.Components;
using Solvane.Quorin.Features.Loading;
using Solvane.Quorin.Features.UI;
using static Solvane.Quorin.Areas.GuildBattle.Scripts.GuildBattleEventModel;

namespace Solvane.Quorin.Areas.GuildBattleRankingEvent.Presenters;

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
                ? $"尚未參加{current.Name}，\n報名至{(DateTime?)current.EntryToDate:M/d HH:mm}為止，之後也可中途參加"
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
            RankingAndWinPointText.Text = $"目前第{model.Rank.AsPlace()} 勝負點數{(model.Group is null ? "-" : $"{model.WinPoint}")}";
        })).AddTo(LifetimeDisposables);
}
