using System.Reactive;

namespace Solvane.ServiceDefinitions.Hubs.Battle;

public interface ISuspendTimerHub
{
    /// <summary>Reserves or cancels a suspension of the battle timer.</summary>
    UnaryResult<bool> ReserveSuspendTimerAsync(bool isReserve);

    /// <summary>Resumes the suspended battle timer.</summary>
    UnaryResult<Unit> ResumeTimerAsync();

    /// <summary>Changes of the suspension status of the battle timer.</summary>
    StreamingResult<BattleSuspendTimerStatus> OnUpdateSuspendTimerStatus();
}
