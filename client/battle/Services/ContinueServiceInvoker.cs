/*
 * Carries a battle's continue and retire requests to IContinueHub and streams the continue
 * responses back, on top of ServiceInvokerBase, which bridges the gaps between connections.
 */
using Solvane.ServiceDefinitions.Hubs.Battle;
using Solvane.Share.HubRequests.Battle.Quest;
using Solvane.Share.HubResponses.Battle.Quest;

namespace Solvane.Quorin.Areas.Battle.Scripts.Service;

public interface IContinueService
{
    IObservable<Unit> ContinueAsync(ContinueRequest request);

    IObservable<Unit> RetireAsync(RetireRequest request);

    IObservable<ContinueResponse> OnContinue();
}

public sealed partial class ContinueServiceInvoker(IReadOnlyReactiveProperty<IContinueHub?> client)
    : ServiceInvokerBase<IContinueHub>(client), IContinueService;
