namespace Solvane.Quorin.Areas.Quest.Scenes;

/// <param name="eventId">The event to bring into view.</param>
public sealed class EventCalendarSceneArgs(int? eventId = null) : SolvaneSceneArgsBase(SceneNames.EventCalendar)
{
    public int? EventId => eventId;
}
