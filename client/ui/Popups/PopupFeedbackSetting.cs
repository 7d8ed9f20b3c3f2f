using Talmet.Quorin.Components.Imprex;

namespace Solvane.Quorin.Core.Scene;

/// <summary>How the device shakes when a popup opens.</summary>
public enum PopupFeedbackType
{
    None,
    Success,
    Warning,
    Error,
}

/// <summary>Placed in a popup, counts when whoever opens the popup doesn't choose.</summary>
[Stylable]
public class PopupFeedbackSetting : ScriptComponent
{
    [Stored]
    public PopupFeedbackType FeedbackType { get; set; }
}
