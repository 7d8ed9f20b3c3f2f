using Solvane.Share.Responses.Accessory;
using Solvane.Share.Responses.General;
using Solvane.Share.Responses.Quest;

namespace Solvane.Server;

/// <summary>Answers where a material drops.</summary>
internal sealed class MaterialSources(Session session, GameTables tables, QuestProgressTables progress, EventQuests events) : IAnswers<IAccessory>
{
    /// <summary>The quests that drop it.</summary>
    public static IEnumerable<QuestStageDropMasterResponse> DropsOf(InitialMasterDataResponse master, int materialId) => master.QuestStageDropMasterResponses
        .Where(drops => drops.Items.Any(item => item.SolvaneObject is { ObjectCategory: ObjectCategory.AccessoryMaterial } material && material.ObjectId == materialId));

    /// <summary>The quests that the player can enter now, the further on the higher their priority, and all events that drop it.</summary>
    public AccessoryMaterialQuestSearchingResultResponse SearchQuestByAccessoryMaterialIdAsync(int materialId)
    {
        var dropping = DropsOf(tables.Master, materialId).Select(static drops => (drops.QuestId, drops.Difficulty)).ToList();
        var story = session.Player.Quests
            .Where(static quest => quest.State > QuestState.Lock && quest.Difficulty != QuestDifficulty.None)
            .Select(static quest => new AccessoryMaterialQuestListResponse { QuestId = quest.QuestId, Difficulty = quest.Difficulty });
        var running = events.Of(session.Player)
            .Where(static group => group.AvailableType == EventQuestAvailableType.EnterableByEvent && group.UnlockStatuses.All(static status => status.CurrentCount >= status.TargetCount))
            .SelectMany(static group => group.UnlockedQuests)
            .Select(static quest => new AccessoryMaterialQuestListResponse
            {
                QuestId = quest.QuestId,
                Difficulty = quest.Difficulty,
                IsApFree = quest.IsApFree,
                ChallengableRestCount = quest.ChallengableRestCount,
            });
        var open = story.Concat(running).ToArray();
        Array.ForEach(open, quest => quest.Priority = dropping.IndexOf((quest.QuestId, quest.Difficulty)));
        return new()
        {
            QuestList = Array.FindAll(open, static quest => quest.Priority >= 0),
            EventQuestList =
            [
                .. progress.EventQuestGroup
                    .Where(group => group.UnlockedQuests.Any(quest => dropping.Contains((quest.QuestId, quest.Difficulty))))
                    .Select(static group => new AccessoryMaterialEventQuestListResponse { EventId = group.EventId }),
            ],
        };
    }
}
