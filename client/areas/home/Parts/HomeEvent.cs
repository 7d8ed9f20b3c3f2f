using Solvane.Quorin.Areas.Quest.Scenes;
using Solvane.Quorin.Areas.Quest.Scripts.EventSelection;
using Solvane.Quorin.Data.Quest;
using Talmet.Quorin.Reactive;

namespace Solvane.Quorin.Areas.Home.Scripts;

/// <summary>The events that are on: their icons, and whether something in them waits for the player.</summary>
public sealed class HomeEvent
{
    /// <summary>None before the first refresh.</summary>
    public ReactiveProperty<LazyObservable<Sprite?>[]?> AdventIcons { get; } = new();

    /// <inheritdoc cref="AdventIcons"/>
    public ReactiveProperty<LazyObservable<Sprite?>[]?> GuerrillaIcons { get; } = new();

    /// <summary>Whether the player is far enough for events.</summary>
    public ReactiveProperty<bool> IsEventOpened { get; } = new(false);

    public ReactiveProperty<string> BagdeText { get; } = new("");

    public IObservable<Unit> ResetAsync(NavigationOptions options)
    {
        IsEventOpened.Value = !EventQuestSelection.CheckIsNotReleasedMultiPlay();
        return EventAndTicketQuestGroupCache.FetchAsync(false).Do(_ =>
        {
            AdventIcons.Value = FindIcons(EventQuestFlags.IsShowHomeLeftIcon);
            GuerrillaIcons.Value = FindIcons(EventQuestFlags.IsShowHomeRightIcon);
            BagdeText.Value = IsEventOpened.Value && IsAnythingLeft() ? "!" : "";
        });
    }

    /// <summary>Opens the list of events.</summary>
    public IObservable<Unit> NavigateAsync() => NavigationService.Current.NavigateAsync(new EventQuestSelectionSceneArgs(withFetch: true));

    private static LazyObservable<Sprite?>[] FindIcons(EventQuestFlags side) =>
    [
        .. EventAndTicketQuestGroupCache.EventQuestAll.Select(static quest => quest.Master)
            .Where(master => master.AvailableType == EventQuestAvailableType.EnterableByEvent && master.EventQuestFlags.HasFlag(side))
            .Select(static master => LazyObservable.Create(() => HomeParts.LoadPicture(master.EventIcon))),
    ];

    /// <summary>Either the day's event is still to be chosen, or a quest can be played again.</summary>
    private static bool IsAnythingLeft() =>
        !EventAndTicketQuestGroupCache.EventQuestGroupsByEventQuestType[EventQuestType.MaterialGathering].Any()
        || EventAndTicketQuestGroupCache.EventQuestAll
            .Where(static quest => quest.IsUnlocked)
            .SelectMany(static quest => quest.Master.UnlockedQuests)
            .Any(static quest => quest.ChallengableRestCount > 0);
}

/// <summary>The way to the calendar of events.</summary>
public sealed class HomeEventCalendar
{
    public IObservable<Unit> NavigateAsync() => NavigationService.Current.NavigateAsync(new EventCalendarSceneArgs());
}
