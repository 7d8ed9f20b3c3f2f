/*
 * Looks up where given objects can be won. Of picks the rows of the drop table that hold one of
 * them, and Search turns those rows into quest keys whose order ranks the answer. Search then
 * matches the quests in the player's progress and those of enterable events against the keys, and
 * lets QuestFares decide which are open. Events that the calendar doesn't have on come back apart,
 * by id.
 */
using Solvane.Share.Responses.Accessory;
using Solvane.Share.Responses.General;
using Solvane.Share.Responses.Quest;

namespace Solvane.Server;

/// <summary>Finds the quests in which something drops.</summary>
internal sealed class QuestDrops(GameTables tables, QuestProgressTables progress, QuestBook book, EventQuests events, QuestFares fares, Calendar calendar)
{
    /// <summary>
    /// A row counts once however many of its items match; items without an object are skipped, and
    /// empty ids find nothing.
    /// </summary>
    public static IEnumerable<QuestStageDropMasterResponse> Of(InitialMasterDataResponse master, ObjectCategory category, int[] ids) => master.QuestStageDropMasterResponses
        .Where(drops => drops.Items.Any(item => item.SolvaneObject is { } thing && thing.ObjectCategory == category && ids.Contains(thing.ObjectId)));

    /// <summary>The quests that the player can enter now, the further on the higher their priority, and the events worth waiting for, since they aren't on.</summary>
    public (AccessoryMaterialQuestListResponse[] Quests, int[] EventIds) Search(Player player, ObjectCategory category, params int[] ids)
    {
        var dropping = Of(tables.Master, category, ids).Select(static drops => new QuestKey(drops.QuestId, drops.Difficulty)).ToList();
        var story = player.Quests
            .Where(static quest => quest.Difficulty != QuestDifficulty.None)
            .Select(static quest => new AccessoryMaterialQuestListResponse { QuestId = quest.QuestId, Difficulty = quest.Difficulty });
        // Until then both the running events and the event ids stay empty.
        var hasEvents = book.IsThroughFirstArea(player);
        var running = (hasEvents ? events.Of(player) : [])
            .Where(static group => group.AvailableType == EventQuestAvailableType.EnterableByEvent)
            .SelectMany(static group => group.UnlockedQuests)
            .Select(static quest => new AccessoryMaterialQuestListResponse
            {
                QuestId = quest.QuestId,
                Difficulty = quest.Difficulty,
                IsApFree = quest.IsApFree,
                ChallengableRestCount = quest.ChallengableRestCount,
                IsShowWarningText = quest.IsShowWarningText,
            });
        var found = story.Concat(running).ToArray();
        // The priority is the first position among the dropping keys: with A, B, C in the list, B
        // gets 1. A quest that doesn't drop the object gets -1 and is filtered out below.
        Array.ForEach(found, quest => quest.Priority = dropping.IndexOf(KeyOf(quest)));
        // The priority is tested first, so only quests with a matching drop are looked up as
        // battles. Lack of stamina doesn't exclude a quest here.
        return (
            Array.FindAll(found, quest => quest.Priority >= 0 && fares.IsOpen(player, book.FindBattle(KeyOf(quest))!)),
            [
                .. from row in progress.EventQuestGroup
                   where hasEvents && calendar.On(EventQuests.CalendarKind, row.EventId) is null && row.UnlockedQuests.Any(quest => dropping.Contains(new(quest.QuestId, quest.Difficulty)))
                   select row.EventId,
            ]);

        static QuestKey KeyOf(AccessoryMaterialQuestListResponse quest) => new(quest.QuestId, quest.Difficulty);
    }
}
