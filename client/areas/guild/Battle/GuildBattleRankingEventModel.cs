using Solvane.Quorin.Areas.Guild.Scripts;
using Solvane.Quorin.Areas.Menu.Scenes;
using Solvane.Quorin.Areas.Quest.Scripts;
using Solvane.Quorin.Areas.Shared.Scenes;
using Solvane.Quorin.Data.General;
using Solvane.Share.Responses.GuildBattle;
using Talmet.Quorin.Reactive;

namespace Solvane.Quorin.Areas.GuildBattle.Scripts;

/// <summary>How the player's guild stands in a ranking event. An entry brings a new model, and leaves this one as it is.</summary>
public sealed class GuildBattleRankingEventModel(int eventId, GuildBattleRankingEventResponse response) : DisposableLogicBase
{
    private const int HelpArticle = 9994;

    public int EventId => eventId;

    /// <summary>The time of the day at which the guild fights for the event; 0 for none.</summary>
    public int EntryId => response.EntryId;

    public GuildBattleEventClassType EntryClass => response.EntryClass;

    /// <summary>0 for none yet.</summary>
    public int Rank => response.Rank;

    public int WinPoint => response.WinPoint;

    public long TotalGp => response.TotalGp;

    public int EntryCount => response.EntryCount;

    public int GroupId => response.GroupId;

    public GuildBattleEventClassModel[] EventClasses { get; } = Array.ConvertAll(response.EventClasses, static row => new GuildBattleEventClassModel(row));

    /// <summary>None while the guilds are still being put into groups.</summary>
    public GuildBattleRankingGroupResponse? Group => response.Group;

    public GuildBattleRankingAroundRankResponse[] AroundRanking => response.AroundRanking;

    public LazyObservable<Sprite?> HeaderEntrySprite { get; } = QuestSprites.Lazily(response.HeaderAssetSources.EntryAssetSource);

    public LazyObservable<Sprite?> HeaderOpenSprite { get; } = QuestSprites.Lazily(response.HeaderAssetSources.OpenAssetSource);

    public LazyObservable<Sprite?> HeaderCloseSprite { get; } = QuestSprites.Lazily(response.HeaderAssetSources.CloseAssetSource);

    /// <summary>Warns if the guild's new times would end its entry in the event. Gives whether to go on.</summary>
    public static IObservable<bool> NavigateEventEntryCancelPopup(int[] newBattleEntries)
    {
        if (GuildModel.Instance().GuildBattleEventModel.Value is not { RankingEventModel: { EntryClass: not GuildBattleEventClassType.None, EntryId: not 0 and var entry } } current
            || current.EventStatus == GuildBattleEventModel.GuildBattleEventStatus.Close
            || newBattleEntries.Contains(entry))
        {
            return Observable.Return(true);
        }

        var (from, to) = (GuildBattleEntryMasterCache.FromTimeStringbyEntryId[entry], GuildBattleEntryMasterCache.ToTimeStringbyEntryId[entry]);
        return NavigationService.Current.ShowOkCancelPopUpAsync(
            Term.GuildBattle.Entry.GetTerm(), $"{from} ~ {to}\n\n公會戰\n{current.Name}參加中\n\n如進行變更，\n{current.Name}的參加也會被取消，\n確定執行嗎");
    }

    public static IObservable<Unit> NavigateHelp() => NavigationService.Current
        .ShowPopupAsync(new HelpPopupSceneArgs(HelpArticle, isContactUs: false) { IsArticleOnlyByHelp = true });

    /// <summary>Enters the guild, or changes its entry, and reports it.</summary>
    public IObservable<Unit> ExecuteEntry(GuildBattleEventClassType targetClass, int targetEntryId)
    {
        if (targetClass == EntryClass && targetEntryId == EntryId)
        {
            return Observable.ReturnUnit();
        }

        var isFirst = EntryClass == GuildBattleEventClassType.None && EntryId == 0;
        return new SolvaneClient().GuildBattle.EntryRankingEventAsync(targetClass, targetEntryId).SelectMany(reply =>
        {
            var current = new GuildBattleEventModel(reply);
            GuildModel.Instance().GuildBattleEventModel.Value = current;
            var time = GuildBattleEntryMasterCache.FromTimeStringbyEntryIdWithNoEntry[$"{targetEntryId}"];
            return NavigationService.Current.PopupAsync<bool>(new OkCancelPopUpSceneArgs
            {
                Title = "參加完成",
                Body = $"{(isFirst ? "" : "參加\n")}「{current.Name} {targetClass.ToLabelName()}」\n將時段\n{(isFirst ? "設" : "變更")}為{time}了",
                OkButtonText = Term.Shared.OK.GetTerm(),
            }).ToUnit();
        });
    }
}

/// <summary>A class of a ranking event.</summary>
public sealed class GuildBattleEventClassModel(GuildBattleEventClassResponse response) : DisposableLogicBase
{
    public GuildBattleEventClassType Class => response.Class;

    /// <summary>The lowest rank of guilds that may enter.</summary>
    public GuildRank RequireGuildRank => response.RequireGuildRank;

    public LazyObservable<Sprite?> BannerSprite { get; } = QuestSprites.Lazily(response.BannerAssetSource);
}
