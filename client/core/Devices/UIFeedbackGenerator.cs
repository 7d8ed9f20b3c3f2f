namespace Solvane.Quorin.Core;

/// <summary>Lets players feel what they do on the screen, on devices that can.</summary>
public static class UIFeedbackGenerator
{
    public static void SelectionChanged() => DeviceServices.Tick?.Invoke();
}
