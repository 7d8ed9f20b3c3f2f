using Solvane.Quorin.Areas.Quest.Scripts;
using Solvane.Quorin.Areas.Quest.Scripts.EventSelection;
using Solvane.Quorin.Data.Quest;
using Solvane.Share.Responses.Quest;

namespace Solvane.Quorin.Areas.Scenario.Scripts;

/// <summary>The opening, and each chapter of which the player has finished a story.</summary>
public sealed class ScenarioChapterList
{
    public ReactiveCollection<ScenarioChapterItemBase> Chapters { get; } = [];

    public IObservable<Unit> UpdateAsync()
    {
        var chapters = MainQuestMasterCache.All.Select(static group => group.WorldId).Distinct()
            .SelectMany(static world => MainQuestWorldMapMasterCache.ByWorldId[world].AreasByAreaId.Values)
            .Select(static area => new ScenarioMainChapterItem(area));
        Chapters.ReplaceAll([new ScenarioIntroChapterItem(), .. chapters.Where(static chapter => chapter.HasReadStories)]);
        return Observable.ReturnUnit();
    }
}

public abstract class ScenarioChapterItemBase(string title, IEnumerable<IStoryItem> stories)
{
    public string Title => title;

    public ReactiveCollection<IStoryItem> Stories { get; } = [.. stories];

    public bool HasReadStories => Stories.Count > 0;

    protected static IEnumerable<IStoryItem> FinishedOf(QuestGroup[] groups) =>
        groups.SelectMany(static group => group.StoryQuests).Select(static story => new ScenarioStoryItem(story))
            .Concat(groups.SelectMany(static group => group.MovieQuests).Select(static movie => new MovieStoryItem(movie)))
            .Where(static story => ApplicationContext.Current.User.QuestContext.GetUserQuestStatus(story.QuestId, story.Difficulty).IsCleared)
            .OrderBy(static story => story.QuestId);
}

public sealed class ScenarioIntroChapterItem() : ScenarioChapterItemBase(Term.Quest.IntroChapterName.GetTerm(),
[
    new IntroMovieStoryItem("smv_1010001.usm", Term.Quest.IntroChapterMovie2Name.GetTerm(), 1),
    new IntroMovieStoryItem("smv_1010002.usm", Term.Quest.IntroChapterMovie3Name.GetTerm(), 2),
    new IntroMovieStoryItem("smv_1010101.usm", Term.Quest.IntroChapterMovie4Name.GetTerm(), 3),
]);

public sealed class ScenarioMainChapterItem(MainQuestAreaMapMasterResponse area) : ScenarioChapterItemBase(
    area.Name, FinishedOf([.. MainQuestMasterCache.ByWorldIdAndAreaId[(area.WorldId, area.AreaId)].Select(static group => QuestGroupMasterCache.ByQuestGroupId[group.GroupId])]));

public sealed class ScenarioEventChapterItem(EventQuest quest) : ScenarioChapterItemBase(quest.QuestGroup.Name, FinishedOf([quest.QuestGroup]));
