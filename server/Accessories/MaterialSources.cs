using Solvane.Share.Responses.Accessory;
using Solvane.Share.Responses.General;
using Solvane.Share.Responses.Quest;

namespace Solvane.Server;

/// <summary>Answers where a material drops.</summary>
internal sealed class MaterialSources(Session session, GameTables tables) : IAnswers<IAccessory>
{
    /// <summary>The quests that drop it.</summary>
    public static IEnumerable<QuestStageDropMasterResponse> DropsOf(InitialMasterDataResponse master, int materialId) => master.QuestStageDropMasterResponses
        .Where(drops => drops.Items.Any(item => item.SolvaneObject is { ObjectCategory: ObjectCategory.AccessoryMaterial } material && material.ObjectId == materialId));

    public AccessoryMaterialQuestSearchingResultResponse SearchQuestByAccessoryMaterialIdAsync(int materialId) => new()
    {
        QuestList =
        [
            .. DropsOf(tables.Master, materialId)
                .Where(drops => session.Player.Quests.Exists(quest => quest.QuestId == drops.QuestId && quest.Difficulty == drops.Difficulty && quest.State > QuestState.Lock))
                .Select(static (drops, index) => new AccessoryMaterialQuestListResponse { QuestId = drops.QuestId, Difficulty = drops.Difficulty, Priority = index }),
        ],
        EventQuestList = [],
    };
}
