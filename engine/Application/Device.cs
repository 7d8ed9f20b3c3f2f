using System.Net.NetworkInformation;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>The way to the network.</summary>
public enum NetworkReachability
{
    None,
    Carrier,
    LocalArea,
}

/// <summary>What the game runs on.</summary>
public static class Device
{
    private static NetworkReachability? found;
    private static NetworkReachability? pretended;
    private static bool isWatchingNetwork;
    private static int lightKeepers;

    public static int MemoryMegabytes { get; } = (int)(GC.GetGCMemoryInfo().TotalAvailableMemoryBytes >> 20);

    public static string Model { get; } = $"Desktop ({RuntimeInformation.OSArchitecture})";

    public static string OperatingSystem { get; } = RuntimeInformation.OSDescription;

    /// <summary>Whether the player has turned to another window. The window keeps it up to date; tests set it.</summary>
    public static bool IsPlayerAway { get; set; }

    /// <summary>Whether the screen stays lit and smooth, though nobody may touch anything.</summary>
    public static bool IsWatched => !IsPlayerAway || lightKeepers > 0;

    /// <summary>
    /// Cheap enough to ask every frame: the answer is found anew only when an address of this machine has changed.
    /// Tests set it to act out a lost network; it then stays.
    /// </summary>
    public static NetworkReachability Reachability
    {
        get => pretended ?? (found ??= FindReachability());
        set => pretended = value;
    }

    /// <summary>Keeps the screen lit until the result is disposed, for what one watches also beside another window.</summary>
    public static IDisposable KeepScreenLit()
    {
        lightKeepers++;
        return Disposable.Create(static () => lightKeepers--);
    }

    /// <summary>The loopback interface alone will do as a local network, since the game's server may run on this machine.</summary>
    internal static NetworkReachability Judge(IReadOnlyCollection<NetworkInterfaceType> running)
    {
        if (running.Count == 0)
        {
            return NetworkReachability.None;
        }

        var isCarrierOnly = running.Any(IsCarrier) && running.All(type => IsCarrier(type) || type == NetworkInterfaceType.Loopback);
        return isCarrierOnly ? NetworkReachability.Carrier : NetworkReachability.LocalArea;
    }

    private static bool IsCarrier(NetworkInterfaceType type) => type is NetworkInterfaceType.Wwanpp or NetworkInterfaceType.Wwanpp2;

    private static NetworkReachability FindReachability()
    {
        if (!isWatchingNetwork)
        {
            isWatchingNetwork = true;
            NetworkChange.NetworkAddressChanged += static (_, _) => MainThread.Post(static () => found = null);
        }

        return Judge([.. NetworkInterface.GetAllNetworkInterfaces()
            .Where(network => network.OperationalStatus != OperationalStatus.Down)
            .Select(network => network.NetworkInterfaceType)]);
    }
}
