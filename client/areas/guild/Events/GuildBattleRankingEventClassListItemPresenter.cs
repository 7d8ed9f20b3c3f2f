using Solvane.Quorin.Areas.Guild.Scripts;
using Solvane.Quorin.Areas.GuildBattle.Scripts;
using Solvane.Quorin.Areas.GuildBattleRankingEvent.Scenes;
using Solvane.Quorin.Areas.Shared.Scenes;
using Solvane.Quorin.Features.Loading;

namespace Solvane.Quorin.Areas.GuildBattleRankingEvent.Presenters;

/// <param name="CurrentClass">The one that the guild has entered.</param>
/// <param name="ClassModel">The one that the row is about.</param>
public sealed record GuildBattleRankingEventClassListItemPresenterArgs(GuildBattleEventClassType CurrentClass, GuildBattleEventClassModel ClassModel);

/// <summary>A class of the event, with its rewards. Managers can enter their guild, or learn why they can't.</summary>
public sealed class GuildBattleRankingEventClassListItemPresenter : SolvanePresenterBase<GuildBattleRankingEventClassListItemPresenterArgs>
{
    [Stored]
    public DynamicImage ClassBannerImage { get; set; } = null!;

    [Stored]
    public UIElement EntryIcon { get; set; } = null!;

    [Stored]
    public Button RewardButton { get; set; } = null!;

    [Stored]
    public Button EntryButton { get; set; } = null!;

    [Stored]
    public TextElement EntryText { get; set; } = null!;

    [Stored]
    public Button CanNotEntryButton { get; set; } = null!;

    private static INavigationService Navigation => NavigationService.Current;

    public override void Initialize(GuildBattleRankingEventClassListItemPresenterArgs argument, SceneSharedParameters sceneShared)
    {
        var (current, model) = argument;
        var (isEntered, guild) = (current == model.Class, GuildModel.Instance().GuildStatus.Value);
        var isHighEnough = isEntered || guild?.GuildRank.Value >= model.RequireGuildRank;
        ClassBannerImage.Bind(model.BannerSprite);
        EntryIcon.ShowInPlace(isEntered);
        EntryText.Text = isEntered ? "參加變更" : "參加";
        EntryButton.Show(GuildModel.IsManager && isHighEnough);
        CanNotEntryButton.Show(GuildModel.IsManager && !isHighEnough);
        new CompositeDisposable(
            RewardButton.SubscribeClick(sceneShared.CanUserInput, () => RankingEvent.ShowRewards(model.Class)),
            EntryButton.SubscribeClick(sceneShared.CanUserInput, () => guild is null or { BattleEntry1.Value: 0, BattleEntry2.Value: 0 }
                ? TellOfMissingTimes()
                : Navigation.ShowPopupAsync(new GuildBattleRankingEventEntryPopupSceneArgs(model))),
            CanNotEntryButton.SubscribeClick(sceneShared.CanUserInput, () => Navigation.ShowPopupAsync(new GuildBattleRankingEventCanNotEntryPopupSceneArgs(model)))).AddTo(LifetimeDisposables);
    }

    private static IObservable<Unit> TellOfMissingTimes()
    {
        var name = RankingEvent.Current?.Name;
        return Navigation.ShowPopupAsync(new OkCancelPopUpSceneArgs
        {
            Title = $"{name}參加",
            Body = $"尚未設定公會戰\n戰鬥時間，\n無法參加{name}\n\n請設定公會戰戰鬥時間後\n再參加{name}",
            CancelButtonText = Term.Shared.Close.GetTerm(),
        });
    }
}
