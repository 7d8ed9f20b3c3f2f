/*
 * Finds articles, help pages, FAQ pages and the articles related to a screen. Help and FAQ are
 * built alike: a table of chapters with unique ids, and a table of pages grouped by chapter and by
 * article. The ordered lists join the two, leaving out pages whose chapter isn't in the chapter
 * table and sorting the rest by chapter, then by page number. So chapter 1 page 2 comes before
 * chapter 2 page 1.
 */
using Solvane.Share.Responses.Help;

namespace Solvane.Quorin.Data.Help;

/// <summary>What an article is about and where its link leads.</summary>
public static class ArticleMasterCache
{
    internal static readonly MasterTable<int, ArticleMasterResponse> Table =
        new(nameof(ArticleMasterCache), data => data.ArticleMasterResponses, article => article.ArticleId);

    public static IReadOnlyDictionary<int, ArticleMasterResponse> ByArticleId => Table.Unique;
}

public static class HelpChapterMasterCache
{
    internal static readonly MasterTable<int, HelpChapterMasterResponse> Table =
        new(nameof(HelpChapterMasterCache), data => data.HelpChapterMasterResponses, chapter => chapter.ChapterId);

    public static IReadOnlyList<HelpChapterMasterResponse> All => Table.All;

    public static IReadOnlyDictionary<int, HelpChapterMasterResponse> ByChapterId => Table.Unique;
}

/// <summary>The pages of how to play.</summary>
public static class HelpMasterCache
{
    /// <summary>
    /// The key is the chapter, which several pages share, so this table is read through Groups and
    /// not through Unique.
    /// </summary>
    internal static readonly MasterTable<int, HelpMasterResponse> Table =
        new(nameof(HelpMasterCache), data => data.HelpMasterResponses, page => page.ChapterId);

    /// <summary>
    /// Leads from an article back to the pages that show it.
    /// </summary>
    private static readonly TableIndex<int, HelpMasterResponse> byArticle = Table.By(page => page.ArticleId);

    /// <summary>
    /// A chapter without pages gives an empty group and doesn't throw. The pages within a group
    /// aren't sorted by page number here.
    /// </summary>
    public static ILookup<int, HelpMasterResponse> ByChapterId => Table.Groups;

    public static ILookup<int, HelpMasterResponse> ByArticleId => byArticle.Groups;

    /// <summary>From the first page of the first chapter to the last of the last.</summary>
    public static HelpMasterResponse[] GetOrderedAllHelp() =>
        [.. Table.All.Where(page => HelpChapterMasterCache.ByChapterId.ContainsKey(page.ChapterId)).OrderBy(page => (page.ChapterId, page.PageNumber))];
}

public static class FAQChapterMasterCache
{
    internal static readonly MasterTable<int, FAQChapterMasterResponse> Table =
        new(nameof(FAQChapterMasterCache), data => data.FAQChapterMasterResponses, chapter => chapter.ChapterId);

    public static IReadOnlyList<FAQChapterMasterResponse> All => Table.All;

    public static IReadOnlyDictionary<int, FAQChapterMasterResponse> ByChapterId => Table.Unique;
}

/// <summary>The pages of questions and answers.</summary>
public static class FAQMasterCache
{
    /// <summary>
    /// As with the help pages, the key repeats for each page of a chapter; Unique would not fit.
    /// </summary>
    internal static readonly MasterTable<int, FAQMasterResponse> Table =
        new(nameof(FAQMasterCache), data => data.FAQMasterResponses, page => page.ChapterId);

    private static readonly TableIndex<int, FAQMasterResponse> byArticle = Table.By(page => page.ArticleId);

    public static ILookup<int, FAQMasterResponse> ByChapterId => Table.Groups;

    public static ILookup<int, FAQMasterResponse> ByArticleId => byArticle.Groups;

    /// <summary>From the first page of the first chapter to the last of the last.</summary>
    public static FAQMasterResponse[] GetOrderedAllFaq() =>
        [.. Table.All.Where(page => FAQChapterMasterCache.ByChapterId.ContainsKey(page.ChapterId)).OrderBy(page => (page.ChapterId, page.PageNumber))];
}

/// <summary>Articles that a screen offers as help.</summary>
public static class RelatedHelpMasterCache
{
    /// <summary>
    /// Neither id is enough alone: a set has several articles, and an article can be in several
    /// sets. The pair identifies the row.
    /// </summary>
    internal static readonly MasterTable<(int, int), RelatedHelpMasterResponse> Table =
        new(nameof(RelatedHelpMasterCache), data => data.RelatedHelpMasterResponses, help => (help.RelatedHelpId, help.ArticleId));

    /// <summary>
    /// Gathers the rows of one set by the first half of the key, for callers that don't know the
    /// article ids.
    /// </summary>
    private static readonly TableIndex<int, RelatedHelpMasterResponse> bySet = Table.By(help => help.RelatedHelpId);

    public static IReadOnlyDictionary<(int RelatedHelpId, int ArticleId), RelatedHelpMasterResponse> ByRelatedHelpIdAndArticleId => Table.Unique;

    public static ILookup<int, RelatedHelpMasterResponse> ByRelatedHelpId => bySet.Groups;
}
