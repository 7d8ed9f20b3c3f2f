using Solvane.Share.Responses.News;

namespace Solvane.Quorin.Areas.News.Scenes;

/// <summary>The way to the popup with the reward of a news.</summary>
public sealed class NewsGotRewardPopupSceneArgs(NewsRewardMasterResponse reward) : PopupSceneArgsBase(SceneNames.NewsGotRewardPopup)
{
    public NewsRewardMasterResponse NewsRewardMasterResponse { get; set; } = reward;
}
