using Solvane.Quorin.Areas.Quest.Scripts.Content;
using Solvane.Quorin.Data.Quest;
using Solvane.Share.Responses.Quest;

namespace Solvane.Quorin.Areas.Quest.Scenes;

/// <summary>The way to a screen about one battle quest.</summary>
public abstract class BattleQuestSceneArgs(string sceneName, int questId, QuestDifficulty difficulty, bool isApFree, bool isFromEventQuestList) : SceneArgsBase(sceneName)
{
    public int QuestId => questId;

    public QuestDifficulty Difficulty => difficulty;

    public bool IsApFree => isApFree;

    /// <summary>False for a quest that is entered with tickets.</summary>
    public bool IsFromEventQuestList => isFromEventQuestList;

    public IBattleQuestMasterResponse Master => QuestMasterCache.IBattleQuestMasterByQuestIdAndDifficulty[(questId, difficulty)];

    public int QuestGroupId => Master.QuestGroupId;
}

/// <param name="questId">The quest to show.</param>
/// <param name="difficulty">Its difficulty.</param>
/// <param name="isMulti">Others will be gathered in a room.</param>
/// <param name="isFromEventQuestList">It takes no ticket.</param>
/// <param name="isApFree">It costs no stamina.</param>
/// <param name="cpuPlayersResult">A draw of companions that has been asked for already.</param>
public sealed class QuestContentSceneArgs(
    int questId, QuestDifficulty difficulty, bool isMulti, bool isFromEventQuestList, bool isApFree, IObservable<BattleQuestPositionsResponse>? cpuPlayersResult = null)
    : BattleQuestSceneArgs(SceneNames.QuestContent, questId, difficulty, isApFree, isFromEventQuestList)
{
    public bool IsMulti => isMulti;

    /// <summary>Stays with this visit, whatever other quest the player looks at meanwhile.</summary>
    public Party Party => field ??= new(Master, isMulti, cpuPlayersResult);
}

public sealed class QuestDetailSceneArgs(int questId, QuestDifficulty difficulty, bool isApFree, bool isFromEventQuestList)
    : BattleQuestSceneArgs(SceneNames.QuestDetail, questId, difficulty, isApFree, isFromEventQuestList);
