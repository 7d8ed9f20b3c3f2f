using Solvane.Server.Rpc;
using Solvane.Service.Api;
using Solvane.Share.Enums;

namespace Solvane.Server;

internal sealed class Loading : IAnswers<ILoading>
{
    /// <summary>Every machine that starts the game can play it.</summary>
    public bool IsInvalidSpecificationAsync(
        OperationgSystemType operationgSystemType, string systemInfoOriginalOperationSystemText, string deviceInfoText, int systemMemorySize) => false;

    public bool IsBunishedUserAsync() => false;
}
