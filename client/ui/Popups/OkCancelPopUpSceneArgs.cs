namespace Solvane.Quorin.Areas.Shared.Scenes;

/// <summary>A message, or a question with two answers: true for OK, false for cancel.</summary>
public class OkCancelPopUpSceneArgs(string sceneName) : PopupSceneArgsBase(sceneName)
{
    public OkCancelPopUpSceneArgs()
        : this(SceneNames.OkCancelPopUp)
    {
    }

    public string? Title { get; set; }

    public string? Body { get; set; }

    /// <summary>A button without a text isn't shown.</summary>
    public string? OkButtonText { get; set; }

    /// <inheritdoc cref="OkButtonText"/>
    public string? CancelButtonText { get; set; }

    /// <summary>Whether OK spends or loses what is dear. Enter doesn't press it then, or who hurries through the messages would.</summary>
    public bool IsDear { get; set; }

    /// <summary>Its first value closes the popup as cancel does.</summary>
    public IObservable<Unit>? CancelObservable { get; set; }

    /// <summary>Isn't told while another message that concerns the whole game is open.</summary>
    public bool IsNoRepetition { get; set; }

    /// <summary>The game starts over when all has been read.</summary>
    public bool StartsOver { get; set; }

    /// <summary>Whether the player has a choice.</summary>
    public bool IsQuestion => !string.IsNullOrEmpty(CancelButtonText);

    public override PopupFeedbackType GetFeedbackType() => FeedbackType ?? (IsQuestion ? PopupFeedbackType.Warning : PopupFeedbackType.Success);
}

/// <summary>The same, for scenes that are turned on their side.</summary>
public class RotatedOkCancelPopUpSceneArgs() : OkCancelPopUpSceneArgs(SceneNames.RotatedOkCancelPopUp);

/// <summary>The same in red, for what can't be undone.</summary>
public class OkCancelPopUpRedSceneArgs() : OkCancelPopUpSceneArgs(SceneNames.OkCancelPopUpRed)
{
    public override PopupFeedbackType GetFeedbackType() => FeedbackType ?? PopupFeedbackType.None;
}
