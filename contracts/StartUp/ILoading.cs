/*
 * Declares the loading screen's calls: one for events and featured characters, and two yes/no
 * checks on the device and the user.
 */
using Solvane.Shared.Responses.Loading;

namespace Solvane.Service.Api;

public interface ILoading : IRemoteService<ILoading>
{
    /// <summary>
    /// Goes with the client's literal for this call, which keeps the Async suffix that the other
    /// two drop.
    /// </summary>
    [AsyncInPath]
    [OnlyAsks]
    UnaryResult<LoadingEventsAndPickUpCharactersResponse> GetEventsAndPickupCharactersAsync();

    [OnlyAsks]
    UnaryResult<bool> IsInvalidSpecificationAsync(
        OperationgSystemType operationgSystemType,
        string systemInfoOriginalOperationSystemText,
        string deviceInfoText,
        int systemMemorySize);

    [OnlyAsks]
    UnaryResult<bool> IsBunishedUserAsync();
}
