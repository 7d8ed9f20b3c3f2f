using Solvane.Share.Responses.Accessory;
using Solvane.Share.Responses.General;
using Solvane.Share.Responses.Quest;

namespace Solvane.Server;

/// <summary>Answers where a material drops.</summary>
internal sealed class MaterialSources(Session session, QuestDrops drops) : IAnswers<IAccessory>
{
    /// <summary>The quests that drop it.</summary>
    public static IEnumerable<QuestStageDropMasterResponse> DropsOf(InitialMasterDataResponse master, int materialId) =>
        QuestDrops.Of(master, ObjectCategory.AccessoryMaterial, [materialId]);

    public AccessoryMaterialQuestSearchingResultResponse SearchQuestByAccessoryMaterialIdAsync(int materialId)
    {
        var (quests, eventIds) = drops.Search(session.Player, ObjectCategory.AccessoryMaterial, materialId);
        return new() { QuestList = quests, EventQuestList = [.. eventIds.Select(static id => new AccessoryMaterialEventQuestListResponse { EventId = id })] };
    }
}
