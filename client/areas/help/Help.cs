using Solvane.Quorin.Areas.Menu.Scenes;
using Solvane.Quorin.Data.Help;
using Solvane.Share.Responses.Help;

namespace Solvane.Quorin.Areas.Menu.Scripts;

/// <summary>A page of how to play, or the answer to a question. Its text is an article on the servers.</summary>
public class Help
{
    private readonly Func<bool>? isContactUs;

    public Help(HelpMasterResponse master) =>
        (ChapterId, PageNumber, ArticleId, ReplacementSubject) = (master.ChapterId, master.PageNumber, master.ArticleId, master.ReplacementSubject);

    public Help(FAQMasterResponse master, Func<bool> isContactUs) =>
        (ChapterId, PageNumber, ArticleId, ReplacementSubject, this.isContactUs) = (master.ChapterId, master.PageNumber, master.ArticleId, master.ReplacementSubject, isContactUs);

    public int ChapterId { get; set; }

    public int PageNumber { get; set; }

    public int ArticleId { get; set; }

    public string ReplacementSubject { get; set; }

    /// <summary>Whether the article offers to write to the support.</summary>
    public bool IsContactUs => isContactUs?.Invoke() ?? false;

    /// <summary>The bare text of an article, for places that show no page.</summary>
    public static IObservable<string> GetArticleBody(int articleId) => new SolvaneClient().Help.GetArticleBodyAsync(articleId);

    /// <summary>Shows an article, and then the way to the people who can help if the player wants to write to them.</summary>
    public static IObservable<Unit> ShowHelpPopup(HelpPopupSceneArgs args) => NavigationService.Current.NavigateWithWaitResultAsync<object?>(args, keepCurrentScene: true)
        .SelectMany(wantsContact => wantsContact is true
            ? NavigationService.Current.ShowPopupAsync(new HelpMailConfirmPopupSceneArgs(ArticleMasterCache.ByArticleId.GetValueOrDefault(args.ArticleId)?.ArticleSubject ?? ""))
            : Observable.ReturnUnit());
}
