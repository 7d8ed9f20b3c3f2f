using Solvane.Share.Responses.Quest;

namespace Solvane.Share.Logics.EventQuest;

/// <summary>Which lists a group of event quests belongs to. An event outside its hours may be in both.</summary>
public static class EventOrTicketQuestChecker
{
    public static bool IsEventQuest(EventQuestGroupMasterResponse master) => master.AvailableType
        is EventQuestAvailableType.EnterableByEvent
        or EventQuestAvailableType.EventOutOfHoursEnterableByTicket
        or EventQuestAvailableType.EventHiddenButEnterable
        or EventQuestAvailableType.EventOverCountLimit;

    public static bool IsTicketQuest(EventQuestGroupMasterResponse master) => master.AvailableType
        is EventQuestAvailableType.EnterableByTicket
        or EventQuestAvailableType.EventOutOfHoursEnterableByTicket
        or EventQuestAvailableType.EventOutOfListingEnterableByTicket;

    /// <summary>One of the daily quests that the player may choose.</summary>
    public static bool IsSelectable(EventQuestGroupMasterResponse master) =>
        master.AvailableType == EventQuestAvailableType.NotSelectedForDailyEvent;
}
