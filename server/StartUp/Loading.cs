using Solvane.Shared.Responses.Loading;

namespace Solvane.Server;

[Anonymous]
internal sealed class Loading(HomeTables tables, Calendar calendar) : IAnswers<ILoading>
{
    /// <summary>Every machine that starts the game can play it.</summary>
    public bool IsInvalidSpecificationAsync(
        OperationgSystemType operationgSystemType, string systemInfoOriginalOperationSystemText, string deviceInfoText, int systemMemorySize) => false;

    public bool IsBunishedUserAsync() => false;

    /// <summary>What begins within a day, since players read only the hour.</summary>
    public LoadingEventsAndPickUpCharactersResponse GetEventsAndPickupCharactersAsync() => new()
    {
        Events = [.. tables.DailyEvent.Select(entry => new LoadingEventScheduleResponse
        {
            EventType = entry.Type,
            Id = entry.Id,
            Icon = new(entry.Icon, true),
            Text = entry.Name,
            FromDateTime = calendar.Next(entry.Event, entry.EventId).From,
        }).Where(next => next.FromDateTime < calendar.Now.AddDays(1))],
        PickupCharacters = [],
    };
}
