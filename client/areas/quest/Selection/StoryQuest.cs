using Solvane.Quorin.Areas.Lobby.Scripts.Room;
using Solvane.Quorin.Areas.Scenario.Scenes;
using Solvane.Quorin.Areas.Scenario.Scripts;
using Solvane.Quorin.Data.Quest;
using Solvane.Share.Responses.Quest;

namespace Solvane.Quorin.Areas.Quest.Scripts.Selection;

/// <summary>A quest of a list that tells a story or plays a movie.</summary>
public sealed class StoryQuest
{
    public StoryQuest(StoryQuestMasterResponse master)
        : this(master, master.Header) => (IsKeyStory, StoryOutline) = (master.IsKeyStory, master.StoryOutline);

    public StoryQuest(MovieQuestMasterResponse master)
        : this(master, null) => (IsKeyStory, IsMovieQuest) = (master.IsKeyStory, true);

    private StoryQuest(IQuestMasterResponse master, string? header)
    {
        (Name, QuestId, Difficulty, QuestGroupId, QuestNo) = (master.Name ?? "", master.QuestId, master.Difficulty, master.QuestGroupId, master.QuestNo);
        State = ApplicationContext.Current.User.QuestContext.GetUserQuestStatus(QuestId, Difficulty).State;
        QuestNumber = !string.IsNullOrEmpty(header) ? header
            : MainQuestMasterCache.ByGroupId.TryGetValue(QuestGroupId, out var group) ? StoryNumbers.Of(group, QuestNo, Difficulty)
            : QuestGroupMasterCache.ByQuestGroupId[QuestGroupId].Name;
    }

    public string Name { get; }

    public string QuestNumber { get; }

    public int QuestId { get; }

    public QuestDifficulty Difficulty { get; }

    public int QuestGroupId { get; }

    public int QuestNo { get; }

    public bool IsKeyStory { get; }

    public string StoryOutline { get; } = "";

    public QuestState State { get; }

    public bool IsMovieQuest { get; }

    public IObservable<Unit> DecideQuestAsync() => NavigationService.Current.NavigateAsync(GetScene(IsMovieQuest, QuestId, Difficulty, null))
        .SelectMany(static _ => NavigationService.Current.UnloadAsync([SceneNames.QuestAreaMap]));

    internal static SceneArgsBase GetScene(bool isMovie, int questId, QuestDifficulty difficulty, LobbyRoomInfo? room) => isMovie
        ? new ScenarioMovieSceneArgs(questId, difficulty, room, isPlayback: false)
        : new ScenarioPlayerSceneArgs(questId, difficulty, room, isPlayback: false);
}
