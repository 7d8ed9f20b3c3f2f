using Solvane.Quorin.Features.Config;

namespace Solvane.Quorin.Core;

/// <summary>Shakes the device, if the player likes that.</summary>
public static class VibrationManager
{
    public static bool EnableVibration { get; set; }

    /// <summary>Takes the player's setting.</summary>
    public static void Initialize() => EnableVibration = SystemSettings.VibrationEnable;

    public static void Vibrate()
    {
        if (EnableVibration)
        {
            DeviceServices.Vibrate?.Invoke();
        }
    }
}
