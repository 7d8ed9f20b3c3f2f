/*
 * Cuts the events' running times into one entry per day, starting today, and keeps the player's
 * reminders for those entries. A reminder is the pair of event id and entry start, so reserving,
 * cancelling and the IsReserved flag all depend on GetEventCalendarAsync giving the same start
 * again for the same day. Change checks a request against that freshly built list before it
 * touches the stored reservations.
 */
using Solvane.Share.Responses.Quest;

namespace Solvane.Server;

/// <summary>The events of the coming week, each once for every day on which it is on, and which of them the player wants to be reminded of.</summary>
internal sealed class EventCalendar(Session session, QuestProgressTables tables, GameTables game, QuestBook book, Calendar calendar) : IAnswers<IQuest>
{
    private const int Days = 7;

    private List<Reservation> Reservations => session.Player.Section<EventReservations>().Entries;

    /// <summary>
    /// An event from Monday 10:00 to Wednesday 05:00 gives Monday 10:00 to 23:59, Tuesday 00:00 to
    /// 23:59 and Wednesday 00:00 to 05:00. Entries with the same start are ordered by the length of
    /// the whole event, shorter first.
    /// </summary>
    public EventCalendarResponse[] GetEventCalendarAsync() =>
    [
        .. from offset in Enumerable.Range(0, Days)
           let day = calendar.Now.Date.AddDays(offset)
           from occasion in calendar.Between(EventQuests.CalendarKind, day, day.AddDays(1))
           join row in tables.EventQuestGroup on occasion.Id equals row.EventId
           let start = occasion.From > day ? occasion.From : day
           orderby start, occasion.To - occasion.From, row.Order
           select ToRecord(row, start, occasion.To < day.AddDays(1) ? occasion.To : day.AddDays(1).AddMinutes(-1)),
    ];

    public EventQuestReservationResultCode ReserveEventCalendarAsync(int eventId, DateTime fromDate) => Change(new(eventId, fromDate), isWanted: true);

    public EventQuestReservationResultCode CancelEventCalendarAsync(int eventId, DateTime fromDate) => Change(new(eventId, fromDate), isWanted: false);

    private EventQuestReservationResultCode Change(Reservation reservation, bool isWanted)
    {
        // The start must match an entry exactly, for cancelling too. Cancelling an entry that was
        // not reserved still succeeds.
        if (!Array.Exists(GetEventCalendarAsync(), entry => new Reservation(entry.EventId, entry.From) == reservation))
        {
            return EventQuestReservationResultCode.ScheduleMismatch;
        }

        // Removing an equal reservation first keeps a repeated request from storing it twice.
        // Those from before today go as well, so the list does not grow without end.
        Reservations.RemoveAll(known => known == reservation || known.From < calendar.Now.Date);
        Reservations.AddRange(isWanted ? [reservation] : Array.Empty<Reservation>());
        return isWanted ? EventQuestReservationResultCode.ReserveSucceeded : EventQuestReservationResultCode.CancelSucceeded;
    }

    private EventCalendarResponse ToRecord(EventQuestGroupMasterResponse row, DateTime from, DateTime to) => new()
    {
        EventId = row.EventId,
        From = from,
        To = to,
        IsReserved = Reservations.Contains(new(row.EventId, from)),
        EventName = Array.Find(game.Master.QuestGroupMasterResponses, group => group.QuestGroupId == row.QuestGroupId)!.Name,
        RecommendedPowerText = $"建議戰鬥力 {row.UnlockedQuests.Min(quest => book.FindBattle(new(quest.QuestId, quest.Difficulty))!.Terms.RecommendedPower):N0} 起",
        IconImage = row.EventIcon,
        TagImage = new() { AssetBundleName = "Quest", AssetName = $"CalendarTags#{row.EventQuestType}", AssetPath = $"Quest/CalendarTags#{row.EventQuestType}" },
        ArticleType = row.ArticleType,
        ArticleId = row.ArticleId,
    };

    private sealed record Reservation(int EventId, DateTime From);

    private sealed class EventReservations
    {
        public List<Reservation> Entries { get; set; } = [];
    }
}
