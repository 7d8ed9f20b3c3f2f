/*
 * Covers the wait before a battle starts, with requests to extend or cut it short and to send
 * emotes, and streams that report the same back, all over IWaitingForStartHub by way of
 * ServiceInvokerBase.
 */
using Solvane.ServiceDefinitions.Hubs.Battle;
using Solvane.Share.HubResponses.Battle;

namespace Solvane.Quorin.Areas.Battle.Scripts.Service;

public interface IWaitingForStartService
{
    IObservable<Unit> ExtendWaitForStartAsync();

    IObservable<Unit> StartImmediateAsync();

    IObservable<Unit> EmoteAsync(int emotionId);

    IObservable<int> OnWaitingForStartAsObservable();

    IObservable<int> OnWaitForStartExtendedAsObservable();

    IObservable<EmoteResponse> OnEmoteAsObservable();
}

public sealed partial class WaitingForStartServiceInvoker(IReadOnlyReactiveProperty<IWaitingForStartHub?> client)
    : ServiceInvokerBase<IWaitingForStartHub>(client), IWaitingForStartService;
