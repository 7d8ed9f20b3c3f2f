using Solvane.Share.Responses.Asset;
using Solvane.Share.Responses.Quest;

namespace Solvane.Quorin.Data.Quest;

/// <summary>What screens ask about a quest that is fought.</summary>
public interface IBattleQuestMasterResponse : IQuestMasterResponse
{
    int WaveCount { get; }

    int UseStamina { get; }

    int? PowerLimit { get; }

    int? RecommendedPower { get; }

    /// <summary>Below this power the player is warned.</summary>
    int? WarningPower { get; }

    int RoleLimitationId { get; }

    QuestRoleLimitationMasterResponse RoleLimitation { get; }

    int CpuPlayerSetId { get; }

    BattleQuestFlags BattleQuestFlags { get; }

    string GroupName { get; }

    int QuestBattleBgmSetId { get; }

    string TopEnemyName { get; }

    QuorinAssetSourceResponse TopEnemyImage { get; }

    Elements TopEnemyElement { get; }

    IReadOnlyList<QuestStageDropItemResponse> DropItems { get; }

    /// <summary>The boss's, one for each element.</summary>
    QuestEnemyElementResistanceResponse[] ElementResistances { get; }

    /// <summary>The boss's, for those status effects that it resists or suffers from.</summary>
    QuestEnemyStatusResistanceResponse[] StatusResistances { get; }

    /// <summary>Categories of status effects that await the player.</summary>
    int[] WarningStatusCategoryIds { get; }

    string AdviceText { get; }

    int MaxContinueCount { get; }

    PowerBoostFlags PowerBoostFlags { get; }

    EventQuestDifficulty? EventQuestDifficulty { get; }
}
