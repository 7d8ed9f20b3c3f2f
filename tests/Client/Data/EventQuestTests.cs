/*
 * Checks the static cache of event and ticket quests: how it sorts groups into lists, when it asks
 * the server, and what remains after a failure. RegisterCache fills it directly, while FetchAsync
 * goes through the fake server, whose list of calls shows whether a request was made. The cache
 * outlives a single test, so the tests that depend on the time of the last request set the clock
 * to a year of their own.
 */
using Grpc.Core;
using Solvane.Quorin.Areas.Quest.Scripts.EventSelection;
using Solvane.Quorin.Core;
using Solvane.Quorin.Data.Quest;
using Solvane.Share.Enums;
using Solvane.Share.Responses.Quest;

namespace Client.Tests.Data;

public sealed class EventQuestTests : LoadedGame
{
    /// <summary>
    /// A group that exists in the sample master; the records share it and differ by event id.
    /// </summary>
    private static readonly int group = SampleGame.Master.Data.QuestGroupMasterResponses[0].QuestGroupId;

    [Fact]
    public void Groups_enter_the_lists_that_they_are_open_for()
    {
        EventAndTicketQuestGroupCache.RegisterCache(
        [
            Group(1, EventQuestAvailableType.EnterableByEvent, order: 9),
            Group(2, EventQuestAvailableType.EventOutOfHoursEnterableByTicket, order: 1),
            Group(3, EventQuestAvailableType.NotSelectedForDailyEvent),
            Group(4, EventQuestAvailableType.NotEnterable),
        ]);

        // Sorted by Order, so event 2 with 1 comes before event 1 with 9. Event 2 can be entered
        // in both ways and is also in the ticket list; event 4 is in none.
        Assert.Equal([2, 1], EventAndTicketQuestGroupCache.EventQuestAll.Select(quest => quest.Master.EventId));
        Assert.Equal([2], EventAndTicketQuestGroupCache.TicketQuestAll.Select(quest => quest.Master.EventId));
        Assert.Equal([3], EventAndTicketQuestGroupCache.SelectableQuestAll.Select(quest => quest.Master.EventId));
    }

    [Fact]
    public void A_wrong_record_leaves_everything_as_it_was()
    {
        EventAndTicketQuestGroupCache.RegisterCache([Group(1, EventQuestAvailableType.EnterableByEvent)]);

        // The event id 7 occurs twice, which is refused. The old list has to survive, so the cache
        // may not be emptied before the new records are accepted.
        Assert.Throws<ArgumentException>(() => EventAndTicketQuestGroupCache.RegisterCache(
            [Group(7, EventQuestAvailableType.EnterableByEvent), Group(7, EventQuestAvailableType.EnterableByEvent)]));

        Assert.Equal(1, EventAndTicketQuestGroupCache.EventQuestAll.Single().Master.EventId);
    }

    [Fact]
    public void The_server_is_asked_once_a_minute_unless_somebody_must_know()
    {
        Server.Answer("GetEventQuests", Array.Empty<EventQuestGroupMasterResponse>());
        Now = new(2050, 1, 1);

        // The second request falls within the same minute and is answered from the cache.
        EventAndTicketQuestGroupCache.FetchAsync(false).Await();
        EventAndTicketQuestGroupCache.FetchAsync(false).Await();
        Assert.Single(Server.Calls);

        // Being forced adds the second call at the same time of day, and 61 seconds later an
        // ordinary request makes the third.
        EventAndTicketQuestGroupCache.FetchAsync(true).Await();
        Now = Now.AddSeconds(61);
        EventAndTicketQuestGroupCache.FetchAsync(false).Await();
        Assert.Equal(3, Server.Calls.Count);

        // A new login forgets the last request, so the next one goes out although no time has
        // passed.
        ApplicationContext.Current.WelcomePlayer();
        EventAndTicketQuestGroupCache.FetchAsync(false).Await();
        Assert.Equal(4, Server.Calls.Count);
    }

    [Fact]
    public void After_a_failure_the_server_is_asked_again()
    {
        Now = new(2051, 1, 1);
        // Nothing is answered yet, so the call fails. The clock then stands still, which shows
        // that a failed request doesn't start the minute.
        Assert.Throws<RpcException>(() => EventAndTicketQuestGroupCache.FetchAsync(false).Await());

        Server.Answer("GetEventQuests", new[] { Group(1, EventQuestAvailableType.EnterableByEvent) });
        EventAndTicketQuestGroupCache.FetchAsync(false).Await();

        Assert.Single(EventAndTicketQuestGroupCache.EventQuestAll);
    }

    [Fact]
    public void The_other_list_is_shown_although_the_server_fails()
    {
        EventAndTicketQuestGroupCache.RegisterCache([Group(1, EventQuestAvailableType.EnterableByEvent), Group(2, EventQuestAvailableType.EnterableByTicket)]);
        Now = new(2052, 1, 1);
        var choice = new EventQuestSelection();

        // The server has no answer here. The change must still complete and show event 2 from the
        // cache.
        choice.ChangeListAsync(isTicket: true).Await();

        Assert.IsType<TicketQuestBanner>(choice.Banners.Single());
    }

    /// <summary>
    /// Five are needed: 4 keeps the group locked, and reaching 5 exactly opens it.
    /// </summary>
    [Theory]
    [InlineData(4, false)]
    [InlineData(5, true)]
    public void A_group_opens_when_its_conditions_are_met(int count, bool isUnlocked)
    {
        var master = Group(1, EventQuestAvailableType.EnterableByEvent);
        master.UnlockStatuses = [new() { CurrentCount = count, TargetCount = 5 }];

        EventAndTicketQuestGroupCache.RegisterCache([master]);

        Assert.Equal(isUnlocked, EventAndTicketQuestGroupCache.EventQuestByEventId[1].IsUnlocked);
    }

    private static EventQuestGroupMasterResponse Group(int eventId, EventQuestAvailableType type, int order = 0) =>
        new() { EventId = eventId, QuestGroupId = group, AvailableType = type, Order = order };
}
