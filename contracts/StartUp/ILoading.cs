using Solvane.Shared.Responses.Loading;

namespace Solvane.Service.Api;

public interface ILoading : IRemoteService<ILoading>
{
    [AsyncInPath]
    UnaryResult<LoadingEventsAndPickUpCharactersResponse> GetEventsAndPickupCharactersAsync();

    UnaryResult<bool> IsInvalidSpecificationAsync(
        OperationgSystemType operationgSystemType,
        string systemInfoOriginalOperationSystemText,
        string deviceInfoText,
        int systemMemorySize);

    UnaryResult<bool> IsBunishedUserAsync();
}
