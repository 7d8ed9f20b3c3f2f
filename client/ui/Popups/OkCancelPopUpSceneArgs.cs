using Talmet.Quorin.Scene;

namespace Solvane.Quorin.Areas.Shared.Scenes;

/// <summary>A message, or a question with two answers.</summary>
public class OkCancelPopUpSceneArgs() : SceneArgsBase("OkCancelPopUp")
{
    public string? Title { get; set; }

    public string? Body { get; set; }

    /// <summary>A button without a text isn't shown.</summary>
    public string? OkButtonText { get; set; }

    /// <inheritdoc cref="OkButtonText"/>
    public string? CancelButtonText { get; set; }

    /// <summary>Its first value closes the popup as cancel does.</summary>
    public IObservable<Unit>? CancelObservable { get; set; }

    public bool IsOverlap { get; set; }

    public PopupFeedbackType? FeedbackType { get; set; }
}

public enum PopupFeedbackType
{
    None = 0,
    Success = 1,
    Warning = 2,
    Error = 3,
}
