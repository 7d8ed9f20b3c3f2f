using System.Reactive;
using Solvane.Share.HubRequests.Battle.Quest;
using Solvane.Share.HubResponses.Battle.Quest;

namespace Solvane.ServiceDefinitions.Hubs.Battle;

public interface IContinueHub
{
    /// <summary>Asks to continue the battle, with the kind of continue and the member to resurrect.</summary>
    UnaryResult<Unit> ContinueAsync(ContinueRequest request);

    /// <summary>Gives up the battle.</summary>
    UnaryResult<Unit> RetireAsync(RetireRequest request);

    /// <summary>A player of the field has continued.</summary>
    StreamingResult<ContinueResponse> OnContinue();
}
