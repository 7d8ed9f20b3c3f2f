/*
 * Groups related articles by help chapter and draws each group under the chapter's name.
 * ShowArticles turns an id into one array per chapter and puts them into shown, which the list was
 * given in Initialize. Each row then turns its array back into Help pages. The rows look up pages
 * and chapters without checks, so they depend on the filter in ShowArticles.
 */
using Solvane.Quorin.Areas.Menu.Presenters;
using Solvane.Quorin.Areas.Menu.Scripts;
using Solvane.Quorin.Areas.Shared.Scripts;
using Solvane.Quorin.Data.Help;

namespace Solvane.Quorin.Areas.Shared.Presenters;

/// <summary>Sorts the articles of something by their chapters. Those that no chapter holds are left out.</summary>
public class RelatedHelpListPresenter : SolvanePresenterBase<Unit>
{
    private readonly ReactiveCollection<RelatedHelpChapter[]> shown = [];

    [Stored]
    public RelatedHelpChapterCollectionPresenter CollectionPresenter { get; set; } = null!;

    public override void Initialize(Unit presenterArgument, SceneSharedParameters sceneShared) => CollectionPresenter.Initialize(shown, sceneShared);

    public void ShowArticles(int relatedHelpId)
    {
        // An article without a help page yields null and is dropped by the filter, as is a page
        // whose chapter is unknown; the later uses of Page rely on that. GroupBy keeps the order
        // in which keys first appear, so sorting first puts the chapters in order: pages of
        // chapters 3, 1, 3 become the groups 1 and 3.
        var chapters = RelatedHelpMasterCache.ByRelatedHelpId[relatedHelpId]
            .Select(static row => (Article: new RelatedHelpChapter(row), Page: HelpMasterCache.ByArticleId[row.ArticleId].FirstOrDefault()))
            .Where(static entry => entry.Page is { } page && HelpChapterMasterCache.ByChapterId.ContainsKey(page.ChapterId))
            .OrderBy(static entry => entry.Page!.ChapterId)
            .GroupBy(static entry => entry.Page!.ChapterId, static entry => entry.Article);
        shown.ReplaceAll([.. chapters.Select(static chapter => chapter.ToArray())]);
    }
}

public class RelatedHelpChapterCollectionPresenter : RowListPresenter<RelatedHelpChapter[], RelatedHelpChapterPresenter>;

/// <summary>The name of a chapter with some of its articles.</summary>
public class RelatedHelpChapterPresenter : SolvanePresenterBase<RelatedHelpChapter[]>
{
    private readonly ReactiveCollection<Help> helpCollection = [];

    [Stored]
    public TextElement ChapterName { get; set; } = null!;

    [Stored]
    public RelatedHelpCollectionPresenter CollectionPresenter { get; set; } = null!;

    public override void Initialize(RelatedHelpChapter[] presenterArgument, SceneSharedParameters sceneShared)
    {
        // The array is never empty when it comes from ShowArticles, as GroupBy makes no empty
        // groups. Its pages share one chapter, so the first can name it for all.
        Help[] pages = [.. presenterArgument.Select(static article => new Help(HelpMasterCache.ByArticleId[article.ArticleId].First())).OrderBy(static page => page.PageNumber)];
        ChapterName.Text = HelpChapterMasterCache.ByChapterId[pages[0].ChapterId].ChapterName;
        helpCollection.ReplaceAll(pages);
        CollectionPresenter.Initialize(helpCollection, sceneShared);
    }
}

public class RelatedHelpCollectionPresenter : HelpCollectionPresenter;

/// <summary>The subject of an article. A tap opens it.</summary>
public class RelatedHelpPanelPresenter : HelpPanelPresenter
{
    /// <summary>
    /// The popup then hides the way to other articles and ignores swipes.
    /// </summary>
    protected override bool IsArticleOnly => true;
}
