/*
 * Adapts the offered quest groups to the banners that the lists show, with one class each for
 * events, ticket quests and candidates for the day's event. The base reads names, progress and
 * pictures, and the derived classes decide what is available. A tap runs from OnSelect through
 * SelectUnlocked to OpenAsync, and a derived class overrides the step where it differs.
 * Availability and badge are worked out from Master on each read, while the lock was settled when
 * the group was created.
 */
using Solvane.Quorin.Areas.Quest.Scenes;
using Solvane.Quorin.Data.Quest;
using Solvane.Share.Responses.Asset;
using Solvane.Share.Responses.Quest;
using Talmet.Quorin.Reactive;

namespace Solvane.Quorin.Areas.Quest.Scripts.EventSelection;

/// <summary>The banner of a group of event quests.</summary>
public interface IQuestBanner
{
    string Name { get; }

    string Schedule { get; }

    LazyObservable<Sprite?> Banner { get; }

    LazyObservable<Sprite?> TimeFrame { get; }

    bool HasAnyTickets { get; }

    /// <summary>It can be entered now.</summary>
    bool IsAvailable { get; }

    bool IsUnlocked { get; }

    /// <summary>One of its quests has tries left.</summary>
    bool HasBadge { get; }

    QuestState Status { get; }

    IObservable<Unit> OnSelect();
}

public abstract class QuestBannerBase(OfferedQuestGroup quest, QuorinAssetSourceResponse? banner) : IQuestBanner
{
    /// <summary>
    /// Can be replaced, which DailyEventQuestBanner does after the choice. Schedule and HasBadge
    /// follow the new value, but Name and IsUnlocked still come from the group given at creation.
    /// </summary>
    public EventQuestGroupMasterResponse Master { get; protected set; } = quest.Master;

    public string Name => quest.QuestGroup.Name;

    public string Schedule => IsTicketQuest ? "" : Master.Desc;

    public LazyObservable<Sprite?> Banner { get; } = QuestSprites.Lazily(banner);

    /// <summary>
    /// Created at the first read and then kept, so replacing Master later doesn't change it.
    /// </summary>
    public LazyObservable<Sprite?> TimeFrame => field ??= QuestSprites.Lazily(IsTicketQuest ? null : Master.EventTimeFrame);

    public abstract bool HasAnyTickets { get; }

    public abstract bool IsAvailable { get; }

    /// <summary>Then it doesn't matter when the event is on.</summary>
    public virtual bool IsTicketQuest => false;

    public bool IsUnlocked => quest.IsUnlocked;

    /// <summary>
    /// Looks at the unlocked quests alone, so a group without any has no badge.
    /// </summary>
    public bool HasBadge => Master.UnlockedQuests.Any(static open => open.ChallengableRestCount > 0);

    /// <summary>That of its least advanced quest.</summary>
    public QuestState Status =>
        ApplicationContext.Current.User.QuestContext.GetUserQuestStatuses(Master.QuestGroupId, QuestDifficulty.None).Select(static status => status.State).DefaultIfEmpty().Min();

    protected IEnumerable<IBattleQuestMasterResponse> Battles => quest.QuestGroup.BattleQuests();

    /// <summary>
    /// A locked group never reaches SelectUnlocked, so overrides needn't test the lock again.
    /// </summary>
    public IObservable<Unit> OnSelect() => IsUnlocked ? SelectUnlocked() : NavigationService.Current.ShowPopupAsync(new EventQuestUnlockConditionPopupSceneArgs(Master));

    protected virtual IObservable<Unit> SelectUnlocked() => OpenAsync();

    /// <summary>Shows the group's quests.</summary>
    protected virtual IObservable<Unit> OpenAsync() => NavigationService.Current.NavigateAsync(new EventQuestDifficultySelectionSceneArgs(Master, Banner, TimeFrame, IsTicketQuest));
}

public class EventQuestBanner(EventQuest quest) : QuestBannerBase(quest, quest.Master.EventBanner)
{
    public override bool HasAnyTickets => true;

    public override bool IsAvailable => Master.AvailableType == EventQuestAvailableType.EnterableByEvent;

    public bool IsReachedCountLimitation => Master.AvailableType == EventQuestAvailableType.EventOverCountLimit;

    /// <summary>
    /// Three cases: an available event opens its quests, one over its count limit tells the player
    /// so, and for anything else the tap does nothing.
    /// </summary>
    protected override IObservable<Unit> SelectUnlocked() => IsAvailable ? OpenAsync()
        : IsReachedCountLimitation ? NavigationService.Current.TellAsync(Term.Quest.ReachedCountLimitationTitle, Term.Quest.ReachedCountLimitationText1)
        : Observable.ReturnUnit();
}

public class TicketQuestBanner(TicketQuest quest) : QuestBannerBase(quest, quest.Master.TicketBanner)
{
    public override bool IsTicketQuest => true;

    /// <summary>
    /// One battle that passes is enough to keep the banner in sight.
    /// </summary>
    public override bool HasAnyTickets => Battles.Any(RequiredTickets.HasAnyTickets);

    /// <summary>
    /// Only dims the banner. SelectUnlocked isn't overridden here, so a tap still opens the list of
    /// quests.
    /// </summary>
    public override bool IsAvailable => Battles.Any(RequiredTickets.HasEnoughTickets);
}

/// <summary>A candidate for the day's event. A tap tells the server, and closes the popup with the banner.</summary>
public sealed class DailyEventQuestBanner(TicketQuest quest) : QuestBannerBase(quest, quest.Master.TicketBanner)
{
    /// <summary>
    /// Constant, as this and IsAvailable leave tickets out of the day's choice although the
    /// candidates are ticket groups.
    /// </summary>
    public override bool HasAnyTickets => true;

    public override bool IsAvailable => true;

    /// <summary>
    /// The order matters: the choice is sent first, and the groups are then fetched by force, since
    /// a recent list wouldn't contain the chosen event yet. The popup closes last, when Master is
    /// up to date.
    /// </summary>
    protected override IObservable<Unit> OpenAsync() => new SolvaneClient().Quest.SetDailyEventQuestByTypeAsync(EventQuestType.MaterialGathering, Master.EventId)
        .SelectMany(static _ => EventAndTicketQuestGroupCache.FetchAsync(forceFetch: true))
        .SelectMany(_ =>
        {
            // Takes the event's entry from the fresh list in place of the candidate's, and keeps
            // the old one when the list doesn't have that event id.
            Master = EventAndTicketQuestGroupCache.EventQuestByEventId.GetValueOrDefault(Master.EventId)?.Master ?? Master;
            // The banner itself is the popup's answer, which ChooseDailyEvent recognises by its
            // type.
            return NavigationService.Current.NavigateBackAsync(this);
        })
        .ToUnit();
}
