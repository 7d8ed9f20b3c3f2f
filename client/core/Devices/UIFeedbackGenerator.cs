namespace Solvane.Quorin.Core;

public enum UINotificationFeedbackType
{
    Success,
    Warning,
    Error,
}

public enum UIImpactFeedbackStyle
{
    Light,
    Medium,
    Heavy,
}

/// <summary>Lets players feel what they do on the screen, on devices that can.</summary>
public static class UIFeedbackGenerator
{
    public static void Notification(UINotificationFeedbackType type) => DeviceServices.Notify?.Invoke(type);

    public static void Impact(UIImpactFeedbackStyle style) => DeviceServices.Knock?.Invoke(style);

    public static void SelectionChanged() => DeviceServices.Tick?.Invoke();
}
