using Solvane.Quorin.Features.UI.Animations;

namespace Solvane.Quorin.Core.Scene;

/// <summary>The way to a popup.</summary>
public interface IPopupSceneArgs
{
    /// <summary>Whether it concerns the whole game, and not the screen that happens to be there.</summary>
    bool IsOverlap { get; set; }
}

/// <summary>The way to a popup that answers with a value of the type.</summary>
public class PopupSceneArgsBase<TReturn> : SolvaneSceneArgsBase, IPopupSceneArgs
{
    public PopupSceneArgsBase(string sceneName, PopupFeedbackType? feedbackType, bool isOverlap)
        : base(sceneName)
    {
        EnterAnimations = CampAnimationHelper.GetAnimations("PopupEnter");
        LeaveAnimations = CampAnimationHelper.GetAnimations("PopupLeave");
        IsOverlap = isOverlap;
        FeedbackType = feedbackType;
    }

    public PopupSceneArgsBase(string sceneName, bool isOverlap)
        : this(sceneName, null, isOverlap)
    {
    }

    public PopupSceneArgsBase(string sceneName, PopupFeedbackType? feedbackType = null)
        : this(sceneName, feedbackType, false)
    {
    }

    public CampAnimationBase[]? EnterAnimations { get; set; }

    public CampAnimationBase[]? LeaveAnimations { get; set; }

    /// <summary>A sound cue.</summary>
    public string? EnterSoundEffect { get; set; } = "SE_0005";

    public virtual bool IsOverlap { get; set; }

    /// <summary>How the device shakes; without one, the popup's own setting counts.</summary>
    public PopupFeedbackType? FeedbackType { get; set; }

    public virtual PopupFeedbackType GetFeedbackType() => FeedbackType ?? PopupFeedbackType.None;
}

/// <summary>The way to a popup without an answer.</summary>
public class PopupSceneArgsBase : PopupSceneArgsBase<Unit>
{
    public PopupSceneArgsBase(string sceneName)
        : base(sceneName, null, false)
    {
    }

    public PopupSceneArgsBase(string sceneName, bool isOverlap)
        : base(sceneName, null, isOverlap)
    {
    }

    public PopupSceneArgsBase(string sceneName, PopupFeedbackType? feedbackType)
        : base(sceneName, feedbackType, false)
    {
    }

    public PopupSceneArgsBase(string sceneName, PopupFeedbackType? feedbackType, bool isOverlap)
        : base(sceneName, feedbackType, isOverlap)
    {
    }
}

/// <summary>The way to a dialog that fills the screen. It comes and goes without the movement and sound of a popup.</summary>
public class DialogPageSceneArgsBase : PopupSceneArgsBase
{
    public DialogPageSceneArgsBase(string sceneName, bool isOverlap = false)
        : base(sceneName, null, isOverlap) => (EnterAnimations, LeaveAnimations, EnterSoundEffect) = (null, null, null);
}
