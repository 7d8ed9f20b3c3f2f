using Solvane.Rpc;
using Solvane.Share.Logics.EventQuest;
using Solvane.Share.Responses.Quest;

namespace Solvane.Server;

/// <summary>The event groups as one player finds them. The list and the check before a battle both read them here.</summary>
internal sealed class EventQuests(QuestProgressTables tables, QuestBook book, Calendar calendar, Deeds deeds)
{
    /// <summary>What the calendar calls events. Their ids there are event ids.</summary>
    public const string CalendarKind = "EventQuest";

    /// <summary>What it calls quests that open later than their event. Their ids there are quest ids.</summary>
    private const string LateQuestKind = "LateEventQuest";

    /// <summary>Those that the player can see now, each with its first quest and those that clears have opened.</summary>
    public EventQuestGroupMasterResponse[] Of(Player player) =>
        [.. tables.EventQuestGroup.Select(row => Offer(player, row)).Where(static group => group.AvailableType != EventQuestAvailableType.NotEnterable)];

    /// <summary>Whether the player could enter a quest of one of their groups now, had they tickets and tries enough.</summary>
    public bool IsOpen(EventQuestGroupMasterResponse group, UnlockedEventQuestResponse quest) =>
        !(quest.SelectableFromDate > calendar.Now)
        && IsUnlocked(group.UnlockStatuses)
        && (EventOrTicketQuestChecker.IsEventQuest(group) || EventOrTicketQuestChecker.IsTicketQuest(group));

    /// <summary>What the event of a quest asks before it opens, and how far the player is. Nothing once it is open.</summary>
    public EventQuestUnlockStatusResponse[] UnlockStatusesOf(Player player, QuestKey quest)
    {
        var owner = Array.Find(tables.EventQuestGroup, group => group.QuestGroupId == book.Find(quest)?.GroupId);
        var statuses = owner is null ? [] : UnlockStatusesOf(player, owner);
        return IsUnlocked(statuses) ? [] : statuses;
    }

    /// <summary>Opens one of the day's candidates until the day changes.</summary>
    public void ChooseDaily(Player player, EventQuestType type, int eventId)
    {
        var group = Array.Find(Of(player), group => group.EventId == eventId && group.EventQuestType == type);
        Refusal.Unless(group is { EventQuestType: EventQuestType.MaterialGathering }, "今天不能選這個任務。");
        Refusal.Unless(ChoiceOf(player) is not { } chosen || chosen == eventId, "今天已經選過了。");
        var choice = player.Section<DailyEventChoice>();
        (choice.Day, choice.EventId) = (calendar.Today, eventId);
    }

    private static bool IsUnlocked(EventQuestUnlockStatusResponse[] statuses) => Array.TrueForAll(statuses, static status => status.CurrentCount >= status.TargetCount);

    private static QuestKey KeyOf(UnlockedEventQuestResponse quest) => new(quest.QuestId, quest.Difficulty);

    private int? ChoiceOf(Player player) => player.Section<DailyEventChoice>() is var choice && choice.Day >= calendar.Today ? choice.EventId : null;

    private EventQuestUnlockStatusResponse[] UnlockStatusesOf(Player player, EventQuestGroupMasterResponse owner) =>
    [
        .. from row in tables.EventQuestLock
           where row.EventId == owner.EventId
           select new EventQuestUnlockStatusResponse
           {
               QuestId = row.QuestId,
               Difficulty = row.Difficulty,
               Name = row.Name,
               CurrentCount = player.ProgressOf(new(row.QuestId, row.Difficulty))?.Clears ?? 0,
               TargetCount = row.Clears,
           },
    ];

    private EventQuestGroupMasterResponse Offer(Player player, EventQuestGroupMasterResponse row)
    {
        var group = Payload.Deserialize<EventQuestGroupMasterResponse>(Payload.Serialize(row));
        var limit = Array.Find(tables.EventQuestLimit, limit => limit.EventId == row.EventId);
        int? triesLeft = limit is null ? null : Math.Max(0, limit.DailyClears - (int)deeds.Count(player, Deed.ClearEventQuest, DeedSpan.Today, row.QuestGroupId));
        group.AvailableType = AvailabilityOf(player, row, triesLeft);
        group.UnlockStatuses = UnlockStatusesOf(player, row);
        group.UnlockedQuests = [.. group.UnlockedQuests.Where((quest, index) => index == 0 || player.ProgressOf(KeyOf(quest)) is not null)];
        var late = calendar.On(CalendarKind, row.EventId) is { } round ? calendar.Between(LateQuestKind, round.From, round.To).ToArray() : [];
        foreach (var quest in group.UnlockedQuests)
        {
            quest.SelectableFromDate = Array.Find(late, opening => opening.Id == quest.QuestId)?.From;
            quest.ChallengableRestCount = triesLeft;
            quest.IsShowWarningText = player.ProgressOf(KeyOf(quest)) is not { IsCleared: true };
            quest.IsApFree = !row.EventQuestFlags.HasFlag(EventQuestFlags.IsNotApFreeAtFirstChallenge) && player.ProgressOf(KeyOf(quest)) is null or { State: QuestState.New };
        }

        return group;
    }

    private EventQuestAvailableType AvailabilityOf(Player player, EventQuestGroupMasterResponse row, int? triesLeft)
    {
        if (row.AvailableType != EventQuestAvailableType.EnterableByEvent)
        {
            return row.AvailableType;
        }

        if (calendar.On(CalendarKind, row.EventId) is null)
        {
            var takesTickets = Array.Exists(row.UnlockedQuests, quest => book.FindBattle(KeyOf(quest)) is { Tickets.Length: > 0 });
            return takesTickets ? EventQuestAvailableType.EventOutOfHoursEnterableByTicket : EventQuestAvailableType.NotEnterable;
        }

        return row.EventQuestType == EventQuestType.MaterialGathering && ChoiceOf(player) != row.EventId ? EventQuestAvailableType.NotSelectedForDailyEvent
            : triesLeft == 0 ? EventQuestAvailableType.EventOverCountLimit
            : EventQuestAvailableType.EnterableByEvent;
    }

    private sealed class DailyEventChoice
    {
        public DateOnly Day { get; set; }

        public int EventId { get; set; }
    }
}
