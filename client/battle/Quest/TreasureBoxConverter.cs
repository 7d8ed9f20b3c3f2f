using Solvane.Quorin.Data.Accessory;
using Solvane.Quorin.Data.Character;
using Solvane.Share.Responses.SolvaneObject;

namespace Solvane.Quorin.Features.SolvaneObject;

/// <summary>Picks the box in which a quest's drop lies.</summary>
public static class TreasureBoxConverter
{
    private const int LastBronzeRank = 100;
    private const int LastSilverRank = 200;

    public static QuestBattleRewardBoxType ConvertRewardBox(ObjectCategory category, int id) => category switch
    {
        ObjectCategory.Character => GetBoxType(CharacterMasterCache.ByCharacterId[id]),
        ObjectCategory.CharacterGrowMaterial => GetBoxType(GrowMaterialMasterCache.ByMaterialId[id]),
        ObjectCategory.Accessory => GetBoxType(AccessoryMasterCache.ByAccessoryId[id]),
        ObjectCategory.AccessoryMaterial => GetBoxType(AccessoryMaterialMasterCache.ByAccessoryMaterialId[id]),
        ObjectCategory.RareMedal or ObjectCategory.GatherBoostItem or ObjectCategory.ConsumableItem => QuestBattleRewardBoxType.SilverChest,
        ObjectCategory.GachaTicket or ObjectCategory.QuestTicket => QuestBattleRewardBoxType.GoldChest,
        _ => QuestBattleRewardBoxType.BronzeChest,
    };

    public static QuestBattleRewardBoxType GetBoxType(IHasRankObject hasRankObject) => hasRankObject.Rank switch
    {
        <= LastBronzeRank => QuestBattleRewardBoxType.BronzeChest,
        <= LastSilverRank => QuestBattleRewardBoxType.SilverChest,
        _ => QuestBattleRewardBoxType.GoldChest,
    };
}
