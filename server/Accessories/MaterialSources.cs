using Solvane.Share.Responses.Accessory;
using Solvane.Share.Responses.General;
using Solvane.Share.Responses.Quest;

namespace Solvane.Server;

/// <summary>Answers where a material drops.</summary>
internal sealed class MaterialSources(Session session, GameTables tables, EventQuests events) : IAnswers<IAccessory>
{
    /// <summary>The quests that drop it.</summary>
    public static IEnumerable<QuestStageDropMasterResponse> DropsOf(InitialMasterDataResponse master, int materialId) => master.QuestStageDropMasterResponses
        .Where(drops => drops.Items.Any(item => item.SolvaneObject is { ObjectCategory: ObjectCategory.AccessoryMaterial } material && material.ObjectId == materialId));

    /// <summary>Those that the player can enter. The further on, the higher their priority.</summary>
    public AccessoryMaterialQuestSearchingResultResponse SearchQuestByAccessoryMaterialIdAsync(int materialId)
    {
        var open = session.Player.Quests.Where(static quest => quest.State > QuestState.Lock).Select(static quest => (quest.QuestId, quest.Difficulty))
            .Concat(events.Of(session.Player).SelectMany(static group => group.UnlockedQuests).Select(static quest => (quest.QuestId, quest.Difficulty)))
            .ToHashSet();
        return new()
        {
            QuestList =
            [
                .. DropsOf(tables.Master, materialId)
                    .Where(drops => open.Contains((drops.QuestId, drops.Difficulty)))
                    .Select(static (drops, index) => new AccessoryMaterialQuestListResponse { QuestId = drops.QuestId, Difficulty = drops.Difficulty, Priority = index }),
            ],
            EventQuestList = [],
        };
    }
}
