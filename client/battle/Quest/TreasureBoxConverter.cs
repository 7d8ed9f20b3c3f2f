using Solvane.Quorin.Data.Accessory;
using Solvane.Quorin.Data.Character;
using Solvane.Share.Logics;
using Solvane.Share.Responses.SolvaneObject;

namespace Solvane.Quorin.Features.SolvaneObject;

/// <summary>Picks the box in which a quest's drop lies.</summary>
public static class TreasureBoxConverter
{
    public static QuestBattleRewardBoxType ConvertRewardBox(ObjectCategory category, int id) => category switch
    {
        ObjectCategory.Character => GetBoxType(CharacterMasterCache.ByCharacterId[id]),
        ObjectCategory.CharacterGrowMaterial => GetBoxType(GrowMaterialMasterCache.ByMaterialId[id]),
        ObjectCategory.Accessory => GetBoxType(AccessoryMasterCache.ByAccessoryId[id]),
        ObjectCategory.AccessoryMaterial => GetBoxType(AccessoryMaterialMasterCache.ByAccessoryMaterialId[id]),
        _ => RewardBoxes.Of(category, rank: 0),
    };

    public static QuestBattleRewardBoxType GetBoxType(IHasRankObject hasRankObject) => RewardBoxes.OfRank(hasRankObject.Rank);
}
