using Solvane.Quorin.Data.Quest;

namespace Solvane.Quorin.Areas.Quest.Scenes;

/// <param name="calledSceneName">The screen that stands before the scenery.</param>
public sealed class QuestCampSceneArgs(int questGroupId, QuestDifficulty difficulty, string calledSceneName) : SceneArgsBase(SceneNames.QuestCampSceneBase)
{
    /// <summary>For loading the scene ahead of need.</summary>
    public QuestCampSceneArgs()
        : this(QuestGroupMasterCache.FirstGroup.QuestGroupId, QuestDifficulty.None, "")
    {
    }

    public int QuestGroupId => questGroupId;

    public QuestDifficulty Difficulty => difficulty;

    public string CalledSceneName => calledSceneName;
}
