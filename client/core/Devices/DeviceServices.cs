namespace Solvane.Quorin.Core;

/// <summary>What phones give a game beside the screen. A desktop gives none of it.</summary>
public static class DeviceServices
{
    /// <summary>Registers for push notifications and gives the device's token; empty where there are none. It may take a while.</summary>
    public static Func<string> RegisterForPush { get; set; } = static () => "";

    /// <summary>The advertising id; none where there is none or the player doesn't want to be tracked.</summary>
    public static Func<IObservable<string?>> GetAdvertisingId { get; set; } = static () => Observable.Return<string?>(null);

    /// <summary>Proves to the servers' account pages that the player owns this device; empty where the pages ask for a sign-in.</summary>
    public static Func<string> GetOwnerKey { get; set; } = static () => "";

    /// <summary>Shakes the device once; none if it can't.</summary>
    public static Action? Vibrate { get; set; }

    /// <summary>Ticks under the finger when a choice changes; none if the device can't.</summary>
    public static Action? Tick { get; set; }

    /// <summary>Makes it felt that something on the screen has met something else; none if the device can't.</summary>
    public static Action<UIImpactFeedbackStyle>? Knock { get; set; }

    /// <summary>Tells by touch that something went well or wrong; none if the device can't.</summary>
    public static Action<UINotificationFeedbackType>? Notify { get; set; }
}
