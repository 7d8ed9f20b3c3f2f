using Solvane.Share.Responses.Accessory;
using Solvane.Share.Responses.General;
using Solvane.Share.Responses.Quest;

namespace Solvane.Server;

/// <summary>Finds the quests in which something drops.</summary>
internal sealed class QuestDrops(GameTables tables, QuestProgressTables progress, EventQuests events)
{
    public static IEnumerable<QuestStageDropMasterResponse> Of(InitialMasterDataResponse master, ObjectCategory category, int[] ids) => master.QuestStageDropMasterResponses
        .Where(drops => drops.Items.Any(item => item.SolvaneObject is { } thing && thing.ObjectCategory == category && ids.Contains(thing.ObjectId)));

    /// <summary>The quests that the player can enter now, the further on the higher their priority, and all events that drop one of the things.</summary>
    public (AccessoryMaterialQuestListResponse[] Quests, int[] EventIds) Search(Player player, ObjectCategory category, params int[] ids)
    {
        var dropping = Of(tables.Master, category, ids).Select(static drops => (drops.QuestId, drops.Difficulty)).ToList();
        var story = player.Quests
            .Where(static quest => quest.State > QuestState.Lock && quest.Difficulty != QuestDifficulty.None)
            .Select(static quest => new AccessoryMaterialQuestListResponse { QuestId = quest.QuestId, Difficulty = quest.Difficulty });
        var running = events.Of(player)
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
        return (
            Array.FindAll(open, static quest => quest.Priority >= 0),
            [.. progress.EventQuestGroup.Where(group => group.UnlockedQuests.Any(quest => dropping.Contains((quest.QuestId, quest.Difficulty)))).Select(static group => group.EventId)]);
    }
}
