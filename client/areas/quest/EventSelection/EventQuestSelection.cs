using Solvane.Quorin.Areas.Quest.Scenes;
using Solvane.Quorin.Data.Quest;

namespace Solvane.Quorin.Areas.Quest.Scripts.EventSelection;

/// <summary>The choice among the events, or among the quests that take a ticket.</summary>
public sealed class EventQuestSelection
{
    public ReactiveCollection<IQuestBanner> Banners { get; } = [];

    public ReactiveProperty<bool> IsTicketQuest { get; } = new();

    /// <summary>The player hasn't chosen today's event yet.</summary>
    public ReactiveProperty<bool> IsRequiredDailyQuestSelection { get; } = new();

    public ReactiveProperty<bool> IsReleasedMultiPlay { get; } = new();

    /// <summary>The list is open, and has nothing to tap.</summary>
    public ReactiveProperty<bool> IsEmpty { get; } = new();

    /// <summary>Whether quests with other players, and with them all events, are still closed: the first area isn't done.</summary>
    public static bool CheckIsNotReleasedMultiPlay()
    {
        var lastQuest = MainQuestMasterCache.ByWorldIdAndAreaId[(QuestTutorialConstants.FirstWorldId, QuestTutorialConstants.FirstAreaId)]
            .Where(static group => group.SymbolType == MainQuestAreaSymbolType.Public)
            .MaxBy(static group => group.SymbolNo)?
            .QuestGroup?.QuestsByDifficulty[QuestDifficulty.Normal]
            .MaxBy(static quest => quest.QuestNo);
        return lastQuest is null
            || !ApplicationContext.Current.User.QuestContext.GetUserQuestStatus(lastQuest.QuestId, lastQuest.Difficulty).IsCleared;
    }

    public IObservable<Unit> ResetAsync(EventQuestSelectionSceneArgs args)
    {
        IsTicketQuest.Value = args.IsTicket;
        return QuestTicket.RegisterUserQuestTicketCache().SelectMany(_ => RefreshBannersAsync(args.WithFetch));
    }

    public IObservable<Unit> RefreshBannersAsync(bool withFetch)
    {
        IsReleasedMultiPlay.Value = !CheckIsNotReleasedMultiPlay();
        return IsReleasedMultiPlay.Value ? EventAndTicketQuestGroupCache.FetchAsync(withFetch).Do(_ => Fill()) : Observable.ReturnUnit();
    }

    /// <summary>When the server doesn't answer, the quests that were on offer last are shown.</summary>
    public IObservable<Unit> ChangeListAsync(bool isTicket)
    {
        IsTicketQuest.Value = isTicket;
        return EventAndTicketQuestGroupCache.FetchAsync(forceFetch: false).OrNothing().DefaultIfEmpty().Do(_ => Fill());
    }

    private static IEnumerable<IQuestBanner> ListEvents() => EventAndTicketQuestGroupCache.EventQuestAll
        .Where(static quest => quest.Master.AvailableType != EventQuestAvailableType.EventHiddenButEnterable)
        .Select(static quest => new EventQuestBanner(quest))
        .OrderByDescending(static banner => banner.IsAvailable);

    private void Fill()
    {
        Banners.Refill(IsTicketQuest.Value ? EventAndTicketQuestGroupCache.TicketQuestAll.Select(static quest => new TicketQuestBanner(quest)) : ListEvents());
        IsRequiredDailyQuestSelection.Value = !IsTicketQuest.Value && !EventAndTicketQuestGroupCache.EventQuestGroupsByEventQuestType[EventQuestType.MaterialGathering].Any();
        IsEmpty.Value = !IsRequiredDailyQuestSelection.Value && !Banners.Any(static banner => banner.HasAnyTickets);
    }
}
