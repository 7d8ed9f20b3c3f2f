/*
 * Reserves and resumes a battle's suspend timer over ISuspendTimerHub and streams the timer's
 * status, on top of ServiceInvokerBase, whose calls wait for a client.
 */
using Solvane.ServiceDefinitions.Hubs.Battle;

namespace Solvane.Quorin.Areas.Battle.Scripts.Service;

public interface ISuspendTimerService
{
    IObservable<bool> ReserveSuspendTimer(bool isReserve);

    IObservable<Unit> ResumeTimer();

    IObservable<BattleSuspendTimerStatus> OnUpdateSuspendTimerStatusAsObservable();
}

public sealed partial class SuspendTimerServiceInvoker(IReadOnlyReactiveProperty<ISuspendTimerHub?> client)
    : ServiceInvokerBase<ISuspendTimerHub>(client), ISuspendTimerService;
