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

public sealed class WaitingForStartServiceInvoker(IReadOnlyReactiveProperty<IWaitingForStartHub?> client)
    : ServiceInvokerBase<IWaitingForStartHub>(client), IWaitingForStartService
{
    public IObservable<Unit> ExtendWaitForStartAsync() => InvokeUnary(static hub => hub.ExtendWaitForStartAsync());

    public IObservable<Unit> StartImmediateAsync() => InvokeUnary(static hub => hub.StartImmediateAsync());

    public IObservable<Unit> EmoteAsync(int emotionId) => InvokeUnary(hub => hub.EmoteAsync(emotionId));

    public IObservable<int> OnWaitingForStartAsObservable() => InvokeServerStreaming(static hub => hub.OnWaitingForStart());

    public IObservable<int> OnWaitForStartExtendedAsObservable() => InvokeServerStreaming(static hub => hub.OnWaitForStartExtended());

    public IObservable<EmoteResponse> OnEmoteAsObservable() => InvokeServerStreaming(static hub => hub.OnEmote());
}
