using Solvane.Rpc;
using Solvane.Share.Responses.Quest;

namespace Solvane.Server;

/// <summary>The event groups as one player finds them. The list and the check before a battle both read them here.</summary>
internal sealed class EventQuests(QuestProgressTables tables)
{
    /// <summary>Each with its first quest, and those that clears have opened.</summary>
    public EventQuestGroupMasterResponse[] Of(Player player) => Array.ConvertAll(tables.EventQuestGroup, row =>
    {
        var group = Payload.Deserialize<EventQuestGroupMasterResponse>(Payload.Serialize(row));
        group.UnlockedQuests = [.. group.UnlockedQuests.Where((quest, index) => index == 0 || player.ProgressOf(new(quest.QuestId, quest.Difficulty)) is not null)];
        return group;
    });
}
