using Solvane.Quorin.Areas.Quest.Scripts;
using Solvane.Quorin.Data.Quest;
using Solvane.Share.Logics;

namespace Solvane.Quorin.Areas.Quest.Scenes;

public enum QuestBoostSelectTabCategory
{
    ItemBoost,
    ApBoost,
}

public sealed class QuestBoostSelectPopupSceneArgs(
    QuestBoostSelectTabCategory tabCategory, IBattleQuestMasterResponse questMaster, bool isLobby, bool isApFree, QuestDropBoostStatus? lastBoostStatus, bool hostsOthers)
    : PopupSceneArgsBase(SceneNames.QuestBoostSelectPopup)
{
    public QuestBoostSelectTabCategory TabCategory { get; } = lastBoostStatus switch
    {
        null => tabCategory,
        { UseBoostItem: null } => QuestBoostSelectTabCategory.ApBoost,
        _ => QuestBoostSelectTabCategory.ItemBoost,
    };

    public IBattleQuestMasterResponse QuestMaster => questMaster;

    public bool IsLobby => isLobby;

    public int FirstMultiplier { get; } = lastBoostStatus?.ApBoostEffectValue ?? 1;

    public bool IsAvailableHostBoostApReduction => hostsOthers;

    /// <summary>The hardest event quests have a count of boosts of their own.</summary>
    public bool IsEventQuestDifficultyShingoku => questMaster.EventQuestDifficulty == EventQuestDifficulty.Ultimate;

    /// <summary>As many runs as one full bar pays for, and those that are free.</summary>
    public int GetHighestMultiplier(int maxAp) => questMaster.UseStamina == 0
        ? 1
        : Math.Min(GameRules.HighestBoost, Math.Max(1, maxAp / questMaster.UseStamina) + (isApFree ? 1 : 0) + (hostsOthers ? 1 : 0));

    public int GetNeedAp(int multiplier) => questMaster.UseStamina * Math.Max(multiplier - (isApFree ? 1 : 0) - (hostsOthers && multiplier > 1 ? 1 : 0), 0);
}
