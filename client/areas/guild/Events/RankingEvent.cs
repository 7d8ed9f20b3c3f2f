using Solvane.Quorin.Areas.Guild.Scripts;
using Solvane.Quorin.Areas.GuildBattle.Scripts;
using Solvane.Quorin.Areas.GuildBattleRankingEvent.Scenes;
using Solvane.Quorin.Data.General;
using Solvane.Quorin.Features.Loading;

namespace Solvane.Quorin.Areas.GuildBattleRankingEvent.Presenters;

/// <summary>What the parts of the ranking event's screens share.</summary>
internal static class RankingEvent
{
    /// <summary>The event of the player's guild, now and after each change.</summary>
    public static IObservable<GuildBattleEventModel> Changes => GuildModel.Instance().GuildBattleEventModel.OfType<GuildBattleEventModel>();

    public static GuildBattleEventModel? Current => GuildModel.Instance().GuildBattleEventModel.Value;

    public static bool IsIn(GuildBattleEventModel current) => current.RankingEventModel is { EntryClass: not GuildBattleEventClassType.None };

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
