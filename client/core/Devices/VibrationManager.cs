namespace Solvane.Quorin.Core;

/// <summary>Shakes the device, if the player likes that.</summary>
public static class VibrationManager
{
    public static bool EnableVibration { get; set; }

    public static void Vibrate()
    {
        if (EnableVibration)
        {
            DeviceServices.Vibrate?.Invoke();
        }
    }
}
