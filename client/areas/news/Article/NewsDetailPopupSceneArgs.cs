namespace Solvane.Quorin.Areas.News.Scenes;

/// <summary>The way to the article of a news.</summary>
/// <param name="canShareToTalk">Whether the news can be put into chat rooms from there.</param>
public sealed class NewsDetailPopupSceneArgs(Scripts.News news, bool canShareToTalk = true) : PopupSceneArgsBase(SceneNames.NewsDetailPopup)
{
    public Scripts.News News { get; set; } = news;

    public bool CanShareToTalk { get; set; } = canShareToTalk;
}
