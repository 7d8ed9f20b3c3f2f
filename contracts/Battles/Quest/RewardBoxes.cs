namespace Solvane.Share.Logics;

/// <summary>In which boxes the drops of a quest lie.</summary>
public static class RewardBoxes
{
    /// <param name="category">What has dropped.</param>
    /// <param name="rank">Its rank, if things of its category have any.</param>
    public static QuestBattleRewardBoxType Of(ObjectCategory category, int rank) => category switch
    {
        ObjectCategory.Character or ObjectCategory.CharacterGrowMaterial or ObjectCategory.Accessory or ObjectCategory.AccessoryMaterial => OfRank(rank),
        ObjectCategory.RareMedal or ObjectCategory.GatherBoostItem or ObjectCategory.ConsumableItem => QuestBattleRewardBoxType.SilverChest,
        ObjectCategory.GachaTicket or ObjectCategory.QuestTicket => QuestBattleRewardBoxType.GoldChest,
        _ => QuestBattleRewardBoxType.BronzeChest,
    };

    public static QuestBattleRewardBoxType OfRank(int rank) => rank switch
    {
        <= 100 => QuestBattleRewardBoxType.BronzeChest,
        <= 200 => QuestBattleRewardBoxType.SilverChest,
        _ => QuestBattleRewardBoxType.GoldChest,
    };
}
