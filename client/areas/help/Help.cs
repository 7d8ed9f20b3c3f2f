using Solvane.Quorin.Areas.Menu.Scenes;
using Solvane.Quorin.Areas.News.Scripts;
using Solvane.Share.Responses.Help;

namespace Solvane.Quorin.Areas.Menu.Scripts;

/// <summary>A page of how to play. Its text is an article on the servers.</summary>
public class Help(HelpMasterResponse master)
{
    private static readonly Logger logger = new(nameof(Help));

    public int ChapterId { get; set; } = master.ChapterId;

    public int PageNumber { get; set; } = master.PageNumber;

    public int ArticleId { get; set; } = master.ArticleId;

    public string ReplacementSubject { get; set; } = master.ReplacementSubject;

    /// <summary>Shows an article, and then the way to the people who can help if the player wants to write to them.</summary>
    public static IObservable<Unit> ShowHelpPopup(HelpPopupSceneArgs args)
    {
        logger.Debug("showHelpPopup");
        return NavigationService.Current.NavigateWithWaitResultAsync<bool>(args, keepCurrentScene: true)
            .Do(static wantsContact => logger.Debug($"showHelpPopup result:{wantsContact}"))
            .SelectMany(static wantsContact => wantsContact ? NewsNavigation.NavigateToUnbuilt("聯絡客服") : Observable.ReturnUnit());
    }
}
