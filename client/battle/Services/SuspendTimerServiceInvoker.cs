using Solvane.ServiceDefinitions.Hubs.Battle;

namespace Solvane.Quorin.Areas.Battle.Scripts.Service;

public interface ISuspendTimerService
{
    IObservable<bool> ReserveSuspendTimer(bool isReserve);

    IObservable<Unit> ResumeTimer();

    IObservable<BattleSuspendTimerStatus> OnUpdateSuspendTimerStatusAsObservable();
}

public sealed class SuspendTimerServiceInvoker(IReadOnlyReactiveProperty<ISuspendTimerHub?> client)
    : ServiceInvokerBase<ISuspendTimerHub>(client), ISuspendTimerService
{
    public IObservable<bool> ReserveSuspendTimer(bool isReserve) => InvokeUnary(hub => hub.ReserveSuspendTimerAsync(isReserve));

    public IObservable<Unit> ResumeTimer() => InvokeUnary(static hub => hub.ResumeTimerAsync());

    public IObservable<BattleSuspendTimerStatus> OnUpdateSuspendTimerStatusAsObservable() =>
        InvokeServerStreaming(static hub => hub.OnUpdateSuspendTimerStatus());
}
