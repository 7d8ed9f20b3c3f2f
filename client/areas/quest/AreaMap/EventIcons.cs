/*
 * Gathers the event quests to be shown as icons on the area map. ResetAsync refreshes the opened
 * flag and the collection, which others can observe, and each EventIcon wraps one quest with its
 * name, its sprite and the way to its difficulty selection.
 */
using Solvane.Quorin.Areas.Quest.Scenes;
using Solvane.Quorin.Areas.Quest.Scripts.EventSelection;
using Solvane.Quorin.Data.Quest;
using Talmet.Quorin.Reactive;

namespace Solvane.Quorin.Areas.Quest.Scripts.AreaMap;

/// <summary>The running events that show on the map.</summary>
public sealed class EventIcons
{
    public ReactiveCollection<EventIcon> Icons { get; } = [];

    /// <summary>Whether the player has come far enough for events.</summary>
    public ReactiveProperty<bool> IsEventOpened { get; } = new();

    public IObservable<Unit> ResetAsync()
    {
        // Set as soon as the method is called, whereas the icons are replaced when the fetch
        // delivers its result.
        IsEventOpened.Value = !EventQuestSelection.CheckIsNotReleasedMultiPlay();
        // A quest needs all three: entry by event, the flag for a map icon, and being unlocked.
        return EventAndTicketQuestGroupCache.FetchAsync(forceFetch: false).Do(_ => Icons.ReplaceAll(
        [
            .. from quest in EventAndTicketQuestGroupCache.EventQuestAll
               where quest.Master.AvailableType == EventQuestAvailableType.EnterableByEvent && quest.Master.EventQuestFlags.HasFlag(EventQuestFlags.IsShowAreaMapIcon) && quest.IsUnlocked
               select new EventIcon(quest),
        ]));
    }
}

public sealed class EventIcon(EventQuest eventQuest)
{
    public string Name => QuestGroupMasterCache.ByQuestGroupId[eventQuest.Master.QuestGroupId].Name;

    public LazyObservable<Sprite?> Icon { get; } = QuestSprites.Lazily(eventQuest.Master.EventIcon);

    public IObservable<Unit> NaviagteAsync() => NavigationService.Current.NavigateAsync(new EventQuestDifficultySelectionSceneArgs(eventQuest.Master));
}
