using Solvane.Shared.Responses.Loading;

namespace Solvane.Server;

[Anonymous]
internal sealed class Loading(HomeTables tables, TimeProvider time) : IAnswers<ILoading>
{
    /// <summary>Every machine that starts the game can play it.</summary>
    public bool IsInvalidSpecificationAsync(
        OperationgSystemType operationgSystemType, string systemInfoOriginalOperationSystemText, string deviceInfoText, int systemMemorySize) => false;

    public bool IsBunishedUserAsync() => false;

    /// <summary>What begins within the next day.</summary>
    public LoadingEventsAndPickUpCharactersResponse GetEventsAndPickupCharactersAsync()
    {
        var now = time.GetLocalNow().DateTime;
        return new()
        {
            Events = [.. tables.DailyEvent.Select(entry => new LoadingEventScheduleResponse
            {
                EventType = entry.Type,
                Id = entry.Id,
                Icon = new(entry.Icon, true),
                Text = entry.Name,
                FromDateTime = now.Date.AddDays(now.Hour < entry.Hour ? 0 : 1).AddHours(entry.Hour),
            })],
            PickupCharacters = [],
        };
    }
}
