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

public sealed class QuestContentSceneArgs(
    int questId,
    QuestDifficulty difficulty,
    RoleType currentPlayeRoleType,
    bool isMulti,
    bool isFromEventQuestList,
    bool forceRedrawCpuPlayers,
    bool isApFree,
    IObservable<BattleQuestPositionsResponse>? cpuPlayersResult) : BattleQuestSceneArgs(SceneNames.QuestContent, questId, difficulty, isApFree, isFromEventQuestList)
{
    public RoleType CurrentPlayerRoleType => currentPlayeRoleType;

    public bool IsMulti => isMulti;

    public bool ForceRedrawCpuPlayers => forceRedrawCpuPlayers;

    /// <summary>A draw of companions that has been asked for already.</summary>
    public IObservable<BattleQuestPositionsResponse>? CpuPlayersResult => cpuPlayersResult;
}

public sealed class QuestDetailSceneArgs(int questId, QuestDifficulty difficulty, RoleType currentPlayeRoleType, bool isApFree, bool isFromEventQuestList)
    : BattleQuestSceneArgs(SceneNames.QuestDetail, questId, difficulty, isApFree, isFromEventQuestList)
{
    public RoleType CurrentPlayerRoleType => currentPlayeRoleType;
}
