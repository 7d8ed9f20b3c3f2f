namespace Solvane.Quorin.Areas.Deck.Scenes;

/// <summary>Tells that a recommended deck can't be changed.</summary>
public sealed class DeckRecommendAnnouncePopupSceneArgs() : PopupSceneArgsBase(SceneNames.DeckRecommendAnnouncePopup, PopupFeedbackType.Error);
