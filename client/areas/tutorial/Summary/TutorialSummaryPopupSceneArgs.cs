namespace Solvane.Quorin.Areas.Tutorial.Scenes;

/// <summary>The way to the pages that sum up a lesson.</summary>
public sealed class TutorialSummaryPopupSceneArgs(TutorialSummaryPopupType type) : PopupSceneArgsBase(SceneNames.TutorialSummaryPopup)
{
    public TutorialSummaryPopupType Type => type;
}
