using System.Diagnostics.CodeAnalysis;
using Solvane.Quorin.Areas.Quest.Scripts.EventSelection;
using Solvane.Share.Logics.EventQuest;
using Solvane.Share.Responses.Quest;
using Talmet.Core;

namespace Solvane.Quorin.Data.Quest;

/// <summary>The event and ticket quests that are offered now. They are asked for at most once a minute, unless somebody must know or another player has come.</summary>
public static class EventAndTicketQuestGroupCache
{
    private static readonly TimeSpan lifetime = TimeSpan.FromSeconds(60);
    private static readonly OfPlayer<DateTime> refreshTime = new(static () => default);

    private static IObservable<Unit> latestFetch = Observable.ReturnUnit();

    static EventAndTicketQuestGroupCache() => RegisterCache([]);

    public static EventQuest[] EventQuestAll { get; private set; }

    public static ILookup<EventQuestType, EventQuest> EventQuestGroupsByEventQuestType { get; private set; }

    public static IReadOnlyDictionary<int, EventQuest> EventQuestByEventId { get; private set; }

    public static TicketQuest[] TicketQuestAll { get; private set; }

    public static ILookup<EventQuestType, TicketQuest> TicketQuestGroupsByEventQuestType { get; private set; }

    /// <summary>Those of which the player chooses one for the day.</summary>
    public static TicketQuest[] SelectableQuestAll { get; private set; }

    public static DateTime RequireRefreshTime
    {
        get => refreshTime.Value;
        private set => refreshTime.Value = value;
    }

    /// <summary>Either everything is taken or, when a record is wrong, nothing.</summary>
    [MemberNotNull(nameof(EventQuestAll), nameof(EventQuestGroupsByEventQuestType), nameof(EventQuestByEventId))]
    [MemberNotNull(nameof(TicketQuestAll), nameof(TicketQuestGroupsByEventQuestType), nameof(SelectableQuestAll))]
    public static void RegisterCache(EventQuestGroupMasterResponse[] responses)
    {
        EventQuest[] events = [.. responses.Where(EventOrTicketQuestChecker.IsEventQuest).Select(master => new EventQuest(master))];
        TicketQuest[] tickets = [.. responses.Where(EventOrTicketQuestChecker.IsTicketQuest).Select(master => new TicketQuest(master))];
        TicketQuest[] selectables = [.. responses.Where(EventOrTicketQuestChecker.IsSelectable).Select(master => new TicketQuest(master))];
        var byEventId = events.ToDictionary(quest => quest.Master.EventId);

        EventQuestByEventId = byEventId;
        EventQuestAll = InOrder(events);
        EventQuestGroupsByEventQuestType = events.ToLookup(quest => quest.Master.EventQuestType);
        TicketQuestAll = InOrder(tickets);
        TicketQuestGroupsByEventQuestType = tickets.ToLookup(quest => quest.Master.EventQuestType);
        SelectableQuestAll = InOrder(selectables);
    }

    /// <summary>Whoever asks while a fetch is under way waits for that one. After a failure the next one asks again.</summary>
    public static IObservable<Unit> FetchAsync(bool forceFetch)
    {
        if (!forceFetch && SystemClock.Now <= RequireRefreshTime)
        {
            return latestFetch;
        }

        RequireRefreshTime = SystemClock.Now + lifetime;
        var fetch = new AsyncSubject<Unit>();
        latestFetch = fetch;
        new SolvaneClient().Quest.GetEventQuestsAsync().Do(RegisterCache).ToUnit().Subscribe(fetch);

        // A refused call ends without a value.
        fetch.IsEmpty().Where(static isRefused => isRefused).Subscribe(static _ => RequireRefreshTime = default, static _ => RequireRefreshTime = default);
        return fetch;
    }

    public static IObservable<EventQuestUnlockStatusResponse[]> GetUnlockStatus(int questId, QuestDifficulty difficulty) =>
        new SolvaneClient().Quest.GetEventQuestUnlockStatusesAsync(questId, difficulty);

    /// <summary>The event that a battle quest belongs to.</summary>
    public static EventQuestGroupMasterResponse? SearchEventQuestResponseByQuetsIdAndDifficulty(int questId, QuestDifficulty difficulty) => EventQuestAll
        .FirstOrDefault(group => group.QuestGroup.BattleQuests().Any(quest => quest.QuestId == questId && quest.Difficulty == difficulty))
        ?.Master;

    private static T[] InOrder<T>(IEnumerable<T> groups)
        where T : OfferedQuestGroup => [.. groups.OrderBy(group => group.Master.Order)];
}
