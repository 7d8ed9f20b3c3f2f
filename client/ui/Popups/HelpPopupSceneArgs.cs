namespace Solvane.Quorin.Areas.Menu.Scenes;

/// <summary>The way to an article. The popup answers true if the player wants to write to the people who can help.</summary>
/// <param name="isContactUs">Offers that.</param>
public class HelpPopupSceneArgs(int articleId, bool isContactUs) : PopupSceneArgsBase<bool>(SceneNames.HelpPopup)
{
    public int ArticleId { get; set; } = articleId;

    public bool IsContactUs { get; set; } = isContactUs;

    /// <summary>Shows nothing but the article, without a way to the next ones.</summary>
    public bool IsArticleOnlyByHelp { get; set; }

    /// <summary>Where the opener hears of the ways that the article's links take.</summary>
    public Subject<IObservable<Unit>>? EventTrigger { get; set; }

    /// <summary>Whether the opener waits for a <see cref="SolvanePopupResult"/> without hearing of links.</summary>
    public bool IsExWithNoTrigger { get; set; }
}
