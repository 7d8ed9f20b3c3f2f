/*
 * Gives stories, quest movies and intro movies one face, IStoryItem, so that a list can show and
 * replay them without knowing which is which. Items built from a quest take their texts and IDs
 * from its table row, while an intro movie is made from a file name, a title and an order.
 * PlayStoryAsync navigates to the matching player with the playback flag set.
 */
using Solvane.Quorin.Areas.Scenario.Scenes;
using Solvane.Quorin.Data.Quest;
using Solvane.Share.Responses.Quest;

namespace Solvane.Quorin.Areas.Scenario.Scripts;

/// <summary>A story or movie that can be seen again.</summary>
public interface IStoryItem
{
    /// <summary>
    /// Reached only through IStoryItem, as no class here declares it.
    /// </summary>
    string Chapter => "第X章";

    string StoryNumber { get; }

    string Title { get; }

    /// <summary>Orders it within its chapter.</summary>
    int QuestId { get; }

    QuestDifficulty Difficulty { get; }

    bool IsMovie { get; }

    Sprite? Picture { get; }

    IObservable<Unit> PlayStoryAsync();
}

public class ScenarioStoryItem(IQuestMasterResponse quest) : IStoryItem
{
    /// <summary>
    /// A quest whose group is not in the cache gets an empty label instead of an exception.
    /// </summary>
    public string StoryNumber => MainQuestMasterCache.ByGroupId.TryGetValue(quest.QuestGroupId, out var group)
        ? Term.Other.StoryNumberLabel.GetTermFormat(group.SectionNo)
        : "";

    public string Title => quest.Name ?? "";

    public int QuestId => quest.QuestId;

    public QuestDifficulty Difficulty => quest.Difficulty;

    public virtual bool IsMovie => false;

    public Sprite? Picture => StoryStrips.Of(QuestId);

    public virtual IObservable<Unit> PlayStoryAsync() => NavigationService.Current.NavigateAsync(new ScenarioPlayerSceneArgs(QuestId, Difficulty, null, isPlayback: true));
}

public sealed class MovieStoryItem(MovieQuestMasterResponse quest) : ScenarioStoryItem(quest)
{
    public int MovieId { get; } = quest.MovieId;

    public override bool IsMovie => true;

    /// <summary>
    /// Passes no movie ID: the movie scene looks the film up by quest ID and difficulty.
    /// </summary>
    public override IObservable<Unit> PlayStoryAsync() => NavigationService.Current.NavigateAsync(new ScenarioMovieSceneArgs(QuestId, Difficulty, null, isPlayback: true));
}

public sealed class IntroMovieStoryItem(string movieFileName, string title, int order) : IStoryItem
{
    public string StoryNumber => $"第{order}話";

    public string Title => title;

    /// <summary>
    /// There is no quest, so the order serves here and keeps intro movies sorted by it.
    /// </summary>
    public int QuestId => order;

    public QuestDifficulty Difficulty => QuestDifficulty.None;

    public bool IsMovie => true;

    public Sprite? Picture => StoryStrips.Of(Path.GetFileNameWithoutExtension(movieFileName));

    public IObservable<Unit> PlayStoryAsync() =>
        NavigationService.Current.NavigateAsync(new ScenarioMovieSceneArgs(movieFileName, isTutorial: false, isPlayBack: true, isFirstPlay: false));
}
