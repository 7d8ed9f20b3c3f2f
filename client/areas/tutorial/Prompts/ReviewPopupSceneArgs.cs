namespace Solvane.Quorin.Areas.Tutorial.Scenes;

public sealed class ReviewPopupSceneArgs() : PopupSceneArgsBase(SceneNames.ReviewPopup);
