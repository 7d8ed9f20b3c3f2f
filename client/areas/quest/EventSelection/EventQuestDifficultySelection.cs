/*
 * Holds the event behind the difficulty scene and turns its unlocked quests into list elements.
 * The scene calls Reset with its arguments first, since the properties and the navigation methods
 * all read the event stored there. The navigation methods return a finished observable when there
 * is nothing to open, so a click can be bound to them without a check.
 */
using Solvane.Quorin.Areas.Menu.Scenes;
using Solvane.Quorin.Areas.Quest.Scenes;
using Solvane.Quorin.Areas.Quest.Scripts.Selection;
using Solvane.Quorin.Areas.Shared.Scenes;
using Solvane.Quorin.Areas.TrainingBattle.Scripts;
using Solvane.Quorin.Data.Quest;
using Solvane.Share.Responses.Quest;

namespace Solvane.Quorin.Areas.Quest.Scripts.EventDifficultySelection;

/// <summary>The open quests of one event, the hardest first.</summary>
public sealed class EventQuestDifficultySelection : QuestList
{
    /// <summary>
    /// Null until Reset has run, so nothing that reads the event may be used before.
    /// </summary>
    private EventQuestGroupMasterResponse eventMaster = null!;

    public QuestGroup Group => QuestGroupMasterCache.ByQuestGroupId[eventMaster.QuestGroupId];

    public bool IsTowerEvent => eventMaster.RewardEventType == RewardEventType.TowerEvent;

    /// <summary>The lessons that prepare for the event.</summary>
    public int? TrainingBattleGroupId => Group.TrainingBattleGroupId;

    /// <summary>
    /// Both parts count: an article id with another article type gives false.
    /// </summary>
    public bool HasArticle => eventMaster is { ArticleId: not null, ArticleType: EventCalendarArticleType.Article };

    public void Reset(EventQuestDifficultySelectionSceneArgs args)
    {
        eventMaster = args.EventMaster;
        // Sorts by the QuestNo from the master cache, as the event's own entries are only used for
        // their id and difficulty here: numbers 1, 2, 3 are listed as 3, 2, 1.
        Refill(
            from quest in eventMaster.UnlockedQuests
            orderby QuestMasterCache.ByQuestIdAndDifficulty[(quest.QuestId, quest.Difficulty)].QuestNo descending
            select new QuestListElement(
                quest.QuestId, quest.Difficulty, IsShowMission, args.IsTicketQuest, quest.IsApFree, quest.ChallengableRestCount, false, quest.IsShowWarningText, quest.SelectableFromDate));
    }

    /// <summary>
    /// HasArticle has already ruled out a null ArticleId, which is what makes the forced access to
    /// its value valid.
    /// </summary>
    public IObservable<Unit> ShowDetailAsync() => HasArticle
        ? NavigationService.Current.ShowPopupAsync(new HelpPopupSceneArgs(eventMaster.ArticleId!.Value, isContactUs: false) { IsArticleOnlyByHelp = true })
        : Observable.ReturnUnit();

    /// <summary>
    /// Ends without navigating both when the event has no lesson group and when the request yields
    /// null for it.
    /// </summary>
    public IObservable<Unit> NavigateTrainingBattleList() => TrainingBattleGroupId is not { } id
        ? Observable.ReturnUnit()
        : new SolvaneClient().TrainingBattle.GetTrainingBattleGroupAsync(id)
            .SelectMany(static group => group is null ? Observable.ReturnUnit() : new TrainingBattleGroupUnit(group).NavigateGroupDetail());

    public IObservable<Unit> ShowTowerEventStatus()
    {
        // An end point from the entry point configuration takes precedence, and AppConfig's is
        // used when there is none.
        var context = ApplicationContext.Current;
        var page = new Uri($"{context.EntryPointConfig?.ApiEndPoint ?? AppConfig.ApiEndPoint}/WebView/TowerEvent?eventId={eventMaster.EventId}&uid={context.Uid}");
        return NavigationService.Current.ShowPopupAsync(new CommonWebViewPopupSceneArgs(eventMaster.StatusPopupTitle, eventMaster.StatusPopupSubTitle, page, NewsCategory.Event));
    }
}
