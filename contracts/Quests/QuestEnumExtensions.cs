/*
 * Answers yes-or-no questions about quest enum values and turns reward categories into sort keys,
 * all without state. The wave test relies on the numeric order of its enum, while the sort keys
 * are independent of it.
 */
namespace Solvane.Share.Enums;

public static class QuestWaveBattleTypeExtensions
{
    /// <summary>
    /// Compares numbers, so 3 to 6 give true while None, Normal and Boss (0 to 2) give false. A
    /// wave type added above 2 counts as additional.
    /// </summary>
    public static bool IsAdditionalBattle(this QuestWaveBattleType value) => value > QuestWaveBattleType.Boss;
}

public static class QuestBattleRoleExtensions
{
    public static bool IsMaster(this QuestBattleRole value) => value == QuestBattleRole.Master;
}

/// <summary>
/// The keys differ from the enum's numbers: FirstClear is 3 but sorts at 100, ahead of Drop, which
/// is 0 but sorts at 1000. A category without its own arm gets 9999 and sorts last.
/// </summary>
public static class QuestBattleRewardCategoryExtentions
{
    /// <summary>Smaller sorts first.</summary>
    public static int GetSortOrder(this QuestBattleRewardCategory category) => category switch
    {
        QuestBattleRewardCategory.FirstClear => 100,
        QuestBattleRewardCategory.Host => 200,
        QuestBattleRewardCategory.Luck => 300,
        QuestBattleRewardCategory.FirstClearSupport => 400,
        QuestBattleRewardCategory.ChainOneStar => 500,
        QuestBattleRewardCategory.ChainTwoStars => 510,
        QuestBattleRewardCategory.ChainThreeStars => 520,
        QuestBattleRewardCategory.Drop => 1000,
        QuestBattleRewardCategory.BossDrop => 1100,
        QuestBattleRewardCategory.FreeDrop => 1200,
        QuestBattleRewardCategory.GuildAndUnionBonus => 1300,
        QuestBattleRewardCategory.TreasureHunt => 2000,
        QuestBattleRewardCategory.NoContinue => 3000,
        QuestBattleRewardCategory.QuestClearReward => 4000,
        _ => 9999,
    };
}
