using Solvane.Quorin.Data.Quest;
using Solvane.Share.Responses.Quest;

namespace Solvane.Quorin.Areas.Quest.Scripts.EventSelection;

/// <summary>A group of quests that is open as an event.</summary>
public sealed class EventQuest(EventQuestGroupMasterResponse master) : OfferedQuestGroup(master);

/// <summary>A group of quests that takes a ticket, or that the player can choose for the day.</summary>
public sealed class TicketQuest(EventQuestGroupMasterResponse master) : OfferedQuestGroup(master);

/// <summary>A group of quests that the server offers for a time.</summary>
public abstract class OfferedQuestGroup(EventQuestGroupMasterResponse master)
{
    public EventQuestGroupMasterResponse Master => master;

    public QuestGroup QuestGroup { get; } = QuestGroupMasterCache.ByQuestGroupId[master.QuestGroupId];

    /// <summary>Whether the player has done what opens it.</summary>
    public bool IsUnlocked { get; } = master.UnlockStatuses?.All(status => status.CurrentCount >= status.TargetCount) ?? true;
}
