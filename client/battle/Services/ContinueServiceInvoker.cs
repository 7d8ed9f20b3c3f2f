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

public sealed class ContinueServiceInvoker(IReadOnlyReactiveProperty<IContinueHub?> client)
    : ServiceInvokerBase<IContinueHub>(client), IContinueService
{
    public IObservable<Unit> ContinueAsync(ContinueRequest request) => InvokeUnary(hub => hub.ContinueAsync(request));

    public IObservable<Unit> RetireAsync(RetireRequest request) => InvokeUnary(hub => hub.RetireAsync(request));

    public IObservable<ContinueResponse> OnContinue() => InvokeServerStreaming(static hub => hub.OnContinue());
}
