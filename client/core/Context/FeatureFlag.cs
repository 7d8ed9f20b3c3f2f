namespace Solvane.Quorin.Core;

/// <summary>Switches of the client that a stored value can turn.</summary>
public enum FeatureFlags
{
    Enable3dTouch = 0,
    AggressiveMemoryCleanup = 1,
}

/// <summary>Reads the switches from the preferences; without a stored value the device decides.</summary>
public sealed class FeatureFlag
{
    private const int EnoughMegabytes = 2000;

    private FeatureFlag()
    {
    }

    public static FeatureFlag Current { get; } = new();

    public bool this[FeatureFlags flag] => Read(flag, Device.MemoryMegabytes);

    internal static bool Read(FeatureFlags flag, int memoryMegabytes)
    {
        var isOnByDefault = flag == FeatureFlags.AggressiveMemoryCleanup && memoryMegabytes < EnoughMegabytes;
        return Preferences.GetInt($"Solvane.Quorin.Core.FeatureFlag.{flag}", isOnByDefault ? 1 : 0) == 1;
    }
}
