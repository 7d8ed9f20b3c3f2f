namespace Solvane.Quorin.Areas.Quest.Scenes;

/// <summary>The way to a list of battles to join. A room of the player's own begins at the difficulty of the area it was opened from; none means the events.</summary>
public abstract class QuestRoomListSceneArgs(string sceneName, int worldId, int areaId, QuestDifficulty difficulty) : SolvaneSceneArgsBase(sceneName)
{
    public int WorldId => worldId;

    public int AreaId => areaId;

    public QuestDifficulty Difficulty => difficulty;
}

public sealed class QuestFriendJoiningSceneArgs(int worldId = 0, int areaId = 0, QuestDifficulty difficulty = QuestDifficulty.None)
    : QuestRoomListSceneArgs(SceneNames.QuestFriendJoining, worldId, areaId, difficulty);

public sealed class QuestRecommendedMatchingSceneArgs(int worldId, int areaId, QuestDifficulty difficulty)
    : QuestRoomListSceneArgs(SceneNames.QuestRecommendedMatching, worldId, areaId, difficulty);
